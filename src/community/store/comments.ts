import type { CXMember } from '../client/served';
import { convertToCXUserViewData } from './convert';
import type { CXCommentViewData } from './records';

// The comments of one post, and under each its replies. One that the service hasn't taken yet has an empty id,
// which matches nothing: `tempId` tells it then.

type Comments = CXCommentViewData[];
type Known = Pick<CXCommentViewData, 'id' | 'tempId'>;

export const isSame = (one: Known, other: Known) =>
  (!!one.id && one.id === other.id) || (!!one.tempId && one.tempId === other.tempId);

/** Adds a page's comments that aren't held yet. */
export const gather = (held: Comments, page: Comments) => [
  ...held,
  ...page.filter((comment) => !held.some((other) => isSame(comment, other))),
];

/** Changes the comment or the reply; nothing in place of it takes it out. */
export const changeComment = (
  comments: Comments,
  wanted: Known,
  change: (comment: CXCommentViewData) => CXCommentViewData | undefined,
): Comments =>
  comments.flatMap((comment) => {
    if (isSame(comment, wanted)) return change(comment) ?? [];
    if (!comment.replies.some((reply) => isSame(reply, wanted))) return comment;
    return { ...comment, replies: changeComment(comment.replies, wanted, change) };
  });

/** The comment or the reply with its place among its like. */
export function findComment(comments: Comments, wanted: Known) {
  const lists = [comments, ...comments.map(({ replies }) => replies)];
  for (const list of lists) {
    const index = list.findIndex((comment) => isSame(comment, wanted));
    if (index >= 0) return { comment: list[index]!, index };
  }
  return undefined;
}

interface Written {
  postId: string;
  newComment: string;
  tempId: string;
  commentId?: string;
}

/** What the viewer wrote, shown before the service has it. */
export const createComment = (
  { postId, newComment, tempId, commentId }: Written,
  author: CXMember,
): CXCommentViewData => ({
  id: '',
  tempId,
  postId,
  ...(commentId && { parentId: commentId }),
  level: commentId ? 1 : 0,
  text: newComment,
  uuid: author.userUniqueId,
  user: convertToCXUserViewData({ ...author, id: 0 }),
  createdAt: Date.now(),
  isEdited: false,
  isLiked: false,
  likesCount: 0,
  repliesCount: 0,
  menuItems: [],
  replies: [],
});
