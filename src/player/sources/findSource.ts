import type { Store } from 'redux';
import type { ContinueWatchingItem } from '@/catalogue/continueWatching/records';
import { selectProgress, selectUnsentPlace } from '@/catalogue/continueWatching/selectors';
import { ContentType, GetAssetTokenType } from '@/common/asset';
import { SourcePlaybackMode } from '@/common/constants';
import { moveStart } from '@/common/playlist';
import { ErrorCode } from '@/core/errors/errorCodes';
import { playbackService } from '@/platform/video/playbackService';
import { playbackSourceService } from './playbackSourceService';
import type { AssetPlayback, PreparedPlayback } from './records';

export type ProgressState = Parameters<typeof selectUnsentPlace>[0];

export interface Wanted {
  assetId: string;
  /** The content's slug. */
  contentId: string;
  contentType?: ContentType;
  /** Of the downloaded film. */
  downloadUrl?: string;
  isAirplayConnected: boolean;
  mode?: SourcePlaybackMode;
}

export interface FoundSource {
  assetPlayback?: PreparedPlayback;
  /** The downloaded film, played in preference to the stream. */
  offlinePlayback?: PreparedPlayback;
  errorCode?: string;
}

/** What the player is to play: the downloaded film, else the stream. Rejects when the stream is refused. */
export async function findSource(
  { getState }: Pick<Store<ProgressState>, 'getState'>,
  wanted: Wanted,
): Promise<FoundSource> {
  const { assetId, contentId, contentType, downloadUrl, isAirplayConnected, mode } = wanted;
  const isOffline = mode ? mode === SourcePlaybackMode.OFFLINE : downloadUrl !== undefined;
  // A trailer is never downloaded with its film.
  if (isOffline && contentType === ContentType.MAIN) {
    if (!downloadUrl) return { errorCode: ErrorCode.D_INTERRUPTED };
    const file = { id: assetId, url: downloadUrl };
    return { offlinePlayback: playbackService().prepareOfflinePlayback(file) };
  }

  const service = playbackSourceService({ contentType });
  const isUnsent = contentType === ContentType.MAIN && !!selectUnsentPlace(getState(), assetId);
  const type = isAirplayConnected ? GetAssetTokenType.AIRPLAY : undefined;
  const playback = await service.getPlaybackSource({ assetId, contentId, type });
  if (!playback) return { errorCode: ErrorCode.P_ASSET_PLAYBACK_TYPE_MISSING };
  // Meanwhile it may have been sent, or have given way to another device's.
  const left = isUnsent ? selectProgress(getState(), assetId) : undefined;
  return {
    assetPlayback: service.isLive ? { source: { uri: playback.url } } : preparePlayback(playback, left),
    offlinePlayback: undefined,
  };
}

/** The playlist begins at the place that the backend knows, which may be an older one. */
function preparePlayback(
  { url, playlist, frames }: AssetPlayback,
  left?: ContinueWatchingItem,
): PreparedPlayback {
  const source = { uri: url };
  if (!playlist || !left) return { source, playlist, frames };
  return { source, playlist: moveStart(playlist, left.finished ? 0 : left.currentSecond), frames };
}
