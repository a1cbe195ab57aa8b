/*
 * Checks when a tablet's layout fits, by giving `Dimensions` sizes for window and screen and
 * reading `hasRoom`, which measures again at each change. The tests share that one observable, so
 * each sets its own sizes first.
 */
import { Dimensions } from 'react-native';
import { hasRoom } from './hasRoom';

const desktop = [1920, 1080] as const;

function change([width, height]: readonly [number, number], screen: readonly [number, number]) {
  const scales = { scale: 1, fontScale: 1 };
  Dimensions.set({
    window: { width, height, ...scales },
    screen: { width: screen[0], height: screen[1], ...scales },
  });
}

// The smallest of the window's width and the screen's two sides has to reach 600. The first row
// gives min(1180, 1920, 1080) = 1080 and fits; a phone on its side gives min(844, 844, 390) = 390
// and doesn't.
test.each([
  { what: 'a window on a desktop', window: [1180, 820], screen: desktop, fits: true },
  { what: 'a low window on a desktop', window: [844, 390], screen: desktop, fits: true },
  { what: 'a narrow window on a desktop', window: [390, 844], screen: desktop, fits: false },
  { what: 'a tablet', window: [820, 1180], screen: [820, 1180], fits: true },
  { what: 'a phone on its side', window: [844, 390], screen: [844, 390], fits: false },
  { what: 'one whose screen stays upright', window: [844, 390], screen: [390, 844], fits: false },
] as const)('a tablet’s layout in $what: $fits', ({ window, screen, fits }) => {
  change(window, screen);
  expect(hasRoom.current()).toBe(fits);
});

test('nothing is drawn again before a window becomes narrow, or wide', () => {
  change([1180, 820], desktop);
  const changes: boolean[] = [];
  hasRoom.subscribe(() => changes.push(hasRoom.current()));
  // 1000 and 601 change nothing, 599 turns it to false, 390 and 500 leave it there, and 700 turns
  // it to true: two calls for six sizes.
  for (const width of [1000, 601, 599, 390, 500, 700]) change([width, 820], desktop);
  expect(changes).toEqual([false, true]);
});
