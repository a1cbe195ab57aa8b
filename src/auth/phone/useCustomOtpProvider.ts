import { useTranslation } from 'react-i18next';
import { HttpError } from '@/core/api/http';
import { captureError, Severity } from '@/core/errors/captureError';
import { AuthErrorCode, AuthErrorMessage } from '@/core/errors/errorCodes';
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import { identity } from '@/platform/identity';
import { customProviderGenerateOtp, customProviderVerifyOtp } from './otpService';
import { useOtp } from './useOtp';

class NoAddressError extends Error {}

const codeOf = (error: unknown): string | undefined =>
  error instanceof HttpError ? error.response?.data?.code : undefined;

/** Codes that another service sends; the backend knows where it is. */
export function useCustomOtpProvider(otpGenerationUrl: string) {
  const { t } = useTranslation();
  const { setRedirectStateHandler } = useRedirectStateContext();

  return useOtp({
    async send() {
      const verificationUrl = await customProviderGenerateOtp(otpGenerationUrl);
      if (!verificationUrl) throw new NoAddressError();
      return {
        async confirm(code, signal) {
          const token = await customProviderVerifyOtp(verificationUrl, code);
          if (!token) throw new Error('The code was taken, but no token came back');
          return identity.signInWithCustomToken(token, signal);
        },
      };
    },
    welcome: () => setRedirectStateHandler({ type: 'register' }),
    explainSending(error) {
      if (error instanceof NoAddressError) return t(AuthErrorMessage.VERIFY_OTP_URL_EMPTY);
      captureError(error, 'hooks/useCustomOtpProvider', Severity.Error);
      return `${t(AuthErrorMessage.DEFAULT_ERROR)} ${codeOf(error) ?? ''}`;
    },
    explainConfirming(error) {
      if (codeOf(error) === AuthErrorCode.INVALID_CODE_CUSTOM_PROVIDER) {
        return t(AuthErrorMessage.BAD_VERIFICATION_CODE);
      }
      captureError(error, 'hooks/useCustomOtpProvider/confirmOtp', Severity.Error);
      return t(AuthErrorMessage.DEFAULT_ERROR);
    },
  });
}
