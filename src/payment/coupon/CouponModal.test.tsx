/*
 * Drives the order form as a customer would, typing a code and pressing buttons by their names,
 * with the dev server's backend giving the answers. Each test starts from a reset backend, a fresh
 * sign-in and a newly rendered form. What is checked is the text on the screen and the dialog that
 * is open.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { toPlanOptions } from '@/payment/plans/planOptions';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeIdentity } from '@/platform/identity/fake';
import { renderUi } from '@/ui/renderUi';
import { seededLogins } from '../../../dev-server/data/accounts';
import { plansOf } from '../../../dev-server/data/plans';
import { connectBackend } from '../../../dev-server/testAdapter';
import { CouponModal } from './CouponModal';

const backend = connectBackend();
const [beacon] = plansOf(['RAZORPAY'], 'en').slice(-1).flatMap(toPlanOptions);

/**
 * Holds the code, as the form's real owner must: CouponModal shows what it is handed, so without
 * this state typing would change nothing.
 */
function Form() {
  const [coupon, setCoupon] = useState('');
  const price = beacon?.externalPaymentPrice;
  if (!price) throw new Error('The plan has no price for promo codes');
  const field = { coupon, setCoupon };
  return <CouponModal selectedPlan={beacon} price={price} {...field} onPressPay={() => {}} />;
}

const field = () => screen.getByPlaceholderText('Enter promo code');
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
/**
 * The timeout gives the backend's answer a turn to arrive and be rendered. It needs real timers.
 */
async function apply(code: string) {
  fireEvent.changeText(field(), code);
  await press('Apply');
  await act(() => new Promise((resolve) => setTimeout(resolve)));
}

beforeEach(() => {
  backend.reset();
  fakeIdentity.reset();
  fakeIdentity.signIn(seededLogins.noPlan);
  renderUi(<Form />);
});

// The sums follow from a price of 13.99 GBP: a fifth of it is 2.798, shown as 2.80, which leaves
// 11.19, while two pounds off leave 11.99.
test.each([
  ['LANTERN20', '20% off', ['Discount', '-2.80 GBP', 'Total today', '11.19 GBP']],
  ['MINUS2', 'Two pounds off', ['Discount', '-2 GBP', 'Total today', '11.99 GBP']],
  ['WELCOME7', 'A week on us', ['Free period', '7 days', 'Total today', '0 GBP']],
])('%s shows what is due to the penny, and can be taken back', async (code, title, texts) => {
  await apply(code);
  expect(fakeDialog.current()?.title).toBe(title);
  act(() => fakeDialog.press('OK'));
  // A total can stand on the screen twice, in its row and in the note on billing, so getByText
  // would fail here.
  for (const text of texts) expect(screen.getAllByText(text)).not.toHaveLength(0);

  await press('Cancel');
  expect(field().props.value).toBe('');
  expect(screen.queryByText('Total today')).toBeNull();
});

test('a code that changes nothing, or that nobody could check, is marked', async () => {
  await press('Apply');
  expect(fakeDialog.current()?.title).toBe('Invalid Promo Code');
  act(() => fakeDialog.press('OK'));
  await apply('NONSENSE');
  expect(screen.getByText('This promo code is not valid')).toBeTruthy();

  await press('Cancel');
  backend.fail('POST /payments/price/:priceId/calculation', { status: 500 });
  await apply('LANTERN20');
  expect(screen.getByText('This promo code is not valid')).toBeTruthy();
  act(() => fakeDialog.press('OK'));
});

test('an answer that comes after the code was taken back changes nothing', async () => {
  jest.useFakeTimers();
  backend.fail('POST /payments/price/:priceId/calculation', { delay: 1000 });
  fireEvent.changeText(field(), 'LANTERN20');
  // Not with apply(), whose own timeout would wait for a clock that stands still. The answer is
  // due after 1000 ms, so it is still on its way when "Cancel" is pressed.
  await press('Apply');
  await press('Cancel');
  await act(() => jest.advanceTimersByTimeAsync(2000));
  jest.useRealTimers();
  expect(screen.queryByText('Total today')).toBeNull();
  expect(fakeDialog.current()).toBeUndefined();
});
