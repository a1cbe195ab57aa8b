import { isAtScreen, navigationRef } from '@/core/navigation/navigationRef';
import { RegisterScreenNames } from '@/core/navigation/screenNames';

const { attributedCheckout, paymentInProgress, paymentSuccess, paymentFailed } = RegisterScreenNames;
const isPaying = () => isAtScreen([attributedCheckout, paymentInProgress, paymentSuccess, paymentFailed]);

/** The gateway's own one, until it has closed and what follows is in front. It lies over whatever screen is open. */
let paymentWindow: Promise<void> | undefined;

export function followWindow<Result>(paying: Promise<Result>) {
  paymentWindow = paying
    .catch(() => {})
    .then(() => {
      paymentWindow = undefined;
    });
  return paying;
}

/** For what would take the screen away from a payment: runs it as soon as none is in front. */
export function afterPayment(run: () => void) {
  if (paymentWindow) return void paymentWindow.then(() => afterPayment(run));
  if (!isPaying()) return run();
  const stopListening = navigationRef.addListener('state', () => {
    if (isPaying()) return;
    stopListening();
    run();
  });
}
