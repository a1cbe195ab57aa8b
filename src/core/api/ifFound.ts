import { HttpError } from './http';

const NOT_FOUND = 404;

/** For what may not exist: nothing in place of the failure. */
export async function ifFound<Answer>(asking: Promise<Answer>): Promise<Answer | undefined> {
  try {
    return await asking;
  } catch (error) {
    if (error instanceof HttpError && error.response?.status === NOT_FOUND) return undefined;
    throw error;
  }
}
