import type { Store } from 'redux';
import {
  type ChromecastItem,
  type selectChromecastItem,
  selectWhoWatches,
  setChromecastItem,
} from '@/casting/castingReducer';
import { getHighestAvailableResolutionOnPlan } from '@/common/account';
import { ContentType } from '@/common/asset';
import type { PlaylistItem } from '@/common/playlist';
import { selectUserPlanQuality } from '@/core/user/selectors';
import { cast, type MediaLoadRequest } from '@/platform/cast';
import type { AssetPlayback } from '@/player/sources/records';
import { type CastTitle, getChromecastSource } from './getChromecastSource';

/** What of the store's state a television is told from. */
export type CastRootState = Parameters<typeof selectWhoWatches>[0] &
  Parameters<typeof selectChromecastItem>[0];
export type CastStore = Store<CastRootState>;

interface CastRequest extends MediaLoadRequest {
  customData: ChromecastItem;
}

interface Start {
  /** Seconds. */
  startTime: number;
  initialPlaylist?: PlaylistItem;
}

interface CastOptions {
  /** Begins the source tag of a report. */
  reportedAs: string;
  /** Asked at the last moment. */
  findStart(playback: AssetPlayback): Start;
  onRefused(error: unknown): void;
}

let newest: CastTitle | undefined;

/** What is on its way to the television. */
export const getExpectedTitle = () => newest;

/** Has the television play a title. Of several that were asked for only the last counts. */
export async function castTitle(store: CastStore, title: CastTitle, options: CastOptions) {
  const startedBy = selectWhoWatches(store.getState());
  newest = title;
  try {
    const playback = await getChromecastSource(title, options.reportedAs);
    if (newest !== title) return 'overtaken';
    if (!playback) return 'failed';
    const request = toCastRequest(title, playback, options.findStart(playback), store.getState());
    await cast.loadMedia(request);
    if (newest !== title) return 'overtaken';
    store.dispatch(setChromecastItem(request.customData, startedBy));
    return 'playing';
  } catch (error) {
    if (newest !== title) return 'overtaken';
    options.onRefused(error);
    return 'failed';
  } finally {
    if (newest === title) newest = undefined;
  }
}

export function toCastRequest(
  { asset, content }: CastTitle,
  assetPlayback: AssetPlayback,
  { startTime, initialPlaylist }: Start,
  state: CastRootState,
): CastRequest {
  return {
    customData: { assetId: asset.id, contentId: content.sourceUuid, assetPlayback, initialPlaylist },
    // A live stream goes on at its newest second.
    startTime: content.type === ContentType.LIVE ? undefined : startTime,
    mediaInfo: {
      contentUrl: assetPlayback.url,
      customData: {
        maxQuality: getHighestAvailableResolutionOnPlan(selectUserPlanQuality(state)),
        contentType: content.type,
        frames: assetPlayback.frames,
      },
    },
  };
}
