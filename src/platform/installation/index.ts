/*
 * Makes an id at its first use, stores it and gives the same one afterwards.
 */
import { uuid } from '@/platform/random';
import { deviceStorage } from '@/platform/storage';
import type { Installation } from './types';

const KEY = 'installationId';

async function readId() {
  const held = await deviceStorage.getItem(KEY);
  if (held) return held;
  const id = uuid();
  await deviceStorage.setItem(KEY, id);
  return id;
}

let id: Promise<string> | undefined;

export const installation: Installation = {
  id() {
    // Keeping the promise lets simultaneous calls share one read; after a storage error the
    // substitute id stays for the run.
    id ??= readId().catch(() => uuid());
    return id;
  },
};
