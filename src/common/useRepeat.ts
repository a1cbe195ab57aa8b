import { useEffect } from 'react';
import { pauseAfter } from './pauseAfter';
import { useEffectEvent } from './useEffectEvent';

/** Asks at once and again with growing pauses, for as long as an answer is wanted; another text wants another one. */
export function useRepeat(ask: () => void, wanted: boolean | string | undefined) {
  const askNow = useEffectEvent(ask);

  useEffect(() => {
    if (!wanted) return;
    let timer: ReturnType<typeof setTimeout>;
    const run = (count: number) => {
      timer = setTimeout(run, pauseAfter(count), count + 1);
      askNow();
    };
    run(1);
    return () => clearTimeout(timer);
  }, [wanted]);
}
