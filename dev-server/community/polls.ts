/*
 * Keeps polls from their creation with a post through voting and added options to the lists of who
 * voted. A poll lives in `community.polls`, and a post's attachment points to it by `entity_id`.
 * Votes are stored per member as lists of option ids, and the counts are worked out anew on each
 * read. `showsResults` guards both the counts in the widget and the names of the voters.
 */
import type { Routes } from '../types.ts';
import { bodyOf, forMember, give, pageOf, refuse, textOf } from './answers.ts';
import type { Attachment, Community, Member, Poll, Post } from './records.ts';
import { usersOf } from './toUser.ts';

export const POLL = 6;

const MOST_OPTIONS = 10;

/**
 * An attachment whose id matches no poll adds nothing, so other kinds of attachment can pass
 * through here too.
 */
export const pollsOf = ({ attachments }: Post, { polls }: Community) =>
  attachments.flatMap(({ attachment_meta }) => polls[String(attachment_meta.entity_id)] ?? []);

export const optionAuthors = ({ options }: Poll) => options.map(({ uuid }) => uuid);

/**
 * The moment of expiry itself already counts as ended.
 */
const hasEnded = ({ expiresAt }: Poll, now: number) => expiresAt <= now;

const votersOf = ({ votes }: Poll, option: string) =>
  Object.keys(votes).filter((uuid) => votes[uuid]?.includes(option));

/** An instant poll shows its results to those who have voted, a deferred one to all when it is over. */
function showsResults(poll: Poll, viewer: Member, now: number) {
  return hasEnded(poll, now) || (poll.type === 'instant' && viewer.uuid in poll.votes);
}

export function toWidget(poll: Poll, viewer: Member, now: number) {
  // Each voter has one key in `votes`, so this counts people, not chosen options.
  const people = Object.keys(poll.votes).length;
  const isOpen = showsResults(poll, viewer, now);
  return {
    id: poll.id,
    created_at: poll.createdAt,
    metadata: {
      title: poll.title,
      expiry_time: poll.expiresAt,
      allow_add_option: poll.allowsOptions,
      is_anonymous: poll.isAnonymous,
      poll_type: poll.type,
      multiple_select_state: poll.rule,
      multiple_select_number: poll.number,
    },
    _cx_meta: {
      options: poll.options.map(({ id, text, uuid }) => {
        // While results are held back, the count and the percentage are both 0. Percentages are
        // shares of the voters: if 2 of 3 chose an option it shows 67, and with several choices
        // allowed the sum can pass 100. Without voters, `people &&` gives 0 instead of dividing by
        // zero.
        const votes = isOpen ? votersOf(poll, id).length : 0;
        return {
          id,
          text,
          uuid,
          is_selected: poll.votes[viewer.uuid]?.includes(id) ?? false,
          vote_count: votes,
          percentage: people && Math.round((votes / people) * 100),
        };
      }),
      to_show_results: isOpen,
      poll_answer_text:
        people === 0 ? 'Be the first to vote' : `${people} ${people === 1 ? 'member' : 'members'} voted`,
    },
  };
}

const isOneOf = <Value extends string>(values: readonly Value[], value: unknown): value is Value =>
  values.includes(value as Value);

