import { useCallback } from 'react';
import { useVideoPlayerContext } from '@/player/state/VideoPlayerContext';

const SHOWN_MS = 5000;

/** For a control that was just used: it stays a while longer, also when it was about to go. */
export function useKeepControls() {
  const { overlayOpacity, fadeInControls, fadeOutControls } = useVideoPlayerContext();
  return useCallback(
    () =>
      overlayOpacity.stopAnimation((opacity) =>
        opacity === 1 ? fadeOutControls(SHOWN_MS) : fadeInControls(),
      ),
    [overlayOpacity, fadeInControls, fadeOutControls],
  );
}
