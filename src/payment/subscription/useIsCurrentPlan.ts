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
  const planId = useSelector(selectUserPlanUuid);
  const subscription = useSelector(selectUserSubscription);
  // Some backends call an order the subscription before it is paid: it counts once its plan is there.
  const priceId = subscription?.plan?.uuid === planId ? subscription?.price?.uuid : undefined;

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
