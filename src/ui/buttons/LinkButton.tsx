/*
 * Draws a pressable text in the theme's settings colour, or in white while there is none. Presses
 * go through `TouchableWrapper`, and as the props don't include `enablePressOffline`, a press
 * without a connection shows the notice.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { TouchableWrapper, type TouchableWrapperProps } from './TouchableWrapper';

interface LinkButtonProps extends Pick<TouchableWrapperProps, 'children' | 'onPress' | 'testID' | 'hitSlop'> {
  style?: StyleProp<TextStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
}

const styles = (theme: AppTheme | undefined) =>
  createStyles({ text: { ...theme?.fonts.medium, color: theme?.colors.settingsBase ?? 'white' } });

/**
 * `style` goes to the text, after the theme's font and colour, and `wrapperStyle` to the touch
 * area around it.
 */
export function LinkButton({ children, style, wrapperStyle, ...touchable }: LinkButtonProps) {
  const { text } = useThemedStyles(styles);
  return (
    <TouchableWrapper {...touchable} style={wrapperStyle}>
      <StyledText style={[text, style]}>{children}</StyledText>
    </TouchableWrapper>
  );
}
