/*
 * Invites the viewer to sign in or sign up, and lists the service's links and the app's version
 * below. While the store reports that the device is offline, an offline page replaces all of this,
 * links and version included. The two buttons lead to different levels of the navigation: sign-in
 * opens a screen nested inside auth, sign-up a route of the root itself.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { AuthScreenNames, RootNavigationScreenNames } from '@/core/navigation/screenNames';
import { selectIsOnline } from '@/core/settings/selectors';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icons/Icon';
import { OfflinePage } from '@/ui/shell/OfflinePage';
import { StyledText } from '@/ui/theme/StyledText';
import { SettingsPageWrapper } from '../page/SettingsPageWrapper';
import { AppExternalLinks } from './AppExternalLinks';
import { SettingsVersion } from './SettingsVersion';

/**
 * The badge is a circle because its radius of 45 is half its width and height of 90.
 */
const looks = {
  invitation: { alignItems: 'center', marginTop: 40, marginBottom: 36 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 90,
    height: 90,
    borderRadius: 45,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  message: {
    marginTop: 20,
    marginBottom: 24,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
    opacity: 0.6,
  },
  buttons: { flexDirection: 'row', gap: 16 },
} as const;

/** The more tab of a viewer who isn't signed in. */
export function AppDetailsTab() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const isOnline = useSelector(selectIsOnline);
  // Has to stay below the hooks. The connection can change while the tab is mounted, and React
  // needs the same hooks in the same order at each render.
  if (!isOnline) return <OfflinePage />;

  // The login screen is named as a parameter because it lives inside auth; without it, the nested
  // navigator would decide for itself which of its screens to show.
  const signIn = () => navigation.navigate(RootNavigationScreenNames.auth, { screen: AuthScreenNames.login });
  const signUp = () => navigation.navigate(RootNavigationScreenNames.register);

  // The page wrapper brings the scrolling and the side padding, so the styles here only set the
  // distances between the parts.
  return (
    <SettingsPageWrapper>
      <View style={looks.invitation}>
        <View style={looks.badge}>
          <Icon name="Profile" active width={37} />
        </View>
        <StyledText style={looks.message}>{t('common.notSignedInMessage')}</StyledText>
        <View style={looks.buttons}>
          <Button variant="secondary" onPress={signIn} testID="AppDetailsTab__SignInButton">
            {t('common.signIn')}
          </Button>
          <Button onPress={signUp} testID="AppDetailsTab__SignUpButton">
            {t('common.signUp')}
          </Button>
        </View>
      </View>
      <AppExternalLinks />
      <SettingsVersion testID="AppDetailsTab__VersionText" />
    </SettingsPageWrapper>
  );
}
