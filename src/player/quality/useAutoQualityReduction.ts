/*
 * Decides what follows when a picture can't be decoded: a reload under a lower bitrate limit, a
 * question to the viewer, or an error. The limit in the player's quality is also its memory, for
 * it tells the next call which track has failed. The state is read from the store at the time of
 * the call, so the callback needn't change with it.
 */
import { useCallback, useState } from 'react';
import { DEFAULT_WIDTH_WHEN_AUTO_REDUCING } from '@/common/constants';
import { ErrorCode } from '@/core/errors/errorCodes';
import { dialog } from '@/platform/dialog';
import type { VideoTrack } from '@/platform/video';
import { useVideoPlayerContext } from '@/player/state/VideoPlayerContext';
import type { VideoPlayerState } from '@/player/state/videoPlayerState';
import { findWidestTrack } from './chooseTrack';

/** Steps down from a quality that the device can't decode. The last step asks the viewer; after it nothing is left. */
export function useAutoQualityReduction() {
  const { store, setQuality, setVideoError, handleRefreshSource } = useVideoPlayerContext();
  const [qualityRefreshed, setQualityRefreshed] = useState(false);

  const handleReduceQuality = useCallback(() => {
    const reload = (track?: VideoTrack) => {
      // Without a narrower track the limit stays as it is, and the source is just loaded anew.
      if (track) setQuality({ maxBitrate: track.bitrate });
      handleRefreshSource();
    };
    const failed = findFailedTrack(store.getState());
    const tracks = store.getState().videoData?.videoTracks ?? [];
    // One less than the failed width leaves out other tracks of that same width too: after 1280
    // the search ends at 1279.
    const narrower = failed && findWidestTrack(tracks, failed.width - 1);

    if (failed && failed.width <= DEFAULT_WIDTH_WHEN_AUTO_REDUCING) {
      dialog.show({
        title: 'Your device does not support a higher-quality video',
        message: 'Stream quality will be adjusted to give you the best experience for your conditions.',
        buttons: [
          {
            text: 'OK',
            onPress() {
              reload(narrower);
              setQualityRefreshed(true);
            },
          },
        ],
        cancelable: false,
      });
      return;
    }
    const usual = tracks.find(({ width }) => width === DEFAULT_WIDTH_WHEN_AUTO_REDUCING);
    // The failed track is wider than the usual step here, so the usual one is a real step down: of
    // 480, 720, 960 and 1280 it takes 960. Without a known failed track, narrower is undefined and
    // the error is set.
    if (narrower) reload(usual ?? narrower);
    else setVideoError({ code: ErrorCode.P_FORMAT_NOT_SUPPORTED });
  }, [store, setQuality, setVideoError, handleRefreshSource]);

  return { handleReduceQuality, qualityRefreshed };
}

/** After a step down that failed too, the track reported last is still the one from before it. */
function findFailedTrack({ videoData, currentVideoTrack, quality }: VideoPlayerState) {
  const { maxBitrate } = quality;
  // No limit, or one of 0, lets every track through.
  const isWithinLimit = ({ bitrate }: VideoTrack) => !maxBitrate || bitrate <= maxBitrate;
  if (currentVideoTrack && isWithinLimit(currentVideoTrack)) return currentVideoTrack;
  return findWidestTrack(videoData?.videoTracks.filter(isWithinLimit) ?? []);
}
