/*
 * Loads topics by page for the text typed and turns them into rows. Topics themselves go into the
 * shared store; this hook keeps only the ids of its search, in the order served. Without a search
 * the rows are all topics the store holds, whichever request brought them.
 */
import { useCallback, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useDebounce } from '@/common/useDebounce';
import { useNewestRun } from '@/common/useNewestRun';
import { selectIsOnline } from '@/core/settings/selectors';
import { hasFailed } from '../../client/CXFeedResponse';
import { useAppSelector, useFeedStore } from '../../store/ContextProvider';

const PAGE_SIZE = 20;
const TYPING_PAUSE = 500;

interface Found {
  search: string;
  ids: string[];
  page: number;
  isComplete: boolean;
}

/**
 * The topics of a search, or all that are known, a page at a time. Those chosen when the screen was opened stand
 * first.
 */
export function useTopicList(typed: string, isOnlyEnabled: boolean, chosenBefore: string[]) {
  const { client, dispatch } = useFeedStore();
  const isOnline = useSelector(selectIsOnline);
  const held = useAppSelector(({ feed }) => feed.topics);
  const search = useDebounce(typed.trim(), TYPING_PAUSE);
  const [found, setFound] = useState<Found>();
  const [isLoading, setIsLoading] = useState(false);
  const [hasBroken, setHasBroken] = useState(false);
  const beginRun = useNewestRun();

  const load = useCallback(
    async (page: number) => {
      const run = beginRun();
      setIsLoading(true);
      setHasBroken(false);
      const request = { search, searchType: 'name', page, pageSize: PAGE_SIZE };
      const answer = await client.getTopics({ ...request, ...(isOnlyEnabled && { isEnabled: true }) });
      // A newer run has begun and owns the flags and the list; a late answer must not touch them.
      if (run.aborted) return;
      setIsLoading(false);
      if (hasFailed(answer)) {
        setHasBroken(true);
        return;
      }
      const { topics = [] } = answer.data;
      dispatch({ type: 'SET_TOPICS', body: { topics } });
      // Page 1 replaces the ids, later pages add to them. A short page is the last: 45 topics come
      // as 20, 20 and 5.
      setFound((before) => ({
        search,
        ids: [...(page > 1 ? (before?.ids ?? []) : []), ...topics.map(({ id }) => id)],
        page,
        isComplete: topics.length < PAGE_SIZE,
      }));
    },
    [search, isOnlyEnabled, client, dispatch, beginRun],
  );

  useEffect(() => {
    if (isOnline) load(1);
  }, [load, isOnline]);

  // Chosen ids go first, and the `Set` keeps the first of duplicates. Ids the store does not hold
  // are dropped.
  const ids = found?.search ? found.ids : [...chosenBefore, ...Object.keys(held)];
  const topics = [...new Set(ids)].flatMap((id) => held[id] ?? []);
  const isAnswered = found?.search === search;
  return {
    topics: isOnlyEnabled ? topics.filter(({ isEnabled }) => isEnabled) : topics,
    /** There is no list yet; without a connection none for this search either. */
    isMissing: isOnline ? !found : !isAnswered,
    /** A search without a result. */
    isEmpty: isAnswered && !!search && !found.ids.length,
    isLoading,
    hasBroken,
    // Continues after the last page that arrived, or starts over if this search has no answer yet.
    retry: () => load(isAnswered ? found.page + 1 : 1),
    loadMore() {
      if (isAnswered && !found.isComplete && !isLoading && !hasBroken) load(found.page + 1);
    },
  };
}
