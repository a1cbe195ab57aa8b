// What each screen of the feed keeps and does, for hosts that draw screens of their own. The feed's own screens read
// apart what changes with each key or per cent; here it is in one piece.

import { useSyncExternalStore } from 'react';
import { useCommentInputContext } from './screens/detail/CommentInputContext';
import { usePostDetail } from './screens/detail/PostDetailContext';
import { useUniversalFeed } from './screens/feed/UniversalFeedContext';

/**
 * Joins the state of the post with that of the comment input. A component that calls this draws
 * again when either of the two changes, so it costs more than reading one of them.
 */
export function usePostDetailContext() {
  const detail = usePostDetail();
  // tagging is taken out so that its members, and not the object, land on the top level of the
  // result.
  const { tagging, ...input } = useCommentInputContext();
  // The ref is read when the function is called, not at the drawing, so it reaches the input
  // mounted at that moment; without one nothing happens. The function is a new one at each
  // drawing, so an effect that depends on it runs each time.
  const handleEditComment = (commentId: string) => detail.commentInput.current?.handleEditComment(commentId);
  // On equal names the later one wins: input over tagging, tagging over detail, and this
  // handleEditComment over them all.
  return { ...detail, ...tagging, ...input, handleEditComment };
}
export type PostDetailContextValues = ReturnType<typeof usePostDetailContext>;

export function useUniversalFeedContext() {
  const feed = useUniversalFeed();
  // Both are called apart from uploadProgress, so they can't rely on "this".
  const { subscribe, current } = feed.uploadProgress;
  // Puts the present value where the feed keeps its source. React compares what current gives with
  // Object.is, so it must return the same value until something has changed; subscribe must stay
  // the same function, or React subscribes anew at each drawing.
  return { ...feed, uploadProgress: useSyncExternalStore(subscribe, current) };
}
export type UniversalFeedContextValues = ReturnType<typeof useUniversalFeedContext>;

export { useCreatePollContext } from './screens/create/CreatePollContext';
export { CreatePollContextProvider } from './screens/create/CreatePollContextProvider';
export { type CreatePostContextValues, useCreatePostContext } from './screens/create/CreatePostContext';
export { CreatePostContextProvider } from './screens/create/CreatePostContextProvider';
export { PostDetailContextProvider } from './screens/detail/PostDetailContextProvider';
export { type PostListContextValues, usePostListContext } from './screens/feed/PostListContext';
export { PostListContextProvider } from './screens/feed/PostListContextProvider';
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
  type ReplyWithUser,
  SearchFeedCustomisableMethodsContextProvider,
  type UniversalFeedCustomisableMethodsContext,
  UniversalFeedCustomisableMethodsContextProvider,
  useCreatePostCustomisableMethodsContext,
  useNotificationFeedCustomisableMethodsContext,
  usePostDetailCustomisableMethodsContext,
  usePostLikesCustomisableMethodsContext,
  useUniversalFeedCustomisableMethodsContext,
} from './views/hostContexts';
