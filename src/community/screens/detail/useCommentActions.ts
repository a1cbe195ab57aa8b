import { CXFeedAnalytics, Events } from '../../client/analytics';
import { hasFailed, mayHaveArrived, type NotDone } from '../../client/CXFeedResponse';
import { SOMETHING_WENT_WRONG } from '../../client/constants';
import type { CommentAnswer, ServedComment, ServedUsers } from '../../client/served';
import * as actions from '../../store/actions';
import type { FeedStore } from '../../store/ContextProvider';
import { findComment } from '../../store/comments';
import { createStoreHook } from '../../store/createStoreHook';
import type { CXCommentViewData } from '../../store/records';
import { createToggles } from '../feed/createToggles';

interface Page {
  replies?: ServedComment[];
  users?: ServedUsers;
}

interface Unsent {
  postId: string;
  /** Of a reply: the comment that it answers. */
  commentId?: string;
  text: string;
  /** Shows it on the page. */
  add(tempId: string): void;
  /** What it belongs to is on the page. */
  hasPlace(): boolean;
  call(tempId: string): actions.CXCallAction<CommentAnswer>;
  /** For the store, when the comment was found in the newest page. */
  success: 'CREATE_COMMENT_SUCCESS' | 'CREATE_REPLY_SUCCESS';
  getNewest(): Promise<Page | undefined>;
}

export const PAGE_SIZE = 10;
const FIRST_PAGE = { page: 1, pageSize: PAGE_SIZE };

