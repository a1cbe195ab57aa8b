/*
 * Checks which translation key a failed phone sign-in ends in.
 */
import { getFirebaseOtpErrorMessage } from './otpErrorMessage';

test.each([
  [{ code: 'auth/invalid-verification-code' }, false, 'errors.invalidCode'],
  [{ code: 'auth/code-expired' }, false, 'errors.expiredCode'],
  [{ code: 'auth/user-disabled' }, false, 'errors.userDisabledLogin'],
  [{ code: 'auth/user-disabled' }, true, 'errors.userDisabledPhone'],
  [{ code: 'auth/internal-error' }, false, 'errors.somethingWentWrong auth/internal-error'],
  [new Error('no code'), false, 'errors.somethingWentWrong '],
])('%j', (error, isRegistering, message) => {
  // t hands back its key, so no translations are needed. Without a code the default text still
  // ends in the separating space.
  expect(getFirebaseOtpErrorMessage({ error, isRegistering, t: (key) => key })).toBe(message);
});
