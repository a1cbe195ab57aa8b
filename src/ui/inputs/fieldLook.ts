import type { AppTheme } from '@/ui/theme/AppTheme';

/** Of a text field whose frame is drawn by the row around it. */
export const fieldLook = (theme: AppTheme | undefined) =>
  ({
    ...theme?.fonts.regular,
    flex: 1,
    minWidth: 0,
    // Android's own would cut large letters.
    paddingVertical: 0,
    // Smaller text makes phone browsers zoom in on focus.
    fontSize: 16,
    // The browser's own ring takes no notice of a width.
    outlineStyle: 'solid',
    outlineWidth: 0,
  }) as const;
