import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import { keepCoveredTabs } from './keepCoveredTabs';
import { linking } from './linking';

/**
 * For the root stack. The browser's keys bring all screens back as they were, also those from before a reset: a former
 * viewer's, or a flow's that is over. Of these only the address is followed. The navigator lets nobody else come
 * between, so this hangs on an option that it calls unstable.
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
