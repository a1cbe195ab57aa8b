/*
 * Tests signing in by email in the rendered app, with fakes for the identity provider, network,
 * dialogs and crash reports, and a backend that can be told to fail. Each test starts on the login
 * page under fake timers, so time moves on through `pass`. `signIn` sends the form, and the
 * outcome is read from the route, the store, the dialog or the screen. `hold` keeps an identity
 * answer back until the function it returns is called.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, pass } from '@/app/renderApp';
import { navigationRef } from '@/core/navigation/navigationRef';
import type { RedirectState } from '@/core/navigation/redirectState';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeNetwork } from '@/platform/network/fake';
import { app, openLogin, signIn, startAuth } from './renderAuth';

const route = () => navigationRef.getCurrentRoute();
/**
 * Matches the start of each of the three waiting messages, so `shownMessage` gives the one on the
 * screen, or undefined if there is none.
 */
const message = /^(This may take|Still working|This is taking)/;
const shownMessage = () => screen.queryByText(message)?.props.children;

beforeEach(async () => {
  // Comes before the app starts, so that the timers the app sets are fake ones too.
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  await startAuth();
  await openLogin();
});
afterEach(() => jest.useRealTimers());

test('the form leads to the tabs once the profiles are there', async () => {
  // The spaces around the address are part of the test: the sign-in has to succeed in spite of
  // them.
  await signIn(' solo@example.com ');
  expect(route()?.name).toBe('MAIN');
  expect(app.store.getState().user).toMatchObject({
    loginMethod: 'email',
    details: { uid: 'viewer-solo' },
    currentProfile: { name: 'Tessa' },
  });
});

test('what can’t be right isn’t sent', async () => {
  await signIn('', '');
  expect(screen.getAllByText('This field is required')).toHaveLength(2);
  // Both fields must carry the error twice, as visible text and as a hint for screen readers.
  expect(screen.getAllByA11yHint('This field is required')).toHaveLength(2);
  // Both fields were checked by the first try, so their errors now follow the text: the password's
  // goes away and the address gets a different one.
  await signIn('anna@host', 'secret');
  expect(screen.getByText('Please enter a valid email address')).toBeTruthy();
  expect(screen.queryByText('This field is required')).toBeNull();
  // A refusal by the identity provider would have opened a dialog, so none means that the form was
  // stopped before.
  expect(fakeDialog.current()).toBeUndefined();
});

test.each([
  { name: 'a wrong password', password: 'Lantern123 ' },
  { name: 'an unknown address', email: 'nobody@example.com' },
])('$name reads the same and leads to the reset', async ({ email = 'solo@example.com', password }) => {
  // The first case uses the default address and the second passes no password. Both must give the
  // same dialog, which leaves open whether the address or the password was wrong.
  await signIn(email, password);
  expect(fakeDialog.current()).toMatchObject({
    title: 'Incorrect password or email',
    message: `The password you entered is incorrect or the account ${email} doesn't exist.`,
  });
  // A refused sign-in is an ordinary answer and must not be reported as an error.
  expect(fakeCrashReports.reports).toEqual([]);
  act(() => fakeDialog.press('Reset password'));
  expect(route()?.name).toBe('FORGOT_PASSWORD');
});

test.each([
  { code: 'auth/network-request-failed', title: 'Connection error', message: /^Network error/ },
  {
    code: 'auth/the-service-is-currently-unavailable.',
    title: 'Connection error',
    message: /^Network error/,
  },
  { code: 'auth/too-many-requests', title: 'Authorization failed', message: /^Too many/ },
])('$code says nothing against the password', async ({ code, title, message }) => {
  // The failure is used up by one call, so the second `signIn` below succeeds without any reset.
  fakeIdentity.fail(code);
  await signIn('solo@example.com');
  expect(fakeDialog.current()).toMatchObject({ title, message: expect.stringMatching(message) });
  act(() => fakeDialog.press('Try again'));
  await signIn('solo@example.com');
  expect(route()?.name).toBe('MAIN');
});

test('a disabled account is told so, and another one can sign in', async () => {
  await signIn('disabled@example.com');
  // The list of buttons has to match in full: unlike after a wrong password, no reset is offered,
  // and the dialog can't be dismissed in another way.
  expect(fakeDialog.current()).toMatchObject({
    message: expect.stringMatching(/^This account has been disabled/),
    buttons: [{ text: 'Try again' }],
    cancelable: false,
  });
  act(() => fakeDialog.press('Try again'));
  await signIn('solo@example.com');
  expect(route()?.name).toBe('MAIN');
});

test('without a connection both ways to send the form say so', async () => {
  act(() => fakeNetwork.goOffline());
  await signIn('solo@example.com');
  expect(fakeDialog.current()?.title).toBe('Connection error');
  act(() => fakeDialog.press('OK'));
  // The other way to send the form is the keyboard's submit key in the password field.
  fireEvent(screen.getByTestId('AuthLogin__PasswordInput'), 'submitEditing');
  expect(fakeDialog.current()?.title).toBe('Connection error');
  act(() => fakeDialog.press('OK'));
});

