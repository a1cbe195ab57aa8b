/*
 * Holds a status that tests set by hand. It is stored before the listeners are called, so current
 * already agrees with what they hear.
 */
import type { AppState, AppStatus } from './types';

let status: AppStatus = 'active';
const listeners = new Set<(status: AppStatus) => void>();

export const appState: AppState = {
  current: () => status,
  subscribe(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

export const fakeAppState = {
  set(next: AppStatus) {
    status = next;
    for (const listener of listeners) listener(next);
  },
};
