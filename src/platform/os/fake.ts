/*
 * Keeps the system in a variable, which tests switch between reads.
 */
import type { OperatingSystem, Os } from './types';

let system: OperatingSystem = 'android';

export const os: Os = () => system;

export const fakeOs = {
  set(next: OperatingSystem) {
    system = next;
  },
};
