import type { Store } from 'redux';
import {
  type ChromecastItem,
  type selectChromecastItem,
  selectWhoWatches,
  setChromecastItem,
} from '@/casting/castingReducer';
import { getPlayingItem } from '@/casting/remote/mediaStatus';
import { getHighestAvailableResolutionOnPlan } from '@/common/account';
import { ContentType } from '@/common/asset';
import type { PlaylistItem } from '@/common/playlist';
import { selectUserPlanQuality } from '@/core/user/selectors';
import { cast, type MediaLoadRequest, MediaPlayerState } from '@/platform/cast';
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
  /** Also after a failure: the television may only have been slow to answer. */
  onPlaying?(): void;
}

let newest: CastTitle | undefined;
/** Ends the wait for what the television was sent last. */
let stopWaiting = () => {};

/** What is on its way to the television. */
export const getExpectedTitle = () => newest;

/** Has the television play a title. Of several that were asked for only the last counts. */
export async function castTitle(store: CastStore, title: CastTitle, options: CastOptions) {
  const startedBy = selectWhoWatches(store.getState());
  newest = title;
  stopWaiting();
  let isPlaying = false;
  try {
    const playback = await getChromecastSource(title, options.reportedAs);
    if (newest !== title) return 'overtaken';
    if (!playback) return 'failed';
    const request = toCastRequest(title, playback, options.findStart(playback), store.getState());
    const take = () => {
      stopWaiting();
      if (isPlaying) return;
      isPlaying = true;
      store.dispatch(setChromecastItem(request.customData, startedBy));
      options.onPlaying?.();
    };
    stopWaiting = waitForReport(request.customData, take);
    await cast.loadMedia(request);
    if (newest !== title) return 'overtaken';
    take();
    return 'playing';
  } catch (error) {
    if (newest !== title) return 'overtaken';
    if (isPlaying) return 'playing';
    options.onRefused(error);
    return 'failed';
  } finally {
    if (newest === title) newest = undefined;
  }
}

/** Until the television tells that it plays this very content, or is left. */
function waitForReport({ assetId, contentId }: ChromecastItem, onPlaying: () => void) {
  const session = cast.session.current()?.id;
  const unsubscribe = cast.mediaStatus.subscribe(() => {
    if (cast.session.current()?.id !== session) return unsubscribe();
    const item = getPlayingItem();
    const isSame = item?.assetId === assetId && item.contentId === contentId;
    if (isSame && cast.mediaStatus.current()?.playerState === MediaPlayerState.PLAYING) onPlaying();
  });
  return unsubscribe;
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
