/*
 * Draws the bottom tabs and, while a viewer has to choose or manage profiles, covers them with the
 * profile list. AppTabNavigator reads the store, the player's presence and the build settings, and
 * decides from them which tabs exist and whether they are covered. Every tab gets its own options
 * from tab() and shares those of useTabBarLook, while the bar itself goes through renderTabBar, so
 * that it can vanish during playback. The tabs stay mounted beneath the profile list, so their
 * navigation state is still there when the list goes away.
 */
import {
  BottomTabBar,
  type BottomTabBarButtonProps,
  type BottomTabBarProps,
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute, type RouteProp } from '@react-navigation/native';
import { memo, use } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CastingRemote } from '@/casting/CastingRemote';
import { APP_DEFAULT_COLORS } from '@/common/constants';
import { HomeScreenNames, TabBarNavigatorScreenNames as Tabs } from '@/core/navigation/screenNames';
import { PlayerPresenceContext } from '@/core/presence/playerPresence';
import { selectIsCorvexEnabled, selectIsOnline } from '@/core/settings/selectors';
import { selectIsAnonymous, selectUserManagingProfilesVariant } from '@/core/user/selectors';
import { buildSettings } from '@/platform/buildSettings';
import { useIsTablet } from '@/platform/device';
import { links } from '@/platform/links';
import { TouchArea } from '@/platform/touchArea';
import { useFetchProfiles } from '@/profiles/useFetchProfiles';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { BottomSheetHost } from '@/ui/modals/BottomSheetHost';
import { screenLayout, stackScreenLayout } from '@/ui/shell/screenLayout';
import { useTheme } from '@/ui/theme/useTheme';
import { keepEveryVisit } from './browserHistory';
import { HomeStackScreen } from './HomeStackScreen';
import { CorvexMain, PlanScreen, ProfileSettingsStackScreen, ProfilesList } from './lazyScreens';
import { MyStuffScreen } from './MyStuffScreen';
import { SearchStackScreen } from './SearchStackScreen';
import { useLinkToPlans } from './useLinkToPlans';
import { useOpenCommunity, useOpenPressedMessage } from './useOpenCommunity';

/** On a tablet the tabs stay within the reach of a thumb and of each other. */
const TAB_BAR_WIDTH = 720;

/**
 * Made once for the module. A navigator created during a render would be a new component type each
 * time, and its screens would lose their state.
 */
const Tab = createBottomTabNavigator();

/** Phones return to each tab once. */
const wayBack = links.showAddress
  ? ({ backBehavior: 'fullHistory', UNSTABLE_router: keepEveryVisit } as const)
  : ({ backBehavior: 'history' } as const);

/**
 * It has no props, so with memo a render of its parent doesn't reach it; only its own hooks and
 * contexts do.
 */
export const AppTabNavigator = memo(function AppTabNavigator() {
  const { t } = useTranslation();
  const isAnonymous = useSelector(selectIsAnonymous);
  const isOnline = useSelector(selectIsOnline);
  const isCommunityEnabled = useSelector(selectIsCorvexEnabled);
  const managingVariant = useSelector(selectUserManagingProfilesVariant);
  const { requireProfileSelect } = useFetchProfiles();
  const openCommunity = useOpenCommunity();
  useOpenPressedMessage();
  const screenOptions = useTabBarLook();

  // Whoever was watching a download when the connection returned is asked afterwards.
  const isCovered = (requireProfileSelect && !use(PlayerPresenceContext).isActive) || !!managingVariant;
  // The setting is a string, so anything but 'true' counts as off. For example, a signed-in viewer
  // without this setting who goes offline with no active player gets false from all three
  // alternatives below, and My Stuff gives way to Plans. Unlike other hooks, use may stand behind
  // && and ||; the context is read only where the operands before it leave the answer open.
  const canWatchOffline = buildSettings.OFFLINE_ENABLED === 'true';
  // A film that was opened there goes on when the connection breaks.
  const hasMyStuff = !isAnonymous && (canWatchOffline || isOnline || use(PlayerPresenceContext).isActive);
  // True in just the case where the plans tab is mounted below, since that tab and My Stuff take
  // each other's place.
  useLinkToPlans(!hasMyStuff);

  return (
    <BottomSheetHost>
      {/* Covered tabs are out of reach for screen readers, and in the browser for the keyboard. */}
      <View style={{ flex: 1 }} aria-hidden={isCovered} {...{ inert: isCovered }}>
        <Tab.Navigator
          {...wayBack}
          screenLayout={stackScreenLayout}
          screenOptions={screenOptions}
          tabBar={renderTabBar}
        >
          <Tab.Screen
            name={Tabs.homeTab}
            component={HomeStackScreen}
            options={({ route }) => ({
              ...tab(t('mobile.tabNavigator.home'), 'Home', 'Home'),
              ...(getHomeRoute(route) === HomeScreenNames.upgrade && { tabBarStyle: { display: 'none' } }),
            })}
          />
          <Tab.Screen
            name={Tabs.searchTab}
            component={SearchStackScreen}
            options={tab(t('mobile.tabNavigator.search'), 'Search', 'Search')}
          />
          {hasMyStuff ? (
            <Tab.Screen
              name={Tabs.myStuffTab}
              component={MyStuffScreen}
              options={tab(t('mobile.tabNavigator.myStuff'), 'MyStuff', 'MyStuff')}
            />
          ) : (
            <Tab.Screen
              name={Tabs.plansTab}
              component={PlanScreen}
              options={tab(t('mobile.tabNavigator.plans'), 'Crown', 'Plans')}
            />
          )}
          {isCommunityEnabled && (
            <Tab.Screen
              name={Tabs.communityTab}
              component={CorvexMain}
              options={tab('Community', 'Community', 'Community')}
              listeners={{
                // A press on this tab runs openCommunity and leaves the current tab focused.
                // CorvexMain is shown only when the route is reached in another way than by a
                // press.
                tabPress: (event) => {
                  // Without this the navigator would carry out its default action too and switch
                  // to the tab.
                  event.preventDefault();
                  openCommunity();
                },
              }}
            />
          )}
          <Tab.Screen
            name={Tabs.moreTab}
            component={ProfileSettingsStackScreen}
            options={{
              ...(isAnonymous
                ? tab(t('mobile.tabNavigator.more'), 'More', 'More')
                : tab(t('mobile.tabNavigator.profile'), 'Profile', 'Profile')),
              popToTopOnBlur: true,
            }}
          />
        </Tab.Navigator>
        <CastingRemote />
      </View>
      {isCovered && (
        <View style={StyleSheet.absoluteFill}>{screenLayout({ children: <ProfilesList /> })}</View>
      )}
    </BottomSheetHost>
  );
});

