import { useCallback, useEffect, useRef } from 'react';

export interface PollingOptions {
  /** Milliseconds. */
  interval: number;
  shouldRunPolling: boolean;
  /** Call once more when the polling ends, unless it was stopped. */
  runOnUnmount?: boolean;
  /** Call at once, not only after the first interval. */
  runOnInit?: boolean;
}

const DEFAULT_OPTIONS: PollingOptions = { interval: 5000, shouldRunPolling: true };

/** Always calls the newest callback; only a changed option starts the timer anew. */
export function usePolling(
  callback: (() => void) | undefined,
  { interval, shouldRunPolling, runOnUnmount = false, runOnInit = false }: PollingOptions = DEFAULT_OPTIONS,
) {
  const newestCallback = useRef(callback);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);

  useEffect(() => {
    newestCallback.current = callback;
  });

  const stop = useCallback(() => {
    clearInterval(timer.current);
    timer.current = undefined;
  }, []);

  useEffect(() => {
    if (!newestCallback.current || !shouldRunPolling) return;
    if (runOnInit) newestCallback.current();
    timer.current = setInterval(() => newestCallback.current?.(), interval);
    return () => {
      if (timer.current !== undefined && runOnUnmount) newestCallback.current?.();
      stop();
    };
  }, [interval, shouldRunPolling, runOnUnmount, runOnInit, stop]);

  return stop;
}
