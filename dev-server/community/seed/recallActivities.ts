/*
 * Works out which activities the seeded posts would have caused: it walks through posts, comments
 * and replies, turns likes, answers and mentions into entries for the member concerned, and adds
 * the notices for anna. Everything passes through add, which decides whether there is anything to
 * tell. Ids are taken during this walk, before the sorting, so their order is not that of time.
 */
import { mentionedIn } from '../activities.ts';
import type { Activity, Comment, Community, Like, Post } from '../records.ts';
import { type MemberName, uuidOf } from './members.ts';

const HOUR = 60 * 60 * 1000;
const READ_AFTER = 3 * HOUR;
/** Two full pages, and one more. */
const TOLD_TO_ANNA = 41;

/** What only a manager is told, one for each other place to which a press can lead; the last leads nowhere. */
const notices: { hoursAgo: number; by: MemberName; words: string; cta: string }[] = [
  { hoursAgo: 1, by: 'ines', words: 'waits for your review. Write it now', cta: 'route://create_post' },
  {
    hoursAgo: 10,
    by: 'samuel',
    words: 'invited five friends. See what is new',
    cta: 'route://feed?type=universal',
  },
  { hoursAgo: 27, by: 'tomasz', words: 'closed a poll', cta: 'route://poll_result?poll-id=1' },
];

type About = Pick<Activity, 'kind' | 'postId' | 'commentId' | 'words' | 'cta'>;

/** Who was told what, from all that is written and liked; the newest first. */
export function recallActivities({ posts }: Community, now: number, nextId: () => string): Activity[] {
  const activities: Activity[] = [];
  const add = (about: About, uuid: string, actors: string[], at: number) => {
    // Nobody is told of their own doings. Whoever answers their own post leaves no actors here,
    // and so no activity.
    const others = actors.filter((actor) => actor !== uuid);
    // With three hours as the limit, something from two hours ago is unread and something from
    // four hours ago is read.
    const isRead = at < now - READ_AFTER;
    if (others.length > 0)
      activities.push({ ...about, id: nextId(), uuid, actors: others, isRead, createdAt: at, updatedAt: at });
  };
  // Relies on likes standing with the newest first: the first one dates the activity, and the
  // reversal puts the earliest liker first. Without likes the time is 0, but add then drops the
  // entry for want of actors.
  const addLikes = (about: About, uuid: string, likes: Like[]) => {
    const actors = likes.map((like) => like.uuid).reverse();
    add(about, uuid, actors, likes[0]?.createdAt ?? 0);
  };
  const addComment = (
    comment: Comment,
    kind: 'commented' | 'replied',
    uuid: string,
    { id: postId }: Post,
  ) => {
    const place = { postId, commentId: comment.id };
    add({ kind, ...place }, uuid, [comment.uuid], comment.createdAt);
    for (const mentioned of mentionedIn(comment.text))
      add({ kind: 'mentionedInComment', ...place }, mentioned, [comment.uuid], comment.createdAt);
    addLikes({ kind: 'commentLiked', ...place }, comment.uuid, comment.likes);
  };

  for (const post of posts) {
    addLikes({ kind: 'postLiked', postId: post.id }, post.uuid, post.likes);
    for (const mentioned of mentionedIn(post.text))
      add({ kind: 'mentionedInPost', postId: post.id }, mentioned, [post.uuid], post.createdAt);
    for (const comment of post.comments) {
      addComment(comment, 'commented', post.uuid, post);
      for (const reply of comment.replies) addComment(reply, 'replied', comment.uuid, post);
    }
  }
  for (const { hoursAgo, by, words, cta } of notices)
    add({ kind: 'notice', words, cta }, uuidOf('anna'), [uuidOf(by)], now - hoursAgo * HOUR);

  activities.sort((a, b) => b.updatedAt - a.updatedAt);
  let toldToAnna = 0;
  // Needs the sorted list. The counter rises only at entries for anna, so her newest 41 stay and
  // her older ones go, while those of other members all stay.
  return activities.filter(({ uuid }) => uuid !== uuidOf('anna') || ++toldToAnna <= TOLD_TO_ANNA);
}
