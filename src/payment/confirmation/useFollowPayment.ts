import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useIsOverdue } from '@/common/useIsOverdue';
import { usePolling } from '@/common/usePolling';
import { selectIsOnline } from '@/core/settings/selectors';
import { selectFirebaseUserId, selectUserCanRequestApi } from '@/core/user/selectors';
import { MAX_CALLS_TIME, POLLING_INTERVAL } from '@/payment/polling';
import { checkPayment } from './checkPayment';
import { recallPayment, type WithPayment } from './keepPayment';
import { selectPayment } from './paymentReducer';

const MINUTE = 60_000;

/** Asks about the account's payment until its plan has come, whatever screen is open, and again after a restart. */
export function useFollowPayment() {
  const store = useStore<WithPayment>();
  const account = useSelector(selectFirebaseUserId);
  const canRequest = useSelector(selectUserCanRequestApi);
  const isOnline = useSelector(selectIsOnline);
  const stage = useSelector(selectPayment)?.stage;
  const isDoubtful = stage === 'left' || stage === 'declined';
  const isLate = useIsOverdue(isDoubtful || stage === 'made', MAX_CALLS_TIME * 1000);

  useEffect(() => {
    if (account && canRequest) recallPayment(store);
  }, [store, account, canRequest]);

  usePolling(() => checkPayment(store), {
    interval: isLate ? MINUTE : POLLING_INTERVAL,
    shouldRunPolling: canRequest && !!isOnline && (stage === 'made' || (isDoubtful && !isLate)),
    runOnInit: true,
  });
}
