/*
 * Feeds the television's state into the same media controls that the player uses, and sends their
 * presses back as cast commands. Status and position come in through hooks; pause, play and
 * seeking go out through the commands and `moveTo`, so no playback state is held here.
 */
import { useEffect } from 'react';
import type { Asset, Frame } from '@/common/asset';
import { MediaPlayerState } from '@/platform/cast';
import { mediaControls } from '@/platform/mediaControls';
import { MediaControls } from '@/player/mediaControls/MediaControls';
import { isMediaBuffering, pause, play } from './commands';
import { useMediaStatus } from './mediaStatus';
import { useIsPlayingAds } from './useIsPlayingAds';
import { useTelevisionPosition } from './useTelevisionPosition';

interface CastMediaControlsProps {
  asset: Asset;
  frames?: Frame[];
}

/** The lock screen of this device as a remote; on its own, because it renders every second. */
export function CastMediaControls({ asset, frames }: CastMediaControlsProps) {
  const { currentSecond, moveTo } = useTelevisionPosition();
  // Undefined until the status carries media information; the controls then get 0 instead.
  const duration = useMediaStatus((status) => status?.mediaInfo?.streamDuration);
  const playerState = useMediaStatus((status) => status?.playerState);
  const isPlayingAds = useIsPlayingAds(frames);
  // The arrow hands the result of `prepare` to React, which runs it as the cleanup at unmount if
  // it is a function. The empty list keeps this to once per mount.
  useEffect(() => mediaControls.prepare(), []);

  return (
    <MediaControls
      setIsPaused={pause}
      setIsPlaying={play}
      setVideoTime={moveTo}
      playbackInfo={{
        asset,
        currentSecond,
        duration: duration ?? 0,
        isBuffering: isMediaBuffering(playerState),
        isPaused: playerState === MediaPlayerState.PAUSED,
        isPlayingAds,
      }}
    />
  );
}
