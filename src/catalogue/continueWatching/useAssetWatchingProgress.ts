import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Asset } from '@/common/asset';
import { useDeepEqualitySelector } from '@/core/store/useDeepEqualitySelector';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { selectCurrentProfileUuid, selectUserLoggedIn } from '@/core/user/selectors';
import { fetchContinueWatchingItem } from './actions';
import { selectAssetWatchingProgress } from './selectors';

/** Where the profile stopped; asked for at most once while the component is there. */
export function useAssetWatchingProgress(asset: Asset | undefined) {
  const dispatch = useDispatch();
  const continueWatchingProgress = useDeepEqualitySelector(selectAssetWatchingProgress(asset));
  const { isLoading: isFetchingProgress } = useRequestStatus(fetchContinueWatchingItem.request, asset?.id);
  const canAsk = [useSelector(selectUserLoggedIn), useSelector(selectCurrentProfileUuid)].every(Boolean);
  const [isSettled, setIsSettled] = useState(false);

  useEffect(() => {
    if (isSettled || !canAsk || !asset) return;
    if (!continueWatchingProgress) dispatch(fetchContinueWatchingItem.request(asset.id));
    setIsSettled(true);
  }, [isSettled, canAsk, asset, continueWatchingProgress, dispatch]);

  return { continueWatchingProgress, isFetchingProgress, isFinished: !!continueWatchingProgress?.finished };
}
