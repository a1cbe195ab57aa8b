import type { NavigationState, PartialState } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { navigationRef } from '@/core/navigation/navigationRef';
import { HomeScreenNames } from '@/core/navigation/screenNames';

function isUpgradeOpen(state?: NavigationState | PartialState<NavigationState>): boolean {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return !!route && (route.name === HomeScreenNames.upgrade || isUpgradeOpen(route.state));
}

const subscribe = (listener: () => void) => navigationRef.addListener('state', listener);
const read = () => navigationRef.isReady() && isUpgradeOpen(navigationRef.getRootState());

/** The form with the plans lies over the tabs, and its buttons where the bar would be. */
export const useIsPaying = () => useSyncExternalStore(subscribe, read, read);
