/*
 * Runs the confirmation inside the whole app, with fakes for identity, social sign-in, links,
 * dialogs and crash reports. `ask` gives the signed-in account the login methods a test needs and
 * then opens Marek's protected profile from the manage page, which brings up the sheet. Each test
 * goes on from there with one method. The profile's edit form, recognised by its save button, is
 * the sign that the confirmation succeeded.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, openApp, pass } from '@/app/renderApp';
import { i18n } from '@/core/translation/i18n';
import { setFirebaseUser, setUserDetails } from '@/core/user/actions';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeLinks } from '@/platform/links/fake';
import { fakeSocialSignIn } from '@/platform/socialSignIn/fake';

let store: Awaited<ReturnType<typeof openApp>>;

const isConfirmed = () => screen.queryByTestId('ProfileEdit__SaveButton') !== null;
const press = (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  return pass(1);
};

/** The account signs in these ways, and its owner is asked for before a protected profile opens. */
async function ask({ providers, phoneNumber }: { providers: string[]; phoneNumber?: string }) {
  // Taken from the store, so that the account changes in nothing but its login methods.
  const { firebaseUser, details } = store.getState().user;
  // Stops a test that starts from the wrong state, and tells TypeScript that both exist.
  if (!firebaseUser || !details) throw new Error('Nobody is signed in');
  const providerData = providers.map((providerId) => ({ providerId }));
  // Done before the sheet opens. A `phoneNumber` left out overwrites the stored one with
  // undefined, so an account has a phone only if the test names it.
  act(() => {
    store.dispatch(setFirebaseUser({ ...firebaseUser, providerData }));
    store.dispatch(setUserDetails({ ...details, phoneNumber }));
  });
  // In edit mode a tile leads to the profile's settings, not to watching, and for Marek, who has a
  // PIN, the owner is asked for first.
  await press('Manage profiles');
  await press('Marek, Profile PIN');
}

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // The answers queued in this fake live outside the store, so a new app wouldn't clear them.
  fakeSocialSignIn.reset();
  store = await openApp('family');
});
afterEach(() => jest.useRealTimers());

test('a Google account confirms itself, and no other does', async () => {
  await ask({ providers: ['google.com'] });
  // One answer for each press, in this order: another account, none at all, the linked account.
  // The last one confirms.
  fakeSocialSignIn.answer('solo@example.com', undefined, 'family@example.com');
  await press('Continue with Google');
  expect(fakeDialog.current()).toMatchObject({
    title: 'Authorization failed',
    message: expect.stringContaining('that is linked to your Lanterna account.'),
  });
  act(() => fakeDialog.press('OK'));
  // The failed try must not have switched the device to the other account.
  expect(identity.currentUser()?.uid).toBe('viewer-family');

  await press('Continue with Google');
  expect(isConfirmed()).toBe(false);
  await press('Continue with Google');
  expect(isConfirmed()).toBe(true);
});

test('the choice offers the ways that the account has', async () => {
  // Two methods, so the choice comes first. There is no password provider, hence no entry for a
  // password.
  await ask({ providers: ['facebook.com'], phoneNumber: '+447700900123' });
  expect(screen.queryByText('Confirm with password')).toBeNull();
  expect(screen.getByText('Confirm with phone number')).toBeTruthy();
  await press('Confirm with social account');
  // As there is a choice to return to, `Cancel` leads there and doesn't close the sheet.
  await press('Cancel');
  expect(screen.getByText('Confirm with phone number')).toBeTruthy();
});

test('a phone that signs in to another account doesn’t confirm, and the device keeps its account', async () => {
  // The phone is the one method here, so its form opens without a choice.
  await ask({ providers: [], phoneNumber: '+48600123456' });
  await press('Send code');
  // The full code is checked at once, without another press.
  act(() => fireEvent.changeText(screen.getByTestId('AuthConfirmationPhone__PhoneCodeInput'), '123456'));
  await pass(1);
  expect(screen.getByText(i18n.t('profile.phoneMismatch'))).toBeTruthy();
  expect(isConfirmed()).toBe(false);
  expect(identity.currentUser()?.uid).toBe('viewer-family');
});

test('the failures of another service that sends the codes are told until the next try', async () => {
  await ask({ providers: [], phoneNumber: '+48600123456' });
  // Fails once, so the second press on the same button gets its code.
  backend.fail('POST /provider/otp/generate', { status: 500, body: { code: 'no_credit' }, times: 1 });
  await press('Send code');
  expect(screen.getByText('Something went wrong, please try again later no_credit')).toBeTruthy();
  expect(fakeCrashReports.reports.at(-1)?.name).toMatch('hooks/useCustomOtpProvider/error/no_credit');

  await press('Send code');
  act(() => fireEvent.changeText(screen.getByTestId('AuthConfirmationPhone__PhoneCodeInput'), '000000'));
  // Long enough for the countdown to end; before that the form shows the remaining time in place
  // of the button for a new code.
  await pass(60);
  const wrongCode = /^The verification code you entered is invalid/;
  expect(screen.getByText(wrongCode)).toBeTruthy();
  await press('Send a new code');
  expect(screen.getByTestId('AuthConfirmationPhone__PhoneCodeInput')).toBeTruthy();
  // Asking for a new code starts a new action, and the old error goes with it.
  expect(screen.queryByText(wrongCode)).toBeNull();
});

test('a phone that proves its number by itself isn’t asked for a code, since none comes', async () => {
  const phoneNumber = '+447700900123';
  // Ties the number to the account that is signed in. Otherwise proving it would lead to another
  // account, the mismatch tested above.
  fakeIdentity.addAccount({ uid: 'viewer-family', provider: 'phone', phoneNumber });
  fakeIdentity.needsNoCode = true;
  await ask({ providers: [], phoneNumber });
  await press('Send code');
  // No code is typed in this test: the press on 'Send code' sends and confirms in one step.
  expect(isConfirmed()).toBe(true);
});

test('who has no way to confirm learns where to write', async () => {
  // This provider isn't among the ways to confirm, and there is no phone, so no method is left.
  await ask({ providers: ['twitter.com'] });
  expect(screen.getByText(i18n.t('profile.noConfirmation'))).toBeTruthy();
  await press('help@example.com');
  expect(fakeLinks.opened.at(-1)).toBe('mailto:help@example.com');
});
