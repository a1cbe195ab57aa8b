/*
 * Joins the post actions, the menu and the video in view with the ways from a list to other
 * screens. Each way first prepares the store and then navigates, so the next screen starts from
 * the prepared state.
 */
import { useMemo } from 'react';
import { messages } from '../../client/messages';
import { FeedScreenNames, NAVIGATED_FROM_COMMENT, NAVIGATED_FROM_POST } from '../../client/screenNames';
import { autoPlayPostVideo, clearPostDetail, postLikesClear } from '../../store/actions';
import { useAppDispatch, useAppSelector } from '../../store/ContextProvider';
import type { FeedNavigation } from '../routes';
import { usePostActions } from './usePostActions';
import { usePostMenu } from './usePostMenu';
import { useVideoInView } from './useVideoInView';

const { POST_DETAIL, POST_LIKES_LIST } = FeedScreenNames;

/** What can be done with the posts of the feed and of a search. */
export function usePostsOfList(navigation: FeedNavigation) {
  const dispatch = useAppDispatch();
  const showLoader = useAppSelector(({ loader }) => loader.count);
  // Kept between renders, because useRenderPost builds its rows' props from these functions.
  const ways = useMemo(
    () => ({
      onTapPost(postId: string) {
        dispatch(clearPostDetail());
        // Marks that the detail screen covers the list. useVideoInView sets it back to false once
        // the list is in front again.
        dispatch({ type: 'SET_FLOW_TO_POST_DETAIL_SCREEN', body: { flowToPostDetailScreen: true } });
        navigation.navigate(POST_DETAIL, [postId, NAVIGATED_FROM_POST]);
      },
      onTapCommentCount(postId: string) {
        dispatch(clearPostDetail());
        dispatch(autoPlayPostVideo(''));
        // The second value tells the detail screen that the comment count was pressed, not the
        // post.
        navigation.navigate(POST_DETAIL, [postId, NAVIGATED_FROM_COMMENT]);
      },
      onTapLikeCount(postId: string) {
        dispatch(postLikesClear());
        dispatch(autoPlayPostVideo(''));
        navigation.navigate(POST_LIKES_LIST, [messages.POST_LIKES, postId]);
      },
    }),
    [dispatch, navigation],
  );
  return {
    navigation,
    showLoader,
    ...usePostActions(),
    ...usePostMenu(navigation),
    ...ways,
    setPostInViewport: useVideoInView(),
  };
}
