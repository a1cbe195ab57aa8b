import { pauseAfter } from '@/common/pauseAfter';
import { network } from '@/platform/network';
import { isRefusedForGood } from './isRefusedForGood';

const TRIES = 3;

/**
 * For what is otherwise asked for once: three tries within six seconds, unless it is refused. When the connection
 * returns the next one comes at once, and the count begins anew.
 */
export async function insist<Result>(ask: () => Promise<Result>): Promise<Result> {
  let failures = 0;
  let wasLost = false;
  let tryNow = () => {};
  const stopListening = network.subscribe((connected) => {
    if (connected && wasLost) {
      // Also for the try that is on its way: it breaks off with the former connection.
      failures = 0;
      tryNow();
    }
    if (connected !== null) wasLost = !connected;
  });
  try {
    while (true) {
      try {
        return await ask();
      } catch (error) {
        failures += 1;
        if (failures >= TRIES || isRefusedForGood(error)) throw error;
      }
      await new Promise<void>((resolve) => {
        tryNow = resolve;
        setTimeout(resolve, pauseAfter(failures));
      });
    }
  } finally {
    stopListening();
  }
}
