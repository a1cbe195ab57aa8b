/*
 * Lets sign-ins, sign-outs and renewals overlap and checks who is current in the end. Most tests
 * share one fake library, reset before each of them: `hold` gives back a function, and calling it
 * lets the answer through once the rival step has begun. One test builds a small library of its
 * own, to have an account come in from outside.
 */
import { createIdentity, type IdentityLibrary, type LibraryUser } from './createIdentity';
import { fakeIdentity, identity } from './fake';

/**
 * Inside a promise chain, Node runs this callback only when the microtask queue is empty, so
 * whatever can go on without an answer has done so.
 */
const settle = () => new Promise(process.nextTick);

beforeEach(() => fakeIdentity.reset());

test('anonymous sign-ins at the same moment are one, and a failed one can be repeated', async () => {
  fakeIdentity.fail('auth/network-request-failed');
  await expect(identity.signInAnonymously()).rejects.toMatchObject({ code: 'auth/network-request-failed' });
  const heard = jest.fn();
  identity.onTokenChange(heard);
  // The second call comes before the first has ended and gets the same promise, hence the very
  // same result object below.
  const [first, second] = await Promise.all([identity.signInAnonymously(), identity.signInAnonymously()]);
  await settle();
  expect(second).toBe(first);
  // Compared by value: listeners get a user object built for them, not the one in the result.
  expect(heard).toHaveBeenLastCalledWith(first.user);
});

test('an anonymous sign-in under way does not replace the account that signs in', async () => {
  fakeIdentity.addAccount({ email: 'anna@example.com', password: 'secret' });
  const answer = fakeIdentity.hold();
  identity.signInAnonymously();
  // Starts while the anonymous sign-in is still unanswered; only `answer` below lets that one end.
  const signedIn = identity.signInWithEmail('anna@example.com', 'secret');
  await settle();
  answer();
  await signedIn;
  await settle();
  expect(identity.currentUser()).toMatchObject({ email: 'anna@example.com', isAnonymous: false });
});

test('an anonymous sign-in waits for an account under way, which then stays', async () => {
  fakeIdentity.addAccount({ email: 'anna@example.com', password: 'secret' });
  const answer = fakeIdentity.hold();
  identity.signInWithEmail('anna@example.com', 'secret');
  await settle();
  const anonymous = identity.signInAnonymously();
  await settle();
  answer();
  // Once the account is in, the anonymous sign-in finds a current user, doesn't ask the library
  // and reports nobody new.
  expect(await anonymous).toMatchObject({ user: { email: 'anna@example.com' }, isNewUser: false });
  expect(identity.currentUser()?.isAnonymous).toBe(false);
});

// A sign-out marks all sign-ins under way as late, an abort only the one that was given the
// signal.
test.each([
  { name: 'a sign-out', end: () => identity.signOut() },
  { name: 'its page being left', end: (left: AbortController) => left.abort() },
])('a sign-in under way is ended by $name, and the next account comes in', async ({ end }) => {
  fakeIdentity.addAccount({ email: 'anna@example.com', password: 'secret' });
  fakeIdentity.addAccount({ email: 'ben@example.com', password: 'secret' });
  const heard: (string | undefined)[] = [];
  identity.onTokenChange((user) => heard.push(user?.email));
  const answer = fakeIdentity.hold();
  const left = new AbortController();
  const late = identity.signInWithEmail('anna@example.com', 'secret', left.signal);
  await settle();
  await end(left);
  const next = identity.signInWithEmail('ben@example.com', 'secret');
  answer();
  await expect(late).rejects.toMatchObject({ code: 'auth/user-signed-out' });
  await next;
  await settle();
  expect(identity.currentUser()?.email).toBe('ben@example.com');
  // Holds even where the library makes a late user current for a moment: such a change is kept
  // from listeners.
  expect(heard).not.toContain('anna@example.com');
});

test('a session that is renewed while another account signs in doesn’t come back', async () => {
  fakeIdentity.signIn({ uid: 'anna', email: 'anna@example.com' });
  fakeIdentity.addAccount({ email: 'ben@example.com', password: 'secret' });
  const answer = fakeIdentity.hold();
  const next = identity.signInWithEmail('ben@example.com', 'secret');
  await settle();
  // Shaped like a JWT with only its middle part filled, which carries the uid.
  const payload = Buffer.from(JSON.stringify({ uid: 'anna' })).toString('base64url');
  const renewal = identity.signInWithCustomToken(`.${payload}.`);
  answer();
  await next;
  // The renewal began with anna as the account. Once ben is current, he is neither nobody nor
  // anna, so it is refused.
  await expect(renewal).rejects.toMatchObject({ code: 'auth/user-signed-out' });
  expect(identity.currentUser()?.email).toBe('ben@example.com');
});

test.each([
  {
    name: 'a sign-in',
    start: (window: typeof identity) => window.signInWithEmail('ben@example.com', 'secret'),
  },
  { name: 'an anonymous sign-in', start: (window: typeof identity) => window.signInAnonymously() },
])('$name that is answered late leaves who has come in by another window', async ({ start }) => {
  const [anna, ben] = ['anna', 'ben'].map((uid) => ({ uid, providerData: [] }) as unknown as LibraryUser);
  let current: LibraryUser | undefined;
  let answer = () => {};
  const signIn = () =>
    new Promise((resolve) => {
      answer = () => resolve({ user: ben, isNewUser: true });
    });
  // Holds just what these two sign-ins use. Having `enter` is what makes `createIdentity` ask the
  // library first and check the place afterwards.
  const window = createIdentity({
    currentUser: () => current ?? null,
    signInAnonymously: signIn,
    signInWithCredential: signIn,
    enter: async (user: LibraryUser) => {
      current = user;
    },
  } as unknown as IdentityLibrary<LibraryUser>);
  // The two end differently: the email sign-in is refused, as it began with no account and now
  // finds anna, while the anonymous one resolves with her. Only who is current counts here.
  const late = start(window).catch(() => {});
  // The library has to be asked before `answer` is called; until then it is still the empty
  // function.
  await settle();
  current = anna;
  answer();
  await late;
  expect(current).toBe(anna);
});

// The attempts are functions so that they run after the reset and with anna's account added. The
// last finds nobody signed in, and `guard` turns that error into a rejection.
test.each([
  ['a wrong password', () => identity.signInWithEmail('anna@example.com', 'x'), 'auth/wrong-password'],
  ['an unknown address', () => identity.signInWithEmail('ben@example.com', 'x'), 'auth/wrong-password'],
  ['a token without a user', () => identity.idToken(), 'auth/no-current-user'],
])('%s fails with a code', async (_, attempt, code) => {
  fakeIdentity.addAccount({ email: 'anna@example.com', password: 'secret' });
  await expect(attempt()).rejects.toMatchObject({ code });
});
