import type { Store } from 'redux';
import { createQueue } from '@/common/createQueue';
import { parseJson } from '@/core/store/parseJson';
import type { UserState } from '@/core/user/records';
import { selectAccount } from '@/core/user/viewer';
import { deviceStorage } from '@/platform/storage';
import { type PaymentState, selectPayment, setPayment } from './paymentReducer';
import { isUnsettled, type Payment } from './records';

export interface WithPayment {
  payment: PaymentState;
  user: UserState;
}

export type PaymentStore = Store<WithPayment>;

/** Outlives a sign-out, and is the same in all windows. */
const keyOf = (account: string) => `payments.${account}`;

async function readPayments(account: string): Promise<Payment[]> {
  const payments = parseJson<Payment[]>(await deviceStorage.getItem(keyOf(account)));
  if (!Array.isArray(payments)) return [];
  return payments.filter(isUnsettled).map((payment) => ({ ...payment, answers: 0 }));
}

/** Keeps a payment for as long as it is unsettled, and tells whether it was there before. */
async function savePayment(payment: Payment) {
  const key = keyOf(payment.account);
  const known = await readPayments(payment.account);
  const others = known.filter(({ begunAt }) => begunAt !== payment.begunAt);
  const kept = isUnsettled(payment) ? [...others, payment] : others;
  await (kept.length > 0 ? deviceStorage.setItem(key, JSON.stringify(kept)) : deviceStorage.removeItem(key));
  return others.length < known.length;
}

/** Each change on the device builds on the one before. */
const inOrder = createQueue();

function keepPayment({ dispatch, getState }: PaymentStore, payment: Payment) {
  if (payment.account === selectAccount(getState())) dispatch(setPayment(payment));
  // If it fails, the running app knows the payment all the same.
  return inOrder(() => savePayment(payment)).catch(() => true);
}

/** Just before the customer can pay: by the time that an answer comes, the app may have been closed. */
export function beginPayment(store: PaymentStore, purchase: Payment['purchase']) {
  const account = selectAccount(store.getState());
  const payment: Payment = { account, begunAt: Date.now(), purchase, stage: 'open', answers: 0 };
  keepPayment(store, payment);
  return payment;
}

/** Gives whether the payment was still awaited: of the windows that follow it, one is the first to see its plan come. */
export async function setPaymentStage(store: PaymentStore, payment: Payment, stage: Payment['stage']) {
  // The plan may come while the customer is still in the gateway's window.
  if (selectPayment(store.getState(), payment)?.stage === 'confirmed') return false;
  return keepPayment(store, { ...payment, stage, answers: 0 });
}

/** Learns of the account's payments from before a restart or a sign-out, and from other windows. */
export async function recallPayments(store: PaymentStore) {
  const account = selectAccount(store.getState());
  const kept = await inOrder(() => readPayments(account)).catch(() => []);
  if (account !== selectAccount(store.getState())) return;
  for (const payment of kept) {
    const held = selectPayment(store.getState(), payment)?.stage;
    // Another window may have made it since this one gave it up.
    const isMadeSince = payment.stage === 'made' && (held === 'open' || held === 'declined');
    if (!held || isMadeSince) store.dispatch(setPayment(payment));
  }
}
