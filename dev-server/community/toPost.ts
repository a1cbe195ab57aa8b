/*
 * Turns stored posts and comments into what clients receive, as seen by one viewer: likes, saved
 * marks, menus and the shown author depend on who asks. toFeed and toSinglePost set the posts
 * beside what referencesOf gathers for them. A post itself carries only ids of its author, topics
 * and top comment, and the client finds the rest in the maps next to it.
 */
import type { Context } from '../types.ts';
import { giveAddresses } from './addresses.ts';
import { commentMenu, postMenu } from './menus.ts';
import { optionAuthors, pollsOf, toWidget } from './polls.ts';
import type { Comment, Like, Member, Post } from './records.ts';
import { toTopic } from './topics.ts';
import { ANONYMOUS, usersOf } from './toUser.ts';

const isLikedBy = (likes: Like[], { uuid }: Member) => likes.some((like) => like.uuid === uuid);

/**
 * Authors of anonymous posts still see themselves; others get ANONYMOUS. The post and the list of
 * users both take the author from here, so the two match.
 */
const shownAuthor = ({ uuid, isAnonymous }: Post, viewer: Member) =>
  isAnonymous && uuid !== viewer.uuid ? ANONYMOUS : uuid;

/** The comment that a card shows: the most liked, of equal ones the newest. */
function topComment({ comments }: Post) {
  // Relies on comments standing with the newest first, as >= keeps the earlier of two equals: with
  // 2, 5 and 5 likes the second one wins. Without comments the result is undefined.
  return comments.reduce<Comment | undefined>(
    (top, comment) => (top && top.likes.length >= comment.likes.length ? top : comment),
    undefined,
  );
}

/** With these replies of it; none are sent unasked. */
export function toComment(comment: Comment, post: Post, viewer: Member, replies: Comment[] = []): object {
  // Whatever is not among the post's own comments counts as a reply.
  const isReply = post.comments.every(({ id }) => id !== comment.id);
  // Compares by identity, so the comment has to be the stored object and not a copy of it, or no
  // parent is found.
  const parent = isReply && post.comments.find((other) => other.replies.includes(comment));
  return {
    id: comment.id,
    post_id: post.id,
    uuid: comment.uuid,
    level: isReply ? 1 : 0,
    text: comment.text,
    comments_count: comment.replies.length,
    likes_count: comment.likes.length,
    is_liked: isLikedBy(comment.likes, viewer),
    is_edited: comment.isEdited ?? false,
    menu_items: commentMenu(comment, post, viewer),
    replies: replies.map((reply) => toComment(reply, post, viewer)),
    created_at: comment.createdAt,
    updated_at: comment.updatedAt,
    temp_id: comment.tempId,
    parent_comment: parent ? { id: parent.id } : undefined,
  };
}

/** With these comments of it; none are sent in a feed. */
function toPost(post: Post, viewer: Member, origin: string, comments?: Comment[]) {
  // Without comments, replies is undefined and drops out of the JSON, whereas an empty list is
  // sent as an empty list.
  return {
    id: post.id,
    uuid: shownAuthor(post, viewer),
    community_id: 1,
    heading: post.heading,
    text: post.text,
    attachments: post.attachments.map((attachment) => ({
      ...attachment,
      attachment_meta: giveAddresses(attachment.attachment_meta, origin),
    })),
    topics: post.topicIds,
    menu_items: postMenu(post, viewer),
    comment_ids: [topComment(post)].flatMap((comment) => comment?.id ?? []),
    comments_count: post.comments.length,
    likes_count: post.likes.length,
    is_liked: isLikedBy(post.likes, viewer),
    is_saved: post.savedBy.includes(viewer.uuid),
    is_pinned: post.isPinned ?? false,
    is_hidden: post.isHidden ?? false,
    is_anonymous: post.isAnonymous ?? false,
    is_edited: post.isEdited ?? false,
    created_at: post.createdAt,
    updated_at: post.updatedAt,
    temp_id: post.tempId,
    replies: comments?.map((comment) => toComment(comment, post, viewer)),
  };
}

/** What posts refer to: their authors, polls, topics and top comments, each by its id. */
function referencesOf(posts: Post[], viewer: Member, context: Context, comments: Comment[] = []) {
  const { community } = context.state;
  const polls = posts.flatMap((post) => pollsOf(post, community));
  // Keeps each comment together with its post, which toComment needs for the menu and the level.
  // Posts without comments add nothing.
  const tops = posts.flatMap((post) => {
    const comment = topComment(post);
    return comment ? [{ comment, post }] : [];
  });
  // Goes through the community's topics and not the ids in the posts, so a topic shared by several
  // posts comes once, in the community's order, and an id without a topic is left out.
  const topics = community.topics.filter(({ id }) => posts.some((post) => post.topicIds.includes(id)));
  // The same uuid may occur more than once here, for instance when an author also wrote the top
  // comment.
  const named = [
    ...posts.map((post) => shownAuthor(post, viewer)),
    ...[...comments, ...tops.map(({ comment }) => comment)].map(({ uuid }) => uuid),
    ...polls.flatMap(optionAuthors),
  ];
  return {
    users: usersOf(named, context),
    widgets: Object.fromEntries(polls.map((poll) => [poll.id, toWidget(poll, viewer, context.now())])),
    filtered_comments: Object.fromEntries(
      tops.map(({ comment, post }) => [comment.id, toComment(comment, post, viewer)]),
    ),
    topics: Object.fromEntries(topics.map((topic) => [topic.id, toTopic(topic, community)])),
  };
}

/**
 * Passes no comments on, so each post in a feed comes with their number and the id of the top one.
 */
export function toFeed(posts: Post[], viewer: Member, context: Context) {
  return {
    posts: posts.map((post) => toPost(post, viewer, context.origin)),
    ...referencesOf(posts, viewer, context),
  };
}

/**
 * The comments go to both calls: toPost places them in the post, and referencesOf adds their
 * authors to the users.
 */
export function toSinglePost(post: Post, viewer: Member, context: Context, comments?: Comment[]) {
  return {
    post: toPost(post, viewer, context.origin, comments),
    ...referencesOf([post], viewer, context, comments),
  };
}
