import { type RefObject, useCallback, useRef } from 'react';
import type { ReactVideoProps, VideoRef } from 'react-native-video';
import { appState } from '@/platform/appState';
import { os } from '@/platform/os';
import type { VideoProps } from './types';

type Wishes = Pick<VideoProps, 'paused' | 'onBuffer' | 'onPausedElsewhere' | 'onReadyForDisplay'>;

/** Milliseconds in which an iPhone tells that it has stopped the film to move it. */
const SEEK_PAUSE_MS = 1000;

/** Tells what pauses the film, or lets it go on, without the app's doing. */
export function usePausesElsewhere(
  player: RefObject<VideoRef | null>,
  { paused = false, onBuffer, onPausedElsewhere, onReadyForDisplay }: Wishes,
) {
  const isPlaying = useRef(false);
  const isStalled = useRef(false);
  const lastSeek = useRef(0);
  const noteSeek = useCallback(() => {
    lastSeek.current = Date.now();
  }, []);
  const report = (isPaused: boolean) => {
    if (isPaused !== paused) onPausedElsewhere?.(isPaused);
  };
  const isLeft = () => appState.current() === 'background';
  // An iPhone itself stops a film to move it, and one that has waited too long for its stream.
  const isOwnPause = () => isStalled.current || Date.now() - lastSeek.current < SEEK_PAUSE_MS;

  const props: ReactVideoProps = {
    // Android would go on through the speaker.
    onAudioBecomingNoisy: () => (onPausedElsewhere ? report(true) : player.current?.pause()),
    onAudioFocusChanged: ({ hasAudioFocus }) => !hasAudioFocus && report(true),
    onBuffer(data) {
      isStalled.current = data.isBuffering;
      // After a long stall an iPhone doesn't go on by itself. Without reports, headphones may have paused the film.
      const isWanted = !paused && onPausedElsewhere && appState.current() === 'active';
      if (os() === 'ios' && !data.isBuffering && isWanted) player.current?.resume();
      onBuffer?.(data);
    },
    onPlaybackStateChanged(data) {
      isPlaying.current = data.isPlaying;
      if (os() === 'android') {
        if (data.isPlaying && isLeft()) report(false);
      } else if (!data.isPlaying && !isLeft() && !isOwnPause()) {
        // An iPhone has no other word for it. Once the app is left it goes on by itself later.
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
  return { noteSeek, props };
}
