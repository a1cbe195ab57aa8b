/*
 * Tests the window hooks and the device check against a faked window and navigator. The width, the
 * scroll position and the navigator's properties are set by hand, then the hooks' results or the
 * page's styles are read back.
 */
import { pass, renderHook, setWidth } from '../testing/render';
import { isMobileOrTablet, useModalStyles, useUniquePlayerId, useWindowSize } from './browserWindow';

/**
 * `useWindowSize` listens for the event, so setting the width alone would not be noticed.
 */
function resizeTo(width: number) {
  setWidth(width);
  window.dispatchEvent(new Event('resize'));
}

test('classes the window by its width once a burst of resizing is over', () => {
  // Must come before the hook is rendered, since its effect starts a timer at once.
  jest.useFakeTimers();
  const size = renderHook(useWindowSize, undefined);
  const classes = () => [size.current.isTabletWindowSize, size.current.isPhoneWindowSize];
  expect(classes()).toEqual([false, false]);

  // The second resize restarts the pause of 50 ms. After 49 + 49 ms only 49 have passed since it,
  // so nothing changes until one more, when 960 is read: a tablet's width, but no phone's.
  resizeTo(500);
  pass(49);
  resizeTo(960);
  pass(49);
  expect(classes()).toEqual([false, false]);
  pass(1);
  expect(classes()).toEqual([true, false]);
  resizeTo(500);
  pass(50);
  expect(classes()).toEqual([true, true]);
  jest.useRealTimers();
});

test('the page stands still behind open modals, and is where it was after the last one', () => {
  // Stands in for real scrolling and writes the target to `scrollY`, where the last check reads
  // it.
  const scrollTo = jest.spyOn(window, 'scrollTo').mockImplementation((position) => {
    window.scrollY = (position as ScrollToOptions).top!;
  });
  const page = () => [window.getComputedStyle(document.body).overflow === 'hidden', document.body.style.top];
  const openModal = (id: string) => renderHook((isOpen) => useModalStyles(isOpen, id), true as boolean);
  window.scrollY = 740;
  const first = openModal('first');
  expect(page()).toEqual([true, '-740px']);
  // A fixed page has scrolled nowhere.
  window.scrollY = 0;
  // Opens at position 0, which must not overwrite the 740 remembered for the first modal.
  const second = openModal('second');
  first.rerender(false);
  expect(page()).toEqual([true, '-740px']);
  expect(scrollTo).not.toHaveBeenCalled();
  second.rerender(false);
  expect(page()).toEqual([false, '']);
  expect(window.scrollY).toBe(740);
});

// The two Macintosh rows differ only in their touch points: 5 make it a tablet, 0 a computer.
// Touch points alone don't decide, as the CrOS row with 10 shows.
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
  // Without `configurable`, the next row could not define these properties again.
  Object.defineProperties(navigator, {
    userAgent: { value: userAgent, configurable: true },
    maxTouchPoints: { value: maxTouchPoints, configurable: true },
  });
  expect(isMobileOrTablet()).toBe(expected);
});

test('every player has an id of its own that it keeps', () => {
  const [first, second] = [
    renderHook(useUniquePlayerId, undefined),
    renderHook(useUniquePlayerId, undefined),
  ];
  const id = first.current;
  first.rerender(undefined);
  expect(first.current).toBe(id);
  expect(second.current).not.toBe(id);
});
