import type { ProgressUpdate } from '@/catalogue/continueWatching/actions';
import type { ContinueWatchingItem } from '@/catalogue/continueWatching/records';
import { type Asset, AssetType, ContentType, ContinueWatchingEvent, type Frame } from '@/common/asset';
import { isAssetLiveType } from '@/common/live';
import { getInitialPlaylistStartTime, isAdPlaylist } from '@/common/playlist';
import type { SaveContinueWatchingParams } from '@/core/navigation/playerRoute';
import type { VideoPlayerState } from '@/player/state/videoPlayerState';
import { shouldSaveNextEpisode } from './shouldSaveNextEpisode';

/** An episode at second 0 counts as not begun, and the viewer's place in the show would be lost. */
const FIRST_SECOND = 1;

/**
 * Whether the position is the viewer's place in the film: not before the film stands where it resumes, nor in the
 * advertisements ahead of it.
 */
export function hasProgress({ asset, content, videoData, activePlaylist }: VideoPlayerState) {
  const isInOpeningBreak = isAdPlaylist(activePlaylist) && activePlaylist?.start === 0;
  return (
    content?.type === ContentType.MAIN && !isAssetLiveType(asset) && Boolean(videoData) && !isInOpeningBreak
  );
}

/** The last moments that a resumed film shows again are no step back, or every opening would cost some more. */
export function getPlace({ currentSecond, activePlaylist, assetPlayback }: VideoPlayerState) {
  if (!activePlaylist || isAdPlaylist(activePlaylist)) return currentSecond;
  const begun = getInitialPlaylistStartTime(activePlaylist, assetPlayback?.frames);
  const isSeenAgain = currentSecond >= begun && currentSecond < activePlaylist.start;
  return isSeenAgain ? activePlaylist.start : currentSecond;
}

/** What there is to save while a title plays: its position, and the next episode's first one once it is finished. */
export function getProgressUpdates(state: VideoPlayerState, event: ContinueWatchingEvent): ProgressUpdate[] {
  const { asset, content, videoData, assetPlayback, nextEpisode } = state;
  if (!asset || !hasProgress(state)) return [];
  const currentSecond = getPlace(state);
  const position = { frames: content?.frames, currentTime: currentSecond, duration: videoData?.duration };
  const finished = shouldSaveNextEpisode(position);
  const item: ContinueWatchingItem = {
    assetUuid: asset.id,
    rootId: asset.rootId,
    parentId: asset.parentId,
    currentSecond: asset.type === AssetType.EPISODE ? Math.max(currentSecond, FIRST_SECOND) : currentSecond,
    event: finished ? ContinueWatchingEvent.FINISHED : event,
    finished,
  };
  return withNextEpisode(item, assetPlayback?.frames, nextEpisode);
}

/** The same for an episode whose player gives way to another episode's. */
export function getLastProgressUpdates(state: VideoPlayerState, left: SaveContinueWatchingParams) {
  if (!hasProgress(state)) return [];
  const { currentEpisode, currentSecond, duration, frames, rootId, parentId } = left;
  const item: ContinueWatchingItem = {
    assetUuid: currentEpisode.id,
    rootId,
    parentId,
    currentSecond,
    event: ContinueWatchingEvent.CLOSED,
    finished: shouldSaveNextEpisode({ frames, currentTime: currentSecond, duration }),
  };
  return withNextEpisode(item, frames, state.nextEpisode);
}

/** Once an episode is finished, its show is offered with the next one. */
export function withNextEpisode(
  continueWatchingItem: ContinueWatchingItem,
  frames?: Frame[],
  nextEpisode?: Asset,
): ProgressUpdate[] {
  const update = { continueWatchingItem, frames };
  if (!continueWatchingItem.finished || !nextEpisode) return [update];
  const { id: assetUuid, rootId, parentId } = nextEpisode;
  const next: ContinueWatchingItem = {
    assetUuid,
    rootId,
    parentId,
    currentSecond: FIRST_SECOND,
    event: ContinueWatchingEvent.NEXT_INITIALIZED,
    finished: false,
    createdAt: continueWatchingItem.createdAt,
  };
  return [update, { continueWatchingItem: next, frames }];
}
