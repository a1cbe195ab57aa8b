/** Milliseconds. */
const PATIENCE = 30_000;

/** Ends the wait for a write, not the write: what it asks for may still happen. */
export function inTime<Answer>(write: Promise<Answer>): Promise<Answer> {
  const tooLate = new Promise<never>((_, reject) => {
    setTimeout(() => reject(new Error('No answer in time')), PATIENCE);
  });
  return Promise.race([write, tooLate]);
}
