/*
 * Keeps the system's media controls in step with the player and passes their commands back to it.
 * The handlers are registered once and read the newest props through a ref, while two more effects
 * send out the description of the title and the current position. Each seek, whether direct or by
 * a skip, goes through one function, which refuses it during an advertisement.
 */
import { useEffect, useRef } from 'react';
import { type Asset, AssetType, getAssetImageWithType, ImageType } from '@/common/asset';
import { getSeekedTime, SeekOptions } from '@/common/timeFormats';
import { type ControlsState, mediaControls, type NowPlaying } from '@/platform/mediaControls';

interface MediaControlsProps {
  setIsPaused(): void;
  setIsPlaying(): void;
  setVideoTime(seconds: number): void;
  playbackInfo: {
    asset: Asset;
    currentSecond: number;
    /** Seconds; 0 until it is known, and for a live stream. */
    duration: number;
    isBuffering: boolean;
    isPaused: boolean;
    isPlayingAds?: boolean;
  };
}

/** Shows what plays on the lock screen, here or on a television, and does what is pressed there. */
export function MediaControls(props: MediaControlsProps) {
  useMediaControls(props);
  return null;
}

function useMediaControls(props: MediaControlsProps) {
  const { asset, currentSecond, duration, isBuffering, isPaused } = props.playbackInfo;
  // The handlers are registered on mount only. Without this ref they would go on using the props
  // of the first render.
  const latest = useRef(props);
  latest.current = props;

  useEffect(() => {
    const seek = (position: number) => {
      const { playbackInfo, setVideoTime } = latest.current;
      // An advertisement is watched to its end.
      if (playbackInfo.isPlayingAds) return;
      setVideoTime(position);
      // Reports the target at once, as playbackInfo still holds the second before the seek.
      mediaControls.report(toState(playbackInfo), position);
    };
    const skip = (seekOption: SeekOptions) => {
      const { currentSecond, duration } = latest.current.playbackInfo;
      // Needs both values to be known and not 0, so skipping does nothing at the very start or in
      // a live stream, whose duration is 0.
      if (currentSecond && duration) seek(getSeekedTime({ currentSecond, duration, seekOption }));
    };
    // What start returns becomes the effect's cleanup and runs on unmount.
    return mediaControls.start({
      play: () => latest.current.setIsPlaying(),
      pause: () => latest.current.setIsPaused(),
      skipForward: () => skip(SeekOptions.FORWARD),
      skipBackward: () => skip(SeekOptions.BACKWARD),
      seek: (position) => seek(Math.round(position)),
    });
  }, []);

  // Sent again when the duration becomes known, not only for a new title.
  useEffect(() => mediaControls.setNowPlaying(describe(asset, duration)), [asset, duration]);

  useEffect(() => {
    // Second 0 is not reported.
    if (currentSecond) mediaControls.report(toState({ isPaused, isBuffering }), currentSecond);
  }, [currentSecond, isPaused, isBuffering]);
}

/**
 * A pause outranks buffering: a paused film that is still loading counts as paused.
 */
function toState({ isPaused, isBuffering }: { isPaused: boolean; isBuffering: boolean }): ControlsState {
  if (isPaused) return 'paused';
  return isBuffering ? 'buffering' : 'playing';
}

/**
 * Only an episode with a number gets an album line, such as "Episode 3". Without a thumbnail the
 * artwork is undefined.
 */
function describe(asset: Asset, duration: number): NowPlaying {
  const thumbnail = getAssetImageWithType(asset, ImageType.thumbnail);
  return {
    title: asset.name,
    album: asset.type === AssetType.EPISODE && asset.order ? `Episode ${asset.order}` : '',
    artworkUrl: thumbnail && `${thumbnail.url}_350x197`,
    duration,
  };
}
