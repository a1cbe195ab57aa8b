/*
 * Gives components the watchlist, the state of its requests and a way to edit it. While mounted,
 * it also has a failed load of the list repeated. Edits go out as requests for the watcher, and
 * their result comes back through the selectors.
 */
import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useReloadAfterFailure } from '@/catalogue/useReloadAfterFailure';
import type { Asset } from '@/common/asset';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { editAssetInWatchlist, fetchWatchlist, type WatchlistEditActionType, watchlistId } from './actions';
import { selectIsOnWatchlist, selectWatchlistUuids } from './selectors';

type WatchlistState = Parameters<typeof selectWatchlistUuids>[0];

/** Without an asset only what concerns the whole list is of use. */
export function useWatchlistActions(asset?: Asset) {
  const dispatch = useDispatch();
  // Edits are tracked under this id, so `isEditingWatchlist` concerns one title and not its
  // neighbours.
  const assetUuid = asset?.id;

  // Else titles on it would be offered to be added.
  useReloadAfterFailure(fetchWatchlist.request(), watchlistId);

  const editInWatchlist = useCallback(
    (actionType: WatchlistEditActionType) => {
      // Without an asset an edit does nothing, and `isOnWatchlist` is false.
      if (assetUuid) dispatch(editAssetInWatchlist.request({ assetUuid, actionType }));
    },
    [dispatch, assetUuid],
  );

  return {
    watchlistUuids: useSelector(selectWatchlistUuids),
    isFetchingWatchlist: useRequestStatus(fetchWatchlist.request, watchlistId).isLoading,
    isOnWatchlist: useSelector((state: WatchlistState) => selectIsOnWatchlist(state, assetUuid)),
    isEditingWatchlist: useRequestStatus(editAssetInWatchlist.request, assetUuid).isLoading,
    editInWatchlist,
  };
}
