import type { UnknownAction } from 'redux';
import { createAction } from '@/core/store/createAction';
import { viewerChanged } from '@/core/user/actions';
import type { Payment } from './records';

/** The account's payments as far as they matter to the running app, the newest last. */
export type PaymentState = readonly Payment[];

interface WithPayments {
  payment: PaymentState;
}

/** Adds a payment, or puts it in the place of what was known of it. */
export const setPayment = createAction<Payment>('SET_PAYMENT');
/** The customer has read which plan has come. */
export const planRead = createAction('PLAN_READ');

const NOTHING: PaymentState = [];

export function paymentReducer(state = NOTHING, action: UnknownAction): PaymentState {
  if (setPayment.match(action)) {
    const payment = action.payload;
    const others = state.filter(({ begunAt }) => begunAt !== payment.begunAt);
    return [...others, payment].sort((one, other) => one.begunAt - other.begunAt);
  }
  if (planRead.match(action)) return state.filter(({ stage }) => stage !== 'confirmed');
  if (viewerChanged.match(action) && action.payload === 'account') return NOTHING;
  return state;
}

export const selectPayments = ({ payment }: WithPayments) => payment;
/** How a payment stands by now. */
export const selectPayment = ({ payment }: WithPayments, { begunAt }: Pick<Payment, 'begunAt'>) =>
  payment.find((held) => held.begunAt === begunAt);
