/*
 * Builds the state with which the community starts, reckoning its times from the given now. The
 * members and topics come first, then the posts with their polls, likes and comments, and last the
 * activities that follow from them. The inner functions share the community and its lastId: nextId
 * raises it and likes reads it to choose who comes first, so the order of the calls decides both
 * ids and likers.
 */
import { mention } from '../activities.ts';
import { POLL } from '../polls.ts';
import type { Comment, Community, Like, Poll, Post } from '../records.ts';
import type { SeededPoll } from './attachments.ts';
import { earlier } from './earlier.ts';
import { type MemberName, memberNames, seedMembers, uuidOf } from './members.ts';
import { recallActivities } from './recallActivities.ts';
import type { SeededComment, SeededPost } from './seedPost.ts';
import { thisWeek } from './thisWeek.ts';
import { seedTopics, topicId } from './topics.ts';

const MINUTE = 60 * 1000;
const HOUR = 60 * MINUTE;
const FIRST_ID = 1000;

/** Everybody else in turn, another one first each time. */
const others = (author: MemberName, turn: number) => {
  // Steps of 5 through 28 members reach every start before one repeats. Turn 1003 gives 5015 % 28
  // = 3, so samuel comes first.
  const start = (turn * 5) % memberNames.length;
  return [...memberNames.slice(start), ...memberNames.slice(0, start)].filter((name) => name !== author);
};

/**
 * Turns counts of votes into members who cast them. With votes [2, 1] and number 2, the picks are
 * o1, o1, o2 and two voters are enough: the first gets o1 and o2, the second o1.
 */
function seedPoll({ options, votes, without = [], endsIn, ...poll }: SeededPoll, id: string, author: string) {
  const ids = options.map((_, index) => `${id}o${index + 1}`);
  const picks = votes.flatMap((count, index) => Array<string>(count).fill(ids[index] ?? ''));
  // Dealt out like cards, nobody gets an option twice, and everybody as many as the rule allows.
  const people = memberNames.filter((name) => !without.includes(name));
  const voters = people.slice(0, Math.ceil(picks.length / poll.number)).map(uuidOf);
  return {
    id,
    title: poll.title,
    type: poll.type,
    rule: poll.rule,
    number: poll.number,
    isAnonymous: poll.isAnonymous ?? false,
    allowsOptions: poll.allowsOptions ?? false,
    options: options.map((text, index) => ({ id: ids[index] ?? '', text, uuid: author })),
    votes: Object.fromEntries(
      voters.map((uuid, place) => [uuid, picks.filter((_, index) => index % voters.length === place)]),
    ),
  } satisfies Partial<Poll>;
}

/** The community as it is found at the start: its times count back from now. */
export function seedCommunity(now: number): Community {
  const community: Community = {
    // Without a prototype, since members ask for any id, "constructor" too.
    members: Object.assign(Object.create(null), seedMembers()),
    posts: [],
    topics: seedTopics(),
    polls: Object.create(null),
    activities: [],
    reports: [],
    devices: [],
    rankings: {},
    endedSessions: [],
    tokenRounds: { access: 0, refresh: 0 },
    lastId: FIRST_ID,
  };
  const nextId = () => String(++community.lastId);
  // Looks names up in the community being built, so its members must be in place before the first
  // text is written.
  const withMentions = (text: string) =>
    text.replace(/\{(\w+)\}/g, (_, name) => {
      const member = community.members[uuidOf(name as MemberName)];
      return member ? mention(member) : name;
    });

  function likes(count: number, author: MemberName, since: number): Like[] {
    // One part more than there are likes keeps them off both ends. Three likes on something four
    // hours old fall one, two and three hours ago, the newest first. A count above the number of
    // other members gives just one like from each of them.
    const step = (now - since) / (count + 1);
    return others(author, community.lastId)
      .slice(0, count)
      .map((name, index) => ({ uuid: uuidOf(name), createdAt: Math.round(now - step * (index + 1)) }));
  }

  /** Spread over the first day after what they answer. */
  function comments(list: SeededComment[], since: number): Comment[] {
    // Three comments on a post two days old come 6, 12 and 18 hours after it. For a post younger
    // than a day the time up to now is divided instead, so none lies in the future.
    const step = Math.min(now - since, 24 * HOUR) / (list.length + 1);
    const written = list.map(([by, text, liked = 0, replies = []], index): Comment => {
      const createdAt = Math.round(since + step * (index + 1));
      return {
        id: nextId(),
        uuid: uuidOf(by),
        text: withMentions(text),
        createdAt,
        updatedAt: createdAt,
        likes: likes(liked, by, createdAt),
        replies: comments(replies, createdAt),
      };
    });
    // Written in the order of the conversation, so that later ones get higher ids, then turned
    // round to have the newest first. Replies go the same way.
    return written.reverse();
  }

  function post({ by, ago, text, attachments = [], poll, topics = [], ...rest }: SeededPost): Post {
    const createdAt = Math.round(now - ago * HOUR);
    const id = nextId();
    if (poll) {
      const pollId = nextId();
      const expiresAt = Math.round(now + poll.endsIn * HOUR);
      community.polls[pollId] = { ...seedPoll(poll, pollId, uuidOf(by)), createdAt, expiresAt };
      // The poll takes the place of any attachments given. The post holds only its id; the poll
      // itself is in community.polls.
      attachments = [{ attachment_type: POLL, attachment_meta: { entity_id: pollId } }];
    }
    // The rest has to come first: besides flags such as isPinned it holds the number of likes and
    // the seeded comments, which the finished lists below replace.
    return {
      ...rest,
      id,
      uuid: uuidOf(by),
      heading: '',
      text: withMentions(text),
      attachments,
      topicIds: topics.map(topicId),
      createdAt,
      updatedAt: createdAt,
      likes: likes(rest.likes ?? 0, by, createdAt),
      savedBy: [],
      seenBy: [],
      comments: comments(rest.comments ?? [], createdAt),
    };
  }

  // The oldest first, so that newer ones have higher numbers.
  community.posts = [...thisWeek, ...earlier].reverse().map(post).reverse();
  // Comes after the posts are in place, since it reads them, and goes on with the same counter for
  // its ids.
  community.activities = recallActivities(community, now, nextId);
  return community;
}
