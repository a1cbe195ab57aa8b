/*
 * Holds the flow that interrupted the viewer, and the place to return to, in React state for
 * everything rendered below it.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { NO_REDIRECT, type RedirectState, RedirectStateContext } from './redirectState';

export function RedirectStateProvider({ children }: { children: ReactNode }) {
  const [redirectState, setRedirectState] = useState(NO_REDIRECT);
  // Both functions are made anew whenever the state changes, so callbacks that depend on them
  // change too.
  const value = useMemo(
    () => ({
      redirectState,
      // The updater form lets two calls in one batch build on each other.
      setRedirectStateHandler: ({ type, state }: Partial<RedirectState>) =>
        setRedirectState((held) => ({
          type: type === undefined ? held.type : type,
          state: state === undefined ? held.state : state,
        })),
      clearRedirectState: () => setRedirectState(NO_REDIRECT),
    }),
    [redirectState],
  );
  return <RedirectStateContext.Provider value={value}>{children}</RedirectStateContext.Provider>;
}
