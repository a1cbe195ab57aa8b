/*
 * Queues the next episode on the television behind the current one, so that it starts without this
 * device. The effect runs once the current episode plays, the television is connected and this
 * device is online, and then tries until the episode is queued or may no longer follow. Each try
 * fetches a fresh source and inserts it.
 */
import { useEffect, useSyncExternalStore } from 'react';
import { useSelector, useStore } from 'react-redux';
import { type CastRootState, type CastStore, toCastRequest } from '@/casting/titles/castTitle';
import { type CastTitle, getChromecastSource } from '@/casting/titles/getChromecastSource';
import { type Asset, ContentType, getAssetContentWithType } from '@/common/asset';
import { CHROMECAST_PRELOAD_TIME } from '@/common/constants';
import { pauseAfter } from '@/common/pauseAfter';
import { wait } from '@/common/wait';
import { selectIsOnline } from '@/core/settings/selectors';
import { CastState, cast } from '@/platform/cast';
import { getPlayingItem, useMediaStatus } from './mediaStatus';

/** Has the next episode follow by itself. */
export function useChromecastNextEpisode(current: Asset | undefined, nextEpisode: Asset | undefined) {
  const store = useStore<CastRootState>();
  const isOnline = useSelector(selectIsOnline);
  const state = useSyncExternalStore(cast.state.subscribe, cast.state.current);
  const isConnected = state === CastState.CONNECTED;
  const currentId = current?.id;
  const isPlaying = useMediaStatus((status) => getPlayingItem(status)?.assetId === currentId);

  useEffect(() => {
    const content = getAssetContentWithType(nextEpisode, ContentType.MAIN);
    if (!currentId || !nextEpisode || !content || !isOnline || !isConnected || !isPlaying) return;
    let isLate = false;
    // Asked anew before each step that follows a wait, since meanwhile the effect may have been
    // cleaned up, the television may have moved on or something may have been queued.
    const canFollow = () => !isLate && getPlayingItem()?.assetId === currentId && !hasFollower();
    void queueUntilTaken(store, { asset: nextEpisode, content }, canFollow);
    return () => {
      isLate = true;
    };
  }, [currentId, nextEpisode, isOnline, isConnected, isPlaying, store]);
}

function hasFollower() {
  const { queueItems = [], currentItemId } = cast.mediaStatus.current() ?? {};
  // With items 1 and 2 and current item 1, 2 differs from 1: something follows. Without a status
  // both sides are undefined, so nothing does.
  return queueItems.at(-1)?.itemId !== currentItemId;
}

/** It may have been taken although the answer was lost. */
async function queueUntilTaken(store: CastStore, title: CastTitle, canFollow: () => boolean) {
  // The condition runs again after each pause, so an insertion that succeeded despite an error
  // shows up as a follower and isn't sent twice.
  for (let failures = 1; canFollow() && !(await queue(store, title, canFollow)); failures++) {
    await wait(pauseAfter(failures));
  }
}

async function queue(store: CastStore, title: CastTitle, canFollow: () => boolean) {
  const playback = await getChromecastSource(title, 'chromecastNextEpisode');
  if (!playback || !canFollow()) return false;
  const start = { startTime: 0, initialPlaylist: playback.playlist?.[0] };
  const request = toCastRequest(title, playback, start, store.getState());
  try {
    await cast.insertQueueItem({ ...request, autoplay: true, preloadTime: CHROMECAST_PRELOAD_TIME });
    return true;
  } catch (error) {
    console.warn('The television refused the next episode', error);
    return false;
  }
}
