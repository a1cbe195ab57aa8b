/*
 * Collects the ids of posts that came into view and passes them on, for the personalised feed
 * only. The first batch goes straight to postSeen; later ones gather in seenPost until a scroll
 * has ended.
 */
import { useCallback, useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { FeedType } from '../../client/screenNames';
import { usePostListContext } from './PostListContext';
import { useUniversalFeed } from './UniversalFeedContext';

const REST_MS = 5000;

/** The personalised feed is told what the viewer has seen: the first posts at once, the others when a scroll rests. */
export function useSeenPosts() {
  const { feedType, postSeen } = useUniversalFeed();
  const { seenPost, saveSeenPost } = usePostListContext();
  const isFirstBatchSent = useRef(false);
  // Holds the functions of the last render, so a timer set earlier calls the current ones and
  // onPostsSeen needn't change with them.
  const latest = useRef({ postSeen, saveSeenPost });
  useEffect(() => {
    latest.current = { postSeen, saveSeenPost };
  });
  const isPersonalised = feedType === FeedType.PERSONALISED_FEED;

  const onPostsSeen = useCallback(
    (postIds: string[]) => {
      if (!isPersonalised) return;
      if (isFirstBatchSent.current) {
        for (const id of postIds) seenPost.add(id);
        return;
      }
      isFirstBatchSent.current = true;
      latest.current.postSeen(postIds);
    },
    [isPersonalised, seenPost],
  );

  function onMomentumScrollEnd({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    if (!isPersonalised) return;
    setTimeout(async () => {
      // A scroll that ended with vertical speed left sends nothing.
      if (nativeEvent.velocity?.y) return;
      // Saving is awaited first; postSeen then runs without ids of its own.
      await latest.current.saveSeenPost();
      await latest.current.postSeen();
    }, REST_MS);
  }

  return { onPostsSeen, onMomentumScrollEnd };
}
