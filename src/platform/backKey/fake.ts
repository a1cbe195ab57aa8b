/*
 * Replaces the back key in tests: `press` asks the newest handler first and stops at the one that
 * consumes it.
 */
import type { BackHandler, BackKey } from './types';

let handlers: readonly BackHandler[] = [];

export const backKey: BackKey = {
  subscribe(handler) {
    handlers = [handler, ...handlers];
    return () => {
      handlers = handlers.filter((other) => other !== handler);
    };
  },
};

export const fakeBackKey = {
  /** Tells whether a handler consumed the press. */
  press: () => handlers.some((handler) => handler()),
};
