import type { UnknownAction } from 'redux';
import { createAction } from '@/core/store/createAction';
import { viewerChanged } from '@/core/user/actions';
import type { Payment } from './records';

export interface PaymentState {
  /** The account's last one, as far as it matters to the running app. */
  current?: Payment;
}

export const setPayment = createAction<Payment | undefined>('SET_PAYMENT');

export function paymentReducer(state: PaymentState = {}, action: UnknownAction): PaymentState {
  if (setPayment.match(action)) return { current: action.payload };
  if (viewerChanged.match(action) && action.payload === 'account') return {};
  return state;
}

export const selectPayment = ({ payment }: { payment: PaymentState }) => payment.current;
