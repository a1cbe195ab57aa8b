/** @jest-environment jsdom */
import { act, renderHook } from '@testing-library/react-native';
import { isMobileOrTablet, useModalStyles, useUniquePlayerId, useWindowSize } from './browserWindow';

/**
 * Setting the width alone raises no event, so the resize is dispatched by hand, after the new
 * width is in place.
 */
function resizeTo(width: number) {
  Object.assign(window, { innerWidth: width });
  window.dispatchEvent(new window.Event('resize'));
}

test('classes the window by its width once a burst of resizing is over', () => {
  jest.useFakeTimers();
  resizeTo(1200);
  const { result } = renderHook(useWindowSize);
  const classes = () => [result.current.isTabletWindowSize, result.current.isPhoneWindowSize];
  expect(classes()).toEqual([false, false]);

  // The second resize comes 49 ms after the first and starts the wait again. At 98 ms nothing has
  // changed yet; one more millisecond makes 50 since the last resize.
  resizeTo(500);
  act(() => jest.advanceTimersByTime(49));
  resizeTo(960);
  act(() => jest.advanceTimersByTime(49));
  expect(classes()).toEqual([false, false]);
  act(() => jest.advanceTimersByTime(1));
  // 960 counts as tablet but not as phone, whereas 500 further down counts as both.
  expect(classes()).toEqual([true, false]);
  resizeTo(500);
  act(() => jest.advanceTimersByTime(50));
  expect(classes()).toEqual([true, true]);
  jest.useRealTimers();
});

test('the page behind an open modal stands still', () => {
  const overflow = () => window.getComputedStyle(document.body).overflow;
  const { rerender, unmount } = renderHook(
    ({ isOpen }: { isOpen: boolean }) => useModalStyles(isOpen, 'trailer'),
    { initialProps: { isOpen: true } },
  );
  expect(overflow()).toBe('hidden');
  rerender({ isOpen: false });
  expect(overflow()).not.toBe('hidden');
  // Opened again so that the unmounting has a hidden overflow to undo.
  rerender({ isOpen: true });
  unmount();
  expect(overflow()).not.toBe('hidden');
});

// The two Macintosh rows have the same user agent and differ only in touch points, 5 against 0.
// Touch alone isn't enough either: the CrOS row has 10 and is still no phone or tablet.
test.each([
  [
    'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148 Safari/604.1',
    5,
    true,
  ],
  ['Mozilla/5.0 (Linux; Android 14; SM-X700) AppleWebKit/537.36 Chrome/120.0 Safari/537.36', 5, true],
  [
    'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 Version/17.0 Safari/605.1.15',
    5,
    true,
  ],
  [
    'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 Version/17.0 Safari/605.1.15',
    0,
    false,
  ],
  ['Mozilla/5.0 (X11; CrOS x86_64 14541.0.0) AppleWebKit/537.36 Chrome/120.0 Safari/537.36', 10, false],
  ['', 0, false],
])('%s with %d touch points is a phone or tablet: %s', (userAgent, maxTouchPoints, expected) => {
  // `configurable` lets the next row define the same properties again; without it the second
  // definition would throw.
  Object.defineProperties(navigator, {
    userAgent: { value: userAgent, configurable: true },
    maxTouchPoints: { value: maxTouchPoints, configurable: true },
  });
  expect(isMobileOrTablet()).toBe(expected);
});

test('every player has an id of its own that it keeps', () => {
  const [first, second] = [renderHook(useUniquePlayerId), renderHook(useUniquePlayerId)];
  const id = first.result.current;
  // A new render must not make a new id.
  first.rerender({});
  expect(first.result.current).toBe(id);
  expect(second.result.current).not.toBe(id);
});
