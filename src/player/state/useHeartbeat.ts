import { useEffect } from 'react';
import { TrackEvent } from '@/common/analytics';
import { CONTINUE_WATCHING_INTERVAL_API, shouldTrackEvents } from '@/common/constants';
import { useVideoPlayerContext } from './VideoPlayerContext';

const toMegabits = (bitrate: number) => Math.round(bitrate / 10_000) / 100;

/** Tells the analytics once a minute that the film goes on. */
export function useHeartbeat() {
  const { store, trackVideoPlayerEvent } = useVideoPlayerContext();

  useEffect(() => {
    if (!shouldTrackEvents(store.getState().content)) return;
    const timer = setInterval(() => {
      const { videoData, isBuffering, isPaused, currentVideoTrack } = store.getState();
      if (!videoData || isBuffering || isPaused) return;
      const bitrate = currentVideoTrack ? toMegabits(currentVideoTrack.bitrate) : null;
      trackVideoPlayerEvent({ event: TrackEvent.VIDEO_PLAYING, data: { bitrate } });
    }, CONTINUE_WATCHING_INTERVAL_API);
    return () => clearInterval(timer);
  }, [store, trackVideoPlayerEvent]);
}
