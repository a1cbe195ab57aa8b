import { type RefObject, useRef } from 'react';
import type { ReactVideoProps, VideoRef } from 'react-native-video';
import { appState } from '@/platform/appState';
import { os } from '@/platform/os';
import type { VideoProps } from './types';

type Wishes = Pick<VideoProps, 'paused' | 'onPausedElsewhere' | 'onReadyForDisplay'>;

/** Tells what pauses the film, or lets it go on, without the app's doing. */
export function usePausesElsewhere(
  player: RefObject<VideoRef | null>,
  { paused = false, onPausedElsewhere, onReadyForDisplay }: Wishes,
): ReactVideoProps {
  const isPlaying = useRef(false);
  const report = (isPaused: boolean) => {
    if (isPaused !== paused) onPausedElsewhere?.(isPaused);
  };
  const isLeft = () => appState.current() === 'background';

  return {
    // Android would go on through the speaker.
    onAudioBecomingNoisy: () => (onPausedElsewhere ? report(true) : player.current?.pause()),
    onAudioFocusChanged: ({ hasAudioFocus }) => !hasAudioFocus && report(true),
    onPlaybackStateChanged(data) {
      isPlaying.current = data.isPlaying;
      if (os() === 'android') {
        if (data.isPlaying && isLeft()) report(false);
      } else if (!data.isPlaying && !data.isSeeking && !isLeft()) {
        // An iPhone has no other word for it. Once the app is left it goes on by itself later.
        report(true);
      }
    },
    onReadyForDisplay() {
      // Android says so at each change but while it loads. Its small window has a button of its own, and pauses the film
      // when it is closed.
      if (os() === 'android' && !isPlaying.current && isLeft()) report(true);
      onReadyForDisplay?.();
    },
  };
}
