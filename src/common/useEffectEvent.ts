import { useCallback, useInsertionEffect, useRef } from 'react';

/** React's own, as of 19.2.3, calls the first render's function for ever when it is used inside `memo`. */
export function useEffectEvent<Args extends unknown[], Result>(event: (...args: Args) => Result) {
  const latest = useRef(event);
  useInsertionEffect(() => {
    latest.current = event;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}
