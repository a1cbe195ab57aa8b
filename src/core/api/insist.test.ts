/*
 * Checks when insist asks again and when it gives up, on Jest's fake clock and a fake network.
 * Each test starts a call through follow, moves the clock, then compares the seconds of the tries
 * and the outcome. The table covers steady failures; the other tests drop and restore the
 * connection, once in a pause and once during a try.
 */
import { wait } from '@/common/wait';
import { fakeNetwork } from '@/platform/network/fake';
import { HttpError } from './http';
import { insist } from './insist';

const request = { method: 'GET', url: '/menu' };
const answered = (status: number) =>
  new HttpError('No', request, { status, statusText: '', headers: {}, data: '', request });
const lost = new HttpError('Network Error', request);

/** At which seconds it was asked, and what came of it. */
async function follow(failures: unknown[], secondsEach = 0) {
  const start = Date.now();
  const tries: number[] = [];
  const outcome = insist(async () => {
    // Read before the push, so the length is the index of this try; past the end of the list there
    // is no failure and the try succeeds.
    const failure = failures[tries.length];
    tries.push((Date.now() - start) / 1000);
    if (secondsEach) await wait(secondsEach * 1000);
    if (failure) throw failure;
    return 'menu';
  }).catch((error) => error);
  // The outcome travels inside an object: returned bare, it would be awaited with follow, before
  // the clock is moved.
  return { tries, outcome };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  fakeNetwork.goOnline();
  jest.useRealTimers();
});

test.each([
  { failures: [lost, answered(503)], tries: [0, 2, 6], outcome: 'menu' },
  { failures: [lost, lost, answered(429), lost], tries: [0, 2, 6], outcome: answered(429) },
  { failures: [lost, answered(403), lost], tries: [0, 2], outcome: answered(403) },
])('three tries at the seconds $tries end with $outcome', async ({ failures, ...expected }) => {
  const { tries, outcome } = await follow(failures);
  await jest.advanceTimersByTimeAsync(60_000);
  expect({ tries, outcome: await outcome }).toEqual(expected);
});

test('the returning connection is used at once, also when it isn’t steady yet', async () => {
  const { tries, outcome } = await follow([lost, lost, lost, lost]);
  await jest.advanceTimersByTimeAsync(3000);
  fakeNetwork.goOffline();
  await jest.advanceTimersByTimeAsync(1000);
  fakeNetwork.goOnline();
  await jest.advanceTimersByTimeAsync(60_000);
  // The return at 4 s asks at once and resets the count, so pauses of 2 s and 4 s follow: 6, then
  // 10.
  expect(tries).toEqual([0, 2, 4, 6, 10]);
  expect(await outcome).toBe('menu');
});

test('a try that loses the connection and finds it again isn’t the last', async () => {
  const { tries, outcome } = await follow([lost, lost, lost], 1);
  await jest.advanceTimersByTimeAsync(8500);
  fakeNetwork.goOffline();
  fakeNetwork.goOnline();
  await jest.advanceTimersByTimeAsync(60_000);
  // The third try, begun at 8, is under way when the count is reset; its failure at 9 counts as
  // the first, so the next comes 2 s later.
  expect(tries).toEqual([0, 3, 8, 11]);
  expect(await outcome).toBe('menu');
});
