import type { PaymentGateway } from '@/common/account';
import { showAlert } from '@/core/errors/showAlert';
import { i18n } from '@/core/translation/i18n';
import { getGateway } from '@/payment/gateways';

/** Whoever else bills a subscription manages it too. */
export function changePlan({
  userSubscriptionGateway: gateway,
}: {
  userSubscriptionGateway?: PaymentGateway;
}) {
  return { canChangePlan: gateway !== undefined && getGateway(gateway).manager === 'app' };
}

/** Where the viewer manages a subscription. */
export function displayPaymentProviderErrorText(gateway: PaymentGateway) {
  const { manager } = getGateway(gateway);
  return i18n.t(manager === 'app' ? 'subscription.withDefaultGateway' : manager);
}

export const isBilledElsewhere = (gateway?: PaymentGateway): gateway is PaymentGateway =>
  !!gateway && !changePlan({ userSubscriptionGateway: gateway }).canChangePlan;

/** Sends who pays somebody else already to them, in place of selling a second plan. Tells whether it has. */
export function sendElsewhere(gateway?: PaymentGateway) {
  if (!isBilledElsewhere(gateway)) return false;
  showAlert({
    title: 'Your current plan is delivered by other provider',
    message: `Go to ${displayPaymentProviderErrorText(gateway)} to manage your subscription.`,
    buttons: [{ text: 'OK' }],
    cancelable: true,
  });
  return true;
}
