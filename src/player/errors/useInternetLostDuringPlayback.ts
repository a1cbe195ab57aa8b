import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { showNetworkConnectionError } from './alerts';

/**
 * A stream is loaded again when the connection returns; a downloaded film doesn't notice. One in a small window waits for
 * the viewer: an iPhone's window would close, and Android's go on without the player knowing where.
 */
export function useInternetLostDuringPlayback() {
  const { store, setAssetPlayback, handleRefreshSource } = useVideoPlayerContext();
  const isOnline = useSelector(selectIsOnline);
  const isPictureInPicture = useVideoPlayerState((state) => state.pictureInPictureActive);
  const isStalled = useVideoPlayerState(
    ({ isBuffering, isPlayingDownloadedFile }) => isBuffering && !isPlayingDownloadedFile,
  );
  const wasLost = useRef(false);

  useEffect(() => {
    if (!isOnline) wasLost.current = true;
    if (!isOnline || isPictureInPicture || !wasLost.current) return;
    wasLost.current = false;
    if (store.getState().isPlayingDownloadedFile) return;
    setAssetPlayback(undefined);
    handleRefreshSource();
  }, [isOnline, isPictureInPicture, store, setAssetPlayback, handleRefreshSource]);

  useEffect(() => {
    if (isStalled && !isOnline) showNetworkConnectionError();
  }, [isStalled, isOnline]);
}
