/*
 * Drives the phone sign-in through the rendered app, against a fake backend, identity provider and
 * remote config. A test opens a form, types a number, and then looks at the route, the texts on
 * screen, the store or the requests that the backend received. Fakes have to be prepared before
 * the press that sets off the call in question, because the lookup starts on submit and the code
 * is sent as soon as its page opens. Time is faked as well, so nothing moves on until pass lets
 * it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, pass } from '@/app/renderApp';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { fetchRemoteConfig } from '@/core/remoteConfig/actions';
import { fetchAppSettings } from '@/core/settings/actions';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeRemoteConfig } from '@/platform/remoteConfig/fake';
import { app, startAuth } from '../renderAuth';

const route = () => navigationRef.getCurrentRoute()?.name;
/**
 * An array has to match in length too, so this also proves that no sign-in screen is left beside
 * the tabs.
 */
const home = (screen: string) => [{ name: 'MAIN', params: { screen: 'HOME_TAB', params: { screen } } }];

const settings = () => app.store.getState().settings.appSettings;

/**
 * Lets the work that the press began settle, so that the next line can look at its outcome.
 */
async function press(testID: string) {
  fireEvent.press(screen.getByTestId(testID));
  await pass();
}

async function openPhoneForm(page: 'LOGIN' | 'REGISTER') {
  act(() => navigate('AUTH', { screen: page }));
  await pass();
  await press('AuthPage__PhoneNumberTab');
}

/**
 * Works on the sign-in page alone, as its IDs show. The country is searched for in lower case but
 * pressed by its name as written, so the search has to ignore case.
 */
async function signInFrom(country: string, number: string) {
  await press('AuthLogin__PhoneInput__CountryModalButton');
  fireEvent.changeText(screen.getByTestId('CountryModal__SearchCountryInput'), country.toLowerCase());
  fireEvent.press(screen.getByText(country));
  fireEvent.changeText(screen.getByTestId('AuthLogin__PhoneInput'), number);
  await press('AuthLogin__PhoneSignInButton');
}

/**
 * Serves registrations too: the page for the code has the same IDs for both.
 */
async function enter(code: string) {
  fireEvent.changeText(screen.getByTestId('AuthLogin__PhoneCodeInput'), code);
  await press('AuthLogin__PhoneCodeSignInButton');
}

// The clock is faked before the app starts, so that timers set during the start can be moved on by
// hand as well. The settings are fetched here because the phone field reads its allowed countries
// from them.
beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  await startAuth();
  act(() => void app.store.dispatch(fetchAppSettings.request()));
  await pass();
});
afterEach(() => jest.useRealTimers());

test('a new number becomes an account, with a code of the identity provider', async () => {
  await openPhoneForm('REGISTER');
  await press('AuthRegister__PhoneRegisterButton');
  expect(screen.getByText('Please enter a valid phone number with country code')).toBeTruthy();
  fireEvent.changeText(screen.getByTestId('AuthRegister__PhoneInput'), '98-765 43210');
  await press('AuthRegister__PhoneRegisterButton');
  expect(screen.getByText('+919876543210')).toBeTruthy();

  // Five digits are fewer than a code has, so useOtp answers by itself and asks nobody. The six
  // zeros below do reach the identity provider, which turns them down.
  await enter('12345');
  expect(screen.getByText('Verification code is too short.')).toBeTruthy();
  await enter('000000');
  expect(screen.getByText(/^The verification code you entered is invalid/)).toBeTruthy();
  // What is typed after it begins the next one.
  await enter(`000000${fakeIdentity.smsCode}`);
  expect(navigationRef.getRootState()?.routes).toMatchObject(home('INTERESTS_SELECTOR'));
  expect(app.store.getState().user.details).toMatchObject({ phoneNumber: '+919876543210' });
});

