/*
 * Keeps the list of what others did to a member's posts and comments, and serves it to that
 * member. `tell` puts an activity at the front of `community.activities` and pushes it to devices,
 * while `untell` takes an actor out again. Activities hold ids rather than finished sentences:
 * `describe` looks up names and texts each time, so a later change of a post shows in its
 * activities too.
 */
import type { Context, Routes } from '../types.ts';
import { giveAddresses } from './addresses.ts';
import { forMember, give, pageOf, refuse } from './answers.ts';
import type { Activity, ActivityKind, Community, Member } from './records.ts';
import { usersOf } from './toUser.ts';

interface Happening extends Pick<Activity, 'postId' | 'commentId' | 'words' | 'cta'> {
  kind: ActivityKind;
  by: Member;
}

/**
 * The first group is the name shown, the second the member's uuid.
 */
const MENTION = /<<([^|]*)\|route:\/\/user_profile\/([^>]*)>>/g;
const LONGEST_QUOTE = 60;

/**
 * These three characters delimit the markup, so a name must not bring its own: “A|B” is written as
 * “AB”.
 */
export const mention = ({ name, uuid }: Member) =>
  `<<${name.replace(/[<>|]/g, '')}|route://user_profile/${uuid}>>`;

/**
 * A set, so that somebody mentioned twice in a text is told once.
 */
export const mentionedIn = (text: string) =>
  new Set(Array.from(text.matchAll(MENTION), ([, , uuid = '']) => uuid));

const withoutRoutes = (text: string) => text.replace(MENTION, '$1');

/** The first line, which is a longer post's heading. */
function quote(text: string) {
  // Trimmed before it is split, or a text that starts with an empty line would give an empty
  // quote.
  const [line = ''] = withoutRoutes(text).trim().split('\n');
  const words = line.replace(/\s+/g, ' ').trim();
  // The ellipsis counts as well: 61 characters are cut to 59 and “…”, which makes 60.
  return words.length > LONGEST_QUOTE ? `${words.slice(0, LONGEST_QUOTE - 1).trimEnd()}…` : words;
}

/**
 * A notice has no predicate because its own words say everything; `describe` then leaves out the
 * colon and the quotation marks.
 */
const predicates: Record<ActivityKind, string> = {
  postLiked: 'liked your post',
  commentLiked: 'liked your comment',
  commented: 'commented on your post',
  replied: 'replied to your comment',
  mentionedInPost: 'mentioned you in a post',
  mentionedInComment: 'mentioned you in a comment',
  pinned: 'pinned your post to the top',
  postRemoved: 'removed your post',
  commentRemoved: 'removed your comment',
  notice: '',
};

const postOf = ({ postId }: Pick<Activity, 'postId'>, { posts }: Community) =>
  posts.find(({ id }) => id === postId);

/**
 * An activity's own words come first, then the comment, then the post's heading and its text.
 * Empty texts are passed over, and when the post is gone the quote is empty.
 */
function findText({ postId, commentId, words }: Activity, community: Community) {
  const post = postOf({ postId }, community);
  const comments = post?.comments.flatMap((comment) => [comment, ...comment.replies]) ?? [];
  const comment = comments.find(({ id }) => id === commentId);
  return quote(words || comment?.text || post?.heading || post?.text || '');
}

function describe(activity: Activity, community: Community) {
  // The last actor is the latest, an order that `tell` keeps. With Anna and then Ines as actors,
  // the sentence begins with Ines “and 1 other”.
  const latest = community.members[activity.actors.at(-1) ?? ''];
  const others = activity.actors.length - 1;
  const crowd = others > 0 ? ` and ${others} ${others === 1 ? 'other' : 'others'}` : '';
  const told = findText(activity, community);
  const predicate = predicates[activity.kind];
  const rest = predicate && told ? `${predicate}: “${told}”` : predicate || told;
  return `${latest ? mention(latest) : 'Somebody'}${crowd} ${rest}`;
}

const addressOf = ({ cta, postId, commentId }: Activity) =>
  cta ?? `route://post_detail?post_id=${postId}${commentId ? `&comment_id=${commentId}` : ''}`;

/**
 * For something done to a post itself `commentId` is undefined on both sides, which counts as
 * equal.
 */
const isAbout = ({ uuid, ...activity }: Activity, receiver: string, happening: Happening) =>
  uuid === receiver &&
  activity.kind === happening.kind &&
  activity.postId === happening.postId &&
  activity.commentId === happening.commentId;

const isLike = ({ kind }: Happening) => kind === 'postLiked' || kind === 'commentLiked';

