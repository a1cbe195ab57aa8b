import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { selectAirplayConnected } from '@/casting/castingReducer';
import { selectIsOnline } from '@/core/settings/selectors';
import { useIsAppLeft } from '@/platform/appState/useIsAppLeft';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { showNetworkConnectionError } from './alerts';

/**
 * A stream is loaded again when the connection returns; a downloaded film doesn't notice. While the app is left it waits
 * for the viewer: an iPhone's small window would close, and Android's go on without the player knowing where.
 */
export function useInternetLostDuringPlayback() {
  const { store, setAssetPlayback, handleRefreshSource } = useVideoPlayerContext();
  const isOnline = useSelector(selectIsOnline);
  const isLeft = useIsAppLeft();
  // Somebody watches it there.
  const isOnTelevision = useSelector(selectAirplayConnected);
  const isWaiting = isLeft && !isOnTelevision;
  const isStalled = useVideoPlayerState(
    ({ isBuffering, isPlayingDownloadedFile }) => isBuffering && !isPlayingDownloadedFile,
  );
  const wasLost = useRef(false);

  useEffect(() => {
    if (!isOnline) wasLost.current = true;
    if (!isOnline || isWaiting || !wasLost.current) return;
    wasLost.current = false;
    if (store.getState().isPlayingDownloadedFile) return;
    setAssetPlayback(undefined);
    handleRefreshSource();
  }, [isOnline, isWaiting, store, setAssetPlayback, handleRefreshSource]);

  useEffect(() => {
    if (isStalled && !isOnline) showNetworkConnectionError();
  }, [isStalled, isOnline]);
}
