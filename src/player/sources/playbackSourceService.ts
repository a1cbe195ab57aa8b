/*
 * Picks a service by the content type and by whether advertisements play; the service carries the
 * flags for the player's controls and fetches the stream. Live and recorded content differ in the
 * stream type they ask for and in how they meet an empty result, but both go through findPlayback,
 * which sends the request and selects one stream from the answer.
 */
import { ContentType, type GetAssetTokenType } from '@/common/asset';
import { device } from '@/platform/device';
import { uuid } from '@/platform/random';
import { GetSourceTypeVariant, playbackService, StreamType } from '@/platform/video/playbackService';
import { getAssetPlayback } from './playbackRequests';
import type { AssetPlayback } from './records';

interface SourceRequest {
  assetId: string;
  /** The content's slug. */
  contentId: string;
  type?: GetAssetTokenType;
  /** The cast device that will play the stream in place of this one. */
  chromecastDeviceId?: string;
  /** For a download. */
  isOffline?: boolean;
}

/** Where a kind of content gets its stream, and what the viewer can do with it. */
export interface SourceService {
  canSeek: boolean;
  shouldDisplayCurrentTime: boolean;
  shouldDisplayDuration: boolean;
  canChangeTracks: boolean;
  isLive: boolean;
  getPlaybackSource(request: SourceRequest): Promise<AssetPlayback | undefined>;
}

const LiveSourceService: SourceService = {
  canSeek: false,
  shouldDisplayCurrentTime: false,
  shouldDisplayDuration: false,
  canChangeTracks: false,
  isLive: true,
  async getPlaybackSource(request) {
    // The override comes after the spread, so a live request goes out as not offline even when the
    // caller passed true.
    const playback = await findPlayback({ ...request, isOffline: false }, StreamType.HLS);
    // A live stream that can't be found rejects, while the other services resolve to undefined, so
    // callers have to be ready for both.
    if (!playback) throw new Error('Asset playback not found');
    return playback;
  },
};

const VODSourceService: SourceService = {
  canSeek: true,
  shouldDisplayCurrentTime: true,
  shouldDisplayDuration: true,
  canChangeTracks: true,
  isLive: false,
  getPlaybackSource(request) {
    const variant = request.chromecastDeviceId ? GetSourceTypeVariant.CHROMECAST : undefined;
    return findPlayback(request, playbackService().getSourceType({ variant }));
  },
};

const AdsSourceService: SourceService = { ...VODSourceService, canSeek: false };

interface Playing {
  contentType?: ContentType;
  isPlayingAds?: boolean;
}

export function playbackSourceService({ contentType, isPlayingAds = false }: Playing): SourceService {
  if (contentType === ContentType.LIVE) return LiveSourceService;
  return isPlayingAds ? AdsSourceService : VODSourceService;
}

async function findPlayback({ chromecastDeviceId, ...request }: SourceRequest, streamType: StreamType) {
  // With a cast device, this device's id isn't looked up; the destructuring keeps
  // chromecastDeviceId itself out of the request.
  const deviceId = chromecastDeviceId ?? (await device.uniqueId());
  const answer = await getAssetPlayback({ ...request, streamType, deviceId, playbackId: uuid() });
  // An entry of the right type but without a URL is passed over in favour of a later one.
  return answer.find(({ type, url }) => type === streamType && url);
}
