import type { Asset } from '@/common/asset';
import type { AssetsState } from './reducer';

interface WithAssets {
  assets: AssetsState;
}

export const selectAssets = (state: WithAssets) => state.assets.assetsData;

export const selectAsset =
  (assetId: string | undefined) =>
  (state: WithAssets): Asset | undefined =>
    assetId ? state.assets.assetsData?.[assetId] : undefined;
