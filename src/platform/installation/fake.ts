import type { Installation } from './types';

let id: string | undefined = 'installation-1';

export const installation: Installation = {
  async id() {
    if (!id) throw new Error('The storage is closed.');
    return id;
  },
};

export const fakeInstallation = {
  /** Without an id, reading it fails. */
  set(next: string | undefined) {
    id = next;
  },
};
