/*
 * Draws a square, transparent button for an icon by giving `Button` other container styles;
 * presses, loading of colours and the offline notice stay with `Button`.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { BUTTON_HEIGHT, Button, type ButtonProps } from './Button';

export interface IconButtonProps
  extends Pick<
    ButtonProps,
    | 'icon'
    | 'onPress'
    | 'testID'
    | 'disabled'
    | 'children'
    | 'hitSlop'
    | 'outerContainerStyles'
    | 'enablePressOffline'
    | 'badgeIcon'
    | 'accessibilityState'
  > {
  /** What a screen reader says in place of the icon. */
  accessibilityLabel: string;
  variant?: 'bordered';
  customStyles?: StyleProp<ViewStyle>;
}

/**
 * `minWidth` has to be set along with `width`: the base style of `Button` asks for at least 120,
 * which would otherwise stretch the square of 42.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    square: {
      width: BUTTON_HEIGHT,
      minWidth: BUTTON_HEIGHT,
      paddingHorizontal: 0,
      backgroundColor: 'transparent',
    },
    focusRing: { borderRadius: 50 },
    bordered: { borderRadius: 50, borderWidth: 2, borderColor: theme?.colors.white10 },
  });

/**
 * `variant` is taken out here and not handed on, as `Button` would look for a theme look of that
 * name. `customStyles` comes last and wins over the square and the border.
 */
export function IconButton({ variant, customStyles, outerContainerStyles, ...button }: IconButtonProps) {
  const style = useThemedStyles(styles);
  return (
    <Button
      {...button}
      outerContainerStyles={[style.focusRing, outerContainerStyles]}
      containerStyle={[style.square, variant === 'bordered' && style.bordered, customStyles]}
    />
  );
}
