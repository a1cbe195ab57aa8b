import type { UserPlan } from '@/core/user/records';

/** Paid in the gateway's own window. */
export interface BoughtPlan {
  newPlanId: string;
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
  /** Milliseconds since 1970. */
  begunAt: number;
  purchase: Purchase;
  /** Made before this one was begun, and still to come. */
  former?: Payment;
  /**
   * "open": the window or page is there in which one pays. "left": it went away, and nobody said how it ended. "made":
   * the customer has agreed to pay. Whether the money comes, only the backend can tell.
   */
  stage: 'open' | 'left' | 'made' | 'declined' | 'confirmed';
}