/** What the viewer does with the comments of the open post: on the page at once, then at the service. */
function createCommentActions(store: FeedStore) {
  const { dispatch, getState, client } = store;
  const pressToggle = createToggles(store);
  const find = (id: string, tempId?: string) =>
    findComment(getState().postDetail.postDetail?.replies ?? [], { id, tempId })?.comment;

  /** By their temporary ids, what shows the comments and replies that are on their way. */
  const unsent = new Map<string, () => void>();
  // A post that is opened again doesn't know of them yet.
  store.subscribe(() => {
    for (const show of unsent.values()) show();
  });

  /** By place and text, the temporary ids of those that seem lost. One can be late: sent again, it comes once. */
  const lost = new Map<string, string>();

  /** By comment, the newest edit on its way, which alone counts, and what the service has before it. */
  const edits = new Map<string, { served?: Pick<CXCommentViewData, 'text' | 'isEdited'> }>();

  function complain(outcome: unknown) {
    // Offline the store has said so.
    if (outcome) dispatch(actions.showToastMessage({ isToast: true, message: SOMETHING_WENT_WRONG }));
  }

  /** Gives the comment as the service has it, or why it hasn't: then it leaves the page again. */
  async function send({ postId, commentId, text, add, hasPlace, call, success, getNewest }: Unsent) {
    const place = JSON.stringify([postId, commentId, text]);
    const tempId = lost.get(place) ?? `-${Date.now()}`;
    lost.delete(place);
    // The page has been loaded anew since, and has it.
    const arrived = find('', tempId);
    if (arrived) return arrived;

    add(tempId);
    unsent.set(tempId, () => {
      if (hasPlace() && !find('', tempId)) add(tempId);
    });
    const outcome = await dispatch(call(tempId));
    unsent.delete(tempId);
    if (!hasFailed(outcome)) return outcome.comment;

    // Perhaps only the answer was lost.
    const page = mayHaveArrived(outcome) ? await getNewest() : undefined;
    const comment = page?.replies?.find((other) => other.tempId === tempId);
    if (comment) {
      dispatch({ type: success, body: { comment, users: page?.users } });
      return comment;
    }
    lost.set(place, tempId);
    dispatch({ type: 'UNDO_COMMENT_STATE', body: { postId, tempId } });
    complain(outcome);
    return outcome;
  }

  /** The page after the replies that are held; resolves to whether it has come. */
  async function getCommentsReplies(postId: string, commentId: string) {
    const count = () => find(commentId)?.replies.filter(({ id }) => id).length;
    const before = count();
    let page = Math.floor((before ?? 0) / PAGE_SIZE);
    let answer: CommentAnswer | NotDone;
    do {
      page++;
      answer = await dispatch(actions.getComments({ postId, commentId, page, pageSize: PAGE_SIZE }));
      // What others have written meanwhile can move known replies over a whole page.
    } while (!hasFailed(answer) && answer.comment.replies?.length && count() === before);
    if (hasFailed(answer)) complain(answer);
    return !hasFailed(answer);
  }

  // Those that send take the text in the form that the service keeps, and resolve to what `hasFailed` can be asked.
  return {
    getCommentsReplies,

    commentLikeHandler: (postId: string, commentId: string) =>
      pressToggle(commentId, {
        isShownAtOnce: true,
        states() {
          const comment = find(commentId);
          return comment ? [comment.isLiked] : [];
        },
        turn: () => dispatch({ type: 'LIKE_COMMENT_STATE', body: { commentId } }),
        call: () => dispatch(actions.likeComment({ postId, commentId })),
        async lookUp() {
          const answer = await client.getComments({ postId, commentId, ...FIRST_PAGE });
          return hasFailed(answer) ? undefined : answer.data.comment.isLiked;
        },
      }),

    async addNewComment(postId: string, text: string) {
      const loggedInUser = getState().login.member!;
      const comment = await send({
        postId,
        text,
        add(tempId) {
          const payload = { postId, newComment: text, tempId };
          dispatch(actions.addCommentStateHandler({ payload, loggedInUser }));
        },
        hasPlace: () => getState().postDetail.postDetail?.id === postId,
        call: (tempId) => actions.addComment({ postId, text, tempId }),
        success: 'CREATE_COMMENT_SUCCESS',
        async getNewest() {
          const answer = await client.getPost({ postId, ...FIRST_PAGE });
          return hasFailed(answer) ? undefined : { ...answer.data, replies: answer.data.post.replies };
        },
      });
      if (!hasFailed(comment)) {
        CXFeedAnalytics.track(Events.COMMENT_POSTED, { post_id: postId, comment_id: comment.id });
      }
      return comment;
    },

    async addNewReply(postId: string, commentId: string, text: string) {
      const { uuid } = find(commentId) ?? {};
      const loggedInUser = getState().login.member!;
      const reply = await send({
        postId,
        commentId,
        text,
        add(tempId) {
          const payload = { postId, commentId, newComment: text, tempId };
          dispatch(actions.replyCommentStateHandler({ payload, loggedInUser }));
        },
        hasPlace() {
          const { replies = [], repliesCount } = find(commentId) ?? {};
          // Alone it would keep away the others that aren't loaded yet.
          return replies.length > 0 || repliesCount === 0;
        },
        call: (tempId) => actions.replyComment({ postId, commentId, text, tempId }),
        success: 'CREATE_REPLY_SUCCESS',
        async getNewest() {
          const answer = await client.getComments({ postId, commentId, ...FIRST_PAGE });
          return hasFailed(answer) ? undefined : { ...answer.data, replies: answer.data.comment.replies };
        },
      });
      if (!hasFailed(reply)) {
        const ids = { post_id: postId, comment_id: commentId, comment_reply_id: reply.id };
        CXFeedAnalytics.track(Events.REPLY_POSTED, { uuid, ...ids });
        const { replies = [], repliesCount = 0 } = find(commentId) ?? {};
        // It may have opened the replies: the others belong below it.
        if (replies.length < Math.min(PAGE_SIZE, repliesCount)) getCommentsReplies(postId, commentId);
      }
      return reply;
    },

    async commentEdit(postId: string, commentId: string, text: string) {
      const edit = { served: edits.get(commentId)?.served ?? find(commentId) };
      edits.set(commentId, edit);
      dispatch(actions.editCommentStateHandler({ commentId, commentText: text }));
      const outcome = await dispatch(actions.editComment({ postId, commentId, text }));
      const newest = edits.get(commentId);
      if (newest !== edit) {
        if (newest && !hasFailed(outcome)) newest.served = { text, isEdited: true };
        return {};
      }
      edits.delete(commentId);
      if (!hasFailed(outcome)) return outcome;
      if (edit.served && find(commentId)?.text === text) {
        const { text: commentText, isEdited } = edit.served;
        dispatch(actions.editCommentStateHandler({ commentId, commentText, isEdited }));
      }
      complain(outcome);
      return outcome;
    },
  };
}

/** Always the same functions, so that a list's rows are drawn once. */
export const useCommentActions = createStoreHook(createCommentActions);
