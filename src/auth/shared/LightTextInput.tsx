/*
 * Draws a bordered row with a text input and, if an icon is given, a pressable icon after it. The
 * only state kept here is whether the input has the focus; the text and the other input props come
 * from the caller and pass through to `TextInput`.
 */
import { type ReactNode, useState } from 'react';
import { TextInput, type TextInputProps, View } from 'react-native';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { colors } from '@/ui/theme/fixedStyles';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

/**
 * `style` is left out because the look is fixed here.
 */
interface LightTextInputProps extends Omit<TextInputProps, 'style'> {
  errored?: boolean;
  icon?: ReactNode;
  onIconPressed?: () => void;
  /** What a screen reader says in place of the icon. */
  iconLabel?: string;
  iconTestID?: string;
}

/**
 * The theme may be undefined: colours then fall back to fixed ones, spreading the missing font
 * adds nothing, and the radius becomes `Number(undefined)`, which is NaN, and so 0.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      height: 55,
      overflow: 'hidden',
      borderWidth: 1,
      borderColor: 'rgba(0, 0, 0, 0.15)',
      borderRadius: Number(theme?.components.input?.radius) || 0,
      backgroundColor: theme?.colors.white100 ?? 'white',
    },
    errored: { borderColor: theme?.colors.error ?? colors.error },
    focused: { borderColor: 'rgba(0, 0, 0, 0.6)' },
    input: {
      ...theme?.fonts.regular,
      flex: 1,
      minWidth: 0,
      alignSelf: 'stretch',
      padding: 15,
      // Smaller text makes phone browsers zoom in on focus.
      fontSize: 16,
      color: 'black',
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    icon: { alignSelf: 'stretch', justifyContent: 'center', paddingRight: 15 },
  });

/** For pages with a light background. */
export function LightTextInput({
  errored,
  icon,
  onIconPressed,
  iconLabel,
  iconTestID,
  ...input
}: LightTextInputProps) {
  // Its style comes last in the row's list, so a focused field with an error shows the focus
  // border and not the error colour.
  const [isFocused, setIsFocused] = useState(false);
  const looks = useThemedStyles(styles);
  return (
    <View style={[looks.row, errored && looks.errored, isFocused && looks.focused]}>
      <TextInput
        accessibilityLabel={input.placeholder}
        placeholderTextColor="rgba(0, 0, 0, 0.45)"
        {...input}
        onFocus={(event) => {
          // This handler stands after the spread of `input` and so replaces the caller's, which is
          // why it calls that one too.
          setIsFocused(true);
          input.onFocus?.(event);
        }}
        onBlur={(event) => {
          setIsFocused(false);
          input.onBlur?.(event);
        }}
        style={looks.input}
      />
      {icon && (
        <TouchableWrapper
          enablePressOffline
          accessibilityLabel={iconLabel}
          testID={iconTestID}
          onPress={onIconPressed}
          style={looks.icon}
        >
          {icon}
        </TouchableWrapper>
      )}
    </View>
  );
}
