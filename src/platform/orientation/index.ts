import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';
import type { OrientationControl } from './types';

export const orientation: OrientationControl = {
  lock: (side) =>
    lockAsync(side === 'landscape' ? OrientationLock.LANDSCAPE : OrientationLock.PORTRAIT_UP).catch(() => {}),
  unlock: () => unlockAsync().catch(() => {}),
};
