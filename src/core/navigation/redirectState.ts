import type { NavigationState } from '@react-navigation/native';
import { createContext, useContext } from 'react';

export interface RedirectState {
  /** The flow that interrupted the viewer. */
  type: 'payment' | 'register' | 'interests' | 'reauthenticate' | 'upgrade-plan' | null;
  /** Where to return when that flow ends. */
  state: NavigationState | null;
}

interface RedirectStateValue {
  redirectState: RedirectState;
  /** A field left out keeps its value, null clears it. */
  setRedirectStateHandler: (change: Partial<RedirectState>) => void;
  clearRedirectState: () => void;
}

export const NO_REDIRECT: RedirectState = { type: null, state: null };

export const RedirectStateContext = createContext<RedirectStateValue>({
  redirectState: NO_REDIRECT,
  setRedirectStateHandler: () => {},
  clearRedirectState: () => {},
});

export const useRedirectStateContext = () => useContext(RedirectStateContext);
