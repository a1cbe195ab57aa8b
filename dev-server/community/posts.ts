/*
 * Handles the life of a post: creating, reading, editing, deleting, liking, pinning, saving,
 * hiding and marking as seen. Routes for a single post go through `forPost`, which finds the post
 * and checks that the member may see it before the handler runs. Handlers change the stored
 * objects directly, and several then call `tell` or `untell` to pass the event on. The helpers for
 * ids, likes and repeated sends are exported and take any entity of a fitting shape.
 */
import type { Context, Request, Routes } from '../types.ts';
import { tell, tellMentioned, untell } from './activities.ts';
import { keepAddresses } from './addresses.ts';
import { bodyOf, forMember, give, idsOf, pageOf, refuse, textOf } from './answers.ts';
import { mayDeletePost } from './menus.ts';
import { createPoll, POLL } from './polls.ts';
import type { Attachment, Community, Like, Member, Post } from './records.ts';
import { toSinglePost } from './toPost.ts';
import { usersOf } from './toUser.ts';

/**
 * Posts and polls draw on this one counter, so their ids never coincide. It is raised before use:
 * a `lastId` of 41 gives `42`.
 */
export const nextId = (community: Community) => String(++community.lastId);

/** Hidden posts are there for managers and their authors only. */
export const isVisibleTo = ({ isHidden, uuid }: Post, member: Member) =>
  !isHidden || member.isManager || uuid === member.uuid;

type PostRoute = (post: Post, member: Member, request: Request, context: Context) => ReturnType<typeof give>;

export const forPost = (route: PostRoute) =>
  forMember((member, request, context) => {
    const post = context.state.community.posts.find(({ id }) => id === request.params.id);
    // A hidden post gets the same answer as one that doesn't exist, so the reply doesn't reveal
    // it.
    return post && isVisibleTo(post, member)
      ? route(post, member, request, context)
      : refuse(404, 'This post is gone');
  });

/** Turns a like on or off, and says which. */
export function toggleLike(entity: { likes: Like[] }, { uuid }: Member, now: number) {
  const isLiked = entity.likes.some((like) => like.uuid === uuid);
  // Both branches assign a new array instead of changing the old one, and a new like goes first.
  if (isLiked) entity.likes = entity.likes.filter((like) => like.uuid !== uuid);
  else entity.likes = [{ uuid, createdAt: now }, ...entity.likes];
  return !isLiked;
}

export function likesAnswer({ likes }: { likes: Like[] }, { query }: Request, context: Context) {
  // Only the users on this page are looked up, while `total_count` covers all likes.
  const page = pageOf(likes, query);
  return give({
    likes: page.map(({ uuid, createdAt }) => ({
      id: `${uuid}-${createdAt}`,
      uuid,
      created_at: createdAt,
      updated_at: createdAt,
    })),
    users: usersOf(
      page.map(({ uuid }) => uuid),
      context,
    ),
    total_count: likes.length,
  });
}

/** What lies only on a device would be broken for everybody else. */
const isReachable = (url: unknown) => !url || /^(https?:\/)?\//.test(String(url));

/** As they are kept, with new polls opened; nothing when one of them lacks something. */
function readAttachments(list: unknown, author: Member, { state: { community }, origin, now }: Context) {
  const attachments: Attachment[] = [];
  for (const { attachment_type, attachment_meta } of Array.isArray(list) ? (list as Attachment[]) : []) {
    let meta = keepAddresses(attachment_meta ?? {}, origin);
    // One unreachable address gives up the whole list, and the callers turn `undefined` into a
    // 400.
    if (!isReachable(meta.url)) return undefined;
    if (attachment_type === POLL) {
      // An `entity_id` that is already known keeps its poll, so editing a post doesn't reset the
      // votes. Otherwise the attachment must describe a whole new poll.
      const poll =
        community.polls[String(meta.entity_id)] ?? createPoll(meta, author, nextId(community), now());
      if (!poll) return undefined;
      community.polls[poll.id] = poll;
      // The attachment keeps nothing but the id. Title, options and votes live in
      // `community.polls`, so there is no second copy to fall out of step.
      meta = { entity_id: poll.id };
    }
    attachments.push({ attachment_type, attachment_meta: meta });
  }
  return attachments;
}

/** What the member has sent before: it comes again when only the answer was lost. */
export const findSent = <Sent extends { uuid: string; tempId?: string }>(
  list: Sent[],
  tempId: string,
  { uuid }: Member,
) => list.find((sent) => tempId && sent.tempId === tempId && sent.uuid === uuid);

