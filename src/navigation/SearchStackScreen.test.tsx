/*
 * Runs the search tab against a fake backend and checks what the viewer sees, what was requested
 * and what the analytics received. Each test opens the screen anew through open, types with
 * searchFor and reads the requests back with asked. The order of steps matters: backend.fail is
 * set up just before the request it is meant for, since times: 1 makes it apply to a single one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, renderForViewer } from '@/catalogue/actions/renderForViewer';
import { navigationRef } from '@/core/navigation/navigationRef';
import { fetchUserDetails, setCurrentProfile } from '@/core/user/actions';
import { fakeTracker } from '@/platform/tracker/fake';
import { seededLogins } from '../../dev-server/data/accounts';
import { SearchStackScreen } from './SearchStackScreen';

const SEARCH_CALL = 'POST /search/search';

// The backend is shared by the tests, so requests and planned failures of one would otherwise
// reach the next.
beforeEach(() => backend.reset());

const open = () =>
  renderForViewer(() => <SearchStackScreen />, { login: 'family', assetId: 'tidewrack', routes: [] });

function searchFor(text: string) {
  const input = screen.getByTestId('Search__SearchInput');
  fireEvent.changeText(input, text);
  fireEvent(input, 'submitEditing');
}

const reachEnd = () => fireEvent(screen.getByLabelText(/Search results|Popular title list/), 'endReached');

/**
 * The search requests as pairs of query and offset, in the order of their arrival. Opening the
 * screen alone gives [['', 0]], the request for the popular titles.
 */
const asked = () =>
  backend.received.requests
    .filter(({ path }) => path === '/search/search')
    .map(({ body }) => {
      const { query, offset } = body as { query: string; offset: number };
      return [query, offset];
    });

test('popular titles stand below the empty field; a title opens its details above the search', async () => {
  const { settle } = await open();
  expect(asked()).toEqual([['', 0]]);
  expect(screen.getByTestId('Search__PopularTitlesText')).toBeTruthy();
  // The second round proves that the same title can be opened again after going back.
  for (const _ of [1, 2]) {
    fireEvent.press(screen.getByRole('button', { name: 'Tidewrack' }));
    await settle();
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: 'ASSET',
      params: { assetId: 'tidewrack' },
    });
    act(() => navigationRef.goBack());
  }
});

test('an answer that comes late never replaces that of a newer search', async () => {
  const { settle } = await open();
  backend.fail(SEARCH_CALL, { delay: 100, times: 1 });
  searchFor('tide');
  await settle();
  searchFor('gravel');
  await settle();
  // 150 ms is longer than the delay of 100, so the answer for 'tide' has had time to arrive.
  // Without the wait, the checks could pass before it did.
  await act(() => new Promise((resolve) => setTimeout(resolve, 150)));
  expect(screen.getByRole('button', { name: 'Gravel Saints' })).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Tidewrack' })).toBeNull();
});

test('a failed search says so, and a failed page is asked for again only when the viewer wants it', async () => {
  const { settle } = await open();
  backend.fail(SEARCH_CALL, { status: 500, times: 1 });
  searchFor('the');
  await settle();
  expect(screen.getByText(/currently unavailable/)).toBeTruthy();
  expect(screen.queryByText('No results found')).toBeNull();

  fireEvent.press(screen.getByText('Try again'));
  await settle();
  backend.fail(SEARCH_CALL, { status: 500, times: 1 });
  reachEnd();
  await settle();
  // Reaching the end again after a failed page must not send anything.
  reachEnd();
  await settle();
  fireEvent.press(screen.getByText('Try again'));
  await settle();
  // slice(1) drops the request from opening. What remains is the failed search, its retry, the
  // failed page at offset 10 and its retry; the second reachEnd would show up as a fifth entry.
  expect(asked().slice(1)).toEqual([
    ['the', 0],
    ['the', 0],
    ['the', 10],
    ['the', 10],
  ]);
});

test('the analytics learn of each search once, with what it found', async () => {
  const { store, settle } = await open();
  act(() => void store.dispatch(fetchUserDetails.request({ userUid: seededLogins.family.uid })));
  await settle();
  // Drops the events sent so far, so that the list below holds those of the two searches alone.
  fakeTracker.reset();
  searchFor('gravel');
  await settle();
  searchFor('zzz');
  await settle();
  expect(fakeTracker.events.map(({ event }) => event.data)).toEqual([
    { search_term: 'gravel', assets: ['gravel-saints'] },
    { search_term: 'zzz', assets: [] },
  ]);
});

test('another profile sees nothing of what was found for the former one', async () => {
  const { store, settle } = await open();
  searchFor('gravel');
  await settle();
  // Holds back the answer for the next profile, so the check right after the switch sees the
  // screen before any new results.
  backend.fail(SEARCH_CALL, { delay: 50, times: 1 });
  const lucy = backend.state.accounts[seededLogins.family.uid]?.profiles[2];
  act(() => void store.dispatch(setCurrentProfile.success(lucy)));
  expect(screen.queryByRole('button', { name: 'Gravel Saints' })).toBeNull();
  expect(await screen.findByText('No results found')).toBeTruthy();
  // The test submits 'gravel' only once; the second request comes from the change of profile.
  expect(asked().slice(-2)).toEqual([
    ['gravel', 0],
    ['gravel', 0],
  ]);
});
