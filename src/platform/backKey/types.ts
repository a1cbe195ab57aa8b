/** Tells whether it consumed the press. */
export type BackHandler = () => boolean;

export interface BackKey {
  /** The newest handler is asked first. Gives the function that ends the subscription. */
  subscribe(handler: BackHandler): () => void;
}
