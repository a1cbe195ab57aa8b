/*
 * Rerenders a component when the answer of isAtScreen changes for the given names.
 */
import { useSyncExternalStore } from 'react';
import { isAtScreen, navigationRef } from './navigationRef';

/**
 * Kept outside the hook: a new function at each render would make React subscribe again.
 */
const subscribe = (listener: () => void) => navigationRef.addListener('state', listener);

export const useIsAtScreen = (names: readonly string[]) =>
  useSyncExternalStore(subscribe, () => isAtScreen(names));
