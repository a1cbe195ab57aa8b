/*
 * Turns the backend's plans into the options a viewer chooses from. Prices that can't be sold are
 * dropped, the others are gathered by billing period, and each period becomes one option that
 * carries up to two prices, one for each place of sale. An option is a copy of its plan with
 * period, amount and currency laid on top.
 */
import { NO_PREFERENCE } from '@/common/account';
import { type Gateway, getGateway } from '@/payment/gateways';
import { toUnits } from './money';
import type { Plan, PlanOption, PlanPrice } from './records';

/**
 * Once the viewer has interests, a plan that names none drops out; without any, or with
 * NO_PREFERENCE among them, the plans pass unfiltered.
 */
export function filterPlansByInterests(plans: readonly Plan[], interests: readonly string[] = []) {
  if (interests.length === 0 || interests.includes(NO_PREFERENCE)) return plans;
  return plans.filter((plan) => plan.interests?.some((interest) => interests.includes(interest)));
}

const periodOf = ({ interval, intervalMultiplier }: PlanPrice) =>
  `${intervalMultiplier} ${interval.toUpperCase()}`;

/** One that isn't finished costs the viewer only itself, not all plans. */
const isSold = ({ gateway, amount, currency, interval }: PlanPrice) =>
  getGateway(gateway).sells !== 'nothing' && amount >= 0 && !!currency && !!interval;

/** One option for each billing period that the app can sell, through whichever of its gateways. */
export function toPlanOptions(plan: Plan): PlanOption[] {
  const sold = (plan.prices ?? []).filter(isSold);
  return [...new Set(sold.map(periodOf))].flatMap((period) => {
    // If two prices share the period and the place, the first in the plan's order wins.
    const findPrice = (place: Gateway['sells']) =>
      sold.find((price) => periodOf(price) === period && getGateway(price.gateway).sells === place);
    const externalPaymentPrice = findPrice('in a window');
    const attributedCheckoutPrice = findPrice('on a page');
    const price = externalPaymentPrice ?? attributedCheckoutPrice;
    if (!price) return [];
    return {
      ...plan,
      interval: price.intervalMultiplier,
      intervalType: price.interval.toUpperCase(),
      amount: toUnits(price.amount),
      currency: price.currency.toUpperCase(),
      externalPaymentPrice,
      attributedCheckoutPrice,
    };
  });
}

/**
 * The uuid alone won't do, since the options of one plan share it: "plan/1/MONTH" and
 * "plan/3/MONTH".
 */
export const getPlanOptionId = ({ uuid, interval, intervalType }: PlanOption) =>
  `${uuid}/${interval}/${intervalType}`;

export const isSameOption = (one: PlanOption, other: PlanOption) =>
  getPlanOptionId(one) === getPlanOptionId(other);
