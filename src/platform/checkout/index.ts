/// <reference path="./razorpay.d.ts" />
import { os } from '@/platform/os';
import type { Checkout } from './types';

/** Of a customer who closes the window. */
const CANCELLED = 0;

export const checkout: Checkout = {
  isAllowed: () => os() === 'android',
  // The app has a single window.
  takePlace: () => () => {},
  async open(options) {
    // Not before: iPhones, which sell no plans, don't have it.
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
      return code === CANCELLED && !hasBegun ? 'closed' : 'left';
    }
  },
};
