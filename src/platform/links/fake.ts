/*
 * Keeps links in memory: `open` applies the shared scheme check and then records the address
 * instead of leaving the app, while `receive` hands an address to the present subscribers as if it
 * came from outside.
 */
import { isOpenable } from './isOpenable';
import type { Links } from './types';

const listeners = new Set<(url: string) => void>();

export const fakeLinks = {
  launchUrl: null as string | null,
  /** The addresses opened so far, and "app-settings:" for the app's settings. */
  opened: [] as string[],
  receive(url: string) {
    for (const listener of listeners) listener(url);
  },
};

export const links: Links = {
  showAddress: true,
  returnsOwn: false,
  // Read at the call, so a test can still set the address after the module is loaded.
  launchUrl: async () => fakeLinks.launchUrl,
  subscribe(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  async open(url) {
    if (!isOpenable(url)) throw new Error('The scheme of this address is not opened');
    fakeLinks.opened.push(url);
  },
  async openAppSettings() {
    fakeLinks.opened.push('app-settings:');
  },
};
