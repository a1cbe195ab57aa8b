import { navigationRef } from '@/core/navigation/navigationRef';
import {
  AuthScreenNames,
  RegisterScreenNames,
  RootNavigationScreenNames,
  TabBarNavigatorScreenNames,
} from '@/core/navigation/screenNames';

/** They lead the next account on by themselves, and tell whoever was refused. */
const SIGN_IN_SCREENS: readonly string[] = [...Object.values(AuthScreenNames), RegisterScreenNames.loginForm];

/** What an account has open mustn't stay for the next one: its film would play on, and its settings change others'. */
export function closeAccountScreens() {
  if (!navigationRef.isReady()) return;
  if (SIGN_IN_SCREENS.includes(navigationRef.getCurrentRoute()?.name ?? '')) return;
  navigationRef.resetRoot({
    index: 0,
    routes: [
      { name: RootNavigationScreenNames.main, params: { screen: TabBarNavigatorScreenNames.homeTab } },
    ],
  });
}
