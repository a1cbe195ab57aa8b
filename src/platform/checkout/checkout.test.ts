/*
 * Checks how the phones' `checkout.open` turns the library's outcome into a result, with the
 * library's window mocked. A plain object that it rejects with becomes "closed" or "left", while a
 * real Error is passed on. The app's state is faked too, to hold the window back.
 */
import RazorpayCheckout from 'react-native-razorpay';
import { fakeAppState } from '@/platform/appState/fake';
import { checkout } from './index';

jest.mock('react-native-razorpay', () => ({ __esModule: true, default: { open: jest.fn() } }));
const open = jest.mocked(RazorpayCheckout.open);
// Also drops the answers that were set, and the count of calls, which the last test relies on.
afterEach(() => open.mockReset());

/**
 * `open` looks for "pay_" in the JSON of the whole error, so the depth doesn't matter, nor that
 * one description is itself JSON.
 */
const payment = { metadata: { payment_id: 'pay_29QQoUBi66xm2f' } };

// As the library sends it: a number, a text and what the gateway knows of the payment, which iPhones call the details.
test.each([
  ['closed', { code: 0, description: 'Payment Cancelled' }],
  ['closed', { code: 0, description: 'Payment Cancelled', details: {} }],
  ['left', { code: 0, description: JSON.stringify({ error: payment }) }],
  ['left', { code: 0, description: 'Cancelled', razorpay_payment_id: 'pay_29QQoUBi66xm2f' }],
  ['left', { code: 0, description: 'Payment Cancelled', details: { error: payment } }],
  ['left', { code: 2, description: 'Network error' }],
] as const)('the window counts as %s: %o', async (result, error) => {
  open.mockRejectedValueOnce(error);
  expect(await checkout.open({})).toBe(result);
});

test('a window that can’t be opened is a failure', async () => {
  open.mockRejectedValueOnce(new TypeError('No native module'));
  await expect(checkout.open({})).rejects.toThrow('No native module');
});

test('the window waits for a customer who looks into another app, unless the payment is over by then', async () => {
  open.mockResolvedValue({
    razorpay_payment_id: 'pay_1',
    razorpay_order_id: 'order_1',
    razorpay_signature: '',
  });
  const run = new AbortController();
  fakeAppState.set('background');
  const results = [checkout.open({}), checkout.open({}, run.signal)];
  // Both still wait; the second finds its signal aborted afterwards and ends as "closed" without a
  // window.
  run.abort();
  await new Promise((resolve) => setTimeout(resolve));
  expect(open).not.toHaveBeenCalled();
  fakeAppState.set('active');
  expect(await Promise.all(results)).toEqual(['authorised', 'closed']);
  expect(open).toHaveBeenCalledTimes(1);
});
