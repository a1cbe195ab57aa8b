/*
 * Serves settings from memory: what a test has published goes over the caller's defaults, and
 * `readValues` turns the result into what a load gives.
 */
import { readValues } from './readValues';
import type { RemoteConfig } from './types';

let published: Record<string, string> = {};
let failure: Error | undefined;

export const remoteConfig: RemoteConfig = {
  async load(defaults) {
    if (failure) throw failure;
    return readValues({ ...defaults, ...published });
  },
};

export const fakeRemoteConfig = {
  publish(values: Record<string, string>) {
    // Replaces the earlier values as a whole; names left out fall back to the defaults.
    published = values;
    failure = undefined;
  },
  /** Every load fails until something is published. */
  refuse(error = new Error('The fetch was refused.')) {
    failure = error;
  },
};
