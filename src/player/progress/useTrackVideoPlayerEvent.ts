/*
 * Sends the player's events to the tracker, each with the playback id and a context that describes
 * the title and, except for PLAYER_READY, the playback. The state is read from the store when an
 * event is sent, so the returned callback doesn't change as the film goes on. An event that may
 * not be sent gives undefined.
 */
import { useCallback } from 'react';
import { EventContext, SchemaVersion, TrackEvent } from '@/common/analytics';
import { shouldTrackEvents } from '@/common/constants';
import { isAssetLiveType } from '@/common/live';
import { useTracker } from '@/core/tracker/useTracker';
import { playbackService } from '@/platform/video/playbackService';
import { isPlayerInitialized } from '@/player/sources/playerStatus';
import type { TrackVideoPlayerEvent } from '@/player/state/VideoPlayerContext';
import type { VideoPlayerState } from '@/player/state/videoPlayerState';
import type { VideoPlayerStore } from '@/player/state/videoPlayerStore';

/** The player's own events. Advertisements, trailers and a player that hasn't loaded send next to none. */
export function useTrackVideoPlayerEvent(store: VideoPlayerStore): TrackVideoPlayerEvent {
  const { trackEvent } = useTracker();

  return useCallback(
    ({ event, data, version = SchemaVersion.V200 }) => {
      const state = store.getState();
      const { asset, content, isPlayingAds, playerStatus, playbackId } = state;
      if (!asset || !shouldTrackEvents(content)) return undefined;
      const isReady = event === TrackEvent.PLAYER_READY;
      // PLAYER_READY passes even during advertisements or before the player is initialized; other
      // events wait for both to be over.
      if (!isReady && (isPlayingAds || !isPlayerInitialized(playerStatus))) return undefined;

      return trackEvent({
        event,
        data: { ...data, playback_id: playbackId },
        version,
        eventContext: {
          context: EventContext.PLAYBACK_CONTEXT,
          version: SchemaVersion.V102,
          data: { ...(!isReady && describePlayback(state)), ...describeTitle(state) },
        },
      });
    },
    [store, trackEvent],
  );
}

/**
 * Spreading false, 0 or undefined adds no key, so a live asset gets no position and a track
 * without a width no quality. The length is the asset's, in whole seconds and at least 1: 599.6
 * gives 600, and a missing or zero duration gives 1.
 */
function describePlayback({ asset, currentSecond, currentVideoTrack }: VideoPlayerState) {
  return {
    video_format: playbackService().videoFormat,
    ...(!isAssetLiveType(asset) && {
      playback_position: currentSecond,
      video_duration: Math.round(asset?.duration ?? 0) || 1,
    }),
    ...(currentVideoTrack?.width && { video_quality: currentVideoTrack.width }),
  };
}

/**
 * Missing values become empty strings, except the content type, which stays undefined without a
 * content.
 */
function describeTitle({ asset, content }: VideoPlayerState) {
  return {
    asset_id: asset?.id ?? '',
    asset_name: asset?.administrativeName ?? '',
    content_id: content?.slug ?? '',
    content_type: content?.type.toLowerCase(),
    source_id: content?.sourceUuid ?? '',
  };
}
