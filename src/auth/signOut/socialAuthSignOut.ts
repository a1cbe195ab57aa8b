import { captureError, Severity } from '@/core/errors/captureError';
import { socialSignIn } from '@/platform/socialSignIn';

/** The next social sign-in on this device starts with the choice of an account. Waits for nothing. */
export function socialAuthSignOut() {
  for (const provider of ['FACEBOOK', 'GOOGLE'] as const) {
    socialSignIn.signOut(provider).catch((error) => captureError(error, 'socialSignOut', Severity.Error));
  }
}
