/**
 * Holds a lock among the pages of this browser until the given function is called, the page closes, or another one
 * steals it. Pages that came over plain HTTP have none.
 */
export function holdLock(name: string, options: LockOptions, onLost?: () => void) {
  let release = () => {};
  const isOver = new Promise<void>((resolve) => {
    release = resolve;
  });
  navigator.locks?.request(name, options, () => isOver).catch(onLost);
  return release;
}
