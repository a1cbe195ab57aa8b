import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { APP_DEFAULT_COLORS } from '@/common/constants';
import { useTheme } from '@/ui/theme/useTheme';

export const Loader = (props: ActivityIndicatorProps) => (
  <ActivityIndicator color={useTheme()?.colors.base ?? APP_DEFAULT_COLORS.white} {...props} />
);
