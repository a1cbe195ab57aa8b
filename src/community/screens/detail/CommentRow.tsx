import { memo } from 'react';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, WordAction } from '../../client/words';
import type { CXCommentViewData } from '../../store/records';
import { CXCommentItem } from '../../views/comments/CXCommentItem';
import type { PostDetailCustomisableMethodsContext } from '../../views/hostContexts';
import type { PostDetailContextValues } from './PostDetailContext';

interface CommentRowProps {
  comment: CXCommentViewData;
  isRepliesVisible: boolean;
  /** Always the same record, so that a row is drawn again only for its own comment. */
  own: Pick<
    PostDetailContextValues,
    'commentInput' | 'commentLikeHandler' | 'getCommentsReplies' | 'onCommentOverflowMenuClick' | 'showReplies'
  > & { showLikes(commentId: string, postId: string): void; keepAnswer(answer: unknown): void };
  host: PostDetailCustomisableMethodsContext;
}

/** A comment of the open post, with what its buttons do here. */
export const CommentRow = memo(function CommentRow({ comment, isRepliesVisible, own, host }: CommentRowProps) {
  const { id, postId, replies, menuItems } = comment;
  const { $POST_DETAIL_STYLE, $POST_LIST_STYLE, $FONT_TYPES } = STYLES;
  const { commentItemStyle } = $POST_DETAIL_STYLE;
  const { header, footer, postContent } = $POST_LIST_STYLE;
  const { viewMoreRepliesProps, replyTextProps } = commentItemStyle ?? {};
  return (
    <CXCommentItem
      comment={comment}
      isRepliesVisible={isRepliesVisible}
      onTapReplies={() => {
        own.showReplies(id, !isRepliesVisible);
        commentItemStyle?.onTapReplies?.();
      }}
      onTapViewMore={async () => {
        commentItemStyle?.onTapViewMore?.();
        if (!(await own.getCommentsReplies(postId, id)) && !replies.length) own.showReplies(id, false);
      }}
    />
  );
});
