import { View } from 'react-native';
import { device } from '@/platform/device';
import { Bone, Skeleton } from './Skeleton';
import { ASSET_PORTRAIT_STYLES, getPictureSize, TILE_GAP, TILE_MARGIN } from './tileShapes';

interface SkeletonCarouselProps {
  isLoading: boolean;
  tileScale: number;
  hideTitleLoader?: boolean;
  margin?: number;
}

const BONES_PER_SCALE = 6;

const looks = {
  title: { width: 180, height: 30, marginTop: 12, marginBottom: device.isTablet ? 12 : 8 },
  row: { flexDirection: 'row', overflow: 'hidden' },
} as const;

export function SkeletonCarousel({
  isLoading,
  tileScale,
  hideTitleLoader = false,
  margin = TILE_MARGIN,
}: SkeletonCarouselProps) {
  if (!isLoading) return null;
  // As large as the tiles that take their place, so that nothing moves when they come.
  const bone = { ...getPictureSize(ASSET_PORTRAIT_STYLES), flexShrink: 0, marginRight: TILE_GAP };
  return (
    <Skeleton style={{ paddingLeft: margin }}>
      {!hideTitleLoader && <Bone style={looks.title} />}
      <View style={looks.row}>
        {Array.from({ length: Math.floor(BONES_PER_SCALE * tileScale) }, (_, index) => (
          <Bone key={index} style={bone} />
        ))}
      </View>
    </Skeleton>
  );
}
