import { useCallback, useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { ErrorCode } from '@/core/errors/errorCodes';
import { selectIsOnline } from '@/core/settings/selectors';
import type { VideoErrorData } from '@/platform/video';
import { playbackService } from '@/platform/video/playbackService';
import { PLAYER_RECOVER_TIMEOUT } from '@/player/progress/playerTimes';
import { useAutoQualityReduction } from '@/player/quality/useAutoQualityReduction';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { showNetworkConnectionError } from './alerts';
import { getErrorCode } from './getErrorCode';
import { usePlayerErrorEvents } from './usePlayerErrorEvents';
import { videoFailEvent } from './videoFailEvent';

/** What becomes of a failure of the video element: a lost connection, a lower quality or the error view. */
export function useVideoError() {
  usePlayerErrorEvents();
  const isConnectionLost = useConnectionLost();
  const recoverLater = useRecovery();
  const { store, setIsInErrorState, trackVideoPlayerEvent } = useVideoPlayerContext();

  const handleVideoError = useCallback(
    (report: VideoErrorData) => {
      if (isConnectionLost()) return;
      const { isInErrorState } = store.getState();
      setIsInErrorState(true);
      trackVideoPlayerEvent(videoFailEvent(report));
      if (!isInErrorState) recoverLater(report);
    },
    [store, isConnectionLost, recoverLater, setIsInErrorState, trackVideoPlayerEvent],
  );
  return { handleVideoError };
}

/** Offline, the film waits for the connection: the element goes and comes back with a new source. */
function useConnectionLost() {
  const appStore = useStore<Parameters<typeof selectIsOnline>[0]>();
  const { store, setAssetPlayback } = useVideoPlayerContext();

  return useCallback(() => {
    const { isPlayingDownloadedFile, isBuffering } = store.getState();
    if (isPlayingDownloadedFile || selectIsOnline(appStore.getState())) return false;
    if (isBuffering && playbackService().shouldCheckBufferingAfterInternetLost) return true;
    // Of a stall the viewer has been told already.
    if (!isBuffering) showNetworkConnectionError();
    setAssetPlayback(undefined);
    return true;
  }, [store, appStore, setAssetPlayback]);
}

/** Acts on an error some seconds after it, even if the film went on, but not once another stream has replaced it. */
function useRecovery() {
  const { setVideoError } = useVideoPlayerContext();
  const reduction = useAutoQualityReduction();
  const latest = useRef(reduction);
  latest.current = reduction;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const playback = useVideoPlayerState(({ assetPlayback }) => assetPlayback);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the change itself is what counts
  useEffect(() => () => clearTimeout(timer.current), [playback]);

  return useCallback(
    (report: VideoErrorData) => {
      const { qualityRefreshed } = latest.current;
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        const code = getErrorCode(report.error);
        if (code === ErrorCode.P_FORMAT_NOT_SUPPORTED && !qualityRefreshed)
          latest.current.handleReduceQuality();
        else setVideoError({ error: report, code });
      }, PLAYER_RECOVER_TIMEOUT);
    },
    [setVideoError],
  );
}
