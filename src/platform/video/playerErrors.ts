/*
 * Hands each player failure to the listeners in one set shared by all emitters; a function added
 * twice is called once, and either remove ends it.
 */
import type { PlayerErrorEmitter, PlayerErrorEvent } from './types';

const listeners = new Set<(error: PlayerErrorEvent) => void>();

export const createPlayerErrorEmitter = (): PlayerErrorEmitter | undefined => ({
  addListener(_event, listener) {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  },
});

export function emitPlayerError(error: PlayerErrorEvent): void {
  for (const listener of listeners) listener(error);
}