test('messages keep the viewer company while it takes long', async () => {
  const release = fakeIdentity.hold();
  await signIn('solo@example.com');
  const shown: unknown[] = [shownMessage()];
  // Adds up to 1, 15, 16, 30, 31, 59 and 60 seconds, after the first look at 0. The messages
  // change at 1, 16, 31 and 60, so the looks fall right before and right at the later changes.
  for (const seconds of [1, 14, 1, 14, 1, 28, 1]) {
    await pass(seconds);
    shown.push(shownMessage());
  }
  const [first, second, third] = [/^This may/, /^Still/, /^This is taking/].map(expect.stringMatching);
  expect(shown).toEqual([undefined, first, first, second, second, third, third, undefined]);
  await act(async () => release());
  await pass();
  expect(route()?.name).toBe('MAIN');
});

test.each([
  { name: 'accepted', password: undefined },
  { name: 'refused', password: 'wrong' },
])('a sign-in that was left and is $name later gives way to the next one', async ({ password }) => {
  const release = fakeIdentity.hold();
  await signIn('free@example.com', password);
  // Going back takes the focus from the login page, which ends the attempt. Its answer is still
  // held and arrives only after the second sign-in.
  act(() => navigationRef.goBack());
  await openLogin();
  await signIn('solo@example.com');
  await act(async () => release());
  await pass(1);
  // The store and the identity provider are checked apart, since a late answer could replace the
  // viewer in either of them.
  expect(app.store.getState().user.details?.uid).toBe('viewer-solo');
  expect(identity.currentUser()?.email).toBe('solo@example.com');
  expect(fakeDialog.current()).toBeUndefined();
});

test('a quick refusal shows no message', async () => {
  const release = fakeIdentity.hold();
  await signIn('solo@example.com', 'wrong');
  // Just short of the first message at 1 second. The 5 seconds after the refusal would bring it up
  // if its timer were still running.
  await pass(0.9);
  release();
  await pass(5);
  expect(shownMessage()).toBeUndefined();
  act(() => fakeDialog.press('Try again'));
});

test.each([
  {
    name: 'that can’t be registered',
    email: 'new@example.com',
    call: 'POST /users/register',
    status: 503,
    times: 4,
  },
  { name: 'that is refused', email: 'solo@example.com', call: 'GET /user/current', status: 403, times: 1 },
])('an account $name ends the waiting and is signed out', async ({ email, call, status, times }) => {
  // `times` limits the failures, so that the second `signIn` at the end can get in with the same
  // account.
  backend.fail(call, { status, times });
  await signIn(email);
  await pass(10);
  expect(screen.getByText(/^An error occurred while processing the operation/)).toBeTruthy();
  expect(shownMessage()).toBeUndefined();
  // The refused account doesn't stay with the identity provider either; an anonymous user takes
  // its place.
  expect(identity.currentUser()?.isAnonymous).toBe(true);

  await signIn(email);
  expect(route()?.name).toBe('MAIN');
});

test('an account that is refused once its viewer is at home is told so there', async () => {
  // The refusal takes 2 seconds, by which time the login page is gone. The 3 seconds below cover
  // it, and the message has to come as a dialog because there is no form left to show it.
  backend.fail('GET /user/current', { status: 403, delay: 2000, times: 1 });
  await signIn('solo@example.com');
  expect(route()?.name).toBe('MAIN');
  await pass(3);
  expect(identity.currentUser()?.isAnonymous).toBe(true);
  expect(fakeDialog.current()?.message).toMatch(/^An error occurred while processing the operation/);
  act(() => fakeDialog.press('OK'));
});

const home = { screen: 'HOME_TAB' };
/**
 * `initial: false` keeps the stack's first screen below the opened one, so there is a way back to
 * it.
 */
const overHome = (screen: string) => ({ ...home, params: { screen, initial: false } });
const tabs = { routes: [] } as unknown as RedirectState['state'];

// A saved `state` alone expects no params, which leaves the tabs as they were. Together with the
// type `payment` it is the type that decides.
test.each<{ redirect: Partial<RedirectState>; params: object | undefined }>([
  { redirect: {}, params: home },
  { redirect: { type: 'upgrade-plan' }, params: home },
  { redirect: { state: tabs }, params: undefined },
  { redirect: { type: 'payment', state: tabs }, params: overHome('UPGRADE') },
  { redirect: { type: 'register' }, params: overHome('UPGRADE') },
  { redirect: { type: 'interests' }, params: overHome('INTERESTS_SELECTOR') },
])('$redirect goes on to $params, in the same tabs', async ({ redirect, params }) => {
  // Taken before the sign-in, with its route key. The comparison below therefore fails if the tabs
  // are mounted anew under another key, or if the login page stays on top of them.
  const [main] = navigationRef.getRootState()?.routes ?? [];
  act(() => app.redirect.setRedirectStateHandler(redirect));
  await signIn('solo@example.com');
  expect(navigationRef.getRootState()?.routes).toEqual([{ ...main, params }]);
});

test('the login page lets go at once of somebody who is signed in, unless to confirm who it is', async () => {
  await signIn('solo@example.com');
  await openLogin();
  expect(route()?.name).toBe('MAIN');
  // This type asks a signed-in viewer to prove who they are, so the login page has to stay open
  // this time.
  act(() => app.redirect.setRedirectStateHandler({ type: 'reauthenticate' }));
  await openLogin();
  expect(route()?.name).toBe('LOGIN');
  fireEvent.press(screen.getByTestId('AuthLogin__ForgotPasswordButton'));
  expect(route()?.name).toBe('FORGOT_PASSWORD');
});
