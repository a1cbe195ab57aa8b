/*
 * Checks the way from the backend's prices to the texts on screen without rendering anything:
 * money formats, the making and grouping of options, the interest filter and the wording of
 * promotions. Two small builders supply the records, so that a test spells out just the fields it
 * is about.
 */
import type { PaymentGateway } from '@/common/account';
import { i18n } from '@/core/translation/i18n';
import { formatPrice } from './money';
import { filterPlansByInterests, toPlanOptions } from './planOptions';
import { mapPlansByInterval, orderTabs } from './plansByInterval';
import { displayPrice, getDiscountLabel } from './priceTexts';
import type { Plan, PlanPrice, PlanPromotion } from './records';

/**
 * Amounts are hundredths, as from the backend, and the currency is in lower case so that the
 * options have to raise it.
 */
const price = (
  gateway: PaymentGateway,
  amount: number,
  interval = 'MONTH',
  intervalMultiplier = 1,
): PlanPrice => ({
  uuid: `${gateway} ${amount}`,
  gateway,
  amount,
  currency: 'inr',
  interval,
  intervalMultiplier,
});

const plan = (prices: PlanPrice[], fields?: Partial<Plan>): Plan => ({
  uuid: 'plan',
  name: 'Flame',
  administrativeName: 'Flame',
  prices,
  ...fields,
});

// The sums are hundredths for yen too, so 149900 becomes 1,499; a missing currency gives an empty
// text rather than a bare number.
test.each([
  [990, 'inr', '9.90 INR'],
  [900, 'inr', '9 INR'],
  [0, 'usd', '0 USD'],
  [149900, 'jpy', '1,499 JPY'],
  [999, undefined, ''],
])('%i of %s read "%s"', (amount, currency, text) => {
  expect(formatPrice({ amount, currency })).toBe(text);
});

test('a language as backends write it, or one that nobody knows, hides no price', async () => {
  // The pattern takes a comma or a point, as what matters is that the price appears and not which
  // separator the language brings.
  for (const language of ['pt_BR', 'not a language']) {
    await i18n.changeLanguage(language);
    expect(formatPrice({ amount: 990, currency: 'inr' })).toMatch(/^9[.,]90 INR$/);
  }
  // The language is shared by the whole file, so it is put back for the tests that follow.
  await i18n.changeLanguage('en');
});

test('a price that isn’t finished costs only itself', () => {
  // The cast is needed because the types promise an interval and a currency that an answer may
  // lack.
  const unfinished = [
    { ...price('PAYU', 450), interval: undefined },
    { ...price('RAZORPAY', 450, 'YEAR'), currency: undefined },
  ] as unknown as PlanPrice[];
  expect(toPlanOptions(plan([...unfinished, price('PAYU', 999)]))).toMatchObject([{ amount: 9.99 }]);
});

test('a billing period is one option, whoever sells it, and the gateway’s own window comes first', () => {
  // Three gateways bill each month here, and "month" in lower case has to fall together with
  // "MONTH".
  const prices = [
    price('GOOGLE', 500),
    price('PAYU', 450),
    price('RAZORPAY', 400, 'month'),
    price('PAYU', 999, 'YEAR'),
    price('RAZORPAY', 1100, 'MONTH', 3),
    price('APPLE', 100, 'WEEK'),
  ];
  const groups = mapPlansByInterval(toPlanOptions(plan(prices)));
  // The amount 4 is the 400 of RAZORPAY, though PAYU stands before it in the list: the price for
  // the window leads, and the one for the page is kept beside it. Three months go under OTHER by
  // their count.
  expect(groups).toMatchObject({
    MONTH: [
      { amount: 4, currency: 'INR', externalPaymentPrice: prices[2], attributedCheckoutPrice: prices[1] },
    ],
    YEAR: [{ amount: 9.99, externalPaymentPrice: undefined }],
    OTHER: [{ interval: 3, amount: 11 }],
  });
  // toMatchObject overlooks further groups, so the total of three is what shows that the weekly
  // price of APPLE made no option.
  expect(Object.values(groups ?? {}).flat()).toHaveLength(3);
  expect(mapPlansByInterval(toPlanOptions(plan([price('APPLE', 100)])))).toBeUndefined();
  expect(toPlanOptions(plan([], { prices: undefined }))).toEqual([]);
  expect(orderTabs(['OTHER', 'MONTH'])).toEqual(['MONTH', 'OTHER']);
});

test.each([
  [['no_preference'], 2],
  [[], 2],
  [['sport'], 1],
  [['music'], 0],
])('the interests %j leave %i of two plans', (interests, count) => {
  // The second plan names no interests, which is why "sport" leaves one plan and not two.
  const plans = [plan([], { interests: ['sport'] }), plan([])];
  expect(filterPlansByInterests(plans, interests)).toHaveLength(count);
});

const promotion: PlanPromotion = {
  introductoryPricePaymentMode: 'PAYASYOUGO',
  introductoryPriceNumberOfPeriods: 2,
  introductoryPriceSubscriptionPeriod: 'WEEK',
  amount: 49,
  promotionAmount: 50,
};

// A percentage of 0 counts as none, like a missing one, and the badge falls back to the sum of 50.
test.each<[Partial<PlanPromotion>, string | undefined, string]>([
  [{ savingPercentage: 20 }, 'Save 20%', '49 INR'],
  [{ introductoryPricePaymentMode: 'PAYUPFRONT', savingPercentage: 0 }, 'Save -50 INR', '49 INR'],
  [{ introductoryPricePaymentMode: 'FREETRIAL' }, '2 weeks FREE Trial', ''],
  [{ introductoryPricePaymentMode: undefined }, undefined, ''],
])('the introductory price %j is called "%s"', (fields, label, discountPrice) => {
  const offered = { ...promotion, ...fields };
  // 9900 hundredths become 99, while the promotion's 49 is already in whole units and must not be
  // divided.
  const [option] = toPlanOptions(plan([price('RAZORPAY', 9900, 'MONTH', 3)]));
  expect(getDiscountLabel(offered, 'INR')).toBe(label);
  expect(option && displayPrice({ ...option, promotion: offered })).toMatchObject({
    originalPriceWithInterval: '99 INR / 3 months',
    discountPrice,
  });
});
