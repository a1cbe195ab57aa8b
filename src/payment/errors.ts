/*
 * Words the failures of a purchase. One code has a message of its own; any other, and a missing
 * one, gets the general message. The alert has a fixed text and lets the caller act when OK is
 * pressed.
 */
import { showAlert } from '@/core/errors/showAlert';
import { i18n } from '@/core/translation/i18n';

/** Codes of the backend. */
export const RAZORPAY_ERROR_CODES = {
  DEFAULT_ERROR: 'gateway/razorpay/subscription_create_default_error',
  CREATE_NEW_SUBSCRIPTION_FROZEN: 'gateway/razorpay/subscription_creation_frozen',
} as const;

/** What the viewer reads when a purchase couldn't be started. */
export function mapPaymentErrorToMessage(code?: string) {
  return i18n.t(
    code === RAZORPAY_ERROR_CODES.CREATE_NEW_SUBSCRIPTION_FROZEN
      ? 'errors.subscriptionFrozenErrorMessage'
      : 'errors.defaultSubscriptionCreateErrorError',
  );
}

export function showPaymentError(onPress?: () => void) {
  showAlert({
    title: 'Payment error',
    message: 'Something went wrong - please try again or contact support',
    buttons: [{ text: 'OK', onPress }],
    cancelable: true,
  });
}
