import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import type { CXIconProps } from './props';

export type IconStyle = StyleProp<Omit<ImageStyle, 'width' | 'height'> & { width?: number; height?: number }>;

/** An icon under a host's style, whose size and colour would else lose to the icon's own. */
export function styledIcon(own: CXIconProps, style: IconStyle): CXIconProps {
  const { width, height, tintColor, ...iconStyle } = StyleSheet.flatten(style) ?? {};
  return {
    ...own,
    width: width ?? own.width,
    height: height ?? own.height,
    color: tintColor ?? own.color,
    iconStyle: [own.iconStyle, iconStyle],
  };
}
