import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { AuthenticationProvider } from '@/common/account';
import { captureError, Severity } from '@/core/errors/captureError';
import { showAlert } from '@/core/errors/showAlert';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { selectLoginMethod, selectUserEmail } from '@/core/user/selectors';
import type { PlanOption, PlanPrice } from '@/payment/plans/records';
import { buildSettings } from '@/platform/buildSettings';
import { createAttributedCheckout } from './service';

/** What the screen of the web checkout is opened with. */
export interface AttributedCheckoutParams {
  paymentLink: string;
  attributedCheckoutContextId: string;
  planUuid: string;
  planName: string;
  /** In hundredths of the currency's unit. */
  price: number;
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
  const [isLoading, setIsLoading] = useState(false);

  const startAttributedCheckout = async (plan: PlanOption, price: PlanPrice) => {
    setIsLoading(true);
    try {
      const { contextId } = await createAttributedCheckout({
        planUuid: plan.uuid,
        priceUuid: price.uuid,
        sourcePlatform: 'Android',
      });
      const params: AttributedCheckoutParams = {
        paymentLink: getPaymentLink(contextId, isAppleUser ? undefined : email),
        attributedCheckoutContextId: contextId,
        planUuid: plan.uuid,
        planName: plan.administrativeName,
        price: price.amount,
      };
      navigation.navigate(RegisterScreenNames.attributedCheckout, params);
    } catch (error) {
      showPaymentError();
      captureError(error, 'payment/AttributedCheckout', Severity.Error);
    }
    setIsLoading(false);
  };

  return { startAttributedCheckout, isLoading };
}