// Without a plus, a number is read as one of India if that is allowed, otherwise of the first
// allowed country, and loses its leading zero where the country uses one: "07700 900123" in GB
// becomes +447700900123. With a plus, its calling code picks the country. An empty list allows
// them all. In the last row +1 belongs to no allowed country, so the form refuses the number.
test.each([
  { allowed: ['GB', 'IN'], typed: '98765 43210', sent: '+919876543210' },
  { allowed: ['IE', 'GB'], typed: '085 123 4567', sent: '+353851234567' },
  { allowed: ['GB'], typed: '07700 900123', sent: '+447700900123' },
  { allowed: ['BR'], typed: '(11) 96123-4567', sent: '+5511961234567' },
  { allowed: ['CN'], typed: '138 0013 8000', sent: '+8613800138000' },
  { allowed: ['DE'], typed: '0151 23456789', sent: '+4915123456789' },
  { allowed: ['SS'], typed: '0977 123 456', sent: '+211977123456' },
  { allowed: [], typed: '+383 43 201 234', sent: '+38343201234' },
  { allowed: [], typed: '+48 600 123 456', sent: '+48600123456' },
  { allowed: ['IN', 'GB'], typed: '+44 7700 900123', sent: '+447700900123' },
  { allowed: ['IN', 'GB'], typed: '+1 212 555 0123', sent: undefined },
])('where $allowed are allowed, $typed is $sent', async ({ allowed, typed, sent }) => {
  // Changes the allowed countries and leaves the fetched settings otherwise as they are.
  act(
    () =>
      void app.store.dispatch(fetchAppSettings.success({ ...settings(), allowedOtpCountryCodes: allowed })),
  );
  await openPhoneForm('LOGIN');
  fireEvent.changeText(screen.getByTestId('AuthLogin__PhoneInput'), typed);
  await press('AuthLogin__PhoneSignInButton');
  // Stays undefined when the form refused the number, since no request was made then; that is what
  // the row without a sent number expects.
  const lookup = backend.received.requests.find(({ path }) => path === '/provider/otp/provider');
  expect(lookup?.query.phoneNumber).toBe(sent);
});

test('the country follows a whole number, until another one is chosen', async () => {
  await openPhoneForm('LOGIN');
  const country = () =>
    screen.getByTestId('AuthLogin__PhoneInput__CountryModalButton').props.accessibilityLabel;
  fireEvent.changeText(screen.getByTestId('AuthLogin__PhoneInput'), '+48 600 123 456');
  expect(country()).toMatch(/Poland \+48$/);
  await press('AuthLogin__PhoneInput__CountryModalButton');
  fireEvent.press(screen.getByText('Ireland'));
  expect(country()).toMatch(/Ireland \+353$/);
  // The prefix has to go once Ireland is chosen: "+48600123456" would still name Poland, so
  // setCountry keeps just the national part.
  expect(screen.getByTestId('AuthLogin__PhoneInput').props.value).toBe('600123456');
});

describe('a phone that proves its number by itself', () => {
  async function register() {
    // Set before the form is submitted, because the page for the code asks the identity provider
    // as soon as it opens.
    fakeIdentity.needsNoCode = true;
    await openPhoneForm('REGISTER');
    fireEvent.changeText(screen.getByTestId('AuthRegister__PhoneInput'), '98765 43210');
    await press('AuthRegister__PhoneRegisterButton');
  }

  test('needs no code', async () => {
    await register();
    expect(navigationRef.getRootState()?.routes).toMatchObject(home('INTERESTS_SELECTOR'));
  });

  test('is asked for none either when the backend turns its account away', async () => {
    backend.fail('POST /users/register', { status: 503, times: 4 });
    await register();
    await pass(10);
    // The number is proved but the account is refused, so useOtp reports "failed" and not a step
    // in which a code could be typed.
    expect(screen.queryByTestId('AuthLogin__PhoneCodeInput')).toBeNull();
    expect(screen.getByText(/^An error occurred while processing the operation/)).toBeTruthy();
    expect(identity.currentUser()?.isAnonymous).toBe(true);
    // A redirect left behind here would send the next sign-in to a page meant for new accounts.
    expect(app.redirect.redirectState.type).toBeNull();
    await press('AuthLogin__PhoneError__BackButton');
    expect(route()).toBe('LOGIN_FORM');
  });

  test('signs nobody in who has left', async () => {
    const release = fakeIdentity.hold();
    await register();
    expect(route()).toBe('PHONE_AUTH');
    // Leaving comes before the release, so the proof arrives at a page whose signal is aborted,
    // and useOtp doesn't go on to sign in.
    act(() => navigationRef.goBack());
    await act(async () => release());
    await pass(1);
    expect(identity.currentUser()?.isAnonymous).toBe(true);
    expect(app.redirect.redirectState.type).toBeNull();
  });
});

