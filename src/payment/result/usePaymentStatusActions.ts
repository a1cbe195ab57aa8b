import { useDispatch } from 'react-redux';
import { viewerChanged } from '@/core/user/actions';
import { useFetchCurrentSubscription } from '@/payment/subscription/useFetchCurrentSubscription';
import { useLeavePayment } from '@/payment/useLeavePayment';
import { useUserData } from './useUserData';

/** Ends a payment: what the plan decides is loaded anew, and the viewer goes on where it began. */
export function usePaymentStatusActions() {
  const dispatch = useDispatch();
  const [, refreshUserData] = useUserData();
  const { refresh: refreshSubscription } = useFetchCurrentSubscription(false);
  const leave = useLeavePayment();

  return async () => {
    dispatch(viewerChanged('plan'));
    refreshUserData();
    await refreshSubscription();
    leave();
  };
}
