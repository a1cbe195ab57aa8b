import type { ReactNode } from 'react';
import { View } from 'react-native';
import { APP_DEFAULT_COLORS } from '@/common/constants';
import { useTheme } from '@/ui/theme/useTheme';

export function ErrorPage({ children }: { children?: ReactNode }) {
  const background = useTheme()?.colors.background ?? APP_DEFAULT_COLORS.background;
  return (
    <View
      style={{
        flex: 1,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: background,
      }}
    >
      {children}
    </View>
  );
}
