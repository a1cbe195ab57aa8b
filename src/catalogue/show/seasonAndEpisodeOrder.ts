import { type Asset, AssetType } from '@/common/asset';

/** 7 gives "07". */
export const getOrderLabel = (order?: number) => (order ? String(order).padStart(2, '0') : '');

/** "S01E02" for an episode, an empty text for anything else. */
export function getSeasonAndEpisodeOrder(asset?: Asset) {
  if (asset?.type !== AssetType.EPISODE) return '';
  return `S${getOrderLabel(asset.parent?.order)}E${getOrderLabel(asset.order)}`;
}
