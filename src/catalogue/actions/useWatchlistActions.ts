/*
 * Reads the watchlist's state from the store and dispatches edits to it. Loading is looked up by
 * request type and id: `watchlistId` for the whole list, the title's id for an edit, so that
 * editing one title doesn't show as editing another.
 */
import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  editAssetInWatchlist,
  fetchWatchlist,
  type WatchlistEditActionType,
  watchlistId,
} from '@/catalogue/watchlist/actions';
import { selectIsOnWatchlist, selectWatchlistUuids } from '@/catalogue/watchlist/selectors';
import type { Asset } from '@/common/asset';
import { selectIsLoading } from '@/core/store/appSelectors';

type AppState = Parameters<typeof selectIsLoading>[0];
type WatchlistState = Parameters<typeof selectWatchlistUuids>[0];

/** Without an asset only what concerns the whole list is of use. */
export function useWatchlistActions(asset?: Asset) {
  const dispatch = useDispatch();
  const assetUuid = asset?.id;

  // Returns nothing: progress shows in `isEditingWatchlist`, the outcome in `isOnWatchlist`.
  const editInWatchlist = useCallback(
    (actionType: WatchlistEditActionType) => {
      if (assetUuid) dispatch(editAssetInWatchlist.request({ assetUuid, actionType }));
    },
    [dispatch, assetUuid],
  );

  // Hooks are called inside this literal, so no early return may come above it.
  return {
    watchlistUuids: useSelector(selectWatchlistUuids),
    isFetchingWatchlist: useSelector((state: AppState) =>
      selectIsLoading(state, fetchWatchlist.request.type, watchlistId),
    ),
    isOnWatchlist: useSelector((state: WatchlistState) => selectIsOnWatchlist(state, assetUuid)),
    isEditingWatchlist: useSelector(
      (state: AppState) =>
        !!assetUuid && selectIsLoading(state, editAssetInWatchlist.request.type, assetUuid),
    ),
    editInWatchlist,
  };
}
