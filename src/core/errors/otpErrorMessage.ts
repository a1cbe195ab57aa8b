/*
 * Turns the error of a failed phone sign-in into a translated text by its code, and shows the code
 * itself after a default text when it isn't listed.
 */
import { AuthErrorCode, AuthErrorMessage } from './errorCodes';

interface FailedPhoneSignIn {
  error: unknown;
  isRegistering?: boolean;
  t: (key: AuthErrorMessage) => string;
}

const MESSAGES: Partial<Record<string, AuthErrorMessage>> = {
  [AuthErrorCode.UNKNOWN_ERROR]: AuthErrorMessage.UNKNOWN_ERROR,
  [AuthErrorCode.TOO_MANY_OTP_REQUESTS]: AuthErrorMessage.TOO_MANY_OTP_REQUESTS,
  [AuthErrorCode.NETWORK_REQUEST_FAILED]: AuthErrorMessage.NETWORK_REQUEST_FAILED,
  [AuthErrorCode.OTP_SESSION_EXPIRED]: AuthErrorMessage.OTP_SESSION_EXPIRED,
  [AuthErrorCode.OTP_CODE_EXPIRED]: AuthErrorMessage.OTP_SESSION_EXPIRED,
  [AuthErrorCode.INVALID_CODE]: AuthErrorMessage.BAD_VERIFICATION_CODE,
  [AuthErrorCode.INVALID_PHONE_NUMBER]: AuthErrorMessage.INVALID_PHONE_NUMBER,
};

export function getFirebaseOtpErrorMessage({ error, isRegistering, t }: FailedPhoneSignIn): string {
  // Null and undefined can't be destructured, hence the empty record. An error without a code
  // finds no entry and gets the default text.
  const { code = '' } = (error ?? {}) as { code?: string };
  // Comes before the table, which holds one text for a code and can't depend on isRegistering.
  if (isUserDisabled(code)) {
    return t(
      isRegistering
        ? AuthErrorMessage.USER_DISABLED_REGISTER_PHONE_ERROR
        : AuthErrorMessage.USER_DISABLED_LOGIN_ERROR,
    );
  }
  const message = MESSAGES[code];
  return message ? t(message) : `${t(AuthErrorMessage.DEFAULT_ERROR)} ${code}`;
}

export function isUserDisabled(code?: string) {
  return code === AuthErrorCode.USER_DISABLED;
}
