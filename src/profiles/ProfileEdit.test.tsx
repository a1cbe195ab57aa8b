/*
 * Drives the app, opened on a family account with fakes for the backend, network, dialog and
 * identity, through editing, PIN protection, deletion and the owner's confirmation. The tests
 * press and type by accessible name or test ID, let fake time pass, then check the screen, the
 * store and the requests received. The app is opened before each test into the shared `store`,
 * which the helpers read when they are called, not when they are defined.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, openApp, pass } from '@/app/renderApp';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { i18n } from '@/core/translation/i18n';
import { setUserDetails, setUserProfiles } from '@/core/user/actions';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeNetwork } from '@/platform/network/fake';
import { SEEDED_PASSWORD } from '../../dev-server/data/accounts';

let store: Awaited<ReturnType<typeof openApp>>;

/**
 * Undefined while no profile is chosen, which the test of the forgotten PIN relies on.
 */
const watching = () => store.getState().user.currentProfile?.name;
const profiles = () => store.getState().user.profiles ?? [];
/**
 * Reads are left out, so an empty list proves that no change to a profile was sent.
 */
const changes = () =>
  backend.received.requests
    .filter(({ path, method }) => path.startsWith('/users/profile') && method !== 'GET')
    .map(({ body }) => body);
/**
 * Goes by test ID, where `press` goes by role and accessible name. Both let time pass, so that
 * what the press sets off can finish.
 */
const pressed = (testID: string) => {
  fireEvent.press(screen.getByTestId(testID));
  return pass(1);
};
/**
 * Lets no time pass; what hangs on a timer or an answer has to be waited for by the caller.
 */
const type = (testID: string, text: string) =>
  act(() => fireEvent.changeText(screen.getByTestId(testID), text));

async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await pass(1);
}

/**
 * The password question must be open already. Without an argument the answer is the right one.
 */
async function confirm(password = SEEDED_PASSWORD) {
  type('AuthConfirmationPassword__PasswordInput', password);
  await pressed('AuthConfirmationPassword__ContinueButton');
}

/**
 * Takes the tile's accessible label, so a profile with a PIN needs the longer form, "Marek,
 * Profile PIN".
 */
async function edit(name: string) {
  await press('Manage profiles');
  await press(name);
}

beforeEach(async () => {
  // Comes before the app is opened, so that timers set at its start are fake too.
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  store = await openApp('family');
});
afterEach(async () => {
  // Saving a profile can switch the language of the shared i18n instance, and the next test looks
  // for English texts.
  await i18n.changeLanguage('en');
  jest.useRealTimers();
});

test('a protected profile is edited by the account’s owner only, and keeps what has no field', async () => {
  // Neither for everybody nor for children: another client has set it.
  const rated = profiles().map((profile) => ({ ...profile, maturityRating: 12 }));
  act(() => void store.dispatch(setUserProfiles(rated)));
  await edit('Marek, Profile PIN');
  await confirm('wrong');
  expect(screen.getByText('Incorrect password')).toBeTruthy();
  // A wrong password leaves the question open and the form closed, so the second `confirm` can
  // follow directly.
  expect(screen.queryByTestId('ProfileEdit__SaveButton')).toBeNull();
  await confirm();
  // Marek's PIN is 2580: a lone 2 on the screen would mean that the masked cells show it.
  expect(screen.queryByText('2')).toBeNull();
  type('ProfileEdit__ProfileNameInput', 'Peter');
  await pressed('ProfileEdit__SaveButton');

  // Beside the uuid just the changed field goes out. The rating of 12 isn't sent, although the
  // form can only show one of its two options for it.
  expect(changes()).toEqual([{ uuid: 'profile-marek', name: 'Peter' }]);
  expect(profiles()).toContainEqual(expect.objectContaining({ name: 'Peter', pin: '2580', language: 'pl' }));
  // The language of the profile becomes that of the app on saving, though nobody touched the
  // language row.
  expect([watching(), i18n.language]).toEqual(['Peter', 'pl']);
});

test('a new PIN has four digits and the owner’s consent; switched off, it goes', async () => {
  await edit('Lucy');
  act(() => fireEvent(screen.getByTestId('ProfileEdit__PinProtectionSwitch'), 'valueChange', true));
  type('ProfileEdit__PinInput', '12');
  await pressed('ProfileEdit__SaveButton');
  // Two digits are refused by the form itself, before the owner is asked.
  expect(screen.getByText('The PIN must have 4 digits')).toBeTruthy();
  type('ProfileEdit__PinInput', '1234');
  await pressed('ProfileEdit__SaveButton');
  // Four digits bring up the question, and nothing is sent until it is answered.
  expect(changes()).toEqual([]);
  // Done by hand, because `confirm` lets so much time pass that the moment between the two
  // closings would be missed.
  type('AuthConfirmationPassword__PasswordInput', SEEDED_PASSWORD);
  fireEvent.press(screen.getByTestId('AuthConfirmationPassword__ContinueButton'));
  await pass(0.2);
  // The form stays until the question has gone: of two modals that close together an iPhone leaves one.
  expect(screen.queryByTestId('AuthConfirmationPassword__PasswordInput')).toBeNull();
  expect(screen.getByTestId('ProfileEdit__SaveButton')).toBeTruthy();
  await pass(1);
  expect(changes()).toEqual([{ uuid: 'profile-lucy', pin: '1234' }]);

  act(() => navigate('MORE_TAB'));
  await pass(1);
  // The label now carries the PIN, and for a protected profile the question comes before the form,
  // not after it.
  await edit('Lucy, Profile PIN');
  await confirm();
  act(() => fireEvent(screen.getByTestId('ProfileEdit__PinProtectionSwitch'), 'valueChange', false));
  await pressed('ProfileEdit__SaveButton');
  expect(profiles().find(({ name }) => name === 'Lucy')?.pin).toBeUndefined();

  await pressed('ProfileSelector__Manage__BackButton');
  expect(navigationRef.getCurrentRoute()?.name).toBe('PROFILE_DETAILS');
  expect(screen.queryByText('Add profile')).toBeNull();
});

