import { fetchUserDetails, setUserDetails, setUserSubscription, viewerChanged } from '@/core/user/actions';
import type { UserDetails, UserPlan } from '@/core/user/records';
import { selectUserPlan } from '@/core/user/selectors';
import { getUserData } from '@/core/user/service';
import { selectAccount } from '@/core/user/viewer';
import { getAttributedCheckoutStatus } from '@/payment/checkout/service';
import { productEvents } from '@/platform/productEvents';
import { type PaymentStore, setPaymentStage } from './keepPayment';
import { selectPayments, setPayment } from './paymentReducer';
import { type BoughtPlan, isPending, isWebPayment, type Payment, type WebPayment } from './records';

/** What the backend says of a payment; nothing when it doesn't answer. */
type Finding = 'waiting' | 'declined' | 'confirmed' | undefined;

/** The user's record as the backend has it now; nothing without an answer. */
export async function askForDetails() {
  try {
    return (await getUserData()).data;
  } catch {
    return undefined;
  }
}

/** Asks the backend how the account's payments stand, and loads what a new plan changes. Tells whether one has come. */
export async function checkPayments(store: PaymentStore, record?: Promise<UserDetails | undefined>) {
  const pending = selectPayments(store.getState()).filter(isPending);
  const isRecordAsked = pending.some(({ purchase }) => !isWebPayment(purchase));
  const details = record ?? (isRecordAsked ? askForDetails() : undefined);
  const confirmed = await Promise.all(
    pending.map(async (payment) => {
      const { purchase, stage } = payment;
      const finding = isWebPayment(purchase)
        ? await askForPage(purchase)
        : findPlan(purchase, stage, await details);
      return note(store, payment, finding);
    }),
  );
  const hasCome = confirmed.includes(true);
  if (hasCome) loadNewPlan(store, await details);
  return hasCome;
}

async function askForPage({ attributedCheckoutContextId }: WebPayment): Promise<Finding> {
  try {
    const status = await getAttributedCheckoutStatus(attributedCheckoutContextId);
    if (!status.checkoutFinished) return 'waiting';
    return status.checkoutSuccess ? 'confirmed' : 'declined';
  } catch {
    return undefined;
  }
}

function findPlan(
  { newPlanId, formerPlan }: BoughtPlan,
  stage: Payment['stage'],
  details?: UserDetails,
): Finding {
  if (!details) return undefined;
  const { plan } = details;
  const isBought = !newPlanId || plan?.uuid === newPlanId;
  // Unless it was surely paid for, the same plan with another end has only been renewed.
  const isRenewed = stage !== 'made' && plan?.uuid === formerPlan?.uuid;
  return isBought && !isRenewed && isNewPlan(plan, formerPlan) ? 'confirmed' : 'waiting';
}

const isNewPlan = (plan?: UserPlan, former?: UserPlan) =>
  !!plan && (plan.uuid !== former?.uuid || plan.expireAt !== former.expireAt);

/** Gives whether the payment's plan has come by now. */
async function note(store: PaymentStore, asked: Payment, finding: Finding) {
  const payment = selectPayments(store.getState()).find(({ begunAt }) => begunAt === asked.begunAt);
  // Somebody else may have signed in, or heard of it first.
  if (payment?.stage !== asked.stage || !finding) return payment?.stage === 'confirmed';
  if (finding === 'waiting' || finding === payment.stage) {
    store.dispatch(setPayment({ ...payment, answers: payment.answers + 1 }));
    return false;
  }
  const { purchase } = payment;
  const isFirst = await setPaymentStage(store, payment, finding);
  if (finding === 'confirmed' && isFirst && isWebPayment(purchase)) reportPurchase(purchase);
  return finding === 'confirmed';
}

const reportPurchase = ({ planUuid, planName, price }: WebPayment) =>
  productEvents.purchase([{ item_id: planUuid, item_name: planName, price }]);

/** The screens that show the subscription ask for it again when it is missing. */
export function loadNewPlan({ dispatch, getState }: PaymentStore, details?: UserDetails) {
  const isNewer = details && isNewPlan(details.plan, selectUserPlan(getState()));
  dispatch(
    isNewer ? setUserDetails(details) : fetchUserDetails.request({ userUid: selectAccount(getState()) }),
  );
  dispatch(setUserSubscription(undefined));
  dispatch(viewerChanged('plan'));
}
