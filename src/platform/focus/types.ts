import type { ReactNode } from 'react';

export interface KeptFocusProps {
  /** Whether the screen is the one in front. */
  isInFront: boolean;
  children: ReactNode;
}
