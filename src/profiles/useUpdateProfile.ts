import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { resetRequestActionsByType } from '@/core/store/appActions';
import { selectError, selectIsLoading, selectIsSuccess } from '@/core/store/appSelectors';
import { updateProfile } from '@/core/user/actions';
import type { ProfileChange } from '@/core/user/records';

type State = Parameters<typeof selectError>[0];

const { type } = updateProfile.request;

export function useUpdateProfile(uuid?: string) {
  const dispatch = useDispatch();
  const isLoading = useSelector((state: State) => selectIsLoading(state, type, uuid));
  const isSuccess = useSelector((state: State) => selectIsSuccess(state, type, uuid));
  const requestError = useSelector((state: State) => selectError(state, type, uuid));

  const handleUpdateProfile = useCallback(
    (change: ProfileChange, onSuccess?: () => void) => {
      dispatch(updateProfile.request(change, { onSuccess }));
    },
    [dispatch],
  );

  /** For all profiles. */
  const resetUpdateProfileStatus = useCallback(() => {
    dispatch(resetRequestActionsByType(type));
  }, [dispatch]);

  return { isLoading, isSuccess, requestError, handleUpdateProfile, resetUpdateProfileStatus };
}
