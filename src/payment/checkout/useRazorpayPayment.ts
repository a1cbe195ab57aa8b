/*
 * Runs the two uses of the gateway's window: paying for a new plan and changing the card of a
 * subscription. A sale first gets its order, after the key and the offer, and then opens the
 * window; the result sets the payment's stage and, if authorised, leads to the progress screen. A
 * card change fetches its options, opens the same window and ends in a dialog. Both carry an abort
 * signal, checked after waiting, and both pass through followWindow, so that afterPayment holds
 * other navigation back meanwhile.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useStore } from 'react-redux';
import { useNewestRun } from '@/common/useNewestRun';
import { wait } from '@/common/wait';
import { HttpError } from '@/core/api/http';
import { inTime } from '@/core/api/inTime';
import { captureError, Severity } from '@/core/errors/captureError';
import { showFailure } from '@/core/errors/showAlert';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { selectUserPlan } from '@/core/user/selectors';
import { followWindow } from '@/payment/afterPayment';
import { beginPayment, setPaymentStage, type WithPayment } from '@/payment/confirmation/keepPayment';
import { RAZORPAY_ERROR_CODES } from '@/payment/errors';
import type { PlanOption } from '@/payment/plans/records';
import { changeSubscriptionPaymentMethod } from '@/payment/subscription/service';
import { useOneAttempt } from '@/payment/useOneAttempt';
import { buildSettings } from '@/platform/buildSettings';
import { checkout } from '@/platform/checkout';
import type { CheckoutOptions } from '@/platform/checkout/types';
import { dialog } from '@/platform/dialog';
import { productEvents } from '@/platform/productEvents';
import { MODAL_CHANGE } from '@/ui/modals/modalChange';
import { createSubscription, getPlanOfferId } from './service';
import { useSale } from './useSale';

/** Asked for before anything is ordered, which nobody could pay without it. */
function getKey() {
  const key = buildSettings.RAZORPAY_KEY;
  if (!key) throw new Error('No razorpay key provided');
  return key;
}

/**
 * A rejection is reported here and becomes the result 'failed', so the callers handle it next to
 * 'closed' and 'authorised' instead of in a catch.
 */
const openCheckout = (options: CheckoutOptions, signal: AbortSignal) =>
  checkout.open(options, signal).catch((error) => {
    captureError(error, 'payment/useRazorpayPayment', Severity.Error);
    return 'failed' as const;
  });

/** Sells a plan, or changes the card of a running subscription, in the gateway's own window. */
export function useRazorpayPayment(plan?: PlanOption) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const store = useStore<WithPayment>();
  const [startSale, isSelling] = useSale();
  const [attempt, isChangingCard] = useOneAttempt();
  const beginRun = useNewestRun();
  const [razorpayPaymentErrorCode, setErrorCode] = useState<string>();

  const handleRazorpayPayment = (couponCode?: string) => {
    const price = plan?.externalPaymentPrice;
    if (!price) return;
    setErrorCode(undefined);
    // Only the order needs it, and hears of its failure; meanwhile it is asked whether there will be one.
    const offer = getPlanOfferId();
    // Keeps a rejection from counting as unhandled while nothing awaits the offer yet. The promise
    // itself still rejects, so the await in order throws all the same.
    offer.catch(() => {});

    const pay = async (options: CheckoutOptions, run: AbortSignal) => {
      // Read before the window opens, since a payment may change the plan in the store.
      const formerPlan = selectUserPlan(store.getState());
      const payment = beginPayment(store, { newPlanId: plan.uuid, formerPlan });
      const result = await openCheckout(options, run);
      if (result === 'failed') setErrorCode(RAZORPAY_ERROR_CODES.DEFAULT_ERROR);
      if (result === 'failed' || result === 'closed') setPaymentStage(store, payment, 'declined');
      if (result !== 'authorised') return;
      setPaymentStage(store, payment, 'made');
      productEvents.purchase([{ item_id: plan.uuid, item_name: plan.name, price: price.amount }]);
      // The stage and the purchase are recorded even if the run was aborted, as the payment was
      // authorised; only the navigation is left out.
      if (!run.aborted) navigation.navigate(RegisterScreenNames.paymentInProgress, payment);
    };

    startSale({
      price,
      // The sequence matters: a missing key throws before anything is posted, and a run aborted
      // while the offer was awaited ends without an order. The key is spread in last, so it
      // replaces one in the answer.
      async order(run) {
        const key = getKey();
        const { offerId } = await offer;
        if (run.aborted) return undefined;
        return { ...(await createSubscription(price.uuid, offerId, couponCode)), key };
      },
      pay: (options, run) => followWindow(pay(options, run)),
      source: 'handleRazorpayPayment/createSubscription',
      // Errors other than an HttpError carry no code from the backend, and neither does an answer
      // without one; both get the default code.
      onFailure(error) {
        const code = error instanceof HttpError ? error.response?.data?.code : undefined;
        setErrorCode(code ?? RAZORPAY_ERROR_CODES.DEFAULT_ERROR);
      },
    });
  };

  const handleRazorpayPaymentMethodChange = () =>
    attempt(async () => {
      const run = beginRun();
      try {
        const key = getKey();
        // The slower of the two sets the pace, and a failed request skips the rest of the wait and
        // goes straight to the catch.
        const [options] = await Promise.all([
          inTime(changeSubscriptionPaymentMethod()),
          // The sheet that has asked is closing: an iPhone would open no window over it, and never say so.
          wait(MODAL_CHANGE),
        ]);
        if (run.aborted) return;
        // An absent flag becomes false, so the window is given a plain boolean in any case.
        const isCardChange = Boolean(options.subscription_card_change);
        const result = await followWindow(
          openCheckout({ ...options, key, subscription_card_change: isCardChange }, run),
        );
        if (result === 'failed') showFailure();
        // A window closed by the viewer ends here without a message, while a failure has already
        // been shown.
        if (result !== 'authorised') return;
        dialog.show({
          title: t('payment.changePaymentMethodSuccessHeader'),
          message: t('payment.changePaymentMethodSuccessDescription'),
        });
      } catch (error) {
        captureError(error, 'handleRazorpayPayment/paymentMethodChange', Severity.Error);
        // Else the viewer would count on the new card, and the old one is charged.
        if (!run.aborted) showFailure();
      }
    });

  return [
    handleRazorpayPayment,
    isSelling || isChangingCard,
    handleRazorpayPaymentMethodChange,
    razorpayPaymentErrorCode,
  ] as const;
}
