/*
 * Plays purchases against a fake backend, gateway, dialog and storage, and checks that nobody pays
 * twice for a plan without being asked. The tests bring an account to the plan form, press on to
 * the payment and change something behind the app's back: a late answer, another window, another
 * device, a restart. What counts afterwards is the dialog in front, the orders that reached the
 * backend and whether a checkout is open. Delays are in milliseconds while pass counts seconds, so
 * the two have to fit together.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, pass, startApp } from '@/app/renderApp';
import { createStore } from '@/app/store';
import { showFailure } from '@/core/errors/showAlert';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { fetchUserDetails, setFirebaseUser, setUserSubscription } from '@/core/user/actions';
import { fakeCheckout } from '@/platform/checkout/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeLinks } from '@/platform/links/fake';
import { fakeProductEvents } from '@/platform/productEvents/fake';
import { fakeStorage } from '@/platform/storage/fake';
import { seededLogins } from '../../dev-server/data/accounts';
import { onPlan, plans, subscribedTo } from '../../dev-server/data/plans';
import { checkPayments } from './confirmation/checkPayments';
import { beginPayment, setPaymentStage } from './confirmation/keepPayment';
import { setPayment } from './confirmation/paymentReducer';
import {
  button,
  buyElsewhere,
  cardPath,
  choose,
  closeWindow,
  comeForPlans,
  GOOD_CARD,
  goBack,
  openFilm,
  openShop,
  PREMIUM_FILM,
  press,
  readNotice,
  requests,
  route,
  sendCard,
} from './renderForCustomer';

openShop();

const DAY = 24 * 60 * 60 * 1000;

/** As after a late return. */
async function renewAccount({ dispatch }: ReturnType<typeof createStore>) {
  // Fetches the account by hand, as nothing else in the test would at this moment, and gives the
  // answer a second to reach the store.
  act(() => void dispatch(fetchUserDetails.request({ userUid: seededLogins.noPlan.uid })));
  await pass(1);
}

describe('a payment whose screen was left', () => {
  let path: string;
  // Leaves one order whose window was closed as authorised, though no card has been sent yet. The
  // path is taken while the window is open, because the tests send the card later, when the window
  // has gone; that is what brings the plan.
  beforeEach(async () => {
    await comeForPlans('noPlan');
    await press('Continue');
    await press('Pay');
    path = cardPath();
    await closeWindow('authorised');
  });

  test('is not made again unasked, and its plan reaches the open screens', async () => {
    await goBack();
    expect(route()).toBe('PLAN_FORM');
    await press('Continue');
    await press('Pay');
    expect(fakeDialog.current()?.title).toBe('We are processing your payment');
    // Cancelling has to leave the count at one, the order from the setup.
    act(() => fakeDialog.press('Cancel'));
    expect(requests('/payments/subscription/create')).toHaveLength(1);

    // The summary is open when the card goes through. It has to lose its Pay button, the form has
    // to mark the plan and the film has to offer Watch, without a reload by the viewer.
    await press('Continue');
    await sendCard(path, GOOD_CARD);
    await pass(10);
    expect(button('Pay')).toBeNull();
    expect(screen.getByText('Current plan')).toBeTruthy();
    await press('Close');
    expect(button('Watch')).toBeTruthy();
  });

  test('is not made again when its plan comes while the viewer is asked', async () => {
    await goBack();
    await press('Continue');
    await press('Pay');
    await sendCard(path, GOOD_CARD);
    await pass(10);
    // The question was put before the plan came, so this Pay answers something out of date. The
    // app has to look once more and tell of Spark instead of making a second order.
    await act(async () => fakeDialog.press('Pay'));
    await pass(1);
    await readNotice('Spark', 'Start watching');
    expect(button('Watch')).toBeTruthy();
    expect(requests('/payments/subscription/create')).toHaveLength(1);
  });

  test('is asked about after a restart too, but not for another account', async () => {
    // The payment is kept for the account that made it. The partner login on the same device gets
    // no plan from it, while noPlan gets its plan after the next restart.
    screen.unmount();
    await startApp('partner');
    expect(screen.queryByText('Current plan')).toBeNull();
    screen.unmount();
    await startApp('noPlan');
    await openFilm();
    expect(button('Upgrade to watch')).toBeTruthy();
    await sendCard(path, GOOD_CARD);
    await pass(10);
    expect(button('Watch')).toBeTruthy();
    // Once the plan has come, nothing under a key that begins with payments may stay on the
    // device, or a later start would find a payment that is already settled.
    expect([...fakeStorage.deviceItems.keys()].filter((key) => key.startsWith('payments'))).toEqual([]);
  });

  test('is not made again unasked after a sign-out', async () => {
    act(() => navigate('MORE_TAB'));
    await pass(1);
    await press('Account');
    await press('Sign out');
    await pass(5);
    // The same account comes back, so its unsettled payment has to be found again and hold the
    // sale back.
    act(() => fakeIdentity.signIn({ ...seededLogins.noPlan, claims: { userVerified: true } }));
    await pass(2);
    await openFilm();
    await press('Upgrade to watch');
    await press('Continue');
    await press('Pay');
    expect(fakeDialog.current()?.title).toBe('We are processing your payment');
    act(() => fakeDialog.press('Cancel'));
  });

  test('keeps a link waiting while it is in front', async () => {
    // The link arrives while the progress screen is in front and must not push it away. It is
    // followed when the viewer goes back, which the assetId of the new route shows.
    act(() => fakeLinks.receive('http://localhost:8080/movie/any/tidewrack'));
    await pass(1);
    expect(route()).toBe('PAYMENT_IN_PROGRESS');
    await goBack();
    expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ assetId: 'tidewrack' });
  });
});

