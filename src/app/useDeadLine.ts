import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { fetchAppSettings, fetchAppSettingsId, setAppOnline } from '@/core/settings/actions';
import { selectAppSettings, selectIsOnline } from '@/core/settings/selectors';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { selectUserLoggedIn } from '@/core/user/selectors';
import { network } from '@/platform/network';

/** Milliseconds. */
const PATIENCE = 10_000;

/**
 * On a train or plane a device can be connected and reach nothing. Members then start as without a connection, with
 * the films on their device. Who has started so stays offline until the settings are answered, however often the
 * device finds such a line. Tells whether it has one.
 */
export function useDeadLine() {
  const dispatch = useDispatch();
  const isOnline = useSelector(selectIsOnline);
  const isMember = useSelector(selectUserLoggedIn);
  const hasSettings = !!useSelector(selectAppSettings);
  const { isError, errorStatus } = useRequestStatus(fetchAppSettings.request, fetchAppSettingsId);
  const [isDead, setIsDead] = useState(false);

  // A refusal is an answer too. The sign-in page of a public network, which comes with 200, is none.
  const isAnswered = hasSettings || (errorStatus ?? 200) !== 200;
  const isUnanswered = isOnline && isMember && !isAnswered;
  useEffect(() => {
    if (!isUnanswered) return;
    const timer = setTimeout(dispatch, isError ? 0 : PATIENCE, setAppOnline(false));
    return () => clearTimeout(timer);
  }, [isUnanswered, isError, dispatch]);

  const isCutOff = !isOnline && !isAnswered;
  useEffect(() => {
    if (!isCutOff) return;
    return network.subscribe((connected) => {
      setIsDead(connected !== false);
      // By now the store has heard of the connection, but no screen.
      if (connected) dispatch(setAppOnline(false));
    });
  }, [isCutOff, dispatch]);

  useEffect(() => {
    if (!isDead || !isAnswered) return;
    setIsDead(false);
    dispatch(setAppOnline(true));
  }, [isDead, isAnswered, dispatch]);

  return isDead;
}
