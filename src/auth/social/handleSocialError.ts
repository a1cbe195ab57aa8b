/*
 * Turns a failed social sign-in into an alert and, in most cases, a report. The error is first
 * held against the codes and messages of a cancelled sign-in, and a match ends the matter
 * silently. What is left gets a title by variant and a text by code, and after the alert it goes
 * on to captureError unless its code is the one that is left out.
 */
import { SocialLoginVariant } from '@/common/constants';
import { captureError, Severity } from '@/core/errors/captureError';
import { AuthErrorCode } from '@/core/errors/errorCodes';
import { showAlert } from '@/core/errors/showAlert';
import { ERROR_CODE_MISMATCH_ACCOUNT } from '../getErrorMessage';

interface FailedSocialSignIn {
  error: unknown;
  socialType: string;
  variant: SocialLoginVariant;
  /**
   * Appears in the text for a mismatched account and in no other.
   */
  appName?: string;
}

/** How the libraries say that the viewer has changed their mind: Google's, Apple's on iPhones, Facebook's. */
const SOCIAL_ERROR_CODES_TO_OMIT_FOR_USER = ['12501', '-5', '1001', 'USER_CANCELLED'];
/** Apple's on Android has no codes. */
const SOCIAL_ERROR_MESSAGES_TO_OMIT_FOR_USER = ['E_SIGNIN_CANCELLED_ERROR', 'CANCELED'];

const ERROR_CODE_ACCOUNT_EXISTS_WITH_DIFFERENT_CREDENTIALS = 'auth/account-exists-with-different-credential';

const titles = {
  [SocialLoginVariant.LOGIN]: 'Login failed',
  [SocialLoginVariant.REGISTER]: 'Registration failed',
  [SocialLoginVariant.REAUTHENTICATE]: 'Authorization failed',
};

/** Tells the viewer, and reports what isn't part of normal use. */
export function handleSocialError({ error, socialType, variant, appName = '' }: FailedSocialSignIn) {
  // Anything may have been thrown: null and undefined become an empty object, and missing fields
  // become empty strings. An empty code isn't in the list of codes, so the message still gets its
  // turn.
  const { code = '', message = '' } = (error ?? {}) as { code?: string; message?: string };
  if (SOCIAL_ERROR_CODES_TO_OMIT_FOR_USER.includes(code)) return;
  if (SOCIAL_ERROR_MESSAGES_TO_OMIT_FOR_USER.includes(message)) return;

  showAlert({
    title: titles[variant],
    message: describe(code, toName(socialType), variant, appName),
    buttons: [{ text: 'OK' }],
    cancelable: false,
  });
  // The alert has been shown by now and told the viewer which way to take, so there is nothing
  // here to report.
  if (code === ERROR_CODE_ACCOUNT_EXISTS_WITH_DIFFERENT_CREDENTIALS) return;
  captureError(error, 'social login', Severity.Error, { tags: { socialType } });
}

/** "GOOGLE" is written "Google". */
export const toName = (socialType: string) => socialType.charAt(0) + socialType.slice(1).toLowerCase();

/**
 * The name is expected as toName writes it, since it goes into the sentences unchanged.
 */
function describe(code: string, name: string, variant: SocialLoginVariant, appName: string) {
  const isRegistering = variant === SocialLoginVariant.REGISTER;
  switch (code) {
    case ERROR_CODE_MISMATCH_ACCOUNT:
      return `Unable to confirm with this social account. Please make sure to continue with the same social account that is linked to your ${appName} account.`;
    case AuthErrorCode.USER_DISABLED:
      return `The account linked to this ${name} account has been disabled or scheduled for deletion. Please use another social account to continue.`;
    case ERROR_CODE_ACCOUNT_EXISTS_WITH_DIFFERENT_CREDENTIALS:
      return `The account with this email address is previously linked with another provider. ${
        isRegistering
          ? 'Register using a different email or sign in to this account using the provider associated with this email address.'
          : 'Sign in using a provider associated with this email address.'
      }`;
    // Takes unknown codes and the empty one. An unlisted code with APPLE and REGISTER reads
    // "Unable to register with your Apple account. Please try again."; the other two variants say
    // "login".
    default:
      return `Unable to ${isRegistering ? 'register' : 'login'} with your ${name} account. Please try again.`;
  }
}
