/*
 * Checks useIsPaying against real navigators: it is false on the first page, true once the upgrade
 * screen is open and false again after going back. The plans sit in a navigator of their own, so
 * the route in focus at the deepest level is PLANS and the hook has to recognise the screen around
 * it.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { HomeScreenNames } from '@/core/navigation/screenNames';
import { useIsPaying } from './useIsPaying';

const Home = createNativeStackNavigator();
const Payment = createNativeStackNavigator();

const Page = () => null;
const PlanForm = () => <Text>Select a plan</Text>;
const Plans = () => (
  <Payment.Navigator>
    <Payment.Screen name="PLANS" component={PlanForm} />
  </Payment.Navigator>
);

it('holds while the plans are open, whichever of their steps is shown', () => {
  // The hook is rendered beside the container, not inside a screen, so it can learn of the
  // navigation through navigationRef alone.
  const wrapper = ({ children }: { children: ReactNode }) => (
    <>
      <NavigationContainer ref={navigationRef}>
        <Home.Navigator>
          <Home.Screen name={HomeScreenNames.page} component={Page} />
          <Home.Screen name={HomeScreenNames.upgrade} component={Plans} />
        </Home.Navigator>
      </NavigationContainer>
      {children}
    </>
  );
  const { result } = renderHook(useIsPaying, { wrapper });
  expect(result.current).toBe(false);

  act(() => navigate(HomeScreenNames.upgrade));
  // The visible text proves that the nested step is really shown while the hook says true.
  expect([screen.queryByText('Select a plan') !== null, result.current]).toEqual([true, true]);

  act(() => navigationRef.goBack());
  expect(result.current).toBe(false);
});
