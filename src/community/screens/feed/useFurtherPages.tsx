import { type Dispatch, type SetStateAction, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { useEffectEvent } from '@/common/useEffectEvent';
import { wait } from '@/common/wait';
import { selectIsOnline } from '@/core/settings/selectors';
import { useRetryOnline } from '@/core/settings/useRetryOnline';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import { hasFailed, type NotDone } from '../../client/CXFeedResponse';
import { STYLES } from '../../client/theme';
import { useAppSelector, useFeedStore } from '../../store/ContextProvider';
import type { CXStoreState } from '../../store/state';
import type { Taken } from '../../store/taken';
import { CXLoader } from '../../views/kit/CXLoader';

interface FurtherPagesOptions {
  /** The last page that has come. */
  page: number;
  setPage(page: number): void;
  /** There are no further ones. */
  isEnd: boolean;
  setIsEnd: Dispatch<SetStateAction<boolean>>;
  /** Resolves to the page's rows. */
  load(page: number): Promise<readonly unknown[] | NotDone>;
  /** The list to which they belong; a page that comes after another first page isn't one of its pages. */
  selectTaken(state: CXStoreState): Taken;
  /** Of the list's rows, those that the viewer has deleted so far. */
  countDeleted?(state: CXStoreState): number;
  /** Milliseconds from the end of the list to the request. */
  delay?: number;
  /** A page with fewer rows is the last. */
  fewestRows?: number;
}

/** One long scroll isn't many tries. */
const REST_MS = 2000;

/**
 * The pages after a list's first, one at a time. One that failed comes after a scroll or with the connection, and with a
 * press, since nothing scrolls any more at the very end.
 */
export function useFurtherPages({
  page,
  setPage,
  isEnd,
  setIsEnd,
  load,
  selectTaken,
  countDeleted = () => 0,
  delay = 200,
  fewestRows = 1,
}: FurtherPagesOptions) {
  const { getState } = useFeedStore();
  const isOnline = useSelector(selectIsOnline);
  const [isLoading, setIsLoading] = useState(false);
  const isRunning = useRef(false);
  const [failedAt, setFailedAt] = useState<number>();

  const taken = useAppSelector(selectTaken);
  const isSameList = () => selectTaken(getState()) === taken;
  const deletedBefore = useRef(0);
  const beginList = useEffectEvent(() => {
    deletedBefore.current = countDeleted(getState());
    setFailedAt(undefined);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another first page is another list, without the deleted
  useEffect(() => beginList(), [taken]);

  async function loadNext() {
    if (isRunning.current || isEnd) return;
    if (!isOnline) return setFailedAt(Date.now());
    isRunning.current = true;
    setFailedAt(undefined);
    setIsLoading(true);
    await wait(delay);
    const deleted = countDeleted(getState());
    // A deletion moves all later rows up, one of them out of the next page into the last.
    const wanted = deleted === deletedBefore.current ? page + 1 : page;
    const outcome = isSameList() ? await load(wanted) : undefined;
    isRunning.current = false;
    setIsLoading(false);
    if (!isSameList()) return;
    if (hasFailed(outcome)) return setFailedAt(Date.now());
    deletedBefore.current = deleted;
    setPage(wanted);
    if (outcome.length < fewestRows) setIsEnd(true);
  }

  useRetryOnline(!!failedAt, loadNext);

  return {
    isLoading,
    /** The list reports its end also when only the loader below it has gone. */
    handleLoadMore: () => {
      if (!failedAt) loadNext();
    },
    onScroll: () => {
      if (failedAt && Date.now() - failedAt > REST_MS) loadNext();
    },
    renderLoader() {
      if (failedAt && isOnline) return <RetryMessage onRetry={loadNext} />;
      if (!isLoading) return null;
      return (
        <View style={{ padding: 20 }}>
          <CXLoader {...STYLES.$LOADER_STYLE.loader} />
        </View>
      );
    },
  };
}
