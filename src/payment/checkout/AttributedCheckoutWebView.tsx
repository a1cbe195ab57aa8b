/*
 * Shows the payment page in a web view and watches its addresses for one that means the end. Each
 * address goes through follow to getFinalSegment, and the first end found goes to finish, which
 * records the payment's stage and leads on to the progress screen, the failure screen or back to
 * the plans. Once that has happened the component renders nothing.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { captureError, Severity } from '@/core/errors/captureError';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { setPaymentStage, type WithPayment } from '@/payment/confirmation/keepPayment';
import { showPaymentError } from '@/payment/errors';
import { returnToPlans } from '@/payment/useLeavePayment';
import { checkout } from '@/platform/checkout';
import { WebView } from '@/platform/webView';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';
import { type FinalSegment, getFinalSegment } from './getFinalSegment';
import { useAskBeforeCancel } from './useAskBeforeCancel';
import type { AttributedCheckoutParams } from './useAttributedCheckout';

const { paymentFailed, paymentInProgress } = RegisterScreenNames;

/** The service's own payment page, until it has come to an end. */
export function AttributedCheckoutWebView() {
  const navigation = useNavigation();
  const { payment, paymentLink } = useRoute<RouteProp<{ checkout: AttributedCheckoutParams }>>().params;
  const [isOver, setIsOver] = useState(false);
  const store = useStore<WithPayment>();
  useAskBeforeCancel();

  // What lock returns serves as the effect's cleanup: React runs it when isOver turns true or the
  // screen is unmounted, and no new lock is taken after the end.
  useEffect(() => {
    if (!isOver) return checkout.lock(returnToPlans);
  }, [isOver]);

  const finish = (end: FinalSegment) => {
    setIsOver(true);
    const isMade = end === 'success' || end === 'in-progress';
    // A page can say anything: whether the payment was made is asked of the backend.
    // That the viewer has to sign in again says nothing of it.
    if (end !== 'login') setPaymentStage(store, payment, isMade ? 'made' : 'declined');
    if (isMade) navigation.navigate(paymentInProgress, payment);
    else if (end === 'failed') navigation.navigate(paymentFailed, payment);
    else returnToPlans();
  };

  // Further addresses after the end are ignored, else the viewer could be led on twice. A link to
  // another site gives no end, even if it closes with '/success'.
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
