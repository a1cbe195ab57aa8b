import { type RefObject, useCallback, useRef } from 'react';
import type { ReactVideoProps, VideoRef } from 'react-native-video';
import { appState } from '@/platform/appState';
import { os } from '@/platform/os';
import type { VideoProps } from './types';

type Wishes = Pick<VideoProps, 'paused' | 'onBuffer' | 'onPausedElsewhere' | 'onReadyForDisplay'>;

/** Milliseconds between an iPhone's own stop and what it is for, whichever is told first. */
const OWN_PAUSE_MS = 1000;

/** Tells what pauses the film, or lets it go on, without the app's doing. */
export function usePausesElsewhere(
  player: RefObject<VideoRef | null>,
  { paused = false, onBuffer, onPausedElsewhere, onReadyForDisplay }: Wishes,
) {
  const isPlaying = useRef(false);
  const ownPauseAt = useRef(0);
  const iPhonePauseAt = useRef(0);
  const isRecent = (time: RefObject<number>) => Date.now() - time.current < OWN_PAUSE_MS;
  const noteSeek = useCallback(() => {
    ownPauseAt.current = Date.now();
  }, []);
  const report = (isPaused: boolean) => {
    if (isPaused !== paused) onPausedElsewhere?.(isPaused);
  };
  const isLeft = () => appState.current() === 'background';

  const props: ReactVideoProps = {
    // Android would go on through the speaker.
    onAudioBecomingNoisy: () => (onPausedElsewhere ? report(true) : player.current?.pause()),
    onAudioFocusChanged: ({ hasAudioFocus }) => !hasAudioFocus && report(true),
    onBuffer(data) {
      // After a long stall an iPhone may not go on by itself. Without reports, headphones may have paused the film.
      const isWanted = !paused && onPausedElsewhere && appState.current() === 'active';
      if (os() === 'ios' && !data.isBuffering && isWanted) player.current?.resume();
      onBuffer?.(data);
    },
    onPlaybackStateChanged(data) {
      isPlaying.current = data.isPlaying;
      if (os() === 'android') {
        if (data.isPlaying && isLeft()) report(false);
      } else if (!data.isPlaying && !paused && !isLeft() && !isRecent(ownPauseAt)) {
        // An iPhone has no other word for it. Once the app is left it goes on by itself later.
        iPhonePauseAt.current = Date.now();
        report(true);
      }
    },
    onReadyForDisplay() {
      // Android says so at each change but while it loads. Its small window has a button of its own, and pauses the film
      // when it is closed.
      if (os() === 'android' && !isPlaying.current && isLeft() && onPausedElsewhere) {
        report(true);
        // Else it plays again before the app is back, which silences the viewer's music, and keeps the screen on.
        player.current?.pause();
      }
      onReadyForDisplay?.();
    },
  };
  /** An iPhone itself stops a film to move it, and one that fails. */
  const noteFailure = () => {
    ownPauseAt.current = Date.now();
    if (isRecent(iPhonePauseAt)) report(false);
  };
  return { noteSeek, noteFailure, props };
}
