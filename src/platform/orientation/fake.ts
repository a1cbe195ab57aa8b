/*
 * Remembers the side last asked for instead of turning a screen; `undefined` means unlocked.
 */
import type { Orientation, OrientationControl } from './types';

export const fakeOrientation = {
  locked: undefined as Orientation | undefined,
};

export const orientation: OrientationControl = {
  async lock(side) {
    fakeOrientation.locked = side;
  },
  async unlock() {
    fakeOrientation.locked = undefined;
  },
};
