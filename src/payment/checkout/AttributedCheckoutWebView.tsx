import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { captureError, Severity } from '@/core/errors/captureError';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { WebView } from '@/platform/webView';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';
import { type FinalSegment, getFinalSegment } from './getFinalSegment';
import { useAskBeforeCancel } from './useAskBeforeCancel';
import { type AttributedCheckoutParams, showPaymentError } from './useAttributedCheckout';

const { paymentFailed, paymentInProgress } = RegisterScreenNames;

/** The service's own payment page, until it has come to an end. */
export function AttributedCheckoutWebView() {
  const navigation = useNavigation();
  const { paymentLink, ...payment } = useRoute<RouteProp<{ checkout: AttributedCheckoutParams }>>().params;
  const [isOver, setIsOver] = useState(false);
  const returnToPlans = useAskBeforeCancel();

  const finish = (end: FinalSegment) => {
    setIsOver(true);
    if (end === 'login') returnToPlans();
    else if (end === 'failed') navigation.navigate(paymentFailed);
    // A page can say anything: whether the payment was made is asked of the backend.
    else navigation.navigate(paymentInProgress, payment);
  };

  const follow = (url: string) => {
    const end = getFinalSegment(url, paymentLink);
    if (end && !isOver) finish(end);
  };

  if (isOver) return null;
  return (
    <SafeAreaInset active>
      <WebView
        url={paymentLink}
        title="Payment"
        onAddress={follow}
        onError={(error) => {
          captureError(error, 'payment/AttributedCheckout/WebView', Severity.Error);
          showPaymentError(returnToPlans);
        }}
        androidLayerType="software"
      />
    </SafeAreaInset>
  );
}
