import type { ReactNode } from 'react';

export interface DoubleTapGuardProps {
  children: ReactNode;
}

/** For a view whose taps bring its own controls: they are part of it, and the next tap may press them at once. */
export type BringsControls = object;

/** Tells the guard that something has come over what lay there before, or has gone from it. */
export type UseCovering = (isCovering?: boolean) => void;
