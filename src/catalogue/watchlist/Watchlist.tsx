import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { fetchListedAssets } from '@/catalogue/assets/actions';
import { useListedAssets } from '@/catalogue/assets/useListedAssets';
import { AssetGrid } from '@/catalogue/listing/AssetGrid';
import { useMoveToAsset } from '@/catalogue/moves/useMoveToAsset';
import { RetryMessage } from '@/catalogue/RetryMessage';
import { SkeletonWatchAndDownloadlist } from '@/catalogue/tiles/SkeletonSearch';
import { useReloadAfterFailure } from '@/catalogue/useReloadAfterFailure';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { EmptyPage } from '@/ui/frames/EmptyPage';
import { Icon } from '@/ui/icons/Icon';
import { fetchWatchlist, watchlistId } from './actions';
import { useWatchlistActions } from './useWatchlistActions';

/** The titles that the profile has put aside. */
export function Watchlist() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const moveToAsset = useMoveToAsset();
  const { watchlistUuids, isFetchingWatchlist } = useWatchlistActions();
  const assets = useListedAssets(watchlistUuids);
  const { isLoading: isFetchingAssets } = useRequestStatus(fetchListedAssets);
  const { isError: hasFailed } = useRequestStatus(fetchWatchlist.request, watchlistId);
  useReloadAfterFailure(fetchWatchlist, watchlistId);

  // The titles are asked for right after the list is first drawn.
  const [isAsked, setIsAsked] = useState(false);
  useEffect(() => setIsAsked(true), []);

  if (assets.length) return <AssetGrid assets={assets} onPress={moveToAsset} />;
  if (isFetchingWatchlist || isFetchingAssets || !isAsked) {
    return <SkeletonWatchAndDownloadlist isLoading isShowingSearchResults />;
  }
  if (hasFailed || watchlistUuids.length) {
    const reload = hasFailed ? fetchWatchlist.request() : fetchListedAssets(watchlistUuids);
    return (
      <View style={{ flex: 1, justifyContent: 'center' }}>
        <RetryMessage onRetry={() => dispatch(reload)} />
      </View>
    );
  }
  return (
    <EmptyPage
      icon={<Icon name="MyStuff" width={72} opacity={0.6} />}
      title={t('watchlist.empty.heading')}
      description={t('watchlist.empty.description')}
      testID="Watchlist__EmptyWatchList"
    />
  );
}
