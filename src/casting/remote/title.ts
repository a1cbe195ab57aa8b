import { getSeasonAndEpisodeOrder } from '@/catalogue/show/seasonAndEpisodeOrder';
import { type Asset, AssetType } from '@/common/asset';

const isEpisode = ({ type }: Asset) => type === AssetType.EPISODE;

/** An episode goes by the name of its show. */
export const getTitle = (asset: Asset) => (isEpisode(asset) && asset.root?.name) || asset.name;

/** "S01E02: Pilot"; nothing for other titles. */
export const getEpisodeTitle = (asset: Asset) =>
  isEpisode(asset) ? `${getSeasonAndEpisodeOrder(asset)}: ${asset.name}` : undefined;

/** "Show S01E02: Pilot", or the title's own name. */
export const getTitleInOneLine = (asset: Asset) =>
  isEpisode(asset) && asset.root?.name ? `${asset.root.name} ${getEpisodeTitle(asset)}` : asset.name;
