/*
 * Loads the post once when the screen appears and hands it to the caller's callback, keeping it in
 * state with its attachments sorted by kind. The returned loader serves for another try after a
 * failure.
 */
import { useEffect, useMemo, useState } from 'react';
import { useEffectEvent } from '@/common/useEffectEvent';
import { useNewestRun } from '@/common/useNewestRun';
import { hasFailed, isGone } from '../../client/CXFeedResponse';
import { getPost } from '../../store/actions';
import { useAppDispatch } from '../../store/ContextProvider';
import { convertSingleFeedPost } from '../../store/convert';
import type { CXPostViewData } from '../../store/records';
import { sortAttachments } from './sortAttachments';

/** The post that is edited, as the service has it now. Without an id there is none. */
export function useEditedPost(postId: string | undefined, onLoad: (post: CXPostViewData) => void) {
  const dispatch = useAppDispatch();
  const [postDetail, setPostDetail] = useState<CXPostViewData>();
  const [hasBroken, setHasBroken] = useState(false);
  const [isPostGone, setIsPostGone] = useState(false);
  const beginRun = useNewestRun();

  async function getPostData() {
    if (!postId) return;
    // Begun before the request, so that an answer can be told from one that a newer run or a
    // closed screen has made stale.
    const run = beginRun();
    setHasBroken(false);
    const answer = await dispatch(getPost({ postId, page: 1, pageSize: 10 }));
    // What `onLoad` gives to the store would reach the next post.
    if (run.aborted) return;
    if (hasFailed(answer)) {
      setHasBroken(true);
      // Lets the screen tell a deleted post from a failure worth another try.
      setIsPostGone(isGone(answer));
      return;
    }
    const post = convertSingleFeedPost(answer);
    setPostDetail(post);
    onLoad(post);
  }

  const load = useEffectEvent(getPostData);
  useEffect(() => {
    load();
  }, []);

  // Stays the same object until another post is loaded.
  const attachments = useMemo(() => sortAttachments(postDetail?.attachments), [postDetail]);
  return { postDetail, hasBroken, isPostGone, getPostData, attachments };
}
