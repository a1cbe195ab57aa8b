/*
 * Reports `navigator.onLine`, read anew at each event. True means only that there is a network,
 * not that a server answers.
 */
import type { Network } from './types';

export const network: Network = {
  subscribe(listener) {
    const report = () => listener(navigator.onLine);
    window.addEventListener('online', report);
    window.addEventListener('offline', report);
    report();
    return () => {
      window.removeEventListener('online', report);
      window.removeEventListener('offline', report);
    };
  },
  isConnected: async () => navigator.onLine,
};
