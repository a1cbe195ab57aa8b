import type { ReactNativeTracker } from '@snowplow/react-native-tracker';
import { buildSettings } from '@/platform/buildSettings';
import { device } from '@/platform/device';
import { os } from '@/platform/os';
import type { Tracker } from './types';

type Library = Pick<typeof import('@snowplow/react-native-tracker'), 'newTracker'>;

/** Events wait, in their order, until the library is there. */
export function createTracker(load: () => Promise<Library>): Tracker {
  let starting: Promise<ReactNativeTracker> | undefined;
  let waiting: ((tracker: ReactNativeTracker) => void)[] = [];

  async function start() {
    const { newTracker } = await load();
    return newTracker({
      namespace: 'tracker',
      endpoint: buildSettings.APP_ANALYTICS,
      eventMethod: 'post',
      appId: os(),
      appVersion: device.appVersion,
      lifecycleAutotracking: false,
      // Else each screen's end would be an event too, and the screen would stand in all others.
      screenEngagementAutotracking: false,
      screenContext: false,
    });
  }

  async function send(event: (tracker: ReactNativeTracker) => void) {
    if (!buildSettings.APP_ANALYTICS) return;
    waiting.push(event);
    try {
      starting ??= start();
      const tracker = await starting;
      const events = waiting;
      waiting = [];
      for (const next of events) next(tracker);
    } catch {
      starting = undefined; // Offline: the next event tries again.
    }
  }

  return {
    sendEvent: (event, contexts) =>
      void send(({ trackSelfDescribingEvent }) => trackSelfDescribingEvent(event, contexts)),
    sendScreenView: (screen, contexts) =>
      void send(({ trackScreenViewEvent }) => trackScreenViewEvent(screen, contexts)),
  };
}
