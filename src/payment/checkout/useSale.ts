import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector, useStore } from 'react-redux';
import { useNewestRun } from '@/common/useNewestRun';
import { showAlert } from '@/core/errors/showAlert';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { setUserDetails } from '@/core/user/actions';
import { selectUserDetails, selectUserSubscription } from '@/core/user/selectors';
import { askForDetails, checkPayments, loadNewPlan } from '@/payment/confirmation/checkPayments';
import { recallPayments, setPaymentStage, type WithPayment } from '@/payment/confirmation/keepPayment';
import { selectPayments } from '@/payment/confirmation/paymentReducer';
import { isUnsettled, type Payment } from '@/payment/confirmation/records';
import { showPaymentError } from '@/payment/errors';
import type { PlanPrice } from '@/payment/plans/records';
import { sendElsewhere } from '@/payment/subscription/changePlan';
import { useFetchCurrentSubscription } from '@/payment/subscription/useFetchCurrentSubscription';
import { useOneAttempt } from '@/payment/useOneAttempt';

interface Sale {
  price: PlanPrice;
  /** Lets the customer pay; the signal tells when they have left, or somebody else has signed in. */
  sell: (run: AbortSignal) => Promise<void> | void;
  /** Whether to pay although another payment is under way is asked at a later step. */
  isAskedLater?: boolean;
}

/**
 * All that is sold is sold here. The account may have its plan already, or have paid for one: a moment ago, in another
 * window, on another device, with a code.
 */
export function useSale() {
  const navigation = useNavigation();
  const store = useStore<WithPayment>();
  const { refresh } = useFetchCurrentSubscription(false);
  const askBeforeAnother = useAskBeforeAnother();
  const beginRun = useNewestRun();
  const [attempt, isSelling] = useOneAttempt();
  // The plan that the viewer came with: one that has come since may not have been noticed.
  const details = useSelector(selectUserDetails);
  const former = useRef(details);
  former.current ??= details;

  const startSale = (sale: Sale, agreed: readonly Payment[] = []): Promise<void> =>
    attempt(async () => {
      const run = beginRun();
      await recallPayments(store);
      const asked = askForDetails();
      const [hasCome, newest, record] = await Promise.all([checkPayments(store, asked), refresh(), asked]);
      if (run.aborted) return;
      const subscription = newest ?? selectUserSubscription(store.getState());
      if (sendElsewhere(subscription?.gateway)) return;
      // By their ids: a renewal only changes a plan's end.
      const planId = record?.plan?.uuid;
      const isNew = !!planId && !!former.current && planId !== former.current.plan?.uuid;
      if (hasCome || isNew || subscription?.price?.uuid === sale.price.uuid) {
        if (!hasCome) loadNewPlan(store, record);
        return navigation.navigate(RegisterScreenNames.paymentSuccess);
      }
      // Without an answer nobody knows whether there is something to sell.
      if (!record || !subscription) return showPaymentError();
      const unsettled = sale.isAskedLater ? [] : selectPayments(store.getState()).filter(isUnsettled);
      // While the customer was asked, another window may have begun a payment, or made one.
      const isAgreed = ({ begunAt, stage }: Payment) =>
        agreed.some((payment) => payment.begunAt === begunAt && payment.stage === stage);
      if (!unsettled.every(isAgreed)) {
        const isMade = unsettled.some(({ stage }) => stage === 'made');
        return askBeforeAnother(isMade, () => {
          if (!run.aborted) startSale(sale, unsettled);
        });
      }
      // Nobody knows better than the customer, who isn't asked about the others again.
      for (const payment of unsettled) {
        if (payment.stage !== 'made') setPaymentStage(store, payment, 'declined');
      }
      // What the payment is compared with later.
      store.dispatch(setUserDetails(record));
      await sale.sell(run);
    });

  return [startSale, isSelling] as const;
}

function useAskBeforeAnother() {
  const { t } = useTranslation();
  return (isMade: boolean, onPay: () => void) => {
    const message = t('payment.processing.timeoutMessage');
    showAlert({
      title: t(isMade ? 'payment.processing.heading' : 'payment.paymentNotFinishedAlert.title'),
      message: isMade ? `${message} ${t('payment.processing.dontInitNewPaymentMessage')}` : message,
      buttons: [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('orderSummary.cta'), onPress: onPay },
      ],
      cancelable: true,
    });
  };
}