test('a payment from another window is asked about before a sale, and its purchase reported once', async () => {
  const store = await comeForPlans('noPlan');
  // A second store stands for another window of the same account. Only this store is told of the
  // payment, yet the first one has to learn of it before it sells.
  const otherWindow = createStore();
  otherWindow.dispatch(setFirebaseUser(store.getState().user.firebaseUser));
  const attributedCheckoutContextId = 'somewhere-else';
  const payment = { attributedCheckoutContextId, planUuid: '1', planName: 'Flame', price: 899 };
  setPaymentStage(otherWindow, beginPayment(otherWindow, payment), 'made');
  const status = { checkoutFinished: false, checkoutSuccess: false };
  // Two looks at the checkout find it unfinished, which keeps the payment open long enough for the
  // question to be put. The success set further down is for the looks after that.
  backend.fail('GET /payments/attributed-checkout', { status: 200, body: status, times: 2 });
  await press('Continue');
  await press('Pay');
  expect(fakeDialog.current()?.title).toBe('We are processing your payment');
  act(() => fakeDialog.press('Cancel'));

  const success = { checkoutFinished: true, checkoutSuccess: true };
  backend.fail('GET /payments/attributed-checkout', { status: 200, body: success });
  // The other window finds the success, and the first store has to show the payment as confirmed
  // too. One product event for both windows proves that they don't each report the purchase.
  await act(async () => void checkPayments(otherWindow));
  await pass(10);
  expect(store.getState().payment).toMatchObject([{ stage: 'confirmed' }]);
  expect(fakeProductEvents).toHaveLength(1);
});

// Without a slowCall the other payment is made while the first question is still on the screen.
// With one, the viewer has already pressed Pay, and the payment is made while the named call is on
// its way.
test.each([
  ['the viewer is asked', undefined],
  ['the backend says who bills the account', 'GET /payments/subscription'],
  ['an order is made', 'POST /payments/subscription/create'],
])('a payment that another window makes while %s is asked about too', async (_, slowCall) => {
  const store = await comeForPlans('noPlan');
  const otherWindow = createStore();
  otherWindow.dispatch(setFirebaseUser(store.getState().user.firebaseUser));
  // Begun but not yet made, so the first question speaks of a payment that is not finished. The
  // change to made further down is what calls for the second question, with another title.
  const payment = beginPayment(otherWindow, { newPlanId: 'another' });
  await press('Continue');
  await press('Pay');
  expect(fakeDialog.current()?.title).toBe('Your payment is not finished');
  if (slowCall) {
    backend.fail(slowCall, { delay: 2000, times: 1 });
    await act(async () => fakeDialog.press('Pay'));
    await pass(1);
  }
  // With a slow call, one of its two seconds has gone by now. The two seconds passed next bring
  // its answer, and no checkout may open on it, because the viewer agreed to pay before this
  // payment was made.
  setPaymentStage(otherWindow, payment, 'made');
  if (!slowCall) await act(async () => fakeDialog.press('Pay'));
  await pass(2);
  expect(fakeCheckout.options()).toBeUndefined();
  expect(fakeDialog.current()?.title).toBe('We are processing your payment');
  // The question holds the sale back but doesn't forbid it: a second Pay, given with the new facts
  // in view, opens the checkout.
  await act(async () => fakeDialog.press('Pay'));
  await pass(1);
  expect(fakeCheckout.options()).toBeTruthy();
});

