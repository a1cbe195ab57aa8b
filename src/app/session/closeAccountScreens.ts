import { navigationRef } from '@/core/navigation/navigationRef';
import { RootNavigationScreenNames, TabBarNavigatorScreenNames } from '@/core/navigation/screenNames';

const { auth, main } = RootNavigationScreenNames;

/** What an account has open mustn't stay for the next one: its film would play on, and its settings change others'. */
export function closeAccountScreens() {
  if (!navigationRef.isReady()) return;
  const front = navigationRef.getRootState()?.routes.at(-1);
  // The sign-in that brings the next account leads on by itself.
  if (front?.name === auth) return;
  navigationRef.resetRoot({
    index: 0,
    routes: [{ name: main, params: { screen: TabBarNavigatorScreenNames.homeTab } }],
  });
}
