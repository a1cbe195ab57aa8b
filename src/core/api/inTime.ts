import { HttpError } from './http';

/** Milliseconds. */
const PATIENCE = 30_000;

/** Ends the wait for a write, not the write: what it asks for may still happen. */
export function inTime<Answer>(write: Promise<Answer>): Promise<Answer> {
  const tooLate = new Promise<never>((_, reject) => {
    setTimeout(() => reject(new Error('No answer in time')), PATIENCE);
  });
  return Promise.race([write, tooLate]);
}

/** Whether the backend has said no. Else nobody knows what has become of the request. */
export const isRefusal = (error: unknown) => error instanceof HttpError && !!error.response;
