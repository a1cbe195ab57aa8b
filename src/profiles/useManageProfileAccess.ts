/*
 * Works out what a press on a profile's tile leads to: the profile is chosen at once, or a create,
 * PIN, owner check or edit modal opens. Each modal has a boolean of its own, which the returned
 * handlers set and clear. Choosing always runs through chooseProfile, reached straight from a
 * press, after a PIN is accepted, or when the edit modal closes at the end of the forgotten PIN
 * path. That last path needs a ref and a timer, because its steps are spread over several renders.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useResetNavigation } from '@/core/navigation/useResetNavigation';
import { setCurrentProfile, setUserManagingProfilesVariant } from '@/core/user/actions';
import type { Profile } from '@/core/user/records';
import { selectCurrentProfileUuid, selectIsOrvaneSSOProvider } from '@/core/user/selectors';
import { MODAL_CHANGE } from '@/ui/modals/modalChange';

interface TileOf {
  profile?: Profile;
  /** The tile that adds a profile. */
  newProfile?: boolean;
  /** The profiles are being managed, not chosen from. */
  isEditMode?: boolean;
}

/** What a press on a profile's tile does. */
export function useManageProfileAccess({ profile, newProfile, isEditMode }: TileOf) {
  const dispatch = useDispatch();
  const { resetOnProfileChange } = useResetNavigation();
  const isSomebodyWatching = useSelector(selectCurrentProfileUuid) !== undefined;
  const [shouldDisplayCreateProfileModal, setIsCreating] = useState(false);
  const [shouldDisplayPinValidationModal, setIsPinAsked] = useState(false);
  const [shouldDisplayEditProfileModal, setIsEditing] = useState(false);
  const [shouldValidateBeforeEditing, setIsOwnerAsked] = useState(false);
  const isSsoUser = useSelector(selectIsOrvaneSSOProvider);
  // Set when a forgotten PIN leads to editing, so that closing the editor also chooses the
  // profile. Nothing on screen depends on it, so a ref does without a render.
  const isChosenAfterEditing = useRef(false);
  const editTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this, a tile that unmounts during the wait would still have its timer run.
  useEffect(() => () => clearTimeout(editTimer.current), []);

  // isSomebodyWatching is the value from the render that made this callback, so the request
  // dispatched first can't turn a first pick into a switch.
  const chooseProfile = useCallback(() => {
    dispatch(setCurrentProfile.request(profile));
    dispatch(setUserManagingProfilesVariant(undefined));
    // The first pick after a sign-in or a start uncovers what the viewer was on the way to.
    if (isSomebodyWatching) resetOnProfileChange();
  }, [dispatch, profile, isSomebodyWatching, resetOnProfileChange]);

  const onProfileItemPress = useCallback(() => {
    if (profile && !profile.pin && !isEditMode) {
      chooseProfile();
      return;
    }
    // A save that is still on its way would choose its profile, and take away what opens now.
    if (!isSomebodyWatching) dispatch(setCurrentProfile.request(undefined));
    // The order decides. A profile with a PIN gets the PIN modal when choosing; in edit mode it
    // gets the owner check, or the editor directly for an SSO user.
    if (newProfile) setIsCreating(true);
    else if (!isEditMode) setIsPinAsked(true);
    else if (profile?.pin && !isSsoUser) setIsOwnerAsked(true);
    else setIsEditing(true);
  }, [newProfile, profile, isEditMode, isSsoUser, isSomebodyWatching, chooseProfile, dispatch]);

  const onProfileCreateModalClose = useCallback(() => setIsCreating(false), []);
  const onPinValidationModalClose = useCallback(() => setIsPinAsked(false), []);
  const onPinValidationSuccess = useCallback(() => {
    setIsPinAsked(false);
    chooseProfile();
  }, [chooseProfile]);

  const onVerifyBeforeEditModalClose = useCallback(() => setIsOwnerAsked(false), []);
  const onVerifyBeforeEditSuccess = useCallback(() => setIsEditing(true), []);
  const onForgotPinConfirmationSuccess = useCallback(() => {
    isChosenAfterEditing.current = true;
    setIsPinAsked(false);
    // The editor waits for MODAL_CHANGE, so the PIN modal is told to close before the next one
    // opens.
    editTimer.current = setTimeout(() => setIsEditing(true), MODAL_CHANGE);
  }, []);

  const onProfileEditModalClose = useCallback(() => {
    setIsEditing(false);
    if (isChosenAfterEditing.current) chooseProfile();
    isChosenAfterEditing.current = false;
  }, [chooseProfile]);
  // Kept apart from onProfileEditModalClose, which could choose the profile that has just been
  // deleted.
  const onProfileDelete = useCallback(() => setIsEditing(false), []);

  return {
    shouldDisplayCreateProfileModal,
    shouldDisplayPinValidationModal,
    shouldDisplayEditProfileModal,
    shouldValidateBeforeEditing,
    onProfileItemPress,
    onProfileCreateModalClose,
    onPinValidationModalClose,
    onPinValidationSuccess,
    onForgotPinConfirmationSuccess,
    onVerifyBeforeEditModalClose,
    onVerifyBeforeEditSuccess,
    onProfileEditModalClose,
    onProfileDelete,
  };
}