test('an order whose answer comes after another window’s payment lets nobody pay again', async () => {
  const store = await comeForPlans('noPlan');
  // The answer comes after five seconds. The other window begins its payment before that, so at
  // six seconds the order exists, but its checkout has to stay shut behind the question.
  backend.fail('POST /payments/subscription/create', { delay: 5000, times: 1 });
  await press('Continue');
  await press('Pay');
  const otherWindow = createStore();
  otherWindow.dispatch(setFirebaseUser(store.getState().user.firebaseUser));
  beginPayment(otherWindow, { newPlanId: 'another' });
  await pass(6);
  expect(fakeCheckout.options()).toBeUndefined();
  expect(fakeDialog.current()?.title).toBe('Your payment is not finished');
  act(() => fakeDialog.press('Cancel'));
});

describe('while an order is on its way', () => {
  // The third price is the one that the form orders under Year, as the priceId checks below
  // confirm.
  const [, , yearly] = plans.standard.prices;

  /** What the backend says of the account by the time that the order is made. */
  async function order(login: 'noPlan' | 'solo', film: string, changes: object) {
    await comeForPlans(login, film);
    await choose('Year', 'Flame');
    backend.fail('POST /payments/subscription/create', { delay: 2000, times: 1 });
    await payForYear();
    // Changed only after the order was sent and before its two seconds are over. Done any earlier,
    // the change could be read before the order, and the test would no longer cover an answer that
    // meets a changed account.
    Object.assign(backend.state.accounts[seededLogins[login].uid] ?? {}, changes);
    await pass(2);
  }
  async function payForYear() {
    // The button has either name, depending on whether the account has a plan at that moment.
    fireEvent.press(screen.getByRole('button', { name: /^(Continue|Change plan)$/ }));
    await press('Pay');
  }

  test.each([
    ['no plan', 'noPlan', 'gravel-saints'],
    ['the same plan for a month', 'solo', PREMIUM_FILM],
  ] as const)(
    'the backend may call it the subscription: who has %s can pay, also at a second attempt',
    async (_, login, film) => {
      // The backend names the ordered price as the subscription although nobody has paid. After
      // the closed window the app must not take that for a purchase: the second attempt orders the
      // same price again, which makes two equal orders.
      await order(login, film, { subscription: subscribedTo(plans.standard, yearly, '') });
      await closeWindow('closed');
      await payForYear();
      expect(fakeCheckout.options()?.description).toBe('Flame');
      const orders = requests('/payments/subscription/create').map(({ body }) => body);
      expect(orders).toMatchObject([{ priceId: yearly?.uuid }, { priceId: yearly?.uuid }]);
    },
  );

  // In each row the viewer goes away without having seen an answer to the order: it is still two
  // seconds off, it was lost, or it was lost and the app was restarted as well.
  test.each([
    ['leaves', { delay: 2000 }, () => press('Close')],
    ['gets no answer', { lostAnswer: true }, () => press('Close')],
    [
      'starts the app again',
      { lostAnswer: true },
      async () => {
        screen.unmount();
        await startApp('noPlan');
        await openFilm();
      },
    ],
  ])('who %s has no plan, whatever the backend calls the subscription', async (_, failure, leave) => {
    await comeForPlans('noPlan');
    await choose('Year', 'Flame');
    backend.fail('POST /payments/subscription/create', { ...failure, times: 1 });
    await payForYear();
    const subscription = subscribedTo(plans.standard, yearly, '');
    // Counted from each answer. An order that the app knows as unpaid by its date isn't asked about.
    Object.defineProperty(subscription, 'nextPaymentDate', {
      enumerable: true,
      // A getter, so the date lies one millisecond ahead of whatever moment it is read at. A
      // property newly defined this way has to be marked as enumerable, or JSON would leave it
      // out.
      get: () => new Date(Date.now() + 1).toISOString(),
    });
    Object.assign(backend.state.accounts[seededLogins.noPlan.uid] ?? {}, { subscription });
    await leave();
    await pass(2);
    await press('Upgrade to watch');
    await choose('Year', 'Flame');
    await payForYear();
    // The subscription that the backend names doesn't pass for a plan. The order is treated as a
    // payment without an end, and the viewer may still pay after the question.
    expect(fakeDialog.current()?.title).toBe('Your payment is not finished');
    await act(async () => fakeDialog.press('Pay'));
    await pass(1);
    expect(fakeCheckout.options()?.description).toBe('Flame');
  });

  test('once it is paid, it isn’t sold again unasked before its plan has come', async () => {
    await order('noPlan', 'gravel-saints', { subscription: subscribedTo(plans.standard, yearly, '') });
    // The difference from the closed windows above: an authorised payment may still bring its
    // plan, so the next sale has to ask although the account shows none yet.
    await closeWindow('authorised');
    await goBack();
    await payForYear();
    expect(fakeDialog.current()?.title).toBe('We are processing your payment');
    act(() => fakeDialog.press('Cancel'));
  });

  test('a closed window lets nobody pay again for what another device has bought since', async () => {
    await order('solo', PREMIUM_FILM, {});
    await closeWindow('closed');
    // Bought after the window was closed, so what the app read during the first order no longer
    // holds. The second attempt has to read the account again and tell of Flame instead of opening
    // a checkout.
    const subscription = subscribedTo(plans.standard, yearly, '2029-01-01');
    Object.assign(backend.state.accounts[seededLogins.solo.uid] ?? {}, { subscription });
    await payForYear();
    expect(fakeCheckout.options()).toBeUndefined();
    await readNotice('Flame', 'Change plan');
  });

  test('a year of the same plan that was bought on another device isn’t bought again', async () => {
    const until = '2029-01-01';
    const subscription = subscribedTo(plans.standard, yearly, until);
    // The account had this plan by the month, so its name alone shows no change. The yearly
    // subscription and the new end of the plan have to be enough to keep the checkout shut when
    // the order is answered.
    await order('solo', PREMIUM_FILM, { ...onPlan(plans.standard, until), subscription });
    expect(fakeCheckout.options()).toBeUndefined();
    await readNotice('Flame', 'Change plan');
  });
});

