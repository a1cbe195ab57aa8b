import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { usePrevious } from '@/common/usePrevious';
import { captureError, Severity } from '@/core/errors/captureError';
import { type RedirectState, useRedirectStateContext } from '@/core/navigation/redirectState';
import { setIsLoadingSSOUser } from '@/core/registration/actions';
import { setRegistrationError } from '@/core/user/actions';
import { selectProfilesLength, selectRegistrationError, selectUserLoggedIn } from '@/core/user/selectors';
import { selectAccount } from '@/core/user/viewer';
import { identity } from '@/platform/identity';
import { socialAuthSignOut } from '../signOut/socialAuthSignOut';
import { useDoFallbackAfterTime } from './useDoFallbackAfterTime';

interface Attempt {
  /** Ends when the page is left, or with the attempt's failure. */
  controller: AbortController;
  /** Where the viewer was heading before. */
  redirectType: RedirectState['type'];
}

/** From then on the viewer can try something else, while the account may still come. */
const PATIENCE = 60_000;

/**
 * For a form that brings somebody in. It waits for the identity provider and then for the session, up to the
 * account's profiles; when the backend turns the account away the form is told so. An attempt ends when its page is
 * left: its signal goes along to the identity provider, and the form says no more about it. Whoever doesn't get in is
 * still heading where they were before.
 */
export function useAccountWait() {
  const dispatch = useDispatch();
  const { getState } = useStore<Parameters<typeof selectProfilesLength>[0]>();
  const redirectContext = useRedirectStateContext();
  const redirect = useRef(redirectContext);
  redirect.current = redirectContext;
  const { callback: startMessages, info: waitMessage, cancel: stopMessages } = useDoFallbackAfterTime();
  const [isBusy, setIsBusy] = useState(false);
  const [isOverdue, setIsOverdue] = useState(false);
  const [isTurnedAway, setIsTurnedAway] = useState(false);
  const attempt = useRef<Attempt>(undefined);

  const endAttempt = useCallback(() => {
    if (!attempt.current) return;
    const { controller, redirectType } = attempt.current;
    attempt.current = undefined;
    controller.abort();
    if (!selectProfilesLength(getState())) redirect.current.setRedirectStateHandler({ type: redirectType });
  }, [getState]);

  const startWaiting = useCallback(() => {
    const former = attempt.current;
    former?.controller.abort();
    const { redirectType } = former ?? { redirectType: redirect.current.redirectState.type };
    attempt.current = { controller: new AbortController(), redirectType };
    dispatch(setRegistrationError(undefined));
    setIsTurnedAway(false);
    setIsOverdue(false);
    startMessages();
    setIsBusy(true);
    return attempt.current.controller.signal;
  }, [dispatch, startMessages]);

  const stopWaiting = useCallback(() => {
    endAttempt();
    stopMessages();
    setIsBusy(false);
  }, [endAttempt, stopMessages]);

  useFocusEffect(useCallback(() => stopWaiting, [stopWaiting]));

  useEffect(() => {
    if (!isBusy || isOverdue) return;
    const timer = setTimeout(() => setIsOverdue(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [isBusy, isOverdue]);

  const isLoggedIn = useSelector(selectUserLoggedIn);
  const account = useSelector(selectAccount);
  const former = usePrevious(isLoggedIn ? account : '');
  // Another window may have signed out, or let somebody else in.
  const hasLeft = !!former && former !== account;
  const hasRegistrationFailed = !!useSelector(selectRegistrationError);

  useEffect(() => {
    if (!isBusy || !(hasLeft || hasRegistrationFailed)) return;
    stopWaiting();
    setIsTurnedAway(!isLoggedIn || hasRegistrationFailed);
    dispatch(setIsLoadingSSOUser(false));
    socialAuthSignOut();
    if (hasRegistrationFailed) {
      identity.signOut().catch((error) => captureError(error, 'auth/useAccountWait', Severity.Warning));
    }
  }, [isBusy, isLoggedIn, hasLeft, hasRegistrationFailed, stopWaiting, dispatch]);

  return { startWaiting, stopWaiting, isBusy, isOverdue, isTurnedAway, waitMessage };
}
