/*
 * Checks that the reducer changes one field per action and leaves the rest of the state alone.
 */
import { type VideoPlayerAction, videoPlayerReducer } from './videoPlayerReducer';
import { getInitialState } from './videoPlayerState';

/**
 * The key is given on purpose with undefined, which the last test needs.
 */
const state = getInitialState({ shouldReturnToRootPage: undefined });

it.each<[VideoPlayerAction, object]>([
  [{ type: 'isPaused', payload: true }, { isPaused: true }],
  [{ type: 'videoStartTime', payload: 41 }, { startVideoTime: 41 }],
  [{ type: 'quality', payload: { maxBitrate: 500 } }, { quality: { maxBitrate: 500 } }],
  [{ type: 'quality', payload: {} }, { quality: { maxBitrate: 0 } }],
  [
    { type: 'tracksModalVisibility', payload: true },
    { modalsVisibility: { ...state.modalsVisibility, tracksModal: true } },
  ],
])('%j changes one field', (action, change) => {
  // Comparing the whole state also catches a change to a neighbouring field.
  expect(videoPlayerReducer(state, action)).toEqual({ ...state, ...change });
});

it('keeps the very same record for an action of another kind', () => {
  const unknown = { type: 'playbackId', payload: 'x' } as unknown as VideoPlayerAction;
  // toBe asks for the same object, not an equal copy.
  expect(videoPlayerReducer(state, unknown)).toBe(state);
});

it('takes over a field that is given without a value', () => {
  // Spreading copies undefined as well, so the default false is overwritten.
  expect(state.shouldReturnToRootPage).toBeUndefined();
});
