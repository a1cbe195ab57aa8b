/// <reference path="./razorpay.d.ts" />
import { whenSeen } from '@/platform/appState/whenSeen';
import { os } from '@/platform/os';
import type { Checkout } from './types';

export const checkout: Checkout = {
  isAllowed: () => os() === 'android',
  // The app has a single window.
  lock: () => () => {},
  async open(options, signal) {
    // The customer may have looked into another app while the order was made.
    await new Promise<void>(whenSeen);
    if (signal?.aborted) return 'closed';
    // Not with the app, which would end at its start where the library's native half is missing.
    const { default: RazorpayCheckout } = await import('react-native-razorpay');
    try {
      await RazorpayCheckout.open(options);
      return 'authorised';
    } catch (error) {
      // There is no window to open.
      if (error instanceof Error) throw error;
      const { code } = error as { code?: number };
      // Once a payment has begun, which the gateway then names, the money may be on its way.
      const hasBegun = JSON.stringify(error).includes('pay_');
      return code === 0 && !hasBegun ? 'closed' : 'left';
    }
  },
};
