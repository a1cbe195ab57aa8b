/*
 * Drives the retry loop on fake timers, so that its growing pauses take no real time, and checks
 * both a late success and the final failure.
 */
import { retry } from './retry';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('asks again after each failure, a second later every time, and gives the result', async () => {
  const operation = jest.fn().mockRejectedValueOnce('first').mockRejectedValueOnce('second');
  operation.mockResolvedValue('result');
  const result = retry(operation);

  await jest.advanceTimersByTimeAsync(999);
  expect(operation).toHaveBeenCalledTimes(1);
  // The first pause ends at 1000 ms and lets the second call go; its failure brings 2000 ms more
  // before the third.
  await jest.advanceTimersByTimeAsync(1 + 2000);
  expect(operation).toHaveBeenCalledTimes(3);
  await expect(result).resolves.toBe('result');
});

test('fails with the last failure', async () => {
  const failures = ['first', 'second'];
  // The expectation is attached before the clock moves: the promise rejects while the timers
  // advance, and would have no handler by then.
  const outcome = expect(retry(() => Promise.reject(failures.shift()), 2)).rejects.toBe('second');
  await jest.advanceTimersByTimeAsync(1000 + 2000);
  await outcome;
});
