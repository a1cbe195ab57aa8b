export type PurchasedItem = { item_id: string; item_name: string; price: number };

/** Nobody waits for these events, and nobody hears of one that was lost. */
export interface ProductEvents {
  signUp(method: string): void;
  purchase(items: PurchasedItem[]): void;
  /** Anything else. Names are in snake case. */
  log(name: string, params: Record<string, string>): void;
}
