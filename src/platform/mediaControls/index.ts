import { Command, MediaControl, type MediaControlEvent, PlaybackState } from 'expo-media-control';
import { createQueue } from '@/common/createQueue';
import { SEEK_TIME } from '@/common/timeFormats';
import { wait } from '@/common/wait';
import { os } from '@/platform/os';
import type { ControlsCommands, MediaControls } from './types';

export * from './types';

const OPTIONS = {
  // In the order of the notification's buttons.
  capabilities: [Command.SKIP_BACKWARD, Command.PLAY, Command.PAUSE, Command.SKIP_FORWARD, Command.SEEK],
  ios: { skipInterval: SEEK_TIME },
  android: { skipInterval: SEEK_TIME },
};

const STATES = {
  playing: PlaybackState.PLAYING,
  paused: PlaybackState.PAUSED,
  buffering: PlaybackState.BUFFERING,
};

/** Android answers before it has taken the controls away, and forgets those that come meanwhile. */
const ANDROID_PAUSE_MS = 500;

let isEnabled = false;
const queue = createQueue();

/** A lock screen that fails is no reason to disturb the film. */
const inOrder = (run: () => Promise<unknown>) => void queue(run).catch(() => {});

function enable(): void {
  if (isEnabled) return;
  isEnabled = true;
  inOrder(() => MediaControl.enableMediaControls(OPTIONS));
}

function clear(): void {
  if (os() === 'ios') {
    // Enabled for good, because enabling anew would interrupt the sound again.
    inOrder(MediaControl.resetControls);
  } else {
    isEnabled = false;
    inOrder(MediaControl.disableMediaControls);
    inOrder(() => wait(ANDROID_PAUSE_MS));
  }
}

function obey(commands: ControlsCommands, { command, data }: MediaControlEvent): void {
  if (command === Command.SEEK) commands.seek(data.position);
  else if (command === Command.PLAY) commands.play();
  else if (command === Command.PAUSE) commands.pause();
  else if (command === Command.SKIP_FORWARD) commands.skipForward();
  else if (command === Command.SKIP_BACKWARD) commands.skipBackward();
}

export const mediaControls: MediaControls = {
  prepare() {
    if (os() === 'ios') enable();
  },
  start(commands) {
    enable();
    const stopListening = MediaControl.addListener((event) => obey(commands, event));
    return () => {
      stopListening();
      clear();
    };
  },
  setNowPlaying({ title, album, artworkUrl, duration }) {
    // Without an artist Android writes "Unknown Artist".
    const artwork = artworkUrl ? { uri: artworkUrl } : undefined;
    inOrder(() => MediaControl.updateMetadata({ title, album, artist: '', duration, artwork }));
  },
  report(state, elapsedSeconds) {
    inOrder(() => MediaControl.updatePlaybackState(STATES[state], elapsedSeconds));
  },
};
