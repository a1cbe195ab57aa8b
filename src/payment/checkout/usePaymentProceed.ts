import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { useSelector, useStore } from 'react-redux';
import { useNewestRun } from '@/common/useNewestRun';
import { showAlert } from '@/core/errors/showAlert';
import { navigate } from '@/core/navigation/navigationRef';
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import {
  AuthScreenNames,
  RegisterScreenNames,
  RootNavigationScreenNames,
} from '@/core/navigation/screenNames';
import { selectIsAnonymous } from '@/core/user/selectors';
import { checkPayment, loadNewPlan } from '@/payment/confirmation/checkPayment';
import type { WithPayment } from '@/payment/confirmation/keepPayment';
import type { PlanOption } from '@/payment/plans/records';
import { changePlan, showManagedElsewhere } from '@/payment/subscription/changePlan';
import { useFetchCurrentSubscription } from '@/payment/subscription/useFetchCurrentSubscription';
import { useOneAttempt } from '@/payment/useOneAttempt';
import { useRazorpayPayment } from './useRazorpayPayment';

/** Leads from a chosen plan to whoever sells it, by way of the sign-in if need be. */
export function usePaymentProceed(selectedPlan?: PlanOption) {
  const navigation = useNavigation();
  const store = useStore<WithPayment>();
  const isAnonymous = useSelector(selectIsAnonymous);
  const { setRedirectStateHandler } = useRedirectStateContext();
  const { subscription, isLoading, refresh } = useFetchCurrentSubscription();
  const askBeforeAnother = useAskBeforeAnother();
  const beginRun = useNewestRun();
  const [attempt, isPaymentProcessing] = useOneAttempt();
  const [payWithRazorpay, , , paymentProceedErrorCode] = useRazorpayPayment(selectedPlan);

  const signInBefore = (action: () => void) => {
    if (!isAnonymous) return action();
    setRedirectStateHandler({ type: 'payment' });
    navigate(RootNavigationScreenNames.auth, { screen: AuthScreenNames.login });
  };

  const sell = async (couponCode?: string) => {
    if (selectedPlan?.externalPaymentPrice) return payWithRazorpay(couponCode);
    const selectedPrice = selectedPlan?.attributedCheckoutPrice;
    if (selectedPrice)
      navigation.navigate(RegisterScreenNames.paymentSummary, { selectedPlan, selectedPrice });
  };

  /** The plan may have been paid for already: a moment ago, in another window, on another device. */
  const sellOnce = async (couponCode?: string, isSure = false): Promise<void> => {
    const run = beginRun();
    const [stage, newest = subscription] = await Promise.all([checkPayment(store), refresh()]);
    // The viewer has left the plans, or somebody else has signed in.
    if (run.aborted) return;
    const { externalPaymentPrice, attributedCheckoutPrice } = selectedPlan ?? {};
    const price = externalPaymentPrice ?? attributedCheckoutPrice;
    const isPaid = !!price && newest?.price?.uuid === price.uuid;
    const gateway = newest?.gateway;
    if (gateway && !changePlan({ userSubscriptionGateway: gateway }).canChangePlan) {
      return showManagedElsewhere(gateway);
    }
    if (isPaid && stage !== 'confirmed') loadNewPlan(store);
    if (isPaid || stage === 'confirmed') return navigation.navigate(RegisterScreenNames.paymentSuccess);
    if (stage === 'made' && !isSure) {
      return askBeforeAnother(() => run.aborted || attempt(() => sellOnce(couponCode, true)));
    }
    return sell(couponCode);
  };

  return {
    /** For an anonymous viewer the sign-in takes the action's place, and leads back to the plans. */
    signInBefore,
    continuePayment: (couponCode?: string) => signInBefore(() => attempt(() => sellOnce(couponCode))),
    isPaymentProcessing,
    paymentProceedErrorCode,
    isLoadingSubscription: !isAnonymous && isLoading && !subscription,
  };
}

function useAskBeforeAnother() {
  const { t } = useTranslation();
  return (onPay: () => unknown) =>
    showAlert({
      title: t('payment.processing.heading'),
      message: `${t('payment.processing.timeoutMessage')} ${t('payment.processing.dontInitNewPaymentMessage')}`,
      buttons: [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('orderSummary.cta'), onPress: onPay },
      ],
      cancelable: true,
    });
}
