/*
 * Runs the polling hook on fake timers and counts its calls. The tests cover a callback that
 * changes between ticks, the default interval, the extra calls at the beginning and end, and
 * stopping by hand.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type PollingOptions, usePolling } from './usePolling';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

/**
 * A call records the name of the render that its callback came from, which tells an outdated
 * callback from the newest.
 */
function renderPolling(options?: PollingOptions) {
  const calls: string[] = [];
  const view = renderHook(
    ({ name, options: current }: { name: string; options?: PollingOptions }) =>
      usePolling(() => calls.push(name), current),
    { initialProps: { name: 'first', options } },
  );
  return { calls, ...view };
}

test('calls the newest callback without starting the timer anew', () => {
  const { calls, rerender, unmount } = renderPolling({ interval: 1000, shouldRunPolling: true });
  pass(1000);
  // 600 ms before the rerender and 400 ms after it make one interval of 1000; a timer begun anew
  // would still be silent. The options are a new object with equal values, which must not restart
  // it either.
  pass(600);
  rerender({ name: 'second', options: { interval: 1000, shouldRunPolling: true } });
  pass(400);
  expect(calls).toEqual(['first', 'second']);
  unmount();
  pass(5000);
  expect(calls).toHaveLength(2);
});

test('runs every five seconds when nothing else is said', () => {
  const { calls } = renderPolling();
  // The third call is due at 15000 ms, so one millisecond earlier there are two.
  pass(14999);
  expect(calls).toHaveLength(2);
});

test('pauses, begins again with a call at once, and ends with one', () => {
  const options = { interval: 1000, shouldRunPolling: true, runOnInit: true, runOnUnmount: true };
  const { calls, rerender, unmount } = renderPolling(options);
  expect(calls).toHaveLength(1);
  rerender({ name: 'first', options: { ...options, shouldRunPolling: false } });
  // Pausing brings the closing call of runOnUnmount as well, not just the unmount.
  expect(calls).toHaveLength(2);
  pass(5000);
  expect(calls).toHaveLength(2);
  rerender({ name: 'first', options });
  expect(calls).toHaveLength(3);
  unmount();
  expect(calls).toHaveLength(4);
});

test('once stopped it is silent until an option changes', () => {
  const options = { interval: 1000, shouldRunPolling: true, runOnUnmount: true };
  const { calls, result, rerender } = renderPolling(options);
  // The hook returns the function that stops it, and stopping this way makes no closing call.
  result.current();
  pass(5000);
  expect(calls).toHaveLength(0);
  rerender({ name: 'first', options: { ...options, interval: 500 } });
  // The new interval starts the polling again without a closing call for the stopped one; the
  // first call comes after the new 500 ms.
  expect(calls).toHaveLength(0);
  pass(500);
  expect(calls).toHaveLength(1);
});
