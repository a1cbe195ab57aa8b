/*
 * Plays the store for tests: `check` counts the call, then gives or throws what `answer` holds,
 * and `offer` keeps what it was given. `reset` restores the one object that tests share.
 */
import type { AppUpdates, AvailableUpdate, UpdateOffer } from './types';

const nothing: AvailableUpdate = { shouldUpdate: false };

export const fakeAppUpdates = {
  answer: nothing as AvailableUpdate | Error,
  checks: 0,
  offers: [] as UpdateOffer[],
  reset() {
    Object.assign(fakeAppUpdates, { answer: nothing, checks: 0, offers: [] });
  },
};

export const appUpdates: AppUpdates = {
  async check() {
    fakeAppUpdates.checks += 1;
    if (fakeAppUpdates.answer instanceof Error) throw fakeAppUpdates.answer;
    return fakeAppUpdates.answer;
  },
  async offer(offer) {
    fakeAppUpdates.offers.push(offer);
  },
};
