/*
 * Holds two components that draw nothing and poll until a purchase is settled, then tell their
 * parent through callbacks. One refreshes the user's data and compares the plan in the store with
 * the one from before the payment. The other asks the backend about a checkout on the web page,
 * which can also end in a refusal. The parent starts and stops both through isRunning.
 */
import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { usePolling } from '@/common/usePolling';
import type { UserPlan } from '@/core/user/records';
import { selectUserPlan } from '@/core/user/selectors';
import { getAttributedCheckoutStatus } from '@/payment/checkout/service';
import { useAskBeforeCancel } from '@/payment/checkout/useAskBeforeCancel';
import type { AttributedCheckoutParams } from '@/payment/checkout/useAttributedCheckout';
import { POLLING_INTERVAL } from '@/payment/polling';
import { productEvents } from '@/platform/productEvents';
import { useUserData } from './useUserData';

interface PollingProps {
  isRunning: boolean;
  onConfirm: () => void;
}

export type WebPayment = Omit<AttributedCheckoutParams, 'paymentLink'>;

export interface BoughtPlan {
  newPlanId: string;
  /** From before the payment: who goes from monthly to yearly keeps the plan, and only its end changes. */
  formerPlan?: UserPlan;
}

/** Waits until the account has the plan that was bought. */
export function CheckoutPolling({ newPlanId, formerPlan, isRunning, onConfirm }: BoughtPlan & PollingProps) {
  const [, refresh] = useUserData();
  const plan = useSelector(selectUserPlan);
  // Compares the end as well as the plan. Going from monthly to yearly leaves the uuid equal and
  // moves expireAt, which is enough to count as new; the same plan with the same end is not.
  const isNew = plan?.uuid !== formerPlan?.uuid || plan?.expireAt !== formerPlan?.expireAt;
  const isConfirmed = plan?.uuid === newPlanId && isNew;

  usePolling(refresh, { interval: POLLING_INTERVAL, shouldRunPolling: isRunning });

  // biome-ignore lint/correctness/useExhaustiveDependencies: told once
  useEffect(() => {
    // Depends on the outcome alone, so a parent that passes a new function with each render
    // doesn't get called again.
    if (isConfirmed) onConfirm();
  }, [isConfirmed]);

  return null;
}

interface AttributedCheckoutPollingProps extends PollingProps {
  payment: WebPayment;
  onDecline: () => void;
}

/** Waits until the web page's payment is known to the backend. */
export function AttributedCheckoutPolling({
  payment,
  isRunning,
  onConfirm,
  onDecline,
}: AttributedCheckoutPollingProps) {
  const { attributedCheckoutContextId, planUuid, planName, price } = payment;
  // A ref, not state, so that a request still under way sees the change at once.
  const isConfirmed = useRef(false);
  useAskBeforeCancel();

  const ask = async () => {
    const status = await getAttributedCheckoutStatus(attributedCheckoutContextId);
    // An unfinished checkout waits for the next round. An answer that comes after the confirmation
    // is dropped, or the purchase would be recorded twice.
    if (!status.checkoutFinished || isConfirmed.current) return;
    if (!status.checkoutSuccess) return onDecline();
    isConfirmed.current = true;
    productEvents.purchase([{ item_id: planUuid, item_name: planName, price }]);
    onConfirm();
  };

  // A failed request is swallowed and simply asked again at the next interval; it says nothing
  // about the payment. The first request goes out at once.
  usePolling(() => ask().catch(() => {}), {
    interval: POLLING_INTERVAL,
    shouldRunPolling: isRunning,
    runOnInit: true,
  });

  return null;
}
