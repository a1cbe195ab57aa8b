import { useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import { useIsTablet } from '@/platform/device';
import { ASSET_PORTRAIT_TILE_ASPECT_RATIO, TILE_MARGIN, type TileShape } from './tileShapes';

const MAX_TILE_HEIGHT = 300;

/** Posters side by side, as many as there is room for. */
export function useGridLayout() {
  const { width, height } = useWindowDimensions();
  const isTablet = useIsTablet();
  return useMemo(() => getGridLayout(width, height, isTablet), [width, height, isTablet]);
}

function getGridLayout(width: number, height: number, isTablet: boolean) {
  const gap = isTablet ? 16 : 8;
  const tabletColumns = width > height ? 5 : 4;
  const columns = isTablet ? tabletColumns : 3;
  const gaps = (columns - 1) * gap;
  // A grid of tiles that may grow no further stands in the middle.
  const tileWidth = Math.min(
    (width - 2 * TILE_MARGIN - gaps) / columns,
    MAX_TILE_HEIGHT * ASSET_PORTRAIT_TILE_ASPECT_RATIO,
  );
  const shape: TileShape = {
    width: tileWidth,
    aspectRatio: ASSET_PORTRAIT_TILE_ASPECT_RATIO,
    maxWidth: '100%',
    maxHeight: MAX_TILE_HEIGHT,
  };
  return { columns, gap, margin: (width - columns * tileWidth - gaps) / 2, shape };
}
