/*
 * Gives the shared input row fixed dark-on-light looks, with the theme used for the background and
 * the error colour. A caller may replace the placeholder colour, which stands before the spread
 * props, but not the looks, which come after them.
 */
import type { AppTheme } from '@/ui/theme/AppTheme';
import { colors } from '@/ui/theme/fixedStyles';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { InputRow, type InputRowProps } from './InputRow';

/**
 * `errored` and `focused` both set only the border, and the row applies `focused` last, so a
 * focused field hides its error colour.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    row: {
      height: 55,
      overflow: 'hidden',
      borderColor: 'rgba(0, 0, 0, 0.15)',
      backgroundColor: theme?.colors.white100 ?? 'white',
    },
    errored: { borderColor: theme?.colors.error ?? colors.error },
    focused: { borderColor: 'rgba(0, 0, 0, 0.6)' },
    input: { paddingHorizontal: 15, color: 'black' },
    icon: { paddingRight: 15 },
  });

/** For pages with a light background. */
export const LightTextInput = (props: InputRowProps) => (
  <InputRow placeholderTextColor="rgba(0, 0, 0, 0.45)" {...props} looks={useThemedStyles(styles)} />
);
