import { useState } from 'react';
import { useSelector } from 'react-redux';
import { selectPayment } from '@/payment/confirmation/paymentReducer';
import { maxCallsCount } from '@/payment/polling';

/** How it stands with the code that was entered here. Its plan is waited for like that of a payment, also without this. */
export function usePollingUserPlanPrepaid() {
  const [openedAt] = useState(Date.now);
  const payment = useSelector(selectPayment);
  if (!payment || payment.begunAt < openedAt) return {};
  const hasGivenUp = payment.stage === 'made' && payment.answers >= maxCallsCount;
  const fetchingPlanStatus = payment.stage === 'confirmed' ? 'SUCCESS' : hasGivenUp ? 'FAILURE' : undefined;
  return { fetchingPlanStatus } as const;
}
