/*
 * Keeps in memory what a lock screen would show and the commands that its buttons would call.
 * `start` sets up both, `setNowPlaying` and `report` each merge their part into what is shown, and
 * the function that `start` gives clears both.
 */
import { act } from 'react';
import type { ControlsCommands, ControlsState, MediaControls, NowPlaying } from './types';

export * from './types';

interface LockScreen {
  nowPlaying?: NowPlaying;
  state?: ControlsState;
  elapsedSeconds?: number;
}

let shown: LockScreen | undefined;
let held: ControlsCommands | undefined;

export const fakeMediaControls = {
  /** Nothing while the controls are taken away. */
  shown: () => shown,
  press(name: Exclude<keyof ControlsCommands, 'seek'>) {
    // `act` applies the React updates that a command causes before the test goes on.
    act(() => held?.[name]());
  },
  seek(position: number) {
    act(() => held?.seek(position));
  },
};

export const mediaControls: MediaControls = {
  prepare() {},
  start(commands) {
    held = commands;
    shown = {};
    return () => {
      held = undefined;
      shown = undefined;
    };
  },
  setNowPlaying(nowPlaying) {
    shown = { ...shown, nowPlaying };
  },
  report(state, elapsedSeconds) {
    shown = { ...shown, state, elapsedSeconds };
  },
};
