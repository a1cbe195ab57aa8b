/*
 * Checks on fake timers that a debounced value waits until changes cease, and that the previous
 * value means the one of the render before, even if it was the same.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useDebounce } from './useDebounce';
import { usePrevious } from './usePrevious';

test('a value counts once it has stood still', () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(({ value }: { value: string }) => useDebounce(value, 300), {
    initialProps: { value: 'a' },
  });
  rerender({ value: 'ab' });
  act(() => jest.advanceTimersByTime(299));
  // Coming 1 ms before "ab" would count, this change starts the 300 ms anew, so "a" still stands
  // 598 ms after the first change.
  rerender({ value: 'abc' });
  act(() => jest.advanceTimersByTime(299));
  expect(result.current).toBe('a');
  act(() => jest.advanceTimersByTime(1));
  expect(result.current).toBe('abc');
  jest.useRealTimers();
});

test('each render sees the value of the one before', () => {
  const { result, rerender } = renderHook(({ value }: { value: number }) => usePrevious(value), {
    initialProps: { value: 1 },
  });
  const seen = [result.current];
  for (const value of [2, 2, 3]) {
    rerender({ value });
    seen.push(result.current);
  }
  // The second 2 follows a render with 2 and so sees 2, not 1, the last value that differed.
  expect(seen).toEqual([undefined, 1, 2, 2]);
});
