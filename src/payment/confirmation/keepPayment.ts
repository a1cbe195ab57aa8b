import type { Store } from 'redux';
import { parseJson } from '@/core/store/parseJson';
import type { UserState } from '@/core/user/records';
import { selectAccount } from '@/core/user/viewer';
import { storage } from '@/platform/storage';
import { type PaymentState, selectPayment, setPayment } from './paymentReducer';
import type { Payment, Purchase } from './records';

export interface WithPayment {
  payment: PaymentState;
  user: UserState;
}

export type PaymentStore = Store<WithPayment>;

const KEY = 'payment';
/** Milliseconds. What hasn't come by then is a matter for the support. */
const LIFETIME = 24 * 60 * 60 * 1000;

/** In the store, and on the device for as long as its end isn't known. */
function keepPayment({ dispatch }: PaymentStore, payment?: Payment) {
  dispatch(setPayment(payment));
  const isOver = !payment || payment.stage === 'confirmed' || payment.stage === 'declined';
  const saved = isOver ? storage.removeItem(KEY) : storage.setItem(KEY, JSON.stringify(payment));
  saved.catch(() => {}); // The running app knows it all the same.
}

/** Before the viewer can pay: by the time that an answer comes, the app may have been closed. */
export function beginPayment(store: PaymentStore, purchase: Purchase) {
  const account = selectAccount(store.getState());
  const held = selectPayment(store.getState());
  const former = held?.stage === 'made' ? held : undefined;
  keepPayment(store, { account, begunAt: Date.now(), purchase, former, stage: 'open' });
}

export function setPaymentStage(store: PaymentStore, stage: Payment['stage']) {
  const payment = selectPayment(store.getState());
  if (payment && payment.stage !== stage) keepPayment(store, { ...payment, stage });
}

const toLeft = (payment: Payment): Payment => payment.former ?? { ...payment, stage: 'left' };

/** Where one pays has gone away. The viewer may have paid before. */
export function leavePayment(store: PaymentStore) {
  const payment = selectPayment(store.getState());
  if (payment?.stage === 'open') keepPayment(store, toLeft(payment));
}

/** Nothing can have been paid. */
export function forgetPayment(store: PaymentStore) {
  const payment = selectPayment(store.getState());
  if (payment?.stage === 'open') keepPayment(store, payment.former);
}

/** What the app was closed over. */
export async function recallPayment(store: PaymentStore) {
  const payment = parseJson<Payment>(await storage.getItem(KEY));
  if (!payment?.purchase || selectPayment(store.getState())) return;
  const isOurs = payment.account === selectAccount(store.getState());
  if (!isOurs || Date.now() - payment.begunAt > LIFETIME) return;
  store.dispatch(setPayment(payment.stage === 'open' ? toLeft(payment) : payment));
}
