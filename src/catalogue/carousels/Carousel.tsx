/*
 * Draws one row of titles under an optional heading, or a skeleton while the collection is absent,
 * and reports the title that is pressed. The rows for collections, for what was begun and for
 * recommendations all go through it and differ in the metadata and press handler they pass. A
 * press travels from a tile through TileRow to select, which sends the analytics event and then
 * calls the caller's handler. The newest props are kept in a ref, so select can stay the same
 * function from one drawing to the next.
 */
import { useCallback, useRef } from 'react';
import { View } from 'react-native';
import type { Collection } from '@/catalogue/collections/records';
import { SkeletonCarousel } from '@/catalogue/tiles/SkeletonCarousel';
import { ASSET_PORTRAIT_TILE_ASPECT_RATIO, TILE_MARGIN } from '@/catalogue/tiles/tileShapes';
import { SchemaVersion, TrackEvent } from '@/common/analytics';
import { type Asset, PageComponentType } from '@/common/asset';
import { useTracker } from '@/core/tracker/useTracker';
import { CollectionTitle } from './CollectionTitle';
import { TileRow } from './TileRow';

/**
 * The constant and the type share a name: one gives the values at run time, the other the union of
 * them.
 */
export const CarouselSource = { COLLECTION: 'COLLECTION', RECOMMENDATION: 'RECOMMENDATION' } as const;
export type CarouselSource = (typeof CarouselSource)[keyof typeof CarouselSource];

/** What the analytics call the row that a title was chosen from. */
interface SourceMetadata {
  source_type: 'collection' | 'continue_watching' | 'recommendation_more_like';
  source_id?: string;
  source_name?: string;
}

interface CarouselProps {
  /** Absent while it loads. */
  collection?: Collection;
  collectionType: PageComponentType;
  sourceMetadata: SourceMetadata;
  onItemPress: (asset: Asset) => void;
  carouselSource?: CarouselSource;
  /** Before its title and its first tile. */
  margin?: number;
}

/**
 * Compares with the name that usePrepareContinueWatching gives its collection; TileRow then picks
 * the tile variant by each title's rights.
 */
export const isContinueWatchingCarousel = (administrativeName: string | undefined) =>
  administrativeName === PageComponentType.CONTINUE_WATCHING;

export function Carousel({
  collection,
  collectionType,
  sourceMetadata,
  onItemPress,
  carouselSource,
  margin = TILE_MARGIN,
}: CarouselProps) {
  const { trackEvent } = useTracker();
  const latest = useRef({ sourceMetadata, onItemPress });
  // Written at each drawing, so a press uses the props drawn last even though select itself was
  // made earlier.
  latest.current = { sourceMetadata, onItemPress };

  // Tiles are memoised and compare onSelect. If this depended on the caller's handler, often an
  // inline function, each drawing of the parent would redraw the tiles.
  const select = useCallback(
    (asset: Asset, index: number) => {
      // Sent before the handler moves the viewer on. Places count from one here: the third tile
      // has index 2 and is reported as 3.
      trackEvent({
        event: TrackEvent.ITEM_SELECTED,
        version: SchemaVersion.V120,
        data: {
          asset_id: asset.id || '',
          asset_name: asset.administrativeName || '',
          source_item_index: index + 1,
          ...latest.current.sourceMetadata,
        },
      });
      latest.current.onItemPress(asset);
    },
    [trackEvent],
  );

  // An absent collection means loading. One with no assets is drawn as an empty row without its
  // heading.
  if (!collection) {
    return (
      <SkeletonCarousel
        isLoading
        margin={margin}
        tileScale={ASSET_PORTRAIT_TILE_ASPECT_RATIO}
        hideTitleLoader={carouselSource === CarouselSource.RECOMMENDATION}
      />
    );
  }
  // The assets array is passed on as it is, because TileRow remembers how far a row was scrolled
  // by that very array. A copy made here would lose the place.
  const { title, administrativeName, assets = [] } = collection;
  return (
    <View style={{ marginTop: 8 }}>
      {!!title && assets.length > 0 && (
        <View style={{ marginHorizontal: margin }}>
          <CollectionTitle title={title} collection={collection} />
        </View>
      )}
      <TileRow
        assets={assets}
        margin={margin}
        collectionType={collectionType}
        isContinueWatching={isContinueWatchingCarousel(administrativeName)}
        onSelect={select}
      />
    </View>
  );
}
