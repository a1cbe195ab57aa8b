import { useCallback, useLayoutEffect, useRef } from 'react';

/** One function for the component's whole life, which does what the latest one given does. */
export function useStableCallback<Arguments extends unknown[]>(callback: (...args: Arguments) => void) {
  const latest = useRef(callback);
  useLayoutEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: Arguments) => latest.current(...args), []);
}
