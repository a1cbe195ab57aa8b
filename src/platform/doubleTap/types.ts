import type { ReactNode } from 'react';

export interface DoubleTapGuardProps {
  children: ReactNode;
}

/** Tells the guard that something has come over what lay there before, or has gone from it. */
export type UseCovering = (isCovering?: boolean) => void;
