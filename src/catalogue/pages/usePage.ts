import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useEffectEvent } from '@/common/useEffectEvent';
import { useRepeat } from '@/common/useRepeat';
import { selectRequestStatus } from '@/core/store/appSelectors';
import { RequestStatuses } from '@/core/store/asyncAction';
import { useDeepEqualitySelector } from '@/core/store/useDeepEqualitySelector';
import { selectIsViewerKnown, selectViewer } from '@/core/user/viewer';
import { useAppStateChange } from '@/ui/common/useAppStateChange';
import { fetchPage } from './actions';
import { selectIsPageOutdated, selectPage } from './selectors';
import { PAGINATION_PAGE_LIMIT } from './service';

/**
 * A catalogue page, a slice of rows at a time. While the page is in front it asks for what it lacks: the first slice
 * for each viewer, after each reset and once it is outdated; a slice that failed when the viewer comes back to it.
 */
export function usePage(pageId: string) {
  const dispatch = useDispatch();
  const page = useDeepEqualitySelector(selectPage(pageId));
  const status = useSelector((state: Parameters<typeof selectRequestStatus>[0]) =>
    selectRequestStatus(state, fetchPage.request.type, pageId),
  );
  const isViewerKnown = useSelector(selectIsViewerKnown);
  const viewer = useSelector(selectViewer);
  const isFocused = useIsFocused();
  const [pageNumber, setPageNumber] = useState(0);
  const isPending = status === RequestStatuses.PENDING;
  const isOutdated = useSelector(selectIsPageOutdated(pageId));
  // Loaded anew, or opened again, a held page stays.
  const isRenewed = isOutdated || (!!page && pageNumber === 0);
  const pageError = status === RequestStatuses.REJECTED && !isRenewed;

  const request = useCallback(
    (number: number) => {
      setPageNumber(number);
      dispatch(fetchPage.request({ pageUuid: pageId, skip: number * PAGINATION_PAGE_LIMIT }));
    },
    [pageId, dispatch],
  );

  const openedFor = useRef('');
  useEffect(() => {
    const opened = `${pageId} ${viewer}`;
    const isSettled = openedFor.current === opened && (page || pageError);
    if (!pageId || !isViewerKnown || !isFocused || isPending || isSettled) return;
    openedFor.current = opened;
    request(0);
  }, [pageId, viewer, isViewerKnown, isFocused, isPending, page, pageError, request]);

  useRepeat(() => {
    // All rows at once, or the viewer would lose their place.
    const limit = (pageNumber + 1) * PAGINATION_PAGE_LIMIT;
    if (!isPending) dispatch(fetchPage.request({ pageUuid: pageId, limit }));
  }, isFocused && isOutdated);

  const rowCount = page?.components.data.length ?? 0;
  const lastRowCount = useRef(rowCount);
  useEffect(() => {
    // Opened a second time on top of this screen, the page has begun anew.
    if (rowCount < lastRowCount.current) setPageNumber(0);
    lastRowCount.current = rowCount;
  }, [rowCount]);

  const retry = () => {
    if (pageError && isFocused) request(pageNumber);
  };
  const retryInFront = useEffectEvent(retry);
  useEffect(() => {
    if (isFocused) retryInFront();
  }, [isFocused]);
  useAppStateChange({ onForeground: retry });

  const count = page?.components.count ?? 0;
  // Opened again, the page may hold more slices than were asked for here.
  const nextNumber = Math.max(pageNumber + 1, Math.floor(rowCount / PAGINATION_PAGE_LIMIT));
  const hasNextSlice = rowCount < count && nextNumber * PAGINATION_PAGE_LIMIT < count;

  // Wanted while the page was loaded anew, which brings no more rows to scroll to.
  const isMoreWanted = useRef(false);
  const loadNextSlice = () => {
    isMoreWanted.current = isOutdated;
    if (hasNextSlice && !isPending && !pageError) request(nextNumber);
  };
  const goOn = useEffectEvent(() => {
    if (isMoreWanted.current) loadNextSlice();
  });
  const isLoadedAnew = !isOutdated && !isPending;
  useEffect(() => {
    if (isLoadedAnew) goOn();
  }, [isLoadedAnew]);

  return {
    page,
    pageError,
    /** Whether rows are still to come at the end. */
    isIncomplete: hasNextSlice || (isPending && pageNumber > 0 && !isOutdated),
    loadNextSlice,
    retry,
  };
}
