/*
 * Says whether to offer AirPlay, which takes both a playback service that handles it and reported
 * availability, and hands on the call that shows the route picker.
 */
import { useSyncExternalStore } from 'react';
import { airplay } from '@/platform/airplay';
import { playbackService } from '@/platform/video/playbackService';

export function useAirplayCast() {
  const isAvailable = useSyncExternalStore(airplay.isAvailable.subscribe, airplay.isAvailable.current);
  return {
    shouldDisplayAirplay: playbackService().isHandlingAirplay && isAvailable,
    onAirplayButtonPress: airplay.showRoutePicker,
  };
}
