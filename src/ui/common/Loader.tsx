/*
 * Shows the platform's spinner with a translated label, in the theme's base colour or else white;
 * props passed in override both.
 */
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { APP_DEFAULT_COLORS } from '@/common/constants';
import { useTheme } from '@/ui/theme/useTheme';

export const Loader = (props: ActivityIndicatorProps) => (
  <ActivityIndicator
    accessibilityLabel={useTranslation().t('chromecast.buffering')}
    color={useTheme()?.colors.base ?? APP_DEFAULT_COLORS.white}
    {...props}
  />
);
