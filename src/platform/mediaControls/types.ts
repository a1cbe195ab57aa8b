export interface NowPlaying {
  title: string;
  album: string;
  artworkUrl?: string;
  /** Seconds; 0 for a live stream, and until it is known. */
  duration: number;
}

export type ControlsState = 'playing' | 'paused' | 'buffering';

export interface ControlsCommands {
  play(): void;
  pause(): void;
  skipForward(): void;
  skipBackward(): void;
  /** Seconds, rarely a whole number. */
  seek(position: number): void;
}

/** What plays, on the lock screen and in the notification, and the keys of headsets and keyboards. */
export interface MediaControls {
  /** Before a film begins: an iPhone interrupts the sound for it. */
  prepare(): void;
  /** Gives the function that takes the controls away. */
  start(commands: ControlsCommands): () => void;
  setNowPlaying(record: NowPlaying): void;
  report(state: ControlsState, elapsedSeconds: number): void;
}
