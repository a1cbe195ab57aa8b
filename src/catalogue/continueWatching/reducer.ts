import type { UnknownAction } from 'redux';
import { ContinueWatchingEvent } from '@/common/asset';
import { viewerChanged } from '@/core/user/actions';
import {
  fetchContinueWatching,
  fetchContinueWatchingItem,
  progressArrived,
  updateWatchingProgress,
} from './actions';
import type { ContinueWatchingItem, ContinueWatchingMap } from './records';

export interface ContinueWatchingState {
  /** Absent, never empty, while nothing is half watched. */
  continueWatchingData?: ContinueWatchingMap;
  /** Places that the backend may not know yet, the newest last. */
  unsaved?: ContinueWatchingMap;
}

export function continueWatchingReducer(
  state: ContinueWatchingState = {},
  action: UnknownAction,
): ContinueWatchingState {
  const { continueWatchingData: held, unsaved } = state;
  if (fetchContinueWatching.success.match(action)) {
    const items = action.payload.map((item) => [item.assetUuid, item]);
    return { unsaved, continueWatchingData: items.length ? Object.fromEntries(items) : undefined };
  }
  if (fetchContinueWatchingItem.success.match(action)) {
    const item = action.payload;
    return { ...state, continueWatchingData: { ...held, [item.assetUuid]: item } };
  }
  if (updateWatchingProgress.success.match(action)) {
    const item = { ...action.payload, createdAt: Date.now() };
    const others = omitContinueWatchingItemsInState(state, item);
    return { ...state, continueWatchingData: { ...others, [item.assetUuid]: item } };
  }
  if (updateWatchingProgress.request.match(action)) {
    const { continueWatchingItem: item } = action.payload;
    const { [item.assetUuid]: before, ...others } = unsaved ?? {};
    const isNext = item.event === ContinueWatchingEvent.NEXT_INITIALIZED;
    const newest = { ...((isNext && before) || item), createdAt: Date.now() };
    return { ...state, unsaved: { ...others, [item.assetUuid]: newest } };
  }
  if (progressArrived.match(action)) {
    const { [action.payload.assetUuid]: newest, ...others } = unsaved ?? {};
    // A newer place of the title may still be on its way.
    return newest?.currentSecond === action.payload.currentSecond ? { ...state, unsaved: others } : state;
  }
  // A plan says what may be watched, not how far it was.
  if (viewerChanged.match(action)) return action.payload === 'plan' ? { unsaved } : {};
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
