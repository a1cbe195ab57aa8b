import type { UnknownAction } from 'redux';
import { createAction } from '@/core/store/createAction';
import { viewerChanged } from '@/core/user/actions';
import type { Payment } from './records';

/** The account's payments as far as they matter to the running app, the newest last. */
export type PaymentState = readonly Payment[];

/** Adds a payment, or puts it in the place of what was known of it. */
export const setPayment = createAction<Payment>('SET_PAYMENT');

const NOTHING: PaymentState = [];

export function paymentReducer(state = NOTHING, action: UnknownAction): PaymentState {
  if (setPayment.match(action)) {
    const payment = action.payload;
    const others = state.filter(({ begunAt }) => begunAt !== payment.begunAt);
    return [...others, payment].sort((one, other) => one.begunAt - other.begunAt);
  }
  if (viewerChanged.match(action) && action.payload === 'account') return NOTHING;
  return state;
}

export const selectPayments = ({ payment }: { payment: PaymentState }) => payment;
export const selectPayment = ({ payment }: { payment: PaymentState }) => payment.at(-1);
