import { useNavigation } from '@react-navigation/native';
import { useSelector, useStore } from 'react-redux';
import { AuthenticationProvider } from '@/common/account';
import { useNewestRun } from '@/common/useNewestRun';
import { inTime } from '@/core/api/inTime';
import { captureError, Severity } from '@/core/errors/captureError';
import { showAlert } from '@/core/errors/showAlert';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { selectLoginMethod, selectUserEmail } from '@/core/user/selectors';
import { loadNewPlan } from '@/payment/confirmation/checkPayment';
import { beginPayment, type WithPayment } from '@/payment/confirmation/keepPayment';
import type { WebPayment } from '@/payment/confirmation/records';
import type { PlanOption, PlanPrice } from '@/payment/plans/records';
import { useFetchCurrentSubscription } from '@/payment/subscription/useFetchCurrentSubscription';
import { useOneAttempt } from '@/payment/useOneAttempt';
import { buildSettings } from '@/platform/buildSettings';
import { createAttributedCheckout } from './service';

/** What the screen of the web checkout is opened with. */
export interface AttributedCheckoutParams extends WebPayment {
  paymentLink: string;
}

export function showPaymentError(onPress?: () => void) {
  showAlert({
    title: 'Payment error',
    message: 'Something went wrong - please try again or contact support',
    buttons: [{ text: 'OK', onPress }],
    cancelable: true,
  });
}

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
  const { refresh } = useFetchCurrentSubscription(false);
  const [attempt, isLoading] = useOneAttempt();
  const beginRun = useNewestRun();

  const startAttributedCheckout = (plan: PlanOption, price: PlanPrice) =>
    attempt(async () => {
      const run = beginRun();
      try {
        // A former payment may have been confirmed while the summary was open.
        const isPaid = (await refresh())?.price?.uuid === price.uuid;
        if (run.aborted) return;
        if (isPaid) {
          loadNewPlan(store);
          return navigation.navigate(RegisterScreenNames.paymentSuccess);
        }
        const order = { planUuid: plan.uuid, priceUuid: price.uuid, sourcePlatform: 'Android' } as const;
        const { contextId } = await inTime(createAttributedCheckout(order));
        if (run.aborted) return;
        const payment: WebPayment = {
          attributedCheckoutContextId: contextId,
          planUuid: plan.uuid,
          planName: plan.administrativeName,
          price: price.amount,
        };
        beginPayment(store, payment);
        const paymentLink = getPaymentLink(contextId, isAppleUser ? undefined : email);
        navigation.navigate(RegisterScreenNames.attributedCheckout, { ...payment, paymentLink });
      } catch (error) {
        captureError(error, 'payment/AttributedCheckout', Severity.Error);
        if (!run.aborted) showPaymentError();
      }
    });

  return { startAttributedCheckout, isLoading };
}
