/*
 * Holds the measures of tiles and works out how large their pictures are. A page component's type
 * and the kind of device choose a `TileShape`, and `getPictureSize` turns that shape into a width
 * and height within its limits. `getImageType` chooses the matching kind of picture by the same
 * types, so the two switches have to be changed together.
 */
import { Dimensions } from 'react-native';
import { ImageType, PageComponentType } from '@/common/asset';
import { useIsTablet } from '@/platform/device';

export interface TileShape {
  width: number;
  /** Width over height. */
  aspectRatio: number;
  /**
   * '100%' sets no limit in numbers; `getPictureSize` then falls back on `width`.
   */
  maxWidth: number | '100%';
  /**
   * Limits the width as well, through the aspect ratio: 300 high at 0.67 allows 201 wide.
   */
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
/**
 * Two tiles of 48% leave 4% of the row free, which `space-between` puts in the middle.
 */
const twoColumns = { columns: 2, width: '48%' } as const;
/** Titles as rows of a list; on a tablet two of them side by side. */
export const useFlatTiles = () => (useIsTablet() ? twoColumns : oneColumn);

/**
 * Read once, when the module loads: the widths derived from it don't follow a later rotation or
 * resize.
 */
const screenWidth = Dimensions.get('screen').width;

export const ASSET_PORTRAIT_TILE_WIDTH = 220;
export const ASSET_PORTRAIT_TILE_ASPECT_RATIO = 0.67;
export const ASSET_LANDSCAPE_TILE_WIDTH = screenWidth * 0.6;
export const ASSET_LANDSCAPE_TILE_ASPECT_RATIO = 1.77;
export const ASSET_SKYSCRAPER_TILE_WIDTH = screenWidth * 0.4;
export const ASSET_SKYSCRAPER_TILE_ASPECT_RATIO = 0.5;
export const ASSET_SQUARE_TILE_WIDTH = screenWidth * 0.6;
export const ASSET_SQUARE_TILE_ASPECT_RATIO = 1;

/**
 * Only the portrait shape has a `tileScale`: its 220 become 110 on a phone, and about 169 on a
 * tablet, just under the limit of 175.
 */
const getShapes = (isTablet: boolean) =>
  ({
    ASSET_PORTRAIT_STYLES: {
      width: ASSET_PORTRAIT_TILE_WIDTH,
      aspectRatio: ASSET_PORTRAIT_TILE_ASPECT_RATIO,
      maxWidth: isTablet ? 175 : '100%',
      maxHeight: 300,
      tileScale: isTablet ? 1.3 : 2,
    },
    ASSET_LANDSCAPE_STYLES: {
      width: ASSET_LANDSCAPE_TILE_WIDTH,
      aspectRatio: ASSET_LANDSCAPE_TILE_ASPECT_RATIO,
      maxWidth: isTablet ? 320 : ASSET_LANDSCAPE_TILE_WIDTH,
      maxHeight: 175,
    },
    ASSET_SKYSCRAPER_STYLES: {
      width: ASSET_SKYSCRAPER_TILE_WIDTH,
      aspectRatio: ASSET_SKYSCRAPER_TILE_ASPECT_RATIO,
      maxWidth: isTablet ? 180 : ASSET_SKYSCRAPER_TILE_WIDTH,
      maxHeight: 400,
    },
    ASSET_SQUARE_STYLES: {
      width: ASSET_SQUARE_TILE_WIDTH,
      aspectRatio: ASSET_SQUARE_TILE_ASPECT_RATIO,
      maxWidth: isTablet ? 256 : ASSET_SQUARE_TILE_WIDTH,
      maxHeight: 256,
    },
  }) as const;

/**
 * Built once for each kind of device, so that repeated calls return the same objects.
 */
const phoneShapes = getShapes(false);
const tabletShapes = getShapes(true);

export function getCarouselSpecificStyles(type: PageComponentType | undefined, isTablet: boolean): TileShape {
  const shapes = isTablet ? tabletShapes : phoneShapes;
  switch (type) {
    case PageComponentType.SQUARE_CAROUSEL:
      return shapes.ASSET_SQUARE_STYLES;
    case PageComponentType.SKYSCRAPER_CAROUSEL:
      return shapes.ASSET_SKYSCRAPER_STYLES;
    case PageComponentType.LANDSCAPE_CAROUSEL:
      return shapes.ASSET_LANDSCAPE_STYLES;
    // Takes in a missing type as well, on which `SkeletonCarousel` relies.
    default:
      return shapes.ASSET_PORTRAIT_STYLES;
  }
}

export const useTileShape = (type?: PageComponentType) => getCarouselSpecificStyles(type, useIsTablet());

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
  // The tightest limit wins. A landscape tile on a tablet 800 wide would be 480, may be 320, but
  // 175 high at 1.77 allows only 309.75, so that is its width.
  const fitting = Math.min(width / tileScale, widest, maxHeight * aspectRatio);
  // Derived from the final width, so the proportions hold whichever limit has won.
  return { width: fitting, height: fitting / aspectRatio };
}
