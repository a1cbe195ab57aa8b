/** To the left or to the right. */
export type Direction = -1 | 1;

export interface ArrowKeys {
  /** Gives the function that ends the subscription. */
  subscribe(onPress: (direction: Direction) => void): () => void;
}
