/*
 * Draws an open post as one list: the post itself is the header, its comments are the rows, and a
 * notice stands in when there are none. Loading, refreshing and most handlers come from the detail
 * context. The handlers that rows need are bundled into one stable record, and taps in a row come
 * back through it to the context, the navigation or the store.
 */
import { useCallback, useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PullToRefresh } from '@/platform/refresh';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { CXFeedAnalytics, Events } from '../../client/analytics';
import { READABLE_WIDTH } from '../../client/layout';
import { messages } from '../../client/messages';
import { FeedScreenNames } from '../../client/screenNames';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, WordAction } from '../../client/words';
import { postLikesClear } from '../../store/actions';
import { useAppDispatch } from '../../store/ContextProvider';
import type { CXCommentViewData, CXPostViewData } from '../../store/records';
import { usePostDetailCustomisableMethodsContext } from '../../views/hostContexts';
import { CXText } from '../../views/kit/CXText';
import { CommentRow, type CommentWays } from './CommentRow';
import { usePostDetail } from './PostDetailContext';
import { PostHead } from './PostHead';
import { useNewCommentInView } from './useNewCommentInView';

const looks = StyleSheet.create({
  list: { flex: 1 },
  column: { alignSelf: 'center', width: '100%', maxWidth: READABLE_WIDTH, paddingBottom: 24 },
  empty: { alignItems: 'center', gap: 6, paddingVertical: 40, paddingHorizontal: 24 },
});

/** The post with all that was said about it. */
export function CommentList({ post }: { post: CXPostViewData }) {
  const dispatch = useAppDispatch();
  const detail = usePostDetail();
  const host = usePostDetailCustomisableMethodsContext();
  const { navigation, commentInput, commentLikeHandler, getCommentsReplies } = detail;
  const { onCommentOverflowMenuClick, showReplies, openReplies } = detail;

  const { id: post_id, replies: comments } = post;
  const count = comments.length;
  // Runs on opening and again whenever the number of comments changes; an empty list isn't
  // tracked.
  useEffect(() => {
    if (count > 0) CXFeedAnalytics.track(Events.COMMENT_LIST_OPEN, { post_id });
  }, [count, post_id]);

  // Rows are memoised and compare this record by identity, so a dependency that changed with each
  // render would redraw all of them. `openReplies` is therefore kept out and reaches a row as a
  // plain boolean.
  const own = useMemo<CommentWays>(
    () => ({
      commentInput,
      commentLikeHandler,
      getCommentsReplies,
      onCommentOverflowMenuClick,
      showReplies,
      onTapLikeCount(commentId, postId) {
        // The likes in the store are cleared before the screen opens, so that it doesn't start
        // with those of something else.
        dispatch(postLikesClear());
        navigation.navigate(FeedScreenNames.POST_LIKES_LIST, [messages.COMMENT_LIKES, commentId, postId]);
      },
      // Brings replies from the host into the shape that the store takes: the comment's
      // `repliesCount` goes in as `commentsCount`, and the users are keyed by `uuid`, so two
      // replies by one member leave one entry. Without replies an empty list is dispatched.
      takeReplies: (comment, replies = []) =>
        dispatch({
          type: 'POST_COMMENTS_SUCCESS',
          body: {
            comment: { ...comment, commentsCount: comment.repliesCount, replies },
            users: Object.fromEntries(replies.map(({ uuid, user }) => [uuid, user])),
          },
        }),
    }),
    [
      commentInput,
      commentLikeHandler,
      getCommentsReplies,
      onCommentOverflowMenuClick,
      showReplies,
      dispatch,
      navigation,
    ],
  );
  // Opening a thread makes a new function and the list asks for its items again, but only the row
  // whose boolean changed is drawn: with `openReplies` going from ['a'] to ['a', 'b'], that is
  // 'b'.
  const renderItem = useCallback(
    ({ item }: { item: CXCommentViewData }) => (
      <CommentRow comment={item} isRepliesVisible={openReplies.includes(item.id)} own={own} host={host} />
    ),
    [openReplies, own, host],
  );

  // The hook watches the first comment. `head` belongs on the view around the post, the rest on
  // the list itself.
  const { head, ...newCommentInView } = useNewCommentInView(comments[0]);
  // The key prefers `tempId`, so a row keeps its identity when a comment that was just written
  // receives its `id`, as long as the record still carries the `tempId`.
  return (
    <FlatListRef
      {...newCommentInView}
      data={comments}
      keyExtractor={({ id, tempId }) => tempId || id}
      renderItem={renderItem}
      ListHeaderComponent={
        <View {...head}>
          <PostHead post={post} />
        </View>
      }
      ListEmptyComponent={NoComments}
      ListFooterComponent={detail.renderLoader()}
      style={looks.list}
      contentContainerStyle={looks.column}
      refreshControl={<PullToRefresh refreshing={detail.refreshing} onRefresh={detail.onRefresh} />}
      onEndReached={detail.handlePostLoadMore}
      onEndReachedThreshold={0.3}
      onScroll={(event) => {
        // This prop overrides the `onScroll` that was spread in above, so the hook's handler has
        // to be called by hand or it would hear of no scrolling.
        newCommentInView.onScroll(event);
        detail.onScroll();
      }}
      scrollEventThrottle={100}
    />
  );
}

function NoComments() {
  const { text, secondaryText } = themeColors();
  const { $POST_DETAIL_STYLE: host, $FONT_TYPES } = STYLES;
  const word = communityWord('comment', WordAction.firstLetterCapitalSingular);
  return (
    <View style={[looks.empty, host.noCommentViewStyle]}>
      <CXText
        selectable={false}
        textStyle={[
          { color: text, fontSize: 16, fontFamily: $FONT_TYPES.MEDIUM, fontWeight: '500' },
          host.noCommentHeadingTextStyle,
        ]}
      >
        {`No ${word} found`}
      </CXText>
      <CXText selectable={false} textStyle={[{ color: secondaryText }, host.noCommentSubHeadingTextStyle]}>
        {`Be the first one to create a ${word}`}
      </CXText>
    </View>
  );
}
