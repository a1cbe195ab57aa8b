import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import { linking } from '../linking';
import { keepCoveredTabs } from './keepCoveredTabs';

/**
 * For the root stack. Screens from before a reset were a former viewer's, or belong to a flow that is over: of these
 * only the address is followed.
 */
export function forgetFormerScreens<State extends NavigationState, Action extends NavigationAction>({
  getStateForAction,
}: Router<State, Action>): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      const restored = action.type === 'RESET' ? (action.payload as NavigationState | undefined) : undefined;
      if (restored?.stale !== false) return getStateForAction(state, action, options);
      // A reset makes the tabs anew, which lie below everything else.
      const isFormer = restored.routes[0]?.key !== state.routes[0]?.key;
      const payload = isFormer ? followAddress(restored) : keepCoveredTabs(restored, state);
      return getStateForAction(state, { ...action, payload }, options);
    },
  };
}

function followAddress(restored: NavigationState) {
  const address = linking.getPathFromState?.(restored, undefined) ?? '/';
  return linking.getStateFromPath?.(address, linking.config as never);
}
