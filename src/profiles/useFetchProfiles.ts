import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { useDeepEqualitySelector } from '@/core/store/useDeepEqualitySelector';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { fetchUserProfiles, setCurrentProfile } from '@/core/user/actions';
import {
  selectCurrentProfile,
  selectIsAnonymous,
  selectProfiles,
  selectUserDetailsId,
} from '@/core/user/selectors';

const FIRST_PAUSE = 3000;
const LONGEST_PAUSE = 60_000;

/** The account's profiles. A lone one is chosen by itself; `requireProfileSelect` says that the viewer has to. */
export function useFetchProfiles() {
  const dispatch = useDispatch();
  const userUid = useSelector(selectUserDetailsId);
  const isAnonymous = useSelector(selectIsAnonymous);
  const isOnline = useSelector(selectIsOnline);
  const profiles = useDeepEqualitySelector(selectProfiles);
  const currentProfile = useDeepEqualitySelector(selectCurrentProfile);
  const { isLoading: isLoadingProfiles } = useRequestStatus(fetchUserProfiles.request, userUid);

  useLoadProfiles(isOnline && !profiles ? userUid : undefined);

  const [first, ...others] = profiles ?? [];
  const loneProfile = others.length === 0 && !first?.pin ? first : undefined;
  const profileToChoose = currentProfile ? undefined : loneProfile;

  useEffect(() => {
    if (profileToChoose) dispatch(setCurrentProfile.request(profileToChoose));
  }, [profileToChoose, dispatch]);

  const requireProfileSelect = isOnline && !isAnonymous && !currentProfile && !!first && !loneProfile;
  return { profiles, currentProfile, isLoadingProfiles, requireProfileSelect };
}

/** Asks for the profiles of an account that lacks them until they are there, with growing pauses. */
function useLoadProfiles(userUid: string | undefined) {
  const dispatch = useDispatch();

  useEffect(() => {
    if (!userUid) return;
    let pause = FIRST_PAUSE;
    let timer: ReturnType<typeof setTimeout>;
    // While a request is running, another one is dropped.
    const ask = () => {
      timer = setTimeout(ask, pause);
      pause = Math.min(pause * 2, LONGEST_PAUSE);
      dispatch(fetchUserProfiles.request({ userUid }));
    };
    ask();
    return () => clearTimeout(timer);
  }, [userUid, dispatch]);
}
