import { useCallback, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { useSignOut } from '@/auth/signOut/useSignOut';
import { useResetNavigation } from '@/core/navigation/useResetNavigation';
import { setUserManagingProfilesVariant } from '@/core/user/actions';
import { selectProfiles, selectUserManagingProfilesVariant } from '@/core/user/selectors';
import { backKey } from '@/platform/backKey';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';
import { ProfileSelectorItem } from './ProfileSelectorItem';
import { useCheckForProfileLimit } from './useCheckForProfileLimit';

const CORNER_TOP = 10;
const TITLE_TOP = 45;
const TITLE_HEIGHT = 32;

const looks = {
  page: { flex: 1, backgroundColor: 'rgba(18, 18, 18, 0.99)' },
  content: { flexGrow: 1, alignItems: 'center' },
  title: { marginHorizontal: 20, fontSize: 25, lineHeight: TITLE_HEIGHT, textAlign: 'center' },
  tiles: {
    flexGrow: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'center',
    width: '100%',
    maxWidth: 900,
    paddingTop: 24,
    // In the middle of the screen, not of what the title leaves.
    paddingBottom: 24 + TITLE_TOP + TITLE_HEIGHT,
  },
  corner: { position: 'absolute', zIndex: 1, left: 20 },
  signOut: { fontSize: 15, lineHeight: 20 },
  busy: { opacity: 0.5 },
} as const;

/** Who is watching? Covers the tabs. */
export function ProfilesList() {
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  const profiles = useSelector(selectProfiles);
  const isFull = useCheckForProfileLimit();
  const canLeave = useSelector(selectUserManagingProfilesVariant) !== undefined;

  return (
    <View style={looks.page}>
      <ScrollViewRef
        contentContainerStyle={[looks.content, { paddingTop: top + TITLE_TOP, paddingBottom: bottom }]}
      >
        <View style={[looks.corner, { top: top + CORNER_TOP }]}>
          {canLeave ? <BackButton /> : <SignOutButton />}
        </View>
        <StyledText accessibilityRole="header" weight="bold" style={looks.title}>
          {t('profile.whoIsWatching')}
        </StyledText>
        <View style={looks.tiles}>
          {profiles?.map((profile) => (
            <ProfileSelectorItem
              key={profile.uuid}
              profile={profile}
              testID="ProfileSelector__ProfileButton"
            />
          ))}
          {!isFull && <ProfileSelectorItem newProfile testID="ProfileSelector__NewProfileButton" />}
        </View>
      </ScrollViewRef>
    </View>
  );
}

function SignOutButton() {
  const { t } = useTranslation();
  const { signOut, isSigningOut } = useSignOut();
  return (
    <TouchableWrapper
      enablePressOffline
      disabled={isSigningOut}
      hitSlop={10}
      onPress={signOut}
      style={isSigningOut && looks.busy}
      testID="ProfileSelector__SignOutButton"
    >
      <StyledText weight="medium" style={looks.signOut}>
        {t('common.signOut')}
      </StyledText>
    </TouchableWrapper>
  );
}

/** For a viewer who has a profile already and came to change it. */
function BackButton() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { resetToHomePage } = useResetNavigation();

  const leave = useCallback(() => {
    resetToHomePage();
    dispatch(setUserManagingProfilesVariant(undefined));
  }, [resetToHomePage, dispatch]);

  useEffect(
    () =>
      backKey.subscribe(() => {
        leave();
        return true;
      }),
    [leave],
  );

  return (
    <TouchableWrapper
      enablePressOffline
      accessibilityLabel={t('common.goBack')}
      hitSlop={10}
      onPress={leave}
      testID="ProfileSelector__Manage__BackButton"
    >
      <Icon name="BackArrow" width={25} />
    </TouchableWrapper>
  );
}
