/*
 * Keeps in React state whether the cast controller is shown, and shares it with its setter through
 * the context.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { ChromecastControllerPresenceContext } from './castPresence';

export function ChromecastControllerPresenceProvider({ children }: { children: ReactNode }) {
  const [isActive, setActive] = useState(false);
  // React keeps setActive the same, so a new object is needed only when isActive flips.
  const presence = useMemo(() => ({ isActive, setActive }), [isActive]);
  return (
    <ChromecastControllerPresenceContext.Provider value={presence}>
      {children}
    </ChromecastControllerPresenceContext.Provider>
  );
}
