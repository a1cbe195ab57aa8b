// What each screen of the feed keeps and does, for hosts that draw screens of their own.

export { useCreatePollContext } from './screens/create/CreatePollContext';
export { CreatePollContextProvider } from './screens/create/CreatePollContextProvider';
export { type CreatePostContextValues, useCreatePostContext } from './screens/create/CreatePostContext';
export { CreatePostContextProvider } from './screens/create/CreatePostContextProvider';
export { useCommentInputContext } from './screens/detail/CommentInputContext';
export { type PostDetailContextValues, usePostDetailContext } from './screens/detail/PostDetailContext';
export { PostDetailContextProvider } from './screens/detail/PostDetailContextProvider';
export { type PostListContextValues, usePostListContext } from './screens/feed/PostListContext';
export { PostListContextProvider } from './screens/feed/PostListContextProvider';
export {
  type UniversalFeedContextValues,
  useUniversalFeedContext,
} from './screens/feed/UniversalFeedContext';
export { UniversalFeedContextProvider } from './screens/feed/UniversalFeedContextProvider';
export {
  type PostLikesListContextValues,
  usePostLikesListContext,
} from './screens/likes/PostLikesListContext';
export { PostLikesListContextProvider } from './screens/likes/PostLikesListContextProvider';
export {
  type NotificationFeedContextValues,
  useNotificationFeedContext,
} from './screens/notifications/NotificationFeedContext';
export { NotificationFeedContextProvider } from './screens/notifications/NotificationFeedContextProvider';
export { UserOnboardingCallbacksContextProvider } from './screens/onboarding/callbacks';
export { UserOnboardingContextProvider } from './screens/onboarding/UserOnboardingContextProvider';
export { SearchedPostListContextProvider } from './screens/search/SearchedPostListContextProvider';
export {
  CXPostContextProvider,
  type CXPostContextValues,
  useCXPostContext,
} from './views/card/CXPostContext';
export {
  type CreatePostCustomisableMethodsContext,
  CreatePostCustomisableMethodsContextProvider,
  type NotificationFeedCustomisableMethodsContext,
  NotificationFeedCustomisableMethodsContextProvider,
  type PostDetailCustomisableMethodsContext,
  PostDetailCustomisableMethodsContextProvider,
  type PostLikesCustomisableMethodsContext,
  PostLikesCustomisableMethodsContextProvider,
  SearchFeedCustomisableMethodsContextProvider,
  type UniversalFeedCustomisableMethodsContext,
  UniversalFeedCustomisableMethodsContextProvider,
  useCreatePostCustomisableMethodsContext,
  useNotificationFeedCustomisableMethodsContext,
  usePostDetailCustomisableMethodsContext,
  usePostLikesCustomisableMethodsContext,
  useUniversalFeedCustomisableMethodsContext,
} from './views/hostContexts';
