import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useEffectEvent } from '@/common/useEffectEvent';

/** Points; from here on the header is out of the way. */
const HIDE_MENU_OFFSET = 200;

interface PageInteraction {
  /** Nothing while another view takes the place of the rows. */
  shownPageId: string | undefined;
  /** How many rows have arrived, and how many of them are drawn. */
  loadedCount: number;
  shownCount: number;
  /** How close to its end the page goes on loading, in parts of what is visible. */
  endThreshold: number;
  loadNextSlice: () => void;
}

export function usePageInteraction({
  shownPageId,
  loadedCount,
  shownCount,
  endThreshold,
  loadNextSlice,
}: PageInteraction) {
  const [menuIsVisible, setMenuIsVisible] = useState(true);
  const heights = useRef({ list: 0, content: 0 });

  const counts = useRef({ loadedCount: 0, shownCount: 0 });
  const followUp = useEffectEvent(() => {
    const { current: before } = counts;
    // Nobody scrolls on to a slice without anything to see.
    if (loadedCount > before.loadedCount && shownCount === before.shownCount) loadNextSlice();
    counts.current = { loadedCount, shownCount };
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when rows have arrived
  useEffect(followUp, [loadedCount]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the rows of another page begin at the top
  useEffect(() => setMenuIsVisible(true), [shownPageId]);

  return {
    menuIsVisible,
    listProps: {
      onEndReachedThreshold: endThreshold,
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        heights.current.list = nativeEvent.layout.height;
      },
      onContentSizeChange(_: number, height: number) {
        heights.current.content = height;
      },
      /** A page too short to be scrolled goes on by itself. */
      onEndReached() {
        const { list, content } = heights.current;
        if (list && content <= list) loadNextSlice();
      },
      /** The list's own event won't do: it tells of each end once, and often before the first scroll. */
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
        setMenuIsVisible(contentOffset.y < HIDE_MENU_OFFSET);
        const rest = contentSize.height - contentOffset.y - layoutMeasurement.height;
        if (rest <= endThreshold * layoutMeasurement.height) loadNextSlice();
      },
    },
  };
}
