/** Null while the platform doesn't know. */
export type Connected = boolean | null;

export interface Network {
  /** Also reports the present state. Gives the function that ends the subscription. */
  subscribe(listener: (connected: Connected) => void): () => void;
  isConnected(): Promise<Connected>;
}
