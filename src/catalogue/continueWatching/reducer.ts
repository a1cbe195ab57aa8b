import type { UnknownAction } from 'redux';
import { viewerChanged } from '@/core/user/actions';
import { fetchContinueWatching, fetchContinueWatchingItem, updateWatchingProgress } from './actions';
import type { ContinueWatchingItem, ContinueWatchingMap } from './records';

export interface ContinueWatchingState {
  /** Absent, never empty, while nothing is half watched. */
  continueWatchingData?: ContinueWatchingMap;
}

export function continueWatchingReducer(
  state: ContinueWatchingState = {},
  action: UnknownAction,
): ContinueWatchingState {
  const { continueWatchingData: held } = state;
  if (fetchContinueWatching.success.match(action)) {
    const items = action.payload.map((item) => [item.assetUuid, item]);
    return items.length ? { continueWatchingData: Object.fromEntries(items) } : {};
  }
  if (fetchContinueWatchingItem.success.match(action)) {
    const item = action.payload;
    return { continueWatchingData: { ...held, [item.assetUuid]: item } };
  }
  if (updateWatchingProgress.success.match(action)) {
    const item = { ...action.payload, createdAt: Date.now() };
    const others = omitContinueWatchingItemsInState(state, item);
    return { continueWatchingData: { ...others, [item.assetUuid]: item } };
  }
  if (viewerChanged.match(action)) return {};
  return state;
}

/** Without what the new item replaces: the same asset, its show and the show's other episodes. */
export function omitContinueWatchingItemsInState(
  { continueWatchingData = {} }: ContinueWatchingState,
  { assetUuid, rootId }: ContinueWatchingItem,
): ContinueWatchingMap {
  const others = Object.entries(continueWatchingData).filter(
    ([, held]) =>
      held.assetUuid !== assetUuid && !(rootId && (held.assetUuid === rootId || held.rootId === rootId)),
  );
  return Object.fromEntries(others);
}
