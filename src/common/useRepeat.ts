import { useEffect, useEffectEvent } from 'react';

const FIRST_PAUSE = 3000;
const LONGEST_PAUSE = 60_000;

/** Asks at once and again with growing pauses, for as long as the answer is wanted. */
export function useRepeat(ask: () => void, isWanted: boolean) {
  const askNow = useEffectEvent(ask);

  useEffect(() => {
    if (!isWanted) return;
    let pause = FIRST_PAUSE;
    let timer: ReturnType<typeof setTimeout>;
    const run = () => {
      timer = setTimeout(run, pause);
      pause = Math.min(pause * 2, LONGEST_PAUSE);
      askNow();
    };
    run();
    return () => clearTimeout(timer);
  }, [isWanted]);
}
