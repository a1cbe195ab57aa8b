import {
  getOrientationAsync,
  lockAsync,
  Orientation as NativeOrientation,
  OrientationLock,
  unlockAsync,
} from 'expo-screen-orientation';
import type { OrientationControl } from './types';

export const orientation: OrientationControl = {
  async current() {
    const reported = await getOrientationAsync();
    const isLandscape =
      reported === NativeOrientation.LANDSCAPE_LEFT || reported === NativeOrientation.LANDSCAPE_RIGHT;
    return isLandscape ? 'landscape' : 'portrait';
  },
  lock: (side) =>
    lockAsync(side === 'landscape' ? OrientationLock.LANDSCAPE : OrientationLock.PORTRAIT_UP).catch(() => {}),
  unlock: () => unlockAsync().catch(() => {}),
};
