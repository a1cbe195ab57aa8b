/*
 * Tests what signing out removes and in which order, in the rendered app. Each test starts signed
 * in as `viewer-solo`, with a watchlist entry, a requested page and genres, and an item in the
 * storage, so that there is something to lose. `held` cuts the store down to what belongs to a
 * viewer, and `nothing` is the same cut of a fresh store to compare with. Fakes hold back or fail
 * the identity calls and the network.
 */
import { act } from '@testing-library/react-native';
import { backend, pass } from '@/app/renderApp';
import { createRootReducer } from '@/app/store';
import { fetchGenres } from '@/catalogue/moodsAndGenres/actions';
import { fetchPage } from '@/catalogue/pages/actions';
import { editAssetInWatchlist } from '@/catalogue/watchlist/actions';
import { navigationRef } from '@/core/navigation/navigationRef';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeNetwork } from '@/platform/network/fake';
import { fakePush, push } from '@/platform/push/fake';
import { storage } from '@/platform/storage';
import { fakeStorage } from '@/platform/storage/fake';
import { pageIds } from '../../../dev-server/data/pageIds';
import { app, openLogin, signIn, startAuth } from '../renderAuth';

const isAnonymous = () => app.store.getState().user.firebaseUser?.isAnonymous;
const routes = () => navigationRef.getRootState()?.routes.map(({ name, params }) => ({ name, params }));
const atHome = [{ name: 'MAIN', params: { screen: 'HOME_TAB' } }];

/** What the store holds for a viewer. */
function held({ app: _, user, settings, ...slices }: ReturnType<ReturnType<typeof createRootReducer>>) {
  // `firebaseUser` is filled again by the anonymous user who follows, so comparing it with a fresh
  // store would fail after every sign-out.
  const { firebaseUser, authClaims, ...account } = user;
  return { ...slices, account, menu: settings.menu };
}
/**
 * With an undefined state and an action no reducer handles, each slice gives its initial state.
 */
const nothing = held(createRootReducer()(undefined, { type: 'START' }));

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  await startAuth();
  await openLogin();
  await signIn('solo@example.com');
  act(() => {
    app.store.dispatch(editAssetInWatchlist.request({ assetUuid: 'tidewrack', actionType: 'ADD' }));
    app.store.dispatch(fetchPage.request({ pageUuid: pageIds.home }));
    app.store.dispatch(fetchGenres.request());
  });
  await storage.setItem('dataSaver', 'true');
  await pass();
  // If the entry weren't there to begin with, an empty watchlist later would prove nothing.
  expect(app.store.getState().watchlist.data).toEqual(['tidewrack']);
});
afterEach(() => {
  // The fake is shared between tests, so a token set in one must not reach the next.
  fakePush.token = undefined;
  jest.useRealTimers();
});

test('store and screens start anew at once, the storage is emptied last', async () => {
  // One hold for each identity call of a sign-out: the first stops `identity.signOut`, the second
  // `signInAnonymously`.
  const releases = [fakeIdentity.hold(), fakeIdentity.hold()];
  act(() => {
    app.session.signOut();
    // The second press finds `isRunning` set and returns, so only one run takes up the two holds.
    app.session.signOut();
  });
  await pass(1);
  expect(app.session.isSigningOut).toBe(true);
  expect(held(app.store.getState())).not.toEqual(nothing);

  releases[0]?.();
  await pass();
  expect(held(app.store.getState())).toEqual(nothing);
  expect(routes()).toEqual(atHome);
  // The storage is cleared only once the anonymous sign-in has settled, and that is still held, so
  // the item from the setup is there.
  expect(fakeStorage.items.size).toBe(1);

  releases[1]?.();
  await pass();
  expect(isAnonymous()).toBe(true);
  expect(fakeStorage.items.size).toBe(0);
  expect(app.session.isSigningOut).toBe(false);
});

test('without a connection everything goes too, and the anonymous viewer comes with the connection', async () => {
  act(() => fakeNetwork.goOffline());
  await pass();
  fakeIdentity.fail('', 'auth/network-request-failed');
  await act(() => app.session.signOut());
  await pass(1);
  expect(held(app.store.getState())).toEqual(nothing);
  // `leaveAccount` swallows the failed anonymous sign-in, so the clearing after it still runs.
  expect(fakeStorage.items.size).toBe(0);
  expect(identity.currentUser()).toBeNull();

  act(() => fakeNetwork.goOnline());
  await pass();
  expect(isAnonymous()).toBe(true);
});

test('an account that can’t be signed out keeps everything, and the next press works', async () => {
  // `identity.signOut` rejects, so `leaveAccount` ends before it clears anything, and `finally`
  // resets `isRunning` for the next press.
  fakeIdentity.fail('auth/internal-error');
  await act(() => app.session.signOut());
  await pass(1);
  expect(app.store.getState().watchlist.data).toEqual(['tidewrack']);
  expect(app.session.isSigningOut).toBe(false);
  await act(() => app.session.signOut());
  await pass(1);
  expect(isAnonymous()).toBe(true);
});

// The last answer takes longer than the 3 seconds `forgetDevice` waits, so that case needs 4
// seconds to get past the limit.
test.each([
  { answer: {}, seconds: 1 },
  { answer: { status: 500 }, seconds: 1 },
  { answer: { delay: 60_000 }, seconds: 4 },
])('the account’s messages end before it is signed out, or it goes all the same: $answer', async (given) => {
  fakePush.token = 'a/b';
  backend.fail('DELETE /users/device/:token', given.answer);
  await act(() => app.session.signOut());
  await pass(given.seconds);
  const [request] = backend.received.requests.filter(({ method }) => method === 'DELETE');
  // The slash of the token must arrive as `%2F`, or it would split the path. The `uid` shows that
  // the account was still signed in when the request went out.
  expect(request).toMatchObject({ path: '/users/device/a%2Fb', uid: 'viewer-solo' });
  expect(isAnonymous()).toBe(true);
});

test('a push service that gives no token keeps nobody signed in', async () => {
  const { getToken } = push;
  // This promise never settles, so only the time limit in `forgetDevice` lets the sign-out go on.
  push.getToken = () => new Promise(() => {});
  await act(() => app.session.signOut());
  await pass(4);
  // Put back before the assertion, so that a failure there doesn't leave the shared object
  // changed.
  push.getToken = getToken;
  expect(isAnonymous()).toBe(true);
});

test.each([
  { name: 'signed out by the viewer', leave: () => app.session.signOut() },
  { name: 'signed out by the service', leave: () => identity.signOut() },
  {
    name: 'signed out while the connection is lost',
    leave: () => {
      fakeIdentity.fail('', 'auth/network-request-failed');
      return identity.signOut();
    },
  },
])('nothing of an account $name reaches the next one', async ({ leave }) => {
  await act(leave);
  await pass(1);
  // Forgets the requests the first account sent while it was signed in; only those from here on
  // count.
  backend.received.requests.length = 0;
  await openLogin();
  expect(navigationRef.getCurrentRoute()?.name).toBe('LOGIN');
  await signIn('free@example.com');
  const { user, watchlist } = app.store.getState();
  expect([user.details?.uid, user.currentProfile?.name, watchlist.data]).toEqual(['viewer-free', 'Sam', []]);
  // Requests are checked by sender because the store alone wouldn't show one still sent under the
  // former account or profile.
  const senders = backend.received.requests.map(({ uid, profileId }) => [uid, profileId]);
  expect(
    senders.filter(([uid, profileId]) => uid === 'viewer-solo' || profileId === 'profile-tessa'),
  ).toEqual([]);
});
