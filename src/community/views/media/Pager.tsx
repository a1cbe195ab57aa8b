import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';

interface PagerProps<Item> {
  items: readonly Item[];
  keyOf(item: Item, index: number): string;
  renderItem(item: Item, index: number, isShown: boolean): ReactNode;
  index: number;
  onIndexChange(index: number): void;
  isLocked?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Pages side by side, as wide as the pager; it keeps its page when its width changes. */
export function Pager<Item>({
  items,
  keyOf,
  renderItem,
  index,
  onIndexChange,
  isLocked,
  style,
}: PagerProps<Item>) {
  const scroller = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a swipe has moved the pages by itself
  useEffect(() => {
    if (width) scroller.current?.scrollTo({ x: index * width, animated: false });
  }, [width]);

  return (
    <View style={style} onLayout={({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        scrollEnabled={!isLocked}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => {
          const next = Math.round(nativeEvent.contentOffset.x / (width || 1));
          if (width && next !== index && next >= 0 && next < items.length) onIndexChange(next);
        }}
      >
        {items.map((item, place) => (
          <View key={keyOf(item, place)} style={{ width }}>
            {renderItem(item, place, place === index)}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}
