import { HttpError } from '@/core/api/http';
import { UNKNOWN_FAILURE } from '@/core/errors/errorCodes';
import { i18n } from '@/core/translation/i18n';
import { IdentityError } from '@/platform/identity/IdentityError';

/** Somebody confirmed with another account than the one that is signed in. */
export const ERROR_CODE_MISMATCH_ACCOUNT = 'auth/user-mismatch';

/** Sign-up failures of the identity provider that have a text of their own. */
const IDENTITY_ERRORS: Record<string, string | undefined> = {
  'auth/email-already-exists': 'errors.firebaseEmailExists',
  'auth/invalid-email': 'errors.firebaseInvalidEmail',
  'auth/user-not-found': 'errors.firebaseUserNotFound',
  'auth/email-already-in-use': 'errors.firebaseEmailInUsage',
};

/** What the viewer reads when a sign-up has failed. */
export function getErrorMessage(error: unknown): string {
  if (error instanceof HttpError && error.response?.data?.details) return error.response.data.details;
  if (!(error instanceof IdentityError)) return UNKNOWN_FAILURE;
  const key = IDENTITY_ERRORS[error.code];
  return key ? i18n.t(key) : error.nativeErrorMessage || UNKNOWN_FAILURE;
}
