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
 * the films on their device, until the settings come. Tells whether the line is such a one.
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
    const giveUp = () => {
      setIsDead(true);
      dispatch(setAppOnline(false));
    };
    const timer = setTimeout(giveUp, isError ? 0 : PATIENCE);
    return () => clearTimeout(timer);
  }, [isUnanswered, isError, dispatch]);

  useEffect(
    () =>
      network.subscribe((connected) => {
        // Then nobody needs to ask whether it leads somewhere by now.
        if (connected === false) setIsDead(false);
      }),
    [],
  );

  useEffect(() => {
    if (!isDead || !hasSettings) return;
    setIsDead(false);
    dispatch(setAppOnline(true));
  }, [isDead, hasSettings, dispatch]);

  return isDead;
}
