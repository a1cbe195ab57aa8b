/*
 * Holds the coupons of the development server, keyed by the code. The discount type decides how to
 * read the amount: 20 is twenty percent, 7 is seven days, and 200 is 2.00 in the currency.
 */
import { DiscountType } from '../../src/common/account.ts';
import type { Text } from './titles.ts';

interface Coupon {
  discountType: DiscountType;
  /** Percent, free days, or hundredths of the currency's unit. */
  amount: number;
  name: Text;
  description: Text;
}

/**
 * The undefined in the type makes callers handle a code that doesn't exist.
 */
export const coupons: Record<string, Coupon | undefined> = {
  LANTERN20: {
    discountType: DiscountType.PERCENTAGE,
    amount: 20,
    name: { en: '20% off', pl: '20% taniej' },
    description: {
      en: 'You pay a fifth less for as long as you stay.',
      pl: 'Płacisz o jedną piątą mniej, dopóki jesteś z nami.',
    },
  },
  WELCOME7: {
    discountType: DiscountType.PERIOD,
    amount: 7,
    name: { en: 'A week on us', pl: 'Tydzień gratis' },
    description: {
      en: 'Watch for seven days. The first payment follows after that.',
      pl: 'Oglądaj przez siedem dni. Pierwsza płatność nastąpi potem.',
    },
  },
  MINUS2: {
    discountType: DiscountType.AMOUNT,
    amount: 200,
    name: { en: 'Two pounds off', pl: 'Dwa funty taniej' },
    description: {
      en: 'Each payment is two pounds smaller.',
      pl: 'Każda płatność jest mniejsza o dwa funty.',
    },
  },
};
