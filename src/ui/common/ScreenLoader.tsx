/*
 * Centres a spinner in a strip at least 50 high, or over the window's whole height on the theme's
 * background.
 */
import { type ActivityIndicatorProps, useWindowDimensions, View } from 'react-native';
import { useTheme } from '@/ui/theme/useTheme';
import { Loader } from './Loader';

interface ScreenLoaderProps {
  fullScreen?: boolean;
  loaderSize?: ActivityIndicatorProps['size'];
}

export function ScreenLoader({ fullScreen, loaderSize = 'small' }: ScreenLoaderProps) {
  const theme = useTheme();
  // A height of 0 would flatten the view, so `fullScreen` then takes its parent's instead.
  const { height } = useWindowDimensions();
  return (
    <View
      style={[
        { alignItems: 'center', justifyContent: 'center', minHeight: 50 },
        fullScreen && { height: height || '100%', backgroundColor: theme?.colors.background },
      ]}
    >
      <Loader size={loaderSize} />
    </View>
  );
}
