/*
 * Runs the whole app against the test backend and a fake connection, and checks what a viewer gets
 * to see when settings, menu or network fail. Each test first prepares the failure, then starts
 * the app, moves the fake clock with pass() and reads the route, the tabs or the store. startApp
 * has already let one second go by when it returns, so times in a test count from there. Failures
 * and connection live in shared fakes, which are set back before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { fetchAppSettings } from '@/core/settings/actions';
import { selectAppSettings, selectMenuLinks } from '@/core/settings/selectors';
import { setCurrentProfile } from '@/core/user/actions';
import { selectProfiles } from '@/core/user/selectors';
import { fakeNetwork } from '@/platform/network/fake';
import { backend, openApp, pass, startApp } from './renderApp';

/**
 * A navigator that is mounted anew gets a new key, so an equal key before and after proves that
 * the screens were kept, not rebuilt.
 */
const rootKey = () => navigationRef.getRootState()?.key;
/**
 * Undefined means that no navigator is on screen: either nothing shows yet or the settings error
 * does.
 */
const route = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined);
/**
 * In the order of the bar, by the middle of the test ID: NavigationBar__CommunityButton gives
 * Community.
 */
const tabs = () =>
  screen.queryAllByTestId(/^NavigationBar__/).map(({ props }) => props.testID.match(/__(.*)Button/)[1]);

// startApp takes backend and connection as it finds them, so without this an outage of one test
// would reach the next.
beforeEach(() => {
  jest.useFakeTimers();
  backend.reset();
  fakeNetwork.goOnline();
});

describe('the start', () => {
  test('settings that fail are told, and can be asked for again', async () => {
    backend.fail('GET /settings', { status: 503, body: '<h1>Back soon</h1>' });
    // Not openApp, which resets the backend first and would wipe out the failure just prepared.
    await startApp();
    expect(screen.getByText('Back soon')).toBeTruthy();
    expect(tabs()).toEqual([]);

    backend.reset();
    fireEvent.press(screen.getByRole('button', { name: 'Reload settings' }));
    // No time has passed since the press: the error has to go with the new request, not with its
    // answer.
    expect(screen.queryByRole('button')).toBeNull();
    await pass(1);
    expect(route()).toBe('PAGE');
  });

  test('without a connection the app starts all the same, and stays open when it returns', async () => {
    fakeNetwork.goOffline();
    backend.fail('GET /settings', { noAnswer: true, times: 1 });
    const store = await startApp('solo');
    expect(route()).toBe('OFFLINE');
    const key = rootKey();

    backend.fail('GET /settings', { status: 503, times: 2 });
    act(() => fakeNetwork.goOnline());
    // Online and without settings canStart is false again, so it is hasStarted alone that holds
    // the screens here.
    expect(rootKey()).toBe(key);
    await pass(1);
    expect(rootKey()).toBe(key);
    expect(route()).toBe('PAGE');
    // The two 503 answers keep the settings away for now, yet the page is already open. The
    // repeated request brings them within the next three seconds.
    expect(selectAppSettings(store.getState())).toBeUndefined();
    await pass(3);
    expect(selectAppSettings(store.getState())).toBeDefined();
  });

  test('who is watching is asked after the film of an offline start, not over it', async () => {
    fakeNetwork.goOffline();
    await startApp('family');
    act(() => navigate('PLAYER', { asset: { id: 'tidewrack' }, content: {} }));
    await pass(1);
    act(() => fakeNetwork.goOnline());
    // Time enough for the account to arrive, so that the question is due and is held back by the
    // player alone.
    await pass(3);
    expect(route()).toBe('PLAYER');
    expect(screen.queryByText('Who is watching?')).toBeNull();
    fireEvent.press(screen.getByRole('button', { name: 'Go back' }));
    await pass(1);
    expect(screen.getByText('Who is watching?')).toBeTruthy();
  });

  test('over a line that leads nowhere a member gets to the downloads, and online once it leads somewhere', async () => {
    backend.reset();
    backend.fail('GET /settings', { delay: 60_000, times: 1 });
    await startApp('solo');
    // With the second in startApp this makes nine, and nothing shows yet. Two more make eleven,
    // and the downloads are there: the line is given up somewhere in between.
    await pass(8);
    expect(route()).toBeUndefined();
    await pass(2);
    expect(route()).toBe('OFFLINE');
    // Phones report each change of their network, and lose the Wi-Fi of a train again and again.
    const key = rootKey();
    // Going online proves nothing while no answer has come, so none of these changes may take the
    // member away from the downloads.
    for (const change of [fakeNetwork.goOnline, fakeNetwork.goOffline, fakeNetwork.goOnline]) {
      act(change);
      await pass(1);
      expect(route()).toBe('OFFLINE');
    }
    await pass(60);
    expect(route()).toBe('PAGE');
    expect(rootKey()).toBe(key);
  });

  // Downloads are for a member whose line gives no real answer, and a web page with status 200, as
  // a Wi-Fi login sends it, counts as none. A 503 does come from the server, so it leads to the
  // error, as does any failure for somebody who isn't signed in. Where shown is undefined, the
  // reload button must be there instead of a route.
  test.each([
    { login: 'solo', failure: { noAnswer: true }, shown: 'OFFLINE' },
    { login: 'solo', failure: { status: 200, body: '<html>Accept our terms</html>' }, shown: 'OFFLINE' },
    { login: 'solo', failure: { status: 503 }, shown: undefined },
    { login: undefined, failure: { noAnswer: true }, shown: undefined },
  ] as const)('settings that fail with $failure lead $login to $shown', async ({ login, failure, shown }) => {
    backend.fail('GET /settings', failure);
    await startApp(login);
    await pass(30);
    expect(route()).toBe(shown);
    expect(screen.queryAllByRole('button', { name: 'Reload settings' })).toHaveLength(shown ? 0 : 1);
  });

  test('a child whose menu fails sees the one for everybody after six seconds, and its own once it is there', async () => {
    const store = await openApp('family');
    const menu = () => selectMenuLinks(store.getState()).map(({ title }) => title);
    const everybodys = menu();
    // Five failures outlast the wait for the child's own menu. After five seconds the menu is
    // still empty, after seven it is everybody's, and a minute later the child's own three links
    // have replaced it.
    backend.fail('GET /menu', { status: 503, times: 5 });
    const lucy = selectProfiles(store.getState())?.find(({ name }) => name === 'Lucy');
    act(() => void store.dispatch(setCurrentProfile.request(lucy)));
    await pass(5);
    expect(menu()).toEqual([]);
    await pass(2);
    expect(menu()).toEqual(everybodys);
    await pass(60);
    expect(menu()).toHaveLength(3);
  });

  test('settings that fail while the app is in use leave it alone', async () => {
    const store = await startApp();
    // useContent looks at the error last, after canStart and hasStarted, so a failed refresh can't
    // replace open screens.
    backend.fail('GET /settings', { status: 503 });
    act(() => void store.dispatch(fetchAppSettings.request()));
    await pass(1);
    expect(route()).toBe('PAGE');
  });
});

