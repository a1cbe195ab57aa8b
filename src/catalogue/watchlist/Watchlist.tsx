/*
 * Shows the profile's watchlist as tiles, a skeleton, a message with a retry, or an empty page.
 * The uuids come from the store through `useWatchlistActions`, and `useListedAssets` finds the
 * titles for them. The order of the returns is the rule: titles at hand win over all else, loading
 * wins over failure, and the list counts as empty only when nothing is left to load or retry.
 */
import { memo, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { fetchListedAssets } from '@/catalogue/assets/actions';
import { useListedAssets } from '@/catalogue/assets/useListedAssets';
import { useMoveToAsset } from '@/catalogue/moves/useMoveToAsset';
import { AssetFlatTile } from '@/catalogue/tiles/AssetFlatTile';
import { getThumbnail } from '@/catalogue/tiles/getAssetImage';
import { MenuPopup } from '@/catalogue/tiles/MenuPopup';
import { SkeletonWatchAndDownloadlist } from '@/catalogue/tiles/SkeletonSearch';
import { TileList } from '@/catalogue/tiles/TileList';
import type { Asset } from '@/common/asset';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { setCurrentProfile } from '@/core/user/actions';
import { selectCurrentProfile } from '@/core/user/selectors';
import { EmptyPage } from '@/ui/frames/EmptyPage';
import { Icon } from '@/ui/icons/Icon';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import { editAssetInWatchlist, fetchWatchlist, WatchlistEditActionType, watchlistId } from './actions';
import { useWatchlistActions } from './useWatchlistActions';

/**
 * Defined outside the component, so that the list gets the same function on every render.
 */
const renderItem = ({ item }: { item: Asset }) => <WatchlistItem asset={item} />;

/** The titles that the profile has put aside. */
export function Watchlist() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { watchlistUuids, isFetchingWatchlist } = useWatchlistActions();
  const assets = useListedAssets(watchlistUuids);
  const { isLoading: isFetchingAssets } = useRequestStatus(fetchListedAssets);
  // Asked by `watchlistId`, the entry under which the watcher files this request.
  const { isError: hasFailed } = useRequestStatus(fetchWatchlist.request, watchlistId);

  // The list is asked for once the profile has been entered.
  const hasProfile = !!useSelector(selectCurrentProfile);
  const { isLoading: isChangingProfile } = useRequestStatus(setCurrentProfile.request);

  // The titles are asked for right after the list is first drawn.
  const [isAsked, setIsAsked] = useState(false);
  // An effect runs only after the first render. Without this flag, uuids whose titles haven't been
  // requested yet would flash the retry message in that render.
  useEffect(() => setIsAsked(true), []);

  // One title is enough: the list stays on screen while others load, and also when a later reload
  // fails.
  if (assets.length) {
    return <TileList data={assets} keyExtractor={({ id }) => id} renderItem={renderItem} />;
  }
  // Each condition stands for a stage at which an empty list says nothing yet, from choosing the
  // profile to asking for its titles.
  if (!hasProfile || isChangingProfile || isFetchingWatchlist || isFetchingAssets || !isAsked) {
    return <SkeletonWatchAndDownloadlist isLoading />;
  }
  // Nothing is loading by now, so uuids without a single title mean that the titles themselves
  // didn't come.
  if (hasFailed || watchlistUuids.length) {
    // Repeats the step that failed: the list of uuids first, or just the titles if that list is
    // there.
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

/**
 * Being memoized, a row isn't drawn again when the list renders with the same asset object.
 */
const WatchlistItem = memo(function WatchlistItem({ asset }: { asset: Asset }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const moveToAsset = useMoveToAsset();
  const removal = { assetUuid: asset.id, actionType: WatchlistEditActionType.REMOVE };
  return (
    <AssetFlatTile
      asset={asset}
      onTilePress={moveToAsset}
      image={getThumbnail(asset)}
      testID="Watchlist__AssetItem"
    >
      <MenuPopup
        subject={asset.name}
        menuTriggerTestID="Watchlist__AssetItemMenuTiggerButton"
        menuOptions={[
          {
            text: t('common.removeFromWatchlist'),
            optionTestID: 'Watchlist__RemoveFromWatchlistButton',
            // The title leaves the list only once the request succeeds, since the reducer ignores
            // the request itself.
            onClick: () => dispatch(editAssetInWatchlist.request(removal)),
          },
        ]}
      />
    </AssetFlatTile>
  );
});
