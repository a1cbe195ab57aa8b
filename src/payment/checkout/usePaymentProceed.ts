import { useNavigation } from '@react-navigation/native';
import { useSelector } from 'react-redux';
import { PaymentGateway } from '@/common/account';
import { navigate } from '@/core/navigation/navigationRef';
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import {
  AuthScreenNames,
  RegisterScreenNames,
  RootNavigationScreenNames,
} from '@/core/navigation/screenNames';
import { selectIsAnonymous, selectUserSubscription } from '@/core/user/selectors';
import type { PlanOption } from '@/payment/plans/records';
import { showManagedElsewhere } from '@/payment/subscription/changePlan';
import { useRazorpayPayment } from './useRazorpayPayment';

/** Leads from a chosen plan to whoever sells it, by way of the sign-in if need be. */
export function usePaymentProceed(selectedPlan?: PlanOption) {
  const navigation = useNavigation();
  const isAnonymous = useSelector(selectIsAnonymous);
  const gateway = useSelector(selectUserSubscription)?.gateway;
  const { setRedirectStateHandler } = useRedirectStateContext();
  const [payWithRazorpay, isPaymentProcessing, , paymentProceedErrorCode] = useRazorpayPayment(selectedPlan);

  const continuePayment = async (couponCode?: string) => {
    if (isAnonymous) {
      setRedirectStateHandler({ type: 'payment' });
      return navigate(RootNavigationScreenNames.auth, { screen: AuthScreenNames.login });
    }
    if (gateway === PaymentGateway.Google) return showManagedElsewhere(gateway);
    if (selectedPlan?.externalPaymentPrice) return payWithRazorpay(couponCode);
    const selectedPrice = selectedPlan?.attributedCheckoutPrice;
    if (selectedPrice)
      navigation.navigate(RegisterScreenNames.paymentSummary, { selectedPlan, selectedPrice });
  };

  return { continuePayment, isPaymentProcessing, paymentProceedErrorCode };
}
