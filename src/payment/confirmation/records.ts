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
   * "refused": nothing can have been paid.
   */
  stage: 'open' | 'left' | 'made' | 'refused' | 'declined' | 'confirmed';
  /** How often the backend has answered that the plan isn't there yet. */
  answers: number;
}

/** Whether the plan may still come. */
export const isPending = ({ stage }: Payment) => stage === 'left' || stage === 'made' || stage === 'declined';
