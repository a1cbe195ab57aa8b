import { DarkTheme, NavigationContainer, type Route } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { memo, useCallback, useEffect, useMemo, useRef } from 'react';
import { APP_DEFAULT_COLORS } from '@/common/constants';
import { cleanPersonalData } from '@/core/errors/cleanPersonalData';
import { navigationRef } from '@/core/navigation/navigationRef';
import { RootNavigationScreenNames } from '@/core/navigation/screenNames';
import { crashReports } from '@/platform/crashReports';
import { useTheme } from '@/ui/theme/useTheme';
import { AppTabNavigator } from './AppTabNavigator';
import { AuthStackScreen, lazyLayout, preloadScreens } from './lazyScreens';
import { linking } from './linking';
import { useScreenViewEvent } from './useScreenViewEvent';

/** The first page has the network to itself for so long. */
const PRELOAD_DELAY = 3000;

const Stack = createNativeStackNavigator();

export const RootNavigator = memo(function RootNavigator() {
  const theme = useNavigationTheme();
  const trackScreenView = useScreenViewEvent();
  const lastRoute = useRef<Route<string>>(undefined);

  useEffect(() => {
    const timer = setTimeout(preloadScreens, PRELOAD_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const onStateChange = useCallback(() => {
    const route = navigationRef.getCurrentRoute();
    if (route !== lastRoute.current) trackScreenView(route);
    leaveBreadcrumb(route, lastRoute.current);
    lastRoute.current = route;
  }, [trackScreenView]);

  return (
    <NavigationContainer ref={navigationRef} linking={linking} theme={theme} onStateChange={onStateChange}>
      <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={lazyLayout}>
        <Stack.Screen name={RootNavigationScreenNames.main} component={AppTabNavigator} />
        <Stack.Screen name={RootNavigationScreenNames.auth} component={AuthStackScreen} />
      </Stack.Navigator>
    </NavigationContainer>
  );
});

function leaveBreadcrumb(to: Route<string> | undefined, from: Route<string> | undefined) {
  crashReports.breadcrumb({
    category: 'navigation',
    type: 'navigation',
    message: `Screen: ${to?.name}`,
    data: cleanPersonalData({ to: to?.name, from: from?.name, params: to?.params }),
    level: 'info',
  });
}

function useNavigationTheme() {
  const colors = useTheme()?.colors;
  return useMemo(
    () => ({
      ...DarkTheme,
      colors: {
        ...DarkTheme.colors,
        primary: colors?.white100 ?? APP_DEFAULT_COLORS.white,
        background: colors?.background ?? APP_DEFAULT_COLORS.background,
        text: colors?.white60 ?? APP_DEFAULT_COLORS.white,
      },
    }),
    [colors],
  );
}
