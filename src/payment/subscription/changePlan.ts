import { PaymentGateway } from '@/common/account';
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
