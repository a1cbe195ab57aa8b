import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { HttpError } from '@/core/api/http';
import { captureError, Severity } from '@/core/errors/captureError';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { selectUserPlan } from '@/core/user/selectors';
import { RAZORPAY_ERROR_CODES } from '@/payment/errors';
import type { PlanOption } from '@/payment/plans/records';
import { changeSubscriptionPaymentMethod } from '@/payment/subscription/service';
import { buildSettings } from '@/platform/buildSettings';
import { checkout } from '@/platform/checkout';
import type { CheckoutOptions } from '@/platform/checkout/types';
import { dialog } from '@/platform/dialog';
import { productEvents } from '@/platform/productEvents';
import { createSubscription, getPlanOfferId } from './service';

function openCheckout(options: CheckoutOptions) {
  const key = buildSettings.RAZORPAY_KEY;
  if (!key) throw new Error('No razorpay key provided');
  return checkout.open({ ...options, key });
}

/** Sells a plan, or changes the card of a running subscription, in the gateway's own window. */
export function useRazorpayPayment(plan?: PlanOption) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const formerPlan = useSelector(selectUserPlan);
  const [razorpayPaymentProcessing, setIsProcessing] = useState(false);
  const [razorpayPaymentErrorCode, setErrorCode] = useState<string>();

  const handleRazorpayPayment = async (couponCode?: string) => {
    const price = plan?.externalPaymentPrice;
    if (!price) return;
    setIsProcessing(true);
    setErrorCode(undefined);
    try {
      const { offerId } = await getPlanOfferId();
      const result = await openCheckout(await createSubscription(price.uuid, offerId, couponCode));
      if (result === 'closed') return;
      productEvents.purchase([{ item_id: plan.uuid, item_name: plan.name, price: price.amount }]);
      navigation.navigate(RegisterScreenNames.paymentInProgress, { newPlanId: plan.uuid, formerPlan });
    } catch (error) {
      const code = error instanceof HttpError ? error.response?.data?.code : undefined;
      setErrorCode(code ?? RAZORPAY_ERROR_CODES.DEFAULT_ERROR);
      captureError(error, 'handleRazorpayPayment/createSubscription', Severity.Error);
    } finally {
      setIsProcessing(false);
    }
  };

  const handleRazorpayPaymentMethodChange = async () => {
    setIsProcessing(true);
    try {
      const options = await changeSubscriptionPaymentMethod();
      const isCardChange = Boolean(options.subscription_card_change);
      const result = await openCheckout({ ...options, subscription_card_change: isCardChange });
      if (result === 'closed') return;
      dialog.show({
        title: t('payment.changePaymentMethodSuccessHeader'),
        message: t('payment.changePaymentMethodSuccessDescription'),
      });
    } catch (error) {
      captureError(error, 'handleRazorpayPayment/paymentMethodChange', Severity.Error);
    } finally {
      setIsProcessing(false);
    }
  };

  return [
    handleRazorpayPayment,
    razorpayPaymentProcessing,
    handleRazorpayPaymentMethodChange,
    razorpayPaymentErrorCode,
  ] as const;
}
