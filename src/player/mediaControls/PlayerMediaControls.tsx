/*
 * Connects the media controls to the player's state: it gathers what they show and turns their
 * play and pause into one setter. Nothing is mounted until the film's data and asset are both
 * there, so the controls are registered only then.
 */
import { usePlaybackTraits } from '@/player/controls/usePlaybackTraits';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { MediaControls } from './MediaControls';

/** For the film in the player, from the moment when it has loaded. */
export function PlayerMediaControls() {
  const { setIsPaused, setVideoTime } = useVideoPlayerContext();
  const asset = useVideoPlayerState((state) => state.asset);
  const videoData = useVideoPlayerState((state) => state.videoData);
  const currentSecond = useVideoPlayerState((state) => state.currentSecond);
  const isBuffering = useVideoPlayerState((state) => state.isBuffering);
  // An ended film is reported as paused, since it no longer moves.
  const isPaused = useVideoPlayerState((state) => state.isPaused || state.isVideoEnded);
  const isPlayingAds = useVideoPlayerState((state) => state.isPlayingAds);
  // A live stream gets the duration 0, which turns off skipping. Otherwise the loaded video's
  // duration counts, then the asset's if that is 0 or missing.
  const { isLive } = usePlaybackTraits();

  if (!videoData || !asset) return null;
  return (
    <MediaControls
      setIsPaused={() => setIsPaused(true)}
      setIsPlaying={() => setIsPaused(false)}
      setVideoTime={setVideoTime}
      playbackInfo={{
        asset,
        currentSecond,
        duration: isLive ? 0 : videoData.duration || asset.duration || 0,
        isBuffering,
        isPaused,
        isPlayingAds,
      }}
    />
  );
}
