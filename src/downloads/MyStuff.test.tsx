import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, renderForViewer } from '@/catalogue/actions/renderForViewer';
import { editAssetInWatchlist, fetchWatchlist, WatchlistEditActionType } from '@/catalogue/watchlist/actions';
import { MyStuff } from './MyStuff';

test('the watchlist tells a failure from an empty list, and shows its titles as they come and go', async () => {
  const { store, settle } = await renderForViewer(() => <MyStuff />, {
    login: 'solo',
    assetId: 'tidewrack',
    routes: [],
  });
  expect(screen.getByTestId('Watchlist__EmptyWatchList')).toBeTruthy();

  backend.fail('GET /favorites/watchlist', { status: 500, times: 1 });
  act(() => void store.dispatch(fetchWatchlist.request()));
  await settle();
  expect(screen.queryByTestId('Watchlist__EmptyWatchList')).toBeNull();
  fireEvent.press(screen.getByText('Try again'));
  await settle();
  expect(screen.getByTestId('Watchlist__EmptyWatchList')).toBeTruthy();

  const edit = async (actionType: WatchlistEditActionType) => {
    act(() => void store.dispatch(editAssetInWatchlist.request({ assetUuid: 'tidewrack', actionType })));
    await settle();
  };
  await edit(WatchlistEditActionType.ADD);
  expect(screen.getByRole('button', { name: 'Tidewrack' })).toBeTruthy();
  await edit(WatchlistEditActionType.REMOVE);
  expect(screen.getByTestId('Watchlist__EmptyWatchList')).toBeTruthy();
});
