/*
 * Draws the feed's posts, or what stands in their place while they load, fail to come or don't
 * exist, and lays the post menus over either. The paging and the actions on posts come from the
 * post list's context, the refresh and the list's ref from the feed's, and a host's replacements
 * from a third. Posts turns what is in view into the current post and into reports of seen posts.
 * A flag in the store can also ask for a refresh from outside.
 */
import { useCallback, useEffect, useMemo } from 'react';
import { StyleSheet, View, type ViewToken } from 'react-native';
import { useEffectEvent } from '@/common/useEffectEvent';
import { PullToRefresh } from '@/platform/refresh';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { useGetPageExtraPaddingWhenChromecastActive } from '@/ui/frames/castPadding';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, WordAction } from '../../client/words';
import { useAppSelector } from '../../store/ContextProvider';
import type { CXPostViewData } from '../../store/records';
import { useUniversalFeedCustomisableMethodsContext } from '../../views/hostContexts';
import { CXText } from '../../views/kit/CXText';
import { NoContent } from '../NoContent';
import { usePostListContext } from './PostListContext';
import { PostMenus } from './PostMenus';
import { pace } from './pace';
import { useUniversalFeed } from './UniversalFeedContext';
import { type CardParts, useRenderPost } from './useRenderPost';
import { useSeenPosts } from './useSeenPosts';

interface PostsListProps extends CardParts {
  /** Topics: only their posts are shown; all without any. */
  items?: { id: string }[];
}

const SEPARATOR_HEIGHT = 11;

const looks = StyleSheet.create({
  page: { flex: 1 },
  // The new-post button lies over the end of the list.
  list: { paddingBottom: 80 },
});

/**
 * Defined outside the list, so that it stays the same component at each render; one made during
 * render would be mounted anew every time.
 */
const Separator = () => (
  <View style={{ height: SEPARATOR_HEIGHT, backgroundColor: themeColors().separator }} />
);

export function PostsList(props: PostsListProps) {
  const { onRefresh } = useUniversalFeed();
  const { feedData, feedFetching, loadFirstPage, ...list } = usePostListContext();
  const host = useUniversalFeedCustomisableMethodsContext();
  const wantsRefresh = useAppSelector(({ feed }) => feed.refreshScreenFromOnboardingScreen);
  // An empty list alone doesn't prove that there are no posts: a first fetch that failed leaves it
  // empty too. The words "No Post" therefore also wait for this.
  const hasCome = useAppSelector(({ feed }) => feed.feedTaken.asked > 0);

  const refresh = useEffectEvent(onRefresh);
  // Depends on the flag alone, since onRefresh is a new function at each render of the provider
  // and would start further refreshes. The refresh ends by sending refresh: false, so that a later
  // request is a change again.
  useEffect(() => {
    if (wantsRefresh) refresh();
  }, [wantsRefresh]);

  const { $POST_LIST_STYLE: style } = STYLES;
  return (
    <View style={[looks.page, { backgroundColor: themeColors().background }]}>
      {!feedFetching && feedData.length > 0 ? (
        <Posts {...props} />
      ) : (
        <NoContent isLoading={feedFetching} onRetry={loadFirstPage} style={style.noPostView}>
          {!feedFetching && hasCome && <NoPosts />}
        </NoContent>
      )}
      <PostMenus own={list} host={host} postMenu={style.header?.postMenu} />
    </View>
  );
}

function NoPosts() {
  return (
    <CXText
      selectable={false}
      textStyle={[{ color: themeColors().text, fontSize: 18 }, STYLES.$POST_LIST_STYLE.noPostText]}
    >
      {`No ${communityWord('post', WordAction.firstLetterCapitalSingular)}`}
    </CXText>
  );
}

function Posts({ items, ...parts }: PostsListProps) {
  const feed = useUniversalFeed();
  const { feedData, setPostInViewport, ...list } = usePostListContext();
  const host = useUniversalFeedCustomisableMethodsContext();
  const renderItem = useRenderPost({ list, host, ...parts });
  const { onPostsSeen, onMomentumScrollEnd } = useSeenPosts();
  // Added to the 80 that the list keeps free anyway: 0 leaves 80, and 60 gives 140.
  const paddingBottom = useGetPageExtraPaddingWhenChromecastActive();

  // FlatList throws if this callback changes while the list is mounted, so both dependencies have
  // to keep their identity from render to render.
  const onViewableItemsChanged = useCallback(
    ({ viewableItems, changed }: { viewableItems: ViewToken<CXPostViewData>[]; changed: ViewToken[] }) => {
      // The first visible post becomes the one in the viewport, while all visible ones are
      // reported as seen. With nothing in view or nothing changed, the former post stays.
      const [first] = viewableItems;
      if (!first || !changed.length) return;
      setPostInViewport(first.item.id);
      onPostsSeen(viewableItems.map(({ item }) => item.id));
    },
    [setPostInViewport, onPostsSeen],
  );

  // One shared topic is enough: with items b and c, a post with topics a and b stays. Without
  // items the feed's own array is passed on, not a copy.
  const posts = useMemo(
    () =>
      items?.length ? feedData.filter(({ topics }) => items.some(({ id }) => topics.includes(id))) : feedData,
    [items, feedData],
  );
  const { listStyle, shouldHideSeparator } = STYLES.$POST_LIST_STYLE;
  return (
    <FlatListRef
      ref={feed.listRef}
      data={posts}
      keyExtractor={feed.keyExtractor}
      renderItem={renderItem}
      ItemSeparatorComponent={shouldHideSeparator ? undefined : Separator}
      // A list that is opaque itself is moved by the browser without being painted again.
      style={[{ backgroundColor: themeColors().background }, listStyle]}
      contentContainerStyle={[looks.list, paddingBottom > 0 && { paddingBottom: 80 + paddingBottom }]}
      refreshControl={<PullToRefresh refreshing={feed.refreshing} onRefresh={feed.onRefresh} />}
      onEndReached={list.handleLoadMore}
      onEndReachedThreshold={0.3}
      ListFooterComponent={list.renderLoader()}
      onScroll={list.onScroll}
      scrollEventThrottle={100}
      onMomentumScrollEnd={onMomentumScrollEnd}
      onViewableItemsChanged={onViewableItemsChanged}
      {...pace}
    />
  );
}
