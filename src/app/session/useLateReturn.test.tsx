import { act, fireEvent, screen } from '@testing-library/react-native';
import { selectWatchlistUuids } from '@/catalogue/watchlist/selectors';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { updateProfile } from '@/core/user/actions';
import { selectCurrentProfile, selectUserPlanUuid } from '@/core/user/selectors';
import { fakeAppState } from '@/platform/appState/fake';
import { fakeNetwork } from '@/platform/network/fake';
import { seededLogins } from '../../../dev-server/data/accounts';
import { pageIds } from '../../../dev-server/data/pageIds';
import { plans } from '../../../dev-server/data/plans';
import { backend, openApp, pass } from '../renderApp';

const PAGE_CALL = 'GET /page/:id/components';
const HOUR = 3600;

// Once for all: they share the time of the last load.
beforeAll(() => jest.useFakeTimers());

async function leaveFor(seconds: number, meanwhile = () => {}) {
  act(() => fakeAppState.set('background'));
  await pass(seconds);
  backend.received.requests.length = 0;
  act(meanwhile);
  act(() => fakeAppState.set('active'));
  await pass(1);
}

const asked = () => backend.received.requests.map(({ path }) => path);

/** The account as other devices have left it. */
function accountOf(login: keyof typeof seededLogins) {
  const account = backend.state.accounts[seededLogins[login].uid];
  if (!account) throw new Error(`Nobody is called ${login}`);
  return account;
}

/** Puts a row on all pages that wasn't there before. */
function changePages(title: string) {
  const data = [{ uuid: 'new', type: 'CAROUSEL', body: { title, assets: [{ id: 'chalk', name: 'Chalk' }] } }];
  const body = { uuid: pageIds.home, title: 'Home', settings: {}, components: { data, count: 1 } };
  backend.fail(PAGE_CALL, { status: 200, body });
}

test.each([
  { who: 'a member', login: 'solo' },
  { who: 'a newcomer', login: undefined },
] as const)(
  'after more than an hour the page of $who is loaded anew, and is shown until that works',
  async ({ login }) => {
    await openApp(login);
    await leaveFor(HOUR / 2);
    expect(asked()).not.toContain('/settings');
    await leaveFor(2 * HOUR, () => {
      backend.fail(PAGE_CALL, { status: 503 });
      if (login) Object.assign(accountOf(login).plan ?? {}, { uuid: plans.premium.rights.uuid });
    });
    expect(asked()).toContain('/settings');
    expect(screen.getByText('Trending now')).toBeTruthy();
    backend.state.failures = [];
    changePages('On tonight');
    await pass(10);
    expect(screen.getByText('On tonight')).toBeTruthy();
    expect(screen.queryByText('Trending now')).toBeNull();
  },
);

test.each([
  {
    who: 'whoever looks in every fifty minutes',
    async stay() {
      for (const _ of Array(2)) await leaveFor((HOUR / 60) * 50);
    },
  },
  { who: 'whoever never leaves', stay: () => pass(HOUR) },
])('$who gets what is new after an hour, once', async ({ stay }) => {
  await openApp('solo');
  await leaveFor(2 * HOUR);
  backend.received.requests.length = 0;
  changePages('On tonight');
  await stay();
  expect(screen.getByText('On tonight')).toBeTruthy();
  expect(asked().filter((path) => path === '/user/current')).toHaveLength(1);
});

test('whoever comes back to a whole list or to the search finds it up to date', async () => {
  await openApp('solo');
  fireEvent.press(screen.getByRole('link', { name: 'Trending now' }));
  await pass(1);
  const chalk = { id: 'chalk', type: 'MOVIE', name: 'Chalk, again' };
  await leaveFor(2 * HOUR, () =>
    backend.fail('GET /collection/:id', { status: 200, body: { title: 'New', assets: [chalk] } }),
  );
  expect(screen.getByRole('button', { name: chalk.name })).toBeTruthy();

  act(() => navigate('SEARCH_TAB'));
  await pass(1);
  await leaveFor(2 * HOUR, () =>
    backend.fail('POST /search/search', { status: 200, body: { hits: [chalk], total: 1 } }),
  );
  expect(screen.getByRole('button', { name: chalk.name })).toBeTruthy();
});

