/*
 * Shows a collection of a page as a carousel whose titles open through useMoveToAsset. The id of
 * the page's row and the collection's administrative name go along for the analytics.
 */
import { memo } from 'react';
import type { Collection } from '@/catalogue/collections/records';
import { useMoveToAsset } from '@/catalogue/moves/useMoveToAsset';
import type { PageComponentType } from '@/common/asset';
import { Carousel } from './Carousel';

interface CollectionCarouselProps {
  collection?: Collection;
  type: PageComponentType;
  /** Of the page's row. */
  id: string;
}

export const CollectionCarousel = memo(function CollectionCarousel({
  collection,
  type,
  id,
}: CollectionCarouselProps) {
  const moveToAsset = useMoveToAsset();
  // Carousel would take a missing collection for one that is loading and show a skeleton, so the
  // row is left out here instead.
  if (!collection) return null;
  return (
    <Carousel
      collection={collection}
      collectionType={type}
      sourceMetadata={{
        source_type: 'collection',
        source_id: id,
        source_name: collection.administrativeName,
      }}
      onItemPress={moveToAsset}
    />
  );
});
