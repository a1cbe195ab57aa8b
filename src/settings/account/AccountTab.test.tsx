/*
 * Drives the account page, and the television page at the end, through the whole app with fakes
 * for the backend, dialogs, checkout, downloads and identity. Most tests open the page with a
 * seeded login, press buttons by their visible names and answer the dialogs that follow. They then
 * check the screen, the requests the backend received, or the store, which a shared variable holds
 * for the helpers. Failures are planned on the fake backend right before the step that should meet
 * them.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { backend, openApp, pass } from '@/app/renderApp';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { setUserSubscription } from '@/core/user/actions';
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { fakeCheckout } from '@/platform/checkout/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { videoDownloadModule } from '@/platform/downloads';
import { fakeDownloads } from '@/platform/downloads/fake';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeOs } from '@/platform/os/fake';
import { fakeRemoteConfig } from '@/platform/remoteConfig/fake';
import { SEEDED_PASSWORD, seededLogins } from '../../../dev-server/data/accounts';
import { plans, subscribedTo } from '../../../dev-server/data/plans';

let store: Awaited<ReturnType<typeof openApp>>;

/**
 * Gives undefined when there is no user at all, so an expectation of false also proves that
 * somebody is signed in.
 */
const isAnonymous = () => store.getState().user.firebaseUser?.isAnonymous;
/**
 * Matches by path alone, whatever the method, and keeps the order in which the requests came in.
 */
const sent = (path: string) => backend.received.requests.filter((request) => request.path === path);

/**
 * getByRole throws unless exactly one button has the name, so each press also proves that the
 * button is there.
 */
async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await pass(1);
}

async function answer(button: string) {
  act(() => fakeDialog.press(button));
  await pass(1);
}

async function openAccount(login: Parameters<typeof openApp>[0]) {
  store = await openApp(login);
  // Some accounts have to pick a profile before the tabs can be used. queryByRole gives null where
  // there is no such button, and the helper simply goes on.
  const anna = screen.queryByRole('button', { name: 'Anna' });
  if (anna) fireEvent.press(anna);
  await pass(1);
  act(() => navigate('MORE_TAB'));
  await pass(1);
  await press('Account');
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  // A published flag would otherwise stay in force for the tests that follow.
  fakeRemoteConfig.publish({});
  jest.useRealTimers();
});

test.each([
  { login: 'solo', shows: ['Flame', '**** **** **** 4242'], buttons: ['Cancel plan', 'Change plan'] },
  { login: 'family', shows: ['Beacon', /Go to Google Play to manage/], buttons: [] },
  { login: 'noPlan', shows: ['No active subscription'], buttons: ['Buy a plan'] },
  { login: 'partner', shows: ['Northline Mobile', 'Your plan is managed by our partner.'], buttons: [] },
] as const)('$login sees its plan and what can be done about it here', async ({ login, shows, buttons }) => {
  await openAccount(login);
  for (const text of shows) expect(screen.getByText(text)).toBeTruthy();
  // Keeps just the labels that end in " plan". A button such as the one for signing out gives
  // null, which becomes an empty list and vanishes in flatMap. An expected [] therefore means that
  // no plan button is shown at all.
  const shown = screen.getAllByRole('button').map((button) => within(button).queryByText(/ plan$/));
  expect(shown.flatMap((label) => label?.props.children ?? [])).toEqual(buttons);
});

test('a partner’s customer who has bought a plan here can cancel it', async () => {
  await openAccount('partner');
  const { standard } = plans;
  const account = backend.state.accounts[seededLogins.partner.uid];
  // Changes the seeded account in place, behind the app's back. The app still holds what it
  // fetched earlier.
  Object.assign(account ?? {}, { subscription: subscribedTo(standard, standard.prices[0], '2027-03-01') });
  // Emptying the subscription in the store makes the page take up the changed account. The void
  // keeps the dispatched action from becoming the result of act's callback.
  act(() => void store.dispatch(setUserSubscription(undefined)));
  await pass(1);
  await press('Cancel plan');
  await answer('Yes');
  expect(screen.getByText(/Your subscription ends on/)).toBeTruthy();
});

