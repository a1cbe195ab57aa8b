/*
 * Orders a checkout from the backend and opens the web page on which it is paid. The sale runs
 * through useSale: order fetches the context id, then pay records a payment under that id, builds
 * the link and navigates to the web view with both. The id is what ties the recorded payment to
 * the page.
 */
import { useNavigation } from '@react-navigation/native';
import { useSelector, useStore } from 'react-redux';
import { AuthenticationProvider } from '@/common/account';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { selectLoginMethod, selectUserEmail } from '@/core/user/selectors';
import { beginPayment, type WithPayment } from '@/payment/confirmation/keepPayment';
import type { Payment } from '@/payment/confirmation/records';
import { showPaymentError } from '@/payment/errors';
import type { PlanOption, PlanPrice } from '@/payment/plans/records';
import { buildSettings } from '@/platform/buildSettings';
import { createAttributedCheckout } from './service';
import { useSale } from './useSale';

/** What the screen of the web checkout is opened with. */
export interface AttributedCheckoutParams {
  /**
   * The web view sets the stage of this very payment when the page comes to an end.
   */
  payment: Payment;
  paymentLink: string;
}

/**
 * Encoding keeps the address whole within the query: a '+' in it becomes '%2B', where a bare one
 * is commonly read as a space. Without an address the link ends at the id.
 */
function getPaymentLink(contextId: string, billingEmail?: string) {
  const link = `${buildSettings.WEB_CLIENT_URL}/android/buy/${encodeURIComponent(contextId)}`;
  return billingEmail ? `${link}?billingEmail=${encodeURIComponent(billingEmail)}` : link;
}

/** Sells a plan on the service's own web page. */
export function useAttributedCheckout() {
  const navigation = useNavigation();
  const email = useSelector(selectUserEmail);
  // Apple may have made up the address, and mail for it would go astray.
  const isAppleUser = useSelector(selectLoginMethod) === AuthenticationProvider.APPLE;
  const store = useStore<WithPayment>();
  const [startSale, isLoading] = useSale();

  const startAttributedCheckout = (plan: PlanOption, price: PlanPrice) =>
    startSale({
      price,
      order: () =>
        createAttributedCheckout({ planUuid: plan.uuid, priceUuid: price.uuid, sourcePlatform: 'Android' }),
      // Runs with the answer of order, so no payment is recorded for a checkout that was never
      // created.
      pay({ contextId }) {
        const payment = beginPayment(store, {
          attributedCheckoutContextId: contextId,
          planUuid: plan.uuid,
          planName: plan.administrativeName,
          price: price.amount,
        });
        const paymentLink = getPaymentLink(contextId, isAppleUser ? undefined : email);
        navigation.navigate(RegisterScreenNames.attributedCheckout, { payment, paymentLink });
      },
      source: 'payment/AttributedCheckout',
      // Wrapped so that the error isn't handed on as an argument: showPaymentError takes a
      // callback, as the web view's call shows.
      onFailure: () => showPaymentError(),
    });

  return { startAttributedCheckout, isLoading };
}
