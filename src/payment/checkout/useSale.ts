import { useStore } from 'react-redux';
import { useNewestRun } from '@/common/useNewestRun';
import { inTime } from '@/core/api/inTime';
import { captureError, Severity } from '@/core/errors/captureError';
import { i18n } from '@/core/translation/i18n';
import { setUserDetails } from '@/core/user/actions';
import type { Subscription, UserDetails } from '@/core/user/records';
import { selectUserPlanUuid } from '@/core/user/selectors';
import { checkPayments, loadNewPlan } from '@/payment/confirmation/checkPayments';
import { recallPayments, setPaymentStage, type WithPayment } from '@/payment/confirmation/keepPayment';
import { planRead, selectPayments } from '@/payment/confirmation/paymentReducer';
import { isUnsettled, type Payment } from '@/payment/confirmation/records';
import { showPaymentError } from '@/payment/errors';
import type { PlanPrice } from '@/payment/plans/records';
import { describeNewPlan } from '@/payment/result/newPlan';
import { isBilledElsewhere, sendElsewhere } from '@/payment/subscription/changePlan';
import { getCurrentSubscription } from '@/payment/subscription/service';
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

/** With the plan that the account had then. */
const orderOf = ({ uid, plan }: UserDetails, price: PlanPrice) =>
  `${uid} ${plan?.uuid} ${plan?.expireAt} ${price.uuid}`;

/** Some backends call it the account's subscription before it is paid. */
let newestOrder = '';

/** All that is sold is sold here. */
export function useSale() {
  const store = useStore<WithPayment>();
  const tellOfPlan = useTellOfPlan();
  const beginRun = useNewestRun();
  const [attempt, isSelling] = useOneAttempt();

  /** `agreed` are the payments in spite of which the customer wants to pay, as they stood when they were asked. */
  const startSale = <Order>(sale: Sale<Order>, agreed: readonly string[] = []): Promise<void> =>
    attempt(async () => {
      const run = beginRun();

      /**
       * The account may have a plan already, or have paid for one: a moment ago, in another window, on another device,
       * with a code.
       */
      const findObstacle = (details: UserDetails, { gateway, price }: Subscription) => {
        const state = store.getState();
        const payments = selectPayments(state);
        if (isBilledElsewhere(gateway)) return 'plan';
        // By their ids: a renewal only changes a plan's end.
        if (details.plan && details.plan.uuid !== selectUserPlanUuid(state)) return 'plan';
        if (payments.some(({ stage }) => stage === 'confirmed')) return 'plan';
        const isUnpaid =
          newestOrder === orderOf(details, sale.price) && payments.every(({ stage }) => stage !== 'made');
        if (price?.uuid === sale.price.uuid && !isUnpaid) return 'plan';
        // While the customer was asked, another window may have begun a payment, or made one.
        const isAgreed = (payment: Payment) => agreed.includes(stateOf(payment));
        return payments.filter(isUnsettled).every(isAgreed) ? undefined : 'payment';
      };

      /** Goes on with who may pay, and tells the others what is in the way. */
      const serve = async (next: (details: UserDetails) => Promise<void> | void) => {
        await recallPayments(store);
        const [details, subscription] = await Promise.all([checkPayments(store), askForSubscription()]);
        if (run.aborted) return;
        if (!details || !subscription) return showPaymentError();
        const obstacle = findObstacle(details, subscription);
        if (obstacle === 'plan') return tellOfPlan(details, subscription);
        const unsettled = selectPayments(store.getState()).filter(isUnsettled);
        if (obstacle === 'payment') {
          return askBeforeAnother(unsettled, () => run.aborted || startSale(sale, unsettled.map(stateOf)));
        }
        store.dispatch(setUserDetails(details));
        await next(details);
      };

      try {
        await serve(async (details) => {
          // Nobody knows better than the customer, who isn't asked about these again.
          for (const payment of selectPayments(store.getState())) {
            if (payment.stage === 'open') setPaymentStage(store, payment, 'declined');
          }
          newestOrder = orderOf(details, sale.price);
          const order = await inTime(sale.order());
          await serve(() => sale.pay(order, run));
        });
      } catch (error) {
        captureError(error, sale.source, Severity.Error);
        if (!run.aborted) sale.onFailure(error);
      }
    });

  return [startSale, isSelling] as const;
}

/** Not into the store, where an order would pass for the current plan. */
const askForSubscription = () =>
  getCurrentSubscription().catch((error) => captureError(error, 'payment/useSale', Severity.Error));

/** The customer may not have read of it yet. */
function useTellOfPlan() {
  const store = useStore<WithPayment>();
  const leave = useLeavePayment();

  return (details: UserDetails, subscription: Subscription) => {
    loadNewPlan(store, details, subscription);
    if (sendElsewhere(subscription.gateway)) return;
    // Not with showAlert, which drops it while another is open: the next "Pay" would sell a second plan.
    dialog.show({
      title: i18n.t('planSelector.currentPlan'),
      message: describeNewPlan(details),
      buttons: [
        { text: i18n.t('subscription.actions.changePlan'), style: 'cancel', onPress: returnToPlans },
        { text: i18n.t('payment.success.mobileCta'), onPress: leave },
      ],
      onClose: () => store.dispatch(planRead()),
    });
  };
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