test('a first attempt whose answer comes late leaves the second one alone', async () => {
  await comeForPlans('noPlan');
  // Slows the first order alone. The second attempt has its checkout open when the late answer
  // comes, within the six seconds passed below; if that answer took over, the payment wouldn't end
  // in PAYMENT_SUCCESS.
  backend.fail('POST /payments/subscription/create', { delay: 5000, times: 1 });
  await press('Continue');
  await press('Pay');
  await press('Close');
  await press('Upgrade to watch');
  await press('Continue');
  await press('Pay');
  const path = cardPath();
  await pass(6);
  await closeWindow('authorised');
  await sendCard(path, GOOD_CARD);
  await pass(10);
  expect(route()).toBe('PAYMENT_SUCCESS');
});

describe('a gift card whose window was closed', () => {
  // Redeems a code and closes its window after one second, too early for the plan to have come.
  // From here on the gift card counts as a payment that is still being processed.
  beforeEach(async () => {
    await comeForPlans('noPlan');
    await press('Redeem code');
    fireEvent.changeText(screen.getByTestId('RedeemPin__CodeInput'), 'LANTERN1');
    fireEvent.press(screen.getByTestId('RedeemPin__RedeemButton'));
    await pass(1);
    fireEvent.press(screen.getByTestId('RedeemPin__CloseIcon'));
    await pass();
  });

  test('is asked about before a plan is sold', async () => {
    await press('Continue');
    await press('Pay');
    expect(fakeDialog.current()?.title).toBe('We are processing your payment');
    act(() => fakeDialog.press('Cancel'));
  });

  test('has brought its plan when another is to be paid', async () => {
    // Ten seconds are enough for the plan of the gift card, which turns Continue into Change plan.
    // Pay then tells of Flame, and no order is made at all.
    await pass(10);
    await press('Change plan');
    await press('Pay');
    await readNotice('Flame', 'Start watching');
    expect(button('Watch')).toBeTruthy();
    expect(requests('/payments/subscription/create')).toEqual([]);
  });
});

