/*
 * Wraps its children in a view with margins, where the narrower prop wins: with `all` 10,
 * `vertical` 4 and `top` 0, the top gets 0, the bottom 4 and the sides 10.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

type Side = 'top' | 'left' | 'bottom' | 'right' | 'horizontal' | 'vertical' | 'all';
type MarginProps = Partial<Record<Side, number>> & { children?: ReactNode };

export const Margin = ({ top, left, bottom, right, horizontal, vertical, all, children }: MarginProps) => (
  <View
    style={{
      marginTop: top ?? vertical ?? all,
      marginBottom: bottom ?? vertical ?? all,
      marginLeft: left ?? horizontal ?? all,
      marginRight: right ?? horizontal ?? all,
    }}
  >
    {children}
  </View>
);
