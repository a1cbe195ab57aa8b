import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createStore } from '@/app/store';
import { setAppOnline } from '@/core/settings/actions';
import { selectIsAnonymous, selectRegistrationError, selectUserCanRequestApi } from '@/core/user/selectors';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeProductEvents } from '@/platform/productEvents/fake';
import { connectBackend } from '../../../dev-server/testAdapter';
import { useFirebaseAuth } from './useFirebaseAuth';

const backend = connectBackend({ identity: fakeIdentity });

const newcomer = { uid: 'viewer-new', email: 'new@example.com' };
const solo = { uid: 'viewer-solo', email: 'solo@example.com', claims: { userVerified: true } };
const family = { uid: 'viewer-family', email: 'family@example.com', claims: { userVerified: true } };

function start() {
  const store = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  renderHook(useFirebaseAuth, { wrapper });
  return store;
}

/** In steps: what is drawn meanwhile ends what was waited for. */
async function pass(milliseconds: number) {
  for (let left = milliseconds; left > 0; left -= 100) await act(() => jest.advanceTimersByTimeAsync(100));
}
const signIn = (account: object) => act(async () => fakeIdentity.signIn(account));
const asked = (path: string) => backend.received.requests.filter((request) => request.path === path).length;

beforeEach(() => {
  jest.useFakeTimers();
  backend.reset();
  fakeIdentity.reset();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

test('without anybody signed in the session is anonymous, and registers nobody', async () => {
  const store = start();
  await pass(100);
  expect(store.getState().user.firebaseUser).toMatchObject({ isAnonymous: true });
  expect(asked('/users/register')).toBe(0);
});

test('a newcomer counts as anonymous before a slow sign-in is through, but not before it is known who is here', async () => {
  const answer = fakeIdentity.hold();
  const store = start();
  expect(selectIsAnonymous(store.getState())).toBe(false);
  await pass(100);
  expect(identity.currentUser()).toBeNull();
  expect(selectIsAnonymous(store.getState())).toBe(true);
  answer();
  await pass(100);
  expect(identity.currentUser()).toMatchObject({ isAnonymous: true });
});

test('a new account is registered once, and its record and profiles are loaded once', async () => {
  fakeIdentity.signIn(newcomer);
  const store = start();
  await pass(10_000);
  expect(selectUserCanRequestApi(store.getState())).toBe(true);
  expect(store.getState().user.details?.uid).toBe('viewer-new');
  expect(store.getState().user.profiles).toHaveLength(1);
  expect(['/users/register', '/user/current', '/users/profile'].map(asked)).toEqual([1, 1, 1]);
});

test('an anonymous sign-in that fails is tried again, and so is a record that fails', async () => {
  fakeIdentity.fail('auth/network-request-failed');
  const store = start();
  await pass(5000);
  expect(store.getState().user.firebaseUser?.isAnonymous).toBe(true);

  backend.fail('GET /user/current', { status: 500, times: 4 });
  await signIn(solo);
  await pass(30_000);
  expect(store.getState().user.details?.uid).toBe('viewer-solo');
});

test.each([
  { code: 'auth/network-request-failed', outcome: 'is asked for again', uid: 'viewer-solo' },
  { code: 'auth/user-disabled', outcome: 'ends the session', uid: undefined },
])('a token that fails at the start with $code $outcome', async ({ code, uid }) => {
  await signIn(solo);
  fakeIdentity.fail(code);
  const store = start();
  await pass(10_000);
  expect(store.getState().user.details?.uid).toBe(uid);
  expect(identity.currentUser()?.isAnonymous).toBe(!uid);
});

test('an empty registration answer counts, without a second registration', async () => {
  backend.fail('POST /users/register', { status: 200, body: '' });
  fakeIdentity.signIn({ ...solo, claims: {} });
  const store = start();
  await pass(30_000);
  expect(selectUserCanRequestApi(store.getState())).toBe(true);
  expect(asked('/users/register')).toBe(1);
});

test('a failing registration is tried four times, three seconds apart, and then told', async () => {
  backend.fail('POST /users/register', { status: 503 });
  fakeIdentity.signIn(newcomer);
  const store = start();
  await pass(8_900);
  expect(asked('/users/register')).toBe(3);
  expect(selectRegistrationError(store.getState())).toBeUndefined();
  await pass(200);
  expect(asked('/users/register')).toBe(4);
  expect(selectRegistrationError(store.getState())).toBeDefined();
  await pass(30_000);
  expect(asked('/users/register')).toBe(4);
});

test('a registration that failed without a connection is made up for when it returns', async () => {
  backend.fail('POST /users/register', { noAnswer: true, times: 4 });
  fakeIdentity.signIn({ uid: 'viewer-new', phoneNumber: '+48600700800' });
  const store = start();
  await pass(10_000);
  expect(selectRegistrationError(store.getState())).toBeDefined();
  for (const isOnline of [false, true]) await act(async () => store.dispatch(setAppOnline(isOnline)));
  await pass(100);
  expect(selectUserCanRequestApi(store.getState())).toBe(true);
  expect(selectRegistrationError(store.getState())).toBeUndefined();
  expect(fakeProductEvents).toHaveLength(1);
});

test('a registration that outlives its account signs nobody in', async () => {
  backend.fail('POST /users/register', { status: 503, times: 1 });
  fakeIdentity.signIn(newcomer);
  const store = start();
  await pass(1_000);
  await act(() => identity.signOut());
  await pass(10_000);
  expect(identity.currentUser()).toMatchObject({ isAnonymous: true });
  expect(store.getState().user.firebaseUser?.isAnonymous).toBe(true);
  expect(asked('/users/register')).toBe(1);
});

test.each([
  {
    name: 'a failing server leaves the viewer signed in, and is asked again',
    status: 500,
    isAnonymous: false,
    times: 4,
  },
  { name: 'a refused account is signed out', status: 403, isAnonymous: true, times: 1 },
])('$name', async ({ status, isAnonymous, times }) => {
  backend.fail('GET /user/current', { status });
  fakeIdentity.signIn(solo);
  start();
  await pass(12_000);
  expect(identity.currentUser()?.isAnonymous).toBe(isAnonymous);
  expect(asked('/user/current')).toBe(times);
});

test('what failed to load is asked for when the connection returns', async () => {
  backend.fail('GET /user/current', { noAnswer: true, times: 4 });
  fakeIdentity.signIn(solo);
  const store = start();
  await pass(12_000);
  expect(store.getState().user.details).toBeUndefined();
  await act(async () => store.dispatch(setAppOnline(false)));
  await act(async () => store.dispatch(setAppOnline(true)));
  await pass(100);
  expect(store.getState().user.details?.uid).toBe('viewer-solo');
});

test('nothing of an account is left for the next one', async () => {
  fakeIdentity.signIn(family);
  const store = start();
  await pass(1_000);
  expect(store.getState().user.profiles).toHaveLength(3);
  await signIn(solo);
  await pass(1_000);
  const { details, profiles } = store.getState().user;
  expect([details?.uid, profiles?.map(({ name }) => name)]).toEqual(['viewer-solo', ['Tessa']]);
});
