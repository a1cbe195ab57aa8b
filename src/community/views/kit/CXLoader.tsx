/*
 * Shows the platform's spinner, large and in the theme's primary colour unless the caller gives
 * others.
 */
import { ActivityIndicator } from 'react-native';
import { themeColors } from '../../client/theme';
import type { CXLoaderProps } from './props';

export const CXLoader = ({ size = 'large', color = themeColors().primary, style }: CXLoaderProps) => (
  <ActivityIndicator accessibilityLabel="Loading" size={size} color={color} style={style} />
);
