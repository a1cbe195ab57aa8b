import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { memo } from 'react';
import { useSelector } from 'react-redux';
import { PageView } from '@/catalogue/page/PageView';
import { HomeScreenNames } from '@/core/navigation/screenNames';
import { selectIsOnline } from '@/core/settings/selectors';
import { OfflinePage } from '@/ui/shell/OfflinePage';
import { AssetView, ListingPageView, lazyLayout, PlayerView } from './lazyScreens';

const Stack = createNativeStackNavigator();

const getPageId = ({ params }: { params?: { id?: string } }) => params?.id;

export const HomeStackScreen = memo(function HomeStackScreen() {
  const isOnline = useSelector(selectIsOnline);
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={lazyLayout}>
      {isOnline ? (
        <Stack.Group>
          <Stack.Screen name={HomeScreenNames.page} component={PageView} getId={getPageId} />
          <Stack.Screen name={HomeScreenNames.list} component={ListingPageView} />
          <Stack.Screen name={HomeScreenNames.filters} component={ListingPageView} />
          <Stack.Screen name={HomeScreenNames.asset} component={AssetView} />
        </Stack.Group>
      ) : (
        <Stack.Screen name={HomeScreenNames.offline} component={OfflinePage} />
      )}
      <Stack.Screen name={HomeScreenNames.player} component={PlayerView} />
    </Stack.Navigator>
  );
});
