import { Dimensions } from 'react-native';
import { ImageType, PageComponentType } from '@/common/asset';
import { useIsTablet } from '@/platform/device';

export interface TileShape {
  width: number;
  /** Width over height. */
  aspectRatio: number;
  maxWidth: number | '100%';
  maxHeight: number;
  /** By how much the picture is narrower than `width`. */
  tileScale?: number;
}

/** Between two tiles. */
export const TILE_GAP = 8;
/** Before the first tile of a page's row; all else on the page begins there too. */
export const TILE_MARGIN = 20;

export const FLAT_TILE_GAP = 16;

const oneColumn = { columns: 1, width: '100%' } as const;
const twoColumns = { columns: 2, width: '48%' } as const;
/** Titles as rows of a list; on a tablet two of them side by side. */
export const useFlatTiles = () => (useIsTablet() ? twoColumns : oneColumn);

export const ASSET_PORTRAIT_TILE_ASPECT_RATIO = 0.67;

const screenWidth = Dimensions.get('screen').width;

const getShapes = (isTablet: boolean) =>
  ({
    portrait: {
      width: 220,
      aspectRatio: ASSET_PORTRAIT_TILE_ASPECT_RATIO,
      maxWidth: isTablet ? 175 : '100%',
      maxHeight: 300,
      tileScale: isTablet ? 1.3 : 2,
    },
    landscape: {
      width: screenWidth * 0.6,
      aspectRatio: 1.77,
      maxWidth: isTablet ? 320 : '100%',
      maxHeight: 175,
    },
    skyscraper: {
      width: screenWidth * 0.4,
      aspectRatio: 0.5,
      maxWidth: isTablet ? 180 : '100%',
      maxHeight: 400,
    },
    square: {
      width: screenWidth * 0.6,
      aspectRatio: 1,
      maxWidth: isTablet ? 256 : '100%',
      maxHeight: 256,
    },
  }) as const;

const phoneShapes = getShapes(false);
const tabletShapes = getShapes(true);

export function useTileShape(type?: PageComponentType): TileShape {
  const { square, skyscraper, landscape, portrait } = useIsTablet() ? tabletShapes : phoneShapes;
  switch (type) {
    case PageComponentType.SQUARE_CAROUSEL:
      return square;
    case PageComponentType.SKYSCRAPER_CAROUSEL:
      return skyscraper;
    case PageComponentType.LANDSCAPE_CAROUSEL:
      return landscape;
    default:
      return portrait;
  }
}

export function getImageType(type?: PageComponentType): ImageType {
  switch (type) {
    case PageComponentType.SQUARE_CAROUSEL:
      return ImageType.squareLogo;
    case PageComponentType.SKYSCRAPER_CAROUSEL:
      return ImageType.skyscraperWithLogo;
    case PageComponentType.LANDSCAPE_CAROUSEL:
      return ImageType.thumbnail;
    default:
      return ImageType.portrait;
  }
}

/** The size of a tile's picture: as wide as its shape says, unless that breaks one of the limits. */
export function getPictureSize({ width, aspectRatio, maxWidth, maxHeight, tileScale = 1 }: TileShape) {
  const widest = typeof maxWidth === 'number' ? maxWidth : width;
  const fitting = Math.min(width / tileScale, widest, maxHeight * aspectRatio);
  return { width: fitting, height: fitting / aspectRatio };
}
