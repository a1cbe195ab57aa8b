/*
 * Serves the comments of a post and their replies, which share one record type. `forComment` finds
 * the comment before a route runs, `write` adds a new one for both kinds, and `answer` sends it
 * with the users it refers to. Changes are made in place on the post's own lists, and `tell` and
 * `untell` pass them on as activities.
 */
import type { Context, Request, Routes } from '../types.ts';
import { tell, tellMentioned, untell } from './activities.ts';
import { bodyOf, give, pageOf, refuse, textOf } from './answers.ts';
import { mayDeleteComment } from './menus.ts';
import { findSent, forPost, likesAnswer, nextId, toggleLike } from './posts.ts';
import type { Activity, Comment, Member, Post } from './records.ts';
import { toComment } from './toPost.ts';
import { usersOf } from './toUser.ts';

type CommentRoute = (
  comment: Comment,
  post: Post,
  member: Member,
  request: Request,
  context: Context,
) => ReturnType<typeof give>;

/** For comments and replies alike. */
const forComment = (route: CommentRoute) =>
  forPost((post, member, request, context) => {
    // Replies have no replies of their own, so one level of flattening reaches every comment.
    const all = post.comments.flatMap((comment) => [comment, ...comment.replies]);
    const comment = all.find(({ id }) => id === request.params.comment);
    return comment ? route(comment, post, member, request, context) : refuse(404, 'This comment is gone');
  });

const answer = (comment: Comment, post: Post, member: Member, context: Context, replies: Comment[] = []) =>
  give({
    comment: toComment(comment, post, member, replies),
    users: usersOf(
      [comment, ...replies].map(({ uuid }) => uuid),
      context,
    ),
  });

/**
 * What sets a comment apart from a reply when it is written. `comments` must be the very list that
 * the post or comment holds, since `write` adds to it.
 */
interface Place {
  post: Post;
  /** Newest first. */
  comments: Comment[];
  /** Who is told of a new one, and in which words. */
  reader: string;
  kind: Activity['kind'];
}

/** Puts what the member wrote into its place; nothing without a text. */
function write(
  { post, comments, reader, kind }: Place,
  member: Member,
  request: Request,
  context: Context,
): Comment | undefined {
  const { text, temp_id } = bodyOf(request);
  const tempId = textOf(temp_id);
  if (!textOf(text).trim()) return undefined;
  // A request sent again gets the comment that it made before. Returning here also keeps the
  // reader from being told twice.
  const sent = findSent(comments, tempId, member);
  if (sent) return sent;

  const { state, now } = context;
  const comment: Comment = {
    id: nextId(state.community),
    uuid: member.uuid,
    text: textOf(text),
    createdAt: now(),
    updatedAt: now(),
    likes: [],
    replies: [],
    tempId,
  };
  // Has to come before `tell`, which finds the text to quote by looking the new id up among the
  // post's comments; otherwise the post itself would be quoted.
  comments.unshift(comment);
  const place = { postId: post.id, commentId: comment.id };
  tell(reader, { kind, by: member, ...place }, context);
  tellMentioned(comment, place, context);
  return comment;
}

export const routes: Routes = {
  'POST /feed/post/:id/comment': forPost((post, member, request, context) => {
    const place = { post, comments: post.comments, reader: post.uuid, kind: 'commented' } as const;
    const comment = write(place, member, request, context);
    return comment ? answer(comment, post, member, context) : refuse(400, 'text is required');
  }),

  'GET /feed/post/:id/comment/:comment': forComment((comment, post, member, { query }, context) =>
    answer(comment, post, member, context, pageOf(comment.replies, query)),
  ),

  'PUT /feed/post/:id/comment/:comment': forComment((comment, post, member, request, context) => {
    if (comment.uuid !== member.uuid) return refuse(403, 'This is somebody else’s comment');
    const text = textOf(bodyOf(request).text);
    if (!text.trim()) return refuse(400, 'text is required');
    // Changed in place, so likes and replies stay. Members whom the new text mentions aren't told.
    Object.assign(comment, { text, isEdited: true, updatedAt: context.now() });
    return answer(comment, post, member, context);
  }),

  'DELETE /feed/post/:id/comment/:comment': forComment((comment, post, member, request, context) => {
    if (!mayDeleteComment(comment, post, member)) return refuse(403, 'This is somebody else’s comment');
    // The comment may stand at either level, so it is taken out of both. A comment's replies go
    // with it.
    post.comments = post.comments.filter((other) => other !== comment);
    for (const other of post.comments) other.replies = other.replies.filter((reply) => reply !== comment);
    const words = textOf(bodyOf(request).reason);
    // The activity carries no `commentId`, as there is nothing left to open, and so leads to the
    // post. Members who delete their own comment hear nothing, because `tell` skips what they did
    // themselves.
    tell(comment.uuid, { kind: 'commentRemoved', by: member, words, postId: post.id }, context);
    return give({});
  }),

  'POST /feed/post/:id/comment/:comment/comment': forComment((comment, post, member, request, context) => {
    // Only comments of the first level are in this list, so a reply is refused here. This keeps
    // the depth that `forComment` counts on.
    if (!post.comments.includes(comment)) return refuse(400, 'Replies have no replies');
    const place = { post, comments: comment.replies, reader: comment.uuid, kind: 'replied' } as const;
    const reply = write(place, member, request, context);
    return reply ? answer(reply, post, member, context) : refuse(400, 'text is required');
  }),

  'PUT /feed/post/:id/comment/:comment/like': forComment((comment, post, member, _, context) => {
    const about = { kind: 'commentLiked', by: member, postId: post.id, commentId: comment.id } as const;
    // One call both likes and takes the like back; the result of `toggleLike` decides whether the
    // author is told or untold.
    (toggleLike(comment, member, context.now()) ? tell : untell)(comment.uuid, about, context);
    return give();
  }),

  'GET /feed/post/:id/comment/:comment/like': forComment((comment, _post, _member, request, context) =>
    likesAnswer(comment, request, context),
  ),
};
