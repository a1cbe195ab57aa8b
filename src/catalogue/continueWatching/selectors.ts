import { type Asset, AssetType, ContinueWatchingEvent } from '@/common/asset';
import type { ContinueWatchingItem } from './records';
import type { ContinueWatchingState } from './reducer';

interface WithContinueWatching {
  continueWatching: ContinueWatchingState;
}

export const selectContinueWatching = (state: WithContinueWatching) =>
  state.continueWatching.continueWatchingData;

/** Where the viewer was last, as long as the backend may not know it. Where the next episode was left only it knows. */
export function selectUnsavedProgress({ continueWatching }: WithContinueWatching, assetId: string) {
  const item = continueWatching.unsaved?.[assetId];
  return item?.event === ContinueWatchingEvent.NEXT_INITIALIZED ? undefined : item;
}

export const selectAssetWatchingProgress =
  (asset: Asset | undefined) =>
  (state: WithContinueWatching): ContinueWatchingItem | undefined => {
    const { continueWatchingData: held = {}, unsaved = {} } = state.continueWatching;
    if (asset?.type === AssetType.MOVIE || asset?.type === AssetType.EPISODE) {
      return selectUnsavedProgress(state, asset.id) ?? held[asset.id];
    }
    if (asset?.type !== AssetType.SHOW) return undefined;
    const isOfShow = ({ rootId, assetUuid }: ContinueWatchingItem) =>
      rootId === asset.id || assetUuid === asset.id;
    const saved = Object.values(held).find(isOfShow);
    const left = Object.values(unsaved).findLast(isOfShow);
    // A save that was given up for the next episode's stays among the unsaved ones.
    return Number(left?.createdAt) > (saved?.createdAt ?? 0) ? left : saved;
  };
