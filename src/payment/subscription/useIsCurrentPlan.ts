import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { selectUserPlanUuid, selectUserSubscription } from '@/core/user/selectors';
import type { PlanOption } from '@/payment/plans/records';

interface ShownPlan {
  plan?: PlanOption;
  /** The group that it is shown in. */
  interval: string;
}

/** Tells whether the account already pays for a plan, in the billing period that it is shown under. */
export function useIsCurrentPlan() {
  // Not the subscription's plan, which some backends name before it is paid.
  const planId = useSelector(selectUserPlanUuid);
  const priceId = useSelector(selectUserSubscription)?.price?.uuid;

  return useCallback(
    ({ plan, interval }: ShownPlan) => {
      if (!plan || !priceId || plan.uuid !== planId) return false;
      const { attributedCheckoutPrice, externalPaymentPrice, prices = [] } = plan;
      const shown = prices.filter((price) => price.interval === interval.toUpperCase());
      return [attributedCheckoutPrice, externalPaymentPrice, ...shown].some(
        (price) => price?.uuid === priceId,
      );
    },
    [planId, priceId],
  );
}
