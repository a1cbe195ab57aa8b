import { useDispatch } from 'react-redux';
import { resetAssets } from '@/catalogue/assets/actions';
import { resetCollections } from '@/catalogue/collections/actions';
import { fetchContinueWatching } from '@/catalogue/continueWatching/actions';
import { resetPages } from '@/catalogue/pages/actions';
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
    dispatch(resetAssets());
    dispatch(resetPages());
    dispatch(resetCollections());
    dispatch(fetchContinueWatching.request());
    refreshUserData();
    await refreshSubscription();
    leave();
  };
}
