/*
 * Shows the answer to a typed query as a grid and tells the tracker about it. The effect waits
 * until the search is answered, then sends the query with the ids of the titles at hand. Further
 * pages and presses go to the parent.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { AssetGrid } from '@/catalogue/listing/AssetGrid';
import { BottomSearchLoader } from '@/catalogue/listing/BottomSearchLoader';
import { SearchOutcome } from '@/catalogue/listing/SearchOutcome';
import type { SearchAssets } from '@/catalogue/listing/useFetchSearchAssets';
import { TrackEvent } from '@/common/analytics';
import type { Asset } from '@/common/asset';
import { useTracker } from '@/core/tracker/useTracker';

/**
 * Shared with PopularTitles, so that SearchView can hand either list the same props.
 */
export interface SearchListProps {
  search: SearchAssets;
  data: Asset[];
  onTilePress: (asset: Asset) => void;
  onLoadMore: () => void;
}

export function SearchResults({
  search,
  data,
  onTilePress,
  onLoadMore,
  queryString,
}: SearchListProps & { queryString: string }) {
  const { trackEvent } = useTracker();
  const { isAnswered, listId } = search;
  // A ref, so that noting the query causes no further render.
  const trackedQuery = useRef<string>(undefined);

  useEffect(() => {
    // More pages change `data` and run the effect again, but the query is the same and isn't sent
    // twice. Only the last one is kept, so searching 'a', 'b' and 'a' again sends three events.
    if (!isAnswered || trackedQuery.current === queryString) return;
    trackedQuery.current = queryString;
    trackEvent({
      event: TrackEvent.SEARCH,
      data: { search_term: queryString, assets: data.map(({ id }) => id) },
    });
  }, [isAnswered, queryString, data, trackEvent]);

  return (
    <View style={{ flex: 1, paddingTop: 12 }}>
      <SearchOutcome search={search} hasResults={data.length > 0}>
        <AssetGrid
          accessibilityLabel="Search results"
          assets={data}
          listId={listId}
          keyboardDismissMode="on-drag"
          ListFooterComponent={<BottomSearchLoader search={search} />}
          onEndReached={onLoadMore}
          onPress={onTilePress}
        />
      </SearchOutcome>
    </View>
  );
}
