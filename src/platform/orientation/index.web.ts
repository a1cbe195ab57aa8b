import type { OrientationControl } from './types';

export const orientation: OrientationControl = {
  async lock(side) {
    // Only phones and tablets lock, and most of them only in full screen.
    await screen.orientation?.lock?.(side).catch(() => {});
  },
  async unlock() {
    screen.orientation?.unlock?.();
  },
};
