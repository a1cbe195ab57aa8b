import type { UserPlan } from '@/core/user/records';

/** Paid in the gateway's own window, or with a prepaid code. */
export interface BoughtPlan {
  /** Not known of a code. */
  newPlanId?: string;
  /** From before the payment: who goes from monthly to yearly keeps the plan, and only its end changes. */
  formerPlan?: UserPlan;
}

/** Paid on the service's own web page. */
export interface WebPayment {
  attributedCheckoutContextId: string;
  planUuid: string;
  planName: string;
  /** In hundredths of the currency's unit. */
  price: number;
}

export type Purchase = BoughtPlan | WebPayment;

export const isWebPayment = (purchase: Purchase): purchase is WebPayment =>
  'attributedCheckoutContextId' in purchase;

export interface Payment {
  /** Whose it is. */
  account: string;
  /** Milliseconds since 1970; also tells the account's payments apart. */
  begunAt: number;
  purchase: Purchase;
  /**
   * "open": the window or page is there in which one pays, or a code is on its way. "left": it went away, and nobody
   * said how it ended. "made": the customer has agreed to pay. Whether the money comes, only the backend can tell.
   * "declined": it is said that nothing was paid.
   */
  stage: 'open' | 'left' | 'made' | 'declined' | 'confirmed';
  /** How often the backend has answered that the plan isn't there yet. */
  answers: number;
}

/** Whether the plan may still come. A declined one may too: browsers send a request twice, and tell nobody. */
export const isPending = ({ stage }: Payment) => stage !== 'open' && stage !== 'confirmed';

/** Milliseconds. What hasn't come by then is a matter for the support. */
const LIFETIME = 24 * 60 * 60 * 1000;

export const isAwaited = ({ begunAt }: Payment) => Date.now() - begunAt < LIFETIME;

/** Whether it may have been paid, though nobody has confirmed it. */
export const isUnsettled = (payment: Payment) =>
  isAwaited(payment) && ['open', 'left', 'made'].includes(payment.stage);
