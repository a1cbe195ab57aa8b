/*
 * Ties the creation of a profile to the store: saveProfile dispatches the request, and its
 * progress and error are read back through useRequestStatus.
 */
import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { createProfile } from '@/core/user/actions';
import type { NewProfile } from '@/core/user/records';

/** A creation goes by the new profile's name; without one any creation counts. */
export function useCreateProfile(requestId?: string) {
  const dispatch = useDispatch();
  // Spread below as an optional argument: an undefined or empty id leaves it out altogether.
  const about: [string] | [] = requestId ? [requestId] : [];
  const { isLoading, error: requestError } = useRequestStatus(createProfile.request, ...about);

  const saveProfile = useCallback(
    (profile: NewProfile) => {
      dispatch(createProfile.request(profile));
    },
    [dispatch],
  );

  return { isLoading, requestError, saveProfile };
}
