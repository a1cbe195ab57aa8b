/*
 * The current profile's avatar serves as a button in the header. A press doesn't navigate: it only
 * dispatches the variant for changing the profile, and the rest is up to what reads that state.
 */
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { setUserManagingProfilesVariant } from '@/core/user/actions';
import { UserManagingProfilesVariant } from '@/core/user/records';
import { selectCurrentProfile } from '@/core/user/selectors';
import { getProfileAvatarVariant } from '@/profiles/getProfileAvatarVariant';
import { ProfileAvatar } from '@/profiles/ProfileAvatar';
import { ProfileSelectorItemType } from '@/profiles/ProfileSelectorItemType';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';

export function MenuProfileIndicator() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const profile = useSelector(selectCurrentProfile);
  // The hooks stand above this return, as they must run in the same order on each render, with a
  // profile or without.
  if (!profile) return null;

  // An empty name is filtered out of the label, which then starts with the action and not with a
  // comma.
  return (
    <TouchableWrapper
      testID="Menu__ProfileButton"
      accessibilityLabel={[profile.name, t('profile.changeProfile')].filter(Boolean).join(', ')}
      hitSlop={2}
      onPress={() => dispatch(setUserManagingProfilesVariant(UserManagingProfilesVariant.CHANGE_PROFILE))}
    >
      <ProfileAvatar
        name={profile.name}
        variant={getProfileAvatarVariant(profile.maturityRating)}
        sourceType={ProfileSelectorItemType.HOME_PAGE}
      />
    </TouchableWrapper>
  );
}
