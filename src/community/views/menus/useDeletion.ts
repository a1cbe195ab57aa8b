/*
 * Removes a post or comment from the store first and asks the service afterwards, so the page
 * changes without waiting. Both deletions take the same path: change the state, await the service,
 * let report judge the outcome, then either restore the item or record the event. A post's
 * deletion may also leave the screen.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { CXFeedAnalytics, Events, getPostType } from '../../client/analytics';
import { hasFailed, isGone } from '../../client/CXFeedResponse';
import { SOMETHING_WENT_WRONG } from '../../client/constants';
import { messages } from '../../client/messages';
import { FeedScreenNames } from '../../client/screenNames';
import {
  deleteComment,
  deleteCommentStateHandler,
  deletePost,
  deletePostStateHandler,
  showToastMessage,
} from '../../store/actions';
import { useAppDispatch } from '../../store/ContextProvider';
import type { CXCommentViewData, CXPostViewData } from '../../store/records';

/** Deletes on the page at once, then at the service; what it refuses to delete comes back. */
export function useDeletion() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { name: screen } = useRoute();

  /** Whether the item is gone, whoever deleted it. */
  function report(outcome: unknown, success: string) {
    // An item the service no longer has counts as deleted: the success message shows and nothing
    // is restored.
    const isDone = !hasFailed(outcome) || isGone(outcome);
    // Offline the store has said so.
    if (isDone || outcome) {
      dispatch(showToastMessage({ isToast: true, message: isDone ? success : SOMETHING_WENT_WRONG }));
    }
    return isDone;
  }

  return {
    async postDelete({ id: postId, user, attachments }: CXPostViewData, deleteReason: string) {
      dispatch(deletePostStateHandler(postId));
      const outcome = await dispatch(deletePost({ postId, deleteReason }));
      if (!report(outcome, messages.POST_DELETE)) {
        // Undoes deletePostStateHandler from above, so both must be given the same id.
        dispatch({ type: 'RESTORE_POST_STATE', body: postId });
        return;
      }
      // Reached only after a successful deletion. A non-empty reason marks the deletion as a
      // manager's, an empty one as the member's own.
      CXFeedAnalytics.track(Events.POST_DELETED, {
        user_state: deleteReason ? 'Community Manager' : 'Member',
        uuid: user.sdkClientInfo.uuid,
        post_id: postId,
        post_type: getPostType(attachments),
      });
      // The viewer may have gone on meanwhile.
      if (screen !== FeedScreenNames.UNIVERSAL_FEED && navigation.isFocused()) navigation.goBack();
    },

    async commentDelete({ id: commentId, postId, parentId }: CXCommentViewData, reason: string) {
      const comment = { postId, commentId, parentId };
      dispatch(deleteCommentStateHandler(comment));
      const outcome = await dispatch(deleteComment({ postId, commentId, reason }));
      if (!report(outcome, messages.COMMENT_DELETE)) {
        dispatch({ type: 'RESTORE_COMMENT_STATE', body: comment });
        return;
      }
      // For a reply r1 under comment c1, comment_id is c1 and comment_reply_id is r1. For c1
      // itself there is no parentId, and comment_id is c1.
      const names = parentId
        ? { post_id: postId, comment_id: parentId, comment_reply_id: commentId }
        : { post_id: postId, comment_id: commentId };
      CXFeedAnalytics.track(parentId ? Events.REPLY_DELETED : Events.COMMENT_DELETED, names);
    },
  };
}
