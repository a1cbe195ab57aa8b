/*
 * Plays an upload that never settles on fake timers, so that only the patience of uploadFilesToAWS
 * can end it.
 */
import { fakeUploads } from '@/platform/upload/fake';
import { uploadFilesToAWS } from './uploadFilesToAWS';

const { answer } = fakeUploads;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  fakeUploads.answer = answer;
});

test('an upload without progress is given up and ended, but not for the time in which the phone slept', async () => {
  fakeUploads.answer = () => new Promise(() => {});
  const outcome = jest.fn();
  uploadFilesToAWS({ url: 'file:///film.mp4', name: 'film.mp4' }).then(outcome, outcome);
  const upload = fakeUploads.begun.at(-1);

  await jest.advanceTimersByTimeAsync(30_000);
  // The clock jumps ten minutes while no timer runs, as in a sleeping phone.
  jest.setSystemTime(Date.now() + 600_000);
  await jest.advanceTimersToNextTimerAsync();
  upload?.onProgress?.(40);
  await jest.advanceTimersByTimeAsync(59_000);
  expect([outcome.mock.calls.length, upload?.signal?.aborted]).toEqual([0, false]);

  // 59 seconds after the last progress it still waits; this second makes 60 and ends it.
  await jest.advanceTimersByTimeAsync(1000);
  expect([outcome.mock.calls.length, upload?.signal?.aborted]).toEqual([1, true]);
  expect(outcome.mock.lastCall[0]).toBeInstanceOf(Error);
});
