/** @jest-environment jsdom */
import { bringsControls } from './index.web';

const pressed: string[] = [];
let start = 0;
/** Lies over everything, once it has been opened. */
let cover: HTMLElement | undefined;

function add(tag: string, name: string, onPress?: () => void) {
  const element = document.createElement(tag);
  // The name is noted before the action runs, so `pressed` has the order of the clicks.
  element.addEventListener('click', () => {
    pressed.push(name);
    onPress?.();
  });
  element.tabIndex = 0;
  return document.body.appendChild(element);
}

function open() {
  cover = add('button', 'cover');
  // `press` sends its key to whatever has the focus, so the next Enter goes to the cover.
  cover.focus();
}

const opener = add('button', 'opener', open);
const counter = add('button', 'counter');
const text = add('textarea', 'text');

// jsdom lays nothing out: each has 50 points, one beside the other.
document.elementFromPoint = (x) => cover ?? (x < 50 ? opener : counter);

beforeEach(() => {
  // Only the cover goes; the other three elements stay in the page for all tests.
  cover?.remove();
  cover = undefined;
  pressed.length = 0;
  // Ten seconds on, so that a test's first tap isn't taken for a second one after the previous
  // test's last.
  start += 10_000;
});

/**
 * An event's `timeStamp` is read-only and comes from the clock. A property defined over it puts
 * two taps 200 ms apart without any waiting.
 */
const at = <Sent extends Event>(time: number, event: Sent) =>
  Object.defineProperty(event, 'timeStamp', { value: start + time });

function tap(x: number, time: number) {
  const init = { clientX: x, clientY: 0, bubbles: true, detail: 1 };
  // Looked up for each tap: once the opener has been pressed, the cover is found at every point.
  const target = document.elementFromPoint(x, 0);
  target?.dispatchEvent(at(time, Object.assign(new MouseEvent('pointerdown', init), { isPrimary: true })));
  target?.dispatchEvent(new MouseEvent('click', init));
}

// On the opener, a second tap is dropped 25 points away (45 to 70) after 200 ms, but counts 50
// points away (45 to 95) or after 400 ms. In the last two rows the first tap has brought nothing
// new, so even a tap 100 ms later counts, on the same button or the one beside it.
test.each([
  { second: 'at the same place', first: 45, x: 45, time: 200, expected: ['opener'] },
  { second: 'close by', first: 45, x: 70, time: 200, expected: ['opener'] },
  { second: 'at another place', first: 45, x: 95, time: 200, expected: ['opener', 'cover'] },
  { second: 'that comes later', first: 45, x: 45, time: 400, expected: ['opener', 'cover'] },
  { second: 'on the same button', first: 60, x: 65, time: 100, expected: ['counter', 'counter'] },
  { second: 'on the button beside it', first: 60, x: 45, time: 100, expected: ['counter', 'opener'] },
])('a second tap $second presses $expected', ({ first, x, time, expected }) => {
  tap(first, 0);
  tap(x, time);
  expect(pressed).toEqual(expected);
});

test('a second tap presses the controls that the first one has brought', () => {
  // Puts the mark on the opener as data attributes; with it, the tap after 100 ms reaches the
  // cover.
  Object.assign(opener.dataset, (bringsControls as { dataSet: object }).dataSet);
  for (const time of [0, 100]) tap(45, time);
  // The opener is shared with the tests below, so the mark has to come off again.
  for (const name of Object.keys(opener.dataset)) delete opener.dataset[name];
  expect(pressed).toEqual(['opener', 'cover']);
});

test('a third tap presses what has been there since the first', () => {
  // The tap at 210 is dropped. The one at 420 comes only 210 ms after it and still counts, so a
  // dropped tap doesn't start the wait anew.
  for (const time of [0, 210, 420]) tap(45, time);
  expect(pressed).toEqual(['opener', 'cover']);
});

/** What a browser does with a key on a button. */
function press(key: string, time: number, repeat = false) {
  const target = document.activeElement as HTMLElement;
  const event = new KeyboardEvent('keydown', { key, repeat, bubbles: true, cancelable: true });
  // `dispatchEvent` returns false when a listener has prevented the key, and then no click
  // follows, as in a browser.
  if (target.dispatchEvent(at(time, event)) && key !== 'Tab') target.click();
}

// Enter on the opener moves the focus to the cover, where another Enter is dropped after 100 ms
// but counts after 400, or after 100 with a Tab between. A held Enter is dropped on both buttons
// even after 900 ms, but not in the text field, where repeating a key is part of writing.
test.each([
  { focused: opener, second: 'at once', time: 100, expected: ['opener'] },
  { focused: opener, second: 'later', time: 400, expected: ['opener', 'cover'] },
  { focused: opener, second: 'after a way on', time: 100, by: 'Tab', expected: ['opener', 'cover'] },
  { focused: opener, second: 'by holding it', time: 900, isHeld: true, expected: ['opener'] },
  { focused: counter, second: 'at once', time: 100, expected: ['counter', 'counter'] },
  { focused: counter, second: 'by holding it', time: 900, isHeld: true, expected: ['counter'] },
  { focused: text, second: 'by holding it', time: 900, isHeld: true, expected: ['text', 'text'] },
])('Enter again $second presses $expected', ({ focused, time, by, isHeld, expected }) => {
  focused.focus();
  press('Enter', 0);
  // This only sends the key: the focus stays on the cover, which the next Enter then presses.
  if (by) press(by, 50);
  press('Enter', time, isHeld);
  expect(pressed).toEqual(expected);
});
