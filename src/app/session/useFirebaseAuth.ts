import { useCallback, useEffect, useRef } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { resetAssets } from '@/catalogue/assets/actions';
import { accountResets } from '@/catalogue/resets';
import { captureError, Severity } from '@/core/errors/captureError';
import { selectIsOnline } from '@/core/settings/selectors';
import {
  fetchUserDetails,
  fetchUserProfiles,
  setFirebaseUser,
  setLoginMethod,
  setUserVerified,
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
import { identity } from '@/platform/identity';
import { useAppStateChange } from '@/ui/common/useAppStateChange';
import { Registration } from './registration';

/** Keeps the store in step with the identity user: there always is one, an anonymous one if need be. */
export function useFirebaseAuth() {
  const dispatch = useDispatch();
  const { getState } = useStore<Parameters<typeof selectFirebaseUser>[0]>();
  const becomeAnonymous = useAnonymousSignIn();

  useEffect(() => {
    const registration = new Registration(dispatch);

    function forgetFormerAccount(user: IdentityUser | null) {
      const before = selectFirebaseUser(getState());
      if (!before || before.isAnonymous || before.uid === user?.uid) return;
      const loginMethod = selectLoginMethod(getState());
      for (const action of accountResets()) dispatch(action);
      if (user && !user.isAnonymous) dispatch(setLoginMethod(loginMethod));
    }

    async function onUser(user: IdentityUser) {
      dispatch(setFirebaseUser(user));
      const claims = parseJwt<{ userVerified?: boolean }>(await identity.idToken());
      if (identity.currentUser()?.uid !== user.uid) return;
      const isVerified = claims?.userVerified === true || registration.isDone(user);
      dispatch(setUserVerified(isVerified));
      if (!isVerified && !user.isAnonymous) await registration.start(user);
    }

    return identity.onTokenChange((user) => {
      forgetFormerAccount(user);
      if (!user) return becomeAnonymous();
      onUser(user).catch((error) => {
        captureError(error, 'hooks/useFirebaseAuth/getIdToken', Severity.Error);
      });
    });
  }, [dispatch, getState, becomeAnonymous]);

  useLoadAccount();
}

/** One that fails is tried again when the connection returns. */
function useAnonymousSignIn() {
  const dispatch = useDispatch();
  const isOnline = useSelector(selectIsOnline);
  const hasFailed = useRef(false);

  const signIn = useCallback(async () => {
    hasFailed.current = false;
    try {
      await identity.signInAnonymously();
    } catch (error) {
      console.warn('The anonymous sign-in failed', error);
      hasFailed.current = true;
      dispatch(setFirebaseUser(undefined));
    }
  }, [dispatch]);

  useEffect(() => {
    if (isOnline && hasFailed.current && !identity.currentUser()) signIn();
  }, [isOnline, signIn]);

  return signIn;
}

/** Asks for the account's record and profiles as soon as they can be had, until they are held. */
function useLoadAccount() {
  const dispatch = useDispatch();
  const userUid = useSelector(selectFirebaseUserId);
  const canAsk = [useSelector(selectUserCanRequestApi), useSelector(selectIsOnline)].every(Boolean);
  const isHeld = !!useSelector(selectUserDetailsId);

  const load = useCallback(() => {
    if (!canAsk || isHeld) return;
    dispatch(resetAssets());
    dispatch(fetchUserDetails.request({ userUid }));
    dispatch(fetchUserProfiles.request({ userUid }));
  }, [canAsk, isHeld, userUid, dispatch]);

  useEffect(load, [load]);
  useAppStateChange({ onForeground: load });
}
