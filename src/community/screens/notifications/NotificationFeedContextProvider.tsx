/*
 * Loads the member's activities into the store and shares them, with loading flags and handlers,
 * through a context. The list lives in the store, while the flags and the position in the pages
 * are local state. The first load waits for a connection, a refresh runs the same load again, and
 * further pages go through `useFurtherPages`, which works on the same `page` and `isEnd` that the
 * first load resets. A tap marks the activity as read and then opens what it is about.
 */
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { hasFailed } from '../../client/CXFeedResponse';
import { SOMETHING_WENT_WRONG } from '../../client/constants';
import { FeedScreenNames } from '../../client/screenNames';
import * as actions from '../../store/actions';
import { useAppSelector, useFeedStore } from '../../store/ContextProvider';
import type { CXActivityViewData } from '../../store/records';
import type { CXStoreState } from '../../store/state';
import { useFurtherPages } from '../feed/useFurtherPages';
import { useLateRefresh } from '../feed/useLateRefresh';
import type { FeedScreenProps } from '../routes';
import { findTarget } from './findTarget';
import { NotificationFeedContext } from './NotificationFeedContext';

const PAGE_SIZE = 20;

const selectTaken = ({ notification }: CXStoreState) => notification.taken;

interface ProviderProps extends FeedScreenProps<'NotificationFeed'> {
  children: ReactNode;
}

/** What has happened around the member's posts, a page at a time. */
export function NotificationFeedContextProvider({ children, ...screen }: ProviderProps) {
  const { navigation } = screen;
  const { dispatch, getState } = useFeedStore();
  const isOnline = useSelector(selectIsOnline);
  const notifications = useAppSelector(({ notification }) => notification.activities);
  const [isAnswered, setIsAnswered] = useState(false);
  const [isMissing, setIsMissing] = useState(false);
  const [refreshing, setRefreshing] = useState(false);
  const [page, setPage] = useState(1);
  const [isEnd, setIsEnd] = useState(false);

  const loadFirstPage = useCallback(async () => {
    setIsMissing(false);
    const answer = await dispatch(actions.refreshNotificationFeed({ page: 1, pageSize: PAGE_SIZE }));
    if (hasFailed(answer)) {
      setIsMissing(true);
      // Offline the store has said so.
      if (answer) dispatch(actions.showToastMessage({ isToast: true, message: SOMETHING_WENT_WRONG }));
      return;
    }
    // The position is reset only after a success, so a failed refresh leaves the pages where they
    // were.
    setPage(1);
    // A page with fewer than 20 rows is the last. A full one leaves `isEnd` false, even if nothing
    // follows it.
    setIsEnd((answer.activities ?? []).length < PAGE_SIZE);
    setIsAnswered(true);
  }, [dispatch]);

  // Tries again when the connection returns, until a first page has come. A failure while online
  // changes none of the dependencies, so it isn't repeated by itself: someone has to call
  // `loadFirstPage`.
  useEffect(() => {
    if (isOnline && !isAnswered) loadFirstPage();
  }, [isOnline, isAnswered, loadFirstPage]);

  async function onRefresh() {
    setRefreshing(true);
    await loadFirstPage();
    setRefreshing(false);
  }
  useLateRefresh(selectTaken, onRefresh);

  const fetchNotificationFeed = (wanted: number) =>
    dispatch(actions.getNotificationFeed({ page: wanted, pageSize: PAGE_SIZE }));

  const furtherPages = useFurtherPages({
    page,
    setPage,
    isEnd,
    setIsEnd,
    // A failure is passed on as it is, so that it can be told from an empty page.
    async load(wanted) {
      const answer = await fetchNotificationFeed(wanted);
      return hasFailed(answer) ? answer : (answer.activities ?? []);
    },
    selectTaken,
    delay: 1500,
    fewestRows: PAGE_SIZE,
  });

  const readNotification = useCallback(
    async (activityId: string) => {
      // Asks the store and not the rendered list, because a second press may come before the next
      // render. An id that isn't held is still sent.
      const held = getState().notification.activities.find(({ id }) => id === activityId);
      if (held?.isRead) return;
      // The store is marked before the service answers, so the dot goes at once and a repeated
      // press ends at the check above.
      dispatch(actions.notificationReadHandler(activityId));
      await dispatch(actions.markReadNotification({ activityId }));
    },
    [dispatch, getState],
  );

  const handleActivityOnTap = useCallback(
    (activity: CXActivityViewData) => {
      // Not awaited: opening the target doesn't wait for the service. An activity without a target
      // is still marked as read.
      readNotification(activity.id);
      const target = findTarget(activity);
      if (target?.screen === FeedScreenNames.POST_DETAIL) dispatch(actions.clearPostDetail());
      // The feed stands below: a second one would send each new post once more.
      if (target) navigation.navigate(target.screen, target.params as never, { pop: true, merge: true });
    },
    [dispatch, readNotification, navigation],
  );

  const value = {
    ...screen,
    ...furtherPages,
    notifications,
    isAnswered,
    isMissing,
    loadFirstPage,
    refreshing,
    fetchNotificationFeed,
    readNotification,
    handleActivityOnTap,
    handleScreenBackPress: () => navigation.goBack(),
    onRefresh,
  };
  return <NotificationFeedContext value={value}>{children}</NotificationFeedContext>;
}
