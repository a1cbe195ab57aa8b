// Listens to the browser's history before the navigator does.
import '@/platform/backKey';

import { DarkTheme, NavigationContainer, type Route } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { memo, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { APP_DEFAULT_COLORS } from '@/common/constants';
import { cleanPersonalData } from '@/core/errors/cleanPersonalData';
import { navigationRef } from '@/core/navigation/navigationRef';
import { RootNavigationScreenNames } from '@/core/navigation/screenNames';
import { selectAppName } from '@/core/settings/selectors';
import { useSpokenTitle } from '@/platform/announce';
import { crashReports } from '@/platform/crashReports';
import { stackScreenLayout } from '@/ui/shell/screenLayout';
import { useTheme } from '@/ui/theme/useTheme';
import { AppTabNavigator } from './AppTabNavigator';
import { forgetFormerScreens } from './browserHistory';
import {
  AuthStackScreen,
  PlanScreen,
  preloadScreens,
  RegisterStackScreen,
  WebViewScreen,
} from './lazyScreens';
import { linking } from './linking';
import { useScreenViewEvent } from './useScreenViewEvent';

/** The first page has the network to itself for so long. */
const PRELOAD_DELAY = 3000;

const Stack = createNativeStackNavigator();

/**
 * Holds the whole navigation tree. The tabs are listed first, so the app starts with them, and the
 * sign-in, registration, plans and web view open above them as siblings. That is why leaving such
 * a screen uncovers the tabs in their former state.
 */
export const RootNavigator = memo(function RootNavigator() {
  const theme = useNavigationTheme();
  const trackScreenView = useScreenViewEvent();
  const appName = useSelector(selectAppName);
  // The current route at the last reported change. It is a ref because nothing drawn depends on
  // it, and writing it must not cause a render.
  const lastRoute = useRef<Route<string>>(undefined);

  useEffect(() => {
    const timer = setTimeout(preloadScreens, PRELOAD_DELAY);
    // Without this, the preload would still run if the navigator were unmounted within the delay.
    return () => clearTimeout(timer);
  }, []);

  const onStateChange = useCallback(() => {
    const route = navigationRef.getCurrentRoute();
    // Compares objects, not names. New params make a new route object and count as another view,
    // while a state change that leaves the current route alone doesn't.
    if (route !== lastRoute.current) trackScreenView(route);
    // Has to come before the next line, which overwrites the route that the breadcrumb names as
    // its origin.
    leaveBreadcrumb(route, lastRoute.current);
    lastRoute.current = route;
  }, [trackScreenView]);

  /** What a link or an address has opened is there before the first change. */
  const onReady = () => {
    // Only routes parsed from a URL have a path. A plain start therefore reports nothing here and
    // waits for the first state change.
    if (navigationRef.getCurrentRoute()?.path) onStateChange();
  };

  return (
    <NavigationContainer
      ref={navigationRef}
      linking={linking}
      theme={theme}
      // Without a title the browser's tab would be called "PAGE". Without a connection it keeps the build's name.
      documentTitle={{
        enabled: !!appName,
        // The title 'Search' in an app called 'Demo' gives 'Search – Demo'. Without a title,
        // filter removes the gap and 'Demo' stands alone, with no dash.
        formatter: (options) => [options?.title, appName].filter(Boolean).join(' – '),
      }}
      onStateChange={onStateChange}
      onReady={onReady}
    >
      <Stack.Navigator
        screenOptions={{ headerShown: false }}
        screenLayout={stackScreenLayout}
        UNSTABLE_router={forgetFormerScreens}
      >
        <Stack.Screen name={RootNavigationScreenNames.main} component={AppTabNavigator} />
        <Stack.Screen name={RootNavigationScreenNames.auth} component={AuthStackScreen} />
        <Stack.Screen name={RootNavigationScreenNames.register} component={RegisterStackScreen} />
        <Stack.Screen name={RootNavigationScreenNames.plans} component={PlanScreen} />
        <Stack.Screen name={RootNavigationScreenNames.webView} component={WebViewScreen} />
      </Stack.Navigator>
      <SpokenTitle appName={appName} />
    </NavigationContainer>
  );
});

/** On its own, so that a new title doesn't draw the screens anew. The home page has only the app's name. */
function SpokenTitle({ appName }: { appName?: string }) {
  // Undefined until the first options event arrives.
  const [title, setTitle] = useState<string>();
  // The listener keeps the app name of the render that made it, so a new name needs a new
  // listener. addListener returns its own unsubscribe function, which the short arrow hands to
  // React as the cleanup.
  useEffect(
    () =>
      navigationRef.addListener('options', ({ data }) =>
        setTitle((data.options as { title?: string }).title ?? appName),
      ),
    [appName],
  );
  useSpokenTitle(title);
  return null;
}

/**
 * On the first call there is no former route, and from is undefined. The params go through
 * cleanPersonalData together with the names before they are attached.
 */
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
  // Keeps the same theme object until the colors change. A new object in each render would redraw
  // everything that reads the navigation theme.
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
