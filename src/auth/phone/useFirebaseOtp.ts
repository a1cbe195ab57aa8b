/*
 * Plugs the identity provider's phone sign-in into useOtp, which runs the steps and calls back
 * here to send, to welcome a new account and to explain failures.
 */
import { useTranslation } from 'react-i18next';
import { captureError, Severity } from '@/core/errors/captureError';
import { ErrorCode } from '@/core/errors/errorCodes';
import { getFirebaseOtpErrorMessage } from '@/core/errors/otpErrorMessage';
import { identity } from '@/platform/identity';
import { useAuthRegisterInterests } from '../redirect/useAuthRegisterInterests';
import { useOtp } from './useOtp';

/** Codes that the identity provider sends. */
export function useFirebaseOtp(phoneNumber: string) {
  const { t } = useTranslation();
  const { setRegisterInterestsRedirectState } = useAuthRegisterInterests();

  return useOtp({
    send: () => identity.signInWithPhone(phoneNumber, true),
    welcome: setRegisterInterestsRedirectState,
    explainSending(error) {
      captureError(error, 'hooks/useOtp', Severity.Error);
      return getFirebaseOtpErrorMessage({ error, t });
    },
    // Not called for an attempt that was aborted, as useOtp drops those first.
    explainConfirming(error) {
      // Used for the report alone; a failure without a code is filed as "firebase/auth -
      // undefined".
      const { code } = error as { code?: string };
      const tags = { screen: 'register/password', code: ErrorCode.L_CONFIRM_OTP };
      captureError(error, `firebase/auth - ${code}`, Severity.Error, { tags });
      return getFirebaseOtpErrorMessage({ error, t });
    },
  });
}
