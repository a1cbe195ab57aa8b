/*
 * Turns the events of react-airplay into two observables, one for whether a television can be
 * chosen and one for whether one is connected. Both go through observe, which reduces each value
 * to a boolean.
 */
import {
  AirplayConnectivityContext,
  type AvAudioSessionRoute,
  ExternalPlaybackAvailabilityContext,
  onAvAudioSessionRoutesChanged,
  onExternalPlaybackAvailabilityChanged,
  showRoutePicker,
} from 'react-airplay';
import { createObservable, type Observed } from '@/common/observed';
import { os } from '@/platform/os';
import type { Airplay } from './types';

export * from './types';

const isTelevision = ({ portType }: AvAudioSessionRoute) => portType === 'AirPlay';

/** The events tell only of changes, so the present state is read as well. */
function observe<T>(
  read: (() => Promise<T>) | undefined,
  listen: (listener: (value: T) => void) => { remove(): void },
  test: (value: T) => boolean,
): Observed<boolean> {
  return createObservable(false, (set) => {
    // On other systems nothing is listened to, and the value stays false.
    if (os() !== 'ios') return () => {};
    const subscription = listen((value) => set(test(value)));
    // The library's contexts may be absent, and read with them; the value is then false until the
    // first event.
    read?.().then((value) => set(test(value)));
    return () => subscription.remove();
  });
}

export const airplay: Airplay = {
  isAvailable: observe(
    ExternalPlaybackAvailabilityContext?.fetchExternalPlaybackAvailability,
    onExternalPlaybackAvailabilityChanged,
    (isAvailable) => isAvailable,
  ),
  isConnected: observe(
    AirplayConnectivityContext?.fetchAvAudioSessionRoutes,
    onAvAudioSessionRoutesChanged,
    (routes) => routes.some(isTelevision),
  ),
  showRoutePicker() {
    void showRoutePicker({ prioritizesVideoDevices: true });
  },
};
