/*
 * Keeps the post that is open on its own screen, with its comments and their replies. CLEAR_POST
 * names the post and has to come first, since answers for another id are ignored. Post answers
 * renew the post's fields and merge the comments, whereas changes by the viewer go through
 * findPostChange or changeComments and show before the service answers. Unsent comments have an
 * empty id and are found by tempId until confirm puts the served comment in their place. Deleted
 * ones wait in deletedComments for a possible restore.
 */
import type { CommentAnswer } from '../client/served';
import { changeComment, createComment, findComment, gather } from './comments';
import { convertSingleFeedPost, convertToCXCommentViewData } from './convert';
import { findPostChange, renewPost } from './postChanges';
import type { CXCommentViewData, CXPostViewData } from './records';
import type { PostDetailSliceState } from './state';
import type { StoredAction } from './storedAction';
import { emptied, isFurtherPage, isNewestFirstPage, nothingTaken, replaced } from './taken';

const initialState: PostDetailSliceState = { taken: nothingTaken, deletedComments: [] };

type Comments = CXCommentViewData[];

export function postDetailReducer(state = initialState, action: StoredAction): PostDetailSliceState {
  // Starting from initialState also forgets the previous post's comments and deletions. The new
  // value of taken is what answers still on their way are checked against.
  if (action.type === 'CLEAR_POST') return { ...initialState, postId: action.body, taken: emptied(action) };

  if (
    action.type === 'POST_DATA_SUCCESS' ||
    action.type === 'POST_DATA_REFRESH_SUCCESS' ||
    action.type === 'EDIT_POST_SUCCESS'
  ) {
    const served = convertSingleFeedPost(action.body);
    // Before the first CLEAR_POST the postId is undefined, so no answer is taken.
    if (served.id !== state.postId) return state;
    const post = renewPost(state.postDetail, served, action);
    const held = state.postDetail?.replies ?? [];
    // The replies given here override those of the served post, so each branch below decides which
    // comments survive.
    const hold = (replies: Comments) => ({ ...state, postDetail: { ...post, replies } });
    // An edit changes the post alone and leaves the loaded comments in place.
    if (action.type === 'EDIT_POST_SUCCESS') return hold(held);
    if (action.type === 'POST_DATA_SUCCESS') {
      return isFurtherPage(state.taken, action) ? hold(gather(held, present(post.replies, state))) : state;
    }
    if (!isNewestFirstPage(state.taken, action)) return state;
    // A refresh replaces the loaded comments, but the service can't send back those it hasn't
    // taken yet, so they are carried over.
    const unsent = held.filter(({ id }) => !id);
    return { ...hold(gather(unsent, present(post.replies, state))), taken: replaced(action) };
  }

  const { postDetail } = state;
  if (!postDetail) return state;
  const [id, change] = findPostChange(action) ?? [];
  // The feed may change a post other than the open one, and this state must then stay as it is.
  if (change) return id === postDetail.id ? { ...state, postDetail: change(postDetail) } : state;
  return changeComments(state, postDetail, action);
}

/** A page may still hold what was just deleted. */
const present = (comments: Comments, { deletedComments }: PostDetailSliceState) =>
  comments.filter(({ id }) => !deletedComments.some(({ comment }) => comment.id === id));

