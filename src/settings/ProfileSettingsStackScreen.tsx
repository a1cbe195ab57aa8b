/*
 * Builds the stack of settings pages: the landing page and, above it, account, playback,
 * television and app settings. Whether the viewer is anonymous decides both the landing page's
 * component and its title, while the route's name stays the same.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { ProfileSettingsOptions } from '@/core/navigation/ProfileSettingsOptions';
import { ProfileScreenNames } from '@/core/navigation/screenNames';
import { selectIsAnonymous } from '@/core/user/selectors';
import { stackScreenLayout } from '@/ui/shell/screenLayout';
import { ActivateTVTab } from './ActivateTVTab';
import { AppSettingsTab } from './AppSettingsTab';
import { AccountTab } from './account/AccountTab';
import { AppDetailsTab } from './landing/AppDetailsTab';
import { ProfileDetailsPage } from './landing/ProfileDetailsPage';
import { PlaybackTab } from './PlaybackTab';

/**
 * Created once, outside the component. A navigator made during render would be a new component
 * type each time, and its pages would remount.
 */
const Stack = createNativeStackNavigator();

export function ProfileSettingsStackScreen({ initialRouteName }: { initialRouteName?: string }) {
  const { t } = useTranslation();
  const isAnonymous = useSelector(selectIsAnonymous);
  // Used for the landing route alone, whose name is not a translation key.
  const tabTitle = isAnonymous ? 'mobile.tabNavigator.more' : 'mobile.tabNavigator.profile';
  // Because only the component behind the landing route changes, a viewer who signs in while it is
  // open stays on that route and sees the profile page in place of the anonymous one.
  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      screenOptions={({ route: { name } }) => ({
        headerShown: false,
        // The other routes are named by the keys of their titles.
        title: t(name === ProfileScreenNames.details ? tabTitle : name),
      })}
      screenLayout={stackScreenLayout}
    >
      <Stack.Screen
        name={ProfileScreenNames.details}
        component={isAnonymous ? AppDetailsTab : ProfileDetailsPage}
      />
      <Stack.Screen name={ProfileSettingsOptions.ACCOUNT} component={AccountTab} />
      <Stack.Screen name={ProfileSettingsOptions.PLAYBACK} component={PlaybackTab} />
      <Stack.Screen name={ProfileSettingsOptions.ACTIVATE_TV} component={ActivateTVTab} />
      <Stack.Screen name={ProfileSettingsOptions.APP_SETTINGS} component={AppSettingsTab} />
    </Stack.Navigator>
  );
}
