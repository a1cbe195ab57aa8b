/*
 * Keeps the uuids of the watchlist, replaced by a loaded answer, changed by a successful edit and
 * emptied when the viewer changes.
 */
import type { UnknownAction } from 'redux';
import { viewerChanged } from '@/core/user/actions';
import { editAssetInWatchlist, fetchWatchlist, WatchlistEditActionType } from './actions';

export interface WatchlistState {
  data: string[];
}

const initialState: WatchlistState = { data: [] };

export function watchlistReducer(state = initialState, action: UnknownAction): WatchlistState {
  if (fetchWatchlist.success.match(action)) return { data: action.payload.assetUuids ?? [] };
  if (editAssetInWatchlist.success.match(action)) {
    const { assetUuid, actionType } = action.payload;
    // Taken out before adding, so no uuid is listed twice: adding a to [a, b] gives [b, a].
    // `filter` also makes a new array, by which the watcher notices edits.
    const others = state.data.filter((id) => id !== assetUuid);
    return { data: actionType === WatchlistEditActionType.ADD ? [...others, assetUuid] : others };
  }
  // A plan says what may be watched, not what was put aside.
  if (viewerChanged.match(action) && action.payload !== 'plan') return initialState;
  return state;
}
