import isEqual from 'fast-deep-equal';
import type { Store } from 'redux';
import { selectAirplayConnected } from '@/casting/castingReducer';
import type { Asset, AssetContent } from '@/common/asset';
import { selectDownloadedAsset } from '@/downloads/selectors';
import { type FoundSource, findSource, type ProgressState, type Wanted } from './findSource';

export type PlaybackState = Parameters<typeof selectAirplayConnected>[0] &
  Parameters<typeof selectDownloadedAsset>[0] &
  ProgressState;

type PlaybackStore = Pick<Store<PlaybackState>, 'getState'>;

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
  ahead = { wanted, found: findSource(store, wanted), askedAt: Date.now() };
  ahead.found.catch(() => undefined);
}

/** The source with which a player begins. */
export function findFirstSource(store: PlaybackStore, wanted: Wanted): Promise<FoundSource> {
  const found = findAsked(wanted) ?? findSource(store, wanted);
  ahead = undefined;
  return found;
}
