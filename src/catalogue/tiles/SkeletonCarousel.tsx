/*
 * Draws a title bone and a clipped row of picture bones while `isLoading` holds, and nothing
 * otherwise. The bones get their size from `useTileShape` without a type, which is the portrait
 * shape, about 110 wide on a phone.
 */
import { View } from 'react-native';
import { useIsTablet } from '@/platform/device';
import { Bone, Skeleton } from './Skeleton';
import { getPictureSize, TILE_GAP, TILE_MARGIN, useTileShape } from './tileShapes';

interface SkeletonCarouselProps {
  isLoading: boolean;
  tileScale: number;
  hideTitleLoader?: boolean;
  margin?: number;
}

/**
 * Multiplied by `tileScale` and rounded down: a scale of 1.5 gives 9 bones.
 */
const BONES_PER_SCALE = 6;

const looks = {
  title: { width: 180, height: 30, marginTop: 12 },
  row: { flexDirection: 'row', overflow: 'hidden' },
} as const;

export function SkeletonCarousel({
  isLoading,
  tileScale,
  hideTitleLoader = false,
  margin = TILE_MARGIN,
}: SkeletonCarouselProps) {
  const isTablet = useIsTablet();
  const shape = useTileShape();
  // Stays below the hooks, as React needs the same hooks in the same order on every render.
  if (!isLoading) return null;
  // As large as the tiles that take their place, so that nothing moves when they come.
  const bone = { ...getPictureSize(shape), flexShrink: 0, marginRight: TILE_GAP };
  return (
    <Skeleton style={{ paddingLeft: margin }}>
      {!hideTitleLoader && <Bone style={{ ...looks.title, marginBottom: isTablet ? 12 : 8 }} />}
      <View style={looks.row}>
        {Array.from({ length: Math.floor(BONES_PER_SCALE * tileScale) }, (_, index) => (
          <Bone key={index} style={bone} />
        ))}
      </View>
    </Skeleton>
  );
}
