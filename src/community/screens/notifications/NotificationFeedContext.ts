import type { ReactElement } from 'react';
import type { NotDone } from '../../client/CXFeedResponse';
import type { ActivitiesPage } from '../../client/served';
import type { CXActivityViewData } from '../../store/records';
import { createFeedContext } from '../../views/createFeedContext';
import type { FeedScreenProps } from '../routes';

export interface NotificationFeedContextValues extends FeedScreenProps<'NotificationFeed'> {
  notifications: CXActivityViewData[];
  /** The first page has come. */
  isAnswered: boolean;
  /** It was asked for in vain. */
  isMissing: boolean;
  loadFirstPage(): Promise<void>;
  refreshing: boolean;
  /** A further page is on its way. */
  isLoading: boolean;
  /** Adds a page to the list. */
  fetchNotificationFeed(page: number): Promise<ActivitiesPage | NotDone>;
  readNotification(activityId: string): Promise<unknown>;
  handleActivityOnTap(activity: CXActivityViewData): void;
  handleScreenBackPress(): void;
  onRefresh(): Promise<void>;
  handleLoadMore(): void;
  onScroll(): void;
  renderLoader(): ReactElement | null;
}

export const [NotificationFeedContext, useNotificationFeedContext] =
  createFeedContext<NotificationFeedContextValues>(
    'useNotificationFeedContext must be used within an NotificationFeedContextProvider',
  );
