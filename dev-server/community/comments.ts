import type { Context, Request, Routes } from '../types.ts';
import { tell, tellMentioned, untell } from './activities.ts';
import { bodyOf, give, pageOf, refuse, textOf } from './answers.ts';
import { mayDeleteComment } from './menus.ts';
import { forPost, likesAnswer, nextId, toggleLike } from './posts.ts';
import type { Comment, Member, Post } from './records.ts';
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

function write({ uuid }: Member, request: Request, { state, now }: Context): Comment | undefined {
  const { text, temp_id } = bodyOf(request);
  if (!textOf(text).trim()) return undefined;
  return {
    id: nextId(state.community),
    uuid,
    text: textOf(text),
    createdAt: now(),
    updatedAt: now(),
    likes: [],
    replies: [],
    tempId: textOf(temp_id) || undefined,
  };
}

export const routes: Routes = {
  'POST /feed/post/:id/comment': forPost((post, member, request, context) => {
    const comment = write(member, request, context);
    if (!comment) return refuse(400, 'text is required');
    post.comments.unshift(comment);
    const place = { postId: post.id, commentId: comment.id };
    tell(post.uuid, { kind: 'commented', by: member, ...place }, context);
    tellMentioned(comment, place, context);
    return answer(comment, post, member, context);
  }),

  'GET /feed/post/:id/comment/:comment': forComment((comment, post, member, { query }, context) =>
    answer(comment, post, member, context, pageOf(comment.replies, query)),
  ),

  'PUT /feed/post/:id/comment/:comment': forComment((comment, post, member, request, context) => {
    if (comment.uuid !== member.uuid) return refuse(403, 'This is somebody else’s comment');
    const text = textOf(bodyOf(request).text);
    if (!text.trim()) return refuse(400, 'text is required');
    Object.assign(comment, { text, isEdited: true, updatedAt: context.now() });
    return answer(comment, post, member, context);
  }),

  'DELETE /feed/post/:id/comment/:comment': forComment((comment, post, member, request, context) => {
    if (!mayDeleteComment(comment, post, member)) return refuse(403, 'This is somebody else’s comment');
    post.comments = post.comments.filter((other) => other !== comment);
    for (const other of post.comments) other.replies = other.replies.filter((reply) => reply !== comment);
    const words = textOf(bodyOf(request).reason);
    tell(comment.uuid, { kind: 'commentRemoved', by: member, words, postId: post.id }, context);
    return give({});
  }),

  'POST /feed/post/:id/comment/:comment/comment': forComment((comment, post, member, request, context) => {
    if (!post.comments.includes(comment)) return refuse(400, 'Replies have no replies');
    const reply = write(member, request, context);
    if (!reply) return refuse(400, 'text is required');
    comment.replies.unshift(reply);
    const place = { postId: post.id, commentId: reply.id };
    tell(comment.uuid, { kind: 'replied', by: member, ...place }, context);
    tellMentioned(reply, place, context);
    return answer(reply, post, member, context);
  }),

  'PUT /feed/post/:id/comment/:comment/like': forComment((comment, post, member, _, context) => {
    const about = { kind: 'commentLiked', by: member, postId: post.id, commentId: comment.id } as const;
    (toggleLike(comment, member, context.now()) ? tell : untell)(comment.uuid, about, context);
    return give();
  }),

  'GET /feed/post/:id/comment/:comment/like': forComment((comment, _post, _member, request, context) =>
    likesAnswer(comment, request, context),
  ),
};
