/*
 * Derives the app's status from the visibility of the page: hidden means background, anything else
 * active. Inactive is never reported here.
 */
import type { AppState } from './types';

const current = () => (document.visibilityState === 'hidden' ? 'background' : 'active');

export const appState: AppState = {
  current,
  subscribe(listener) {
    const report = () => listener(current());
    document.addEventListener('visibilitychange', report);
    return () => document.removeEventListener('visibilitychange', report);
  },
};
