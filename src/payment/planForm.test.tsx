/*
 * Checks that the plan form and the order summary keep up with what the backend sells and what the
 * account has. The tests replace an answer of the backend, let the app ask for it by opening a
 * screen, by a trip to the background or by a regained connection, and then look at what is still
 * offered.
 */
import { act, screen } from '@testing-library/react-native';
import { backend, openApp, pass } from '@/app/renderApp';
import { navigate } from '@/core/navigation/navigationRef';
import { fakeAppState } from '@/platform/appState/fake';
import { fakeNetwork } from '@/platform/network/fake';
import { plansOf } from '../../dev-server/data/plans';
import { button, choose, comeForPlans, openShop, press } from './renderForCustomer';

openShop();

test('the plans know by themselves which one the account has', async () => {
  await openApp('solo');
  act(() => navigate('REGISTER', { screen: 'PLAN_FORM' }));
  await pass(1);
  expect(screen.getByText('Current plan')).toBeTruthy();
});

test('an order summary closes when its plan is no longer sold', async () => {
  await comeForPlans('noPlan');
  await press('Continue');
  expect(button('Pay')).toBeTruthy();
  // Leaves out the first plan, the one that the summary is open for. Coming back to the front
  // reads the plans again, and the viewer lands on the form.
  const [, ...others] = plansOf(['RAZORPAY', 'PAYU'], 'en');
  backend.fail('GET /payments/plan/v2', { status: 200, body: others });
  act(() => fakeAppState.set('background'));
  act(() => fakeAppState.set('active'));
  await pass(1);
  expect(button('Pay')).toBeNull();
  expect(button('Continue')).toBeTruthy();
});

test('interests that suit no plan leave a way to all plans', async () => {
  await openApp('solo');
  // Gives each plan one interest that the account doesn't share, so its own choice would leave the
  // form empty.
  const others = plansOf(['RAZORPAY', 'PAYU'], 'en').map((plan) => ({ ...plan, interests: ['sport'] }));
  backend.fail('GET /payments/plan/v2', { status: 200, body: others });
  act(() => navigate('PLANS'));
  await pass(1);
  expect(screen.getByText('Change')).toBeTruthy();
  act(() => navigate('REGISTER', { screen: 'PLAN_FORM' }));
  await pass(1);
  await press('Show all plans');
  expect(button('Change plan')).toBeTruthy();
});

test('an odd plan and an odd price cost only themselves', async () => {
  await openApp('noPlan');
  const [odd, other] = plansOf(['RAZORPAY', 'PAYU'], 'en');
  const [price, ...prices] = other?.prices ?? [];
  // The first plan has an object where a list of prices belongs and disappears whole. The second
  // has one price with a number as its interval, and stays with the others.
  const body = [
    { ...odd, prices: { monthly: 990 } },
    { ...other, prices: [{ ...price, interval: 7 }, ...prices] },
  ];
  backend.fail('GET /payments/plan/v2', { status: 200, body });
  act(() => navigate('REGISTER', { screen: 'PLAN_FORM' }));
  await pass(1);
  expect(screen.queryByText(odd?.name ?? '')).toBeNull();
  expect(screen.getAllByText(other?.name ?? '')).toBeTruthy();
});

test.each([200, 503])(
  'a look into another app, for a promo code, leaves the choice as it is (%i)',
  async (status) => {
    await comeForPlans('noPlan');
    await choose('Year', 'Flame');
    await press('Continue');
    // At 200 the plans are read anew, at 503 that fails; the yearly price has to survive both.
    if (status !== 200) backend.fail('GET /payments/plan/v2', { status });
    act(() => fakeAppState.set('background'));
    act(() => fakeAppState.set('active'));
    await pass(1);
    expect(screen.getAllByText(/^89.90 GBP/)).toBeTruthy();
    expect(button('Pay')).toBeTruthy();
  },
);

test('plans that were opened without a connection come with it', async () => {
  await openApp('noPlan');
  backend.fail('GET /payments/plan/v2', { noAnswer: true, times: 1 });
  act(() => fakeNetwork.goOffline());
  act(() => navigate('REGISTER', { screen: 'PLAN_FORM' }));
  await pass(5);
  expect(button('Continue')).toBeNull();
  act(() => fakeNetwork.goOnline());
  await pass(1);
  expect(button('Continue')).toBeTruthy();
});

test('gift cards are offered once the service has told that it takes them', async () => {
  await openApp('noPlan');
  // Three failures leave the button out even after a minute. The return to the front asks again.
  backend.fail('GET /prepaid/settings', { status: 503, times: 3 });
  act(() => navigate('REGISTER', { screen: 'PLAN_FORM' }));
  await pass(60);
  expect(button('Continue')).toBeTruthy();
  expect(button('Redeem code')).toBeNull();
  act(() => fakeAppState.set('background'));
  act(() => fakeAppState.set('active'));
  // Checked before time passes: the plans must not vanish while the answer is awaited.
  expect(button('Continue')).toBeTruthy();
  await pass(1);
  expect(button('Redeem code')).toBeTruthy();
});
