/*
 * Renders one tile of a profile list, for a profile or for adding one, together with the modals
 * that a press on it can open. What a press does is decided in useManageProfileAccess: the tile
 * gives it the profile and the mode, then wires the flags and callbacks it returns to the modals.
 * The tile itself works out just the texts, the looks and whether its profile is the current one.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import type { Profile } from '@/core/user/records';
import { selectCurrentProfileUuid } from '@/core/user/selectors';
import { useIsTablet } from '@/platform/device';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { Icon } from '@/ui/icons/Icon';
import { FONT_SCALE_LIMIT } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { ProfileConfirmationBottomSheet } from './confirmation/ProfileConfirmationBottomSheet';
import { getProfileAvatarVariant } from './getProfileAvatarVariant';
import { ProfileAvatar } from './ProfileAvatar';
import { ProfileCreate } from './ProfileCreate';
import { ProfileEdit } from './ProfileEdit';
import { ProfilePinValidation } from './ProfilePinValidation';
import { ProfileSelectorItemType } from './ProfileSelectorItemType';
import { useManageProfileAccess } from './useManageProfileAccess';

interface ProfileSelectorItemProps {
  /**
   * Left out on the tile that adds a profile; the lock and the modals for PIN, confirmation and
   * editing then fall away.
   */
  profile?: Profile;
  /**
   * SETTINGS_PAGE gives the small tile with the short text for adding; any other value, or none,
   * gives the large one.
   */
  type?: ProfileSelectorItemType;
  /** The tile that adds a profile. */
  newProfile?: boolean;
  /** A press edits the profile in place of choosing it. */
  isEditMode?: boolean;
  testID: string;
}

/**
 * In settings the tile has a fixed width, on tablets too. Elsewhere it takes a share of the row:
 * 50% puts two side by side on a phone, 20% puts five on a tablet.
 */
const getLooks = (isInSettings: boolean, isTablet: boolean) =>
  ({
    tile: {
      alignItems: 'center',
      width: isInSettings ? 70 : isTablet ? '20%' : '50%',
      padding: isInSettings ? 5 : 15,
      borderRadius: isInSettings ? 8 : 20,
    },
    name: {
      maxWidth: '100%',
      marginTop: isInSettings ? 6 : 10,
      fontSize: isInSettings ? 12 : 14,
      lineHeight: isInSettings ? 16 : 20,
      textAlign: 'center',
    },
    lock: { marginTop: 4 },
  }) as const;

export function ProfileSelectorItem({
  profile,
  type,
  newProfile,
  isEditMode,
  testID,
}: ProfileSelectorItemProps) {
  const { t } = useTranslation();
  // Without the second check the tile for adding would count as current while no profile is
  // chosen, as both sides would be undefined.
  const isCurrent = useSelector(selectCurrentProfileUuid) === profile?.uuid && !!profile;
  const access = useManageProfileAccess({ profile, newProfile, isEditMode });
  const isInSettings = type === ProfileSelectorItemType.SETTINGS_PAGE;
  // The hook is called here at every render. Moved into the width's condition, it would be skipped
  // in settings, and hooks must keep their order.
  const looks = getLooks(isInSettings, useIsTablet());

  const name = newProfile ? t(isInSettings ? 'common.add' : 'profile.addNewProfile') : profile?.name;
  // Tells a screen reader what the lock shows: "Marek, Profile PIN" with a PIN, "Marek" without,
  // since the filter drops the empty part.
  const label = [name, profile?.pin && t('parentalControlSettings.parentalControlPIN')]
    .filter(Boolean)
    .join(', ');

  // The tile for adding keeps its full accessible label even in settings, where its text is short.
  // In edit mode no avatar is marked as active, and the one for adding doesn't take on the edit
  // look. The modals stand beside the touchable, not inside it, so that a press in them isn't one
  // on the tile.
  return (
    <>
      <TouchableWrapper
        accessibilityLabel={newProfile ? t('profile.addNewProfile') : label}
        // Without a choice to make it is no switch.
        accessibilityState={{ selected: newProfile || isEditMode ? undefined : isCurrent }}
        onPress={access.onProfileItemPress}
        style={looks.tile}
        testID={testID}
      >
        <ProfileAvatar
          name={profile?.name}
          variant={newProfile ? 'newProfile' : getProfileAvatarVariant(profile?.maturityRating)}
          sourceType={type}
          isActive={isCurrent && !isEditMode}
          isEditMode={isEditMode && !newProfile}
        />
        <StyledText
          numberOfLines={1}
          maxFontSizeMultiplier={FONT_SCALE_LIMIT}
          weight={isInSettings && isCurrent ? 'bold' : 'medium'}
          style={looks.name}
        >
          {name}
        </StyledText>
        {!!profile?.pin && (
          <View style={looks.lock}>
            <Icon name="Lock" width={isInSettings ? 12 : 20} opacity={0.7} />
          </View>
        )}
      </TouchableWrapper>
      {newProfile && (
        <ProfileCreate
          isOpen={access.shouldDisplayCreateProfileModal}
          onClose={access.onProfileCreateModalClose}
        />
      )}
      {profile && (
        <>
          <ProfilePinValidation
            profile={profile}
            isOpen={access.shouldDisplayPinValidationModal}
            onClose={access.onPinValidationModalClose}
            onPinCorrect={access.onPinValidationSuccess}
            onForgotPinConfirmationSuccess={access.onForgotPinConfirmationSuccess}
          />
          <ProfileConfirmationBottomSheet
            isVisible={access.shouldValidateBeforeEditing}
            onClose={access.onVerifyBeforeEditModalClose}
            onConfirmationSuccess={access.onVerifyBeforeEditSuccess}
          />
          <ProfileEdit
            profile={profile}
            isOpen={access.shouldDisplayEditProfileModal}
            onClose={access.onProfileEditModalClose}
            onDelete={access.onProfileDelete}
          />
        </>
      )}
    </>
  );
}
