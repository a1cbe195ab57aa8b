import type { SecureStorage, Storage } from './types';

function storageUnder(prefix: string): Storage {
  return {
    async getItem(key) {
      return localStorage.getItem(prefix + key);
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
      const keys = Object.keys(localStorage).filter((key) => key.startsWith(prefix));
      for (const key of keys) localStorage.removeItem(key);
    },
  };
}

export const storage = storageUnder('account/');
export const deviceStorage = storageUnder('device/');
export const secureStorage: SecureStorage = storageUnder('secret/');
