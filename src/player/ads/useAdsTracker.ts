/*
 * Turns changes of the current ad into a pair of events: the effect sends the start, its cleanup
 * the end.
 */
import { useEffect } from 'react';
import { TrackEvent } from '@/common/analytics';
import { useTracker } from '@/core/tracker/useTracker';
import { isPlayerInitialized } from '@/player/sources/playerStatus';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { findCurrentAd } from './findCurrentAd';

/** Reports the beginning and the end of each advertisement. */
export function useAdsTracker() {
  const { store } = useVideoPlayerContext();
  const { trackEvent } = useTracker();
  // The find returns the frame's own object, so the effect sees the same ad from second to second
  // while the frame stays the same.
  const ad = useVideoPlayerState(({ currentFrame, currentSecond }) =>
    findCurrentAd(currentFrame, currentSecond),
  );
  const breakId = useVideoPlayerState(({ currentFrame }) => currentFrame?.id);
  const playbackId = useVideoPlayerState((state) => state.playbackId);
  const isInitialized = useVideoPlayerState(({ playerStatus }) => isPlayerInitialized(playerStatus));

  useEffect(() => {
    if (!ad || !breakId || !isInitialized) return;
    const data = { playback_id: playbackId, ad_id: ad.id, adpod_id: breakId };
    // Read from the store and not listed as a dependency, as each new second would otherwise end
    // the ad and start it again.
    const position = store.getState().currentSecond;
    trackEvent({ event: TrackEvent.AD_START, data: { ...data, original_playback_position: position } });
    // Runs when the ad changes and on unmount, with the ids captured at the start.
    return () => void trackEvent({ event: TrackEvent.AD_END, data });
  }, [store, trackEvent, ad, breakId, playbackId, isInitialized]);
}
