import { ContinueWatchingEvent } from '@/common/asset';
import { fetchContinueWatching, progressArrived, updateWatchingProgress } from './actions';
import type { ContinueWatchingItem } from './records';
import { type ContinueWatchingState, continueWatchingReducer } from './reducer';
import { selectAssetWatchingProgress } from './selectors';

const episode = (assetUuid: string, rootId: string): ContinueWatchingItem => ({
  assetUuid,
  rootId,
  parentId: `${rootId}-s1`,
  currentSecond: 60,
});
const film: ContinueWatchingItem = { assetUuid: 'film', currentSecond: 60 };
const held = [episode('a1', 'a'), { ...episode('a', 'a'), rootId: undefined }, episode('b1', 'b'), film];

const after = (item: ContinueWatchingItem) => {
  const state = continueWatchingReducer({}, fetchContinueWatching.success(held));
  return continueWatchingReducer(state, updateWatchingProgress.success(item)).continueWatchingData;
};

test('of a show only the episode watched last is kept, beside all other titles', () => {
  expect(Object.keys(after(episode('a2', 'a')) ?? {})).toEqual(['b1', 'film', 'a2']);
  expect(Object.keys(after({ ...film, currentSecond: 90 }) ?? {})).toEqual(['a1', 'a', 'b1', 'film']);
});

test('a finished title stays until the next list, which may leave nothing at all', () => {
  expect(after({ ...film, finished: true })?.film).toMatchObject({ finished: true });
  expect(
    continueWatchingReducer({ continueWatchingData: { film } }, fetchContinueWatching.success([])),
  ).toEqual({});
});

test('a show goes on with the episode that was left last, whether or not its save arrives', () => {
  let state: ContinueWatchingState = {};
  const goesOnWith = (...actions: Parameters<typeof continueWatchingReducer>[1][]) => {
    state = actions.reduce(continueWatchingReducer, state);
    const show = { id: 'a', name: 'a', type: 'SHOW' } as const;
    return selectAssetWatchingProgress(show)({ continueWatching: state })?.assetUuid;
  };
  const [first, second, third] = [episode('a1', 'a'), episode('a2', 'a'), episode('a3', 'a')];
  const request = (continueWatchingItem: ContinueWatchingItem) =>
    updateWatchingProgress.request({ continueWatchingItem });
  expect(goesOnWith(fetchContinueWatching.success([first]), request(second), request(first))).toBe('a1');
  expect(goesOnWith(request({ ...second, event: ContinueWatchingEvent.NEXT_INITIALIZED }))).toBe('a2');
  // Those before it were given up.
  expect(goesOnWith(request(third), updateWatchingProgress.success(third), progressArrived(third))).toBe(
    'a3',
  );
});
