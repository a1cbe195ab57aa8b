/*
 * Shows recommended titles as a carousel without a heading. The bare list is wrapped as a
 * collection, since that is what Carousel takes, and an absent list stays absent so that the
 * skeleton appears.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { useMoveToAsset } from '@/catalogue/moves/useMoveToAsset';
import { type Asset, PageComponentType } from '@/common/asset';
import { Carousel, CarouselSource } from './Carousel';

interface RecommendationCarouselProps {
  /** Absent while they load. */
  recommendationAssets?: Asset[];
  /**
   * Runs on a press before the navigation starts, while the present screen is still in front.
   */
  onBeforeMoveToAsset?: () => void;
  /** Before the first tile. */
  margin?: number;
}

export function RecommendationCarousel({
  recommendationAssets,
  onBeforeMoveToAsset,
  margin,
}: RecommendationCarouselProps) {
  const moveToAsset = useMoveToAsset();
  // An empty list still makes a collection, so it gives an empty row and not a skeleton. The empty
  // title keeps the heading away.
  const collection = useMemo(
    () =>
      recommendationAssets && {
        assets: recommendationAssets,
        title: '',
        administrativeName: 'recommendedAssets',
      },
    [recommendationAssets],
  );
  return (
    <View style={{ paddingVertical: 16 }}>
      <Carousel
        collection={collection}
        collectionType={PageComponentType.PORTRAIT_CAROUSEL}
        carouselSource={CarouselSource.RECOMMENDATION}
        margin={margin}
        sourceMetadata={{ source_type: 'recommendation_more_like' }}
        onItemPress={(asset) => {
          onBeforeMoveToAsset?.();
          moveToAsset(asset);
        }}
      />
    </View>
  );
}
