/*
 * Builds functions that run an operation again after a pause until it succeeds, its error code is
 * final, or no retries are left. The last error reaches the caller; it is captured only when the
 * retries ran out.
 */
import { wait } from '@/common/wait';
import { captureError, Severity } from '@/core/errors/captureError';

type Operation<Result> = () => Promise<Result>;

function makeRetry(source: string, finalCodes: string[] = []) {
  // Three retries mean up to four runs and three pauses, 9 seconds of waiting by default.
  return async function retry<Result>(run: Operation<Result>, retries = 3, delay = 3000): Promise<Result> {
    try {
      return await run();
    } catch (error) {
      if (finalCodes.includes((error as { code?: string } | undefined)?.code ?? '')) throw error;
      if (retries <= 0) {
        captureError(error, source, Severity.Critical);
        throw error;
      }
    }
    await wait(delay);
    return retry(run, retries - 1, delay);
  };
}

export const retryWithDelay = makeRetry('auth/retryWithDelay');

/** Trying again is no use once the address has an account, or somebody else has come in. */
export const retryFirebaseRegisterWithDelay = makeRetry('auth/retryFirebaseRegisterWithDelay', [
  'auth/email-already-in-use',
  'auth/user-signed-out',
]);