test('the titles of a list wait until somebody comes to it; those that have left the catalogue go', async () => {
  await openApp('solo');
  const openList = async () => {
    act(() => navigate('MY_STUFF_TAB'));
    await pass(1);
    return screen.getAllByTestId('Watchlist__AssetItem').map(({ props }) => props.accessibilityLabel);
  };
  await leaveFor(2 * HOUR, () => {
    backend.state.libraries['profile-tessa'] = {
      watchlist: ['chalk', 'tidewrack'],
      ratings: {},
      watching: {},
    };
  });
  expect(await openList()).toEqual(['Chalk', 'Tidewrack']);
  act(() => navigate('HOME_TAB'));
  await leaveFor(2 * HOUR, () => backend.fail('GET /asset/v2/chalk', { status: 404 }));
  expect(asked()).not.toContain('/asset/v2/tidewrack');
  expect(await openList()).toEqual(['Tidewrack']);
  expect(asked()).toContain('/asset/v2/tidewrack');
});

test('what other devices have changed of the account arrives, but not under a film', async () => {
  const store = await openApp('solo');
  act(() => navigate('PLAYER', { asset: { id: 'chalk' }, content: {} }));
  const { uuid } = plans.premium.rights;
  await leaveFor(2 * HOUR, () => {
    Object.assign(accountOf('solo').plan ?? {}, { uuid });
    backend.state.libraries['profile-tessa'] = { watchlist: ['chalk'], ratings: {}, watching: {} };
  });
  expect(selectUserPlanUuid(store.getState())).not.toBe(uuid);

  // The next film begins before the answer is there.
  backend.fail('GET /user/current', { delay: 2000, times: 1 });
  act(() => navigationRef.goBack());
  await pass(1);
  act(() => navigate('PLAYER', { asset: { id: 'chalk' }, content: {} }));
  await pass(5);
  expect(selectUserPlanUuid(store.getState())).not.toBe(uuid);
  act(() => navigationRef.goBack());
  await pass(1);
  expect(selectUserPlanUuid(store.getState())).toBe(uuid);
  expect(selectWatchlistUuids(store.getState())).toEqual(['chalk']);
});

test.each([
  { what: 'locked', change: { pin: '1234' }, name: undefined },
  { what: 'renamed', change: { name: 'Tess' }, name: 'Tess' },
])('a profile that was $what elsewhere', async ({ change, name }) => {
  const store = await openApp('solo');
  await leaveFor(2 * HOUR, () => Object.assign(accountOf('solo').profiles[0] ?? {}, change));
  expect(selectCurrentProfile(store.getState())?.name).toBe(name);
  expect(screen.queryByText('Who is watching?') === null).toBe(!!name);
});

test('what was changed here meanwhile is newer than the answer', async () => {
  const store = await openApp('solo');
  const body = structuredClone(accountOf('solo').profiles);
  await leaveFor(2 * HOUR, () =>
    backend.fail('GET /users/profile', { status: 200, body, delay: 1500, times: 1 }),
  );
  const { uuid = '' } = selectCurrentProfile(store.getState()) ?? {};
  act(() => void store.dispatch(updateProfile.request({ uuid, name: 'Tess' })));
  await pass(10);
  expect(selectCurrentProfile(store.getState())?.name).toBe('Tess');
});

test('who is refused a film because the plan has ended finds the way to the plans', async () => {
  await openApp('solo');
  act(() => navigate('PAGE', { id: pageIds.films }));
  await pass(1);
  Object.assign(accountOf('solo').plan ?? {}, { expireAt: '2027-01-01' });
  fireEvent.press(screen.getByRole('button', { name: 'Watch' }));
  await pass(1);
  expect(screen.getByText(/permission to watch/)).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Go back' }));
  await pass(1);
  expect(screen.queryByRole('button', { name: 'Watch' })).toBeNull();
  expect(screen.getByRole('button', { name: 'Upgrade to watch' })).toBeTruthy();
});

test('without a connection all stays as it is', async () => {
  const store = await openApp('solo');
  const { pages } = store.getState();
  await leaveFor(2 * HOUR, () => fakeNetwork.goOffline());
  expect(asked()).not.toContain('/settings');
  expect(store.getState().pages).toBe(pages);
});
