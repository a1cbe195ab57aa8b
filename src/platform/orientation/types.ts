export type Orientation = 'portrait' | 'landscape';

/** A refused lock is no failure. */
export interface OrientationControl {
  lock(orientation: Orientation): Promise<void>;
  unlock(): Promise<void>;
}
