/*
 * Lays items out as pages in a horizontal scroller and keeps it in step with an index that the
 * parent owns. A swipe reports the new page through onIndexChange, and a new index from the parent
 * scrolls there without animation.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';

interface PagerProps<Item> {
  items: readonly Item[];
  keyOf(item: Item, index: number): string;
  /**
   * Called for the shown page and its direct neighbours; the others stay empty boxes of full
   * width, so the offsets hold.
   */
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
  /** After a swipe the pages are there already. */
  const shown = useRef(index);

  // Page 2 lies at 800 when pages are 400 wide, but at 600 when they are 300. This also places the
  // first page once the width is known.
  useEffect(() => {
    if (width) scroller.current?.scrollTo({ x: shown.current * width, animated: false });
  }, [width]);
  useEffect(() => {
    if (shown.current !== index) scroller.current?.scrollTo({ x: index * width, animated: false });
    shown.current = index;
  }, [index, width]);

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
          // The nearest page counts: at width 400, an offset of 190 gives 0 and 210 gives 1.
          const next = Math.round(nativeEvent.contentOffset.x / (width || 1));
          if (!width || next === index || next < 0 || next >= items.length) return;
          // Noted before the parent hears of it, so the effect above finds nothing to scroll and
          // doesn't cut the swipe short.
          shown.current = next;
          onIndexChange(next);
        }}
      >
        {items.map((item, place) => (
          <View key={keyOf(item, place)} style={{ width }}>
            {Math.abs(place - index) < 2 && renderItem(item, place, place === index)}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}
