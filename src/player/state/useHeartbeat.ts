/*
 * Sends a playing event with the current bitrate, skipping the minutes in which no film is loaded
 * or it is stalled or paused.
 */
import { TrackEvent } from '@/common/analytics';
import { useEachMinute } from '@/player/progress/useEachMinute';
import { useVideoPlayerContext } from './VideoPlayerContext';

/**
 * Rounds to two decimals: 2,345,678 bit/s gives 2.35.
 */
const toMegabits = (bitrate: number) => Math.round(bitrate / 10_000) / 100;

/** Tells the analytics once a minute that the film goes on. */
export function useHeartbeat() {
  const { store, trackVideoPlayerEvent } = useVideoPlayerContext();

  useEachMinute(() => {
    const { videoData, isBuffering, isPaused, currentVideoTrack } = store.getState();
    if (!videoData || isBuffering || isPaused) return;
    // Null tells an unknown track from a bitrate of 0.
    const bitrate = currentVideoTrack ? toMegabits(currentVideoTrack.bitrate) : null;
    trackVideoPlayerEvent({ event: TrackEvent.VIDEO_PLAYING, data: { bitrate } });
  });
}
