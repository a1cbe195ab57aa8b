import { NO_PREFERENCE, PaymentGateway } from '@/common/account';
import { toUnits } from './money';
import type { Plan, PlanOption, PlanPrice } from './records';

export function filterPlansByInterests(plans: readonly Plan[], interests: readonly string[] = []) {
  if (interests.length === 0 || interests.includes(NO_PREFERENCE)) return plans;
  return plans.filter((plan) => plan.interests?.some((interest) => interests.includes(interest)));
}

const { RAZORPAY, Payu } = PaymentGateway;

const periodOf = ({ interval, intervalMultiplier }: PlanPrice) =>
  `${intervalMultiplier} ${interval.toUpperCase()}`;

/** One option for each billing period that the app can sell, through whichever of its gateways. */
export function toPlanOptions(plan: Plan): PlanOption[] {
  const sold = (plan.prices ?? []).filter(({ gateway }) => gateway === RAZORPAY || gateway === Payu);
  return [...new Set(sold.map(periodOf))].flatMap((period) => {
    const prices = sold.filter((price) => periodOf(price) === period);
    const externalPaymentPrice = prices.find(({ gateway }) => gateway === RAZORPAY);
    const attributedCheckoutPrice = prices.find(({ gateway }) => gateway === Payu);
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

export const getPlanOptionId = ({ uuid, interval, intervalType }: PlanOption) =>
  `${uuid}/${interval}/${intervalType}`;

export const isSameOption = (one: PlanOption, other: PlanOption) =>
  getPlanOptionId(one) === getPlanOptionId(other);
