/*
 * Checks what the two clients tell the backend about the viewer: the signed-in one sends token,
 * profile and language, the other only what the device knows. The store holds nothing but the
 * user's state, and the clients find it through `storeHolder`, so it has to be set before the
 * first request. Each test changes profile, identity or device and then reads the headers of the
 * last request the backend received.
 */
import { combineReducers } from 'redux';
import { createSagaStore } from '@/core/store/createSagaStore';
import { storeHolder } from '@/core/store/storeHolder';
import { setCurrentProfile } from '@/core/user/actions';
import type { Profile } from '@/core/user/records';
import { userReducer } from '@/core/user/reducer';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeDevice } from '@/platform/device/fake';
import { fakeIdentity } from '@/platform/identity/fake';
import { connectBackend } from '../../../dev-server/testAdapter';
import { api } from './api';
import { nonAuthApi } from './nonAuthApi';

const backend = connectBackend();
const store = createSagaStore(combineReducers({ user: userReducer }), []);
storeHolder.set(store);

const profile: Profile = {
  uuid: 'profile-marek',
  name: 'Marek',
  language: 'pl',
  maturityRating: 21,
  defaultProfile: false,
  playbackSettings: {},
};

const use = (current?: Profile) => store.dispatch(setCurrentProfile.success(current));
/**
 * The names arrive in lower case, however the client wrote them.
 */
const lastHeaders = () => backend.received.requests.at(-1)?.headers;

beforeEach(() => {
  backend.reset();
  fakeDevice.set();
  fakeIdentity.reset();
  fakeIdentity.signIn({ uid: 'viewer-family' });
  // The store outlives a test, so the profile of the one before has to go.
  use(undefined);
});

test('requests speak for the identity user, and for the profile once there is one', async () => {
  // The client's own headers are set after the caller's, so this token is replaced.
  await api().get('/users/profile', { headers: { Authorization: 'Bearer of a caller' } });
  expect(lastHeaders()).toMatchObject({ lang: 'en', 'x-platform': 'MOBILE', 'x-client-version': '1.0.0' });
  expect(lastHeaders()).not.toHaveProperty('x-profile-id');
  expect(backend.received.requests.at(-1)?.uid).toBe('viewer-family');

  use(profile);
  await api().get('/users/profile');
  expect(lastHeaders()).toMatchObject({ lang: 'pl', 'x-profile-id': 'profile-marek' });

  // An empty language sets no header of its own, and the device's language remains.
  use({ ...profile, language: '' });
  await api().get('/users/profile');
  expect(lastHeaders()).toMatchObject({ lang: 'en', 'x-profile-id': 'profile-marek' });
});

test.each([
  { call: 'a read', method: 'GET', path: '/users/profile', owner: 'profile-marek' },
  { call: 'a change', method: 'PUT', path: '/favorites/watchlist', owner: 'profile-anna' },
])(
  '$call that waits for its token during a profile switch belongs to $owner',
  async ({ method, path, owner }) => {
    use({ ...profile, uuid: 'profile-anna' });
    // The token is held back, so the request stops halfway through gathering its headers. By then
    // it has already noted Anna as the profile before the wait.
    const release = fakeIdentity.hold();
    const request = api().request(method, path, {
      data: method === 'PUT' ? { assetUuid: 'chalk' } : undefined,
    });
    // The switch falls into that wait. A PUT keeps the profile noted before it, Anna; a GET looks
    // again once the token is there and finds Marek.
    use(profile);
    release();
    await request;
    expect(lastHeaders()).toMatchObject({ 'x-profile-id': owner });
  },
);

test('a request may name its profile', async () => {
  use(profile);
  // The profile's id is the one header that gives way to the caller's; the others replace what was
  // given.
  await api().get('/users/profile', { headers: { 'x-profile-id': 'profile-anna' } });
  expect(lastHeaders()).toMatchObject({ 'x-profile-id': 'profile-anna' });
});

test('without an identity user nothing is sent', async () => {
  fakeIdentity.reset();
  await expect(api().get('/users/profile')).rejects.toMatchObject({
    message: 'No user found',
    code: 'api-auth/missing-user',
  });
  expect(backend.received.requests).toEqual([]);
  // The missing user is noticed before any token is asked for, hence "false"; the error is
  // reported and still reaches the caller.
  expect(fakeCrashReports.reports.at(-1)?.tags).toMatchObject({
    code: 'G_API_AUTH_FAILED',
    hasToken: 'false',
  });
});

test('what must work before a sign-in tells nothing about the viewer', async () => {
  use(profile);
  fakeDevice.set({ locale: 'pl_PL' });
  await nonAuthApi({ noCache: true }).get('/interests');
  expect(lastHeaders()).toMatchObject({ lang: 'pl', 'cache-control': 'no-cache', expires: '0' });
  expect(lastHeaders()).not.toHaveProperty('authorization');
  expect(lastHeaders()).not.toHaveProperty('x-profile-id');
  // Asked without the option after a call with it: the setting must not stick.
  await nonAuthApi().get('/interests');
  expect(lastHeaders()).not.toHaveProperty('cache-control');
});
