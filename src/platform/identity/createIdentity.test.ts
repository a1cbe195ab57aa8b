import { fakeIdentity, identity } from './fake';

const settle = () => new Promise(process.nextTick);

beforeEach(() => fakeIdentity.reset());

test('anonymous sign-ins at the same moment are one, and a failed one can be repeated', async () => {
  fakeIdentity.fail('auth/network-request-failed');
  await expect(identity.signInAnonymously()).rejects.toMatchObject({ code: 'auth/network-request-failed' });
  const heard = jest.fn();
  identity.onTokenChange(heard);
  const [first, second] = await Promise.all([identity.signInAnonymously(), identity.signInAnonymously()]);
  await settle();
  expect(second).toBe(first);
  expect(heard).toHaveBeenLastCalledWith(first.user);
});

test('an anonymous sign-in under way does not replace the account that signs in', async () => {
  fakeIdentity.addAccount({ email: 'anna@example.com', password: 'secret' });
  const answer = fakeIdentity.hold();
  identity.signInAnonymously();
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
  expect(await anonymous).toMatchObject({ user: { email: 'anna@example.com' }, isNewUser: false });
  expect(identity.currentUser()?.isAnonymous).toBe(false);
});

test('a sign-out holds against a sign-in under way, and the next account comes in', async () => {
  fakeIdentity.addAccount({ email: 'anna@example.com', password: 'secret' });
  fakeIdentity.addAccount({ email: 'ben@example.com', password: 'secret' });
  const heard: (string | undefined)[] = [];
  identity.onTokenChange((user) => heard.push(user?.email));
  const answer = fakeIdentity.hold();
  const late = identity.signInWithEmail('anna@example.com', 'secret');
  await settle();
  await identity.signOut();
  const next = identity.signInWithEmail('ben@example.com', 'secret');
  answer();
  await expect(late).rejects.toMatchObject({ code: 'auth/user-signed-out' });
  await next;
  await settle();
  expect(identity.currentUser()?.email).toBe('ben@example.com');
  expect(heard).not.toContain('anna@example.com');
});

test.each([
  ['a wrong password', () => identity.signInWithEmail('anna@example.com', 'x'), 'auth/wrong-password'],
  ['an unknown address', () => identity.signInWithEmail('ben@example.com', 'x'), 'auth/wrong-password'],
  ['a token without a user', () => identity.idToken(), 'auth/no-current-user'],
])('%s fails with a code', async (_, attempt, code) => {
  fakeIdentity.addAccount({ email: 'anna@example.com', password: 'secret' });
  await expect(attempt()).rejects.toMatchObject({ code });
});
