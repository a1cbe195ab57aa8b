/*
 * Runs the registration form against the fake identity provider and the test backend, from the
 * typed address to the route the viewer ends on. Each test starts as an anonymous viewer who came
 * to the form through the login screen. Failures and delays are queued before register is called,
 * and further calls of pass let the retries happen. The results are read from the navigation
 * state, the store, the current user and the redirect state.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, pass } from '@/app/renderApp';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { IdentityError } from '@/platform/identity/IdentityError';
import { SEEDED_PASSWORD } from '../../../dev-server/data/accounts';
import { app, signIn, startAuth } from '../renderAuth';

const route = () => navigationRef.getCurrentRoute()?.name;
/**
 * The params of MAIN after a new registration. An existing account ends on HOME_TAB without the
 * inner screen.
 */
const plans = { screen: 'HOME_TAB', params: { screen: 'UPGRADE' } };

/**
 * Settles only once after the press, so a test that waits for retries or delayed answers has to
 * call pass again. The default password is long enough to get through the validation.
 */
async function register(email: string, password = 'a new one') {
  fireEvent.changeText(screen.getByTestId('AuthRegister__EmailInput'), email);
  fireEvent.changeText(screen.getByTestId('AuthRegister__PasswordInput'), password);
  fireEvent.press(screen.getByTestId('AuthRegister__EmailRegisterButton'));
  await pass();
}

// The fake timers have to be in place before startAuth renders anything. Going by way of LOGIN
// leaves a screen behind the form, which the test of a registration that is left goes back to.
beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  await startAuth();
  act(() => navigate('AUTH', { screen: 'LOGIN' }));
  await pass();
  fireEvent.press(screen.getByTestId('AuthLogin__RegisterNowButton'));
  await pass();
});
afterEach(() => jest.useRealTimers());

test('a new account goes on to the plans', async () => {
  await register(' fresh@example.com ');
  // An array in toMatchObject has to match in length too, so this also proves that no auth screen
  // is left beneath MAIN.
  expect(navigationRef.getRootState()?.routes).toMatchObject([{ name: 'MAIN', params: plans }]);
  expect(app.store.getState()).toMatchObject({
    user: { firebaseUser: { email: 'fresh@example.com' }, details: { email: 'fresh@example.com' } },
    registration: { userLogin: 'fresh@example.com', paymentEmail: 'fresh@example.com', method: 'email' },
  });
});

test('the form with a password can be opened by itself', async () => {
  act(() => navigate('REGISTER', { screen: 'PASSWORD_FORM' }));
  await pass();
  expect(route()).toBe('PASSWORD_FORM');
  await register('fresh@example.com');
  expect(navigationRef.getRootState()?.routes).toMatchObject([{ name: 'MAIN', params: plans }]);
});

test('a short password isn’t sent', async () => {
  // '7 signs' has seven characters and is refused. That the user is still anonymous shows that no
  // account was made.
  await register('fresh@example.com', '7 signs');
  expect(screen.getByText('Password must meet the following requirements')).toBeTruthy();
  expect(identity.currentUser()?.isAnonymous).toBe(true);
});

test('who has an account already signs in, and goes on to where they were going', async () => {
  await register('solo@example.com');
  fireEvent.press(screen.getByText('login to your existing account'));
  await pass();
  expect(route()).toBe('LOGIN');
  await signIn('solo@example.com');
  expect(navigationRef.getRootState()?.routes).toMatchObject([
    { name: 'MAIN', params: { screen: 'HOME_TAB' } },
  ]);
  // The failed registration must not leave its redirect to the plans behind for the login that
  // follows.
  expect(app.redirect.redirectState.type).toBeNull();
});

test('who is told that the address is taken isn’t signed in as somebody new with its password', async () => {
  await register('solo@example.com');
  // This time the password is the right one. The first refusal cleared the remembered address, so
  // this counts as a first try again and createAccount doesn't fall back to signing in.
  await register('solo@example.com', SEEDED_PASSWORD);
  expect(screen.getByText('login to your existing account')).toBeTruthy();
  expect(identity.currentUser()?.isAnonymous).toBe(true);
});

test('a provider that is out of reach for a moment is asked again', async () => {
  // One failure is queued, so the first attempt fails and the next succeeds. In between the form
  // is still open, which the first check of the route shows.
  fakeIdentity.fail('auth/network-request-failed');
  await register('fresh@example.com');
  expect(route()).toBe('LOGIN_FORM');
  await pass(3);
  expect(route()).toBe('MAIN');
});

test.each([
  { code: 'auth/password-does-not-meet-requirements', shown: 'It needs a number.' },
  { code: 'auth/invalid-email', shown: /^The provided value for the email/ },
])('a sign-up refused with $code says why', async ({ code, shown }) => {
  // Queued four times so that a retry meets the same refusal instead of making the account.
  fakeIdentity.fail(...Array(4).fill(new IdentityError(code, `[${code}] ERROR`, 'It needs a number.')));
  await register('fresh@example.com');
  await pass(9);
  expect(screen.getByText(shown)).toBeTruthy();
});

test('who was overtaken by another window doesn’t come back for its place', async () => {
  // The slow profile and the failed first attempt leave time for the other account to sign in. The
  // retry still to come must not replace that account.
  backend.fail('GET /users/profile', { delay: 5000 });
  fakeIdentity.fail('auth/user-signed-out');
  await register('fresh@example.com');
  await act(() => identity.signInWithEmail('solo@example.com', SEEDED_PASSWORD));
  await pass(10);
  expect(identity.currentUser()?.email).toBe('solo@example.com');
});

test('a registration that is left makes no account, and the viewer is still heading where they were', async () => {
  // Set before the registration, to show that only one that succeeds may change where the viewer
  // is heading.
  act(() => app.redirect.setRedirectStateHandler({ type: 'payment' }));
  fakeIdentity.fail('auth/network-request-failed');
  await register('fresh@example.com');
  // Leaves between the failed attempt and its retry. The aborted signal then has to stop both the
  // new account and the redirect to the plans.
  act(() => navigationRef.goBack());
  await pass(10);
  expect(identity.currentUser()?.isAnonymous).toBe(true);
  expect(app.redirect.redirectState.type).toBe('payment');
});

test('an account that the backend turns away is signed out, and registers with the next try', async () => {
  // The refusals are used up by the first registration, so the second one gets through. It repeats
  // the address and the password, which allows createAccount to sign in to an account left at the
  // provider by the first.
  backend.fail('POST /users/register', { status: 503, times: 4 });
  await register('fresh@example.com');
  await pass(10);
  expect(screen.getByText(/^An error occurred while processing the operation/)).toBeTruthy();
  expect(identity.currentUser()?.isAnonymous).toBe(true);
  expect(app.redirect.redirectState.type).toBeNull();
  await register('fresh@example.com');
  expect(navigationRef.getRootState()?.routes).toMatchObject([{ name: 'MAIN', params: plans }]);
});

test('who comes in by another window during a registration isn’t taken for somebody new', async () => {
  // Holds back the backend's answer, so that the other account signs in while the registration is
  // still open.
  backend.fail('POST /users/register', { delay: 5000 });
  await register('fresh@example.com');
  await act(() => identity.signInWithEmail('solo@example.com', SEEDED_PASSWORD));
  await pass();
  // toMatchObject would let the plans pass here too, as they have the same outer screen and only
  // add inner params.
  expect(navigationRef.getRootState()?.routes).toEqual([
    expect.objectContaining({ name: 'MAIN', params: { screen: 'HOME_TAB' } }),
  ]);
});
