/*
 * Tests social sign-in through the rendered app, from the press on a provider's button to the page
 * that opens afterwards. Fakes stand in for the platform modules: a test lines up accounts or
 * failures with fakeSocialSignIn.answer, presses, lets faked time pass, and then looks at the
 * navigation, the store, the dialogs and the recorded requests. The app is started and its
 * settings are fetched before every test, because the buttons on offer depend on them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, pass } from '@/app/renderApp';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { fetchAppSettings } from '@/core/settings/actions';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeNetwork } from '@/platform/network/fake';
import { fakeProductEvents } from '@/platform/productEvents/fake';
import { fakeSocialSignIn } from '@/platform/socialSignIn/fake';
import { app, startAuth } from '../renderAuth';

const home = { screen: 'HOME_TAB' };
const interests = { ...home, params: { screen: 'INTERESTS_SELECTOR' } };
const plans = { ...home, params: { screen: 'UPGRADE' } };

/**
 * The top route of the root navigator, with its params; undefined while there is no navigation
 * state.
 */
const place = () => navigationRef.getRootState()?.routes.at(-1);
/**
 * Being signed out means having an anonymous user. With no user at all this gives undefined, which
 * fails a toBe(true).
 */
const isSignedOut = () => identity.currentUser()?.isAnonymous;
/**
 * Puts the code where handleSocialError looks for it. The message repeats the code unless one is
 * given, so failure('', 'CANCELED') tests the match by message alone.
 */
const failure = (code: string, message = code) => Object.assign(new Error(message), { code });

async function openPage(name: 'LOGIN' | 'REGISTER', tab?: string) {
  act(() => navigate('AUTH', { screen: name }));
  await pass();
  if (tab) fireEvent.press(screen.getByTestId(tab));
  await pass();
}

async function press(provider = 'GOOGLE') {
  fireEvent.press(screen.getByTestId(`SocialAuth__${provider}__Button`));
  // The time that passes also carries the next press beyond the 1000 ms in which the hook ignores
  // a repeated one.
  await pass(1);
}

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // The events are one array shared by the tests, so it is emptied in place.
  fakeProductEvents.length = 0;
  await startAuth();
  act(() => void app.store.dispatch(fetchAppSettings.request()));
  await pass();
});
afterEach(() => jest.useRealTimers());

describe.each([
  { page: 'LOGIN', tab: 'AuthPage__EmailTab' },
  { page: 'LOGIN', tab: 'AuthPage__PhoneNumberTab' },
  { page: 'REGISTER', tab: 'AuthPage__EmailTab' },
  { page: 'REGISTER', tab: 'AuthPage__PhoneNumberTab' },
] as const)('from $page, $tab', ({ page, tab }) => {
  beforeEach(() => openPage(page, tab));

  test('an account goes on to where it was heading', async () => {
    fakeSocialSignIn.answer('solo@example.com');
    await press();
    expect(place()).toMatchObject({ name: 'MAIN', params: home });
    expect(app.store.getState().user).toMatchObject({
      loginMethod: 'GOOGLE',
      details: { uid: 'viewer-solo' },
    });
    // An existing account must not be counted as a sign-up.
    expect(fakeProductEvents).toEqual([]);
  });

  test('somebody new is registered, once, and asked for interests', async () => {
    fakeSocialSignIn.answer('fresh@example.com');
    await press('FACEBOOK');
    expect(place()).toMatchObject({ name: 'MAIN', params: interests });
    expect(app.store.getState().registration).toMatchObject({
      method: 'FACEBOOK',
      userLogin: 'fresh@example.com',
    });
    expect(fakeProductEvents).toEqual([{ name: 'sign_up', params: { method: 'FACEBOOK' } }]);
    // One press may cause one registration request; a repeated call would show here as a length of
    // 2.
    expect(backend.received.requests.filter(({ path }) => path === '/users/register')).toHaveLength(1);
  });
});

