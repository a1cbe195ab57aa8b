import { useEffect, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import { type CastRootState, type CastStore, toCastRequest } from '@/casting/titles/castTitle';
import { type CastTitle, getChromecastSource } from '@/casting/titles/getChromecastSource';
import { type Asset, ContentType, getAssetContentWithType } from '@/common/asset';
import { CHROMECAST_PRELOAD_TIME } from '@/common/constants';
import { CastState, cast } from '@/platform/cast';
import { useNextEpisode } from '@/player/sources/useNextEpisode';
import { getPlayingItem, useMediaStatus } from './mediaStatus';

/** Has the next episode follow by itself. */
export function useChromecastNextEpisode(current: Asset | undefined) {
  const store = useStore<CastRootState>();
  const { nextEpisode } = useNextEpisode(current);
  const state = useSyncExternalStore(cast.state.subscribe, cast.state.current);
  const isConnected = state === CastState.CONNECTED;
  const currentId = current?.id;
  const isPlaying = useMediaStatus((status) => getPlayingItem(status)?.assetId === currentId);

  useEffect(() => {
    const content = getAssetContentWithType(nextEpisode, ContentType.MAIN);
    if (!currentId || !nextEpisode || !content || !isConnected || !isPlaying) return;
    let isLate = false;
    const canFollow = () => !isLate && getPlayingItem()?.assetId === currentId && !hasFollower();
    void queue(store, { asset: nextEpisode, content }, canFollow);
    return () => {
      isLate = true;
    };
  }, [currentId, nextEpisode, isConnected, isPlaying, store]);
}

function hasFollower() {
  const { queueItems = [], currentItemId } = cast.mediaStatus.current() ?? {};
  return queueItems.at(-1)?.itemId !== currentItemId;
}

async function queue(store: CastStore, title: CastTitle, canFollow: () => boolean) {
  if (!canFollow()) return;
  const playback = await getChromecastSource(title, 'chromecastNextEpisode');
  if (!playback || !canFollow()) return;
  const start = { startTime: 0, initialPlaylist: playback.playlist?.[0] };
  const request = toCastRequest(title, playback, start, store.getState());
  try {
    await cast.insertQueueItem({ ...request, autoplay: true, preloadTime: CHROMECAST_PRELOAD_TIME });
  } catch (error) {
    console.warn('The television refused the next episode', error);
  }
}
