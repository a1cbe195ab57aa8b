import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { type SearchBody, searchContent } from '@/catalogue/search/searchContent';
import type { Asset } from '@/common/asset';
import { uniqueAssets } from '@/common/asset';
import { SEARCH_PAGE_SIZE } from '@/common/constants';
import { useEffectEvent } from '@/common/useEffectEvent';
import { useNewestRun } from '@/common/useNewestRun';
import { captureError, Severity } from '@/core/errors/captureError';
import { selectAgedAt } from '@/core/user/selectors';
import { selectIsViewerKnown, selectViewer } from '@/core/user/viewer';

interface Results {
  /** Another one for each search. */
  listId: number;
  assets: Asset[];
  /** Whom and what they answer; nothing before the first answer. */
  viewer?: string;
  params?: SearchBody;
  nextPage: number;
  isComplete: boolean;
}

const NO_RESULTS: Results = { listId: 0, assets: [], nextPage: 0, isComplete: true };

/**
 * What a search finds, a page at a time. A new `params` object is a new search, even with the same content. Results
 * that have grown old are replaced where they stand.
 */
export function useFetchSearchAssets(params: SearchBody | undefined) {
  const isViewerKnown = useSelector(selectIsViewerKnown);
  const viewer = useSelector(selectViewer);
  const agedAt = useSelector(selectAgedAt);
  const [found, setFound] = useState(NO_RESULTS);
  const [isGettingResults, setIsGettingResults] = useState(false);
  const [isError, setIsError] = useState(false);
  const beginRun = useNewestRun();

  async function fetchSearchAssets(page: number, pageCount = 1) {
    const signal = beginRun();
    setIsGettingResults(true);
    setIsError(false);
    const offset = page * SEARCH_PAGE_SIZE;
    const limit = pageCount * SEARCH_PAGE_SIZE;
    try {
      const answer = await searchContent({ limit, offset, ...params }, signal);
      if (signal.aborted) return;
      const { hits = [], total = 0 } = answer;
      setFound((before) => ({
        listId: before.listId + (before.viewer === viewer && before.params === params ? 0 : 1),
        assets: page === 0 ? hits : uniqueAssets([...before.assets, ...hits]),
        viewer,
        params,
        nextPage: page + pageCount,
        isComplete: hits.length === 0 || offset + limit >= total,
      }));
    } catch (error) {
      if (signal.aborted) return;
      setIsError(true);
      captureError(error, 'SearchView/fetchSearchAssets', Severity.Error);
    }
    setIsGettingResults(false);
  }

  // What another viewer was shown may not suit this one.
  const results = found.viewer === viewer ? found : NO_RESULTS;
  const isAnswered = results.params === params;
  const shouldLoadMore = isAnswered && !results.isComplete && !isGettingResults;

  // All pages at once, or the viewer would lose their place; the next one too, which they may have reached meanwhile.
  const begin = useEffectEvent(() => fetchSearchAssets(0, isAnswered ? results.nextPage + 1 : 1));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another viewer searches anew, and results grow old
  useEffect(() => {
    if (params && isViewerKnown) begin();
  }, [params, isViewerKnown, viewer, agedAt]);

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
