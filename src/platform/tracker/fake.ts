/*
 * Records events and screen views in memory instead of sending them, so that tests can read them
 * back.
 */
import type { SelfDescribingJson, Tracker } from './types';

/** What was sent, oldest first. */
export const fakeTracker = {
  events: [] as { event: SelfDescribingJson; contexts: SelfDescribingJson[] }[],
  screenViews: [] as { name: string; type: string; contexts: SelfDescribingJson[] }[],
  reset() {
    // New arrays, so a list taken before the reset keeps its entries.
    this.events = [];
    this.screenViews = [];
  },
};

export const tracker: Tracker = {
  sendEvent: (event, contexts) => void fakeTracker.events.push({ event, contexts }),
  sendScreenView: (screen, contexts) => void fakeTracker.screenViews.push({ ...screen, contexts }),
};
