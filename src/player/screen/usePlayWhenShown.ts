import { useEffect } from 'react';
import { appState } from '@/platform/appState';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';

/** A film plays when it is opened and when it is back from its small window, but never unseen. */
export function usePlayWhenShown() {
  const { setIsPaused } = useVideoPlayerContext();
  const isPictureInPicture = useVideoPlayerState((state) => state.pictureInPictureActive);

  useEffect(() => {
    if (!isPictureInPicture && appState.current() === 'active') setIsPaused(false);
  }, [isPictureInPicture, setIsPaused]);
}
