/*
 * Declares the requests that load and edit the watchlist. An edit's success carries the edit
 * itself, so the reducer can apply it without loading the list again.
 */
import { createAsyncAction } from '@/core/store/asyncAction';

export const WatchlistEditActionType = { ADD: 'ADD', REMOVE: 'REMOVE' } as const;
export type WatchlistEditActionType = (typeof WatchlistEditActionType)[keyof typeof WatchlistEditActionType];

interface WatchlistEdit {
  assetUuid: string;
  actionType: WatchlistEditActionType;
}

export interface WatchlistAnswer {
  /**
   * May be absent; the reducer then takes the list as empty.
   */
  assetUuids?: string[];
}

export const fetchWatchlist = createAsyncAction<void, WatchlistAnswer>('FETCH_WATCHLIST');
export const editAssetInWatchlist = createAsyncAction<WatchlistEdit, WatchlistEdit>(
  'EDIT_ASSET_IN_WATCHLIST',
);

/** The status entry of the list's request. */
export const watchlistId = 'watchlist';