test.each([
  {
    name: 'a closed account',
    code: 'auth/user-disabled',
    message: /^The account linked to this Apple account has been disabled/,
    reports: 0,
  },
  {
    name: 'an address of another provider',
    code: 'auth/account-exists-with-different-credential',
    message: /provider. Register using a different email/,
    reports: 0,
  },
  {
    name: 'anything else',
    code: 'auth/internal-error',
    message: 'Unable to register with your Apple account. Please try again.',
    reports: 1,
  },
])('$name is explained, and the next press asks for an account again', async ({ code, message, reports }) => {
  await openPage('REGISTER');
  // One answer for each of the two presses. The identity service refuses the first account, and
  // the second has to get through.
  fakeSocialSignIn.answer('solo@example.com', 'solo@example.com');
  fakeIdentity.fail(code);
  await press('APPLE');
  expect(fakeDialog.current()).toMatchObject({
    title: 'Registration failed',
    message: typeof message === 'string' ? message : expect.stringMatching(message),
    cancelable: false,
  });
  expect(fakeCrashReports.reports).toHaveLength(reports);
  // APPLE was pressed, yet GOOGLE is looked for: after a failure the hook signs out without naming
  // a provider, so that the next press asks for an account again.
  expect(fakeSocialSignIn.signedOut).toContain('GOOGLE');
  act(() => fakeDialog.press('OK'));
  await press('APPLE');
  expect(place()).toMatchObject({ name: 'MAIN', params: home });
});

test('who changes their mind reads nothing, whatever the library calls it', async () => {
  await openPage('LOGIN');
  const codes = ['12501', '-5', '1001', 'USER_CANCELLED'].map((code) => failure(code));
  const messages = ['E_SIGNIN_CANCELLED_ERROR', 'CANCELED'].map((message) => failure('', message));
  // Seven answers for the seven presses below: one without an account, four known by their code
  // and two by their message.
  fakeSocialSignIn.answer(undefined, ...codes, ...messages);
  for (let presses = 0; presses < 7; presses += 1) await press();
  expect(fakeDialog.current()).toBeUndefined();
  expect(fakeCrashReports.reports).toEqual([]);
  expect(screen.queryByText('Signing in...')).toBeNull();

  // The counterpart to the silent cases: a failure that the viewer didn't choose must still raise
  // a dialog, and a lost connection has a title of its own instead of "Login failed".
  act(() => fakeNetwork.goOffline());
  await press();
  expect(fakeDialog.current()?.title).toBe('Connection error');
  act(() => fakeDialog.press('OK'));
});

test('an account that the backend turns away leaves the page usable and the way as it was', async () => {
  // The destination is set before the attempt that fails, to show that it survives. The second
  // account must therefore land on the upgrade page and not simply on the home tab.
  act(() => app.redirect.setRedirectStateHandler({ type: 'payment' }));
  await openPage('LOGIN');
  backend.fail('POST /users/register', { status: 503, times: 4 });
  fakeSocialSignIn.answer('fresh@example.com', 'solo@example.com');
  await press();
  expect(screen.getByText('Signing in...')).toBeTruthy();
  // After this the wait must have ended by itself, with the error written on the page, so that the
  // next press can work.
  await pass(10);
  expect(screen.queryByText('Signing in...')).toBeNull();
  expect(screen.getByText(/^An error occurred while processing the operation/)).toBeTruthy();
  expect(isSignedOut()).toBe(true);
  expect(fakeSocialSignIn.signedOut).toContain('GOOGLE');

  await press();
  expect(place()).toMatchObject({ name: 'MAIN', params: plans });
});

test('an account that is chosen after the page was left signs nobody in', async () => {
  await openPage('LOGIN');
  // Holds the provider's answer back until release is called, which leaves time to go away while
  // the account is still being chosen.
  const release = fakeSocialSignIn.hold();
  fakeSocialSignIn.answer('solo@example.com');
  await press();
  act(() => navigationRef.goBack());
  // The credential arrives now, with the page already gone. handleSocialPress has to find its
  // signal aborted and drop the credential before it reaches the identity service.
  await act(async () => release());
  await pass(1);
  expect(isSignedOut()).toBe(true);
});

test('only what the service allows and the build knows is offered', async () => {
  // Puts a list of providers straight into the store, as if the settings had just arrived, so the
  // open page has to follow the change.
  const offer = (...authenticationProviders: string[]) =>
    act(() => void app.store.dispatch(fetchAppSettings.success({ authenticationProviders })));
  fakeSocialSignIn.missing = ['FACEBOOK'];
  await openPage('LOGIN');
  offer('FACEBOOK', 'TWITTER', 'GOOGLE');
  // FACEBOOK is allowed but missing from the build, and TWITTER is no provider that the app knows,
  // so GOOGLE is the one left of three.
  expect(screen.getAllByTestId(/^SocialAuth__/)).toHaveLength(1);
  offer('FACEBOOK', 'TWITTER');
  // Nothing is left to offer, so the divider has to go along with the buttons.
  expect(screen.queryByText('or')).toBeNull();
  // A partner alone brings the divider back, although there is still no social provider.
  offer('ORVANE_SSO');
  expect(screen.getByText('or')).toBeTruthy();
  expect(screen.getByTestId('SSO_PROVIDER')).toBeTruthy();
});
