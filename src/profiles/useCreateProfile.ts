import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { selectError, selectIsLoading } from '@/core/store/appSelectors';
import { createProfile } from '@/core/user/actions';
import type { NewProfile } from '@/core/user/records';

type State = Parameters<typeof selectError>[0];

const { type } = createProfile.request;

/** A creation goes by the new profile's name; without one any creation counts. */
export function useCreateProfile(requestId?: string) {
  const dispatch = useDispatch();
  const isLoading = useSelector((state: State) => selectIsLoading(state, type, requestId));
  const requestError = useSelector((state: State) => selectError(state, type, requestId));

  const saveProfile = useCallback(
    (profile: NewProfile) => {
      dispatch(createProfile.request(profile));
    },
    [dispatch],
  );

  return { isLoading, requestError, saveProfile };
}
