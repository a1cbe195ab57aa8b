import { fetchUserDetails, setUserSubscription, viewerChanged } from '@/core/user/actions';
import { getUserData } from '@/core/user/service';
import { selectAccount } from '@/core/user/viewer';
import { getAttributedCheckoutStatus } from '@/payment/checkout/service';
import { productEvents } from '@/platform/productEvents';
import { type PaymentStore, setPaymentStage } from './keepPayment';
import { selectPayment } from './paymentReducer';
import { type BoughtPlan, isWebPayment, type Purchase, type WebPayment } from './records';

/**
 * Asks the backend how the payment stands, and loads what a new plan changes. Gives the stage; nothing when there is no
 * payment to ask about.
 */
export async function checkPayment(store: PaymentStore) {
  const payment = selectPayment(store.getState());
  if (!payment || payment.stage === 'confirmed') return undefined;
  const { purchase } = payment;
  // A question without an answer is asked again.
  const stage = await findStage(purchase).catch(() => undefined);
  // Somebody else may have signed in, or heard of it first.
  if (stage && selectPayment(store.getState()) === payment) {
    setPaymentStage(store, stage);
    if (stage === 'confirmed') {
      if (isWebPayment(purchase)) reportPurchase(purchase);
      loadNewPlan(store);
    }
  }
  return selectPayment(store.getState())?.stage;
}

const findStage = (purchase: Purchase) =>
  isWebPayment(purchase) ? findWebStage(purchase) : findPlan(purchase);

async function findWebStage({ attributedCheckoutContextId }: WebPayment) {
  const status = await getAttributedCheckoutStatus(attributedCheckoutContextId);
  if (!status.checkoutFinished) return undefined;
  return status.checkoutSuccess ? 'confirmed' : 'declined';
}

async function findPlan({ newPlanId, formerPlan }: BoughtPlan) {
  const { plan } = (await getUserData()).data;
  const isNew = plan?.uuid !== formerPlan?.uuid || plan?.expireAt !== formerPlan?.expireAt;
  return plan?.uuid === newPlanId && isNew ? 'confirmed' : undefined;
}

const reportPurchase = ({ planUuid, planName, price }: WebPayment) =>
  productEvents.purchase([{ item_id: planUuid, item_name: planName, price }]);

/** The screens that show the subscription ask for it again when it is missing. */
export function loadNewPlan({ dispatch, getState }: PaymentStore) {
  dispatch(fetchUserDetails.request({ userUid: selectAccount(getState()) }));
  dispatch(setUserSubscription(undefined));
  dispatch(viewerChanged('plan'));
}
