import type { GestureResponderEvent } from 'react-native';
import type { MenuPosition } from './props';

/** Hands on where a press was. One with the keyboard was nowhere: then its button's place counts. */
export function takePressPoint(
  { nativeEvent: { pageX: x, pageY: y }, currentTarget }: GestureResponderEvent,
  take: (position: MenuPosition) => void,
) {
  take({ x, y });
  if (!y) currentTarget?.measureInWindow?.((left, top) => take({ x: left, y: top }));
}
