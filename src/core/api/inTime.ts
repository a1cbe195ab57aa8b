import { createPatience } from '@/common/createPatience';

/** Seconds. */
const PATIENCE = 30;

/** Ends the wait for a write, not the write: what it asks for may still happen. */
export function inTime<Answer>(write: Promise<Answer>): Promise<Answer> {
  const patience = createPatience(PATIENCE);
  const tooLate = new Promise<never>((_, reject) => {
    patience.signal.addEventListener('abort', () => reject(new Error('No answer in time')));
  });
  return Promise.race([write, tooLate]).finally(patience.end);
}
