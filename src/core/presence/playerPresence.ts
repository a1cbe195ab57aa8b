import { createContext } from 'react';

/**
 * The cast controller's context has this shape too, so a change here affects both.
 */
export interface Presence {
  isActive: boolean;
  setActive: (isActive: boolean) => void;
}

/** Whether the full-screen player is open. */
export const PlayerPresenceContext = createContext<Presence>({
  isActive: false,
  // Reached only without a provider above; the call then changes nothing.
  setActive: () => console.warn('PlayerPresence: default setActive was called'),
});
