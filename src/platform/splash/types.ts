import type { Orientation } from '@/platform/orientation/types';

export interface Splash {
  /** The addresses of the films that the app brings along for its start. */
  films: Readonly<Record<Orientation, string>>;
  /** A browser's viewer comes for a page, which a film may not hold up. */
  playsToEnd: boolean;
}
