import { useAppSelector } from '../../store/ContextProvider';
import type { CXStoreState } from '../../store/state';

/** What the viewer may choose in place of topics. */
export const ALL_TOPICS = '0';
const NONE: string[] = [];

/** The chosen topics by their ids; none for all of them. */
export function selectTopicFilter({ feed: { selectedTopicsForUniversalFeedScreen: topics } }: CXStoreState) {
  return topics.length && topics[0] !== ALL_TOPICS ? topics : NONE;
}

export const useTopicFilter = () => useAppSelector(selectTopicFilter);
