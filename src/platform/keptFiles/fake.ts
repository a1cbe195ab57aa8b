import type { KeptFiles } from './types';

/** The addresses of the originals by the names of their copies. */
export const fakeKeptFiles = new Map<string, string>();

let count = 0;

export const keptFiles: KeptFiles = {
  async keep(uri) {
    count += 1;
    fakeKeptFiles.set(`kept-${count}`, uri);
    return `kept-${count}`;
  },
  addressOf: async (name) => fakeKeptFiles.get(name),
  async clear(except = []) {
    for (const name of fakeKeptFiles.keys()) if (!except.includes(name)) fakeKeptFiles.delete(name);
  },
};
