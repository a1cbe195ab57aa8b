/*
 * Tells live channels and events from other assets, and whether one is on air.
 */
import { type Asset, AssetType } from './asset';

export const LIVE_ASSET_TYPES: readonly AssetType[] = [AssetType.LIVE_CHANNEL, AssetType.LIVE_EVENT];

export function isAssetLiveType(asset?: Asset) {
  return asset !== undefined && LIVE_ASSET_TYPES.includes(asset.type);
}

export function isLiveStreamActive(asset?: Asset) {
  // `Boolean` turns a missing `live` into false.
  return isAssetLiveType(asset) && Boolean(asset?.live);
}
