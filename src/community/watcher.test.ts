/*
 * Runs the app's store against the development backend and checks which profile's messages reach
 * this device after a change of member or a sign-out. Each test starts with Anna registered,
 * disturbs the logout or the tokens, and lets fake time pass before it looks at the backend's list
 * of devices. That list is the measure, as the order in which logout and registration arrive
 * decides what it holds.
 */
import { createStore } from '@/app/store';
import { fetchAppSettings } from '@/core/settings/actions';
import type { AppSettings } from '@/core/settings/records';
import { setCurrentProfile, setFirebaseUser, setUserDetails, viewerChanged } from '@/core/user/actions';
import type { Profile, UserDetails } from '@/core/user/records';
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakePush } from '@/platform/push/fake';
import { fakeStorage } from '@/platform/storage/fake';
import { expireTokens } from '../../dev-server/community/tokens';
import { connectBackend } from '../../dev-server/testAdapter';

const backend = connectBackend();
const LOGOUT = 'POST /community/user/logout';

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
/** Whose messages reach this device. */
const told = () => backend.state.community.devices.map(({ uuid }) => uuid);

async function start() {
  const store = createStore();
  const choose = (name: string) =>
    store.dispatch(setCurrentProfile.success({ uuid: `profile-${name}`, name } as Profile));
  store.dispatch(fetchAppSettings.success({ corvexEnabled: true } as AppSettings));
  store.dispatch(setFirebaseUser(identity.currentUser() ?? undefined));
  store.dispatch(setUserDetails({ uid: 'viewer-family', plan: { uuid: 'plan' } } as UserDetails));
  choose('anna');
  // Longer than the 3 seconds of quiet that the watcher keeps before it registers a member.
  await pass(5);
  expect(told()).toEqual(['profile-anna']);
  return { choose, signOut: () => store.dispatch(viewerChanged('account')) };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  backend.reset();
  fakeStorage.secrets.clear();
  fakeBuildSettings.set({ CORVEX_KEY: 'development', CORVEX_URL: 'http://localhost:8080/api/community' });
  fakeIdentity.reset();
  fakeIdentity.signIn({ uid: 'viewer-family' });
  fakePush.token = 'this device';
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  ['at once', {}],
  ['late', { delay: 8000 }],
  ['at the second try', { status: 503, times: 4 }],
])('a member who comes back is told of mentions again when the logout arrives %s', async (_, failure) => {
  const { choose } = await start();
  // `failure` is spread last, so its own `times` replaces the 1.
  backend.fail(LOGOUT, { times: 1, ...failure });
  choose('lucy');
  // Lucy's 3 seconds of quiet can pass here, but a logout that takes 8 seconds is still under way
  // when Anna returns.
  await pass(4);
  choose('anna');
  // Long enough for the late logout to arrive: it must not take away Anna's new registration.
  await pass(30);
  expect(told()).toEqual(['profile-anna']);
});

test.each([
  ['have expired', () => expireTokens(backend.state.community, 'all')],
  ['can’t be ended yet', () => backend.fail(LOGOUT, { status: 503, times: 9 })],
])('after a sign-out nobody is told, also when the tokens %s', async (_, interfere) => {
  const { signOut } = await start();
  interfere();
  signOut();
  // A logout that is refused at first needs time for further tries.
  await pass(60);
  expect(told()).toEqual([]);
});
