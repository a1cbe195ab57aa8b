/*
 * Draws the app's standard button: a wrapper that deals with presses, connectivity and
 * accessibility, around a body with label, icon and spinner. `Button` keeps the press props for
 * the wrapper and hands the rest to `ButtonRenderer`; `children`, `disabled` and `loading` matter
 * to both. Colours come from the variant's look and the corner radius from the theme, while the
 * sizes are set here.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useTheme, useThemedStyles } from '@/ui/theme/useTheme';
import { type ButtonVariant, getButtonVariantStyles } from './buttonLook';
import { TouchableWrapper, type TouchableWrapperProps } from './TouchableWrapper';

/**
 * With the slop of 1 above and below, 42 makes a touch height of 44.
 */
export const BUTTON_HEIGHT = 42;
/** Fingers need 44. */
const HIT_SLOP = 1;

interface ButtonBodyProps {
  children?: ReactNode;
  variant?: ButtonVariant;
  disabled?: boolean;
  loading?: boolean;
  /** Drawn after the label. */
  icon?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export interface ButtonProps
  extends ButtonBodyProps,
    Pick<
      TouchableWrapperProps,
      'onPress' | 'enablePressOffline' | 'testID' | 'hitSlop' | 'accessibilityLabel' | 'accessibilityState'
    > {
  /** Laid over the button, for example a badge. */
  badgeIcon?: ReactNode;
  outerContainerStyles?: StyleProp<ViewStyle>;
}

/**
 * Mixed children such as `Buy {name}` arrive as an array, so arrays are treated as text too. An
 * array of other elements would therefore also be wrapped in a text.
 */
const isText = (label: ReactNode) =>
  typeof label === 'string' || typeof label === 'number' || Array.isArray(label);

/**
 * A missing radius gives NaN, which `||` turns into 0; '8' and 8 both give 8.
 */
const buttonRadius = (theme: AppTheme | undefined) => Number(theme?.components.button.radius) || 0;

const styles = (theme: AppTheme | undefined, variant: ButtonVariant | undefined) => {
  const { container, titleColor } = getButtonVariantStyles(theme?.colors, theme?.components.button, variant);
  return createStyles({
    base: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      // Large texts need more, and several lines.
      minHeight: BUTTON_HEIGHT,
      minWidth: 120,
      paddingVertical: 4,
      paddingHorizontal: 20,
      borderRadius: buttonRadius(theme),
    },
    disabled: { opacity: 0.5 },
    look: container,
    title: {
      ...theme?.fonts.bold,
      flexShrink: 1,
      fontSize: 15,
      textAlign: 'center',
      color: titleColor ?? 'white',
    },
    beforeIcon: { marginRight: 8 },
    spinner: { position: 'absolute', alignSelf: 'center' },
    hidden: { opacity: 0 },
  });
};

function ButtonRenderer({
  children,
  variant,
  disabled,
  loading,
  icon,
  containerStyle,
  textStyle,
}: ButtonBodyProps) {
  const style = useThemedStyles(styles, variant);
  // A text label stays in the layout while loading, merely transparent, so the button keeps its
  // size and the spinner lies over it. Other children are taken out, and the spinner stands in the
  // row in their place.
  const label = isText(children) ? (
    <StyledText
      numberOfLines={3}
      aria-hidden={loading}
      style={[style.title, icon ? style.beforeIcon : undefined, textStyle, loading && style.hidden]}
    >
      {children}
    </StyledText>
  ) : (
    !loading && children
  );

  // Later styles win, so `containerStyle` can override the size, the dimming and the look. Only
  // `disabled` dims; a loading button keeps its full opacity.
  return (
    <View style={[style.base, disabled && style.disabled, style.look, containerStyle]}>
      {label}
      {loading && (
        <ActivityIndicator
          // The button itself says that it is busy.
          aria-hidden
          size="small"
          color={style.title.color}
          style={isText(children) && style.spinner}
        />
      )}
      {icon}
    </View>
  );
}

export function Button({
  onPress,
  enablePressOffline,
  testID,
  hitSlop = HIT_SLOP,
  accessibilityLabel,
  accessibilityState,
  badgeIcon,
  outerContainerStyles,
  ...body
}: ButtonProps) {
  const theme = useTheme();
  // Only a string child becomes the spoken name by itself; with an icon or mixed children the
  // caller has to pass `accessibilityLabel`. `busy` is written after the caller's state and so
  // replaces a `busy` given there. `loading` blocks presses just as `disabled` does.
  const { children, disabled, loading } = body;
  return (
    <TouchableWrapper
      onPress={onPress}
      enablePressOffline={enablePressOffline}
      testID={testID}
      hitSlop={hitSlop}
      accessibilityLabel={accessibilityLabel ?? (typeof children === 'string' ? children : undefined)}
      accessibilityState={{ ...accessibilityState, busy: loading }}
      style={[{ borderRadius: buttonRadius(theme) }, outerContainerStyles]}
      disabled={disabled || loading}
    >
      <ButtonRenderer {...body} />
      {badgeIcon}
    </TouchableWrapper>
  );
}
