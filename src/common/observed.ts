/** A value that changes by itself; both functions fit React's `useSyncExternalStore`. */
export interface Observed<T> {
  current(): T;
  /** Gives the function that ends the subscription. */
  subscribe(onChange: () => void): () => void;
}

interface Observable<T> extends Observed<T> {
  set(next: T): void;
}

/** `follow` runs while anybody listens, and gives the function that ends it. */
export function createObservable<T>(
  value: T,
  follow?: (set: (next: T) => void) => () => void,
): Observable<T> {
  const listeners = new Set<() => void>();
  let stopFollowing: (() => void) | undefined;

  function set(next: T): void {
    if (Object.is(next, value)) return;
    value = next;
    for (const listener of [...listeners]) listener();
  }

  return {
    set,
    current: () => value,
    subscribe(onChange) {
      // One of its own for each call, so that the same function can listen twice.
      const listener = () => onChange();
      listeners.add(listener);
      if (listeners.size === 1) stopFollowing = follow?.(set);
      return () => {
        if (listeners.delete(listener) && listeners.size === 0) stopFollowing?.();
      };
    },
  };
}
