import { useLayoutEffect, useRef } from 'react';
import { Text } from 'react-native';
import { useEffectEvent } from '@/common/useEffectEvent';
import { findLines } from './findLines';
import type { LinedTextProps } from './types';

const isSecondHalf = (sign = '') => /[\uDC00-\uDFFF]/.test(sign);

/** The browser's text as it stands there, and where its signs are. */
function readText(element: HTMLElement) {
  const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  const pieces: { node: Node; start: number }[] = [];
  let text = '';
  for (let node = walker.nextNode(); node; node = walker.nextNode()) {
    pieces.push({ node, start: text.length });
    text += node.nodeValue ?? '';
  }
  const range = document.createRange();
  return {
    text,
    placeOf(index: number) {
      const first = isSecondHalf(text[index]) ? index - 1 : index;
      const piece = pieces.findLast(({ start }) => start <= first);
      if (!piece) return undefined;
      range.setStart(piece.node, first - piece.start);
      range.setEnd(piece.node, first - piece.start + (isSecondHalf(text[first + 1]) ? 2 : 1));
      return range.getClientRects()[0];
    },
  };
}

/** The library reads every sign for its lines, which takes longer than all else of a post in a list. */
export function LinedText({ onTextLayout, ...props }: LinedTextProps) {
  const { numberOfLines } = props;
  const ref = useRef<Text>(null);
  const reported = useRef('');

  const report = useEffectEvent((element: HTMLElement) => {
    if (!element.offsetHeight) return;
    const { text, placeOf } = readText(element);
    const lines = findLines(text, numberOfLines || Number.POSITIVE_INFINITY, placeOf);
    const layout = JSON.stringify(lines);
    if (layout === reported.current) return;
    reported.current = layout;
    onTextLayout({ nativeEvent: { lines: lines.map((line) => ({ text: line })) } });
  });

  // Each drawing is looked at before the viewer sees it. Later the browser can give it another size or font.
  useLayoutEffect(() => report(ref.current as unknown as HTMLElement));
  useLayoutEffect(() => {
    const element = ref.current as unknown as HTMLElement;
    const onChange = () => report(element);
    const observer = new ResizeObserver(onChange);
    observer.observe(element);
    document.fonts.addEventListener('loadingdone', onChange);
    return () => {
      observer.disconnect();
      document.fonts.removeEventListener('loadingdone', onChange);
    };
  }, []);

  return <Text ref={ref} {...props} />;
}
