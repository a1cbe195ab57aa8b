// The feed as a package: what a host of its own may use. This app's tab loads the single files instead. For screens of
// a host's own, contexts.ts and views.ts have more.

import { FeedScreenNames } from './client/screenNames';

export { CXFeedAnalytics } from './client/analytics';
export type { CXCoreCallbacks, CXFeedClient } from './client/CXFeedClient';
export { Client, type CXCarouselScreenCallbacks, type CXFeedCallbacks } from './client/holders';
export type { HostStyles } from './client/hostStyles';
export { initMyClient } from './client/initMyClient';
export { Layout } from './client/layout';
export { type CXFeedPostAttachment, SearchType } from './client/requests';
export {
  FeedType,
  NAVIGATED_FROM_COMMENT,
  NAVIGATED_FROM_NOTIFICATION,
  NAVIGATED_FROM_POST,
} from './client/screenNames';
export { type CXFeedThemeOptions, STYLES, STYLES as CXFeedTheme } from './client/theme';
export {
  CreatePollContextProvider,
  CreatePostContextProvider,
  NotificationFeedContextProvider,
  PostDetailContextProvider,
  PostLikesListContextProvider,
  PostListContextProvider,
  UniversalFeedContextProvider,
  UserOnboardingContextProvider,
  useCreatePollContext,
  useCreatePostContext,
  useNotificationFeedContext,
  usePostDetailContext,
  usePostLikesListContext,
  usePostListContext,
  useUniversalFeedContext,
} from './contexts';
export { getNotification } from './push/getNotification';
export { getRoute } from './push/getRoute';
export { CarouselScreen } from './screens/carousel/CarouselScreen';
export { CreatePost } from './screens/create/CreatePost';
export { CXCreatePollScreen, CXFeedCreatePollScreen } from './screens/create/CXCreatePollScreen';
export { CXCreatePostAnonymousCheckbox } from './screens/create/CXCreatePostAnonymousCheckbox';
export { CXCreatePostAttachmentSelection } from './screens/create/CXCreatePostAttachmentSelection';
export { CXCreatePostHeader } from './screens/create/CXCreatePostHeader';
export { CXCreatePostHeading } from './screens/create/CXCreatePostHeading';
export { CXCreatePostMedia } from './screens/create/CXCreatePostMedia';
export { CXCreatePostTextInput } from './screens/create/CXCreatePostTextInput';
export { CXCreatePostTopics } from './screens/create/CXCreatePostTopics';
export { CXCreatePostUIRender } from './screens/create/CXCreatePostUIRender';
export { CXCreatePostUserTagging } from './screens/create/CXCreatePostUserTagging';
export { CXUserProfileSection } from './screens/create/CXUserProfileSection';
export { QnAFeedCreateWrapper as CXQnAFeedCreatePostScreen } from './screens/create/QnAFeedCreateWrapper';
export { SocialFeedCreateWrapper as CXSocialFeedCreateScreen } from './screens/create/SocialFeedCreateWrapper';
export { CXQnAPostDetailScreen } from './screens/detail/CXQnAPostDetailScreen';
export { CXSocialFeedPostDetailScreen } from './screens/detail/CXSocialFeedPostDetailScreen';
export { PostDetail } from './screens/detail/PostDetail';
export { CXCreatePostButton } from './screens/feed/CXCreatePostButton';
export { CXFilterTopics } from './screens/feed/CXFilterTopics';
export { CXPostUploadIndicator } from './screens/feed/CXPostUploadIndicator';
export { CXQnAFeedScreen } from './screens/feed/CXQnAFeedScreen';
export { CXSocialFeedScreen } from './screens/feed/CXSocialFeedScreen';
export { CXUniversalFeedHeader } from './screens/feed/CXUniversalFeedHeader';
export { PostsList } from './screens/feed/PostsList';
export { UniversalFeed } from './screens/feed/UniversalFeed';
export { CXOverlayProvider } from './screens/host/CXOverlayProvider';
export { CXLikesScreen } from './screens/likes/CXLikesScreen';
export { PostLikesList } from './screens/likes/PostLikesList';
export {
  CXFeedNotificationFeedListView,
  CXFeedNotificationFeedScreen,
} from './screens/notifications/CXFeedNotificationFeedScreen';
export { CXNotificationScreen } from './screens/notifications/CXNotificationScreen';
export { CXUserOnboardingScreen } from './screens/onboarding/CXUserOnboardingScreen';
export { CXFeedPollResult } from './screens/poll/CXFeedPollResult';
export type { FeedNavigation, FeedRoutes, FeedScreenProps } from './screens/routes';
export { CXFeedSearchScreen } from './screens/search/CXFeedSearchScreen';
export {
  CXQnaFeedSearchScreenWrapper,
  CXSocialFeedSearchScreenWrapper,
} from './screens/search/CXSocialFeedSearchScreenWrapper';
export type { CXVideoCallbackProps, CXVideoCarouselCallbackProps } from './screens/startup/CXFeedContext';
export { CXTopicFeedScreen, CXTopicFeedScreen as TopicFeed } from './screens/topics/CXTopicFeedScreen';
export { ContextProvider } from './store/ContextProvider';
export type {
  CXActivityViewData,
  CXAttachmentViewData,
  CXCommentViewData,
  CXLikeViewData,
  CXPostViewData,
  CXUserViewData,
} from './store/records';

/**
 * Hosts register their screens under these names, and the feed's own navigation goes by the same
 * ones, so they are taken from `FeedScreenNames` rather than written out a second time. A host
 * that uses the constant follows along if a value changes; one that typed the string would be left
 * with a route nobody opens. They also serve as computed keys: `{ [UNIVERSAL_FEED]: OwnFeed }`
 * registers a component whose props are those of the 'UniversalFeed' route. Renaming one of the
 * constants breaks the hosts that import it, even if its value stays.
 */
export const {
  UNIVERSAL_FEED,
  POST_LIKES_LIST,
  CREATE_POST,
  POST_DETAIL,
  POSTS_LIST,
  TOPIC_FEED,
  CAROUSEL_SCREEN,
  NOTIFICATION_LIST,
  NOTIFICATION_FEED,
} = FeedScreenNames;
