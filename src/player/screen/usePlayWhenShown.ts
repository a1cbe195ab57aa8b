import { useEffect, useRef } from 'react';
import { appState } from '@/platform/appState';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';

/**
 * A film plays when it is opened and when it is back from its small window, but never unseen. One that is only loaded
 * again stays as it was.
 */
export function usePlayWhenShown() {
  const { store, setIsPaused } = useVideoPlayerContext();
  const isPictureInPicture = useVideoPlayerState((state) => state.pictureInPictureActive);
  const isAwaited = useRef(!store.getState().videoData);

  useEffect(() => {
    if (isAwaited.current && !isPictureInPicture && appState.current() === 'active') setIsPaused(false);
    isAwaited.current = isPictureInPicture;
  }, [isPictureInPicture, setIsPaused]);
}