test('a plan is cancelled after a question; then it only has an end', async () => {
  await openAccount('solo');
  await press('Cancel plan');
  await answer('No');
  // Answering "No" must leave the backend untouched, not just close the dialog.
  expect(backend.received.requests.some(({ method }) => method === 'DELETE')).toBe(false);

  // One failure only: this attempt ends in the error dialog, and the same steps succeed the next
  // time.
  backend.fail('DELETE /payments/subscription', { status: 500, times: 1 });
  await press('Cancel plan');
  await answer('Yes');
  expect(fakeDialog.current()?.title).toBe('Something went wrong, please try again later');
  await answer('OK');

  await press('Cancel plan');
  await answer('Yes');
  expect(screen.getByText(/Your subscription ends on/)).toBeTruthy();
  // Once cancelled, the plan can't be cancelled again, but it can still be changed.
  expect(screen.queryByText('Cancel plan')).toBeNull();
  await press('Change plan');
  expect(navigationRef.getCurrentRoute()?.name).toBe('PLAN_FORM');
});

test('a cancelled plan has an end, also while the backend doesn’t answer any more', async () => {
  await openAccount('solo');
  // Set after the page has loaded its plan, and without a limit, so each later fetch of the
  // subscription fails. The end date must then show without a fresh answer.
  backend.fail('GET /payments/subscription', { status: 503 });
  await press('Cancel plan');
  await answer('Yes');
  expect(screen.getByText(/Your subscription ends on/)).toBeTruthy();
});

test('the sessions of all devices end, this one’s too, unless the backend fails', async () => {
  // Published before the app opens, as the button is shown only when this flag is on.
  fakeRemoteConfig.publish({ ENABLE_SIGN_OUT_ALL_DEVICES: 'true' });
  await openAccount('solo');
  backend.fail('GET /users/revoke-all-tokens', { status: 500, times: 1 });
  await press('Sign out on all devices');
  await answer('Sign out');
  // After a refusal the viewer stays signed in and no session has been revoked, so this device is
  // not signed out ahead of the others.
  expect(isAnonymous()).toBe(false);
  expect(fakeIdentity.revoked).toEqual([]);

  await press('Sign out on all devices');
  await answer('Sign out');
  expect(fakeIdentity.revoked).toEqual(['viewer-solo']);
  expect([isAnonymous(), navigationRef.getCurrentRoute()?.name]).toEqual([true, 'PAGE']);
});

test('an account is deleted with a reason and its password, with its downloads, and signed out', async () => {
  const path = '/users/account-deletion/init';
  const { uid } = seededLogins.solo;
  const film = {
    id: 'tidewrack',
    url: 'https://streams.test/film',
    assetName: 'Film',
    asset: '{"id":"tidewrack"}',
  };
  // The film is stored under the account's uid and completed before the app opens, so that there
  // is something for the deletion to remove.
  await videoDownloadModule.downloadFile(JSON.stringify(film), uid);
  fakeDownloads.progress(film.id, 100);
  await openAccount('solo');
  await press('Delete my account');
  await press('Continue');
  await press('Continue');
  const type = (testID: string, text: string) =>
    act(() => fireEvent.changeText(screen.getByTestId(testID), text));
  // Nine characters, one short of the minimum of 10. The password must not be asked for yet.
  type('DeleteAccount__ReasonInput', 'Too short');
  await press('Delete account');
  expect(screen.getByText('Please write at least 10 characters')).toBeTruthy();
  expect(screen.queryByTestId('AuthConfirmationPassword__PasswordInput')).toBeNull();

  type('DeleteAccount__ReasonInput', 'I watch too much');
  await press('Delete account');
  // A valid reason alone sends nothing; the request has to wait for the password.
  expect(sent(path)).toEqual([]);
  type('AuthConfirmationPassword__PasswordInput', SEEDED_PASSWORD);
  // The answer takes 3000 ms, which leaves time to try both ways back while the deletion is still
  // running.
  backend.fail(`POST ${path}`, { delay: 3000, times: 1 });
  fireEvent.press(screen.getByTestId('AuthConfirmationPassword__ContinueButton'));
  await pass(1);
  expect(sent(path)).toMatchObject([{ body: { email: 'solo@example.com', reason: 'I watch too much' } }]);
  // Nobody can leave without hearing how it ends.
  await press('Go back, Delete my account');
  await press('Step 1 of 3');
  // The fourth second since the password was confirmed: one passed right after it, and one in each
  // of the two presses. That is more than the delay of 3000 ms, so the answer has arrived.
  await pass(1);
  // The downloads are gone before the final message is dismissed; being signed out is checked
  // after it.
  expect(fakeDownloads.films()).toEqual([]);
  await press('OK');
  expect(isAnonymous()).toBe(true);
});

