/*
 * Loads settings from Firebase in a fixed order: defaults, fetch, activation, reading. Fetched
 * values count only once activated, and a failed fetch rejects the load.
 */
import { activate, fetchConfig, getAll, getRemoteConfig } from '@react-native-firebase/remote-config';
import type { RemoteConfig } from './types';

export const remoteConfig: RemoteConfig = {
  async load(defaults) {
    const service = getRemoteConfig();
    service.defaultConfig = defaults;
    await fetchConfig(service);
    await activate(service);
    return getAll(service);
  },
};
