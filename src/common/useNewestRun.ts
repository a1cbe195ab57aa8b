import { useCallback, useEffect, useRef } from 'react';

/**
 * For work of which only the newest run counts, and none once the component has gone. Beginning a run gives a signal
 * that is aborted as soon as the run counts for nothing; beginning one without doing anything ends the one before.
 */
export function useNewestRun() {
  const newest = useRef<AbortController>(undefined);
  useEffect(() => () => newest.current?.abort(), []);

  return useCallback(() => {
    newest.current?.abort();
    newest.current = new AbortController();
    return newest.current.signal;
  }, []);
}
