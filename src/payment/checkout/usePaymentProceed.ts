/*
 * Decides where a press on a chosen plan leads: to the sign-in, to the gateway's window or to the
 * summary of the web checkout. The price the plan carries makes the choice between the last two.
 * The state of the gateway's sale is passed on, so a screen needs only this hook.
 */
import { useNavigation } from '@react-navigation/native';
import { useSelector } from 'react-redux';
import { navigate } from '@/core/navigation/navigationRef';
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import {
  AuthScreenNames,
  RegisterScreenNames,
  RootNavigationScreenNames,
} from '@/core/navigation/screenNames';
import { selectIsAnonymous } from '@/core/user/selectors';
import type { PlanOption } from '@/payment/plans/records';
import { useFetchCurrentSubscription } from '@/payment/subscription/useFetchCurrentSubscription';
import { useRazorpayPayment } from './useRazorpayPayment';

/** Leads from a chosen plan to whoever sells it, by way of the sign-in if need be. */
export function usePaymentProceed(selectedPlan?: PlanOption) {
  const navigation = useNavigation();
  const isAnonymous = useSelector(selectIsAnonymous);
  const { setRedirectStateHandler } = useRedirectStateContext();
  const { subscription, isLoading } = useFetchCurrentSubscription();
  const [payWithRazorpay, isPaying, , paymentProceedErrorCode] = useRazorpayPayment(selectedPlan);

  // The action is dropped for an anonymous viewer, not kept for later; only the redirect state
  // remembers that a payment was wanted.
  const signInBefore = (action: () => void) => {
    if (!isAnonymous) return action();
    setRedirectStateHandler({ type: 'payment' });
    navigate(RootNavigationScreenNames.auth, { screen: AuthScreenNames.login });
  };

  // With both prices the external one wins, and with neither nothing happens. A coupon counts only
  // for the gateway; the summary isn't given it.
  const proceed = (couponCode?: string) => {
    if (selectedPlan?.externalPaymentPrice) return payWithRazorpay(couponCode);
    const selectedPrice = selectedPlan?.attributedCheckoutPrice;
    if (selectedPrice)
      navigation.navigate(RegisterScreenNames.paymentSummary, { selectedPlan, selectedPrice });
  };

  return {
    /** For an anonymous viewer the sign-in takes the action's place, and leads back to the plans. */
    signInBefore,
    continuePayment: (couponCode?: string) => signInBefore(() => proceed(couponCode)),
    isPaymentProcessing: isPaying,
    paymentProceedErrorCode,
    isLoadingSubscription: !isAnonymous && isLoading && !subscription,
  };
}
