/*
 * Plays the push service in tests. The app subscribes through `push`, and a test calls `fakePush`
 * to deliver messages, presses and new tokens to those listeners. Delivery is synchronous, and
 * both halves share the listener sets and the one background handler.
 */
import type { Push, PushMessage } from './types';

const listeners = {
  message: new Set<(message: PushMessage) => void>(),
  opened: new Set<(message: PushMessage) => void>(),
  token: new Set<(token: string) => void>(),
};
/**
 * A later handler replaces the earlier one, unlike the listeners, which add up.
 */
let serveInBackground: ((message: PushMessage) => Promise<void>) | undefined;

/**
 * Takes the set first, so that each event gets its own subscribing function. Being sets, they hold
 * a listener that is added twice just once.
 */
const subscribe =
  <Value>(to: Set<(value: Value) => void>) =>
  (listener: (value: Value) => void) => {
    to.add(listener);
    return () => to.delete(listener);
  };

export const fakePush = {
  isAllowed: true,
  /** How often the viewer was asked. */
  requests: 0,
  /** Absent where no push service is. */
  token: undefined as string | undefined,
  send(message: PushMessage) {
    for (const listener of listeners.message) listener(message);
  },
  open(message: PushMessage) {
    for (const listener of listeners.opened) listener(message);
  },
  // Gives the handler's promise, so a test can await the work; without a handler it gives
  // undefined.
  sendToBackground: (message: PushMessage) => serveInBackground?.(message),
  renewToken(token: string) {
    // Stored before the listeners run, so one that asks for the token gets the new one.
    fakePush.token = token;
    for (const listener of listeners.token) listener(token);
  },
};

export const push: Push = {
  async requestPermission() {
    fakePush.requests += 1;
    return fakePush.isAllowed;
  },
  getToken: async () => fakePush.token,
  onTokenChange: subscribe(listeners.token),
  onMessage: subscribe(listeners.message),
  onOpened: subscribe(listeners.opened),
  onBackgroundMessage(handler) {
    serveInBackground = handler;
  },
};
