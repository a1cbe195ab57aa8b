/*
 * Gives the same fixed id at every call and stores nothing.
 */
import type { Installation } from './types';

export const installation: Installation = { id: async () => 'installation-1' };
