import { useCallback, useRef, useState } from 'react';

/**
 * Lets one attempt run at a time; what is asked for meanwhile is dropped. The second press of a key comes before the
 * button is drawn as busy. Also tells whether one is running.
 */
export function useOneAttempt() {
  const isBusy = useRef(false);
  const [isRunning, setIsRunning] = useState(false);

  const attempt = useCallback(async (run: () => Promise<void>) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsRunning(true);
    try {
      await run();
    } finally {
      isBusy.current = false;
      setIsRunning(false);
    }
  }, []);

  return [attempt, isRunning] as const;
}
