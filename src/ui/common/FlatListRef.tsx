import type { Ref } from 'react';
import { FlatList, type FlatListProps, type ScrollViewProps } from 'react-native';
import { ScrollViewRef } from './ScrollViewRef';

const renderScroller = (props: ScrollViewProps) => <ScrollViewRef {...props} />;

export const FlatListRef = <Item,>(props: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) => (
  <FlatList renderScrollComponent={renderScroller} {...props} />
);
