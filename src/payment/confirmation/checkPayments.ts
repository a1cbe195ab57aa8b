import { fetchUserDetails, setUserDetails, setUserSubscription, viewerChanged } from '@/core/user/actions';
import type { Subscription, UserDetails, UserPlan } from '@/core/user/records';
import { selectUserPlan } from '@/core/user/selectors';
import { getUserData } from '@/core/user/service';
import { selectAccount } from '@/core/user/viewer';
import { getAttributedCheckoutStatus } from '@/payment/checkout/service';
import { productEvents } from '@/platform/productEvents';
import { type PaymentStore, setPaymentStage } from './keepPayment';
import { selectPayment, selectPayments, setPayment } from './paymentReducer';
import { isWebPayment, type Payment, type WebPayment } from './records';

/** What the backend says of a payment; nothing when it doesn't answer. */
type Finding = 'waiting' | 'declined' | 'confirmed' | undefined;

/**
 * Asks the backend how the account's payments stand, and loads what a new plan changes. Gives the user's record from
 * after that; nothing without an answer.
 */
export async function checkPayments(store: PaymentStore) {
  const payments = selectPayments(store.getState()).filter(({ stage }) => stage !== 'confirmed');
  const pages = await Promise.all(payments.map(({ purchase }) => askForPage(purchase)));
  // Not before: it would lack the plan that a page has just brought.
  const details = await askForDetails();
  const news = payments.map((payment, index) =>
    note(store, payment, pages[index] ?? findPlan(payment, details)),
  );
  if (news.includes('confirmed')) loadNewPlan(store, details);
  return details;
}

async function askForDetails() {
  try {
    return (await getUserData()).data;
  } catch {
    return undefined;
  }
}

async function askForPage(purchase: Payment['purchase']): Promise<Finding> {
  if (!isWebPayment(purchase)) return undefined;
  try {
    const status = await getAttributedCheckoutStatus(purchase.attributedCheckoutContextId);
    if (!status.checkoutFinished) return 'waiting';
    return status.checkoutSuccess ? 'confirmed' : 'declined';
  } catch {
    return undefined;
  }
}

function findPlan({ purchase, stage }: Payment, details?: UserDetails): Finding {
  if (isWebPayment(purchase) || !details) return undefined;
  const { newPlanId, formerPlan } = purchase;
  const { plan } = details;
  const isBought = !newPlanId || plan?.uuid === newPlanId;
  // Unless it was surely paid for, the same plan with another end has only been renewed.
  const isRenewed = stage !== 'made' && plan?.uuid === formerPlan?.uuid;
  return isBought && !isRenewed && isNewPlan(plan, formerPlan) ? 'confirmed' : 'waiting';
}

export const isNewPlan = (plan?: UserPlan, former?: UserPlan) =>
  !!plan?.uuid && (plan.uuid !== former?.uuid || plan.expireAt !== former.expireAt);

/** Gives the payment's new stage, if it has one. */
function note(store: PaymentStore, asked: Payment, finding: Finding) {
  const payment = selectPayment(store.getState(), asked);
  // Somebody else may have signed in, or more have been said of it.
  if (!finding || payment?.stage !== asked.stage) return undefined;
  if (finding === 'waiting' || finding === payment.stage) {
    store.dispatch(setPayment({ ...payment, answers: payment.answers + 1 }));
    return undefined;
  }
  const { purchase } = payment;
  setPaymentStage(store, payment, finding).then((isFirst) => {
    if (finding === 'confirmed' && isFirst && isWebPayment(purchase)) reportPurchase(purchase);
  });
  return finding;
}

const reportPurchase = ({ planUuid, planName, price }: WebPayment) =>
  productEvents.purchase([{ item_id: planUuid, item_name: planName, price }]);

/** The screens that show the subscription ask for it again when it is missing. */
export function loadNewPlan(
  { dispatch, getState }: PaymentStore,
  details?: UserDetails,
  subscription?: Subscription,
) {
  const isNewer = details && isNewPlan(details.plan, selectUserPlan(getState()));
  dispatch(
    isNewer ? setUserDetails(details) : fetchUserDetails.request({ userUid: selectAccount(getState()) }),
  );
  dispatch(setUserSubscription(subscription));
  dispatch(viewerChanged('plan'));
}
