/*
 * Pages at work share a lock, and waiting asks for the same one exclusively, which is granted once
 * all have let go. Without locks the wait ends at once.
 */
import { holdLock } from './holdLock';
import type { OtherPages } from './types';

export const otherPages: OtherPages = {
  beginWork: (name) => holdLock(name, { mode: 'shared' }),
  async endOfWork(name) {
    await navigator.locks?.request(name, () => {});
  },
};
