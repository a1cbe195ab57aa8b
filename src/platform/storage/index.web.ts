import type { SecureStorage, Storage } from './types';

const keysFrom = (start: string) => Object.keys(localStorage).filter((key) => key.startsWith(start));

function storageUnder(prefix: string): Storage {
  return {
    async getItem(key) {
      return localStorage.getItem(prefix + key);
    },
    async getItems(start) {
      return keysFrom(prefix + start).map((key) => localStorage.getItem(key) ?? '');
    },
    async setItem(key, value) {
      localStorage.setItem(prefix + key, value);
    },
    async removeItem(key) {
      localStorage.removeItem(prefix + key);
    },
    async removeMany(keys) {
      for (const key of keys) localStorage.removeItem(prefix + key);
    },
    async clear() {
      for (const key of keysFrom(prefix)) localStorage.removeItem(key);
    },
  };
}

export const storage = storageUnder('account/');
export const deviceStorage = storageUnder('device/');
export const secureStorage: SecureStorage = storageUnder('secret/');
