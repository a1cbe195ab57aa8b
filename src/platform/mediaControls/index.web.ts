import { createSilence } from './createSilence';
import type { ControlsCommands, MediaControls } from './types';

export * from './types';

const session: MediaSession | undefined = navigator.mediaSession;
/** Milliseconds. */
const ARTWORK_DELAY = 1000;

let duration = 0;
/** A browser gives the keys only to a page that plays with sound: this does, while the film is on a television. */
let silence: HTMLAudioElement | undefined;

function setHandlers(commands?: ControlsCommands): void {
  session?.setActionHandler('play', commands ? () => commands.play() : null);
  session?.setActionHandler('pause', commands ? () => commands.pause() : null);
  session?.setActionHandler('seekforward', commands ? () => commands.skipForward() : null);
  session?.setActionHandler('seekbackward', commands ? () => commands.skipBackward() : null);
  session?.setActionHandler('seekto', commands ? ({ seekTime = 0 }) => commands.seek(seekTime) : null);
}

const hasFilm = () => [...document.querySelectorAll('video')].some((video) => !video.muted);

export const mediaControls: MediaControls = {
  prepare() {},
  start(commands) {
    setHandlers(commands);
    return () => {
      setHandlers();
      silence?.pause();
      if (!session) return;
      session.metadata = null;
      session.playbackState = 'none';
    };
  },
  setNowPlaying({ title, album, artworkUrl, duration: seconds }) {
    duration = seconds;
    if (!session) return;
    const metadata = new MediaMetadata({ title, album });
    session.metadata = metadata;
    // At once it would keep the browser from showing the film's first picture.
    if (artworkUrl)
      setTimeout(() => Object.assign(metadata, { artwork: [{ src: artworkUrl }] }), ARTWORK_DELAY);
  },
  report(state, elapsedSeconds) {
    if (!session) return;
    session.playbackState = state === 'paused' ? 'paused' : 'playing';
    // It refuses a position behind the end, and a stream without one.
    session.setPositionState(
      duration > 0 ? { duration, position: Math.min(elapsedSeconds, duration) } : undefined,
    );
    if (state === 'paused' || hasFilm()) {
      silence?.pause();
    } else {
      silence ??= createSilence();
      // Refused before the first click in the page.
      silence.play().catch(() => {});
    }
  },
};