/** A poll that comes with a post; nothing when it lacks something. */
export function createPoll(meta: Attachment['attachment_meta'], author: Member, id: string, now: number) {
  const { title, options, expiry_time, poll_type, multiple_select_state, multiple_select_number } = meta;
  const texts = Array.isArray(options) ? options.map(textOf) : [];
  // A poll needs a title that isn't blank, at least two options, none of them empty, and an end in
  // the future. A missing `expiry_time` becomes `NaN`, which fails the comparison.
  const isWhole =
    textOf(title).trim() && texts.length > 1 && texts.every(Boolean) && Number(expiry_time) > now;
  if (!isWhole) return undefined;
  // Only the fields tested above are required: an unknown type falls back to `instant`, an unknown
  // rule to `exactly`, and a missing or zero number to 1. Option ids come from the poll's id, so
  // poll `7` starts with `7o1` and `7o2`.
  const poll: Poll = {
    id,
    title: textOf(title),
    options: texts.map((text, index) => ({ id: `${id}o${index + 1}`, text, uuid: author.uuid })),
    type: isOneOf(['instant', 'deferred'], poll_type) ? poll_type : 'instant',
    rule: isOneOf(['exactly', 'at_max', 'at_least'], multiple_select_state)
      ? multiple_select_state
      : 'exactly',
    number: Number(multiple_select_number) || 1,
    isAnonymous: meta.is_anonymous === true,
    allowsOptions: meta.allow_add_option === true,
    createdAt: now,
    expiresAt: Number(expiry_time),
    votes: {},
  };
  return poll;
}

/**
 * With a number of 2, `exactly` takes two choices, `at_max` one or two, and `at_least` two or
 * more.
 */
const keepsRule = ({ rule, number }: Poll, count: number) =>
  rule === 'exactly' ? count === number : rule === 'at_max' ? count > 0 && count <= number : count >= number;

export const routes: Routes = {
  'PUT /poll/:id/vote': forMember((member, request, { state, now }) => {
    const poll = state.community.polls[request.params.id ?? ''];
    if (!poll) return refuse(404, 'There is no such poll');
    const { votes } = bodyOf(request);
    // The set makes an option that is sent twice count once against the rule. Anything but an
    // array counts as no choice.
    const chosen = Array.isArray(votes) ? [...new Set(votes.map(textOf))] : [];
    if (hasEnded(poll, now())) return refuse(400, 'This poll has ended');
    // A vote in an instant poll is final, because it opens the results to the voter. In a deferred
    // poll a new vote replaces the earlier one until the end.
    if (poll.type === 'instant' && poll.votes[member.uuid]) return refuse(400, 'You have voted already');
    // Checked before storing, so `votes` holds only ids of options that the poll has.
    const isKnown = chosen.every((id) => poll.options.some((option) => option.id === id));
    if (!isKnown || !keepsRule(poll, chosen.length)) return refuse(400, 'These votes don’t fit the poll');
    poll.votes[member.uuid] = chosen;
    return give();
  }),

  'PUT /poll/:id': forMember((member, request, { state, now }) => {
    const poll = state.community.polls[request.params.id ?? ''];
    if (!poll) return refuse(404, 'There is no such poll');
    const text = textOf(bodyOf(request).text);
    const isFull = poll.options.length >= MOST_OPTIONS;
    if (!poll.allowsOptions || isFull || hasEnded(poll, now()))
      return refuse(400, 'This poll takes no options');
    if (!text.trim() || poll.options.some((option) => option.text === text))
      return refuse(400, 'This option is there already');
    // The number goes on from the present length: after `7o1` and `7o2` comes `7o3`. This keeps
    // ids unique only as long as options are never taken out. The option remembers who added it.
    poll.options.push({ id: `${poll.id}o${poll.options.length + 1}`, text, uuid: member.uuid });
    return give({});
  }),

  'GET /poll/:id/vote': forMember((member, { params, query }, context) => {
    const poll = context.state.community.polls[params.id ?? ''];
    if (!poll) return refuse(404, 'There is no such poll');
    // An anonymous poll never names its voters, not even after its end.
    if (poll.isAnonymous || !showsResults(poll, member, context.now()))
      return refuse(403, 'These votes are secret');
    const wanted = (query.get('votes') ?? '').split(',').filter(Boolean);
    // The page is cut for each option separately, so one request can return a full page of voters
    // for every option asked for.
    const votes = wanted.map((id) => ({ id, users: pageOf(votersOf(poll, id), query) }));
    return give({
      votes,
      users: usersOf(
        votes.flatMap(({ users }) => users),
        context,
      ),
    });
  }),
};
