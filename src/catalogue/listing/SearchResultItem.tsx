/*
 * Renders one title as a portrait tile, and skips rendering while its props stay identical, so
 * onPress should be a stable function rather than an inline one.
 */
import { memo } from 'react';
import { AssetWideTile } from '@/catalogue/tiles/AssetWideTile';
import type { TileShape } from '@/catalogue/tiles/tileShapes';
import { type Asset, ImageType } from '@/common/asset';

interface SearchResultItemProps {
  asset: Asset;
  onPress: (asset: Asset) => void;
  shape: TileShape;
}

export const SearchResultItem = memo(({ asset, onPress, shape }: SearchResultItemProps) => (
  <AssetWideTile
    asset={asset}
    imageType={ImageType.portrait}
    styles={shape}
    onTilePress={() => onPress(asset)}
  />
));
