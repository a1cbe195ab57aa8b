import { type ReactNode, type Ref, useState } from 'react';
import { TextInput, type TextInputProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

export interface InputRowProps extends Omit<TextInputProps, 'style'> {
  errored?: boolean;
  icon?: ReactNode;
  onIconPressed?: () => void;
  /** What a screen reader says in place of the icon. */
  iconLabel?: string;
  iconTestID?: string;
  ref?: Ref<TextInput>;
}

interface InputRowLooks {
  row: ViewStyle;
  errored: ViewStyle;
  focused: ViewStyle;
  input: TextStyle;
  icon: ViewStyle;
}

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      borderWidth: 1,
      borderRadius: Number(theme?.components.input?.radius) || 0,
    },
    input: {
      ...theme?.fonts.regular,
      flex: 1,
      minWidth: 0,
      alignSelf: 'stretch',
      // Smaller text makes phone browsers zoom in on focus.
      fontSize: 16,
      // The browser's own ring takes no notice of a width.
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    icon: { alignItems: 'center', justifyContent: 'center', alignSelf: 'stretch' },
  });

/** A line of text to type, with room for an icon at its end. */
export function InputRow({
  looks,
  errored,
  icon,
  onIconPressed,
  iconLabel,
  iconTestID,
  onFocus,
  onBlur,
  ...input
}: InputRowProps & { looks: InputRowLooks }) {
  const [isFocused, setIsFocused] = useState(false);
  const base = useThemedStyles(styles);

  return (
    <View style={[base.row, looks.row, errored && looks.errored, isFocused && looks.focused]}>
      <TextInput
        accessibilityLabel={input.placeholder}
        {...input}
        style={[base.input, looks.input]}
        onFocus={(event) => {
          setIsFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setIsFocused(false);
          onBlur?.(event);
        }}
      />
      {icon && (
        <TouchableWrapper
          enablePressOffline
          accessibilityLabel={iconLabel}
          testID={iconTestID}
          onPress={onIconPressed}
          style={[base.icon, looks.icon]}
        >
          {icon}
        </TouchableWrapper>
      )}
    </View>
  );
}