test.each([
  { name: 'the other tab', button: 'AuthPage__EmailTab' },
  { name: 'the registration', button: 'AuthLogin__RegisterNowButton' },
])('whoever has gone on to $name isn’t pulled back by a slow lookup', async ({ button }) => {
  await openPhoneForm('LOGIN');
  // The answer takes two seconds. The viewer leaves within that time, and the three seconds that
  // pass afterwards are enough for it to arrive.
  backend.fail('GET /provider/otp/provider', { delay: 2000, times: 1 });
  await signInFrom('Ireland', '851234567');
  await press(button);
  const place = route();
  await pass(3);
  expect(route()).toBe(place);
});

test('another service can send the codes', async () => {
  await openPhoneForm('LOGIN');
  await signInFrom('Poland', '600 123 456');
  await enter('000000');
  expect(screen.getByText(/^The verification code you entered is invalid/)).toBeTruthy();
  await enter('123456');
  // This provider marks a new account as "register", which leads to UPGRADE, where the identity
  // provider's own codes led to INTERESTS_SELECTOR above.
  expect(navigationRef.getRootState()?.routes).toMatchObject(home('UPGRADE'));
});

test('another code can be asked for after a minute', async () => {
  await openPhoneForm('LOGIN');
  await signInFrom('Ireland', '851234567');
  // The pause is 60 seconds: after 59 the button is still missing, and one more brings it. Asking
  // again hides it once more.
  await pass(59);
  expect(screen.queryByTestId('AuthLogin__ResendPhoneCodeButton')).toBeNull();
  await pass(1);
  await press('AuthLogin__ResendPhoneCodeButton');
  expect(screen.getByText('A new code has been sent')).toBeTruthy();
  expect(screen.queryByTestId('AuthLogin__ResendPhoneCodeButton')).toBeNull();
});

test('a code that can’t be sent leads back to the number', async () => {
  await openPhoneForm('LOGIN');
  // Makes the sending fail, not the lookup, so the page for the code does open and shows the error
  // itself.
  fakeIdentity.fail('auth/too-many-requests');
  await signInFrom('Ireland', '851234567');
  expect(screen.queryByTestId('AuthLogin__PhoneCodeInput')).toBeNull();
  await press('AuthLogin__PhoneError__BackButton');
  expect(route()).toBe('LOGIN');
});

test.each([
  { fallback: 'false', leadsTo: 'LOGIN' },
  { fallback: 'true', leadsTo: 'PHONE_AUTH' },
])('a lookup that fails leads to $leadsTo where the fallback is $fallback', async ({ fallback, leadsTo }) => {
  // Published and fetched before the form opens, so that the lookup finds the setting in the store
  // when it fails.
  fakeRemoteConfig.publish({ FIREBASE_AUTH_FALLBACK_ENABLED: fallback });
  act(() => void app.store.dispatch(fetchRemoteConfig.request()));
  await openPhoneForm('LOGIN');
  backend.fail('GET /provider/otp/provider', { status: 503 });
  await signInFrom('Ireland', '851234567');
  expect(route()).toBe(leadsTo);
  // With the fallback on, the message stands on the sign-in page, which by then lies hidden under
  // PHONE_AUTH.
  expect(
    screen.getByText(/^There was an error when fetching your OTP provider/, { includeHiddenElements: true }),
  ).toBeTruthy();
});
