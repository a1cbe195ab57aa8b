import { useEffect } from 'react';
import { appState } from '@/platform/appState';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';

/** The film stands still while it has nothing to play, and goes on by itself, but never unseen. */
export function usePauseWhileBuffering() {
  const { setIsPaused } = useVideoPlayerContext();
  const isBuffering = useVideoPlayerState((state) => state.isBuffering);
  const isPictureInPicture = useVideoPlayerState((state) => state.pictureInPictureActive);

  useEffect(() => {
    if (isPictureInPicture) return;
    if (isBuffering || appState.current() === 'active') setIsPaused(isBuffering);
  }, [isBuffering, isPictureInPicture, setIsPaused]);
}
