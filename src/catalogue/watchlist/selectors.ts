/*
 * Reads the watchlist from the store; a missing or empty id counts as not listed.
 */
import type { WatchlistState } from './reducer';

interface WithWatchlist {
  watchlist: WatchlistState;
}

export const selectWatchlistUuids = (state: WithWatchlist) => state.watchlist.data;

export const selectIsOnWatchlist = (state: WithWatchlist, assetId: string | undefined) =>
  !!assetId && state.watchlist.data.includes(assetId);
