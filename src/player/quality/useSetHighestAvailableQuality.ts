/*
 * Turns the track settled for the viewer into the player's bitrate limit. The track stays the same
 * object across reloads, so the effect doesn't run again and a limit set later survives.
 */
import { useEffect } from 'react';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { useContentHighestAvailableQuality } from './useContentHighestAvailableQuality';

export function useSetHighestAvailableQuality() {
  const { setQuality } = useVideoPlayerContext();
  const videoData = useVideoPlayerState((state) => state.videoData);
  const content = useVideoPlayerState((state) => state.content);
  const { highestAvailableTrack } = useContentHighestAvailableQuality(videoData, content);

  useEffect(() => {
    if (highestAvailableTrack) setQuality({ maxBitrate: highestAvailableTrack.bitrate });
  }, [highestAvailableTrack, setQuality]);
}
