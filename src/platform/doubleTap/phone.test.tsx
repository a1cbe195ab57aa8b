/*
 * Puts two touches straight into the guard's capture handler, with a change of its children
 * between them. The sheet draws nothing: its `useCovering` alone raises the count that the guard
 * compares.
 */
import { render, screen } from '@testing-library/react-native';
import { DoubleTapGuard, useCovering } from './index';

let start = 0;

/** Whether a touch gets through to what lies there. */
const touch = (pageX: number, time: number) =>
  !screen.root.props.onStartShouldSetResponderCapture({
    nativeEvent: { pageX, pageY: 300, timestamp: start + time },
  });

function Sheet({ isOpen = true }) {
  useCovering(isOpen);
  return null;
}

const closed = <Sheet isOpen={false} />;

beforeEach(() => {
  // The guard's last tap outlives a test, so each one starts 10 seconds on, well past the 400 ms
  // of a double tap.
  start += 10_000;
});

test.each([
  { name: 'when a sheet has come', before: closed, after: <Sheet />, gets: false },
  { name: 'when a sheet has gone', before: <Sheet />, after: closed, gets: false },
  { name: 'when a sheet was taken away', before: <Sheet />, after: null, gets: false },
  { name: 'when nothing has changed', before: null, after: closed, gets: true },
  { name: 'at another place', before: closed, after: <Sheet />, x: 141, gets: true },
  { name: 'that comes later', before: closed, after: <Sheet />, time: 400, gets: true },
])(
  'the second half of a double tap $name gets through: $gets',
  ({ before, after, x = 110, time = 200, gets }) => {
    const { rerender } = render(<DoubleTapGuard>{before}</DoubleTapGuard>);
    expect(touch(100, 0)).toBe(true);
    rerender(<DoubleTapGuard>{after}</DoubleTapGuard>);
    // From 100, 110 is within the reach of 40 and 141 is just beyond it; 400 ms is already too
    // late.
    expect(touch(x, time)).toBe(gets);
  },
);
