import type { Orientation, OrientationControl } from './types';

export const fakeOrientation = {
  current: 'portrait' as Orientation,
  locked: undefined as Orientation | undefined,
};

export const orientation: OrientationControl = {
  current: async () => fakeOrientation.locked ?? fakeOrientation.current,
  async lock(side) {
    fakeOrientation.locked = side;
  },
  async unlock() {
    fakeOrientation.locked = undefined;
  },
};