describe('the tabs', () => {
  test.each([
    { login: undefined, shown: ['Home', 'Search', 'Plans', 'Community', 'More'] },
    { login: 'solo', shown: ['Home', 'Search', 'MyStuff', 'Community', 'Profile'] },
  ] as const)('of $login', async ({ login, shown }) => {
    await openApp(login);
    expect(tabs()).toEqual(shown);
    act(() => fakeNetwork.goOffline());
    // Offline the third tab is the same in both rows: for solo it changes from MyStuff to Plans,
    // and back once the account can be used again.
    expect(tabs()[2]).toBe('Plans');
    act(() => fakeNetwork.goOnline());
    await pass(1);
    expect(tabs()).toEqual(shown);
  });

  test('make way for the player, which a short loss of the connection leaves open', async () => {
    await openApp('solo');
    act(() => navigate('MY_STUFF_TAB', { screen: 'ASSET', params: { assetId: 'tidewrack' } }));
    await pass(1);
    fireEvent.press(screen.getByRole('button', { name: /^(Watch|Continue)$/ }));
    await pass(1);
    expect(tabs()).toEqual([]);
    act(() => fakeNetwork.goOffline());
    // Read before any time passes, so the loss itself must not close the player, not even for a
    // moment.
    expect(route()).toBe('PLAYER');
    act(() => fakeNetwork.goOnline());
    act(() => navigationRef.goBack());
    await pass(1);
    expect(tabs()).toHaveLength(5);
  });

  // In the row with 9000 ms the press comes about a second after the start and the route is read a
  // second later, long before the account is known. A member must not be sent to the plans just
  // because the answer is late.
  test.each([
    { login: undefined, delay: 0, leadsTo: 'LOGIN' },
    { login: 'solo', delay: 0, leadsTo: 'COMMUNITY_TAB' },
    { login: 'solo', delay: 9000, leadsTo: 'COMMUNITY_TAB' },
    { login: 'noPlan', delay: 0, leadsTo: 'PLAN_FORM' },
  ] as const)('the community leads $login to $leadsTo, with an account after $delay ms', async (row) => {
    const { login, delay, leadsTo } = row;
    const settings = { corvexEnabled: true };
    // A prepared answer needn't be a failure: with status 200 it stands in for the seeded
    // settings.
    backend.fail('GET /settings', { status: 200, body: settings });
    backend.fail('GET /user/current', { delay });
    await startApp(login);
    fireEvent.press(screen.getByTestId('NavigationBar__CommunityButton'));
    await pass(1);
    expect(route()).toBe(leadsTo);
  });
});