/**
 * Opens the account page, then moves the subscription to another gateway and empties the store's
 * copy, so that the page offers to change the payment method.
 */
async function payThroughTheGateway() {
  await openAccount('solo');
  const account = backend.state.accounts[seededLogins.solo.uid];
  Object.assign(account?.subscription ?? {}, { gateway: 'RAZORPAY' });
  act(() => void store.dispatch(setUserSubscription(undefined)));
  await pass(1);
}

test('iPhones, which sell no plans, change the payment method once the sheet has closed', async () => {
  fakeOs.set('ios');
  fakeBuildSettings.set({ RAZORPAY_KEY: 'test' });
  await payThroughTheGateway();
  await press('Change payment method');
  const goOn = screen.getByRole('button', { name: 'Continue' });
  // Pressed twice on purpose, through the element found before the first press. The last line
  // expects a single request.
  fireEvent.press(goOn);
  fireEvent.press(goOn);
  await pass(0.4);
  // After 0.4 the checkout must not have opened yet; after 0.6 in total it must have. This pins
  // the wait for the sheet to close.
  expect(fakeCheckout.options()).toBeUndefined();
  await pass(0.2);
  expect(fakeCheckout.options()).toMatchObject({ subscription_card_change: true });
  await act(async () => fakeCheckout.close('authorised'));
  // Leaves ios before the remaining expectations, so that a failure among them doesn't carry it
  // into later tests.
  fakeOs.set('android');
  expect(fakeDialog.current()?.title).toBe('Payment method changed');
  await answer('OK');
  expect(sent('/payments/subscription/payment-method')).toHaveLength(1);
});

test('a new payment method that the backend refuses is said to have failed', async () => {
  await payThroughTheGateway();
  // Planned before the change begins, so the first request to save the payment method is the one
  // refused.
  backend.fail('POST /payments/subscription/payment-method', { status: 500, times: 1 });
  await press('Change payment method');
  await press('Continue');
  expect(fakeDialog.current()?.title).toBe('Something went wrong, please try again later');
  await answer('OK');
});

test('a television is paired by its code, and a refused code has to be changed', async () => {
  store = await openApp('solo');
  act(() => navigate('MORE_TAB'));
  await pass(1);
  await press('Activate TV');
  const type = (code: string) =>
    act(() => fireEvent.changeText(screen.getByTestId('ActivateTV__CodeInput'), code));
  type('000000');
  await press('Activate');
  expect(screen.getByText(/Something went wrong/)).toBeTruthy();
  // The code still has its full length here, so it is the refusal alone that disables the button.
  expect(screen.getByRole('button', { name: 'Activate' })).toBeDisabled();
  type('123456');
  await press('Activate');
  expect(screen.getByText('Your TV is activated')).toBeTruthy();
  // Exactly two requests, in this order: each code was sent once, and typing sent nothing.
  expect(sent('/users/pair').map(({ body }) => body)).toEqual([{ code: '000000' }, { code: '123456' }]);
});
