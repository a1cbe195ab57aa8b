import { type Ref, useCallback } from 'react';
import {
  FlatList,
  type FlatListProps,
  type ListRenderItem,
  type ListRenderItemInfo,
  type ScrollViewProps,
} from 'react-native';
import { ErrorBoundary } from '@/ui/shell/ErrorBoundary';
import { ScrollViewRef } from './ScrollViewRef';

const renderScroller = (props: ScrollViewProps) => <ScrollViewRef {...props} />;

/** A list that goes without an item which can't be drawn. */
export function FlatListRef<Item>({
  renderItem,
  ...props
}: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) {
  const renderSafely = useCallback<ListRenderItem<Item>>(
    (info) => (
      <ErrorBoundary subject={info.item} fallback={null}>
        <ListItem renderItem={renderItem} {...info} />
      </ErrorBoundary>
    ),
    [renderItem],
  );
  return <FlatList renderScrollComponent={renderScroller} {...props} renderItem={renderSafely} />;
}

/** Draws inside the boundary: what `renderItem` itself stumbles over stays there too. */
const ListItem = <Item,>({
  renderItem,
  ...info
}: ListRenderItemInfo<Item> & Pick<FlatListProps<Item>, 'renderItem'>) => renderItem?.(info);
