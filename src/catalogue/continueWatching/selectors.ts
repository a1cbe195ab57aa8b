import { type Asset, AssetType } from '@/common/asset';
import type { ContinueWatchingItem } from './records';
import type { ContinueWatchingState } from './reducer';

interface WithContinueWatching {
  continueWatching: ContinueWatchingState;
}

export const selectContinueWatching = (state: WithContinueWatching) =>
  state.continueWatching.continueWatchingData;

/** Where the viewer was last, as long as the backend may not know it. */
export const selectUnsavedProgress = (state: WithContinueWatching, assetId: string) =>
  state.continueWatching.unsaved?.[assetId];

export const selectAssetWatchingProgress =
  (asset: Asset | undefined) =>
  (state: WithContinueWatching): ContinueWatchingItem | undefined => {
    const held = selectContinueWatching(state);
    if (asset?.type === AssetType.MOVIE || asset?.type === AssetType.EPISODE) {
      return selectUnsavedProgress(state, asset.id) ?? held?.[asset.id];
    }
    if (asset?.type !== AssetType.SHOW || !held) return undefined;
    return Object.values(held).find(({ rootId, assetUuid }) => rootId === asset.id || assetUuid === asset.id);
  };
