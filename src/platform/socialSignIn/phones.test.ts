/*
 * Runs the phones' socialSignIn against mocked libraries and checks which credential, if any,
 * comes out. The mock objects live as long as the file; each test scripts their answers and then
 * reads the recorded calls. Settings and operating system are faked as well, so one run covers
 * both the iPhone and the Android branches.
 */
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { fakeOs } from '@/platform/os/fake';
import { socialSignIn } from './index';

const mockGoogle = {
  configure: jest.fn(),
  hasPlayServices: jest.fn(),
  signIn: jest.fn(),
  hasPreviousSignIn: jest.fn(),
  signOut: jest.fn(),
};
const mockFacebook = {
  initializeSDK: jest.fn(),
  logInWithPermissions: jest.fn(),
  logOut: jest.fn(),
  getAuthenticationTokenIOS: jest.fn(),
  getCurrentAccessToken: jest.fn(),
};
const mockApple = { performRequest: jest.fn(), configure: jest.fn(), signIn: jest.fn() };

jest.mock('@react-native-google-signin/google-signin', () => ({
  // Jest lifts jest.mock above the imports, so the factory runs before mockGoogle has its value. A
  // getter reads it only when the library is used; a plain property would read it too early.
  get GoogleSignin() {
    return mockGoogle;
  },
}));
jest.mock('react-native-fbsdk-next', () => ({
  // One object can stand for all four exports, because their method names don't collide.
  get Settings() {
    return mockFacebook;
  },
  get LoginManager() {
    return mockFacebook;
  },
  get AuthenticationToken() {
    return mockFacebook;
  },
  get AccessToken() {
    return mockFacebook;
  },
}));
jest.mock('@invertase/react-native-apple-authentication', () => ({
  get appleAuth() {
    // The copy holds the same mock functions, so calls are still recorded on mockApple.
    return { ...mockApple, Operation: { LOGIN: 1 }, Scope: { EMAIL: 0 } };
  },
  get appleAuthAndroid() {
    return { ...mockApple, Scope: { EMAIL: 'EMAIL' }, ResponseType: { ALL: 'ALL' } };
  },
}));

/**
 * The signal is there because the interface asks for one; it never aborts.
 */
const signIn = (provider: 'GOOGLE' | 'FACEBOOK' | 'APPLE') =>
  socialSignIn.signIn(provider, new AbortController().signal);

beforeEach(() => {
  // This drops implementations and queued answers too, so the console spy has to come after it. A
  // bare mock then returns undefined, which lets hasPlayServices pass as a success.
  jest.resetAllMocks();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  fakeOs.set('android');
  fakeBuildSettings.set({ GOOGLE_AUTH_WEB_CLIENT_ID: 'web', FACEBOOK_APP_ID: 'app' });
});
afterAll(() => fakeBuildSettings.set());

test('Google gives its token, and nothing without one or without Play services', async () => {
  mockGoogle.signIn.mockResolvedValueOnce({ type: 'success', data: { idToken: 'token' } });
  expect(await signIn('GOOGLE')).toEqual({ provider: 'google', idToken: 'token' });
  mockGoogle.signIn.mockResolvedValueOnce({ type: 'cancelled', data: null });
  expect(await signIn('GOOGLE')).toBeUndefined();
  mockGoogle.hasPlayServices.mockRejectedValueOnce(new Error('no services'));
  expect(await signIn('GOOGLE')).toBeUndefined();
  // The third attempt ended at the Play services check, so only the first two got this far.
  expect(mockGoogle.signIn).toHaveBeenCalledTimes(2);
});

test.each([
  ['an iPhone', { authenticationToken: 'limited' }, null, 'limited'],
  ['Android', null, { accessToken: 'full' }, 'full'],
])('Facebook on %s gives the token that it has there, and forgets it', async (_, limited, full, token) => {
  // Not just once: the token is looked up at sign-in and again at sign-out.
  mockFacebook.getAuthenticationTokenIOS.mockResolvedValue(limited);
  mockFacebook.getCurrentAccessToken.mockResolvedValue(full);
  mockFacebook.logInWithPermissions.mockResolvedValueOnce({ isCancelled: false });
  const credential = await signIn('FACEBOOK');
  expect(credential).toMatchObject({ provider: 'facebook', token });
  const [, , digest] = mockFacebook.logInWithPermissions.mock.lastCall;
  // A SHA-256 digest has 256 bits, which makes 64 hexadecimal digits.
  expect(digest).toMatch(/^[0-9a-f]{64}$/);
  // The credential must hold the nonce itself, not the digest that Facebook was given.
  expect(credential).not.toHaveProperty('nonce', digest);

  // The token answers above still hold, so undefined here shows that a cancelled login outweighs a
  // token that is present.
  mockFacebook.logInWithPermissions.mockResolvedValueOnce({ isCancelled: true });
  expect(await signIn('FACEBOOK')).toBeUndefined();
  await socialSignIn.signOut('FACEBOOK');
  expect(mockFacebook.logOut).toHaveBeenCalledTimes(1);
});

test('Apple asks an iPhone itself, and on Android a page that two settings name', async () => {
  expect(socialSignIn.isAvailable('APPLE')).toBe(false);
  fakeBuildSettings.set({ APPLE_AUTH_CLIENT_ID: 'client', APPLE_AUTH_REDIRECT_URL: 'https://example.com' });
  expect(socialSignIn.isAvailable('APPLE')).toBe(true);
  mockApple.signIn.mockResolvedValueOnce({ id_token: 'from the page', nonce: 'n' });
  expect(await signIn('APPLE')).toEqual({ provider: 'apple', idToken: 'from the page', nonce: 'n' });

  fakeOs.set('ios');
  fakeBuildSettings.set();
  expect(socialSignIn.isAvailable('APPLE')).toBe(true);
  mockApple.performRequest.mockResolvedValueOnce({ identityToken: 'from the phone', nonce: 'n' });
  expect(await signIn('APPLE')).toEqual({ provider: 'apple', idToken: 'from the phone', nonce: 'n' });
});

test('a library whose id is missing is left alone', async () => {
  fakeBuildSettings.set();
  socialSignIn.initialize();
  await socialSignIn.signOut('GOOGLE');
  await socialSignIn.signOut('FACEBOOK');
  // Collects the calls of both libraries, so even a mere query such as hasPreviousSignIn would
  // fail the test.
  const calls = [...Object.values(mockGoogle), ...Object.values(mockFacebook)].flatMap(
    ({ mock }) => mock.calls,
  );
  expect(calls).toEqual([]);
});
