/*
 * Plays the redeeming of a code through the rendered modal, the real store and the development
 * backend, with time under the tests' control. A code is typed and sent, then the clock moves on
 * by polls of five seconds until the modal tells of success or gives up. Failures are put in the
 * backend's way beforehand, and its accounts are changed directly where a test needs a certain
 * plan.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createStore } from '@/app/store';
import { setFirebaseUser, setUserDetails, setUserVerified } from '@/core/user/actions';
import { useFollowPayment } from '@/payment/confirmation/useFollowPayment';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeStorage } from '@/platform/storage/fake';
import { renderUi } from '@/ui/renderUi';
import { seededLogins } from '../../../dev-server/data/accounts';
import { onPlan, plans } from '../../../dev-server/data/plans';
import { connectBackend } from '../../../dev-server/testAdapter';
import { RedeemCodeModal } from './RedeemCodeModal';

const backend = connectBackend();
const onClose = jest.fn();
const onRedeemSuccess = jest.fn();
const { noPlan } = seededLogins;

/**
 * The modal doesn't ask for the plan itself, so the hook that follows payments has to run beside
 * it.
 */
function Client() {
  useFollowPayment();
  return <RedeemCodeModal onClose={onClose} onRedeemSuccess={onRedeemSuccess} />;
}

/**
 * Even with 0 seconds this lets promises and due timers run, and act has React take in the
 * results.
 */
const pass = (seconds = 0) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
/**
 * Each question about the plan is a request for the current user, so counting those counts the
 * polls.
 */
const polls = () => backend.received.requests.filter(({ path }) => path === '/user/current').length;
async function redeem(pin: string) {
  fireEvent.changeText(screen.getByTestId('RedeemPin__CodeInput'), pin);
  fireEvent.press(screen.getByTestId('RedeemPin__RedeemButton'));
  await pass();
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  backend.reset();
  fakeIdentity.reset();
  // Signed in before the store is filled, because the user put into it is read from
  // identity.currentUser().
  fakeIdentity.signIn(noPlan);
  fakeStorage.deviceItems.clear();
  const store = createStore();
  store.dispatch(setFirebaseUser(identity.currentUser() ?? undefined));
  store.dispatch(setUserVerified(true));
  store.dispatch(setUserDetails(noPlan));
  renderUi(
    <Provider store={store}>
      <Client />
    </Provider>,
  );
});
afterEach(() => jest.useRealTimers());

// The first code is one character short and is refused by the form; the others have full length
// and get their refusal from the backend.
test.each([
  ['LANTERN', 'Verification code is too short.'],
  ['USEDCARD', 'This code has already been redeemed'],
  ['OLDCARD1', 'This code has expired or is not valid yet'],
  ['NONSENSE', "This code couldn't be redeemed. Please check it and try again."],
])('%s: "%s"', async (pin, message) => {
  await redeem(pin);
  expect(screen.getByText(message)).toBeTruthy();
  await pass(200);
  // After a refusal nothing is left to wait for, so the count has to stand still for another
  // minute.
  const before = polls();
  await pass(60);
  expect(polls()).toBe(before);
});

test('success is told when the account has its plan', async () => {
  await redeem('LANTERN1');
  // The first question comes right after the code is accepted, and success isn't told yet; the
  // second, five seconds later, finds the plan.
  expect(polls()).toBe(1);
  expect(screen.queryByText('Code redeemed')).toBeNull();
  await pass(5);
  expect(screen.getByText(/^Flame plan has been added/)).toBeTruthy();
  await pass(60);
  // Still two after a minute: polling ends with the confirmation.
  expect(polls()).toBe(2);
  fireEvent.press(screen.getByTestId('RedeemPin__ResultOkButton'));
  expect(onRedeemSuccess).toHaveBeenCalled();
});

// No verdict on the code may be shown in these cases, and the plan must still be found at the next
// poll.
test.each([
  { lostAnswer: true, times: 1 },
  { lostAnswer: true, times: 2 },
  { status: 504, times: 1 },
  { status: 408, times: 1 },
])('a code whose answer was lost is not called wrong or used (%o)', async (failure) => {
  backend.fail('POST /prepaid/pin', failure);
  await redeem('LANTERN1');
  expect(screen.queryByText(/^This code/)).toBeNull();
  await pass(5);
  expect(screen.getByText('Code redeemed')).toBeTruthy();
});

test('a code that the browser has sent twice is not called used', async () => {
  const code = 'gift_card_already_redeemed';
  // The refusal names a used code, yet the account gets its plan below, so the viewer has to read
  // of success.
  backend.fail('POST /prepaid/pin', { status: 409, body: { code }, times: 1 });
  await redeem('LANTERN1');
  Object.assign(backend.state.accounts[noPlan.uid] ?? {}, onPlan(plans.standard, '2027-03-01'));
  await pass(5);
  expect(screen.getByText('Code redeemed')).toBeTruthy();
});

test('a plan whose end is no date can be told of too', async () => {
  backend.fail('POST /prepaid/pin', { status: 200, body: { success: true } });
  await redeem('LANTERN1');
  // "unlimited" can't be parsed as a date, so the message has to do without one.
  Object.assign(backend.state.accounts[noPlan.uid] ?? {}, onPlan(plans.standard, 'unlimited'));
  await pass(5);
  expect(screen.getByText(/^Your plan is ready/)).toBeTruthy();
});

test('only answers count towards giving up', async () => {
  const account = backend.state.accounts[noPlan.uid];
  // As some backends say that there is none.
  Object.assign(account ?? {}, { plan: {} });
  // The code is accepted, but the account keeps its empty plan, so the wait can only end by giving
  // up.
  backend.fail('POST /prepaid/pin', { status: 200, body: { success: true } });
  backend.fail('GET /user/current', { status: 503, times: 4 });
  await redeem('LANTERN1');
  // Polls run at 0, 5 and so on up to 190 seconds, which makes 39. The first 4 fail, so 35 answers
  // have come, one fewer than the 36 of maxCallsCount.
  await pass(38 * 5);
  expect(screen.queryByText('Something went wrong')).toBeNull();
  // The 36th answer is the one that ends the wait.
  await pass(5);
  expect(screen.getByText('Something went wrong')).toBeTruthy();
  expect(account?.plan).toEqual({});
  fireEvent.press(screen.getByTestId('RedeemPin__ResultOkButton'));
  expect(onClose).toHaveBeenCalled();
});
