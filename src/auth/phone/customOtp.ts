import { HttpError } from '@/core/api/http';
import { captureError, Severity } from '@/core/errors/captureError';
import { AuthErrorCode, AuthErrorMessage } from '@/core/errors/errorCodes';
import { i18n } from '@/core/translation/i18n';
import { customProviderGenerateOtp, customProviderVerifyOtp } from './otpService';

class NoAddressError extends Error {}

const codeOf = (error: unknown): string | undefined =>
  error instanceof HttpError ? error.response?.data?.code : undefined;

/** Codes that another service sends. The explanations report the failure and give what the viewer reads about it. */
export const customOtp = {
  /** Has a code sent. Whoever types it gets a token to sign in with. */
  async send(otpGenerationUrl: string) {
    const verificationUrl = await customProviderGenerateOtp(otpGenerationUrl);
    if (!verificationUrl) throw new NoAddressError();
    return async (code: string) => {
      const token = await customProviderVerifyOtp(verificationUrl, code);
      if (!token) throw new Error('The code was taken, but no token came back');
      return token;
    };
  },
  explainSending(error: unknown) {
    if (error instanceof NoAddressError) return i18n.t(AuthErrorMessage.VERIFY_OTP_URL_EMPTY);
    captureError(error, 'hooks/useCustomOtpProvider', Severity.Error);
    return `${i18n.t(AuthErrorMessage.DEFAULT_ERROR)} ${codeOf(error) ?? ''}`;
  },
  explainConfirming(error: unknown) {
    if (codeOf(error) === AuthErrorCode.INVALID_CODE_CUSTOM_PROVIDER) {
      return i18n.t(AuthErrorMessage.BAD_VERIFICATION_CODE);
    }
    captureError(error, 'hooks/useCustomOtpProvider/confirmOtp', Severity.Error);
    return i18n.t(AuthErrorMessage.DEFAULT_ERROR);
  },
};
