import { CXFeedAnalytics, Events } from '../../client/analytics';
import { hasFailed, mayHaveArrived, type NotDone } from '../../client/CXFeedResponse';
import { SOMETHING_WENT_WRONG } from '../../client/constants';
import type { CommentAnswer, ServedComment } from '../../client/served';
import * as actions from '../../store/actions';
import type { FeedStore } from '../../store/ContextProvider';
import { findComment } from '../../store/comments';

export const PAGE_SIZE = 10;
const firstPage = { page: 1, pageSize: PAGE_SIZE };

/** What the viewer does with the comments of the open post: on the page at once, then at the service. */
export function createCommentActions({ dispatch, getState, client }: FeedStore) {
  const find = (id: string) =>
    findComment(getState().postDetail.postDetail?.replies ?? [], { id })?.comment;

  function complain(outcome: unknown) {
    // Offline the store has said so.
    if (outcome) dispatch(actions.showToastMessage({ isToast: true, message: SOMETHING_WENT_WRONG }));
  }

  /** Gives the comment as the service has it. One that it hasn't leaves the page. */
  async function settle(
    { postId, tempId }: { postId: string; tempId: string },
    outcome: CommentAnswer | NotDone,
    getNewest: () => Promise<ServedComment[] | undefined>,
  ) {
    if (!hasFailed(outcome)) return outcome.comment;
    // Perhaps only its answer was lost.
    const newest = mayHaveArrived(outcome) ? await getNewest() : undefined;
    const comment = newest?.find((other) => other.tempId === tempId);
    if (comment) return comment;
    dispatch({ type: 'UNDO_COMMENT_STATE', body: { postId, tempId } });
    complain(outcome);
    return undefined;
  }
}
