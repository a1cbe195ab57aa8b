/*
 * Keeps three storages apart within one set of browser items by a prefix on each key. No method
 * waits for anything, so each takes effect during the call and the order of calls holds without a
 * queue.
 */
import { findItems } from './findItems';
import type { SecureStorage, Storage } from './types';

const items = findItems('localStorage');
const keysFrom = (start: string) => Object.keys(items).filter((key) => key.startsWith(start));

function storageUnder(prefix: string): Storage {
  return {
    async getItem(key) {
      return items[prefix + key] ?? null;
    },
    async getItems(start) {
      return keysFrom(prefix + start).map((key) => items[key] ?? '');
    },
    async setItem(key, value) {
      items[prefix + key] = value;
    },
    async removeItem(key) {
      delete items[prefix + key];
    },
    async removeMany(keys) {
      for (const key of keys) delete items[prefix + key];
    },
    async clear() {
      // keysFrom has finished its list before the first deletion, so none is skipped.
      for (const key of keysFrom(prefix)) delete items[key];
    },
  };
}

export const storage = storageUnder('account/');
export const deviceStorage = storageUnder('device/');
export const secureStorage: SecureStorage = storageUnder('secret/');
