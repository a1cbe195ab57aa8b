import RazorpayCheckout from 'react-native-razorpay';
import { fakeOs } from '@/platform/os/fake';
import { checkout } from './index';

jest.mock('react-native-razorpay', () => ({ __esModule: true, default: { open: jest.fn() } }));
const open = jest.mocked(RazorpayCheckout.open);

const payment = { metadata: { payment_id: 'pay_29QQoUBi66xm2f' } };

// As the library sends it: a number, a text and what the gateway knows of the payment, which iPhones call the details.
test.each([
  ['closed', 'android', { code: 0, description: 'Payment Cancelled' }],
  ['left', 'android', { code: 0, description: JSON.stringify({ error: payment }) }],
  ['left', 'android', { code: 0, description: 'Cancelled', razorpay_payment_id: 'pay_29QQoUBi66xm2f' }],
  ['left', 'android', { code: 2, description: 'Network error' }],
  ['closed', 'ios', { code: 2, description: 'Payment cancelled by user', details: {} }],
  ['left', 'ios', { code: 2, description: 'Payment cancelled by user', details: { error: payment } }],
  ['left', 'ios', { code: 0, description: 'Network error', details: {} }],
] as const)('the window counts as %s on %s: %o', async (result, system, error) => {
  fakeOs.set(system);
  open.mockRejectedValueOnce(error);
  expect(await checkout.open({})).toBe(result);
});

test('a window that can’t be opened is a failure', async () => {
  open.mockRejectedValueOnce(new TypeError('No native module'));
  await expect(checkout.open({})).rejects.toThrow('No native module');
});
