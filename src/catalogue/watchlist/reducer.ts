import type { UnknownAction } from 'redux';
import { editAssetInWatchlist, fetchWatchlist, resetWatchlist, WatchlistEditActionType } from './actions';

export interface WatchlistState {
  data: string[];
}

const initialState: WatchlistState = { data: [] };

export function watchlistReducer(state = initialState, action: UnknownAction): WatchlistState {
  if (fetchWatchlist.success.match(action)) return { data: action.payload.assetUuids ?? [] };
  if (editAssetInWatchlist.success.match(action)) {
    const { assetUuid, actionType } = action.payload;
    const others = state.data.filter((id) => id !== assetUuid);
    return { data: actionType === WatchlistEditActionType.ADD ? [...others, assetUuid] : others };
  }
  if (resetWatchlist.match(action)) return initialState;
  return state;
}
