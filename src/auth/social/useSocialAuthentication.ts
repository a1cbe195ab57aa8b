/*
 * Takes a press on a provider's button through to a signed-in or confirmed account. The provider
 * yields a credential, the identity service takes it, and the result goes to the caller's callback
 * or, without one, to the store. Two signals guard this path: the page's own until there is a
 * credential, then the one from startWaiting, so an answer that comes after an abort changes
 * nothing in the store.
 */
import { useCallback, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { SocialLoginVariant } from '@/common/constants';
import { setRegistrationMethod, setUserLogin } from '@/core/registration/actions';
import { selectAppName } from '@/core/settings/selectors';
import { setLoginMethod } from '@/core/user/actions';
import { selectProfiles, selectUserCanRequestApi } from '@/core/user/selectors';
import { identity } from '@/platform/identity';
import type { Credential, SignInResult } from '@/platform/identity/types';
import { productEvents } from '@/platform/productEvents';
import { socialSignIn } from '@/platform/socialSignIn';
import { useAuthRegisterInterests } from '../redirect/useAuthRegisterInterests';
import { useAccountWait } from '../shared/useAccountWait';
import { usePageSignal } from '../shared/usePageSignal';
import { socialAuthSignOut } from '../signOut/socialAuthSignOut';
import { handleSocialError } from './handleSocialError';

interface SocialAuthenticationOptions {
  variant: SocialLoginVariant;
  /** Takes the place of everything that usually follows. */
  onAuthenticationSuccess?: () => void;
}

/** By then the provider's own page lies over the button. */
const DOUBLE_TAP = 1000;

/** Signs in with an account of another provider, or proves with it that the account's owner is there. */
export function useSocialAuthentication({ variant, onAuthenticationSuccess }: SocialAuthenticationOptions) {
  const dispatch = useDispatch();
  const appName = useSelector(selectAppName);
  const { setRegisterInterestsRedirectState } = useAuthRegisterInterests();
  const { startWaiting, stopWaiting, isBusy, isOverdue, isTurnedAway } = useAccountWait();
  // The array makes sure that both selectors run. Joined with &&, the second hook would be skipped
  // whenever the first gave false, and React's order of hooks would break.
  const hasAccount = [useSelector(selectUserCanRequestApi), useSelector(selectProfiles)].every(Boolean);
  const isConfirming = variant === SocialLoginVariant.REAUTHENTICATE;
  const page = usePageSignal();
  // A ref, so that the next tap sees the new time without a render. A press 400 ms after the last
  // one is ignored, one after 1000 ms counts, and the 0 lets the first press through.
  const lastPress = useRef(0);

  async function handleSocialPress(provider: string) {
    const isDoubleTap = Date.now() - lastPress.current < DOUBLE_TAP;
    if (isDoubleTap || !socialSignIn.isAvailable(provider)) return;
    // Set before the first await, so a second tap meets it while the provider is still opening.
    lastPress.current = Date.now();
    // Replaced once the wait begins, so that the catch block asks the signal of the stage that
    // failed.
    let signal = page.current;
    try {
      const credential = await socialSignIn.signIn(provider, signal);
      // No credential means that no account was chosen. The wait hasn't begun yet, so there is
      // nothing to end.
      if (!credential || signal.aborted) return;
      signal = startWaiting();
      const result = await authorizeWithCredentials(credential, signal);
      if (!signal.aborted) handleSuccess(provider, result);
    } catch (error) {
      // Else the device would take the refused account again, without asking.
      socialAuthSignOut();
      if (signal.aborted) return;
      stopWaiting();
      handleSocialError({ error, socialType: provider, variant, appName });
    }
  }

  // reauthenticate gets no signal, so a confirmation relies on the check that follows the await in
  // handleSocialPress.
  const authorizeWithCredentials = (credential: Credential, signal: AbortSignal) =>
    isConfirming ? identity.reauthenticate(credential) : identity.signInWithCredential(credential, signal);

  function handleSuccess(provider: string, { user, isNewUser }: SignInResult) {
    // A plain sign-in keeps waiting here, because its dialog closes when hasAccount turns true. A
    // confirmation usually has the account already and must end its wait itself.
    if (isConfirming) stopWaiting();
    if (onAuthenticationSuccess) {
      onAuthenticationSuccess();
      return;
    }
    // An account without an email is recorded by its uid.
    dispatch(setUserLogin(user.email ?? user.uid));
    if (isNewUser) {
      productEvents.signUp(provider);
      setRegisterInterestsRedirectState();
      dispatch(setRegistrationMethod(provider));
    } else dispatch(setLoginMethod(provider));
  }

  const setIsAuthenticating = useCallback(
    (isAuthenticating: boolean) => void (isAuthenticating ? startWaiting() : stopWaiting()),
    [startWaiting, stopWaiting],
  );

  return {
    handleSocialPress,
    isAuthenticating: isBusy && !isOverdue && (isConfirming || !hasAccount),
    setIsAuthenticating,
    isTurnedAway,
  };
}
