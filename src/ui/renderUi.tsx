/*
 * Renders an element for a test inside a store, a theme, safe area insets and a navigation stack,
 * nested so that hooks of each find their provider. The store is new for each call, while
 * navigationRef is the one that the app's own code imports, so a navigation started there moves
 * this stack. What comes back are the usual queries, the store, and a way to swap the element.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { combineReducers } from 'redux';
import { createSagaStore } from '@/core/store/createSagaStore';
import '@/core/translation/i18n';
import { navigationRef } from '@/core/navigation/navigationRef';
import type { ThemeSettings } from '@/core/settings/records';
import { settingsReducer } from '@/core/settings/reducer';
import { appReducer } from '@/core/store/appReducer';
import { userReducer } from '@/core/user/reducer';
import { processTheme } from './theme/AppTheme';
import { ThemeContext } from './theme/useTheme';

const font = (weight: number) => ({ fontFamily: 'DM Sans', weight });

export const testTheme: ThemeSettings = {
  colors: { background: '#0e1116', base: 'ff5a3c', accent: '#ffb02e', settingsBase: '#f2894b' },
  fonts: { light: font(300), regular: font(400), medium: font(500), bold: font(700) },
  components: { button: { radius: 8, primary: { backgroundColor: '#ffffff', fontColor: '#0e1116' } } },
  global: { radius: 8 },
};

/**
 * Holds three slices only; a selector that reads another part of the state finds undefined there.
 */
export const createUiStore = () =>
  createSagaStore(combineReducers({ app: appReducer, settings: settingsReducer, user: userReducer }), []);

interface Surroundings {
  theme?: ThemeSettings;
  insets?: { top?: number; bottom?: number };
  /** Routes of the stack, the last one open; each shows the element under test. */
  routes?: string[];
}

/**
 * Made once, outside of any render: a navigator created anew each time would be another component
 * type to React, which would mount all its screens again.
 */
const Stack = createNativeStackNavigator();

/** For tests: a control with everything around it that the app gives it. */
export function renderUi(
  element: ReactElement,
  { theme = testTheme, insets, routes = ['SCREEN'] }: Surroundings = {},
) {
  const store = createUiStore();
  // Given beforehand, since SafeAreaProvider draws no children until it knows its insets. A test
  // that passes just { bottom: 34 } keeps 0 on the other three sides.
  const metrics = {
    frame: { x: 0, y: 0, width: 360, height: 740 },
    insets: { top: 0, right: 0, bottom: 0, left: 0, ...insets },
  };
  // Just the last route draws the element, so a query doesn't find it twice. The names must
  // differ, as they serve as keys and as screen names. The initial state counts only at the first
  // mount: a later change leaves the stack where navigation has taken it.
  const surround = (shown: ReactElement) => (
    <Provider store={store}>
      <ThemeContext value={processTheme(theme)}>
        <SafeAreaProvider initialMetrics={metrics}>
          <NavigationContainer
            ref={navigationRef}
            initialState={{ routes: routes.map((name) => ({ name })) }}
          >
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              {routes.map((name) => (
                <Stack.Screen key={name} name={name}>
                  {() => (name === routes.at(-1) ? shown : null)}
                </Stack.Screen>
              ))}
            </Stack.Navigator>
          </NavigationContainer>
        </SafeAreaProvider>
      </ThemeContext>
    </Provider>
  );
  const screen = render(surround(element));
  // Wraps the next element in the same store and surroundings, so React updates the tree in place
  // and an element of the same type keeps its state.
  return { ...screen, store, change: (next: ReactElement) => screen.rerender(surround(next)) };
}
