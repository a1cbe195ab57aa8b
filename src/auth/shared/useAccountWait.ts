import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { usePrevious } from '@/common/usePrevious';
import { captureError, Severity } from '@/core/errors/captureError';
import { setRegistrationError } from '@/core/user/actions';
import { selectRegistrationError, selectUserLoggedIn } from '@/core/user/selectors';
import { identity } from '@/platform/identity';
import { useDoFallbackAfterTime } from './useDoFallbackAfterTime';

/**
 * For a form that brings somebody in. It waits for the identity provider and then for the session, up to the
 * account's profiles; when the backend turns the account away the form is told so.
 */
export function useAccountWait() {
  const dispatch = useDispatch();
  const { callback: startMessages, info: waitMessage, cancel: stopMessages } = useDoFallbackAfterTime();
  const [isBusy, setIsBusy] = useState(false);
  const [isTurnedAway, setIsTurnedAway] = useState(false);

  const isLoggedIn = useSelector(selectUserLoggedIn);
  const hasLeft = usePrevious(isLoggedIn) === true && !isLoggedIn;
  const hasRegistrationFailed = !!useSelector(selectRegistrationError);

  useEffect(() => {
    if (!isBusy || !(hasLeft || hasRegistrationFailed)) return;
    stopMessages();
    setIsBusy(false);
    setIsTurnedAway(true);
    if (hasRegistrationFailed) {
      identity.signOut().catch((error) => captureError(error, 'auth/useAccountWait', Severity.Warning));
    }
  }, [isBusy, hasLeft, hasRegistrationFailed, stopMessages]);

  function startWaiting() {
    dispatch(setRegistrationError(undefined));
    setIsTurnedAway(false);
    startMessages();
    setIsBusy(true);
  }

  function stopWaiting() {
    stopMessages();
    setIsBusy(false);
  }

  return { startWaiting, stopWaiting, isBusy, isTurnedAway, waitMessage };
}