/**
 * Notes it for the member, and sends it to the devices on which they want to be told. Nobody is told what they did
 * themselves, and unread likes of one thing are told together.
 */
export function tell(receiver: string, happening: Happening, { state: { community }, now, push }: Context) {
  const { by, ...about } = happening;
  if (receiver === by.uuid) return;
  // Only an unread like is added to. Once the member has read it, the next like starts an activity
  // of its own.
  const known = community.activities.find(
    (activity) => isLike(happening) && !activity.isRead && isAbout(activity, receiver, happening),
  );
  // The new record replaces the known one under a new id. Whoever acts is first taken out of the
  // actors and then put last, so nobody counts twice; `createdAt` stays that of the first like.
  const activity: Activity = {
    id: String(++community.lastId),
    uuid: receiver,
    ...about,
    actors: [...(known?.actors ?? []).filter((uuid) => uuid !== by.uuid), by.uuid],
    isRead: false,
    createdAt: known?.createdAt ?? now(),
    updatedAt: now(),
  };
  community.activities = [activity, ...community.activities.filter((other) => other !== known)];

  const tokens = community.devices.filter(({ uuid }) => uuid === receiver).map(({ token }) => token);
  // One message is enough for a crowd.
  if (known || tokens.length === 0) return;
  // Notifications get the sentence as plain text, with the mention markup reduced to the name.
  const data = {
    sender: 'corvex',
    title: by.name,
    sub_title: withoutRoutes(describe(activity, community)),
    route: addressOf(activity),
  };
  push({ messageId: `activity-${activity.id}`, data }, tokens);
}

/** Takes a like back, as long as it wasn't read of. */
export function untell(receiver: string, happening: Happening, { state }: Context) {
  const { community } = state;
  const activity = community.activities.find((one) => !one.isRead && isAbout(one, receiver, happening));
  if (!activity) return;
  // The activity stays while others are left in it, and goes with its last actor, so that no
  // sentence is about nobody.
  activity.actors = activity.actors.filter((uuid) => uuid !== happening.by.uuid);
  if (activity.actors.length === 0)
    community.activities = community.activities.filter((other) => other !== activity);
}

export function tellMentioned(
  { text, uuid }: { text: string; uuid: string },
  place: Pick<Happening, 'postId' | 'commentId'>,
  context: Context,
) {
  const by = context.state.community.members[uuid];
  if (!by) return;
  const kind = place.commentId ? 'mentionedInComment' : 'mentionedInPost';
  // Those who mention themselves need no check here, since `tell` returns at once for them.
  for (const mentioned of mentionedIn(text)) tell(mentioned, { kind, by, ...place }, context);
}

function toActivity(activity: Activity, { state: { community }, origin }: Context) {
  const { id, uuid, kind, actors, postId, commentId, isRead, createdAt, updatedAt } = activity;
  const attachments = commentId ? undefined : postOf(activity, community)?.attachments;
  return {
    id,
    uuid,
    is_read: isRead,
    action: kind,
    action_by: actors,
    activity_text: describe(activity, community),
    cta: addressOf(activity),
    activity_entity_data: {
      id: commentId ?? postId,
      post_id: postId,
      attachments: attachments?.map((attachment) => ({
        ...attachment,
        attachment_meta: giveAddresses(attachment.attachment_meta, origin),
      })),
    },
    created_at: createdAt,
    updated_at: updatedAt,
  };
}

const toldTo = ({ uuid }: Member, { activities }: Community) =>
  activities.filter((activity) => activity.uuid === uuid);

export const routes: Routes = {
  'GET /feed/user/activity': forMember((member, { query }, context) => {
    // The page is cut first, so that `users` holds the actors of these activities and not of the
    // whole list.
    const activities = pageOf(toldTo(member, context.state.community), query);
    return give({
      activities: activities.map((activity) => toActivity(activity, context)),
      users: usersOf(
        activities.flatMap(({ actors }) => actors),
        context,
      ),
    });
  }),

  'GET /feed/user/activity/unread_count': forMember((member, _, { state }) =>
    give({ count: toldTo(member, state.community).filter(({ isRead }) => !isRead).length }),
  ),

  'POST /feed/user/activity/:id/mark_read': forMember((member, { params }, { state }) => {
    // Looked up among the member's own activities, so another member's id gets the same 404 as an
    // unknown one.
    const activity = toldTo(member, state.community).find(({ id }) => id === params.id);
    if (!activity) return refuse(404, 'There is no such activity');
    activity.isRead = true;
    return give({});
  }),
};
