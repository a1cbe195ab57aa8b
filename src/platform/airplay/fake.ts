/*
 * Replaces AirPlay for tests: what they set through fakeAirplay shows in the observables of
 * airplay, and requests for the picker are counted. The state is the module's, so reset separates
 * tests.
 */
import { createObservable } from '@/common/observed';
import type { Airplay } from './types';

export * from './types';

const isAvailable = createObservable(false);
const isConnected = createObservable(false);

export const fakeAirplay = {
  timesPickerShown: 0,
  setAvailable: isAvailable.set,
  setConnected: isConnected.set,
  reset() {
    this.timesPickerShown = 0;
    isAvailable.set(false);
    isConnected.set(false);
  },
};

export const airplay: Airplay = {
  isAvailable,
  isConnected,
  showRoutePicker() {
    fakeAirplay.timesPickerShown += 1;
  },
};
