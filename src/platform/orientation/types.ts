export type Orientation = 'portrait' | 'landscape';

/** A refused lock is no failure. */
export interface OrientationControl {
  current(): Promise<Orientation>;
  lock(orientation: Orientation): Promise<void>;
  unlock(): Promise<void>;
}
