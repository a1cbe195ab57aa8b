/*
 * Keeps nothing but names in memory; no file is read or written.
 */
import type { KeptFiles } from './types';

/** The names of the copies. */
export const fakeKeptFiles = new Set<string>();

/**
 * `clear` doesn't set this back, so no name is given twice.
 */
let count = 0;

export const keptFiles: KeptFiles = {
  async keep() {
    count += 1;
    fakeKeptFiles.add(`kept-${count}`);
    return `kept-${count}`;
  },
  addressOf: async (name) => (fakeKeptFiles.has(name) ? `file:///kept/${name}` : undefined),
  async clear(except = []) {
    for (const name of fakeKeptFiles) if (!except.includes(name)) fakeKeptFiles.delete(name);
  },
};
