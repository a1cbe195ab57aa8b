/*
 * Holds the state in a closure, replaces it through the reducer and then calls the listeners,
 * which read it with getState.
 */
import { type VideoPlayerAction, videoPlayerReducer } from './videoPlayerReducer';
import type { VideoPlayerState } from './videoPlayerState';

/** The state of one player screen; it changes several times a second. */
export interface VideoPlayerStore {
  getState(): VideoPlayerState;
  dispatch(action: VideoPlayerAction): void;
  subscribe(listener: () => void): () => void;
}

export function createVideoPlayerStore(initialState: VideoPlayerState): VideoPlayerStore {
  let state = initialState;
  const listeners = new Set<() => void>();
  return {
    getState: () => state,
    dispatch(action) {
      state = videoPlayerReducer(state, action);
      // Goes over a copy, so a listener that subscribes or unsubscribes during the round doesn't
      // change who is called in it.
      for (const listener of [...listeners]) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}
