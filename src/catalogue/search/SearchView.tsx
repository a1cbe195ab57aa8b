/*
 * Holds the current query and shows popular titles while it is empty, results otherwise. The query
 * runs in a circle: the field reports it, the state keeps it, the fetch uses it, and it returns to
 * the field as its default. A changed link parameter enters the same state from the other side.
 */
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useFetchSearchAssets } from '@/catalogue/listing/useFetchSearchAssets';
import type { Asset } from '@/common/asset';
import { SearchScreenNames } from '@/core/navigation/screenNames';
import { useAddressParam } from '@/core/navigation/useAddressParam';
import { LinearGradientWrapper } from '@/ui/frames/LinearGradientWrapper';
import { PopularTitles } from './PopularTitles';
import { SearchInput } from './SearchInput';
import { SearchResults } from './SearchResults';

/**
 * One shared array, so that effects depending on `data` don't see a new one on every render.
 */
const NOTHING: Asset[] = [];

export function SearchView() {
  const { params } = useRoute<RouteProp<{ SEARCH: { searchQuery?: string } | undefined }>>();
  const linkedQuery = params?.searchQuery ?? '';
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  const [wanted, setWanted] = useState({ query: linkedQuery });
  const search = useFetchSearchAssets(wanted);
  const { query } = wanted;

  // Must keep its identity: a new function would make SearchInput replace its debounce and cancel
  // a waiting report.
  const changeQuery = useCallback((changed: string) => setWanted({ query: changed }), []);
  // The browser's back and forward keys lead to other searches.
  useEffect(
    () => setWanted((now) => (now.query === linkedQuery ? now : { query: linkedQuery })),
    [linkedQuery],
  );
  useAddressParam('searchQuery', query);
  // Pushing adds a new screen even when a details screen is already on the stack.
  const openDetails = useCallback(
    ({ id }: Asset) => navigation.dispatch(StackActions.push(SearchScreenNames.asset, { assetId: id })),
    [navigation],
  );

  // Popular titles are no results, nor the other way round.
  const isSameKind = !search.answeredParams?.query === !query;
  // If 'fe' was answered and the query is now '', the kinds differ and the list gets no titles.
  // From 'fe' to 'fer' the kind stays the same, so whatever the search holds is passed on.
  const list = {
    search,
    data: isSameKind ? search.assets : NOTHING,
    onTilePress: openDetails,
    /** After a failure the viewer has to ask again. */
    onLoadMore: () => !search.isError && search.loadMore(),
  };

  return (
    <LinearGradientWrapper>
      <View style={{ flex: 1, paddingTop: top + 5 }}>
        <SearchInput defaultValue={query} onSearchChange={changeQuery} />
        {query ? <SearchResults {...list} queryString={query} /> : <PopularTitles {...list} />}
      </View>
    </LinearGradientWrapper>
  );
}