export const routes: Routes = {
  'POST /feed/post': forMember((member, request, context) => {
    const { community } = context.state;
    const { text, heading, attachments, topic_ids, temp_id, is_anonymous } = bodyOf(request);
    const tempId = textOf(temp_id);
    // This comes before anything is created, so a repeated request with the same `temp_id` gets
    // the first post back and neither adds another nor tells anybody twice. Without a `temp_id`
    // nothing matches, and each request makes a new post.
    const sent = findSent(community.posts, tempId, member);
    if (sent) return give(toSinglePost(sent, member, context));

    const read = readAttachments(attachments, member, context);
    // No attachments at all give an empty list, which passes here; only `undefined` is refused.
    if (!read) return refuse(400, 'An attachment lacks something');
    // A post needs one of the three: text, heading or an attachment. Spaces alone don't count.
    if (!textOf(text).trim() && !textOf(heading).trim() && read.length === 0)
      return refuse(400, 'text and attachments are required');
    const post: Post = {
      id: nextId(community),
      uuid: member.uuid,
      heading: textOf(heading),
      text: textOf(text),
      attachments: read,
      topicIds: idsOf(topic_ids),
      createdAt: context.now(),
      updatedAt: context.now(),
      isAnonymous: is_anonymous === true,
      likes: [],
      savedBy: [],
      seenBy: [],
      comments: [],
      tempId,
    };
    // Added at the front, because the feeds rely on `posts` running from newest to oldest and
    // don't sort by date.
    community.posts.unshift(post);
    // Mentions in an anonymous post are not passed on.
    if (!post.isAnonymous) tellMentioned(post, { postId: post.id }, context);
    return give(toSinglePost(post, member, context));
  }),

  'GET /feed/post/:id': forPost((post, member, { query }, context) =>
    give(toSinglePost(post, member, context, pageOf(post.comments, query))),
  ),

  'PUT /feed/post/:id': forPost((post, member, request, context) => {
    // Managers may delete another's post but not edit it.
    if (post.uuid !== member.uuid) return refuse(403, 'This is somebody else’s post');
    const { text, heading, attachments, topic_ids } = bodyOf(request);
    // Leaving the field out keeps the old attachments, while an empty array is truthy and removes
    // them.
    const read = attachments ? readAttachments(attachments, member, context) : post.attachments;
    if (!read) return refuse(400, 'An attachment lacks something');
    // `??` tells an absent field from an empty one: an empty `text` clears the text, a missing one
    // leaves it. The same object is changed, so its place in the list, its likes and its comments
    // stay.
    Object.assign(post, {
      text: textOf(text ?? post.text),
      heading: textOf(heading ?? post.heading),
      attachments: read,
      topicIds: topic_ids ? idsOf(topic_ids) : post.topicIds,
      updatedAt: context.now(),
      isEdited: true,
    });
    return give(toSinglePost(post, member, context));
  }),

  'DELETE /feed/post/:id': forPost((post, member, request, context) => {
    if (!mayDeletePost(post, member)) return refuse(403, 'This is somebody else’s post');
    const { community } = context.state;
    community.posts = community.posts.filter((other) => other !== post);
    const words = textOf(bodyOf(request).delete_reason);
    // No `postId` is given, since the post has just been removed; `cta` leads to the feed instead.
    tell(post.uuid, { kind: 'postRemoved', by: member, words, cta: 'route://feed?type=universal' }, context);
    return give({});
  }),

  'PUT /feed/post/:id/like': forPost((post, member, _, context) => {
    const about = { kind: 'postLiked', by: member, postId: post.id } as const;
    const isLiked = toggleLike(post, member, context.now());
    // Both functions get the same `about`, so a like taken back is described exactly as it was
    // when given.
    (isLiked ? tell : untell)(post.uuid, about, context);
    return give({ is_liked: isLiked });
  }),

  'GET /feed/post/:id/like': forPost((post, _, request, context) => likesAnswer(post, request, context)),

  'PUT /feed/post/:id/pin': forPost((post, member, _, context) => {
    if (!member.isManager) return refuse(403, 'Only managers pin posts');
    // Checked before the switch, so the pin of a hidden post can't be changed either way.
    if (post.isHidden) return refuse(400, 'This post is hidden');
    post.isPinned = !post.isPinned;
    // The author is told of pinning, not of unpinning.
    if (post.isPinned) tell(post.uuid, { kind: 'pinned', by: member, postId: post.id }, context);
    return give({ is_pinned: post.isPinned });
  }),

  'PUT /feed/post/:id/save': forPost((post, { uuid }) => {
    // Works as a switch: a second request takes the post off the member's saved ones.
    post.savedBy = post.savedBy.includes(uuid)
      ? post.savedBy.filter((other) => other !== uuid)
      : [...post.savedBy, uuid];
    return give();
  }),

  'PUT /feed/post/:id/hide': forPost((post, member) => {
    if (!member.isManager) return refuse(403, 'Only managers hide posts');
    // `isPinned` is left alone, so a pinned post is still pinned when it is shown again.
    post.isHidden = !post.isHidden;
    return give();
  }),

  'POST /feed/post/seen': forMember(({ uuid }, request, { state }) => {
    const ids = idsOf(bodyOf(request).post_ids);
    for (const post of state.community.posts) {
      // Unknown ids are passed over, and each member is entered once however often the request
      // comes. The personalised feed reads `seenBy` when it next ranks.
      if (ids.includes(post.id) && !post.seenBy.includes(uuid)) post.seenBy.push(uuid);
    }
    return give({});
  }),
};
