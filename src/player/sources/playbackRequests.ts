/*
 * Sends the player's two requests about an asset: which streams can play it, and what its watch
 * data says, such as the episode that follows. The first answer is read through a shape that names
 * the fields the player uses. Choosing among the streams is left to the caller.
 */
import type { GetAssetTokenType } from '@/common/asset';
import { framesShape, playlistShape } from '@/common/playlist';
import { record, text } from '@/common/shapes';
import { listOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { os } from '@/platform/os';
import type { StreamType } from '@/platform/video/playbackService';
import type { AssetPlayback } from './records';

interface PlaybackRequest {
  assetId: string;
  /** The content's slug. */
  contentId: string;
  /** For outside playback only. */
  type?: GetAssetTokenType;
  playbackId: string;
  deviceId: string;
  streamType: StreamType;
  isOffline?: boolean;
}

interface AssetWatch {
  /** Absent after the last episode. */
  nextAsset?: { uuid: string };
}

const playbackShape = record<AssetPlayback>({
  type: text,
  url: text,
  playlist: playlistShape,
  frames: framesShape,
});

/**
 * The id is encoded so that it stays one segment of the path: "some film/1" is sent as
 * "some%20film%2F1". Content and stream type go in the query, the ids of playback and device in
 * the body.
 */
export async function getAssetPlayback(request: PlaybackRequest): Promise<AssetPlayback[]> {
  const { assetId, contentId, type, playbackId, deviceId, streamType, isOffline } = request;
  // Sent twice in the body, once for the playback and once within the ad parameters.
  const device = { deviceType: os() };
  const response = await api().post<AssetPlayback[]>(
    `/asset/${encodeURIComponent(assetId)}/playback`,
    { type, playbackId, deviceId, device, adParams: { device } },
    {
      params: { contentId, streamType, playing: isOffline ? 'offline' : undefined },
      isRepeatable: true,
    },
  );
  return listOf(response, playbackShape);
}

/**
 * A result without a next asset is the normal end of a show, not a failure.
 */
export async function getAssetWatch(assetId: string): Promise<AssetWatch | undefined> {
  const { data } = await api().get(`/asset/${encodeURIComponent(assetId)}/watch`);
  return data;
}
