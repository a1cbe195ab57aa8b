import { wait } from './wait';

/** Waits after every failure, each time a second longer, also before the last one is thrown. */
export async function retry<Result>(operation: () => Promise<Result>, attempts = 3): Promise<Result> {
  let failure: unknown;
  for (let attempt = 1; attempt <= attempts; attempt++) {
    try {
      return await operation();
    } catch (error) {
      failure = error;
      await wait(attempt * 1000);
    }
  }
  throw failure;
}
