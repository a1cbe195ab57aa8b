import type { AppTheme } from '@/ui/theme/AppTheme';

/** From clear to the page's background, for laying a picture into the page. */
export function getGradientColor(theme: AppTheme | undefined): readonly [string, string, string] {
  const background = theme?.colors.background ?? '';
  if (!/^#[\da-f]{6}$/i.test(background))
    return ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0)', 'rgba(16, 16, 16, 1)'];
  return [`${background}00`, `${background}00`, `${background}FF`];
}
