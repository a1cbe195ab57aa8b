import type { KeptFocusProps } from './types';

/** Screen readers of phones find their place again by themselves. */
export const KeptFocus = ({ children }: KeptFocusProps) => children;
