import type { NotDone } from '../../client/CXFeedResponse';
import type { ActivitiesPage } from '../../client/served';
import type { CXActivityViewData } from '../../store/records';
import { createFeedContext } from '../../views/createFeedContext';
import type { FeedScreenProps } from '../routes';
import type { WithSetters } from '../withSetters';

interface NotificationFeedState {
  notificationFeedPageNumber: number;
  refreshing: boolean;
  /** A further page is on its way. */
  isLoading: boolean;
}

export interface NotificationFeedContextValues
  extends WithSetters<NotificationFeedState>,
    FeedScreenProps<'NotificationFeed'> {
  notifications: CXActivityViewData[];
  fetchNotificationFeed(page: number): Promise<ActivitiesPage | NotDone>;
  readNotification(activityId: string): Promise<unknown>;
  handleActivityOnTap(activity: CXActivityViewData): void;
  handleScreenBackPress(): void;
  onRefresh(): Promise<void>;
  handleLoadMore(): void;
}

export const [NotificationFeedContext, useNotificationFeedContext] =
  createFeedContext<NotificationFeedContextValues>(
    'useNotificationFeedContext must be used within an NotificationFeedContextProvider',
  );
