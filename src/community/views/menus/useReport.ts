/*
 * Turns a choice made on the report page into a request to the service, then shows a toast and
 * records the event. Analytics and the success message follow only when the request went through.
 */
import { getPostType, reportAnalytics } from '../../client/analytics';
import { hasFailed } from '../../client/CXFeedResponse';
import {
  COMMENT_REPORT_ENTITY_TYPE,
  COMMENT_TYPE,
  POST_REPORT_ENTITY_TYPE,
  POST_TYPE,
  REPLY_REPORT_ENTITY_TYPE,
  REPLY_TYPE,
  SOMETHING_WENT_WRONG,
} from '../../client/constants';
import { messages } from '../../client/messages';
import type { ReportTag } from '../../client/served';
import { postReport, showToastMessage } from '../../store/actions';
import { useAppDispatch } from '../../store/ContextProvider';
import type { ReportModalProps } from './props';

interface Report extends Pick<ReportModalProps, 'reportType' | 'postDetail' | 'commentDetail'> {
  tag: ReportTag;
  words: string;
}

/** The service's tag for all that its others don't name. */
const OTHERS_ID = 11;

const entityTypes = {
  [POST_TYPE]: POST_REPORT_ENTITY_TYPE,
  [COMMENT_TYPE]: COMMENT_REPORT_ENTITY_TYPE,
  [REPLY_TYPE]: REPLY_REPORT_ENTITY_TYPE,
};

/** Reports a post, comment or reply to the community's managers, and says what came of it. */
export function useReport() {
  const dispatch = useAppDispatch();
  const say = (message: string) => dispatch(showToastMessage({ isToast: true, message }));

  return async ({ reportType, postDetail, commentDetail, tag, words }: Report) => {
    const isPost = reportType === POST_TYPE;
    // A comment or reply is reported under its own id and uuid; without commentDetail the post's
    // are used.
    const { id: entityId, uuid } = (!isPost && commentDetail) || postDetail;
    const entityType = entityTypes[reportType];
    const outcome = await dispatch(postReport({ entityId, uuid, entityType, tagId: tag.id, reason: words }));
    if (hasFailed(outcome)) {
      // Offline the store has said so.
      if (outcome) say(SOMETHING_WENT_WRONG);
      return;
    }
    // The author named here is the post's, even for a comment. For a reply r1 under comment c1,
    // commentId is c1 and commentReplyId r1; for c1 itself, commentId is c1 and commentReplyId is
    // undefined. The member's words replace the tag's name only for the tag with OTHERS_ID.
    reportAnalytics({
      reportType,
      createdByUuid: postDetail.user.sdkClientInfo.uuid ?? '',
      postId: postDetail.id,
      reportReason: (tag.id === OTHERS_ID && words) || tag.name,
      postType: getPostType(postDetail.attachments),
      commentId: commentDetail?.parentId ?? commentDetail?.id,
      commentReplyId: reportType === REPLY_TYPE ? commentDetail?.id : undefined,
    });
    say(isPost ? messages.REPORTED_SUCCESSFULLY : messages.COMMENT_REPORTED_SUCCESSFULLY);
  };
}
