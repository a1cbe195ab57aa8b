/*
 * Draws the search screen: a header with the text field, then the found posts or a notice, and the
 * menus of a post. The outer component sorts a host's props into two contexts, one for poll
 * actions and one for the search feed, and passes the card parts straight down. Posts, query and
 * default actions come from the searched post list context, whose provider has to stand above this
 * screen.
 */
import { useCallback } from 'react';
import { StyleSheet, View, type ViewToken } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { STYLES, themeColors } from '../../client/theme';
import type { CXPostViewData } from '../../store/records';
import { SearchHeader } from '../../views/header/SearchHeader';
import {
  type PollCustomisableMethodsContext,
  PollCustomisableMethodsContextProvider,
  type SearchFeedCustomisableMethodsContext,
  SearchFeedCustomisableMethodsContextProvider,
  useSearchFeedCustomisableMethodsContext,
} from '../../views/hostContexts';
import { CXIcon } from '../../views/kit/CXIcon';
import { CXText } from '../../views/kit/CXText';
import { styledIcon } from '../../views/kit/styledIcon';
import { PostMenus } from '../feed/PostMenus';
import { pace } from '../feed/pace';
import { type CardParts, useRenderPost } from '../feed/useRenderPost';
import { NoContent } from '../NoContent';
import { useSearchedPostListContext } from './SearchedPostListContext';

/**
 * Of the poll context only these three actions are taken. A further one must also be picked out of
 * the props and handed to the poll provider, or it ends up among the search methods.
 */
interface CXFeedSearchScreenProps
  extends CardParts,
    SearchFeedCustomisableMethodsContext,
    Pick<
      PollCustomisableMethodsContext,
      'onSubmitButtonClicked' | 'onAddPollOptionsClicked' | 'onPollOptionClicked'
    > {}

const looks = StyleSheet.create({
  empty: { gap: 16 },
  note: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
  separator: { height: 11 },
});

/**
 * The colour is read while drawing, whereas looks is built once, when the module loads, and
 * couldn't follow a change of theme.
 */
const Separator = () => <View style={[looks.separator, { backgroundColor: themeColors().separator }]} />;

/**
 * Whatever isn't named here falls into methods and so reaches the search context.
 */
export const CXFeedSearchScreen = ({
  cxPostCustomFooter,
  customWidgetPostView,
  onSubmitButtonClicked,
  onAddPollOptionsClicked,
  onPollOptionClicked,
  ...methods
}: CXFeedSearchScreenProps) => (
  <PollCustomisableMethodsContextProvider
    onSubmitButtonClicked={onSubmitButtonClicked}
    onAddPollOptionsClicked={onAddPollOptionsClicked}
    onPollOptionClicked={onPollOptionClicked}
  >
    <SearchFeedCustomisableMethodsContextProvider {...methods}>
      <Search cxPostCustomFooter={cxPostCustomFooter} customWidgetPostView={customWidgetPostView} />
    </SearchFeedCustomisableMethodsContextProvider>
  </PollCustomisableMethodsContextProvider>
);

function Search(parts: CardParts) {
  const { top } = useSafeAreaInsets();
  const list = useSearchedPostListContext();
  // A host's back or clear action replaces the list's own and isn't added to it. With its own
  // clear action, the list's onCrossPress, which empties the query, doesn't run.
  const host = useSearchFeedCustomisableMethodsContext();
  // The general post list style serves for the post menu alone, where the search style has none.
  const { $SEARCH_FEED_STYLES: style, $POST_LIST_STYLE } = STYLES;
  // Only the number of posts chooses between list and notice. The provider clears old posts after
  // the typing pause, so they stay on screen while somebody is still typing.
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: themeColors().background }}>
      <SearchHeader
        inputText={list.searchPostQuery}
        placeholderText={style.placeholderText ?? 'Search...'}
        placeholderTextColor={style.placeholderTextColor}
        textValueStyle={style.searchQueryTextStyle}
        inputTextStyle={style.inputBoxStyle}
        onType={list.setSearchPostQuery}
        onBackPress={host.onBackArrowPressProp ?? list.onBackArrowPress}
        onClearPress={host.onCrossPressProp ?? list.onCrossPress}
        backIcon={styledIcon({}, style.backIconStyle)}
        clearIcon={styledIcon({}, style.crossIconStyle)}
      />
      {list.searchFeedData.length ? <Results {...parts} /> : <NoResults />}
      <PostMenus
        own={list}
        host={host}
        postMenu={style.postListStyle?.header?.postMenu ?? $POST_LIST_STYLE.header?.postMenu}
      />
    </View>
  );
}

function NoResults() {
  const { feedFetching, displayEmptyComponent, hasBroken, findPosts } = useSearchedPostListContext();
  // Nothing has been searched yet, or the typing pause is running: the space stays blank, so that
  // nobody reads "no matching posts" before there is an answer.
  if (!feedFetching && !hasBroken && !displayEmptyComponent) return null;
  const { listEmptyImageStyle, listEmptyTextStyle } = STYLES.$SEARCH_FEED_STYLES.listEmptyStyle ?? {};
  // After a failure displayEmptyComponent is false, so the icon and the text are left out and a
  // refusal doesn't look like an empty result.
  return (
    <NoContent isLoading={feedFetching} onRetry={findPosts} style={looks.empty}>
      {displayEmptyComponent && (
        <>
          <CXIcon
            {...styledIcon(
              { drawing: 'Search', width: 72, height: 72, iconStyle: { opacity: 0.6 } },
              listEmptyImageStyle,
            )}
          />
          <CXText textStyle={[looks.note, listEmptyTextStyle]}>Found no matching posts</CXText>
        </>
      )}
    </NoContent>
  );
}

function Results(parts: CardParts) {
  const list = useSearchedPostListContext();
  const host = useSearchFeedCustomisableMethodsContext();
  const { searchPostQuery, setPostInViewport } = list;
  // Trimmed just as the provider trims what it sends: " tape " is searched as "tape" and has to be
  // marked as "tape". During the typing pause the marking already follows the new text, while the
  // posts are still those of the search before.
  const renderItem = useRenderPost({ list, host, highlight: searchPostQuery.trim(), ...parts });
  // React Native's FlatList throws if this handler changes after mounting, so it must stay the
  // same function, which it does as long as setPostInViewport does.
  const onViewableItemsChanged = useCallback(
    ({ viewableItems: [first] }: { viewableItems: ViewToken<CXPostViewData>[] }) => {
      // With no post in view the last id is kept.
      if (first) setPostInViewport(first.item.id);
    },
    [setPostInViewport],
  );

  // Separators are drawn unless the style hides them, also when there is no list style at all.
  const { listStyle, listContentContainerStyle, shouldHideSeparator } =
    STYLES.$SEARCH_FEED_STYLES.postListStyle ?? {};
  // The threshold is a share of the visible height: in a list 800 points high, the next page is
  // asked for about 240 points before the end. Scroll events are held to about one in 100 ms.
  return (
    <FlatListRef
      data={list.searchFeedData}
      keyExtractor={({ id }) => id}
      renderItem={renderItem}
      ItemSeparatorComponent={shouldHideSeparator ? undefined : Separator}
      style={listStyle}
      contentContainerStyle={listContentContainerStyle}
      onEndReached={list.handleLoadMore}
      onEndReachedThreshold={0.3}
      onScroll={list.onScroll}
      scrollEventThrottle={100}
      ListFooterComponent={list.renderLoader()}
      onViewableItemsChanged={onViewableItemsChanged}
      {...pace}
    />
  );
}
