import type { AppUpdates } from './types';

/** A page is as new as its last load. */
export const appUpdates: AppUpdates = {
  check: async () => ({ shouldUpdate: false }),
  offer: async () => {},
};
