/*
 * Finds what a player screen plays and keeps it in state with a loading flag and an error code. A
 * load starts on mounting, when one of its inputs changes, and on handleRefresh; the first real
 * one may use what was asked for earlier, later ones are repeated after a lost answer. Starting a
 * load outdates the one before, and an outdated load writes no result or error to the state.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { selectAirplayConnected } from '@/casting/castingReducer';
import type { Asset, AssetContent } from '@/common/asset';
import type { SourcePlaybackMode } from '@/common/constants';
import { useNewestRun } from '@/common/useNewestRun';
import { HttpError } from '@/core/api/http';
import { insist } from '@/core/api/insist';
import { captureError, Severity } from '@/core/errors/captureError';
import { ErrorCode } from '@/core/errors/errorCodes';
import { dataAged } from '@/core/user/actions';
import { selectDownloadedAsset } from '@/downloads/selectors';
import { uuid } from '@/platform/random';
import { preloadVideoEngine } from '@/platform/video';
import { showStreamConcurrencyError } from '@/player/errors/alerts';
import { useLeavePlayer } from '@/player/screen/useLeavePlayer';
import { type FoundSource, findSource } from './findSource';
import { findFirstSource, type PlaybackState } from './firstSource';
import { mapErrorToCustomCode } from './mapErrorToCustomCode';

interface SourceState extends FoundSource {
  isLoadingAssetPlayback: boolean;
}

/** The source of one player screen. An error code stays until a refresh, whatever is loaded meanwhile. */
export function useVideoPlayerSource(asset: Asset | undefined, content: AssetContent | undefined) {
  const [state, setState] = useState<SourceState>({ isLoadingAssetPlayback: false });
  // uuid is passed uncalled, so React calls it for the first render and the id then stays the same
  // for the screen, through refreshes too.
  const [playbackId] = useState(uuid);
  const isAirplayConnected = useSelector(selectAirplayConnected);
  const downloadUrl = useSelector(
    (store: Parameters<typeof selectDownloadedAsset>[0]) => selectDownloadedAsset(store, asset?.id)?.url,
  );
  const leavePlayer = useRef<() => void>(undefined);
  // Kept in a ref so that the alert calls the newest function, and load needn't depend on it,
  // which could start loads anew.
  leavePlayer.current = useLeavePlayer();
  const beginLoad = useNewestRun();
  const store = useStore<PlaybackState>();
  const isFirst = useRef(true);
  const { slug, type: contentType } = content ?? {};

  /** What has failed isn't played again: the player waits for another source. */
  const setErrorCode = useCallback((errorCode?: string) => {
    const failed = errorCode ? { assetPlayback: undefined, offlinePlayback: undefined } : {};
    setState((held) => ({ ...held, ...failed, errorCode }));
  }, []);

  const load = useCallback(
    async (mode?: SourcePlaybackMode) => {
      // Comes before the early returns: even when the asset or slug is gone, the load still under
      // way must become outdated.
      const thisLoad = beginLoad();
      if (!asset) return;
      if (!slug) return setErrorCode(ErrorCode.P_ASSET_PLAYBACK_TYPE_MISSING);
      const settle = (found: FoundSource) =>
        setState((held) => ({ ...held, ...found, isLoadingAssetPlayback: false }));

      const isBeginning = isFirst.current;
      // Set after the checks above, so a render that has no asset or slug yet doesn't use up the
      // first load.
      isFirst.current = false;
      setState((held) => ({ ...held, isLoadingAssetPlayback: true }));
      try {
        const wanted = { assetId: asset.id, contentId: slug, contentType, downloadUrl, isAirplayConnected };
        // In mid-film, after a gap, the line may well fail once more.
        const findAgain = async () => (thisLoad.aborted ? {} : findSource(store, { ...wanted, mode }));
        const found = await (isBeginning ? findFirstSource(store, wanted) : insist(findAgain));
        if (!thisLoad.aborted) settle(found);
      } catch (error) {
        if (thisLoad.aborted) return;
        const code = mapErrorToCustomCode(findReason(error));
        // Ends the loading state but leaves the sources; setErrorCode below drops them, which the
        // return for too many screens skips.
        settle({});
        if (code === ErrorCode.P_STREAM_CONCURRENCY_ERROR) {
          showStreamConcurrencyError(() => leavePlayer.current?.());
          return;
        }
        if (code === ErrorCode.P_ACCESS_FORBIDDEN) {
          // The catalogue had offered it: a plan may have ended since.
          store.dispatch(dataAged());
        }
        setErrorCode(code);
        captureError(error, 'videoPlayer/fetchAssetPlaybackUrls', Severity.Error, {
          tags: { assetId: asset.id, assetName: asset.name, code, playbackId },
        });
      }
    },
    [asset, slug, contentType, downloadUrl, isAirplayConnected, playbackId, store, setErrorCode, beginLoad],
  );

  // The player's code arrives while the backend looks for the stream.
  useEffect(preloadVideoEngine, []);
  // load gets a new identity when, for example, AirPlay connects or a download's URL appears, and
  // that starts the next load, without a mode.
  useEffect(() => {
    load();
  }, [load]);

  const handleRefresh = useCallback(
    ({ mode }: { mode?: SourcePlaybackMode } = {}) => {
      setErrorCode(undefined);
      load(mode);
    },
    [setErrorCode, load],
  );

  return { ...state, setErrorCode, handleRefresh, playbackId };
}

/**
 * An error that isn't an HttpError, or has no response, gives undefined. An empty reasonCode
 * counts as missing because of ||, and code is taken instead.
 */
function findReason(error: unknown): string | undefined {
  const answer = error instanceof HttpError ? error.response?.data : undefined;
  return answer?.reasonCode || answer?.code;
}
