/*
 * Follows the cast session and gives its device's name, or a fixed one without session or name.
 */
import { useSyncExternalStore } from 'react';
import { cast } from '@/platform/cast';

export const DEVICE_WITHOUT_NAME = 'Chromecast device';

/** Of the television that is connected. */
export function useDeviceName() {
  const session = useSyncExternalStore(cast.session.subscribe, cast.session.current);
  return session?.device.friendlyName || DEVICE_WITHOUT_NAME;
}
