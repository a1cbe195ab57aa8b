/*
 * Keeps the copies as blobs in IndexedDB, each under a random name. All access goes through
 * `inStore`, which opens the database, makes one request in a transaction and closes the database
 * again. Object URLs end with the page, so `addresses` holds just those made in this run, and
 * `clear` drops them along with the blobs.
 */
import { uuid } from '@/platform/random';
import type { KeptFiles } from './types';

const STORE = 'files';

function open() {
  return new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('kept-files');
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/**
 * Waits for the whole transaction, because a request that succeeded can still be undone by an
 * abort, for example when space runs out.
 */
async function inStore<Result>(change: (store: IDBObjectStore) => IDBRequest<Result>) {
  const database = await open();
  try {
    return await new Promise<Result>((resolve, reject) => {
      const transaction = database.transaction(STORE, 'readwrite');
      const request = change(transaction.objectStore(STORE));
      transaction.oncomplete = () => resolve(request.result);
      transaction.onabort = () => reject(transaction.error);
    });
  } finally {
    database.close();
  }
}

const addresses = new Map<string, string>();

export const keptFiles: KeptFiles = {
  async keep(uri) {
    const file = await (await fetch(uri)).blob();
    const name = uuid();
    await inStore((store) => store.put(file, name));
    return name;
  },
  async addressOf(name) {
    // A second URL for the same name would replace the first in the map, and `clear` could no
    // longer revoke that one.
    const file: Blob | undefined = addresses.has(name)
      ? undefined
      : await inStore((store) => store.get(name));
    if (file) addresses.set(name, URL.createObjectURL(file));
    return addresses.get(name);
  },
  async clear(except = []) {
    for (const name of await inStore((store) => store.getAllKeys())) {
      if (except.includes(String(name))) continue;
      await inStore((store) => store.delete(name));
      URL.revokeObjectURL(addresses.get(String(name)) ?? '');
      addresses.delete(String(name));
    }
  },
};
