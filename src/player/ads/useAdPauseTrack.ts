/*
 * Gives a callback that reports the pausing of the current ad, and does nothing when there is none
 * or the break has no id.
 */
import { useCallback } from 'react';
import { TrackEvent } from '@/common/analytics';
import { useTracker } from '@/core/tracker/useTracker';
import { useVideoPlayerContext } from '@/player/state/VideoPlayerContext';
import { findCurrentAd } from './findCurrentAd';

/** For the pause button, which reports an advertisement instead of the film while one plays. */
export function useAdPauseTrack() {
  const { store } = useVideoPlayerContext();
  const { trackEvent } = useTracker();

  const trackAdPause = useCallback(() => {
    // State is read at the moment of the call. Subscribing to the second instead would render the
    // caller again with each report of progress.
    const { currentFrame, currentSecond, playbackId } = store.getState();
    const ad = findCurrentAd(currentFrame, currentSecond);
    if (!ad || !currentFrame?.id) return;
    const data = { playback_id: playbackId, ad_id: ad.id, adpod_id: currentFrame.id };
    trackEvent({ event: TrackEvent.AD_STOP, data });
  }, [store, trackEvent]);

  return { trackAdPause };
}
