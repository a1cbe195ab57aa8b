/*
 * Chooses the sizes and colours of the code input's cells by the kind of code. The two PIN kinds
 * are white on a faint white ground, and anything else gets dark characters for light pages. Only
 * that last look asks the theme, for the border of the focused cell.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import { CodeInputType } from '@/common/constants';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { colors } from '@/ui/theme/fixedStyles';

interface CodeInputLook {
  cell: ViewStyle;
  /**
   * Laid over `cell`, so it holds just what differs.
   */
  focusedCell: ViewStyle;
  character: TextStyle;
  /**
   * Left out where the error text keeps its own colour.
   */
  error?: TextStyle;
}

/**
 * A transform leaves the layout alone, so the neighbours don't shift when the focus moves on.
 */
const enlarged: ViewStyle = { transform: [{ scale: 1.1 }] };
const faintWhite = 'rgba(255, 255, 255, 0.1)';

export function codeInputLook(theme: AppTheme | undefined, type?: CodeInputType): CodeInputLook {
  switch (type) {
    case CodeInputType.PIN_VALIDATION:
      return {
        cell: {
          height: 72,
          borderBottomWidth: 2,
          borderColor: 'rgba(255, 255, 255, 0.3)',
          backgroundColor: faintWhite,
        },
        focusedCell: { ...enlarged, borderColor: 'white' },
        character: { fontSize: 26, color: 'white' },
      };
    // These cells have no border, so size alone marks the focused one.
    case CodeInputType.PIN_MANAGE:
      return {
        cell: { height: 55, borderRadius: 8, backgroundColor: faintWhite },
        focusedCell: enlarged,
        character: { fontSize: 15, color: 'white' },
      };
    // Also taken when no type is given.
    default:
      return {
        cell: { height: 48, borderBottomWidth: 2, borderColor: 'rgba(0, 0, 0, 0.2)' },
        focusedCell: { ...enlarged, borderColor: theme?.colors.base ?? '#101010' },
        character: { fontSize: 24, color: '#101010' },
        error: { color: colors.errorOnWhite },
      };
  }
}
