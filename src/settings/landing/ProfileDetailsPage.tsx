/*
 * Puts together the page from the profile tiles down to the sign-out button, with a menu row for
 * each settings entry in between. The tiles and the manage button read the profiles from the store
 * themselves, so the page passes them nothing. While the device is offline, an offline page takes
 * the place of everything, the sign-out button included.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { useSignOut } from '@/auth/signOut/useSignOut';
import { ProfileSettingsOptions } from '@/core/navigation/ProfileSettingsOptions';
import { selectIsOnline } from '@/core/settings/selectors';
import { useDeepEqualitySelector } from '@/core/store/useDeepEqualitySelector';
import { setUserManagingProfilesVariant } from '@/core/user/actions';
import { UserManagingProfilesVariant } from '@/core/user/records';
import { selectProfiles, selectProfilesLength } from '@/core/user/selectors';
import { ProfileSelectorItem } from '@/profiles/ProfileSelectorItem';
import { ProfileSelectorItemType } from '@/profiles/ProfileSelectorItemType';
import { useCheckForProfileLimit } from '@/profiles/useCheckForProfileLimit';
import { Button } from '@/ui/buttons/Button';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { useGetPageExtraPaddingWhenChromecastActive } from '@/ui/frames/castPadding';
import { Icon } from '@/ui/icons/Icon';
import { OfflinePage } from '@/ui/shell/OfflinePage';
import { SettingsPageWrapper } from '../page/SettingsPageWrapper';
import { AppExternalLinks } from './AppExternalLinks';
import { SettingItemText, SettingsItem } from './SettingsItem';
import { SettingsVersion } from './SettingsVersion';

/**
 * The margin of -25 cancels the horizontal padding of 25 that SettingsPageWrapper gives its
 * content, so the two numbers have to change together.
 */
const looks = {
  // The row runs to the edges of the screen, its first tile stands in line with the rest.
  profiles: { flexGrow: 0, marginTop: 10, marginHorizontal: -25, marginBottom: 15 },
  tiles: { paddingHorizontal: 15 },
  manage: { marginBottom: 15 },
  signOut: { marginVertical: 30 },
} as const;

/**
 * Each value is used as the route to open, as the translation key of the row's label and as the
 * end of its test ID. A new option therefore needs a screen and a text under that same value, and
 * its place among the options sets its place in the menu.
 */
const entries = Object.values(ProfileSettingsOptions);

/** The more tab of a signed-in account. */
export function ProfileDetailsPage() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const isOnline = useSelector(selectIsOnline);
  const { signOut, isSigningOut } = useSignOut();
  const castPadding = useGetPageExtraPaddingWhenChromecastActive();
  // Stands below the page's hooks, so that going offline or online doesn't change how many of them
  // run.
  if (!isOnline) return <OfflinePage />;

  // The cast padding is added to the wrapper's own bottom padding of 10 and doesn't replace it,
  // which leaves more room under the sign-out button.
  return (
    <SettingsPageWrapper paddingBottom={castPadding}>
      <ProfileTiles />
      <ManageProfilesButton />
      {entries.map((entry) => (
        <SettingsItem
          key={entry}
          onPress={() => navigation.navigate(entry)}
          testID={`ProfileDetailsTab__MenuItem__${entry}`}
        >
          <SettingItemText>{t(entry)}</SettingItemText>
          <Icon name="ChevronRight" width={20} opacity={0.4} />
        </SettingsItem>
      ))}
      <AppExternalLinks />
      <SettingsVersion testID="ProfileDetailsTab__VersionText" />
      <Button
        variant="secondary"
        onPress={signOut}
        loading={isSigningOut}
        outerContainerStyles={looks.signOut}
        testID="ProfileDetailsTab__SignOut"
      >
        {t('common.signOut')}
      </Button>
    </SettingsPageWrapper>
  );
}

function ProfileTiles() {
  // Compared by content, so a new array with equal profiles doesn't redraw the tiles.
  const profiles = useDeepEqualitySelector(selectProfiles);
  const isFull = useCheckForProfileLimit();
  const type = ProfileSelectorItemType.SETTINGS_PAGE;
  // Profiles that are missing simply give no tiles. The tile for a new profile depends on the
  // limit alone, so it can stand in the row by itself, and it disappears once the limit is
  // reached.
  return (
    <ScrollViewRef horizontal style={looks.profiles} contentContainerStyle={looks.tiles}>
      {profiles?.map((profile) => (
        <ProfileSelectorItem
          key={profile.uuid}
          profile={profile}
          type={type}
          testID="ProfileDetailsTab__ProfileButton"
        />
      ))}
      {!isFull && <ProfileSelectorItem newProfile type={type} testID="ProfileDetailsTab__NewProfileButton" />}
    </ScrollViewRef>
  );
}

function ManageProfilesButton() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // A number used as a condition: both 0 and a missing value leave the button out.
  const hasProfiles = useSelector(selectProfilesLength);
  if (!hasProfiles) return null;

  // The press only records the MANAGE variant in the store and doesn't navigate; what the user
  // sees next depends on whatever reads that value.
  return (
    <Button
      variant="secondary"
      onPress={() => dispatch(setUserManagingProfilesVariant(UserManagingProfilesVariant.MANAGE))}
      outerContainerStyles={looks.manage}
      testID="ProfileDetailsTab__ManageProfiles"
    >
      {t('profile.manageProfiles')}
    </Button>
  );
}
