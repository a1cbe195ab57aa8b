/*
 * Wraps React Native's app state, for reading and for listening alike. Whatever is neither
 * background nor inactive, such as unknown, counts as active.
 */
import { type AppStateStatus, AppState as NativeAppState } from 'react-native';
import type { AppState, AppStatus } from './types';

const toStatus = (status: AppStateStatus): AppStatus =>
  status === 'background' || status === 'inactive' ? status : 'active';

export const appState: AppState = {
  current: () => toStatus(NativeAppState.currentState),
  subscribe(listener) {
    const subscription = NativeAppState.addEventListener('change', (status) => listener(toStatus(status)));
    return () => subscription.remove();
  },
};
