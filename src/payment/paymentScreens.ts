import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { AttributedCheckoutWebView } from './checkout/AttributedCheckoutWebView';
import { PaymentSummary } from './checkout/PaymentSummary';
import { PaymentInProgress } from './result/PaymentInProgress';
import { PaymentFailed, PaymentSuccess } from './result/PaymentResults';

/** What each stack with a plan form also needs: the way from there to a paid plan. */
export const paymentScreens = [
  { name: RegisterScreenNames.paymentSummary, component: PaymentSummary },
  // Going back from these by a swipe would skip the questions that the back key asks.
  {
    name: RegisterScreenNames.attributedCheckout,
    component: AttributedCheckoutWebView,
    options: { gestureEnabled: false },
  },
  {
    name: RegisterScreenNames.paymentInProgress,
    component: PaymentInProgress,
    options: { gestureEnabled: false },
  },
  { name: RegisterScreenNames.paymentSuccess, component: PaymentSuccess, options: { gestureEnabled: false } },
  { name: RegisterScreenNames.paymentFailed, component: PaymentFailed, options: { gestureEnabled: false } },
];
