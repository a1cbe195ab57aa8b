import type { TFunction } from 'i18next';
import { AuthErrorMessage } from '@/core/errors/errorCodes';
import { getFirebaseOtpErrorMessage } from '@/core/errors/otpErrorMessage';

const codeOf = (error: unknown) => (error as { code?: string } | undefined)?.code ?? '';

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
export function explainUnchecked(error: unknown, t: TFunction) {
  const code = codeOf(error);
  if (WRONG_PASSWORD.includes(code)) return undefined;
  return UNREACHABLE.test(code)
    ? { title: t('errors.connectionError'), message: t(AuthErrorMessage.NETWORK_REQUEST_FAILED) }
    : { title: t('errors.authorizationFailed'), message: getFirebaseOtpErrorMessage({ error, t }) };
}
