import { isSigningIn } from '@/core/navigation/isSigningIn';
import { navigationRef } from '@/core/navigation/navigationRef';
import { RootNavigationScreenNames, TabBarNavigatorScreenNames } from '@/core/navigation/screenNames';

/** What an account has open mustn't stay for the next one: its film would play on, and its settings change others'. */
export function closeAccountScreens() {
  if (!navigationRef.isReady() || isSigningIn()) return;
  navigationRef.resetRoot({
    index: 0,
    routes: [
      { name: RootNavigationScreenNames.main, params: { screen: TabBarNavigatorScreenNames.homeTab } },
    ],
  });
}
