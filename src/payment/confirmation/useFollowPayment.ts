/*
 * Keeps the store's view of the account's payments up to date while the app runs. An effect brings
 * back what the device has kept, and a poll lets checkPayments put the backend's answers into the
 * same state. That state then sets the pace of the poll, or ends it.
 */
import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { usePolling } from '@/common/usePolling';
import { selectIsOnline } from '@/core/settings/selectors';
import { selectFirebaseUserId, selectUserCanRequestApi } from '@/core/user/selectors';
import { maxCallsCount, POLLING_INTERVAL } from '@/payment/polling';
import { checkPayments } from './checkPayments';
import { recallPayments, type WithPayment } from './keepPayment';
import { selectPayments } from './paymentReducer';
import { isUnsettled } from './records';

const MINUTE = 60_000;

const selectIsFresh = (state: WithPayment) =>
  selectPayments(state).some(({ stage, answers }) => stage !== 'confirmed' && answers < maxCallsCount);
/** What was probably not paid isn't asked about for longer. */
const selectIsUnsettled = (state: WithPayment) => selectPayments(state).some(isUnsettled);

/** Asks about the account's payments until their plan has come, whatever screen is open, and again after a restart. */
export function useFollowPayment() {
  const store = useStore<WithPayment>();
  const account = useSelector(selectFirebaseUserId);
  const canRequest = useSelector(selectUserCanRequestApi);
  const isOnline = useSelector(selectIsOnline);
  const isFresh = useSelector(selectIsFresh);
  const hasUnsettled = useSelector(selectIsUnsettled);

  useEffect(() => {
    if (account && canRequest) recallPayments(store);
  }, [store, account, canRequest]);

  // A payment that has had maxCallsCount answers without news drops to one question a minute while
  // it is open or made, and to none once declined. A failed request doesn't count as an answer.
  usePolling(() => checkPayments(store), {
    interval: isFresh ? POLLING_INTERVAL : MINUTE,
    shouldRunPolling: canRequest && !!isOnline && (isFresh || hasUnsettled),
    runOnInit: true,
  });
}
