/*
 * Marks where a new account goes after signing in; useRedirectOnAuthSuccess later reads the mark
 * and navigates.
 */
import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import { selectIsInterestsEnabled } from '@/core/settings/selectors';

/** A new account chooses its interests first, then its plan. */
export function useAuthRegisterInterests() {
  const { setRedirectStateHandler } = useRedirectStateContext();
  const isInterestsEnabled = useSelector(selectIsInterestsEnabled);
  // Keeps its identity until the setting changes. With interests turned off, "register" leads
  // straight to the upgrade page.
  const setRegisterInterestsRedirectState = useCallback(
    () => setRedirectStateHandler({ type: isInterestsEnabled ? 'interests' : 'register' }),
    [setRedirectStateHandler, isInterestsEnabled],
  );
  return { setRegisterInterestsRedirectState };
}
