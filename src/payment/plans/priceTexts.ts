/*
 * Words prices, billing periods and promotions for display. displayPrice gathers the texts of an
 * option, with the regular price and the introductory one side by side; the components choose
 * between them. The period has one wording for all, from describePeriod, and whatever a promotion
 * doesn't offer comes out as an empty string, so that a simple truth test is enough.
 */
import { formatMoney } from './money';
import type { PlanOption, PlanPromotion } from './records';

/** "month", "3 months" */
export function describePeriod(count: number | string, unit: string, isSingleCounted = false) {
  // The count may be a string, hence the conversion. "3" and "MONTH" give "3 months"; 1 gives
  // "month", or "1 month" when single ones are counted.
  const isMany = Number(count) > 1;
  const name = unit.toLowerCase() + (isMany ? 's' : '');
  return isMany || isSingleCounted ? `${count} ${name}` : name;
}

/** The text of a promotion's badge. */
export function getDiscountLabel(promotion: PlanPromotion, currency: string) {
  const { introductoryPriceNumberOfPeriods: count, introductoryPriceSubscriptionPeriod: unit } = promotion;
  switch (promotion.introductoryPricePaymentMode) {
    case 'PAYASYOUGO':
    case 'PAYUPFRONT':
      // A percentage of 0 is passed over like a missing one, and the saved sum is named instead.
      return promotion.savingPercentage
        ? `Save ${promotion.savingPercentage}%`
        : `Save -${formatMoney(promotion.promotionAmount, currency)}`;
    case 'FREETRIAL':
      return `${describePeriod(count, unit, true)} FREE Trial`;
    default:
      return undefined;
  }
}

export function displayPrice({
  name,
  amount,
  currency,
  interval: count,
  intervalType,
  promotion,
}: PlanOption) {
  const originalPrice = formatMoney(amount, currency);
  const interval = describePeriod(count, intervalType);
  return {
    planName: name,
    interval,
    originalPrice,
    originalPriceWithInterval: `${originalPrice} / ${interval}`,
    ...displayPromotion(promotion, currency),
  };
}

/**
 * Returns both texts in every case, so displayPrice has the same fields with and without a
 * promotion.
 */
function displayPromotion(promotion: PlanPromotion | undefined, currency: string) {
  const price = promotion ? formatMoney(promotion.amount, currency) : '';
  const unit = promotion?.introductoryPriceSubscriptionPeriod.toLowerCase();
  switch (promotion?.introductoryPricePaymentMode) {
    case 'PAYASYOUGO':
      return { discountPrice: price, discountPriceWithInterval: `${price} / ${unit}` };
    case 'PAYUPFRONT':
      return { discountPrice: price, discountPriceWithInterval: price };
    // The empty discountPrice makes PlanPrices show the regular price as the one to pay.
    case 'FREETRIAL':
      return { discountPrice: '', discountPriceWithInterval: `${price} / ${unit}` };
    default:
      return { discountPrice: '', discountPriceWithInterval: '' };
  }
}
