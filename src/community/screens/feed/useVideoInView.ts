import { useCallback, useEffect, useRef } from 'react';
import { autoPlayPostVideo } from '../../store/actions';
import { useAppDispatch } from '../../store/ContextProvider';
import { useIsInFront } from '../startup/useIsInFront';

/** Gives the function that takes the post in view: its video may play while the viewer sees the list. */
export function useVideoInView() {
  const dispatch = useAppDispatch();
  const isInFront = useIsInFront();
  const postInViewport = useRef('');

  const play = useCallback(() => {
    const { current: currentIdOfVideo } = postInViewport;
    if (!currentIdOfVideo) return;
    dispatch({ type: 'SET_CURRENT_ID_OF_VIDEO', body: { currentIdOfVideo } });
    dispatch(autoPlayPostVideo(currentIdOfVideo));
  }, [dispatch]);

  const isPlaying = useRef(false);
  useEffect(() => {
    isPlaying.current = isInFront;
    if (!isInFront) return;
    // What covered the list can be left in many ways; here they all end.
    dispatch({ type: 'SET_PAUSED_STATUS', body: { paused: false } });
    dispatch({ type: 'SET_FLOW_TO_CREATE_POST_SCREEN', body: { flowToCreatePostScreen: false } });
    dispatch({ type: 'SET_FLOW_TO_CAROUSEL_SCREEN', body: { flowToCarouselScreen: false } });
    dispatch({ type: 'SET_FLOW_TO_POST_DETAIL_SCREEN', body: { flowToPostDetailScreen: false } });
    play();
  }, [isInFront, play, dispatch]);

  return useCallback(
    (postId: string) => {
      postInViewport.current = postId;
      if (isPlaying.current) play();
    },
    [play],
  );
}
