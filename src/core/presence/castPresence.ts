import { createContext } from 'react';
import type { Presence } from './playerPresence';

/** Whether the remote controller of a cast session is shown. */
export const ChromecastControllerPresenceContext = createContext<Presence>({
  isActive: false,
  setActive: () => {},
});
