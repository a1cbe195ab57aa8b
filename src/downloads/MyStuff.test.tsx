/*
 * Drives the MyStuff screen through presses and store actions against a fake backend. The tests
 * share open(), which renders for one login and returns the store together with settle, awaited
 * after actions whose effects come later. Downloads are put in the store by dispatching success
 * actions with made-up records, not by pressing a download button.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, renderForViewer } from '@/catalogue/actions/renderForViewer';
import { getAsset } from '@/catalogue/assets/service';
import { editAssetInWatchlist, fetchWatchlist, WatchlistEditActionType } from '@/catalogue/watchlist/actions';
import type { Asset } from '@/common/asset';
import { navigationRef } from '@/core/navigation/navigationRef';
import { setAppOnline } from '@/core/settings/actions';
import { setCurrentProfile } from '@/core/user/actions';
import { selectCurrentProfile } from '@/core/user/selectors';
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { removeDownloadAsset, startDownloadAsset } from './actions';
import { MyStuff } from './MyStuff';

const open = (routes: string[] = []) =>
  renderForViewer(() => <MyStuff />, { login: 'solo', assetId: 'tidewrack', routes });
/**
 * Keeps the order of this array, not the order on screen, so comparing the result checks which
 * tabs exist and nothing about their position.
 */
const tabs = () => ['Watchlist', 'Downloads'].filter((name) => screen.queryByRole('tab', { name }));
const button = (name: string) => screen.getByRole('button', { name });
/** What a tile that plays at once is called. */
const playable = (asset?: Asset) => `${asset?.name}, Watch`;

beforeEach(() => {
  backend.reset();
  fakeBuildSettings.set({ OFFLINE_ENABLED: 'true' });
});

test('the watchlist tells a failure from an empty list, and shows its titles as they come and go', async () => {
  const { store, settle } = await open();
  expect(screen.getByTestId('Watchlist__EmptyWatchList')).toBeTruthy();

  // Kept so that it can be put back: while no profile is set, the list must not be called empty.
  const profile = selectCurrentProfile(store.getState());
  act(() => void store.dispatch(setCurrentProfile.success(undefined)));
  expect(screen.queryByTestId('Watchlist__EmptyWatchList')).toBeNull();
  act(() => void store.dispatch(setCurrentProfile.success(profile)));

  // Only one request fails, so the press on 'Try again' gets an answer and the empty notice
  // returns. During the failure that notice must be absent.
  backend.fail('GET /favorites/watchlist', { status: 500, times: 1 });
  act(() => void store.dispatch(fetchWatchlist.request()));
  await settle();
  expect(screen.queryByTestId('Watchlist__EmptyWatchList')).toBeNull();
  fireEvent.press(screen.getByText('Try again'));
  await settle();
  expect(screen.getByTestId('Watchlist__EmptyWatchList')).toBeTruthy();

  const added = { assetUuid: 'tidewrack', actionType: WatchlistEditActionType.ADD };
  act(() => void store.dispatch(editAssetInWatchlist.request(added)));
  await settle();
  expect(button('Tidewrack')).toBeTruthy();
});

test.each([
  { OFFLINE_ENABLED: 'true', isOnline: true, shown: ['Watchlist', 'Downloads'] },
  { OFFLINE_ENABLED: 'true', isOnline: false, shown: ['Downloads'] },
  { OFFLINE_ENABLED: 'false', isOnline: true, shown: ['Watchlist'] },
])('$OFFLINE_ENABLED, online $isOnline: $shown', async ({ OFFLINE_ENABLED, isOnline, shown }) => {
  fakeBuildSettings.set({ OFFLINE_ENABLED });
  const { store, settle } = await open();
  act(() => void store.dispatch(setAppOnline(isOnline)));
  await settle();
  expect(tabs()).toEqual(shown);
  // Online, the first tab is the watchlist in both rows, so the downloads' empty text isn't drawn.
  // Offline, Downloads is the one tab left and therefore the selected one.
  expect(screen.queryByText('No videos downloaded yet') !== null).toBe(!isOnline);
});

test('downloads are listed by show and season, play from there, and leave with their last episode', async () => {
  const { store, settle } = await open(['PLAYER']);
  const [film, show] = await Promise.all([getAsset('the-last-ferry-north'), getAsset('tidewrack')]);
  // Progress alone sets the flags: 0 gives processing, 45 gives neither flag, 100 gives
  // downloaded.
  const hold = (asset: Asset, progress: number, root?: Asset) => {
    const state = { downloaded: progress === 100, processing: !progress, progress, queue: 0 };
    const record = { id: asset.id, url: asset.id, bitrate: 1, asset, assetName: asset.name, root };
    store.dispatch(startDownloadAsset.success({ ...record, ...state }));
  };
  const [first, second] = show.children ?? [];
  // Held out of order: an episode of the second season first, then the third and the first of the
  // first season. The sorted order expected below therefore can't come from the order of adding.
  const episodes = [second?.children?.[0], first?.children?.[2], first?.children?.[0]] as Asset[];
  act(() => {
    hold(film, 100);
    // Index 0 is falsy, so the second season's episode stays at 45 per cent and the other two are
    // complete.
    for (const [index, episode] of episodes.entries()) hold(episode, index ? 100 : 45, show);
  });
  fireEvent.press(screen.getByRole('tab', { name: 'Downloads' }));
  const names = () =>
    screen.getAllByTestId('Download__DownloadItem').map(({ props }) => props.accessibilityLabel);
  // The three episodes share one tile with the show's name, while the finished film can be played
  // straight from its own.
  expect(names()).toEqual([playable(film), show.name]);
  expect(screen.getByText(/^3 episodes • /)).toBeTruthy();

  fireEvent.press(button(show.name));
  // The query covers everything rendered, so just the last three tiles are compared. The
  // unfinished episode has its bare name, without the ', Watch' of the finished ones.
  expect(names().slice(-3)).toEqual([
    playable(first?.children?.[0]),
    playable(first?.children?.[2]),
    second?.children?.[0]?.name,
  ]);
  expect(button(episodes[0]!.name)).toBeDisabled();
  fireEvent.press(button(playable(episodes[1])));
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'PLAYER',
    params: { asset: { id: episodes[1]?.id }, content: { type: 'MAIN' }, sourceRoute: 'MY_STUFF' },
  });
  // Leaves the player, so that the episodes are removed while the show's own list is on screen.
  act(() => navigationRef.goBack());

  act(() => {
    for (const { id } of episodes) store.dispatch(removeDownloadAsset.request(id));
  });
  await settle();
  // No press on a back button came before this: removing the last episode is enough to leave the
  // show's list.
  expect(navigationRef.getCurrentRoute()?.name).toBe('DOWNLOAD_LIST');
  expect(names()).toEqual([playable(film)]);
});
