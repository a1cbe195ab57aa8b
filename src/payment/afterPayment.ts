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

/** The gateway's own one, until it closes. It lies over whatever screen is open. */
let paymentWindow: Promise<void> | undefined;

export function followWindow(closing: Promise<unknown>) {
  paymentWindow = closing
    .catch(() => {})
    .then(() => {
      paymentWindow = undefined;
    });
}

/** For what would take the screen away from a payment: runs it as soon as none is in front. */
export function afterPayment(run: () => void) {
  // Where the customer has agreed to pay, the screen that waits for the money is in front by then.
  if (paymentWindow) return void paymentWindow.then(() => afterPayment(run));
  if (!isPaying()) return run();
  const stopListening = navigationRef.addListener('state', () => {
    if (isPaying()) return;
    stopListening();
    run();
  });
}
