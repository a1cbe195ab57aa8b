/*
 * Runs purchases through the whole client, from a film or the plans to the result's screen,
 * against fake platform services and a backend whose state the tests can change. A test opens the
 * app with an account, presses buttons by their names, then checks the route, the texts and the
 * requests that the backend received. Two ways to pay are covered: the gateway's window, played by
 * fakeCheckout, and the service's own web page, played by fakeWebView. Time is faked, so polling
 * and countdowns move on as pass is called.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, openApp, pass } from '@/app/renderApp';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { setUserSubscription } from '@/core/user/actions';
import { fakeBackKey } from '@/platform/backKey/fake';
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { checkout } from '@/platform/checkout';
import { fakeCheckout } from '@/platform/checkout/fake';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeLinks } from '@/platform/links/fake';
import { fakeNetwork } from '@/platform/network/fake';
import { fakeProductEvents } from '@/platform/productEvents/fake';
import { fakeWebView } from '@/platform/webView/fake';
import { seededLogins } from '../../dev-server/data/accounts';
import { plans } from '../../dev-server/data/plans';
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

// Registers the hooks that run around the tests below, so it has to stand at the top level and not
// inside a test.
openShop();

test('who buys a plan for a film comes back to it when the backend has confirmed, and can watch', async () => {
  await comeForPlans('noPlan');
  await choose('Year', 'Flame');
  await press('Continue');
  fireEvent.changeText(screen.getByPlaceholderText('Enter promo code'), 'LANTERN20');
  await press('Pay');
  // The card goes straight to the backend while the window is still open, since its path is built
  // from the window's options. Closing the window then tells the client that the customer has
  // authorised the payment.
  await sendCard(cardPath(), GOOD_CARD);
  await closeWindow('authorised');
  expect(requests('/payments/subscription/create')[0]?.body).toMatchObject({ couponCode: 'LANTERN20' });
  expect(route()).toBe('PAYMENT_IN_PROGRESS');

  await pass(6);
  expect(route()).toBe('PAYMENT_SUCCESS');
  // Five more minutes change nothing: the success screen stays until the customer leaves it.
  await pass(300);
  expect(route()).toBe('PAYMENT_SUCCESS');

  await press('Start watching');
  expect(route()).toBe('ASSET');
  expect(button('Watch')).toBeTruthy();
});

test('a payment counts as made only when the account shows it, also within the same plan', async () => {
  // This account has a plan already, so the mere presence of a plan can't serve as proof of the
  // payment.
  await comeForPlans('solo', PREMIUM_FILM);
  await choose('Year', 'Flame');
  await press('Change plan');
  await press('Pay');
  // Kept for later, because the card is sent after the window has closed and the path is read from
  // the open window's options.
  const path = cardPath();
  await closeWindow('authorised');
  // The window said "authorised" but no card has reached the backend, so half a minute of polling
  // must not end in success.
  await pass(30);
  expect(route()).toBe('PAYMENT_IN_PROGRESS');

  await sendCard(path, GOOD_CARD);
  await pass(10);
  expect(route()).toBe('PAYMENT_SUCCESS');
});

test('a payment that nobody confirms in time isn’t called a failure, which would be paid again', async () => {
  await comeForPlans('noPlan');
  await press('Continue');
  await press('Pay');
  await closeWindow('authorised');
  // The clock starts at a full minute. After the 61 seconds below it has run out, yet the screen
  // goes on waiting with its late wording.
  expect(screen.getByText('1:00')).toBeTruthy();
  // Only a lost connection, not the end of the payment.
  act(() => fakeNetwork.goOffline());
  await pass(61);
  act(() => fakeNetwork.goOnline());
  expect(route()).toBe('PAYMENT_IN_PROGRESS');
  expect(screen.getByText('This is taking longer than usual')).toBeTruthy();

  // Now the longer wait behind the visible clock is over as well. The route is the one for
  // failures, but its text must not say that the payment failed, as it may still go through.
  await pass(120);
  expect(route()).toBe('PAYMENT_FAILED');
  expect(screen.queryByText('Payment failed')).toBeNull();
  // Back leads to the film and skips the payment's screens, which would otherwise invite a second
  // purchase.
  await act(async () => void fakeBackKey.press());
  await pass(1);
  expect(route()).toBe('ASSET');
});

test('two presses on Pay buy once', async () => {
  await comeForPlans('noPlan');
  await press('Continue');
  // The button is looked up once and pressed twice with no time in between. The press helper would
  // let a second pass after the first press, and the race would be gone.
  const pay = screen.getByRole('button', { name: 'Pay' });
  fireEvent.press(pay);
  fireEvent.press(pay);
  await pass(1);
  expect(requests('/payments/subscription/create')).toHaveLength(1);
});

test('who was a shop’s customer once can buy a plan', async () => {
  // The steps of comeForPlans are written out here, because the account has to change between
  // opening the app and opening the film.
  const store = await openApp('noPlan');
  Object.assign(backend.state.accounts[seededLogins.noPlan.uid] ?? {}, {
    subscription: { gateway: 'APPLE' },
  });
  // Clears the subscription in the client's store, after the backend's account has got one that
  // names a store as its gateway but brings no plan.
  act(() => void store.dispatch(setUserSubscription(undefined)));
  await openFilm();
  await press('Upgrade to watch');
  await press('Continue');
  await press('Pay');
  expect(fakeCheckout.options()).toBeTruthy();
});

test('nothing is sold to whoever pays a store already', async () => {
  await openApp('solo');
  // Changes the subscription in place after the app has opened, so that the account's existing
  // plan now counts as paid through a store.
  const { subscription } = backend.state.accounts[seededLogins.solo.uid] ?? {};
  Object.assign(subscription ?? {}, { gateway: 'APPLE' });
  act(() => navigate('REGISTER', { screen: 'PLAN_FORM' }));
  await pass(1);
  await press('Change plan');
  await press('Pay');
  expect(fakeDialog.current()?.message).toMatch(/Go to iTunes/);
  act(() => fakeDialog.press('OK'));
  // The dialog alone wouldn't prove it: no order may have reached the backend either.
  expect(requests('/payments/subscription/create')).toEqual([]);
});

test('who has bought a plan in a store meanwhile is sent there, and can watch', async () => {
  await comeForPlans('noPlan');
  await press('Continue');
  // Bought while the summary is open, after the client has let the customer continue. The purchase
  // therefore has to be noticed when Pay is pressed.
  buyElsewhere(plans.premium, plans.premium.prices[0]);
  await press('Pay');
  expect(fakeDialog.current()?.message).toMatch(/Go to Google Play/);
  act(() => fakeDialog.press('OK'));
  await press('Close');
  // Closing the plans leads back to the film, which the plan from the store has unlocked.
  expect(button('Watch')).toBeTruthy();
});

test.each([
  [
    'is refused',
    { status: 409, body: { code: 'gateway/razorpay/subscription_creation_frozen' } },
    /still processing your latest subscription purchase/,
  ],
  ['brings nothing to pay', { status: 200, body: {} }, /There was an error/],
])('an order that %s says so until the next attempt', async (_, answer, reason) => {
  await comeForPlans('noPlan');
  // Fails a single time, so the second attempt below gets a normal answer and shows whether the
  // old message goes away.
  backend.fail('POST /payments/subscription/create', { ...answer, times: 1 });
  await press('Continue');
  await press('Pay');
  expect(screen.getByText(reason)).toBeTruthy();

  await press('Continue');
  await press('Pay');
  // The customer closes the window without paying. That is no error, so no reason is shown, the
  // plans stay open and no purchase is recorded.
  await closeWindow('closed');
  expect(screen.queryByText(reason)).toBeNull();
  expect(route()).toBe('PLAN_FORM');
  expect(fakeProductEvents).toEqual([]);
});

test.each([
  [
    'without the gateway’s key nothing is ordered',
    () => fakeBuildSettings.set({ RAZORPAY_KEY: '' }),
    { orders: 0, source: 'handleRazorpayPayment/createSubscription' },
  ],
  [
    'a window that doesn’t open is told',
    () => jest.spyOn(checkout, 'open').mockRejectedValueOnce(new Error('No window')),
    { orders: 1, source: 'payment/useRazorpayPayment' },
  ],
])('%s, and the next attempt isn’t held up', async (_, spoil, { orders, source }) => {
  // The app is opened before anything is spoilt, and the crash reports are emptied after that, so
  // the single report expected below stems from the purchase.
  await comeForPlans('noPlan');
  fakeCrashReports.reset();
  spoil();
  await press('Continue');
  await press('Pay');
  expect(screen.getByText(/There was an error/)).toBeTruthy();
  // Tells how far the attempt came: a missing key stops it before the backend is asked (0 orders),
  // while a window that fails to open does so after the order was made (1 order).
  expect(requests('/payments/subscription/create')).toHaveLength(orders);
  expect(fakeCrashReports.reports).toMatchObject([{ name: expect.stringMatching(`^${source}/error`) }]);
  // Repairs the first case. In the second the key was there throughout, and the mocked rejection
  // is used up after one call.
  fakeBuildSettings.set({ RAZORPAY_KEY: 'test' });
  await press('Continue');
  await press('Pay');
  expect(fakeCheckout.options()?.key).toBe('test');
});

describe('the gateway’s window', () => {
  // Leaves the gateway's window open at the start of both tests, with an order made and nothing
  // paid yet.
  beforeEach(async () => {
    await comeForPlans('noPlan');
    await press('Continue');
    await press('Pay');
  });

  test('keeps a link waiting until the payment is over', async () => {
    act(() => fakeLinks.receive('http://localhost:8080/movie/any/tidewrack'));
    await pass(1);
    // The link has arrived, but following it now would take the customer away from under the open
    // window.
    expect(route()).toBe('PLAN_FORM');
    await closeWindow('authorised');
    expect(route()).toBe('PAYMENT_IN_PROGRESS');
    // With the payment's screen left, the film from the link is what comes to the front.
    await goBack();
    expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ assetId: 'tidewrack' });
  });

  test('closes when its account signs out in another window', async () => {
    // Signing in anonymously replaces the paying account. The window belongs to that account's
    // order, so its options must be gone.
    act(() => fakeIdentity.signIn({ provider: 'anonymous' }));
    await pass(1);
    expect(fakeCheckout.options()).toBeUndefined();
  });
});

describe('on the service’s own web page', () => {
  // The yearly Beacon plan is paid on the web page, unlike the yearly Flame plan above, which
  // opens the gateway's window. The text at the end proves that the summary is showing.
  const openSummary = async () => {
    await comeForPlans('noPlan');
    await choose('Year', 'Beacon');
    await press('Continue');
    expect(screen.getByText('Billed yearly')).toBeTruthy();
  };
  // Returns the page's address, from which the tests build the addresses that the page would move
  // on to, such as its path followed by /success.
  const openPage = async () => {
    await openSummary();
    await press('Pay');
    return new URL(fakeWebView.current()?.url ?? '');
  };
  const goTo = async (url: string) => {
    act(() => fakeWebView.goTo(url));
    await pass();
  };

  test('a page that says "success" is checked with the backend', async () => {
    const { origin, pathname, searchParams } = await openPage();
    expect(searchParams.get('billingEmail')).toBe('free@example.com');
    // A bank's page on another origin is a normal step of paying, so it must not end the checkout.
    await goTo('https://bank.example/login');
    expect(route()).toBe('ATTRIBUTED_CHECKOUT');
    // The address alone proves nothing. Without a card at the backend the client keeps waiting,
    // and no purchase is recorded.
    await goTo(`${origin}${pathname}/success?from=/shop`);
    await pass(10);
    expect(route()).toBe('PAYMENT_IN_PROGRESS');
    expect(fakeProductEvents).toEqual([]);

    // The page's own path is also where this order takes its card, so no checkout options are
    // needed here.
    await sendCard(pathname, GOOD_CARD);
    await pass(10);
    expect(route()).toBe('PAYMENT_SUCCESS');
    // Recorded once, with the price of the yearly plan, and not before the backend has confirmed.
    expect(fakeProductEvents).toMatchObject([{ params: { items: [{ price: 13900 }] } }]);
  });

  test('what was bought while the summary was open isn’t bought again', async () => {
    await openSummary();
    // The backend knows of this plan and the open summary doesn't. Pay has to find out and show
    // the notice instead of starting a checkout.
    buyElsewhere(plans.premium, plans.premium.prices[2]);
    await press('Pay');
    await readNotice('Beacon', 'Change plan');
    expect(route()).toBe('PLAN_FORM');
    expect(requests('/payments/attributed-checkout')).toEqual([]);
  });

  test('an order without an address to pay at has failed', async () => {
    await openSummary();
    // The answer counts as successful by its status but has no link in it, so there is no page to
    // open and the summary stays.
    backend.fail('POST /payments/attributed-checkout', { status: 200, body: {} });
    await press('Pay');
    expect(fakeDialog.current()?.title).toBe('Payment error');
    act(() => fakeDialog.press('OK'));
    expect(route()).toBe('PAYMENT_SUMMARY');
  });

  test.each([
    ['failed', 'PAYMENT_FAILED'],
    ['login', 'PLAN_FORM'],
  ])('"%s" leads to %s', async (end, screenName) => {
    const { origin, pathname } = await openPage();
    // The last part of the path decides: "failed" opens the failure screen, "login" returns to the
    // plans.
    await goTo(`${origin}${pathname}/${end}`);
    expect(route()).toBe(screenName);
  });

  test('who has to sign in again may have paid before', async () => {
    const { origin, pathname } = await openPage();
    await goTo(`${origin}${pathname}/login`);
    // The first checkout was cut short by the sign-in and its outcome is unknown. A second
    // purchase therefore asks first, so that nobody pays twice unawares.
    await press('Continue');
    await press('Pay');
    expect(fakeDialog.current()?.title).toBe('Your payment is not finished');
    act(() => fakeDialog.press('Cancel'));
  });

  test('the back key asks before it leaves the payment, and so does the next purchase', async () => {
    await openPage();
    act(() => void fakeBackKey.press());
    // "No" keeps the page open. The second press of the back key shows that the question is asked
    // again.
    await act(async () => fakeDialog.press('No'));
    expect(route()).toBe('ATTRIBUTED_CHECKOUT');
    act(() => void fakeBackKey.press());
    await act(async () => fakeDialog.press('Yes'));
    expect(route()).toBe('PLAN_FORM');
    // Leaving the page doesn't settle its payment, so the next purchase is met with a question as
    // well.
    await press('Continue');
    await press('Pay');
    expect(fakeDialog.current()?.title).toBe('Your payment is not finished');
    act(() => fakeDialog.press('Cancel'));
  });
});

test('an anonymous viewer signs in before anything is bought, and then finds the plans again', async () => {
  await openApp();
  act(() => navigate('REGISTER', { screen: 'PLAN_FORM' }));
  await pass(1);
  // Nobody has signed in, so the heading about the viewer's interests must be absent.
  expect(screen.queryByText(/^Your interests/)).toBeNull();
  await press('Continue');
  await press('Pay');
  expect(route()).toBe('LOGIN');
  expect(requests('/payments/subscription/create')).toEqual([]);

  // Signing in brings the viewer back to the plans without another navigation, and closing them
  // leads to a page, since no film was open before.
  act(() => fakeIdentity.signIn({ ...seededLogins.noPlan, claims: { userVerified: true } }));
  await pass(2);
  expect(route()).toBe('PLAN_FORM');
  await press('Close');
  expect(route()).toBe('PAGE');
});

test('an anonymous viewer signs in before a code is redeemed', async () => {
  await openApp();
  act(() => navigate('REGISTER', { screen: 'PLAN_FORM' }));
  await pass(1);
  await press('Redeem code');
  // Unlike a purchase, which asks at Pay, redeeming asks for the sign-in as soon as its button is
  // pressed.
  expect(route()).toBe('LOGIN');
});
