/*
 * Opens no window: `open` keeps its options and its resolver in `openWindow`, and stays pending
 * until `fakeCheckout.close` or the signal settles it.
 */
import { os } from '@/platform/os';
import type { Checkout, CheckoutOptions, CheckoutResult } from './types';

interface Window {
  options: CheckoutOptions;
  close: (result: CheckoutResult) => void;
}

let openWindow: Window | undefined;

export const fakeCheckout = {
  /** What the open window was given. */
  options: () => openWindow?.options,
  close(result: CheckoutResult) {
    // Does nothing when no window is open.
    openWindow?.close(result);
    openWindow = undefined;
  },
};

export const checkout: Checkout = {
  isAllowed: () => os() === 'android',
  lock: () => () => {},
  open: (options, signal) =>
    new Promise((close) => {
      openWindow = { options, close };
      signal?.addEventListener('abort', () => fakeCheckout.close('left'));
    }),
};
