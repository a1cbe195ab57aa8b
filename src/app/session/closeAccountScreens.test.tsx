/*
 * Changes the account while something of the former one is open, and checks that neither screens
 * nor data pass to the next. The fake identity signs in over the running app, as another window
 * would, and the tests then read the route, the video and the requests that reached the backend.
 * Signing in or registering is the exception: those screens stay, so that an error can be told
 * there.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeVideo } from '@/platform/video/fake';
import { seededLogins } from '../../../dev-server/data/accounts';
import { backend, openApp, pass } from '../renderApp';

const route = () => navigationRef.getCurrentRoute()?.name;
/**
 * The requests that save how far a film has been watched, each with the uid it was sent for.
 */
const saves = () =>
  backend.received.requests.filter(({ method, path }) => method === 'POST' && /watching/.test(path));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// The second row has no account at all, so a place could be lost there as well as saved for the
// wrong viewer.
test.each([
  { who: 'another account', next: { ...seededLogins.partner, claims: { userVerified: true } } },
  { who: 'nobody, after a sign-out in another window', next: { provider: 'anonymous' } as const },
])('a film doesn’t play on for $who, nor is its place saved there', async ({ next }) => {
  await openApp('solo');
  act(() => navigate('HOME_TAB', { screen: 'ASSET', params: { assetId: 'gravel-saints' } }));
  await pass(1);
  fireEvent.press(screen.getByRole('button', { name: 'Watch' }));
  await pass(3);
  fakeVideo.load();
  fakeVideo.progress(30);
  await pass(1);
  expect(route()).toBe('PLAYER');
  // Taken before the move to 50, so whatever follows in the list can only come from there on.
  const before = saves().length;
  fakeVideo.progress(50);

  act(() => fakeIdentity.signIn(next));
  await pass(2);
  expect([route(), fakeVideo.isMounted()]).toEqual(['PAGE', false]);
  // Second 50 was reached but not yet sent when the account changed. It must wait, neither sent
  // for the next viewer nor for the one who left.
  expect(saves().slice(before)).toEqual([]);

  act(() => fakeIdentity.signIn({ ...seededLogins.solo, claims: { userVerified: true } }));
  await pass(2);
  // Exactly one save, under the uid of its owner: the place was kept for them and goes out on
  // their return.
  expect(saves().slice(before)).toMatchObject([{ uid: 'viewer-solo', body: { currentSecond: 50 } }]);
});

test('a plan form isn’t left open for another account', async () => {
  await openApp('solo');
  // This form shares REGISTER with the sign-up screens, but must not count as signing in, or
  // closeAccountScreens would leave it open.
  act(() => navigate('REGISTER', { screen: 'PLAN_FORM' }));
  await pass(1);
  act(() => fakeIdentity.signIn({ ...seededLogins.partner, claims: { userVerified: true } }));
  await pass(2);
  expect(route()).toBe('PAGE');
});

test('a new account that is refused is told so where it was made', async () => {
  await openApp();
  act(() => navigate('REGISTER'));
  await pass(1);
  // The app tries several times before it tells of the error, hence the eleven seconds below.
  backend.fail('POST /users/register', { status: 503, times: 4 });
  fireEvent.changeText(screen.getByTestId('AuthRegister__EmailInput'), 'fresh@example.com');
  fireEvent.changeText(screen.getByTestId('AuthRegister__PasswordInput'), 'a new one');
  fireEvent.press(screen.getByTestId('AuthRegister__EmailRegisterButton'));
  await pass(11);
  // The new account has signed in by now, and closing its screens here would have taken the
  // message away with the form.
  expect(route()).toBe('LOGIN_FORM');
  expect(screen.getByText(/^An error occurred while processing the operation/)).toBeTruthy();
});

test.each([
  {
    name: 'a page of the account',
    open: () => navigate('MORE_TAB', { screen: 'settings.account' }),
    shown: 'PAGE',
  },
  {
    name: 'a title',
    open: () => navigate('HOME_TAB', { screen: 'ASSET', params: { assetId: 'chalk' } }),
    shown: 'ASSET',
  },
])(
  'the browser’s keys lead to the address of $name of a former viewer, not to their screen',
  async (place) => {
    await openApp('solo');
    act(place.open);
    await pass(1);
    // Holds the keys of the former viewer's screens, much as the history of a browser keeps them.
    const left = navigationRef.getRootState();
    const { key } = navigationRef.getCurrentRoute() ?? {};

    act(() => fakeIdentity.signIn({ provider: 'anonymous' }));
    await pass(2);
    expect(route()).toBe('PAGE');
    // Plays the browser's back key, which brings the old state with its old keys.
    act(() => navigationRef.resetRoot(left));
    await pass(1);
    expect(route()).toBe(place.shown);
    // The same address but a new key: the screen is mounted afresh and holds nothing of the former
    // viewer.
    expect(navigationRef.getCurrentRoute()?.key).not.toBe(key);
  },
);
