import { secureStorage } from '@/platform/storage';

/** One that can't be read any more counts as none. */
export const readSecrets = (...keys: string[]) =>
  Promise.all(keys.map((key) => secureStorage.getItem(key).catch(() => null)));
