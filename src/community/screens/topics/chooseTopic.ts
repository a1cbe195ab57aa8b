import { ALL_TOPICS } from '../feed/topicFilter';

/** "All topics" stands alone; any other topic takes its place. */
export function chooseTopic(chosen: string[], id: string): string[] {
  if (id === ALL_TOPICS) return [ALL_TOPICS];
  const others = chosen.filter((topic) => topic !== id && topic !== ALL_TOPICS);
  return chosen.includes(id) ? others : [...others, id];
}
