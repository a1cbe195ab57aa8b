/*
 * Shows the account's profiles as tiles, either to pick one or to manage them. Two states decide
 * the mode: the variant in the store, set by whoever opened the page, and the local `isManaging`,
 * set by the button at the foot. Together they choose the title, the behaviour of the tiles and
 * what stands in the corner. A viewer who came without a variant has to choose, and gets 'Sign
 * out' there; the others get a way back, which undoes the local state first and the variant after
 * it.
 */
import { useCallback, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { useSignOut } from '@/auth/signOut/useSignOut';
import { useResetNavigation } from '@/core/navigation/useResetNavigation';
import { setUserManagingProfilesVariant } from '@/core/user/actions';
import { UserManagingProfilesVariant } from '@/core/user/records';
import { selectProfiles, selectUserManagingProfilesVariant } from '@/core/user/selectors';
import { backKey } from '@/platform/backKey';
import { useCovering } from '@/platform/doubleTap';
import { Button } from '@/ui/buttons/Button';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Icon } from '@/ui/icons/Icon';
import { FONT_SCALE_LIMIT } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { ProfileSelectorItem } from './ProfileSelectorItem';
import { useCheckForProfileLimit } from './useCheckForProfileLimit';

const CORNER_TOP = 10;
/**
 * Used twice: for the space above the title and for the height of the foot, which has to change
 * with it.
 */
const TITLE_TOP = 45;
const TITLE_HEIGHT = 32;

/**
 * The foot is at least 45 + 32 = 77 high, the same as the title with the space above it. It keeps
 * that height in edit mode, when its button is gone, so the tiles don't move as the mode changes.
 */
const looks = {
  page: { flex: 1, backgroundColor: '#121212' },
  content: { flexGrow: 1, alignItems: 'center' },
  title: { marginHorizontal: 20, fontSize: 25, lineHeight: TITLE_HEIGHT, textAlign: 'center' },
  tiles: {
    flexGrow: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    // Phones would stretch the tiles of a single row over the whole height.
    alignItems: 'flex-start',
    alignContent: 'center',
    justifyContent: 'center',
    width: '100%',
    maxWidth: 900,
    paddingTop: 24,
    paddingBottom: 24,
  },
  // Below the tiles always as much as above them, so that they stand in the middle and stay there.
  foot: { alignItems: 'center', width: '70%', maxWidth: 360, minHeight: TITLE_TOP + TITLE_HEIGHT },
  manage: { width: '100%' },
  corner: { position: 'absolute', zIndex: 1, left: 20 },
  signOut: { fontSize: 15, lineHeight: 20 },
  busy: { opacity: 0.5 },
} as const;

/** Who is watching? Covers the tabs. */
export function ProfilesList() {
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  useCovering();
  // May be missing, in which case the list has no profile tiles, though the one for a new profile
  // can still stand.
  const profiles = useSelector(selectProfiles);
  const isFull = useCheckForProfileLimit();
  const variant = useSelector(selectUserManagingProfilesVariant);
  // Kept out of the store, so it is lost when the page unmounts and the next visit starts with the
  // choice.
  const [isManaging, setIsManaging] = useState(false);
  // Two ways lead to edit mode: the button at the foot, or a page opened with MANAGE.
  // CHANGE_PROFILE brings the back arrow but leaves the tiles for picking.
  const isEditMode = isManaging || variant === UserManagingProfilesVariant.MANAGE;

  // The safe area is added to both offsets: with a top inset of 20, the corner stands at 20 + 10 =
  // 30 and the title at 20 + 45 = 65. The corner lies inside the scroll view, so it scrolls away
  // with the title. `BackButton` gets `onStopManaging` while `isManaging` is set, and this is how
  // it knows that a step back stays on the page.
  return (
    <View style={looks.page}>
      <ScrollViewRef
        contentContainerStyle={[looks.content, { paddingTop: top + TITLE_TOP, paddingBottom: bottom }]}
      >
        <View style={[looks.corner, { top: top + CORNER_TOP }]}>
          {variant || isManaging ? (
            <BackButton onStopManaging={isManaging ? () => setIsManaging(false) : undefined} />
          ) : (
            <SignOutButton />
          )}
        </View>
        <StyledText accessibilityRole="header" weight="bold" style={looks.title}>
          {t(isEditMode ? 'profile.manageProfiles' : 'profile.whoIsWatching')}
        </StyledText>
        <View style={looks.tiles}>
          {profiles?.map((profile) => (
            <ProfileSelectorItem
              key={profile.uuid}
              profile={profile}
              isEditMode={isEditMode}
              testID={
                isEditMode ? 'ProfileSelector__Manage__ProfileButton' : 'ProfileSelector__ProfileButton'
              }
            />
          ))}
          {!isFull && <ProfileSelectorItem newProfile testID="ProfileSelector__NewProfileButton" />}
        </View>
        <View style={looks.foot}>
          {!isEditMode && (
            <Button
              variant="secondary"
              onPress={() => setIsManaging(true)}
              outerContainerStyles={looks.manage}
              testID="ProfileSelector__ManageProfilesButton"
            >
              {t('profile.manageProfiles')}
            </Button>
          )}
        </View>
      </ScrollViewRef>
    </View>
  );
}

function SignOutButton() {
  const { t } = useTranslation();
  // The button is disabled and dimmed while signing out runs, so a second tap doesn't start it
  // again.
  const { signOut, isSigningOut } = useSignOut();
  return (
    <TouchableWrapper
      enablePressOffline
      disabled={isSigningOut}
      hitSlop={12}
      onPress={signOut}
      style={isSigningOut && looks.busy}
      testID="ProfileSelector__SignOutButton"
    >
      <StyledText weight="medium" maxFontSizeMultiplier={FONT_SCALE_LIMIT} style={looks.signOut}>
        {t('common.signOut')}
      </StyledText>
    </TouchableWrapper>
  );
}

/** Back to the choice, or out for a viewer who has a profile already. */
function BackButton({ onStopManaging }: { onStopManaging?: () => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { resetToHomePage, resetToProfilesPage } = useResetNavigation();
  const variant = useSelector(selectUserManagingProfilesVariant);

  // Goes back one step at a time. A viewer who came with CHANGE_PROFILE and then pressed the
  // manage button returns to the choice first, with the variant kept, and leaves for the home page
  // with the second press.
  const leave = useCallback(() => {
    if (onStopManaging) {
      onStopManaging();
      return;
    }
    // Whoever opened the page with MANAGE goes to the profiles page, others go home.
    if (variant === UserManagingProfilesVariant.MANAGE) resetToProfilesPage();
    else resetToHomePage();
    // The variant is cleared on the way out; left in the store, it would put the list into the
    // same mode the next time it shows.
    dispatch(setUserManagingProfilesVariant(undefined));
  }, [onStopManaging, variant, resetToProfilesPage, resetToHomePage, dispatch]);

  // Subscribes anew whenever `leave` changes, since an old subscription would act on an outdated
  // variant or `onStopManaging`. The arrow function returns what `subscribe` gives back, which
  // React runs as the cleanup.
  useEffect(
    () =>
      backKey.subscribe(() => {
        leave();
        // Marks the press as handled, so the key does nothing further.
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
