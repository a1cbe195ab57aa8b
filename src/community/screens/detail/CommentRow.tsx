/*
 * Binds the view of one comment to the actions of the open post. Menu and like taps go to the
 * host's handler if there is one, otherwise to the record shared by all rows. Replies come from
 * the host's loader or from the built-in one. The row keeps no state of its own: whether its
 * replies are visible is passed in.
 */
import { memo } from 'react';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, WordAction } from '../../client/words';
import type { CXCommentViewData } from '../../store/records';
import { CXCommentItem } from '../../views/comments/CXCommentItem';
import type { PostDetailCustomisableMethodsContext, ReplyWithUser } from '../../views/hostContexts';
import type { PostDetailValues } from './PostDetailContext';

export interface CommentWays
  extends Pick<
    PostDetailValues,
    | 'commentInput'
    | 'commentLikeHandler'
    | 'getCommentsReplies'
    | 'onCommentOverflowMenuClick'
    | 'showReplies'
  > {
  onTapLikeCount(commentId: string, postId: string): void;
  /** For replies that the host has loaded. */
  takeReplies(comment: CXCommentViewData, replies?: ReplyWithUser[]): void;
}

interface CommentRowProps {
  comment: CXCommentViewData;
  isRepliesVisible: boolean;
  /** Always the same record, so that a row is drawn again only for its own comment. */
  own: CommentWays;
  /**
   * Compared by identity like the other props, so a new record redraws the row.
   */
  host: PostDetailCustomisableMethodsContext;
}

/** A comment of the open post, with what its buttons do here. */
export const CommentRow = memo(function CommentRow({
  comment,
  isRepliesVisible,
  own,
  host,
}: CommentRowProps) {
  const { id, postId, replies, menuItems } = comment;
  const { commentItemStyle: style = {} } = STYLES.$POST_DETAIL_STYLE;
  const { header, footer, postContent } = STYLES.$POST_LIST_STYLE;

  // Turns the host's callback into a promise, so both loaders can be awaited alike. The host has
  // to call `take`, even with nothing found, for the promise to resolve; by then the replies have
  // been dispatched.
  const loadHostsReplies = (load: NonNullable<typeof host.getCommentsRepliesProp>) =>
    new Promise<void>((resolve) => {
      const take = (found?: ReplyWithUser[]) => {
        own.takeReplies(comment, found);
        resolve();
      };
      load(postId, id, take, 1);
    });

  async function loadReplies() {
    // With replies already present this is a request for more, and it goes to the built-in loader
    // even if the host has one. The host's loader is asked only for a thread that is still empty.
    if (replies.length) {
      style.onTapViewMore?.();
      return own.getCommentsReplies(postId, id);
    }
    if (host.getCommentsRepliesProp) return loadHostsReplies(host.getCommentsRepliesProp);
    const haveCome = await own.getCommentsReplies(postId, id);
    // When the first load brings nothing, the thread is closed again instead of standing open and
    // empty.
    if (!haveCome) own.showReplies(id, false);
  }

  return (
    <CXCommentItem
      comment={comment}
      isRepliesVisible={isRepliesVisible}
      onTapReplies={() => {
        own.showReplies(id, !isRepliesVisible);
        style.onTapReplies?.();
      }}
      onTapViewMore={loadReplies}
      onCommentOverflowMenuClick={(event, chosen) => {
        // Opening the menu ends a reply that was being written, though its text stays in the
        // field.
        own.commentInput.current?.cancelReply();
        if (host.onCommentOverflowMenuClickProp) {
          host.onCommentOverflowMenuClickProp(event, menuItems, chosen.id);
        } else own.onCommentOverflowMenuClick(event, chosen);
      }}
      menuIcon={header?.menuIcon}
      likeIconButton={{
        ...footer?.likeIconButton,
        // Stands after the spread, so it overrides the host's own `onTap`, which is therefore
        // called by hand, after the like and without arguments.
        onTap(commentId) {
          (host.commentLikeHandlerProp ?? own.commentLikeHandler)(postId, commentId);
          footer?.likeIconButton?.onTap?.();
        },
      }}
      likeTextButton={{
        onTap(commentId) {
          // Showing who liked the comment can't be replaced by the host; its callback is only told
          // afterwards.
          own.onTapLikeCount(commentId, postId);
          footer?.likeTextButton?.onTap?.();
        },
      }}
      replyTextProps={{
        ...style.replyTextProps,
        onTap(event) {
          // Makes this comment the one being answered and moves the focus to the field, before the
          // host hears of the tap.
          own.commentInput.current?.writeReply(comment);
          style.replyTextProps?.onTap?.(event);
        },
      }}
      viewMoreRepliesProps={{
        children: `View more ${communityWord('comment', WordAction.firstLetterCapitalPlural)}`,
        textStyle: { color: themeColors().text, fontWeight: '500' },
        ...style.viewMoreRepliesProps,
      }}
      commentUserNameStyle={style.commentUserNameStyle}
      commentContentProps={style.commentContentProps}
      repliesCountTextStyle={style.repliesCountTextStyle}
      timeStampStyle={style.timeStampStyle}
      showMoreProps={postContent?.showMoreText}
    />
  );
});
