import { useCallback, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { type SearchBody, searchContent } from '@/catalogue/search/searchContent';
import type { Asset } from '@/common/asset';
import { uniqueAssets } from '@/common/asset';
import { SEARCH_PAGE_SIZE } from '@/common/constants';
import { useNewestRun } from '@/common/useNewestRun';
import { captureError, Severity } from '@/core/errors/captureError';
import { selectAgedAt } from '@/core/user/selectors';
import { selectIsViewerKnown, selectViewer } from '@/core/user/viewer';

interface Results {
  /** Another one for each first page. */
  listId: number;
  assets: Asset[];
  /** Whom and what they answer; nothing before the first answer. */
  viewer?: string;
  params?: SearchBody;
  agedAt?: number;
  nextPage: number;
  isComplete: boolean;
}

const NO_RESULTS: Results = { listId: 0, assets: [], nextPage: 0, isComplete: true };

/**
 * What a search finds, a page at a time. A new `params` object is a new search, even with the same content; so is the
 * same one once its results have grown old.
 */
export function useFetchSearchAssets(params: SearchBody | undefined) {
  const isViewerKnown = useSelector(selectIsViewerKnown);
  const viewer = useSelector(selectViewer);
  const agedAt = useSelector(selectAgedAt);
  const [found, setFound] = useState(NO_RESULTS);
  const [isGettingResults, setIsGettingResults] = useState(false);
  const [isError, setIsError] = useState(false);
  const beginRun = useNewestRun();

  const fetchSearchAssets = useCallback(
    async (page: number) => {
      const signal = beginRun();
      setIsGettingResults(true);
      setIsError(false);
      const offset = page * SEARCH_PAGE_SIZE;
      try {
        const answer = await searchContent({ limit: SEARCH_PAGE_SIZE, offset, ...params }, signal);
        if (signal.aborted) return;
        const { hits = [], total = 0 } = answer;
        setFound((before) => ({
          listId: before.listId + (page === 0 ? 1 : 0),
          assets: page === 0 ? hits : uniqueAssets([...before.assets, ...hits]),
          viewer,
          params,
          agedAt,
          nextPage: page + 1,
          isComplete: hits.length === 0 || offset + SEARCH_PAGE_SIZE >= total,
        }));
      } catch (error) {
        if (signal.aborted) return;
        setIsError(true);
        captureError(error, 'SearchView/fetchSearchAssets', Severity.Error);
      }
      setIsGettingResults(false);
    },
    [params, viewer, agedAt, beginRun],
  );

  useEffect(() => {
    if (params && isViewerKnown) fetchSearchAssets(0);
  }, [params, isViewerKnown, fetchSearchAssets]);

  // What another viewer was shown may not suit this one.
  const results = found.viewer === viewer ? found : NO_RESULTS;
  const isAnswered = results.params === params && results.agedAt === agedAt;
  const shouldLoadMore = isAnswered && !results.isComplete && !isGettingResults;
  return {
    assets: results.assets,
    listId: results.listId,
    /** What the assets answer: until a new search is answered still the one before, also when it fails. */
    answeredParams: results.params,
    isAnswered,
    isGettingFirstPage: !!params && !isAnswered && !isError,
    isGettingNextPage: isAnswered && isGettingResults,
    isError,
    loadMore() {
      if (shouldLoadMore) fetchSearchAssets(results.nextPage);
    },
    retry: () => fetchSearchAssets(isAnswered ? results.nextPage : 0),
  };
}

export type SearchAssets = ReturnType<typeof useFetchSearchAssets>;
