import { type RouteProp, useRoute } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import type { Collection } from '@/catalogue/collections/records';
import { Menu } from '@/catalogue/menu/Menu';
import { useMoveToAsset } from '@/catalogue/moves/useMoveToAsset';
import { SchemaVersion, TrackEvent } from '@/common/analytics';
import type { Asset } from '@/common/asset';
import { selectMenuLinks } from '@/core/settings/selectors';
import { resetAppFilters } from '@/core/store/appActions';
import { selectFilters } from '@/core/store/appSelectors';
import { useTracker } from '@/core/tracker/useTracker';
import { Header } from '@/ui/frames/Header';
import { AssetGrid } from './AssetGrid';
import { BottomSearchLoader } from './BottomSearchLoader';
import { SearchOutcome } from './SearchOutcome';
import { useFetchSearchAssets } from './useFetchSearchAssets';

/** All titles of a collection, or those that the viewer's filters let through. */
export function ListingPageView() {
  const { params } = useRoute<RouteProp<{ LIST: { collection?: Collection } | undefined }>>();
  const { top } = useSafeAreaInsets();
  const dispatch = useDispatch();
  useEffect(() => () => void dispatch(resetAppFilters()), [dispatch]);

  return (
    <View style={{ flex: 1, paddingTop: top }}>
      {params?.collection ? <CollectionListing collection={params.collection} /> : <FilteredListing />}
    </View>
  );
}

function CollectionListing({ collection }: { collection: Collection }) {
  const { title, administrativeName, assets = [], link } = collection;
  const moveToAsset = useMoveToAsset();
  const { trackEvent } = useTracker();

  const open = useCallback(
    (asset: Asset) => {
      moveToAsset(asset);
      trackEvent({
        event: TrackEvent.ITEM_SELECTED,
        version: SchemaVersion.V120,
        data: {
          asset_id: asset.id,
          asset_name: asset.administrativeName,
          source_item_index: assets.indexOf(asset) + 1,
          source_type: 'collection',
          source_name: administrativeName,
          source_id: link?.uuid,
        },
      });
    },
    [moveToAsset, trackEvent, assets, administrativeName, link],
  );

  return (
    <>
      <Header label={title} />
      <AssetGrid assets={assets} onPress={open} />
    </>
  );
}

function FilteredListing() {
  const menu = useSelector(selectMenuLinks);
  const filters = useSelector(selectFilters);
  const moveToAsset = useMoveToAsset();
  const search = useFetchSearchAssets(filters);
  const { assets, loadMore } = search;

  return (
    <>
      <Menu compact showFilters showBackButton menu={menu} />
      <SearchOutcome search={search} hasResults={assets.length > 0}>
        <AssetGrid
          assets={assets}
          onPress={moveToAsset}
          onEndReached={loadMore}
          ListFooterComponent={<BottomSearchLoader search={search} />}
        />
      </SearchOutcome>
    </>
  );
}
