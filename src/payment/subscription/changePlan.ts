import { PaymentGateway } from '@/common/account';
import { showAlert } from '@/core/errors/showAlert';
import { i18n } from '@/core/translation/i18n';

const gatewaysOfTheApp: readonly PaymentGateway[] = [
  PaymentGateway.Payu,
  PaymentGateway.Stripe,
  PaymentGateway.RAZORPAY,
];

/** Whoever else bills a subscription manages it too. */
export function changePlan({ userSubscriptionGateway }: { userSubscriptionGateway?: PaymentGateway }) {
  return {
    canChangePlan:
      userSubscriptionGateway !== undefined && gatewaysOfTheApp.includes(userSubscriptionGateway),
  };
}

/** Where the viewer manages a subscription. */
export function displayPaymentProviderErrorText(gateway?: PaymentGateway) {
  switch (gateway) {
    case PaymentGateway.Apple:
      return 'iTunes';
    case PaymentGateway.Google:
      return i18n.t('subscription.withGoogle');
    case PaymentGateway.Amazon:
      return i18n.t('subscription.withAmazon');
    case PaymentGateway.ROKU:
      return i18n.t('subscription.withRoku');
    default:
      return i18n.t('subscription.withDefaultGateway');
  }
}

/** In place of a purchase that would leave the viewer with two plans. */
export function showManagedElsewhere(gateway: PaymentGateway) {
  showAlert({
    title: 'Your current plan is delivered by other provider',
    message: `Go to ${displayPaymentProviderErrorText(gateway)} to manage your subscription.`,
    buttons: [{ text: 'OK' }],
    cancelable: true,
  });
}
