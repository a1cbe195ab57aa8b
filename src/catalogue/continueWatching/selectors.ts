import { type Asset, AssetType } from '@/common/asset';
import type { ContinueWatchingItem } from './records';
import type { ContinueWatchingState } from './reducer';

interface WithContinueWatching {
  continueWatching: ContinueWatchingState;
}

export const selectContinueWatching = (state: WithContinueWatching) =>
  state.continueWatching.continueWatchingData;

export const selectAssetWatchingProgress =
  (asset: Asset | undefined) =>
  (state: WithContinueWatching): ContinueWatchingItem | undefined => {
    const held = selectContinueWatching(state);
    if (!asset || !held) return undefined;
    if (asset.type === AssetType.MOVIE || asset.type === AssetType.EPISODE) return held[asset.id];
    if (asset.type !== AssetType.SHOW) return undefined;
    return Object.values(held).find(({ rootId, assetUuid }) => rootId === asset.id || assetUuid === asset.id);
  };
