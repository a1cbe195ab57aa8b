import RazorpayCheckout from 'react-native-razorpay';
import { checkout } from './index';

jest.mock('react-native-razorpay', () => ({ __esModule: true, default: { open: jest.fn() } }));
const open = jest.mocked(RazorpayCheckout.open);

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
