/*
 * Gives three storages in memory, each over its own Map in fakeStorage, which a test can fill or
 * inspect directly. Each storage holds on to its Map from the start, so empty the Map rather than
 * put another in its place.
 */
import type { SecureStorage, Storage } from './types';

function storageIn(items: Map<string, string>): Storage {
  return {
    async getItem(key) {
      // Only a missing key gives null; an empty text comes back as it is.
      return items.get(key) ?? null;
    },
    async getItems(start) {
      return [...items].filter(([key]) => key.startsWith(start)).map(([, value]) => value);
    },
    async setItem(key, value) {
      items.set(key, value);
    },
    async removeItem(key) {
      items.delete(key);
    },
    async removeMany(keys) {
      for (const key of keys) items.delete(key);
    },
    async clear() {
      items.clear();
    },
  };
}

/** What the storages hold. */
export const fakeStorage = {
  items: new Map<string, string>(),
  deviceItems: new Map<string, string>(),
  secrets: new Map<string, string>(),
};

export const storage = storageIn(fakeStorage.items);
export const deviceStorage = storageIn(fakeStorage.deviceItems);
export const secureStorage: SecureStorage = storageIn(fakeStorage.secrets);
