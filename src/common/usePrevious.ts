import { useEffect, useRef } from 'react';

/** The value of the render before; nothing at the first one. */
export function usePrevious<Value>(value: Value) {
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    previous.current = value;
  }, [value]);
  return previous.current;
}
