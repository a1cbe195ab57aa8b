import { useCallback } from 'react';
import { navigationRef } from '@/core/navigation/navigationRef';
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { useResetNavigation } from '@/core/navigation/useResetNavigation';

/** Back to where the viewer came from to get a plan, for example the title they wanted to watch; else home. */
export function useLeavePayment() {
  const { redirectState, clearRedirectState } = useRedirectStateContext();
  const { resetToHomePage } = useResetNavigation();
  const { state } = redirectState;
  return useCallback(() => {
    if (!state) return resetToHomePage();
    clearRedirectState();
    navigationRef.resetRoot(state);
  }, [state, clearRedirectState, resetToHomePage]);
}

/** From a payment that was given up, or isn't needed. */
export const returnToPlans = () =>
  navigationRef.navigate(RegisterScreenNames.planForm, undefined, { pop: true });
