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
    let last = Date.now();
    const look = () => {
      if (Date.now() < last + CONTINUE_WATCHING_INTERVAL_API) return;
      last = Date.now();
      latest.current();
    };
    const timer = setInterval(look, 1000);
    const unsubscribe = store.subscribe(look);
    return () => {
      clearInterval(timer);
      unsubscribe();
    };
  }, [store]);
}
