import { useState } from 'react';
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

  async function register(email: string, password: string) {
    setFailure(undefined);
    const attempt = startWaiting();
    dispatch(setUserLogin(email));
    dispatch(setRegistrationMethod('email'));
    dispatch(setPaymentEmail(email));
    setRegisterInterestsRedirectState();
    try {
      await retryFirebaseRegisterWithDelay(async () => {
        if (!attempt.aborted) await identity.createAccount(email, password);
      });
    } catch (error) {
      stopWaiting();
      setFailure(error);
      captureError(error, 'auth/PasswordForm', Severity.Warning);
    }
    productEvents.signUp('email');
  }

  return {
    register,
    registerError: failure ?? (isTurnedAway ? TURNED_AWAY : undefined),
    ...wait,
  };
}
