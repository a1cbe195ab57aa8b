import type { ArrowKeys } from './types';

/** Phones have none. */
export const arrowKeys: ArrowKeys = { subscribe: () => () => {} };
