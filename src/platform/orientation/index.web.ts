import type { OrientationControl } from './types';

export const orientation: OrientationControl = {
  // The window's side, not the screen's: a desktop's screen never turns.
  current: async () => (window.innerWidth > window.innerHeight ? 'landscape' : 'portrait'),
  async lock(side) {
    // Only phones and tablets lock, and most of them only in full screen.
    await screen.orientation?.lock?.(side).catch(() => {});
  },
  async unlock() {
    screen.orientation?.unlock?.();
  },
};
