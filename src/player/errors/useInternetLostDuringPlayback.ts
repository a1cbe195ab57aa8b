import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { showNetworkConnectionError } from './alerts';

/** A stream is loaded again when the connection returns; a downloaded film doesn't notice. */
export function useInternetLostDuringPlayback() {
  const { store, setAssetPlayback, handleRefreshSource } = useVideoPlayerContext();
  const isOnline = useSelector(selectIsOnline);
  const isStalled = useVideoPlayerState(
    ({ isBuffering, isPlayingDownloadedFile }) => isBuffering && !isPlayingDownloadedFile,
  );
  const wasOnline = useRef(isOnline);

  useEffect(() => {
    const isRegained = isOnline && !wasOnline.current;
    wasOnline.current = isOnline;
    if (!isRegained || store.getState().isPlayingDownloadedFile) return;
    setAssetPlayback(undefined);
    handleRefreshSource();
  }, [isOnline, store, setAssetPlayback, handleRefreshSource]);

  useEffect(() => {
    if (isStalled && !isOnline) showNetworkConnectionError();
  }, [isStalled, isOnline]);
}