test('a PIN stays when the profile is opened again before it is saved, and so does what is typed then', async () => {
  await edit('Lucy');
  act(() => fireEvent(screen.getByTestId('ProfileEdit__PinProtectionSwitch'), 'valueChange', true));
  type('ProfileEdit__PinInput', '1234');
  await pressed('ProfileEdit__SaveButton');
  // With just a delay the request is held back, not refused: the PIN reaches the record while the
  // form is open for the second time.
  backend.fail('PATCH /users/profile/profile-lucy', { delay: 4000, times: 1 });
  await confirm();

  // The record has no PIN yet, so the tile still has its plain label and the form opens without a
  // question.
  await press('Lucy');
  type('ProfileEdit__ProfileNameInput', 'Lucie');
  await pass(4);
  // The late answer fills in the PIN, which was not touched in this form, and leaves the typed
  // name alone.
  expect(screen.getByTestId('ProfileEdit__PinInput').props.value).toBe('1234');
  await pressed('ProfileEdit__SaveButton');
  await pass(1);
  expect(profiles()).toContainEqual(expect.objectContaining({ name: 'Lucie', pin: '1234' }));
});

test('the form can be left without a connection', async () => {
  await press('Anna');
  await pressed('Menu__ProfileButton');
  await edit('Lucy');
  act(() => fakeNetwork.goOffline());
  await pressed('ProfileEdit__CloseButton');
  expect(screen.queryByTestId('ProfileEdit__CloseButton')).toBeNull();
  act(() => fakeNetwork.goOnline());
});

test('a profile is deleted after a question, never the default one; a failure is told', async () => {
  await edit('Anna');
  // Anna's is the default profile, whose form has no button for deletion.
  expect(screen.queryByText('Delete profile')).toBeNull();
  await pressed('ProfileEdit__CloseButton');

  // Starts from the list in manage mode. Both calls find it there, since the form closes before
  // the outcome of the request is known.
  const remove = async () => {
    await press('Lucy');
    await press('Delete profile');
    act(() => fakeDialog.press('Delete'));
    await pass(1);
  };
  // Limited to one time, so that the second attempt goes through.
  backend.fail('DELETE /users/profile/profile-lucy', { status: 500, times: 1 });
  await remove();
  expect(fakeDialog.current()?.title).toBe('Something went wrong, please try again later');
  act(() => fakeDialog.press('OK'));
  await remove();
  expect(profiles().map(({ name }) => name)).toEqual(['Anna', 'Marek']);
});

test('who forgot the PIN proves to be the owner, sees the editor, and then watches', async () => {
  await press('Marek, Profile PIN');
  await pressed('FORGOT_PIN_BUTTON');
  await confirm();
  // The proof opens the editor but doesn't choose the profile yet; closing the editor does.
  expect(watching()).toBeUndefined();
  await pressed('ProfileEdit__CloseButton');
  expect(watching()).toBe('Marek');
  expect(changes()).toEqual([]);
});

test('an account with a phone chooses how to confirm; a code counts as soon as it is complete', async () => {
  const phoneNumber = '+447700900123';
  fakeIdentity.addAccount({ uid: 'viewer-family', provider: 'phone', phoneNumber });
  const { details } = store.getState().user;
  // Narrows the type, as the spread below needs details that are set.
  if (!details) throw new Error('Nobody is signed in');
  act(() => {
    store.dispatch(setUserDetails({ ...details, phoneNumber }));
  });
  await edit('Marek, Profile PIN');
  await press('Confirm with password');
  await pressed('AuthConfirmationPassword__BackButton');
  await press('Confirm with phone number');
  await pressed('AuthConfirmationPhone__SendConfirmationCodeButton');
  // No button is pressed after this: the sixth digit alone sets off the check.
  type('AuthConfirmationPhone__PhoneCodeInput', '000000');
  await pass(1);
  expect(screen.queryByTestId('ProfileEdit__SaveButton')).toBeNull();
  expect(screen.getByText(i18n.t('errors.invalidCode'))).toBeTruthy();
  type('AuthConfirmationPhone__PhoneCodeInput', fakeIdentity.smsCode);
  await pass(1);
  expect(screen.getByTestId('ProfileEdit__SaveButton')).toBeTruthy();
});
