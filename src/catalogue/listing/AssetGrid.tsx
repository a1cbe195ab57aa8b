import type { FlatListProps } from 'react-native';
import { TILE_GAP } from '@/catalogue/tiles/tileShapes';
import { useGridLayout } from '@/catalogue/tiles/useGridLayout';
import type { Asset } from '@/common/asset';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { useGetPageExtraPaddingWhenChromecastActive } from '@/ui/frames/castPadding';
import { END_THRESHOLD } from './BottomSearchLoader';
import { SearchResultItem } from './SearchResultItem';

interface AssetGridProps
  extends Pick<
    FlatListProps<Asset>,
    | 'accessibilityLabel'
    | 'keyboardDismissMode'
    | 'keyboardShouldPersistTaps'
    | 'ListFooterComponent'
    | 'onEndReached'
  > {
  assets: Asset[];
  /** A list that has begun anew scrolls and grows from its start. */
  listId?: number;
  onPress: (asset: Asset) => void;
}

export function AssetGrid({ assets, listId, onPress, ...list }: AssetGridProps) {
  const { columns, gap, margin, shape } = useGridLayout();
  const castPadding = useGetPageExtraPaddingWhenChromecastActive();

  return (
    <FlatListRef
      // A list can't change its number of columns.
      key={`${columns} ${listId}`}
      data={assets}
      numColumns={columns}
      keyExtractor={({ id }, index) => id + index}
      renderItem={({ item }) => <SearchResultItem asset={item} onPress={onPress} shape={shape} />}
      onEndReachedThreshold={END_THRESHOLD}
      // The tiles bring a part of the gap with them.
      columnWrapperStyle={{ gap: gap - TILE_GAP, paddingLeft: margin, marginBottom: gap }}
      contentContainerStyle={{ paddingTop: 8, paddingBottom: castPadding }}
      {...list}
    />
  );
}
