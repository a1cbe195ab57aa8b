// The feed as a package: what a host of its own may use. This app's tab loads the single files instead.

import { FeedScreenNames } from './client/screenNames';

export { CXFeedAnalytics } from './client/analytics';
export { Client, type CXCarouselScreenCallbacks, type CXFeedCallbacks } from './client/holders';
export { initMyClient } from './client/initMyClient';
export { Layout } from './client/layout';
export { SearchType } from './client/requests';
export {
  FeedType,
  NAVIGATED_FROM_COMMENT,
  NAVIGATED_FROM_NOTIFICATION,
  NAVIGATED_FROM_POST,
} from './client/screenNames';
export { STYLES, STYLES as CXFeedTheme } from './client/theme';
export { getNotification } from './push/getNotification';
export { getRoute } from './push/getRoute';
export { CarouselScreen } from './screens/carousel/CarouselScreen';
export { useCreatePollContext } from './screens/create/CreatePollContext';
export { CreatePollContextProvider } from './screens/create/CreatePollContextProvider';
export { CreatePost } from './screens/create/CreatePost';
export { useCreatePostContext } from './screens/create/CreatePostContext';
export { CreatePostContextProvider } from './screens/create/CreatePostContextProvider';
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
export { usePostDetailContext } from './screens/detail/PostDetailContext';
export { PostDetailContextProvider } from './screens/detail/PostDetailContextProvider';
export { CXCreatePostButton } from './screens/feed/CXCreatePostButton';
export { CXFilterTopics } from './screens/feed/CXFilterTopics';
export { CXPostUploadIndicator } from './screens/feed/CXPostUploadIndicator';
export { CXQnAFeedScreen } from './screens/feed/CXQnAFeedScreen';
export { CXSocialFeedScreen } from './screens/feed/CXSocialFeedScreen';
export { CXUniversalFeedHeader } from './screens/feed/CXUniversalFeedHeader';
export { usePostListContext } from './screens/feed/PostListContext';
export { PostListContextProvider } from './screens/feed/PostListContextProvider';
export { PostsList } from './screens/feed/PostsList';
export { UniversalFeed } from './screens/feed/UniversalFeed';
export { useUniversalFeedContext } from './screens/feed/UniversalFeedContext';
export { UniversalFeedContextProvider } from './screens/feed/UniversalFeedContextProvider';
export { CXOverlayProvider } from './screens/host/CXOverlayProvider';
export { CXLikesScreen } from './screens/likes/CXLikesScreen';
export { PostLikesList } from './screens/likes/PostLikesList';
export { usePostLikesListContext } from './screens/likes/PostLikesListContext';
export { PostLikesListContextProvider } from './screens/likes/PostLikesListContextProvider';
export {
  CXFeedNotificationFeedListView,
  CXFeedNotificationFeedScreen,
} from './screens/notifications/CXFeedNotificationFeedScreen';
export { CXNotificationScreen } from './screens/notifications/CXNotificationScreen';
export { useNotificationFeedContext } from './screens/notifications/NotificationFeedContext';
export { NotificationFeedContextProvider } from './screens/notifications/NotificationFeedContextProvider';
export { CXUserOnboardingScreen } from './screens/onboarding/CXUserOnboardingScreen';
export { UserOnboardingContextProvider } from './screens/onboarding/UserOnboardingContextProvider';
export { CXFeedPollResult } from './screens/poll/CXFeedPollResult';
export { CXFeedSearchScreen } from './screens/search/CXFeedSearchScreen';
export {
  CXQnaFeedSearchScreenWrapper,
  CXSocialFeedSearchScreenWrapper,
} from './screens/search/CXSocialFeedSearchScreenWrapper';
export { CXTopicFeedScreen, CXTopicFeedScreen as TopicFeed } from './screens/topics/CXTopicFeedScreen';
export { ContextProvider } from './store/ContextProvider';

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
