import { wait } from '@/common/wait';
import { captureError, Severity } from '@/core/errors/captureError';

type Operation<Result> = () => Promise<Result>;

const isNeverFinal = () => false;

function makeRetry(source: string, isFinal: (error: unknown) => boolean) {
  return async function retry<Result>(run: Operation<Result>, retries = 3, delay = 3000): Promise<Result> {
    try {
      return await run();
    } catch (error) {
      if (isFinal(error)) throw error;
      if (retries <= 0) {
        captureError(error, source, Severity.Critical);
        throw error;
      }
    }
    await wait(delay);
    return retry(run, retries - 1, delay);
  };
}

export const retryWithDelay = makeRetry('auth/retryWithDelay', isNeverFinal);

/** An address that has an account stays taken, however often it is tried, and so does the place of who came first. */
const FINAL = ['auth/email-already-in-use', 'auth/user-signed-out'];

export const retryFirebaseRegisterWithDelay = makeRetry('auth/retryFirebaseRegisterWithDelay', (error) =>
  FINAL.includes((error as { code?: string }).code ?? ''),
);
