/*
 * Scrolls a list to where its comments begin once the viewer's own comment, still without an id,
 * turns up as the newest. The handlers keep the measures in refs, so scrolling causes no render,
 * and the effect reads them when another temporary id appears.
 */
import { useEffect, useRef } from 'react';
import type { FlatList, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { CXCommentViewData } from '../../store/records';

/** About the name and the first line. */
const ENOUGH = 70;

/** Brings the comments' beginning into view when the viewer adds to them. */
export function useNewCommentInView(newest?: CXCommentViewData) {
  const ref = useRef<FlatList<CXCommentViewData>>(null);
  const headHeight = useRef(0);
  const view = useRef({ top: 0, height: 0 });

  const sentNow = newest && !newest.id ? newest.tempId : undefined;
  useEffect(() => {
    if (!sentNow) return;
    const { top, height } = view.current;
    const offset = headHeight.current;
    // With a head of 600, a top of 0 and a height of 640, 670 lies beyond 640, so the list goes to
    // 530.
    if (offset < top || offset + ENOUGH > top + height)
      ref.current?.scrollToOffset({ offset: offset - ENOUGH });
  }, [sentNow]);

  return {
    ref,
    head: {
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        headHeight.current = nativeEvent.layout.height;
      },
    },
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      view.current.height = nativeEvent.layout.height;
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      view.current.top = nativeEvent.contentOffset.y;
    },
  };
}
