import { showAlert } from '@/core/errors/showAlert';
import { useBackKey } from '@/payment/useBackKey';
import { returnToPlans } from '@/payment/useLeavePayment';

/** Lets the back key give up a web payment only after a question. */
export function useAskBeforeCancel() {
  useBackKey(() =>
    showAlert({
      title: 'Cancel payment?',
      message: 'Are you sure you want to cancel this payment?',
      buttons: [{ text: 'Yes', onPress: returnToPlans }, { text: 'No' }],
      cancelable: true,
    }),
  );
}
