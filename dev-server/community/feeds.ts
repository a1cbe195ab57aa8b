/*
 * Answers three requests for lists of posts: the whole feed, a feed ranked for one member, and a
 * search. Each handler starts from the posts the member may see, filters or orders them, cuts a
 * page with `pageOf` and hands it to `toFeed`. The personalised feed also keeps state between
 * requests, a list of post ids per member in `community.rankings`.
 */
import { fold } from '../catalogue/search.ts';
import type { Routes } from '../types.ts';
import { forMember, give, idsOf, pageOf, refuse } from './answers.ts';
import { isVisibleTo } from './posts.ts';
import type { Community, Member, Post } from './records.ts';
import { toFeed } from './toPost.ts';

const pinnedFirst = (posts: Post[]) => [
  ...posts.filter(({ isPinned }) => isPinned),
  ...posts.filter(({ isPinned }) => !isPinned),
];

const visibleTo = (member: Member, { posts }: Community) => posts.filter((post) => isVisibleTo(post, member));

/** A mention's name counts as words, its route doesn't. */
const plain = (text: string) => fold(text.replace(/<<([^|]*)\|route:\/\/[^>]*>>/g, '$1'));

export const routes: Routes = {
  'GET /feed/universal': forMember((member, { query }, context) => {
    // An empty list of topics filters nothing out; otherwise one shared topic is enough.
    const wanted = idsOf(JSON.parse(query.get('topic_ids') ?? '[]'));
    const posts = visibleTo(member, context.state.community).filter(
      ({ topicIds }) => wanted.length === 0 || topicIds.some((id) => wanted.includes(id)),
    );
    return give(toFeed(pageOf(pinnedFirst(posts), query), member, context));
  }),

  /** What the member hasn't seen comes first, in an order that holds until it is asked for anew. */
  'GET /feed/personalised': forMember((member, { query }, context) => {
    const { community } = context.state;
    const posts = visibleTo(member, community);
    if (query.get('should_recompute') === 'true' || !community.rankings[member.uuid]) {
      const isSeen = ({ seenBy }: Post) => seenBy.includes(member.uuid);
      // Two filters keep the stored order within each half. Saving ids means that posts marked as
      // seen between two pages don't move.
      const ranked = [...posts.filter((post) => !isSeen(post)), ...posts.filter(isSeen)];
      community.rankings[member.uuid] = ranked.map(({ id }) => id);
    }
    const ranking = community.rankings[member.uuid] ?? [];
    // A ranked post that has since been deleted, or hidden from this member, isn't found, and the
    // empty array makes `flatMap` drop it.
    const ranked = ranking.flatMap((id) => posts.find((post) => post.id === id) ?? []);
    return give(toFeed(pageOf(ranked, query), member, context));
  }),

  'GET /search/post': forMember((member, { query }, context) => {
    const field = query.get('search_type');
    const wanted = fold(query.get('search') ?? '').trim();
    // This also narrows `field` to the two keys that `post[field]` may read below.
    if ((field !== 'text' && field !== 'heading') || !wanted)
      return refuse(400, 'search and search_type are required');
    const found = visibleTo(member, context.state.community).filter((post) =>
      plain(post[field]).includes(wanted),
    );
    const { topics, ...answer } = toFeed(pageOf(found, query), member, context);
    return give(answer);
  }),
};
