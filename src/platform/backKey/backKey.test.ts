/** @jest-environment jsdom */
import type { BackKey } from './types';

interface Place {
  url: string;
  sameDocument: boolean;
  getState: () => unknown;
}

// jsdom has a history, but not the API that tells who moves through it, and how far.
const navigation = Object.assign(new EventTarget(), {
  currentEntry: { index: 0, getState: () => states[navigation.currentEntry.index] },
  entries: () => places,
  updateCurrentEntry({ state }: { state: unknown }) {
    states[navigation.currentEntry.index] = state;
  },
});
/**
 * Read by `entries` at each call, so a test can put another list here. While it is empty, no place
 * lies beneath the current one.
 */
let places: Place[] = [];
let states: unknown[] = [];
const go = jest.fn();
const navigator = jest.fn();
let backKey: BackKey;

/**
 * Plays the browser's part: `navigate` comes before the index changes and `popstate` after it,
 * because the module counts its steps from the old index. From 5, -3 steps lead to 2, which it
 * counts as three steps back.
 */
function move(steps: number, userInitiated: boolean) {
  const { currentEntry } = navigation;
  const index = currentEntry.index + steps;
  const event = Object.assign(new Event('navigate'), {
    navigationType: 'traverse',
    userInitiated,
    destination: { index },
  });
  navigation.dispatchEvent(event);
  currentEntry.index = index;
  window.dispatchEvent(new PopStateEvent('popstate'));
}

const pressEscape = () =>
  document.body.dispatchEvent(
    new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true }),
  );

beforeAll(() => {
  Object.assign(window, { navigation });
  window.history.go = go;
  // A move asked for by the page is made at once, inside the call, and is not the viewer's, so the
  // module does not take it for a press.
  go.mockImplementation((steps) => move(steps, false));
  // Registered before the module's own listener, which still has to run first: it does so by
  // capturing.
  window.addEventListener('popstate', navigator);
  // Loaded only here, because the module looks for `window.navigation` and adds its listeners
  // while it is being loaded.
  backKey = require('./index.web').backKey;
});

beforeEach(() => {
  jest.clearAllMocks();
  states = [];
  navigation.currentEntry.index = 5;
});

it('asks the newest handler first, and nobody after the one that consumes the press', () => {
  const asked: string[] = [];
  const answer = (name: string, consumes: boolean) => () => {
    asked.push(name);
    return consumes;
  };
  const removals = [
    backKey.subscribe(answer('oldest', true)),
    backKey.subscribe(answer('middle', true)),
    backKey.subscribe(answer('newest', false)),
  ];

  pressEscape();
  // The newest declines, the middle one consumes, and so the oldest is not asked.
  expect(asked).toEqual(['newest', 'middle']);

  for (const remove of removals) remove();
  pressEscape();
  expect(asked).toHaveLength(2);
});

it.each([1, 3])('undoes a consumed way back of %d steps, of which the navigator hears nothing', (steps) => {
  const remove = backKey.subscribe(() => true);
  // With three steps, `popstate` comes at place 2, the module goes 3 forward to 5, and only there
  // asks the handler. As that consumes the press, no second way back follows.
  move(-steps, true);
  remove();

  expect(navigation.currentEntry.index).toBe(5);
  expect(navigator).not.toHaveBeenCalled();

  // Without a handler Escape has no effect, so this move stands and the navigator hears of it.
  move(-1, true);
  expect(navigation.currentEntry.index).toBe(4);
  expect(navigator).toHaveBeenCalledTimes(1);
});

it.each([
  ['forward by the viewer', 1, true],
  ['back by the navigator itself', -1, false],
])('asks nobody about a way %s', (_, steps, userInitiated) => {
  const handler = jest.fn(() => true);
  const remove = backKey.subscribe(handler);
  // Forward counts as -1 steps back, and the navigator's own move is not the viewer's: neither is
  // a press.
  move(steps, userInitiated);
  remove();

  expect(handler).not.toHaveBeenCalled();
  expect(navigator).toHaveBeenCalledTimes(1);
});

it('leaves the press to an open modal, which takes Escape for itself', () => {
  const handler = jest.fn(() => false);
  const remove = backKey.subscribe(handler);
  // Stops Escape at the document, before the module's listener on the window. The module takes an
  // Escape that did not reach it for a consumed one, and stays at place 5.
  const closeModal = jest.fn((event: Event) => event.stopPropagation());
  document.addEventListener('keydown', closeModal);
  move(-1, true);
  document.removeEventListener('keydown', closeModal);
  remove();

  expect(closeModal).toHaveBeenCalledTimes(1);
  expect(handler).not.toHaveBeenCalled();
  expect(navigation.currentEntry.index).toBe(5);
});

it('closes on the first place what is open there, and leaves the site by the next press', () => {
  const leave = jest.spyOn(window.history, 'back').mockImplementation(() => {});
  const push = jest.spyOn(window.history, 'pushState').mockImplementation(() => {
    navigation.currentEntry.index += 1;
  });
  // No place is known beneath 5, so this click marks 5 as the copy and pushes place 6 on top.
  document.body.click();
  // Now place 5 belongs to the page, and the second click has nothing to add.
  places = Array(6).fill({ url: '', sameDocument: true, getState: () => undefined });
  document.body.click();
  expect(push).toHaveBeenCalledTimes(1);

  const remove = backKey.subscribe(() => true);
  move(-1, true);
  remove();
  expect([navigation.currentEntry.index, leave.mock.calls.length]).toEqual([6, 0]);
  // Nobody consumes this press, so it lands on the copy at 5, from where the module goes back once
  // more without telling the navigator.
  move(-1, true);
  expect(leave).toHaveBeenCalledTimes(1);
  expect(navigator).not.toHaveBeenCalled();
});

it('leaves the places that show the same page again after a reload', () => {
  const { href } = window.location;
  const getState = () => undefined;
  // Place 1 is the last to show something else, so the module keeps place 2, the lowest of the
  // repeated ones: 1 + 1 - 5 gives -3 steps.
  places = [
    { url: href, sameDocument: false, getState },
    { url: `${href}movie`, sameDocument: true, getState },
    ...Array(4).fill({ url: href, sameDocument: true, getState }),
  ];
  // Needs an instance of its own, because repeated places are left only while the module is being
  // loaded.
  jest.isolateModules(() => require('./index.web'));
  expect(navigation.currentEntry.index).toBe(2);
  expect(navigator).not.toHaveBeenCalled();
});
