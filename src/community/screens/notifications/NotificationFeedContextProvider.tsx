import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { wait } from '@/common/wait';
import { selectIsOnline } from '@/core/settings/selectors';
import { hasFailed } from '../../client/CXFeedResponse';
import { SOMETHING_WENT_WRONG } from '../../client/constants';
import { FeedScreenNames } from '../../client/screenNames';
import * as actions from '../../store/actions';
import { useAppSelector, useFeedStore } from '../../store/ContextProvider';
import type { CXActivityViewData } from '../../store/records';
import type { FeedScreenProps } from '../routes';
import { findTarget } from './findTarget';
import { NotificationFeedContext } from './NotificationFeedContext';

const PAGE_SIZE = 20;
const DELAY_MS = 1500;

interface ProviderProps extends FeedScreenProps<'NotificationFeed'> {
  children: ReactNode;
}

/** What has happened around the member's posts, a page at a time. */
export function NotificationFeedContextProvider({ children, ...screen }: ProviderProps) {
  const { navigation } = screen;
  const { dispatch, getState, client } = useFeedStore();
  const isOnline = useSelector(selectIsOnline);
  const notifications = useAppSelector(({ notification }) => notification.activities);
  const [isAnswered, setIsAnswered] = useState(false);
  const [isMissing, setIsMissing] = useState(false);
  const [refreshing, setRefreshing] = useState(false);
  const [isLoading, setIsLoading] = useState(false);
  /** The last page that has come, and whether others follow. */
  const pages = useRef({ last: 0, isFull: true });

  const loadFirstPage = useCallback(async () => {
    setIsMissing(false);
    const answer = await dispatch(actions.refreshNotificationFeed({ page: 1, pageSize: PAGE_SIZE }));
    if (hasFailed(answer)) {
      setIsMissing(true);
      // Offline the store has said so.
      if (answer) dispatch(actions.showToastMessage({ isToast: true, message: SOMETHING_WENT_WRONG }));
      return;
    }
    pages.current = { last: 1, isFull: answer.activities?.length === PAGE_SIZE };
    setIsAnswered(true);
  }, [dispatch]);

  useEffect(() => {
    if (isOnline && !isAnswered) loadFirstPage();
  }, [isOnline, isAnswered, loadFirstPage]);

  async function onRefresh() {
    setRefreshing(true);
    await loadFirstPage();
    setRefreshing(false);
  }

  async function handleLoadMore() {
    const { last, isFull } = pages.current;
    if (isLoading || !isFull || !isOnline) return;
    setIsLoading(true);
    await wait(DELAY_MS);
    const answer = await dispatch(actions.getNotificationFeed({ page: last + 1, pageSize: PAGE_SIZE }));
    // A refresh in the meantime begins anew.
    if (!hasFailed(answer) && pages.current.last === last) {
      pages.current = { last: last + 1, isFull: answer.activities?.length === PAGE_SIZE };
    }
    setIsLoading(false);
  }

  const handleActivityOnTap = useCallback(
    (activity: CXActivityViewData) => {
      const { id: activityId } = activity;
      const held = getState().notification.activities.find(({ id }) => id === activityId);
      if (!held?.isRead) {
        dispatch(actions.notificationReadHandler(activityId));
        dispatch(actions.markReadNotification({ activityId }));
      }
      const target = findTarget(activity);
      if (target?.screen === FeedScreenNames.POST_DETAIL) dispatch(actions.clearPostDetail());
      // The feed stands below: a second one would send each new post once more.
      if (target) navigation.navigate(target.screen, target.params as never, { pop: true, merge: true });
    },
    [dispatch, getState, navigation],
  );

  function handleScreenBackPress() {
    navigation.goBack();
    client.getUnreadNotificationCount(undefined).then((answer) => {
      if (hasFailed(answer)) return;
      dispatch({ type: 'SET_NOTIFICATION_COUNT', body: { notificationCount: answer.data.count } });
    });
  }

  const value = {
    ...screen,
    notifications,
    isAnswered,
    isMissing,
    loadFirstPage,
    refreshing,
    isLoading,
    handleActivityOnTap,
    handleScreenBackPress,
    onRefresh,
    handleLoadMore,
  };
  return <NotificationFeedContext value={value}>{children}</NotificationFeedContext>;
}
