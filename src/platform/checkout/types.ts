/** The backend and the gateway agree on them; the app only hands them over. */
export type CheckoutOptions = Record<string, unknown>;

/**
 * "authorised": the customer agreed to pay. Whether the money comes, only the backend can tell. "closed": nothing was
 * paid. "left": the window was closed before the gateway had said how it ended.
 */
export type CheckoutResult = 'authorised' | 'closed' | 'left';

export interface Checkout {
  /** Apple lets an app sell subscriptions through its own shop only. */
  isAllowed(): boolean;
  /**
   * One payment is open at a time: the newest takes the lock from the one before. Gives what unlocks; the gateway's own
   * window does both by itself.
   */
  lock(onLost: () => void): () => void;
  /**
   * Shows the gateway's own window until it closes; rejects when it can't be shown. The signal closes it too, but on
   * phones only before it is open: their library can't.
   */
  open(options: CheckoutOptions, signal?: AbortSignal): Promise<CheckoutResult>;
}
