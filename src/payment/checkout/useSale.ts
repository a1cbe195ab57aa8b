import { useStore } from 'react-redux';
import { useNewestRun } from '@/common/useNewestRun';
import { inTime } from '@/core/api/inTime';
import { captureError, Severity } from '@/core/errors/captureError';
import { i18n } from '@/core/translation/i18n';
import { setUserDetails, setUserSubscription } from '@/core/user/actions';
import type { Subscription, UserDetails } from '@/core/user/records';
import { selectUserPlanUuid, selectUserSubscription } from '@/core/user/selectors';
import { checkPayments, isNewPlan, loadNewPlan } from '@/payment/confirmation/checkPayments';
import { recallPayments, setPaymentStage, type WithPayment } from '@/payment/confirmation/keepPayment';
import { planRead, selectPayments } from '@/payment/confirmation/paymentReducer';
import { isUnread, isUnsettled, type Payment } from '@/payment/confirmation/records';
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
  /** Gives nothing when the run has ended before anything was ordered. */
  order: (run: AbortSignal) => Promise<Order | undefined>;
  /** The signal tells when the customer has left, or somebody else has signed in. */
  pay: (order: Order, run: AbortSignal) => Promise<void> | void;
  /** What the report of a failure names. */
  source: string;
  onFailure: (error: unknown) => void;
}

const stateOf = ({ begunAt, stage }: Payment) => `${begunAt} ${stage}`;

const describeAccount = ({ uid, plan }: UserDetails, { price, nextPaymentDate }: Subscription) =>
  [uid, plan?.uuid, plan?.expireAt, price?.uuid, nextPaymentDate].join(' ');

/** The account as it was when a backend called its new order its subscription, before it was paid. */
let unpaid = '';

/** All that is sold is sold here. */
export function useSale() {
  const store = useStore<WithPayment>();
  const tellOfPlan = useTellOfPlan();
  const beginRun = useNewestRun();
  const [attempt, isSelling] = useOneAttempt();

  /** `agreed` is what the customer was asked about and wants to pay in spite of, as it stood then. */
  const startSale = <Order>(sale: Sale<Order>, agreed: readonly string[] = []): Promise<void> =>
    attempt(async () => {
      const run = beginRun();
      // What the store learns from here on, the customer hasn't read.
      const knownPlanId = selectUserPlanUuid(store.getState());

      /**
       * Gives the record of an account that may pay, and tells the others what is in the way. They may have a plan
       * already, or have paid for one: a moment ago, in another window, on another device, with a code.
       */
      const admit = async (ordered?: UserDetails) => {
        await recallPayments(store);
        // In turn: a new plan that another device pays for meanwhile may be missing in the first answer only.
        const subscription = await askForSubscription();
        const details = await checkPayments(store);
        // Again: another window may have begun a payment meanwhile, or made one.
        await recallPayments(store);
        if (run.aborted) return;
        if (!details || !subscription) return showPaymentError();

        const state = store.getState();
        const payments = selectPayments(state);
        const planId = details.plan?.uuid;
        const account = describeAccount(details, subscription);
        const hasThisPrice = subscription.price?.uuid === sale.price.uuid;
        if (ordered && hasThisPrice && !isNewPlan(details.plan, ordered.plan)) unpaid = account;
        const isSubscribed = hasThisPrice && account !== unpaid;
        const hasPlan =
          isBilledElsewhere(subscription.gateway) ||
          // By their ids: a renewal only changes a plan's end.
          (planId && planId !== knownPlanId) ||
          payments.some((payment) => isUnread(payment, planId)) ||
          (isSubscribed && planId === subscription.plan?.uuid);
        if (hasPlan) return tellOfPlan(details, subscription);

        const unsettled = payments.filter(isUnsettled);
        const doubts = unsettled.map(stateOf);
        // Nobody can tell whether a subscription is paid before its plan has come.
        if (isSubscribed) doubts.push(sale.price.uuid);
        if (!doubts.every((doubt) => agreed.includes(doubt))) {
          return askBeforeAnother(unsettled, () => run.aborted || startSale(sale, doubts));
        }
        store.dispatch(setUserDetails(details));
        if (!selectUserSubscription(state)) store.dispatch(setUserSubscription(subscription));
        return details;
      };

      try {
        const details = await admit();
        if (!details) return;
        // Nobody knows better than the customer, who isn't asked about these again.
        for (const payment of selectPayments(store.getState())) {
          if (payment.stage === 'open') setPaymentStage(store, payment, 'declined');
        }
        const order = await inTime(sale.order(run));
        if (order && (await admit(details))) await sale.pay(order, run);
      } catch (error) {
        captureError(error, sale.source, Severity.Error);
        if (!run.aborted) sale.onFailure(error);
      }
    });

  return [startSale, isSelling] as const;
}

/** Not into the store, where an order would take the place of the current plan. */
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
