/*
 * Works out what a plan costs once a coupon is applied, and returns the net price with the
 * discount and its texts in both languages. Codes are matched without regard to case or outer
 * spaces; anything but a text counts as no code.
 */
import { DiscountType, PromotionType } from '../../src/common/account.ts';
import type { PriceCalculation } from '../../src/payment/coupon/records.ts';
import type { PlanPrice } from '../../src/payment/plans/records.ts';
import { coupons } from '../data/coupons.ts';

/** A code that nobody knows changes nothing. */
export function calculate({ amount }: PlanPrice, code: unknown): PriceCalculation {
  const coupon = typeof code === 'string' ? coupons[code.trim().toUpperCase()] : undefined;
  if (!coupon) return { netPrice: amount, discounts: [] };
  const { discountType, amount: discount, name, description } = coupon;
  const texts = (language: 'en' | 'pl') => ({ name: name[language], description: description[language] });
  return {
    netPrice: Math.max(0, reduce(amount, discountType, discount)),
    discounts: [
      {
        discountType,
        amount: discount,
        promotionType: PromotionType.COUPON,
        metadata: { en: texts('en'), pl: texts('pl') },
      },
    ],
  };
}

function reduce(amount: number, type: DiscountType, discount: number) {
  if (type === DiscountType.PERIOD) return 0;
  // With 15 percent off, 1999 gives 1699.15, rounded to 1699. A fixed discount can go below zero,
  // which calculate then lifts to 0.
  return type === DiscountType.PERCENTAGE ? Math.round((amount * (100 - discount)) / 100) : amount - discount;
}
