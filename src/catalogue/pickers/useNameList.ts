import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { usePolling } from '@/common/usePolling';
import type { fetchGenres, fetchMoods } from '@/core/store/appActions';
import { selectIsError, selectIsLoading } from '@/core/store/appSelectors';

type State = Parameters<typeof selectIsLoading>[0];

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

  return {
    ask,
    isFetching: useSelector((state: State) => selectIsLoading(state, request.type, id)),
    hasFailed: useSelector((state: State) => selectIsError(state, request.type, id)),
  };
}
