/*
 * Draws bones in place of search results or of title rows until `isLoading` ends. Both forms take
 * their measures from the hooks that the real tiles use, `useGridLayout` and `useFlatTiles`, so a
 * change there reaches the skeleton too.
 */
import { View } from 'react-native';
import { imageStyles } from '@/ui/theme/fixedStyles';
import { Bone, Skeleton } from './Skeleton';
import { FLAT_TILE_GAP, getPictureSize, useFlatTiles } from './tileShapes';
import { useGridLayout } from './useGridLayout';

interface SkeletonSearchProps {
  isLoading: boolean;
  isShowingSearchResults?: boolean;
}

/**
 * Counts rows of the grid but single titles of the list: with 4 columns the grid gets 40 bones,
 * while the list keeps 10 titles in one column or two.
 */
const ROWS = 10;

const looks = {
  // What doesn't fit the screen isn't to be scrolled to.
  clip: { flexShrink: 1, overflow: 'hidden' },
  list: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: FLAT_TILE_GAP,
    paddingTop: FLAT_TILE_GAP,
  },
  listRow: { flexDirection: 'row', alignItems: 'center', gap: FLAT_TILE_GAP },
  name: { width: 160, height: 16 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
} as const;

/**
 * Gives the indices themselves, which serve as React keys: 3 becomes [0, 1, 2].
 */
const repeat = (count: number) => Array.from({ length: count }, (_, index) => index);

/** Stands for a grid of posters, or for a list of thumbnails with their titles. */
export function SkeletonSearch({ isLoading, isShowingSearchResults }: SkeletonSearchProps) {
  const { width } = useFlatTiles();
  const { columns, gap, margin, shape } = useGridLayout();
  if (!isLoading) return null;
  if (!isShowingSearchResults) {
    return (
      <Skeleton style={[looks.clip, looks.list, { paddingHorizontal: margin }]}>
        {repeat(ROWS).map((row) => (
          <View key={row} style={[looks.listRow, { width }]}>
            <Bone style={imageStyles} />
            <Bone style={looks.name} />
          </View>
        ))}
      </Skeleton>
    );
  }
  return (
    <Skeleton style={[looks.clip, looks.grid, { gap, paddingLeft: margin }]}>
      {repeat(ROWS * columns).map((tile) => (
        <Bone key={tile} style={getPictureSize(shape)} />
      ))}
    </Skeleton>
  );
}

/**
 * Under this name too, leaving out `isShowingSearchResults` gives the list of rows.
 */
export { SkeletonSearch as SkeletonWatchAndDownloadlist };
