import { type Asset, type AssetContent, GetAssetTokenType } from '@/common/asset';
import { cast } from '@/platform/cast';
import { playbackSourceService } from '@/player/sources/playbackSourceService';
import { reportCastError } from './castErrors';

/** A title that a television plays, or is to play. */
export interface CastTitle {
  asset: Asset;
  content: AssetContent;
}

/** The stream for the television that is connected; nothing without one, or when it can't be had. */
export async function getChromecastSource({ asset, content }: CastTitle, reportedAs: string) {
  const { device } = cast.session.current() ?? {};
  if (!device) return undefined;
  try {
    return await playbackSourceService({ contentType: content.type }).getPlaybackSource({
      assetId: asset.id,
      contentId: content.slug,
      type: GetAssetTokenType.CHROMECAST,
      chromecastDeviceId: device.deviceId,
    });
  } catch (error) {
    reportCastError(error, `${reportedAs}/getChromecastSource`);
    return undefined;
  }
}
