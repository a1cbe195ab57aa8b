import type { Store } from 'redux';
import { parseJson } from '@/core/store/parseJson';
import type { UserState } from '@/core/user/records';
import { selectAccount } from '@/core/user/viewer';
import { deviceStorage } from '@/platform/storage';
import { type PaymentState, selectPayments, setPayment } from './paymentReducer';
import { isAwaited, type Payment, type Purchase } from './records';

export interface WithPayment {
  payment: PaymentState;
  user: UserState;
}

export type PaymentStore = Store<WithPayment>;

/** Outlives a sign-out, and is the same in all windows. */
const keyOf = (account: string) => `payments.${account}`;

async function readPayments(account: string) {
  const payments = parseJson<Payment[]>(await deviceStorage.getItem(keyOf(account)));
  return Array.isArray(payments) ? payments.filter(isAwaited) : [];
}

/** Keeps a payment until its plan has come, and tells whether it was there before. */
async function savePayment(payment: Payment) {
  const key = keyOf(payment.account);
  const known = await readPayments(payment.account);
  const others = known.filter(({ begunAt }) => begunAt !== payment.begunAt);
  const isKnown = others.length < known.length;
  // Another window may have seen the plan come.
  const isOver = payment.stage === 'confirmed' || (payment.stage !== 'open' && !isKnown);
  const kept = isOver ? others : [...others, payment];
  await (kept.length > 0 ? deviceStorage.setItem(key, JSON.stringify(kept)) : deviceStorage.removeItem(key));
  return isKnown;
}

/** Each change on the device builds on the one before. */
let lastSave = Promise.resolve(true);

function keepPayment({ dispatch, getState }: PaymentStore, payment: Payment) {
  if (payment.account === selectAccount(getState())) dispatch(setPayment(payment));
  // The running app knows it all the same.
  lastSave = lastSave.then(() => savePayment(payment)).catch(() => true);
  return lastSave;
}

/** Just before the customer can pay: by the time that an answer comes, the app may have been closed. */
export function beginPayment(store: PaymentStore, purchase: Purchase) {
  const account = selectAccount(store.getState());
  const payment: Payment = { account, begunAt: Date.now(), purchase, stage: 'open', answers: 0 };
  keepPayment(store, payment);
  return payment;
}

/** Gives whether the payment was still awaited: of the windows that follow it, one is the first to see its plan come. */
export const setPaymentStage = (store: PaymentStore, payment: Payment, stage: Payment['stage']) =>
  keepPayment(store, { ...payment, stage, answers: 0 });

/** The page on which one pays has gone away. The viewer may have paid before. */
export function leavePayment(store: PaymentStore, payment?: Payment) {
  const held = selectPayments(store.getState()).find(({ begunAt }) => begunAt === payment?.begunAt);
  if (held?.stage === 'open') setPaymentStage(store, held, 'left');
}

/** Learns of the account's payments from before a restart or a sign-out, and from other windows. */
export async function recallPayments(store: PaymentStore) {
  const account = selectAccount(store.getState());
  await lastSave;
  const known = await readPayments(account).catch(() => []);
  if (account !== selectAccount(store.getState())) return;
  for (const payment of known) {
    const held = selectPayments(store.getState()).find(({ begunAt }) => begunAt === payment.begunAt);
    // Nobody here sees how it ends.
    const stage = payment.stage === 'open' ? 'left' : payment.stage;
    // A declined one only changes what is known of it here.
    const isNews = held ? !['open', 'confirmed', stage].includes(held.stage) : stage !== 'declined';
    if (isNews) store.dispatch(setPayment({ ...payment, stage, answers: 0 }));
  }
}

/** Whether another window has let the customer pay since this one last learned of the payments. */
export async function isOvertaken(store: PaymentStore) {
  const { length } = selectPayments(store.getState());
  await recallPayments(store);
  return selectPayments(store.getState()).length > length;
}
