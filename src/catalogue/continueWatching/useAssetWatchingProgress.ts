import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Asset } from '@/common/asset';
import { selectIsLoading } from '@/core/store/appSelectors';
import { useDeepEqualitySelector } from '@/core/store/useDeepEqualitySelector';
import { selectCurrentProfileUuid, selectUserLoggedIn } from '@/core/user/selectors';
import { fetchContinueWatchingItem } from './actions';
import { selectAssetWatchingProgress } from './selectors';

/** Where the profile stopped; asked for at most once while the component is there. */
export function useAssetWatchingProgress(asset: Asset | undefined) {
  const dispatch = useDispatch();
  const continueWatchingProgress = useDeepEqualitySelector(selectAssetWatchingProgress(asset));
  const isFetchingProgress = useSelector((state: Parameters<typeof selectIsLoading>[0]) =>
    selectIsLoading(state, fetchContinueWatchingItem.request.type, asset?.id),
  );
  const canAsk = [useSelector(selectUserLoggedIn), useSelector(selectCurrentProfileUuid)].every(Boolean);
  const [isSettled, setIsSettled] = useState(false);

  useEffect(() => {
    if (isSettled || !canAsk || !asset) return;
    if (!continueWatchingProgress) dispatch(fetchContinueWatchingItem.request(asset.id));
    setIsSettled(true);
  }, [isSettled, canAsk, asset, continueWatchingProgress, dispatch]);

  return { continueWatchingProgress, isFetchingProgress, isFinished: !!continueWatchingProgress?.finished };
}
