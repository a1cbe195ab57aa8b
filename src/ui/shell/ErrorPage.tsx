/*
 * Fills the space with a plain ground, centres its children on it and hides the logo of the start
 * once it is mounted.
 */
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { APP_DEFAULT_COLORS } from '@/common/constants';
import { hideLogo } from '@/platform/splash';
import { useTheme } from '@/ui/theme/useTheme';

export function ErrorPage({ children }: { children?: ReactNode }) {
  // It may be the first page that there is.
  useEffect(hideLogo, []);
  // An error can come before there is a theme, so the app's default colour stands in.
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
