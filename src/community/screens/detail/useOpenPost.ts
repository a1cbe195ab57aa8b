/*
 * Keeps the store's single open post in step with the screen in front. On focus the screen claims
 * the store for its post, loads the first page if there is none and the device is online, and
 * gives the store up again when it unmounts. A refresh asks for the first page and resets the
 * paging, whose page number and end flag it shares with useFurtherPages. A post that is gone is
 * told apart from other failures.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useEffectEvent } from '@/common/useEffectEvent';
import { selectIsOnline } from '@/core/settings/selectors';
import { hasFailed, isGone } from '../../client/CXFeedResponse';
import { SOMETHING_WENT_WRONG } from '../../client/constants';
import * as actions from '../../store/actions';
import { useAppSelector, useFeedStore } from '../../store/ContextProvider';
import type { CXStoreState } from '../../store/state';
import { useFurtherPages } from '../feed/useFurtherPages';
import { useLateRefresh } from '../feed/useLateRefresh';
import { PAGE_SIZE } from './useCommentActions';

const selectTaken = ({ postDetail }: CXStoreState) => postDetail.taken;
const countDeleted = ({ postDetail }: CXStoreState) => postDetail.deletedComments.length;

/** The post with its comments, a page at a time. */
export function useOpenPost(postId: string) {
  const { dispatch, getState } = useFeedStore();
  const isOnline = useSelector(selectIsOnline);
  const isFocused = useIsFocused();
  const isOpen = useAppSelector((state) => state.postDetail.postId === postId);
  // Undefined while the store holds another post, so that a screen underneath doesn't show that
  // one.
  const postDetail = useAppSelector((state) => (isOpen ? state.postDetail.postDetail : undefined));
  const [showLoader, setShowLoader] = useState(true);
  const [isPostGone, setIsPostGone] = useState(false);
  const [refreshing, setRefreshing] = useState(false);
  const [commentPageNumber, setCommentPageNumber] = useState(1);
  const [areAllLoaded, setAreAllLoaded] = useState(false);

  // The store holds one post: that of the screen which the viewer sees.
  useEffect(() => {
    if (!isFocused || isOpen) return;
    dispatch(actions.autoPlayPostVideo(''));
    dispatch(actions.clearPostDetail(postId));
  }, [isFocused, isOpen, postId, dispatch]);
  useEffect(
    () => () => {
      // Another screen may have claimed the store by now, and clearing it then would empty that
      // one.
      if (getState().postDetail.postId === postId) dispatch(actions.clearPostDetail());
    },
    [postId, dispatch, getState],
  );

  const request = (page: number) => ({ postId, page, pageSize: PAGE_SIZE });

  async function getPostData() {
    setShowLoader(true);
    const answer = await dispatch(actions.getPost(request(1)));
    // This also takes back an earlier verdict when the post does come.
    setIsPostGone(hasFailed(answer) && isGone(answer));
    setShowLoader(false);
  }
  const load = useEffectEvent(getPostData);
  const isMissing = !postDetail;
  useEffect(() => {
    // After a failure none of the three values changes, so nothing is tried again until the
    // connection returns or getPostData is called.
    if (isOpen && isOnline && isMissing) load();
  }, [isOpen, isOnline, isMissing]);

  async function onRefresh() {
    setRefreshing(true);
    const answer = await dispatch(actions.refreshPostDetail(request(1)));
    if (!hasFailed(answer)) {
      // Further pages are counted from the first again, and an end reached before no longer holds.
      setCommentPageNumber(1);
      setAreAllLoaded(false);
    } else if (isGone(answer)) setIsPostGone(true);
    // Offline the store has said so.
    else if (answer) dispatch(actions.showToastMessage({ isToast: true, message: SOMETHING_WENT_WRONG }));
    setRefreshing(false);
  }
  useLateRefresh(selectTaken, () => {
    if (isOpen) onRefresh();
  });

  const { handleLoadMore: handlePostLoadMore, ...furtherPages } = useFurtherPages({
    page: commentPageNumber,
    setPage: setCommentPageNumber,
    isEnd: areAllLoaded,
    setIsEnd: setAreAllLoaded,
    async load(page) {
      // An answer without replies counts as an empty page, not as a failure.
      const answer = await dispatch(actions.getPost(request(page)));
      return hasFailed(answer) ? answer : (answer.post.replies ?? []);
    },
    selectTaken,
    countDeleted,
  });

  return {
    postDetail,
    isPostGone,
    showLoader,
    getPostData,
    refreshing,
    onRefresh,
    handlePostLoadMore,
    ...furtherPages,
  };
}
