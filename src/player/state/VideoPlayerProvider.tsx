/*
 * Creates the store and the player object of one player screen, keeps both for as long as the
 * provider is mounted, and hands the player down through context. The first props seed the state;
 * streams, a next episode or a downloaded file's flag that come later are written into the store
 * by layout effects, in the order they stand here. Upkeep sits inside the context because
 * useHeartbeat reads the player from it.
 */
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { getInitialPlaylistStartTime, PlaylistItemType } from '@/common/playlist';
import { useChangeEpisode } from '@/player/progress/useChangeEpisode';
import { useSaveVideoProgress } from '@/player/progress/useSaveVideoProgress';
import { useTrackVideoPlayerEvent } from '@/player/progress/useTrackVideoPlayerEvent';
import { useSetHighestAvailableQuality } from '@/player/quality/useSetHighestAvailableQuality';
import { PLAYER_STATUS } from '@/player/sources/playerStatus';
import { createVideoPlayer, type Surroundings } from './createVideoPlayer';
import { takePlayback } from './playbackStart';
import { useHeartbeat } from './useHeartbeat';
import { VideoPlayerContext } from './VideoPlayerContext';
import { getInitialState, type VideoPlayerState } from './videoPlayerState';
import { createVideoPlayerStore } from './videoPlayerStore';

type GivenState = Pick<
  Partial<VideoPlayerState>,
  | 'asset'
  | 'content'
  | 'parent'
  | 'shouldReturnToRootPage'
  | 'nextEpisode'
  | 'isFinished'
  | 'isPlayingDownloadedFile'
  | 'assetPlayback'
  | 'offlinePlayback'
  | 'playbackId'
  | 'sourceRoute'
>;

export interface VideoPlayerProviderProps
  extends GivenState,
    Pick<Surroundings, 'onVideoError' | 'handleRefreshSource'> {
  /** Where the viewer stopped, as far as this device knows; a downloaded film starts there. */
  watchedSecond?: number;
  children?: ReactNode;
}

/** The state of one player screen, and what goes on in it whether or not the film is shown. */
export function VideoPlayerProvider({
  onVideoError,
  handleRefreshSource,
  watchedSecond,
  children,
  ...given
}: VideoPlayerProviderProps) {
  // Only the first render's props get into the state this way. A later change reaches the store
  // only if an effect below passes it on.
  const [store] = useState(() =>
    createVideoPlayerStore(getInitialState({ ...given, playerStatus: PLAYER_STATUS.IDLE })),
  );
  const surroundings: Surroundings = {
    onVideoError,
    handleRefreshSource,
    trackVideoPlayerEvent: useTrackVideoPlayerEvent(store),
    changeEpisode: useChangeEpisode(store),
  };
  // The player outlives the render that made it, so its handlers ask this ref at each call. A
  // captured object would leave them with the first render's callbacks.
  const latest = useRef(surroundings);
  latest.current = surroundings;
  const [player] = useState(() => createVideoPlayer(store, () => latest.current));

  const { assetPlayback, offlinePlayback, nextEpisode, isPlayingDownloadedFile } = given;
  useLayoutEffect(() => {
    if (assetPlayback) takePlayback(store, assetPlayback);
  }, [store, assetPlayback]);
  useLayoutEffect(() => {
    // The error state belongs to the file before, so it is left before the new one is stored.
    if (!offlinePlayback) return;
    player.setIsInErrorState(false);
    player.setOfflinePlayback(offlinePlayback);
  }, [player, offlinePlayback]);
  useLayoutEffect(() => {
    if (nextEpisode) player.setNextEpisode(nextEpisode);
  }, [player, nextEpisode]);
  useLayoutEffect(() => {
    if (isPlayingDownloadedFile) player.setIsPlayingDownloadedFile(true);
  }, [player, isPlayingDownloadedFile]);
  useLayoutEffect(() => {
    // Runs after takePlayback, so a start time other than 0 found there wins over the watched
    // second. A watched second of 0 changes nothing.
    if (!isPlayingDownloadedFile || !watchedSecond || store.getState().startVideoTime) return;
    const watched = { type: PlaylistItemType.PLAY_CONTENT, start: watchedSecond, end: watchedSecond };
    player.setVideoStartTime(getInitialPlaylistStartTime(watched));
    player.setActivePlaylist(watched);
  }, [player, store, isPlayingDownloadedFile, watchedSecond]);

  return (
    <VideoPlayerContext value={player}>
      <Upkeep />
      {children}
    </VideoPlayerContext>
  );
}

/**
 * A component of its own, because the provider can't read the context that it provides itself.
 */
function Upkeep() {
  useSetHighestAvailableQuality();
  useHeartbeat();
  useSaveVideoProgress();
  return null;
}
