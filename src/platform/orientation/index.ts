import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';
import { os } from '@/platform/os';
import type { OrientationControl } from './types';

/** Milliseconds. */
const SECOND_TRY = 700;
let secondTry: ReturnType<typeof setTimeout> | undefined;

async function ask(wish: () => Promise<void>) {
  const attempt = () => wish().catch(() => {});
  clearTimeout(secondTry);
  // The library asks an iPhone to turn before it has said that this is allowed.
  if (os() === 'ios') secondTry = setTimeout(attempt, SECOND_TRY);
  await attempt();
}

export const orientation: OrientationControl = {
  lock: (side) =>
    ask(() => lockAsync(side === 'landscape' ? OrientationLock.LANDSCAPE : OrientationLock.PORTRAIT_UP)),
  unlock: () => ask(unlockAsync),
};
