/*
 * Plays the device in tests: the getters and functions read the shared `current` at each call, so
 * what `fakeDevice.set` writes shows at once, even to code that already holds `device`.
 */
import type { Device, UseIsTablet } from './types';

const testDevice = {
  appVersion: '1.0.0',
  isTablet: false,
  userAgent: 'TestDevice/1.0',
  locale: 'en_US' as string | undefined,
  uniqueId: 'test-device',
  installReferrer: 'test-referrer' as string | Error,
};

/**
 * A copy, so that changes don't reach the usual values that `set` goes back to.
 */
const current = { ...testDevice };

export const device: Device = {
  get appVersion() {
    return current.appVersion;
  },
  get isTablet() {
    return current.isTablet;
  },
  get userAgent() {
    return current.userAgent;
  },
  locale: () => current.locale,
  uniqueId: async () => current.uniqueId,
  async installReferrer() {
    // An Error put in place of the referrer makes the promise reject.
    if (current.installReferrer instanceof Error) throw current.installReferrer;
    return current.installReferrer;
  },
};

export const useIsTablet: UseIsTablet = () => device.isTablet;

export const fakeDevice = {
  /** What is left out takes its usual value again. */
  set(changes: Partial<typeof testDevice> = {}) {
    // Later sources win: `set({ locale: 'pl_PL' })` after `set({ isTablet: true })` brings
    // `isTablet` back to false.
    Object.assign(current, testDevice, changes);
  },
};
