/*
 * Counts the restarts asked for instead of carrying them out, until a test sets the count back.
 */
import type { Restart } from './types';

export const fakeRestart = { count: 0 };

export const restart: Restart = async () => {
  fakeRestart.count += 1;
};
