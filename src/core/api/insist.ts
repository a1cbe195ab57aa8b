import { pauseAfter } from '@/common/pauseAfter';
import { network } from '@/platform/network';
import { isRefusedForGood } from './isRefusedForGood';

const TRIES = 3;

/**
 * For what is otherwise asked for once: three tries within six seconds, unless it is refused. When the connection
 * returns the next one comes at once, and the count begins anew.
 */
export async function insist<Result>(ask: () => Promise<Result>): Promise<Result> {
  for (let failures = 1; ; failures++) {
    try {
      return await ask();
    } catch (error) {
      if (failures >= TRIES || isRefusedForGood(error)) throw error;
    }
    if (await returnsWithin(pauseAfter(failures))) failures = 0;
  }
}

/** Whether the connection returns in so many milliseconds. */
function returnsWithin(patience: number) {
  return new Promise<boolean>((resolve) => {
    let wasLost = false;
    const end = (hasReturned: boolean) => {
      clearTimeout(timer);
      stopListening();
      resolve(hasReturned);
    };
    const timer = setTimeout(end, patience, false);
    const stopListening = network.subscribe((connected) => {
      if (connected && wasLost) end(true);
      wasLost ||= connected === false;
    });
  });
}
