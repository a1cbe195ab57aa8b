/** The backend and the gateway agree on them; the app only hands them over. */
export type CheckoutOptions = Record<string, unknown>;

/** "authorised": the customer agreed to pay. Whether the money comes, only the backend can tell. */
export type CheckoutResult = 'authorised' | 'closed';

export interface Checkout {
  /** Shows the gateway's own window until it closes; rejects when it can't be shown. */
  open(options: CheckoutOptions): Promise<CheckoutResult>;
}
