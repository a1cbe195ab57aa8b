/*
 * Runs the settings hooks together on a real store with the settings and remote configuration
 * sagas, against a dev backend and fakes of the platform. start() mounts the hooks and returns the
 * store and some helpers; the tests then change the connection, user, profile or app state and
 * check what was requested and which language is in use. The backend and the fakes are shared by
 * the whole module, so beforeEach puts backend, device, identity and network back before a test
 * calls start().
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { combineReducers } from 'redux';
import { remoteConfigReducer } from '@/core/remoteConfig/reducer';
import { selectRemoteConfig } from '@/core/remoteConfig/selectors';
import { remoteConfigSaga } from '@/core/remoteConfig/watcher';
import { appReducer } from '@/core/store/appReducer';
import { createSagaStore } from '@/core/store/createSagaStore';
import { setCurrentProfile, setFirebaseUser } from '@/core/user/actions';
import type { Profile } from '@/core/user/records';
import { userReducer } from '@/core/user/reducer';
import { fakeAppState } from '@/platform/appState/fake';
import { fakeDevice } from '@/platform/device/fake';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeNetwork } from '@/platform/network/fake';
import { fakeRemoteConfig } from '@/platform/remoteConfig/fake';
import { connectBackend } from '../../../dev-server/testAdapter';
import { settingsReducer } from './reducer';
import { useAppSettings } from './useAppSettings';
import { useLanguages } from './useLanguages';
import { useNetworkConnection } from './useNetworkConnection';
import { settingsSaga } from './watcher';

const backend = connectBackend();

/**
 * useAppSettings calls useLanguages as well, so the effect that asks for the languages exists
 * twice here. The saga takes the leading request, so the double costs no second call.
 */
function useSettings() {
  useNetworkConnection();
  return { ...useAppSettings(), ...useLanguages() };
}

function start() {
  const store = createSagaStore(
    combineReducers({
      app: appReducer,
      user: userReducer,
      settings: settingsReducer,
      remoteConfig: remoteConfigReducer,
    }),
    [settingsSaga, remoteConfigSaga],
  );
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(useSettings, { wrapper });
  const isBusy = () => store.getState().app.requestActions.some(({ status }) => status === 'pending');
  return {
    store,
    result,
    // beforeEach signs the user in, but the store learns of it only here. Until then useLanguages
    // doesn't ask for the platform's languages.
    meetUser: () => act(() => store.dispatch(setFirebaseUser(identity.currentUser() ?? undefined))),
    // Runs at least once before it looks at the store, then repeats while a request is pending, so
    // requests that follow from others are waited for too. It needs real timers, as a faked
    // timeout wouldn't fire by itself.
    async settle() {
      do await act(() => new Promise((resolve) => setTimeout(resolve)));
      while (isBusy());
    },
  };
}

type State = ReturnType<ReturnType<typeof start>['store']['getState']>;

const marek: Profile = {
  uuid: 'profile-marek',
  name: 'Marek',
  language: 'pl',
  maturityRating: 21,
  defaultProfile: false,
  playbackSettings: {},
};

/**
 * Counts since the last backend.reset(), so a reset in the middle of a test starts the count anew.
 */
const asked = (path: string) => backend.received.requests.filter((request) => request.path === path).length;

beforeEach(() => {
  backend.reset();
  fakeDevice.set({ locale: 'pl_PL' });
  fakeIdentity.reset();
  fakeIdentity.signIn({ provider: 'anonymous' });
  fakeNetwork.goOnline();
});

test('offline nothing is asked for; with the connection everything that is missing comes', async () => {
  fakeDevice.set({ locale: 'en_US' });
  const { result, store, settle } = start();
  await settle();
  expect(result.current).toMatchObject({ settings: { appName: 'Lanterna' }, fetchingSettingsError: false });
  expect(asked('/static/translations/en.json')).toBe(1);

  act(() => fakeNetwork.goOffline());
  backend.reset();
  act(() => store.dispatch(setCurrentProfile.success(marek)));
  // An unknown state isn't a connection: the store stays offline, and the switch to Polish asks
  // for nothing yet.
  act(() => fakeNetwork.goUnknown());
  await settle();
  expect(result.current.selectedLanguage).toBe('pl');
  expect(backend.received.requests).toEqual([]);

  act(() => fakeNetwork.goOnline());
  // The connection handler dispatches the settings request before it marks the app online, so
  // loading shows at once.
  expect(result.current.fetching).toBe(true);
  await settle();
  // Both the connection handler and the effect in useAppSettings ask for the settings, so the
  // exact number is left open.
  expect(asked('/settings')).toBeGreaterThan(0);
  expect(asked('/static/translations/pl.json')).toBe(1);
  // The English texts are in the store already, and only those of the selected language are asked
  // for.
  expect(asked('/static/translations/en.json')).toBe(0);
});

test('the language is the profile’s, else the device’s where it is offered, else the platform’s', async () => {
  const { store, result, meetUser, settle } = start();
  await settle();
  expect(asked('/platform-language')).toBe(0);
  // Whatever the platform will offer, the app itself speaks it.
  expect(result.current.selectedLanguage).toBe('pl');

  meetUser();
  await settle();
  expect(result.current.selectedLanguage).toBe('pl');
  expect(result.current.getLanguageByIsoCode('pl')?.label).toBe('Polish');

  act(() => store.dispatch(setCurrentProfile.success({ ...marek, language: 'de' })));
  // The profile's language wins without a check against the offered ones.
  expect(result.current.selectedLanguage).toBe('de');
  // An empty language is falsy, so the choice falls through to the device's.
  act(() => store.dispatch(setCurrentProfile.success({ ...marek, language: '' })));
  expect(result.current.selectedLanguage).toBe('pl');
  await settle();
});

describe('what fails', () => {
  // The async variant lets promise callbacks run between timers, which the sagas need in order to
  // get from one try to the next.
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  const leave = () => act(() => fakeAppState.set('background'));
  const comeBack = async () => {
    act(() => fakeAppState.set('active'));
    await pass(0);
  };

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test.each([
    { call: '/platform-language', has: (state: State) => !!state.settings.languages },
    { call: '/static/translations/de.json', has: (state: State) => !!state.settings.translations?.de },
  ])('$call: three tries, and more when the viewer comes back', async ({ call, has }) => {
    backend.fail(`GET ${call}`, { status: 503 });
    const { store, meetUser } = start();
    act(() => store.dispatch(setCurrentProfile.success({ ...marek, language: 'de' })));
    meetUser();
    // Ten minutes on the fake clock outlast the pauses between tries, so a count of three means
    // that the saga gave up.
    await pass(600);
    expect(asked(call)).toBe(3);

    backend.reset();
    // One body serves both cases: as languages it offers German as the default, as texts it is a
    // dictionary with one entry.
    backend.fail(`GET ${call}`, { status: 200, body: { defaultLanguageIsoCode: 'de' } });
    leave();
    await pass(600);
    // In the background the app isn't in touch, so no request goes out even though the backend
    // would answer now.
    expect(asked(call)).toBe(0);
    await comeBack();
    expect(has(store.getState())).toBe(true);
    leave();
    await comeBack();
    // The second return adds no request, because the store holds the answer by then.
    expect(asked(call)).toBe(1);
  });

  test('the remote configuration comes with the viewer too', async () => {
    fakeRemoteConfig.refuse();
    const { store } = start();
    await pass(10);
    fakeRemoteConfig.publish({});
    leave();
    // The first request ended in an error, so useRetryOnReturn sends another once the app is in
    // front again.
    await comeBack();
    expect(selectRemoteConfig(store.getState())).toBeDefined();
  });
});
