import { useCallback, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useResetNavigation } from '@/core/navigation/useResetNavigation';
import { setCurrentProfile, setUserManagingProfilesVariant } from '@/core/user/actions';
import type { Profile } from '@/core/user/records';
import { selectCurrentProfileUuid } from '@/core/user/selectors';

interface TileOf {
  profile?: Profile;
  /** The tile that adds a profile. */
  newProfile?: boolean;
}

/** What a press on a profile's tile does. */
export function useManageProfileAccess({ profile, newProfile }: TileOf) {
  const dispatch = useDispatch();
  const { resetOnProfileChange } = useResetNavigation();
  const isSomebodyWatching = useSelector(selectCurrentProfileUuid) !== undefined;
  const [shouldDisplayCreateProfileModal, setIsCreating] = useState(false);
  const [shouldDisplayPinValidationModal, setIsPinAsked] = useState(false);

  const chooseProfile = useCallback(() => {
    dispatch(setCurrentProfile.request(profile));
    dispatch(setUserManagingProfilesVariant(undefined));
    // The first pick after a sign-in or a start uncovers what the viewer was on the way to.
    if (isSomebodyWatching) resetOnProfileChange();
  }, [dispatch, profile, isSomebodyWatching, resetOnProfileChange]);

  const onProfileItemPress = useCallback(() => {
    if (newProfile) setIsCreating(true);
    else if (profile?.pin) setIsPinAsked(true);
    else if (profile) chooseProfile();
  }, [newProfile, profile, chooseProfile]);

  const onProfileCreateModalClose = useCallback(() => setIsCreating(false), []);
  const onPinValidationModalClose = useCallback(() => setIsPinAsked(false), []);
  const onPinValidationSuccess = useCallback(() => {
    setIsPinAsked(false);
    chooseProfile();
  }, [chooseProfile]);

  return {
    shouldDisplayCreateProfileModal,
    shouldDisplayPinValidationModal,
    onProfileItemPress,
    onProfileCreateModalClose,
    onPinValidationModalClose,
    onPinValidationSuccess,
  };
}
