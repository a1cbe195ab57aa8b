import { useStore } from 'react-redux';
import { useNewestRun } from '@/common/useNewestRun';
import { inTime } from '@/core/api/inTime';
import { captureError, Severity } from '@/core/errors/captureError';
import { i18n } from '@/core/translation/i18n';
import { setUserDetails } from '@/core/user/actions';
import type { UserDetails } from '@/core/user/records';
import { selectUserPlanUuid } from '@/core/user/selectors';
import { checkPayments, loadNewPlan } from '@/payment/confirmation/checkPayments';
import { recallPayments, setPaymentStage, type WithPayment } from '@/payment/confirmation/keepPayment';
import { planRead, selectPayments } from '@/payment/confirmation/paymentReducer';
import { isUnsettled, type Payment } from '@/payment/confirmation/records';
import { showPaymentError } from '@/payment/errors';
import type { PlanPrice } from '@/payment/plans/records';
import { describeNewPlan } from '@/payment/result/newPlan';
import { sendElsewhere } from '@/payment/subscription/changePlan';
import { useFetchCurrentSubscription } from '@/payment/subscription/useFetchCurrentSubscription';
import { returnToPlans, useLeavePayment } from '@/payment/useLeavePayment';
import { useOneAttempt } from '@/payment/useOneAttempt';
import { dialog } from '@/platform/dialog';

interface Sale<Order> {
  price: PlanPrice;
  order: () => Promise<Order>;
  /** The signal tells when the customer has left, or somebody else has signed in. */
  pay: (order: Order, run: AbortSignal) => Promise<void> | void;
  /** What the report of a failure names. */
  source: string;
  onFailure: (error: unknown) => void;
}

const stateOf = ({ begunAt, stage }: Payment) => `${begunAt} ${stage}`;

/** All that is sold is sold here. */
export function useSale() {
  const store = useStore<WithPayment>();
  const { refresh } = useFetchCurrentSubscription(false);
  const tellOfPlan = useTellOfPlan();
  const beginRun = useNewestRun();
  const [attempt, isSelling] = useOneAttempt();

  /** `agreed` are the payments in spite of which the customer wants to pay, as they stood when they were asked. */
  const startSale = <Order>(sale: Sale<Order>, agreed: readonly string[] = []): Promise<void> =>
    attempt(async () => {
      const run = beginRun();

      /**
       * The account may have a plan already, or have paid for one: a moment ago, in another window, on another device,
       * with a code. Who may not pay is told why.
       */
      const mayPay = async () => {
        await recallPayments(store);
        const [details, subscription] = await Promise.all([checkPayments(store), refresh()]);
        if (run.aborted) return false;
        if (!details || !subscription) {
          showPaymentError();
          return false;
        }
        if (sendElsewhere(subscription.gateway)) return false;

        const payments = selectPayments(store.getState());
        // By their ids: a renewal only changes a plan's end.
        const isOther = !!details.plan && details.plan.uuid !== selectUserPlanUuid(store.getState());
        if (isOther) loadNewPlan(store, details, subscription);
        else store.dispatch(setUserDetails(details));
        const isUnread = isOther || payments.some(({ stage }) => stage === 'confirmed');
        if (isUnread || subscription.price?.uuid === sale.price.uuid) {
          tellOfPlan(details);
          return false;
        }

        const unsettled = payments.filter(isUnsettled);
        // While the customer was asked, another window may have begun a payment, or made one.
        if (!unsettled.every((payment) => agreed.includes(stateOf(payment)))) {
          askBeforeAnother(unsettled, () => run.aborted || startSale(sale, unsettled.map(stateOf)));
          return false;
        }
        // Nobody knows better than the customer, who isn't asked about these again.
        for (const payment of unsettled) {
          if (payment.stage === 'open') setPaymentStage(store, payment, 'declined');
        }
        return true;
      };

      try {
        if (!(await mayPay())) return;
        const order = await inTime(sale.order());
        if (await mayPay()) await sale.pay(order, run);
      } catch (error) {
        captureError(error, sale.source, Severity.Error);
        if (!run.aborted) sale.onFailure(error);
      }
    });

  return [startSale, isSelling] as const;
}

/** The customer may not have read of it yet. */
function useTellOfPlan() {
  const { dispatch } = useStore();
  const leave = useLeavePayment();

  return (details: UserDetails) =>
    // Not with showAlert, which drops it while another is open: the next "Pay" would sell a second plan.
    dialog.show({
      title: i18n.t('planSelector.currentPlan'),
      message: describeNewPlan(details) || i18n.t('payment.success.mobileDescription'),
      buttons: [
        { text: i18n.t('subscription.actions.changePlan'), style: 'cancel', onPress: returnToPlans },
        { text: i18n.t('payment.success.mobileCta'), onPress: leave },
      ],
      onClose: () => dispatch(planRead()),
    });
}

function askBeforeAnother(payments: readonly Payment[], onPay: () => void) {
  const isMade = payments.some(({ stage }) => stage === 'made');
  const message = i18n.t('payment.processing.timeoutMessage');
  dialog.show({
    title: i18n.t(isMade ? 'payment.processing.heading' : 'payment.paymentNotFinishedAlert.title'),
    message: isMade ? `${message} ${i18n.t('payment.processing.dontInitNewPaymentMessage')}` : message,
    buttons: [
      { text: i18n.t('common.cancel'), style: 'cancel' },
      { text: i18n.t('orderSummary.cta'), onPress: onPay },
    ],
  });
}
