import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { captureError, Severity } from '@/core/errors/captureError';
import { setPaymentEmail, setRegistrationMethod, setUserLogin } from '@/core/registration/actions';
import { retryFirebaseRegisterWithDelay } from '@/core/user/retryWithDelay';
import { identity } from '@/platform/identity';
import { productEvents } from '@/platform/productEvents';
import { useAuthRegisterInterests } from '../redirect/useAuthRegisterInterests';
import { useAccountWait } from '../shared/useAccountWait';

const TURNED_AWAY = new Error('The backend refused the new account');

/** Makes the account at the identity provider; the session then registers it with the backend. */
export function useEmailRegistration() {
  const dispatch = useDispatch();
  const { setRegisterInterestsRedirectState } = useAuthRegisterInterests();
  const { startWaiting, stopWaiting, isTurnedAway, ...wait } = useAccountWait();
  const [failure, setFailure] = useState<unknown>();
  const triedEmail = useRef('');

  async function createAccount(email: string, password: string, attempt: AbortSignal) {
    const isTriedAgain = triedEmail.current === email;
    triedEmail.current = email;
    try {
      await identity.createAccount(email, password, attempt);
    } catch (error) {
      if ((error as { code?: string }).code !== 'auth/email-already-in-use') throw error;
      // The account may come from the former try: its answer was lost, or the backend refused it.
      const signIn = () => identity.signInWithEmail(email, password, attempt);
      if (isTriedAgain && (await signIn().catch(() => undefined))) return;
      // Who is told that the address is taken may type its password next, and is nobody new.
      triedEmail.current = '';
      throw error;
    }
  }

  async function register(email: string, password: string) {
    setFailure(undefined);
    const attempt = startWaiting();
    dispatch(setUserLogin(email));
    dispatch(setRegistrationMethod('email'));
    dispatch(setPaymentEmail(email));
    try {
      await retryFirebaseRegisterWithDelay(async () => {
        if (!attempt.aborted) await createAccount(email, password, attempt);
      });
      if (!attempt.aborted) setRegisterInterestsRedirectState();
    } catch (error) {
      if (!attempt.aborted) {
        stopWaiting();
        setFailure(error);
        captureError(error, 'auth/PasswordForm', Severity.Warning);
      }
    }
    productEvents.signUp('email');
  }

  return {
    register,
    registerError: failure ?? (isTurnedAway ? TURNED_AWAY : undefined),
    ...wait,
  };
}
