/*
 * Loads the tags of one type through the store and keeps them in local state, on mount, on a
 * change of type and at each call of load.
 */
import { useCallback, useEffect, useState } from 'react';
import { hasFailed } from '../../client/CXFeedResponse';
import type { ReportTag } from '../../client/served';
import { getReportTags } from '../../store/actions';
import { useAppDispatch } from '../../store/ContextProvider';

/** The service's reasons of one kind: never those that another card asked for. */
export function useReasons(type: number) {
  const dispatch = useAppDispatch();
  const [reasons, setReasons] = useState<ReportTag[]>([]);
  const [isMissing, setIsMissing] = useState(false);

  const load = useCallback(async () => {
    setIsMissing(false);
    const answer = await dispatch(getReportTags({ type }));
    const tags = (!hasFailed(answer) && answer.reportTags) || [];
    setReasons(tags);
    // A failed answer and an empty list both count as missing, so either one leads to a retry.
    setIsMissing(!tags.length);
  }, [dispatch, type]);
  useEffect(() => {
    load();
  }, [load]);

  return { reasons, isMissing, load };
}
