/*
 * Draws a text in the theme's font for the given weight.
 */
import type { Ref } from 'react';
import { Text, type TextProps } from 'react-native';
import { useTheme } from './useTheme';

const textColors = { white: { color: 'white' }, grey: { color: '#787878' } };

export interface StyledTextProps extends TextProps {
  weight?: 'regular' | 'medium' | 'bold';
  color?: keyof typeof textColors;
  ref?: Ref<Text>;
}

export function StyledText({ weight = 'regular', color = 'white', style, ...props }: StyledTextProps) {
  const theme = useTheme();
  // The caller's style comes last and wins. Without a theme the first entry is undefined, which
  // React Native skips.
  return <Text {...props} style={[theme?.fonts[weight], textColors[color], style]} />;
}
