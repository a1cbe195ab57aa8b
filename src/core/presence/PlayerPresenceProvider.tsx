/*
 * Keeps in React state whether the player is open, and shares it with its setter.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { PlayerPresenceContext } from './playerPresence';

export function PlayerPresenceProvider({ children }: { children: ReactNode }) {
  const [isActive, setActive] = useState(false);
  // The object stays the same until isActive flips, which spares consumers needless renders.
  const presence = useMemo(() => ({ isActive, setActive }), [isActive]);
  return <PlayerPresenceContext.Provider value={presence}>{children}</PlayerPresenceContext.Provider>;
}
