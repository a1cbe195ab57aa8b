import isEqual from 'fast-deep-equal';
import type { Store } from 'redux';
import { selectAirplayConnected } from '@/casting/castingReducer';
import { updateWatchingProgress } from '@/catalogue/continueWatching/actions';
import type { Asset, AssetContent } from '@/common/asset';
import { wait } from '@/common/wait';
import { selectIsLoading } from '@/core/store/appSelectors';
import { selectDownloadedAsset } from '@/downloads/selectors';
import { type FoundSource, findSource, type Wanted } from './findSource';

export type PlaybackState = Parameters<typeof selectAirplayConnected>[0] &
  Parameters<typeof selectDownloadedAsset>[0] &
  Parameters<typeof selectIsLoading>[0];

type PlaybackStore = Pick<Store<PlaybackState>, 'getState'>;

const LOOK_EVERY_MS = 50;
const PATIENCE = 3000;
/** Milliseconds. What no player has taken by then was for none. */
const FRESH = 5000;

let ahead: { wanted: Wanted; found: Promise<FoundSource>; askedAt: number } | undefined;

const findAsked = (wanted: Wanted) =>
  ahead && Date.now() - ahead.askedAt < FRESH && isEqual(ahead.wanted, wanted) ? ahead.found : undefined;

/** At the press, because drawing the player's screen takes a moment; once for a double tap. */
export function askAhead(store: PlaybackStore, asset: Asset, { slug, type }: AssetContent) {
  const wanted = {
    assetId: asset.id,
    contentId: slug,
    contentType: type,
    downloadUrl: selectDownloadedAsset(store.getState(), asset.id)?.url,
    isAirplayConnected: selectAirplayConnected(store.getState()),
  };
  if (findAsked(wanted)) return;
  ahead = { wanted, found: ask(store, wanted), askedAt: Date.now() };
  ahead.found.catch(() => undefined);
}

/** The source with which a player begins. */
export function findFirstSource(store: PlaybackStore, wanted: Wanted): Promise<FoundSource> {
  const found = findAsked(wanted) ?? ask(store, wanted);
  ahead = undefined;
  return found;
}

/** The stream comes with the place where it resumes, so a save of that place has to arrive before it is asked for. */
async function ask({ getState }: PlaybackStore, wanted: Wanted) {
  const isSaving = () => selectIsLoading(getState(), updateWatchingProgress.request.type, wanted.assetId);
  for (let patience = PATIENCE; patience > 0 && isSaving(); patience -= LOOK_EVERY_MS) {
    await wait(LOOK_EVERY_MS);
  }
  return findSource(wanted);
}
