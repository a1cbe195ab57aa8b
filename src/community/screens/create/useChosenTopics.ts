import { useEffect, useState } from 'react';
import { hasFailed } from '../../client/CXFeedResponse';
import type { CXTopic } from '../../client/served';
import { useAppSelector, useFeedStore } from '../../store/ContextProvider';

export interface ChosenTopics {
  /** The community has topics. */
  showTopics: boolean;
  /** The post's own; the name is empty while nothing is known of one. */
  mappedTopics: CXTopic[];
  /** Those of them that the community has switched off since. */
  disbaledTopicsGlobal: CXTopic[];
}

/** The topics of a post that is being written. The store holds them while the viewer is choosing. */
export function useChosenTopics(): ChosenTopics {
  const { client, dispatch } = useFeedStore();
  const topics = useAppSelector(({ feed }) => feed.topics);
  const held = useAppSelector(({ createPost }) => createPost.selectedTopics);
  const chosen = useAppSelector(({ feed }) => feed.selectedTopicsForCreatePostScreen);
  const [showTopics, setShowTopics] = useState(() => Object.keys(topics).length > 0);

  useEffect(() => {
    if (showTopics) return;
    client.getTopics({ page: 1, pageSize: 10, searchType: 'name' }).then((answer) => {
      if (hasFailed(answer) || !answer.data.topics?.length) return;
      dispatch({ type: 'SET_TOPICS', body: { topics: answer.data.topics } });
      setShowTopics(true);
    });
  }, [showTopics, client, dispatch]);

  const mappedTopics = [...new Set([...held, ...chosen])].map((id) => topics[id] ?? { id, name: '' });
  return {
    showTopics,
    mappedTopics,
    disbaledTopicsGlobal: mappedTopics.filter(({ isEnabled }) => isEnabled === false),
  };
}
