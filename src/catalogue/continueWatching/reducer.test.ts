/*
 * Checks which items the reducer holds once a list has been loaded and one item's progress has
 * come in.
 */
import { fetchContinueWatching, updateWatchingProgress } from './actions';
import type { ContinueWatchingItem } from './records';
import { continueWatchingReducer } from './reducer';

const episode = (assetUuid: string, rootId: string): ContinueWatchingItem => ({
  assetUuid,
  rootId,
  parentId: `${rootId}-s1`,
  currentSecond: 60,
});
const film: ContinueWatchingItem = { assetUuid: 'film', currentSecond: 60 };
/**
 * The second item has no show, but its own id is a, so it counts as the same title as a1.
 */
const held = [episode('a1', 'a'), { ...episode('a', 'a'), rootId: undefined }, episode('b1', 'b'), film];

const after = (item: ContinueWatchingItem) => {
  const state = continueWatchingReducer(undefined, fetchContinueWatching.success(held));
  return continueWatchingReducer(state, updateWatchingProgress.success(item)).continueWatchingData;
};

test('of a show only the episode watched last is kept, beside all other titles', () => {
  // Both a1 and a make way for a2, which is added at the end.
  expect(Object.keys(after(episode('a2', 'a')) ?? {})).toEqual(['b1', 'film', 'a2']);
  expect(Object.keys(after({ ...film, currentSecond: 90 }) ?? {})).toEqual(['a1', 'a', 'b1', 'film']);
});

test('a finished title stays until the next list, which may leave nothing at all', () => {
  expect(after({ ...film, finished: true })?.film).toMatchObject({ finished: true });
  const state = { continueWatchingData: { film }, places: [] };
  // An empty list leaves no map at all; toEqual treats a member that is undefined like a missing
  // one.
  expect(continueWatchingReducer(state, fetchContinueWatching.success([]))).toEqual({ places: [] });
});
