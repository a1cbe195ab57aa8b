/*
 * Joins an asset's stored progress with the state of the request for it, so that a caller learns
 * the place, whether it is still awaited and whether the title is finished. The effect settles on
 * its first run with a signed-in viewer, a profile and an asset, so a place that disappears later
 * isn't asked for again.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Asset } from '@/common/asset';
import { useIsOverdue } from '@/common/useIsOverdue';
import { useDeepEqualitySelector } from '@/core/store/useDeepEqualitySelector';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { selectCurrentProfileUuid, selectUserLoggedIn } from '@/core/user/selectors';
import { fetchContinueWatchingItem } from './actions';
import { selectAssetWatchingProgress } from './selectors';

/** Milliseconds that buttons and downloaded films wait: a connection may be as good as none. */
const PATIENCE = 10_000;

/** Where the profile stopped; asked for at most once while the component is there. */
export function useAssetWatchingProgress(asset: Asset | undefined) {
  const dispatch = useDispatch();
  const continueWatchingProgress = useDeepEqualitySelector(selectAssetWatchingProgress(asset));
  const { isLoading } = useRequestStatus(fetchContinueWatchingItem.request, asset?.id);
  // A request that takes over ten seconds no longer counts as fetching here, though the store may
  // still call it loading.
  const isFetchingProgress = !useIsOverdue(isLoading, PATIENCE) && isLoading;
  const canAsk = [useSelector(selectUserLoggedIn), useSelector(selectCurrentProfileUuid)].every(Boolean);
  const [isSettled, setIsSettled] = useState(false);

  useEffect(() => {
    if (isSettled || !canAsk || !asset) return;
    if (!continueWatchingProgress) dispatch(fetchContinueWatchingItem.request(asset.id));
    setIsSettled(true);
  }, [isSettled, canAsk, asset, continueWatchingProgress, dispatch]);

  return { continueWatchingProgress, isFetchingProgress, isFinished: !!continueWatchingProgress?.finished };
}
