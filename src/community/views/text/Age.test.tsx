/*
 * Fake timers move `Date.now()` and the shared minute clock together, so the fifth tick renders
 * "5m ago".
 */
import { act, render, screen } from '@testing-library/react-native';
import { Age } from './Age';

test('an age goes on while one looks at it', () => {
  jest.useFakeTimers();
  render(<Age isSentence time={Date.now()} />);
  expect(screen.getByText('now')).toBeTruthy();
  act(() => jest.advanceTimersByTime(5 * 60_000));
  expect(screen.getByText('5m ago')).toBeTruthy();
});
