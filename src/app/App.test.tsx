import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { fetchAppSettings } from '@/core/settings/actions';
import { selectAppSettings } from '@/core/settings/selectors';
import { fakeNetwork } from '@/platform/network/fake';
import { backend, openApp, pass, startApp } from './renderApp';

const rootKey = () => navigationRef.getRootState()?.key;
const route = () => navigationRef.getCurrentRoute()?.name;
const tabs = () =>
  screen.queryAllByTestId(/^NavigationBar__/).map(({ props }) => props.testID.match(/__(.*)Button/)[1]);

beforeEach(() => {
  jest.useFakeTimers();
  backend.reset();
  fakeNetwork.goOnline();
});

describe('the start', () => {
  test('settings that fail are told, and can be asked for again', async () => {
    backend.fail('GET /settings', { status: 503, body: '<h1>Back soon</h1>' });
    await startApp();
    expect(screen.getByText('Back soon')).toBeTruthy();
    expect(tabs()).toEqual([]);

    backend.reset();
    fireEvent.press(screen.getByRole('button', { name: 'Reload settings' }));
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

    backend.fail('GET /settings', { status: 503, times: 1 });
    act(() => fakeNetwork.goOnline());
    expect(rootKey()).toBe(key);
    await pass(1);
    expect(rootKey()).toBe(key);
    expect(route()).toBe('PAGE');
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
    await pass(3);
    expect(route()).toBe('PLAYER');
    expect(screen.queryByText('Who is watching?')).toBeNull();
    fireEvent.press(screen.getByRole('button', { name: 'Go back' }));
    await pass(1);
    expect(screen.getByText('Who is watching?')).toBeTruthy();
  });

  test('settings that fail while the app is in use leave it alone', async () => {
    const store = await startApp();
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
    expect(route()).toBe('PLAYER');
    act(() => fakeNetwork.goOnline());
    act(() => navigationRef.goBack());
    await pass(1);
    expect(tabs()).toHaveLength(5);
  });

  test.each([
    { login: undefined, delay: 0, leadsTo: 'LOGIN' },
    { login: 'solo', delay: 0, leadsTo: 'COMMUNITY_TAB' },
    { login: 'solo', delay: 9000, leadsTo: 'COMMUNITY_TAB' },
    { login: 'noPlan', delay: 0, leadsTo: 'PLAN_FORM' },
  ] as const)('the community leads $login to $leadsTo, with an account after $delay ms', async (row) => {
    const { login, delay, leadsTo } = row;
    const settings = { corvexEnabled: true };
    backend.fail('GET /settings', { status: 200, body: settings });
    backend.fail('GET /user/current', { delay });
    await startApp(login);
    fireEvent.press(screen.getByTestId('NavigationBar__CommunityButton'));
    await pass(1);
    expect(route()).toBe(leadsTo);
  });
});