test.each([
  [
    'a restart',
    async () => {
      screen.unmount();
      await startApp('noPlan');
      await openFilm();
      await press('Upgrade to watch');
    },
  ],
  ['who closed the window before the gateway had answered', () => closeWindow('left')],
])('a payment interrupted by %s is asked about once', async (_, interrupt) => {
  await comeForPlans('noPlan');
  await press('Continue');
  await press('Pay');
  await interrupt();
  await press('Continue');
  await press('Pay');
  // Neither interruption tells whether the card was charged, so the title says unfinished rather
  // than processing.
  expect(fakeDialog.current()?.title).toBe('Your payment is not finished');
  await act(async () => fakeDialog.press('Pay'));
  await pass(1);
  // Here the viewer closes the window on purpose, which settles the payment as given up. The next
  // sale therefore opens its checkout without a question.
  await closeWindow('closed');
  await press('Continue');
  await press('Pay');
  expect(fakeCheckout.options()).toBeTruthy();
});

test.each([
  ['which plan the account has', 'GET /user/current'],
  ['who bills it', 'GET /payments/subscription'],
])('nothing is sold while nobody can tell %s', async (_, call) => {
  const store = await comeForPlans('noPlan');
  backend.fail(call, { status: 503 });
  // Empties what the store holds of the subscription, so that the sale can't rest on an answer
  // from before the failure. Not knowing has to stop it before an order is made.
  act(() => void store.dispatch(setUserSubscription(undefined)));
  await pass(1);
  await press('Continue');
  await press('Pay');
  expect(fakeDialog.current()?.title).toBe('Payment error');
  act(() => fakeDialog.press('OK'));
  expect(requests('/payments/subscription/create')).toEqual([]);
});

test('what was bought in another window isn’t bought again', async () => {
  await comeForPlans('noPlan');
  await press('Continue');
  // Bought when the summary is already open, so the screen still offers Pay for an account that
  // has changed. Pay has to find that out before it orders.
  buyElsewhere(plans.withAds, plans.withAds.prices[0]);
  // As from the way back, which asks whether to leave.
  act(showFailure);
  await press('Pay');
  await readNotice('Spark', 'Change plan');
  act(() => fakeDialog.press('OK'));
  expect(requests('/payments/subscription/create')).toEqual([]);
});

test.each([
  [
    'the purchase that was given up',
    async () => {
      await press('Change plan');
      await press('Pay');
      await closeWindow('closed');
    },
  ],
  [
    'the code that was refused',
    async () => {
      await press('Redeem code');
      fireEvent.changeText(screen.getByTestId('RedeemPin__CodeInput'), 'MISTYPED');
      fireEvent.press(screen.getByTestId('RedeemPin__RedeemButton'));
      await pass(1);
      fireEvent.press(screen.getByTestId('RedeemPin__CloseIcon'));
      await pass();
    },
  ],
])('a renewal isn’t taken for %s before it', async (_, tryFirst) => {
  await comeForPlans('solo', PREMIUM_FILM);
  await choose('Year', 'Flame');
  await tryFirst();
  // Only the end of the plan moves, as in a renewal. The attempt before it is over and brought
  // nothing, so the later end must not be credited to it, and the checkout has to open.
  Object.assign(backend.state.accounts[seededLogins.solo.uid]?.plan ?? {}, { expireAt: '2029-01-01' });
  await press('Change plan');
  await press('Pay');
  expect(fakeCheckout.options()).toBeTruthy();
  expect(route()).toBe('PLAN_FORM');
});

