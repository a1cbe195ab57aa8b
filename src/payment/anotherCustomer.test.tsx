/*
 * Checks that what one customer has begun isn't carried on for another who signs in before the
 * backend has answered. Each test holds back one answer, changes the login meanwhile and then
 * looks at the requests that were sent.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, pass } from '@/app/renderApp';
import { fakeIdentity } from '@/platform/identity/fake';
import { seededLogins } from '../../dev-server/data/accounts';
import { comeForPlans, openShop, press, requests } from './renderForCustomer';

openShop();

async function signInElse() {
  act(() => fakeIdentity.signIn({ ...seededLogins.partner, claims: { userVerified: true } }));
  await pass(60);
}

// The expected list also fixes the number of requests: a second one would fail the test, whoever's
// uid it bore.
test('a gift card without an answer isn’t sent again for whoever has signed in since', async () => {
  await comeForPlans('noPlan');
  await press('Redeem code');
  backend.fail('POST /prepaid/pin', { delay: 40_000, times: 1 });
  fireEvent.changeText(screen.getByTestId('RedeemPin__CodeInput'), 'LANTERN1');
  fireEvent.press(screen.getByTestId('RedeemPin__RedeemButton'));
  await pass(1);
  await signInElse();
  expect(requests('/prepaid/pin')).toMatchObject([{ uid: seededLogins.noPlan.uid }]);
});

// The order waits for the offer, so a login during that delay comes before anything is posted.
test('nothing is ordered for whoever has signed in while the offer was awaited', async () => {
  await comeForPlans('noPlan');
  backend.fail('GET /payments/offer', { delay: 5000, times: 1 });
  await press('Continue');
  await press('Pay');
  await signInElse();
  expect(requests('/payments/subscription/create')).toEqual([]);
});
