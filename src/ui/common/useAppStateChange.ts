/*
 * Tells when the app leaves or enters the `active` state, by comparing each state with the one
 * before.
 */
import { useEffect, useRef } from 'react';
import { appState } from '@/platform/appState';

interface AppStateHandlers {
  onForeground?: () => void;
  onBackground?: () => void;
}

export function useAppStateChange(handlers: AppStateHandlers) {
  // Refreshed on each render, so the single subscription calls the newest handlers.
  const latest = useRef(handlers);
  latest.current = handlers;

  useEffect(() => {
    let last = appState.current();
    return appState.subscribe((next) => {
      if (last !== 'active' && next === 'active') latest.current.onForeground?.();
      if (last === 'active' && next !== 'active') latest.current.onBackground?.();
      last = next;
    });
  }, []);
}
