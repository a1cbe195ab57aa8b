/*
 * Shows the overflow menu for the one comment in focus and passes the chosen item on to editing,
 * deleting or reporting. Which comment is in focus and which card is open is state of the detail
 * context, so choosing an item changes it there and the cards follow. Nothing is drawn while no
 * comment is in focus.
 */
import {
  COMMENT_TYPE,
  DELETE_COMMENT_MENU_ITEM,
  EDIT_COMMENT_MENU_ITEM,
  PARENT_LEVEL_COMMENT,
  REPLY_TYPE,
  REPORT_COMMENT_MENU_ITEM,
} from '../../client/constants';
import { STYLES } from '../../client/theme';
import type { CXPostViewData } from '../../store/records';
import { usePostDetailCustomisableMethodsContext } from '../../views/hostContexts';
import { afterMenu } from '../../views/menus/afterMenu';
import { DeleteModal } from '../../views/menus/DeleteModal';
import { FadeOut } from '../../views/menus/FadeOut';
import { PostOverflowMenu } from '../../views/menus/PostOverflowMenu';
import { ReportModal } from '../../views/menus/ReportModal';
import { usePostDetail } from './PostDetailContext';

/** The menu of the comment that was chosen, and the cards that it opens. */
export function CommentMenus({ post }: { post: CXPostViewData }) {
  const detail = usePostDetail();
  const host = usePostDetailCustomisableMethodsContext();
  const { commentOnFocus: comment, commentInput, handleDeleteComment, handleReportComment } = detail;
  if (!comment) return null;

  // For each item the host's handler, if there is one, takes the place of the built-in one. An id
  // that matches none of the three does nothing.
  function select(commentId: string, itemId: number) {
    if (itemId === EDIT_COMMENT_MENU_ITEM) {
      // Needs no `afterMenu`: the input sets the text at once and itself waits a moment before it
      // takes the focus.
      (host.handleEditCommentProp ?? commentInput.current?.handleEditComment)?.(commentId);
    }
    if (itemId === DELETE_COMMENT_MENU_ITEM) {
      afterMenu(() => (host.handleDeleteCommentProp ?? handleDeleteComment)(true, commentId));
    }
    if (itemId === REPORT_COMMENT_MENU_ITEM) {
      afterMenu(() => {
        // The two handlers take different arguments: the host is told the comment's id, the
        // context only that the card should open, since it knows the comment in focus.
        if (host.handleReportCommentProp) host.handleReportCommentProp(commentId);
        else handleReportComment(true);
      });
    }
  }

  // The host's menu props come last and win over those set here. A comment below the parent level
  // is reported as a reply.
  return (
    <>
      <PostOverflowMenu
        post={comment}
        modalVisible={detail.showCommentActionListModal}
        modalPosition={detail.modalPositionComment}
        onSelected={select}
        onCloseModal={detail.closeCommentActionListModal}
        {...STYLES.$POST_LIST_STYLE.header?.postMenu}
      />
      <FadeOut>
        {detail.showCommentDeleteModal && (
          <DeleteModal
            visible
            displayModal={handleDeleteComment}
            deleteType={COMMENT_TYPE}
            postDetail={post}
            commentDetail={comment}
          />
        )}
      </FadeOut>
      <FadeOut>
        {detail.showCommentReportModal && (
          <ReportModal
            visible
            closeModal={() => handleReportComment(false)}
            reportType={comment.level > PARENT_LEVEL_COMMENT ? REPLY_TYPE : COMMENT_TYPE}
            postDetail={post}
            commentDetail={comment}
          />
        )}
      </FadeOut>
    </>
  );
}
