/*
 * Looks up held titles by id and tells which are to be loaded: the missing and the outdated ones.
 */
import type { Asset } from '@/common/asset';
import type { AssetsState } from './reducer';

interface WithAssets {
  assets: AssetsState;
}

export const selectAssets = (state: WithAssets) => state.assets.assetsData;

/**
 * Each call makes a new selector, but the result is the stored object itself, so its identity
 * holds between renders.
 */
export const selectAsset =
  (assetId: string | undefined) =>
  (state: WithAssets): Asset | undefined =>
    assetId ? state.assets.assetsData?.[assetId] : undefined;

export const selectIsAssetOutdated =
  (assetId = '') =>
  ({ assets }: WithAssets) =>
    !!assets.outdated?.includes(assetId);

/** Those of the ids whose titles are missing or have grown old. */
export const selectWantedAssets = (state: WithAssets, assetIds: string[]) =>
  assetIds.filter((id) => !selectAsset(id)(state) || selectIsAssetOutdated(id)(state));
