import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { type ComponentType, use } from 'react';
import { useSelector } from 'react-redux';
import type { PlayerRouteParams } from '@/core/navigation/playerRoute';
import { CommonScreenNames } from '@/core/navigation/screenNames';
import { PlayerPresenceContext } from '@/core/presence/playerPresence';
import { selectIsOnline } from '@/core/settings/selectors';
import { OfflinePage } from '@/ui/shell/OfflinePage';
import { stackScreenLayout } from '@/ui/shell/screenLayout';
import { AssetView, PlayerView } from './lazyScreens';

interface TabStackProps {
  /** Of the first screen's route. */
  name: string;
  component: ComponentType;
  title: string;
  /** Its screens have something to show without a connection. */
  worksOffline?: boolean;
}

interface PlayerScreen {
  route: { params?: Partial<PlayerRouteParams> };
}

const Stack = createNativeStackNavigator();

/** Each title has a screen of its own. */
export const getAssetId = ({ params }: { params?: { assetId?: string } }) => params?.assetId;

/** Without the system's bar or line over the film. */
export const playerOptions = ({ route: { params } }: PlayerScreen): NativeStackNavigationOptions => ({
  title: params?.asset?.name,
  navigationBarHidden: true,
  autoHideHomeIndicator: true,
  // Else an iPhone takes a drag of the timeline for the way back; from the screen's edge it still leads there.
  fullScreenGestureEnabled: false,
});

/** A tab that leads from its own first screen to the details of titles and on to the player. */
export function TabStack({ name, component, title, worksOffline }: TabStackProps) {
  const isOnline = useSelector(selectIsOnline);
  // A connection that breaks for a moment must not take the film with it.
  if (!isOnline && !worksOffline && !use(PlayerPresenceContext).isActive) return <OfflinePage />;
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={stackScreenLayout}>
      <Stack.Screen name={name} component={component} options={{ title }} />
      <Stack.Screen name={CommonScreenNames.asset} component={AssetView} getId={getAssetId} />
      <Stack.Screen name={CommonScreenNames.player} component={PlayerView} options={playerOptions} />
    </Stack.Navigator>
  );
}
