import { useCallback, useEffect, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { resetAssets } from '@/catalogue/assets/actions';
import { pauseAfter } from '@/common/pauseAfter';
import { useRepeat } from '@/common/useRepeat';
import { captureError, Severity } from '@/core/errors/captureError';
import { selectIsOnline } from '@/core/settings/selectors';
import {
  fetchUserDetails,
  fetchUserProfiles,
  setFirebaseUser,
  setLoginMethod,
  setUserVerified,
  viewerChanged,
} from '@/core/user/actions';
import { parseJwt } from '@/core/user/parseJwt';
import type { IdentityUser } from '@/core/user/records';
import {
  selectFirebaseUser,
  selectFirebaseUserId,
  selectLoginMethod,
  selectUserCanRequestApi,
  selectUserDetailsId,
} from '@/core/user/selectors';
import { leaveRefusedAccount } from '@/core/user/service';
import { identity } from '@/platform/identity';
import { useAppStateChange } from '@/ui/common/useAppStateChange';
import { closeAccountScreens } from './closeAccountScreens';
import { Registration } from './registration';

/** Keeps the store in step with the identity user: there always is one, an anonymous one if need be. */
export function useFirebaseAuth() {
  const { dispatch, getState } = useStore<Parameters<typeof selectFirebaseUser>[0]>();
  const isOnline = useSelector(selectIsOnline);
  const [registration] = useState(() => new Registration(dispatch));

  // Listening anew when the connection returns makes up for what could not be done without it.
  useEffect(() => {
    function forgetFormerAccount(user: IdentityUser | null) {
      const before = selectFirebaseUser(getState());
      if (!before || before.isAnonymous || before.uid === user?.uid) return;
      const loginMethod = selectLoginMethod(getState());
      // A film that is closed saves its place first, which needs its account.
      closeAccountScreens();
      dispatch(viewerChanged('account'));
      if (user && !user.isAnonymous) dispatch(setLoginMethod(loginMethod));
    }

    async function keepUser(user: IdentityUser) {
      const claims = parseJwt<{ userVerified?: boolean }>(await identity.idToken());
      if (identity.currentUser()?.uid !== user.uid) return;
      const isVerified = claims?.userVerified === true || registration.isDone(user);
      dispatch(setUserVerified(isVerified));
      if (!isVerified && !user.isAnonymous && isOnline) await registration.start(user);
    }

    let isListening = true;
    let timer: ReturnType<typeof setTimeout>;

    /** What fails is tried again with growing pauses, until somebody comes or goes. */
    async function serve(user: IdentityUser | null, attempt = 1) {
      clearTimeout(timer);
      dispatch(setFirebaseUser(user));
      try {
        if (user) await keepUser(user);
        else if (isOnline) await identity.signInAnonymously();
      } catch (error) {
        if (!isListening || identity.currentUser()?.uid !== user?.uid) return;
        if (user) {
          leaveRefusedAccount(error, user.uid);
          if (attempt === 1) captureError(error, 'hooks/useFirebaseAuth/getIdToken', Severity.Error);
        } else console.warn('The anonymous sign-in failed', error);
        timer = setTimeout(serve, pauseAfter(attempt), user, attempt + 1);
      }
    }

    const stopListening = identity.onTokenChange((user) => {
      forgetFormerAccount(user);
      serve(user);
    });
    return () => {
      isListening = false;
      stopListening();
      clearTimeout(timer);
    };
  }, [dispatch, getState, registration, isOnline]);

  useLoadAccount();
}

/** Asks for the account's record and profiles as soon as they can be had, until they are held. */
function useLoadAccount() {
  const dispatch = useDispatch();
  const userUid = useSelector(selectFirebaseUserId);
  const canAsk = [useSelector(selectUserCanRequestApi), useSelector(selectIsOnline)].every(Boolean);
  const isHeld = !!useSelector(selectUserDetailsId);

  const load = useCallback(() => {
    dispatch(fetchUserDetails.request({ userUid }));
    dispatch(fetchUserProfiles.request({ userUid }));
  }, [userUid, dispatch]);

  const isWanted = canAsk && !isHeld;
  useEffect(() => {
    if (isWanted) dispatch(resetAssets());
  }, [isWanted, dispatch]);
  useRepeat(load, isWanted);
  useAppStateChange({ onForeground: () => isWanted && load() });
}
