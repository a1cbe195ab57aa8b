/*
 * Lists the community's topics by search text, each with its number of posts counted anew from the
 * stored posts.
 */
import { fold } from '../catalogue/search.ts';
import type { Routes } from '../types.ts';
import { forMember, give, pageOf } from './answers.ts';
import type { Community, Topic } from './records.ts';

export function toTopic({ id, name, isEnabled }: Topic, { posts }: Community) {
  return {
    id,
    name,
    is_enabled: isEnabled,
    is_searchable: true,
    level: 0,
    number_of_posts: posts.filter(({ topicIds }) => topicIds.includes(id)).length,
    parent_id: null,
    parent_name: null,
    all_parent_ids: [],
    priority: 0,
    total_child_count: 0,
    widget_id: '',
  };
}

export const routes: Routes = {
  'GET /feed/topic': forMember((_, { query }, { state: { community } }) => {
    // Both sides are folded before they are compared. Without a search the text is empty, which
    // every name includes, so all topics pass.
    const wanted = fold(query.get('search') ?? '').trim();
    // Only is_enabled=true hides disabled topics; any other value, or none, lists both sorts.
    const found = community.topics.filter(
      ({ name, isEnabled }) =>
        fold(name).includes(wanted) && (isEnabled || query.get('is_enabled') !== 'true'),
    );
    return give({ topics: pageOf(found, query).map((topic) => toTopic(topic, community)) });
  }),
};
