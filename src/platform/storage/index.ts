import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { createQueue } from '@/common/createQueue';
import type { SecureStorage, Storage } from './types';

/** clear() takes two steps, between which nothing else may run; what was just written can be read at once. */
const inOrder = createQueue();

async function keysFrom(start: string) {
  const keys = await AsyncStorage.getAllKeys();
  return keys.filter((key) => key.startsWith(start));
}

function storageUnder(prefix: string): Storage {
  return {
    getItem: (key) => inOrder(() => AsyncStorage.getItem(prefix + key)),
    getItems: (start) =>
      inOrder(async () => {
        const entries = await AsyncStorage.multiGet(await keysFrom(prefix + start));
        return entries.map(([, value]) => value ?? '');
      }),
    setItem: (key, value) => inOrder(() => AsyncStorage.setItem(prefix + key, value)),
    removeItem: (key) => inOrder(() => AsyncStorage.removeItem(prefix + key)),
    removeMany: (keys) => inOrder(() => AsyncStorage.multiRemove(keys.map((key) => prefix + key))),
    clear: () => inOrder(async () => AsyncStorage.multiRemove(await keysFrom(prefix))),
  };
}

export const storage = storageUnder('account/');
export const deviceStorage = storageUnder('device/');

/** Messages wake the app on a locked iPhone too. What is kept stays there: a backup doesn't sign in another one. */
const whileLocked = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const secureStorage: SecureStorage = {
  getItem: (key) => inOrder(() => SecureStore.getItemAsync(key)),
  setItem: (key, value) => inOrder(() => SecureStore.setItemAsync(key, value, whileLocked)),
  removeItem: (key) => inOrder(() => SecureStore.deleteItemAsync(key)),
};
