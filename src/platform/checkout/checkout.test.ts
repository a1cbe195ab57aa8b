import RazorpayCheckout from 'react-native-razorpay';
import { checkout } from './index';

jest.mock('react-native-razorpay', () => ({ __esModule: true, default: { open: jest.fn() } }));
const open = jest.mocked(RazorpayCheckout.open);

// As the library's Android side sends it: what the gateway knows of the payment, a number and a text.
test.each([
  ['closed', { code: 0, description: 'Payment Cancelled' }],
  ['left', { code: 0, description: '{"error":{"metadata":{"payment_id":"pay_29QQoUBi66xm2f"}}}' }],
  ['left', { code: 0, description: 'Payment Cancelled', razorpay_payment_id: 'pay_29QQoUBi66xm2f' }],
  ['left', { code: 2, description: 'Network error' }],
])('a phone takes the window for %s: %o', async (result, error) => {
  open.mockRejectedValueOnce(error);
  expect(await checkout.open({})).toBe(result);
});

test('a window that can’t be opened is a failure', async () => {
  open.mockRejectedValueOnce(new TypeError('No native module'));
  await expect(checkout.open({})).rejects.toThrow('No native module');
});
