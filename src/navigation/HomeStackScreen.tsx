/*
 * Holds the screens of the home tab and changes their set with the connection and the sign-in.
 * When a screen leaves the set, the navigator drops its open routes, so the online screens stay
 * defined while a payment or the player needs them. Offline without either, the offline page
 * becomes the first screen. The player is defined in every case.
 */
import { getFocusedRouteNameFromRoute, useRoute } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { memo, use } from 'react';
import { useSelector } from 'react-redux';
import { PageView } from '@/catalogue/pages/PageView';
import { HomeScreenNames } from '@/core/navigation/screenNames';
import { PlayerPresenceContext } from '@/core/presence/playerPresence';
import { selectIsOnline } from '@/core/settings/selectors';
import { selectIsAnonymous } from '@/core/user/selectors';
import { OfflinePage } from '@/ui/shell/OfflinePage';
import { stackScreenLayout } from '@/ui/shell/screenLayout';
import {
  AssetView,
  InterestsSelectorPage,
  ListingPageView,
  PlayerView,
  UpgradeStackComponent,
} from './lazyScreens';
import { getAssetId, playerOptions } from './TabStack';

const Stack = createNativeStackNavigator();

/** The plan form comes up by itself, over the screen below. */
const upgradeOptions: NativeStackNavigationOptions = {
  presentation: 'transparentModal',
  animation: 'none',
  contentStyle: { backgroundColor: 'transparent' },
};

/**
 * Makes pages with different ids different screens: navigating from page 'a' to page 'b' adds a
 * screen instead of changing the params of the one in view. Without an id, the name alone decides.
 */
const getPageId = ({ params }: { params?: { id?: string } }) => params?.id;

export const HomeStackScreen = memo(function HomeStackScreen() {
  const isOnline = useSelector(selectIsOnline);
  // Anonymous viewers have neither the interests nor the upgrade screen, so a navigation to those
  // names finds no screen in this stack.
  const isAnonymous = useSelector(selectIsAnonymous);
  // A connection that breaks for a moment must not take a payment with it, nor what lies beneath a film.
  const isPaying = getFocusedRouteNameFromRoute(useRoute()) === HomeScreenNames.upgrade;
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={stackScreenLayout}>
      {(isOnline || isPaying || use(PlayerPresenceContext).isActive) && (
        <Stack.Group>
          <Stack.Screen name={HomeScreenNames.page} component={PageView} getId={getPageId} />
          <Stack.Screen name={HomeScreenNames.list} component={ListingPageView} />
          <Stack.Screen name={HomeScreenNames.filters} component={ListingPageView} />
          <Stack.Screen name={HomeScreenNames.asset} component={AssetView} getId={getAssetId} />
          {!isAnonymous && (
            <>
              <Stack.Screen name={HomeScreenNames.interestsSelector} component={InterestsSelectorPage} />
              <Stack.Screen
                name={HomeScreenNames.upgrade}
                component={UpgradeStackComponent}
                options={upgradeOptions}
              />
            </>
          )}
        </Stack.Group>
      )}
      {!isOnline && <Stack.Screen name={HomeScreenNames.offline} component={OfflinePage} />}
      <Stack.Screen name={HomeScreenNames.player} component={PlayerView} options={playerOptions} />
    </Stack.Navigator>
  );
});
