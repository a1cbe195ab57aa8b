import { useEffect, useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { usePolling } from '@/common/usePolling';
import { setUserDetails, setUserSubscription, viewerChanged } from '@/core/user/actions';
import type { UserState } from '@/core/user/records';
import { selectUserDetails } from '@/core/user/selectors';
import { getUserData } from '@/core/user/service';
import { maxCallsCount, POLLING_INTERVAL } from '@/payment/polling';

/** After a prepaid code was taken, waits until the account has its plan. */
export function usePollingUserPlanPrepaid({ shouldRun }: { shouldRun: boolean }) {
  const store = useStore<{ user: UserState }>();
  const dispatch = useDispatch();
  const [fetchingPlanStatus, setStatus] = useState<'SUCCESS' | 'FAILURE'>();
  // Kept from before the code was sent, because others may store the new plan first.
  const expiryBefore = useRef(selectUserDetails(store.getState())?.plan?.expireAt);
  const answers = useRef(0);
  const isOver = useRef(false);

  const ask = async () => {
    if (!selectUserDetails(store.getState())) return;
    const { data } = await getUserData();
    if (isOver.current) return;
    answers.current += 1;
    if (data.plan?.expireAt !== expiryBefore.current) {
      isOver.current = true;
      dispatch(setUserDetails(data));
      dispatch(setUserSubscription(undefined));
      dispatch(viewerChanged('plan'));
      setStatus('SUCCESS');
    } else if (answers.current >= maxCallsCount) {
      setStatus('FAILURE');
    }
  };

  usePolling(() => ask().catch(() => {}), {
    interval: POLLING_INTERVAL,
    shouldRunPolling: shouldRun && fetchingPlanStatus !== 'SUCCESS',
    runOnInit: true,
  });

  useEffect(() => {
    isOver.current = false;
    return () => {
      isOver.current = true;
    };
  }, []);

  return { fetchingPlanStatus };
}
