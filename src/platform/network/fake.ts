/*
 * Holds a connection state that tests switch by hand. Each switch stores the state before it tells
 * the subscribers, so a listener that asks `isConnected` gets the same answer.
 */
import type { Connected, Network } from './types';

let connected: Connected = true;
const listeners = new Set<(connected: Connected) => void>();

function report(next: Connected) {
  connected = next;
  for (const listener of listeners) listener(next);
}

export const network: Network = {
  subscribe(listener) {
    listeners.add(listener);
    listener(connected);
    return () => listeners.delete(listener);
  },
  isConnected: async () => connected,
};

export const fakeNetwork = {
  goOnline: () => report(true),
  goOffline: () => report(false),
  goUnknown: () => report(null),
};
