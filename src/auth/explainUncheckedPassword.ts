import type { TFunction } from 'i18next';
import { AuthErrorMessage } from '@/core/errors/errorCodes';
import { getFirebaseOtpErrorMessage } from '@/core/errors/otpErrorMessage';

const WRONG_PASSWORD = [
  'auth/wrong-password',
  'auth/invalid-credential',
  'auth/invalid-email',
  'auth/user-not-found',
  'auth/user-mismatch',
];

/** A failing server's own words stand in place of a code. */
const UNREACHABLE = /network-request-failed|timeout|unavailable|internal|backend-error/;

/** Why a password could not be checked; nothing when it was, and is wrong. */
export function explainUncheckedPassword(error: unknown, t: TFunction) {
  const { code = '' } = error as { code?: string };
  if (WRONG_PASSWORD.includes(code)) return undefined;
  return UNREACHABLE.test(code)
    ? { title: t('errors.connectionError'), message: t(AuthErrorMessage.NETWORK_REQUEST_FAILED) }
    : { title: t('errors.authorizationFailed'), message: getFirebaseOtpErrorMessage({ error, t }) };
}
