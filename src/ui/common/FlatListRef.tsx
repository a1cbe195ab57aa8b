import type { Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

export const FlatListRef = <Item,>(props: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) => (
  <FlatList showsHorizontalScrollIndicator={false} showsVerticalScrollIndicator={false} {...props} />
);
