import { useEffect, useEffectEvent } from 'react';
import { pauseAfter } from './pauseAfter';

/** Asks at once and again with growing pauses, for as long as the answer is wanted. */
export function useRepeat(ask: () => void, isWanted: boolean) {
  const askNow = useEffectEvent(ask);

  useEffect(() => {
    if (!isWanted) return;
    let timer: ReturnType<typeof setTimeout>;
    const run = (count: number) => {
      timer = setTimeout(run, pauseAfter(count), count + 1);
      askNow();
    };
    run(1);
    return () => clearTimeout(timer);
  }, [isWanted]);
}
