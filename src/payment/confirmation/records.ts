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

export const isWebPayment = (purchase: BoughtPlan | WebPayment): purchase is WebPayment =>
  'attributedCheckoutContextId' in purchase;

export interface Payment {
  /** Whose it is. */
  account: string;
  /** Milliseconds since 1970; also tells the account's payments apart. */
  begunAt: number;
  purchase: BoughtPlan | WebPayment;
  /**
   * What has been said of it:
   * - "open": nothing yet. So it begins, just before the window, the page or the code with which the customer could pay,
   *   and so everything leaves it that breaks: a closed app, a lost answer, an unknown error.
   * - "made": the customer has agreed to pay. Whether the money comes, only the backend can tell.
   * - "declined": nothing was paid. Its plan may come all the same, so the backend is asked about it too.
   * - "confirmed": its plan has come. The payment is forgotten once the customer has read so.
   */
  stage: 'open' | 'made' | 'declined' | 'confirmed';
  /** How often the backend has answered that the plan isn't there yet. */
  answers: number;
}

/** Milliseconds. What hasn't come by then is a matter for the support. */
const LIFETIME = 24 * 60 * 60 * 1000;

const isRecent = ({ begunAt }: Payment) => Date.now() - begunAt < LIFETIME;

/** Whether it may have been paid, though nobody has confirmed it. So long the device keeps it. */
export const isUnsettled = (payment: Payment) =>
  payment.stage !== 'declined' && payment.stage !== 'confirmed' && isRecent(payment);

/**
 * Whether its plan has come, and the customer hasn't read so yet. The account may name the plan a moment later; if it
 * names none after days, that plan has ended again.
 */
export const isUnread = (payment: Payment, planId?: string) =>
  payment.stage === 'confirmed' && (!!planId || isRecent(payment));
