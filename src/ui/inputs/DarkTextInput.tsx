/*
 * Gives the shared input row its look for dark backgrounds and adds a label above and a note
 * below. The props it doesn't use itself go on to `InputRow`, which handles focus, errors and the
 * icon. Colours come from the theme, and the input's main ones have fallbacks for when there is no
 * theme.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { colors } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useTheme } from '@/ui/theme/useTheme';
import { InputRow, type InputRowProps } from './InputRow';

export interface DarkTextInputProps extends InputRowProps {
  /**
   * Drawn in capitals, but handed to screen readers as written; without it they get the
   * placeholder.
   */
  label?: string;
  /** A note under the input, such as "12/200". */
  lengthInfo?: string;
  /**
   * For the outer block with label and note, not for the row or its text.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * `InputRow` puts `focused` after `errored`, so the focus replaces the border of an error.
 * `errored` changes the border alone, while `focused` also lightens the background.
 */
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
      minHeight: 50,
      borderColor: theme?.colors.black20 ?? 'transparent',
      backgroundColor: theme?.colors.white10 ?? 'rgba(255, 255, 255, 0.1)',
    },
    errored: { borderColor: colors.error },
    focused: { borderColor: theme?.colors.base ?? 'white', backgroundColor: 'rgba(255, 255, 255, 0.14)' },
    input: { paddingHorizontal: 16, paddingVertical: 12, color: 'white' },
    icon: { paddingHorizontal: 14 },
    lengthInfo: {
      marginTop: 6,
      fontSize: 12,
      lineHeight: 16,
      textAlign: 'right',
      color: theme?.colors.white60,
    },
  });

/**
 * The order around the spread `input` matters: a caller's `accessibilityLabel` replaces the
 * default before it, while the placeholder colour and the looks after it can't be replaced.
 */
export function DarkTextInput({ label, lengthInfo, style, ...input }: DarkTextInputProps) {
  const theme = useTheme();
  const looks = styles(theme);

  return (
    <View style={[looks.block, style]}>
      {!!label && <StyledText style={looks.label}>{label.toUpperCase()}</StyledText>}
      <InputRow
        accessibilityLabel={label ?? input.placeholder}
        {...input}
        placeholderTextColor={theme?.colors.white30 ?? 'rgba(255, 255, 255, 0.3)'}
        looks={looks}
      />
      {!!lengthInfo && <StyledText style={looks.lengthInfo}>{lengthInfo}</StyledText>}
    </View>
  );
}