/** On its own, so that opening the player doesn't draw the tabs anew. */
const TabBar = (props: BottomTabBarProps) =>
  use(PlayerPresenceContext).isActive ? null : <BottomTabBar {...props} />;

/**
 * The navigator calls tabBar as a plain function. Returning an element gives TabBar a component of
 * its own, whose context read redraws the bar alone.
 */
const renderTabBar = (props: BottomTabBarProps) => <TabBar {...props} />;

/**
 * Builds the options of one tab. The title is both the label below the icon and the screen's
 * title, which the document title uses as well. The test name stays untranslated, so 'Home' gives
 * NavigationBar__HomeButton in every language.
 */
function tab(title: string, icon: IconName, testName: string): BottomTabNavigationOptions {
  return {
    title,
    // The color passed in is the active or the inactive tint from useTabBarLook.
    tabBarIcon: ({ focused, color }) => (
      <Icon name={icon} active={focused} color={color} width={24} height={24} />
    ),
    tabBarButtonTestID: `NavigationBar__${testName}Button`,
  };
}

/** The library's own button is a link in the browser, which the space bar doesn't press. */
const TabButton = ({ href, style, ref, ...props }: BottomTabBarButtonProps) => (
  <TouchArea
    {...props}
    // Room for long names on small phones.
    style={({ pressed }) => [style, { paddingHorizontal: 0 }, pressed && { opacity: 0.8 }]}
  />
);

/** Before the home stack has a state of its own, the screen that it was opened for counts. */
function getHomeRoute(route: RouteProp<Record<string, object | undefined>>) {
  // If neither source has a name, the result is undefined. That doesn't equal the upgrade screen,
  // so the tab bar stays visible.
  return getFocusedRouteNameFromRoute(route) ?? (route.params as { screen?: string } | undefined)?.screen;
}

/**
 * The options that all tabs share. A tab's own options win over them key by key and not deeply:
 * the tabBarStyle that hides the bar during an upgrade replaces the whole style given here. Where
 * the theme is absent, the background and the active tint have fallbacks, while the inactive tint
 * and the label style stay undefined and leave the library's defaults in force.
 */
function useTabBarLook(): BottomTabNavigationOptions {
  const theme = useTheme();
  // Follows rotation and resizing. On a tablet 1024 wide, the padding is (1024 - 720) / 2 = 152 on
  // each side, which leaves 720 for the tabs. At 600 the difference is negative, and Math.max
  // turns it into 0.
  const { width } = useWindowDimensions();
  const isTablet = useIsTablet();
  return {
    headerShown: false,
    tabBarButton: TabButton,
    tabBarLabelPosition: 'below-icon',
    // The bar doesn't grow with them.
    tabBarAllowFontScaling: false,
    tabBarStyle: {
      borderTopWidth: 0,
      elevation: 0,
      backgroundColor: theme?.colors.background ?? APP_DEFAULT_COLORS.background,
      ...(isTablet && { paddingHorizontal: Math.max(0, (width - TAB_BAR_WIDTH) / 2) }),
    },
    tabBarActiveTintColor: theme?.colors.white100 ?? APP_DEFAULT_COLORS.white,
    tabBarInactiveTintColor: theme?.colors.white50,
    tabBarLabelStyle: theme?.fonts.regular,
  };
}
