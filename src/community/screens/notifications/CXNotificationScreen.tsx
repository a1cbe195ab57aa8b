/*
 * Puts the notification list inside its provider, which takes the route's props; the list itself
 * is given none.
 */
import type { FeedScreenProps } from '../routes';
import { CXFeedNotificationFeedScreen } from './CXFeedNotificationFeedScreen';
import { NotificationFeedContextProvider } from './NotificationFeedContextProvider';

export const CXNotificationScreen = (props: FeedScreenProps<'NotificationFeed'>) => (
  <NotificationFeedContextProvider {...props}>
    <CXFeedNotificationFeedScreen />
  </NotificationFeedContextProvider>
);
