import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useRepeat } from '@/common/useRepeat';
import { selectIsOnline } from '@/core/settings/selectors';
import { useRetryOnReturn } from '@/core/settings/useRetryOnline';
import { useDeepEqualitySelector } from '@/core/store/useDeepEqualitySelector';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { fetchUserProfiles, setCurrentProfile } from '@/core/user/actions';
import {
  selectCurrentProfile,
  selectIsAnonymous,
  selectProfiles,
  selectUserDetailsId,
} from '@/core/user/selectors';

/** The account's profiles. A lone one is chosen by itself; `requireProfileSelect` says that the viewer has to. */
export function useFetchProfiles() {
  const dispatch = useDispatch();
  const userUid = useSelector(selectUserDetailsId);
  const isAnonymous = useSelector(selectIsAnonymous);
  const isOnline = useSelector(selectIsOnline);
  const profiles = useDeepEqualitySelector(selectProfiles);
  const currentProfile = useDeepEqualitySelector(selectCurrentProfile);
  const { isLoading: isLoadingProfiles, isError } = useRequestStatus(fetchUserProfiles.request, userUid);
  const load = () => dispatch(fetchUserProfiles.request({ userUid }));

  // Every account has a profile: an answer without any is none. While a request is running, another one is dropped.
  useRepeat(load, isOnline && !!userUid && !profiles?.length);
  useRetryOnReturn(isError, load);

  const [first, ...others] = profiles ?? [];
  const loneProfile = others.length === 0 && !first?.pin ? first : undefined;
  const profileToChoose = currentProfile ? undefined : loneProfile;

  useEffect(() => {
    if (profileToChoose) dispatch(setCurrentProfile.request(profileToChoose));
  }, [profileToChoose, dispatch]);

  const requireProfileSelect = isOnline && !isAnonymous && !currentProfile && !!first && !loneProfile;
  return { profiles, currentProfile, isLoadingProfiles, requireProfileSelect };
}
