import { APP_DEFAULT_COLORS } from '@/common/constants';
import type { ButtonLook } from '@/core/settings/records';
import type { AppTheme } from './AppTheme';

export const colors = {
  textLightGray: 'rgba(255,255,255, 0.5)',
  error: '#ff3d3d',
  /** There `error` is too light to read. */
  errorOnWhite: '#d32020',
  menuPopupBgColor: '#dadada',
  backgroundColor: '#101010',
  facebookColor: '#1877f2',
} as const;

export const dimensions = { gap: 23 } as const;

/** How far a text grows where larger letters would leave no room for what is around it, or tear words apart. */
export const FONT_SCALE_LIMIT = 1.5;

export const imageStyles = { width: 120, height: 67.5 } as const;

const fontColor = (theme: AppTheme | undefined, look: string) =>
  (theme?.components.button[look] as ButtonLook | undefined)?.fontColor ?? APP_DEFAULT_COLORS.icon;

export const commonStyles = (theme: AppTheme | undefined) => ({
  iconPrimary: { color: fontColor(theme, 'primary') },
  iconSecondary: { color: fontColor(theme, 'secondary') },
  imageWithCommonDimensions: imageStyles,
});
