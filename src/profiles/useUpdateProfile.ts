/*
 * Gives components one function that dispatches a profile update, together with the loading,
 * success and error state of that request, looked up by the uuid passed to the hook.
 */
import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { resetRequestActionsByType } from '@/core/store/appActions';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { updateProfile } from '@/core/user/actions';
import type { ProfileChange } from '@/core/user/records';

export function useUpdateProfile(uuid?: string) {
  const dispatch = useDispatch();
  const { isLoading, isSuccess, error: requestError } = useRequestStatus(updateProfile.request, uuid);

  const handleUpdateProfile = useCallback(
    (change: ProfileChange, onSuccess?: () => void) => {
      // onSuccess travels in a second argument, beside the change, so it never becomes part of the
      // profile's data.
      dispatch(updateProfile.request(change, { onSuccess }));
    },
    [dispatch],
  );

  /** For all profiles. */
  const resetUpdateProfileStatus = useCallback(() => {
    dispatch(resetRequestActionsByType(updateProfile.request.type));
  }, [dispatch]);

  return { isLoading, isSuccess, requestError, handleUpdateProfile, resetUpdateProfileStatus };
}
