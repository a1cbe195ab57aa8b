/*
 * Lays out a `FlatList` in one column, or in two on a tablet, with the page margin of the poster
 * grid and extra room at the bottom from the cast hook. The caller's props are spread last, so a
 * `contentContainerStyle` among them replaces all the padding set here.
 */
import type { FlatListProps } from 'react-native';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { useGetPageExtraPaddingWhenChromecastActive } from '@/ui/frames/castPadding';
import { FLAT_TILE_GAP, useFlatTiles } from './tileShapes';
import { useGridLayout } from './useGridLayout';

/** Titles as rows below each other. */
export function TileList<Item>(props: FlatListProps<Item>) {
  // As this is also the list's key, a change of columns mounts a new list, and the old one's
  // scroll position is lost.
  const { columns } = useFlatTiles();
  const { margin } = useGridLayout();
  const paddingBottom = useGetPageExtraPaddingWhenChromecastActive();
  return (
    <FlatListRef
      // A list can't change its number of columns.
      key={columns}
      numColumns={columns}
      columnWrapperStyle={columns > 1 && { justifyContent: 'space-between' }}
      contentContainerStyle={{
        gap: FLAT_TILE_GAP,
        paddingTop: FLAT_TILE_GAP,
        paddingHorizontal: margin,
        paddingBottom,
      }}
      {...props}
    />
  );
}