function changeComments(
  state: PostDetailSliceState,
  post: CXPostViewData,
  action: StoredAction,
): PostDetailSliceState {
  const comments = post.replies;
  // With a difference of 0 the spread adds nothing, so commentsCount and changedAt move only when
  // a comment is added or taken away.
  const hold = (replies: Comments, difference = 0) => ({
    ...state,
    postDetail: {
      ...post,
      replies,
      ...(difference && { commentsCount: post.commentsCount + difference, changedAt: action.at }),
    },
  });
  // The difference goes to the parent's repliesCount. The post's commentsCount leaves replies out.
  const changeReplies = (commentId: string, change: (replies: Comments) => Comments, difference = 0) =>
    hold(
      changeComment(comments, { id: commentId }, (comment) => ({
        ...comment,
        replies: change(comment.replies),
        repliesCount: comment.repliesCount + difference,
      })),
    );

  switch (action.type) {
    case 'POST_COMMENTS_SUCCESS': {
      const answer = convertToCXCommentViewData(action.body.comment, action.body.users);
      // If the service counts 10 replies and sends 5, one of which was deleted here, 4 remain and
      // repliesCount becomes 10 - 5 + 4 = 9.
      const page = present(answer.replies, state);
      // Others write and delete meanwhile.
      const repliesCount = answer.repliesCount - answer.replies.length + page.length;
      return hold(
        changeComment(comments, { id: answer.id }, (comment) => ({
          ...comment,
          replies: gather(comment.replies, page),
          repliesCount,
        })),
      );
    }
    case 'CLEAR_COMMENT':
      // Unloads the served replies but keeps unsent ones, which no page could bring back. The
      // repliesCount stays, since the replies still exist.
      return changeReplies(action.body, (replies) => replies.filter(({ id }) => !id));

    case 'CREATE_COMMENT_STATE': {
      const { payload, loggedInUser } = action.body;
      // The viewer may have moved on to another post by now.
      if (payload.postId !== post.id) return state;
      return hold([createComment(payload, loggedInUser), ...comments], 1);
    }
    case 'CREATE_REPLY_STATE': {
      const { payload, loggedInUser } = action.body;
      const reply = createComment(payload, loggedInUser);
      return changeReplies(payload.commentId, (replies) => [reply, ...replies], 1);
    }
    case 'CREATE_COMMENT_SUCCESS':
    case 'CREATE_REPLY_SUCCESS':
      // No count changes here, because the comment was counted when it was first shown.
      return hold(confirm(comments, action.body));
    case 'UNDO_COMMENT_STATE': {
      // The empty id limits the search to comments that aren't confirmed yet.
      const wanted = { id: '', tempId: action.body.tempId };
      const unsent = findComment(comments, wanted)?.comment;
      if (!unsent) return state;
      // A change that returns undefined removes the comment.
      const withoutIt = (list: Comments) => changeComment(list, wanted, () => undefined);
      return unsent.parentId ? changeReplies(unsent.parentId, withoutIt, -1) : hold(withoutIt(comments), -1);
    }

    case 'EDIT_COMMENT_STATE': {
      // A caller can pass isEdited as false to put back a comment that had never been edited.
      const { commentId, commentText: text, isEdited = true } = action.body;
      return hold(changeComment(comments, { id: commentId }, (held) => ({ ...held, text, isEdited })));
    }
    case 'LIKE_COMMENT_STATE':
      return hold(
        changeComment(comments, { id: action.body.commentId }, (held) => ({
          ...held,
          isLiked: !held.isLiked,
          likesCount: held.likesCount + (held.isLiked ? -1 : 1),
        })),
      );

    case 'DELETE_COMMENT_STATE': {
      const found = findComment(comments, { id: action.body.commentId });
      if (!found) return state;
      // Compares by identity with the object just found in this same state.
      const withoutIt = (list: Comments) => list.filter((comment) => comment !== found.comment);
      const { parentId } = found.comment;
      const next = parentId ? changeReplies(parentId, withoutIt, -1) : hold(withoutIt(comments), -1);
      // The record has to be added after hold, which spreads the old state with its old
      // deletedComments.
      return { ...next, deletedComments: [...state.deletedComments, found] };
    }
    case 'RESTORE_COMMENT_STATE': {
      const deleted = state.deletedComments.find(({ comment }) => comment.id === action.body.commentId);
      if (!deleted) return state;
      const { comment, index } = deleted;
      // The index refers to the list at the time of deletion. If the list is shorter now, the
      // comment goes to its end.
      const withIt = (list: Comments) => [...list.slice(0, index), comment, ...list.slice(index)];
      const next = comment.parentId ? changeReplies(comment.parentId, withIt, 1) : hold(withIt(comments), 1);
      return { ...next, deletedComments: state.deletedComments.filter((other) => other !== deleted) };
    }
    default:
      return state;
  }
}

/** The service has taken what was shown already; a page may have brought it a second time. */
function confirm(comments: Comments, { comment, users }: CommentAnswer) {
  const taken = convertToCXCommentViewData(comment, users);
  const sent = findComment(comments, { id: '', tempId: taken.tempId });
  if (!sent) return comments;
  // The copy that a page brought has to go first: once the unsent comment has the served id, the
  // two could no longer be told apart. An unsent comment beside a served c9 becomes c9 alone.
  const others = changeComment(comments, { id: taken.id }, () => undefined);
  // Keeps the replies held under the comment that was shown.
  return changeComment(others, sent.comment, ({ replies }) => ({ ...taken, replies }));
}
