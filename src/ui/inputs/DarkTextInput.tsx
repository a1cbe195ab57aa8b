import { type ReactNode, type Ref, useState } from 'react';
import { type StyleProp, TextInput, type TextInputProps, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { colors } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useTheme } from '@/ui/theme/useTheme';

export interface DarkTextInputProps extends Omit<TextInputProps, 'style'> {
  label?: string;
  icon?: ReactNode;
  iconTestID?: string;
  /** What a screen reader says in place of the icon. */
  iconLabel?: string;
  onIconPressed?: () => void;
  /** A note under the input, such as "12/200". */
  lengthInfo?: string;
  errored?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<TextInput>;
}

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    block: { width: '100%' },
    label: {
      marginBottom: 8,
      fontSize: 12,
      lineHeight: 16,
      letterSpacing: 0.6,
      color: theme?.colors.white60,
    },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 50,
      borderWidth: 1,
      borderColor: theme?.colors.black20 ?? 'transparent',
      borderRadius: Number(theme?.components.input?.radius) || 0,
      backgroundColor: theme?.colors.white10 ?? 'rgba(255, 255, 255, 0.1)',
    },
    errored: { borderColor: colors.error },
    focused: { borderColor: theme?.colors.base ?? 'white', backgroundColor: 'rgba(255, 255, 255, 0.14)' },
    input: {
      ...theme?.fonts.regular,
      flex: 1,
      minWidth: 0,
      alignSelf: 'stretch',
      paddingHorizontal: 16,
      paddingVertical: 12,
      // Smaller text makes phone browsers zoom in on focus.
      fontSize: 16,
      color: 'white',
      // The browser's own ring takes no notice of a width.
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    icon: { alignItems: 'center', justifyContent: 'center', alignSelf: 'stretch', paddingHorizontal: 14 },
    lengthInfo: {
      marginTop: 6,
      fontSize: 12,
      lineHeight: 16,
      textAlign: 'right',
      color: theme?.colors.white60,
    },
  });

export function DarkTextInput({
  label,
  icon,
  iconTestID,
  iconLabel,
  onIconPressed,
  lengthInfo,
  errored,
  style,
  onFocus,
  onBlur,
  ...input
}: DarkTextInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  const theme = useTheme();
  const looks = styles(theme);

  return (
    <View style={[looks.block, style]}>
      {!!label && <StyledText style={looks.label}>{label.toUpperCase()}</StyledText>}
      <View style={[looks.row, errored && looks.errored, isFocused && looks.focused]}>
        <TextInput
          accessibilityLabel={label ?? input.placeholder}
          {...input}
          placeholderTextColor={theme?.colors.white30 ?? 'rgba(255, 255, 255, 0.3)'}
          style={looks.input}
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
            style={looks.icon}
          >
            {icon}
          </TouchableWrapper>
        )}
      </View>
      {!!lengthInfo && <StyledText style={looks.lengthInfo}>{lengthInfo}</StyledText>}
    </View>
  );
}
