import { useEffect, useRef } from 'react';
import { CONTINUE_WATCHING_INTERVAL_API } from '@/common/constants';
import { useVideoPlayerContext } from '@/player/state/VideoPlayerContext';

/**
 * Calls back once a minute. While Android's app is left no timer runs, but the film in its small window goes on telling
 * where it is.
 */
export function useEachMinute(callback: () => void) {
  const { store } = useVideoPlayerContext();
  const latest = useRef(callback);
  latest.current = callback;

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    let due = 0;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(run, CONTINUE_WATCHING_INTERVAL_API);
      due = Date.now() + CONTINUE_WATCHING_INTERVAL_API;
    };
    const run = () => {
      wait();
      latest.current();
    };
    wait();
    const unsubscribe = store.subscribe(() => {
      if (Date.now() >= due) run();
    });
    return () => {
      unsubscribe();
      clearTimeout(timer);
    };
  }, [store]);
}
