/*
 * Shows a grid of titles under a header, either those of a collection or those found by a filtered
 * search. A collection is looked up by the id in the route and brings its titles along. The
 * filtered listing takes the filters from the store, adds the asset type from the route and passes
 * both to useFetchSearchAssets, whose pages fill the grid. The store holds the filters while the
 * screen is mounted, and the address holds a copy from which a reload restores them.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useMemo } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import type { Collection } from '@/catalogue/collections/records';
import { useCollection } from '@/catalogue/collections/useCollection';
import { Menu } from '@/catalogue/menu/Menu';
import { useMoveToAsset } from '@/catalogue/moves/useMoveToAsset';
import { SchemaVersion, TrackEvent } from '@/common/analytics';
import type { Asset } from '@/common/asset';
import { useEffectEvent } from '@/common/useEffectEvent';
import { HomeScreenNames } from '@/core/navigation/screenNames';
import { useAddressParam } from '@/core/navigation/useAddressParam';
import { useScreenTitle } from '@/core/navigation/useScreenTitle';
import { selectMenuLinks } from '@/core/settings/selectors';
import { resetAppFilters, setAppFilters } from '@/core/store/appActions';
import { selectFilters } from '@/core/store/appSelectors';
import { useTracker } from '@/core/tracker/useTracker';
import { ScreenLoader } from '@/ui/common/ScreenLoader';
import { Header } from '@/ui/frames/Header';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import { AssetGrid } from './AssetGrid';
import { BottomSearchLoader } from './BottomSearchLoader';
import { readChoice, writeChoice } from './filterChoice';
import { SearchOutcome } from './SearchOutcome';
import { useFetchSearchAssets } from './useFetchSearchAssets';

/** All titles of a collection, or those that the viewer's filters let through. */
export function ListingPageView() {
  // The same component serves two routes, and the route's name alone decides which kind of listing
  // is shown.
  const isCollection = useRoute().name === HomeScreenNames.list;
  const { top } = useSafeAreaInsets();
  const dispatch = useDispatch();
  // Runs on unmount, so a choice made for one listing doesn't carry over to the next page with
  // filters.
  useEffect(() => () => void dispatch(resetAppFilters()), [dispatch]);

  return (
    <View style={{ flex: 1, paddingTop: top }}>
      {isCollection ? <LinkedCollection /> : <FilteredListing />}
    </View>
  );
}

/** The collection is held since the page that leads here; after a reload, and for another viewer, it is asked for. */
function LinkedCollection() {
  const { params } = useRoute<RouteProp<{ LIST: { id?: string } }>>();
  const { collection, isError, retry } = useCollection(params.id);
  useScreenTitle(collection?.title);

  // A held collection is shown even if isError is set; the error matters only while there is
  // nothing to show.
  if (collection) return <CollectionListing collection={collection} />;
  return (
    <>
      <Header />
      <View style={{ flex: 1, justifyContent: 'center' }}>
        {isError ? <RetryMessage onRetry={retry} /> : <ScreenLoader />}
      </View>
    </>
  );
}

function CollectionListing({ collection }: { collection: Collection }) {
  const { title, administrativeName, assets = [], link } = collection;
  const moveToAsset = useMoveToAsset();
  const { trackEvent } = useTracker();

  // The index sent for tracking counts from 1, so the third title gives 3. It is found by
  // identity, so the asset must be the very object from this array, as the grid passes it.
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
  const { params } = useRoute<RouteProp<{ FILTERS: { id?: string } | undefined }>>();
  const menu = useSelector(selectMenuLinks);
  // A page id that isn't in the menu, or a menu not loaded yet, gives an undefined title.
  useScreenTitle(menu.find(({ uuid }) => uuid === params?.id)?.title);
  const moveToAsset = useMoveToAsset();
  // As long as useChoice returns undefined no search is started; this is the case on the first
  // render after a reload.
  const search = useFetchSearchAssets(useChoice());
  // A new search changes listId and so starts the grid at its top, while further pages and reloads
  // keep it where it is.
  const { assets, listId, loadMore } = search;

  return (
    <>
      <Menu compact showFilters showBackButton menu={menu} />
      <SearchOutcome search={search} hasResults={assets.length > 0}>
        <AssetGrid
          assets={assets}
          listId={listId}
          onPress={moveToAsset}
          onEndReached={loadMore}
          ListFooterComponent={<BottomSearchLoader search={search} />}
        />
      </SearchOutcome>
    </>
  );
}

/** The viewer's filters, among titles of the kind that the page shows from which they were chosen. */
function useChoice() {
  const { params } = useRoute<RouteProp<{ FILTERS: { assetType?: string; choice?: string } | undefined }>>();
  const { assetType, choice } = params ?? {};
  const dispatch = useDispatch();
  const filters = useSelector(selectFilters);

  // A reload has forgotten the filters, but not the address; without a choice there the viewer saw all titles.
  const restore = useEffectEvent(() => {
    // An empty object counts as a choice and isn't overwritten. With no choice in the address,
    // readChoice('') stores such an object, and that is what lets the search begin.
    if (!filters) dispatch(setAppFilters(readChoice(choice ?? '')));
  });
  useEffect(() => restore(), []);
  // Until the filters are restored the address keeps the choice it came with; writing undefined
  // filters would replace it with an empty text.
  useAddressParam('choice', filters ? writeChoice(filters) : choice);

  // The search treats a new params object as a new search, so the object must stay the same
  // between renders or each render would fetch again. For example, { sortField: 'NAME' } and
  // 'MOVIE' give { sortField: 'NAME', types: ['MOVIE'] }.
  return useMemo(
    () => filters && { ...filters, ...(assetType && { types: [assetType] }) },
    [filters, assetType],
  );
}
