/*
 * Shows assets in a virtualised grid whose columns and tile shape follow the screen. Row heights
 * are computed rather than measured, so the list can start at any row. When the number of columns
 * changes, the list is mounted anew and starts at the row holding the title that was in view.
 */
import { useMemo, useRef } from 'react';
import type { FlatListProps } from 'react-native';
import { getPictureSize, TILE_GAP } from '@/catalogue/tiles/tileShapes';
import { useGridLayout } from '@/catalogue/tiles/useGridLayout';
import type { Asset } from '@/common/asset';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { useGetPageExtraPaddingWhenChromecastActive } from '@/ui/frames/castPadding';
import { END_THRESHOLD } from './BottomSearchLoader';
import { SearchResultItem } from './SearchResultItem';

interface AssetGridProps
  extends Pick<
    FlatListProps<Asset>,
    'accessibilityLabel' | 'keyboardDismissMode' | 'ListFooterComponent' | 'onEndReached'
  > {
  assets: Asset[];
  /** A list that has begun anew scrolls and grows from its start. */
  listId?: number;
  onPress: (asset: Asset) => void;
}

const TOP_SPACE = 8;

/**
 * A new listId becomes a new key, which remounts Grid and so also drops the remembered scroll
 * position.
 */
export const AssetGrid = ({ listId, ...grid }: AssetGridProps) => <Grid key={listId} {...grid} />;

function Grid({ assets, onPress, ...list }: Omit<AssetGridProps, 'listId'>) {
  const { columns, gap, margin, shape } = useGridLayout();
  const castPadding = useGetPageExtraPaddingWhenChromecastActive();
  // Has to equal a tile's height plus the marginBottom of its row, or getItemLayout would place
  // rows wrongly.
  const rowHeight = getPictureSize(shape).height + gap;

  // Index of a title, not of a row, so it keeps its meaning when columns change. With 3 columns,
  // row 2 gives 6; after turning to 5 columns, floor(6 / 5) starts the list at row 1, which holds
  // titles 5 to 9.
  const firstInView = useRef(0);
  // For the list of a tablet that was turned.
  const firstRow = useMemo(() => Math.floor(firstInView.current / columns), [columns]);

  return (
    <FlatListRef
      // A list can't change its number of columns.
      key={columns}
      initialScrollIndex={firstRow}
      getItemLayout={(_, index) => ({ length: rowHeight, offset: TOP_SPACE + rowHeight * index, index })}
      onScroll={({ nativeEvent }) => {
        firstInView.current = Math.round(nativeEvent.contentOffset.y / rowHeight) * columns;
      }}
      data={assets}
      numColumns={columns}
      keyExtractor={({ id }, index) => id + index}
      renderItem={({ item }) => <SearchResultItem asset={item} onPress={onPress} shape={shape} />}
      onEndReachedThreshold={END_THRESHOLD}
      // The tiles bring a part of the gap with them.
      columnWrapperStyle={{ gap: gap - TILE_GAP, paddingLeft: margin, marginBottom: gap }}
      contentContainerStyle={{ paddingTop: TOP_SPACE, paddingBottom: castPadding }}
      {...list}
    />
  );
}
