/*
 * Renders again when the status changes; inactive doesn't count as left.
 */
import { useSyncExternalStore } from 'react';
import { appState } from '@/platform/appState';

export const useIsAppLeft = () => useSyncExternalStore(appState.subscribe, appState.current) === 'background';
