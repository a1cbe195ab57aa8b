import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import type { fetchGenres, fetchMoods } from '@/catalogue/moodsAndGenres/actions';
import { usePolling } from '@/common/usePolling';
import { useRequestStatus } from '@/core/store/useRequestStatus';

const RETRY_PAUSE = 10_000;

/** Asks for the names that an open picker lacks: once, and again only a while after a failure. */
export function useNameList(
  { request }: typeof fetchGenres | typeof fetchMoods,
  id: string,
  isMissing: boolean,
) {
  const dispatch = useDispatch();
  const ask = useCallback(() => void dispatch(request()), [dispatch, request]);
  usePolling(ask, { interval: RETRY_PAUSE, shouldRunPolling: isMissing, runOnInit: true });

  const { isLoading: isFetching, isError: hasFailed } = useRequestStatus(request, id);
  return { ask, isFetching, hasFailed };
}
