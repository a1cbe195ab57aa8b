import { navigationRef } from '@/core/navigation/navigationRef';
import { RegisterScreenNames } from '@/core/navigation/screenNames';

const { attributedCheckout, paymentInProgress, paymentSuccess, paymentFailed } = RegisterScreenNames;
const paymentRoutes: readonly string[] = [
  attributedCheckout,
  paymentInProgress,
  paymentSuccess,
  paymentFailed,
];

const isPaying = () =>
  navigationRef.isReady() && paymentRoutes.includes(navigationRef.getCurrentRoute()?.name ?? '');

/** For what would take the screen away from a payment: runs it as soon as none is in front. */
export function afterPayment(run: () => void) {
  if (!isPaying()) return run();
  const stopListening = navigationRef.addListener('state', () => {
    if (isPaying()) return;
    stopListening();
    run();
  });
}