test('what is left of a plan that has ended isn’t taken for a new plan', async () => {
  const store = await comeForPlans('solo', PREMIUM_FILM);
  const { uid } = seededLogins.solo;
  // An empty plan object stays behind. Together with the confirmed payment put into the store
  // below, it could look like a plan that the payment has brought; the open checkout shows that it
  // doesn't.
  Object.assign(backend.state.accounts[uid] ?? {}, { plan: {}, subscription: undefined });
  const payment = { account: uid, begunAt: 0, purchase: {}, stage: 'confirmed', answers: 1 } as const;
  act(() => void store.dispatch(setPayment(payment)));
  await press('Change plan');
  await press('Pay');
  expect(fakeCheckout.options()).toBeTruthy();
});

test('a plan that has come since is named when another is to be paid, and doesn’t pass for it', async () => {
  await comeForPlans('noPlan');
  await choose('Year', 'Flame');
  await press('Continue');
  await press('Pay');
  const path = cardPath();
  await closeWindow('authorised');
  await goBack();
  await sendCard(path, GOOD_CARD);
  await pass(10);

  // Flame has come from the first payment, but Beacon is wanted now. The first Pay only tells of
  // Flame and stays on the form; the second one orders Beacon, which makes two orders in all.
  await choose('Month', 'Beacon');
  await press('Change plan');
  await press('Pay');
  await readNotice('Flame', 'Change plan');
  expect(route()).toBe('PLAN_FORM');
  await press('Change plan');
  await press('Pay');
  expect(requests('/payments/subscription/create')).toHaveLength(2);
});

test.each([
  ['the next sale', () => {}],
  ['a look at the payment', () => pass(10)],
  ['a renewal of the account', renewAccount],
])('a plan that comes days after its payment is told, though %s finds it', async (_, find) => {
  const store = await comeForPlans('noPlan');
  await press('Continue');
  await press('Pay');
  await closeWindow('authorised');
  await goBack();
  // Moves the clock by two days, or 172,800,000 milliseconds, without running the timers in
  // between, so no look at the payment happens on the way.
  jest.setSystemTime(Date.now() + 2 * DAY);
  buyElsewhere(plans.withAds, plans.withAds.prices[0]);
  // Whichever step learns of Spark first must not use up the news: the viewer still has to be told
  // at the next sale.
  await find(store);
  await choose('Month', 'Beacon');
  fireEvent.press(screen.getByRole('button', { name: /^(Continue|Change plan)$/ }));
  await press('Pay');
  await readNotice('Spark', 'Start watching');
  expect(requests('/payments/subscription/create')).toHaveLength(1);
});

test('what another device has bought is told, though the account is renewed during the sale', async () => {
  const store = await comeForPlans('noPlan');
  await choose('Month', 'Beacon');
  await press('Continue');
  buyElsewhere(plans.withAds, plans.withAds.prices[0]);
  // Holds the sale for three seconds, and the account is renewed within them. The store then knows
  // Spark before the sale goes on, so comparing with the store at that point would show nothing
  // new.
  backend.fail('GET /payments/subscription', { delay: 3000, times: 1 });
  await press('Pay');
  await renewAccount(store);
  await pass(3);
  await readNotice('Spark', 'Change plan');
  expect(requests('/payments/subscription/create')).toEqual([]);
});

test('a plan that comes while the gateway’s window is open stays, however the window is closed', async () => {
  await comeForPlans('noPlan');
  await press('Continue');
  await press('Pay');
  // The plan comes while the window is still open. Closing it as closed gives up a purchase in
  // other tests, but here it must not undo the plan or hide the news of it.
  await sendCard(cardPath(), GOOD_CARD);
  await pass(10);
  await closeWindow('closed');
  await press('Change plan');
  await press('Pay');
  await readNotice('Spark', 'Start watching');
  expect(button('Watch')).toBeTruthy();
});

// Three ways to say that there is nothing. They have to count as an answer, unlike the 503 further
// up, which leaves the matter unknown and stops the sale.
test.each([{ status: 404 }, { status: 204 }, { status: 200, body: {} }])(
  'who has no subscription and is offered none can buy one, however the backend says so (%o)',
  async (answer) => {
    const store = await comeForPlans('noPlan');
    backend.fail('GET /payments/subscription', answer);
    backend.fail('GET /payments/offer', answer);
    act(() => void store.dispatch(setUserSubscription(undefined)));
    await pass(1);
    await press('Continue');
    await press('Pay');
    expect(fakeCheckout.options()).toBeTruthy();
  },
);
