/*
 * Leads the viewer to the login screen and hands the present navigation state to the redirect
 * context.
 */
import { useCallback } from 'react';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import { AuthScreenNames, RootNavigationScreenNames } from '@/core/navigation/screenNames';

export function useSignInToWatchHandler() {
  const { setRedirectStateHandler } = useRedirectStateContext();
  const onSignInToWatchPress = useCallback(() => {
    // Must come before `navigate`, or the state kept would already include the sign-in.
    setRedirectStateHandler({ state: navigationRef.getRootState() });
    navigate(RootNavigationScreenNames.auth, { screen: AuthScreenNames.login });
  }, [setRedirectStateHandler]);
  return { onSignInToWatchPress };
}
