/*
 * Prices a plan with a typed code and keeps the outcome for the form. Applying locks the field,
 * asks the backend and stores either a price with its first discount or a refusal; cancelling
 * clears all of that. Both begin a new run, so an answer that arrives after either of them is
 * dropped.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useNewestRun } from '@/common/useNewestRun';
import { showAlert } from '@/core/errors/showAlert';
import { toUnits } from '@/payment/plans/money';
import type { PlanPrice } from '@/payment/plans/records';
import type { Discount, PriceCalculation } from './records';
import { applyCoupon } from './service';

interface CouponField {
  price: PlanPrice;
  coupon: string;
  setCoupon: (coupon: string) => void;
}

interface Outcome {
  /** The code changes nothing, or nobody could say whether it does. */
  isInvalid?: boolean;
  netPrice?: number;
  discount?: Discount;
}

const DEFAULT_LANGUAGE = 'en';

function alert(title: string, message: string) {
  showAlert({ title, message, buttons: [{ text: 'OK' }], cancelable: true });
}

/** What a promo code does to a plan's price, as the backend calculates it. */
export function useCoupon({ price, coupon, setCoupon }: CouponField) {
  const { i18n } = useTranslation();
  const [isLocked, setIsLocked] = useState(false);
  const [{ isInvalid = false, netPrice, discount }, setOutcome] = useState<Outcome>({});
  const beginAttempt = useNewestRun();

  const describe = ({ discounts = [] }: PriceCalculation) => {
    // Tells the first discount that has a text in the viewer's language or in English; the return
    // ends the loop there.
    for (const { metadata } of discounts) {
      const text = metadata?.[i18n.language] ?? metadata?.[DEFAULT_LANGUAGE];
      if (text) return alert(text.name, text.description);
    }
  };

  const apply = async () => {
    if (!coupon.trim()) return alert('Invalid Promo Code', 'Please enter a promo code.');
    setIsLocked(true);
    const attempt = beginAttempt();
    try {
      const calculation = await applyCoupon(price.uuid, coupon);
      if (attempt.aborted) return;
      const [first] = calculation.discounts ?? [];
      // Both parts are needed. A netPrice of 0 passes, since only undefined is ruled out.
      const isValid = first && calculation.netPrice !== undefined;
      setOutcome(isValid ? { netPrice: calculation.netPrice, discount: first } : { isInvalid: true });
      describe(calculation);
    } catch {
      if (attempt.aborted) return;
      setOutcome({ isInvalid: true });
      alert('Error', 'Failed to apply coupon. Please try again.');
    }
  };

  const cancel = () => {
    beginAttempt();
    setCoupon('');
    setIsLocked(false);
    setOutcome({});
  };

  // With an amount of 899 and a netPrice of 699, due is 699 and 200 is saved; without an outcome
  // nothing is saved.
  const due = netPrice ?? price.amount;
  return {
    isLocked,
    isInvalid,
    discount,
    /** What is due today, and what the code takes off it. */
    total: toUnits(due),
    savedAmount: toUnits(price.amount - due),
    apply,
    cancel,
  };
}
