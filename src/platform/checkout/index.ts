/// <reference path="./razorpay.d.ts" />
import RazorpayCheckout from 'react-native-razorpay';
import { os } from '@/platform/os';
import type { Checkout } from './types';

export const checkout: Checkout = {
  isAllowed: () => os() === 'android',
  async open(options) {
    // Throws at once when there is no window to open.
    const payment = RazorpayCheckout.open(options);
    return payment.then(
      () => 'authorised',
      () => 'closed',
    );
  },
};
