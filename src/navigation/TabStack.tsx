import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { useSelector } from 'react-redux';
import { CommonScreenNames } from '@/core/navigation/screenNames';
import { selectIsOnline } from '@/core/settings/selectors';
import { OfflinePage } from '@/ui/shell/OfflinePage';
import { AssetView, lazyLayout, PlayerView } from './lazyScreens';

interface TabStackProps {
  /** Of the first screen's route. */
  name: string;
  component: ComponentType;
}

const Stack = createNativeStackNavigator();

/** A tab that leads from its own first screen to the details of titles and on to the player. */
export function TabStack({ name, component }: TabStackProps) {
  const isOnline = useSelector(selectIsOnline);
  if (!isOnline) return <OfflinePage />;
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={lazyLayout}>
      <Stack.Screen name={name} component={component} />
      <Stack.Screen name={CommonScreenNames.asset} component={AssetView} />
      <Stack.Screen name={CommonScreenNames.player} component={PlayerView} />
    </Stack.Navigator>
  );
}
