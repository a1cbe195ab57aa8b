/*
 * Runs the overlay fades on a real store and an animated value, with fake timers moving the clock.
 * The tests call the controls as taps and presses would, then step past the 300 ms fade or the 5
 * seconds of showing. They look at visibility and opacity separately, because a fade-out lowers
 * the opacity first and clears isOverlayVisible only when it has finished.
 */
import { Animated } from 'react-native';
import { fakeScreenReader } from '@/platform/screenReader/fake';
import { createOverlayFades } from './overlayFades';
import { getInitialState } from './videoPlayerState';
import { createVideoPlayerStore } from './videoPlayerStore';

function createControls() {
  const store = createVideoPlayerStore(getInitialState());
  const opacity = new Animated.Value(0);
  // The listener keeps the last opacity for the tests to read; 0 matches the starting value until
  // something moves.
  let reached = 0;
  opacity.addListener(({ value }) => {
    reached = value;
  });
  const fades = createOverlayFades(store, opacity);
  return { ...fades, store, opacity: () => reached, isVisible: () => store.getState().isOverlayVisible };
}

const wait = (milliseconds: number) => jest.advanceTimersByTime(milliseconds);

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  // The fake is shared by the tests, and left on it would stop the delayed fade-outs of the next
  // ones.
  fakeScreenReader.isOn = false;
  jest.useRealTimers();
});

it('hides the controls five seconds after they are fully shown', () => {
  const { handleOnToggleControls, isVisible, opacity } = createControls();
  handleOnToggleControls();
  expect(isVisible()).toBe(true);
  wait(350);
  expect(opacity()).toBe(1);
  // Now at 5250 ms: shown in full at about 300, the controls start to fade at about 5300.
  wait(4900);
  expect(isVisible()).toBe(true);
  // At 5700 ms the fade-out, due to end at about 5600, is over.
  wait(450);
  expect([isVisible(), opacity()]).toEqual([false, 0]);
});

it('keeps controls that are being read out until they are sent away', () => {
  fakeScreenReader.isOn = true;
  const { handleOnToggleControls, isVisible } = createControls();
  handleOnToggleControls();
  wait(60_000);
  expect(isVisible()).toBe(true);
  // Only a delayed fade-out is refused while the reader is on; a tap asks for one without delay.
  handleOnToggleControls();
  wait(350);
  expect(isVisible()).toBe(false);
});

it('acts on the opacity that a tap finds in mid-fade', () => {
  const { handleOnToggleControls, isVisible, opacity } = createControls();
  handleOnToggleControls();
  // Halfway through the fade the opacity is neither 0 nor 1, and a toggle takes anything but 0 as
  // shown.
  wait(150);
  expect(opacity()).toBeGreaterThan(0);
  handleOnToggleControls();
  wait(350);
  expect(isVisible()).toBe(false);
});

it('keeps controls that come back while they fade out', () => {
  const { fadeInControls, fadeOutControls, isVisible, opacity } = createControls();
  fadeInControls(false);
  wait(350);
  fadeOutControls();
  wait(150);
  // Breaks the fade-out, whose end callback then doesn't hide the controls; false means that no
  // later hiding is planned.
  fadeInControls(false);
  wait(10_000);
  expect([isVisible(), opacity()]).toEqual([true, 1]);
});

it('keeps controls whose slider is taken while they fade in', () => {
  const { handleOnToggleControls, fadeInControls, isVisible, opacity } = createControls();
  handleOnToggleControls();
  wait(150);
  fadeInControls(false);
  wait(10_000);
  expect([isVisible(), opacity()]).toEqual([true, 1]);
});

it('brings the controls with the first tap after they were taken away', () => {
  const { handleOnToggleControls, setIsOverlayVisible, isVisible } = createControls();
  handleOnToggleControls();
  wait(350);
  // Also sets the opacity to 0. Left at 1, it would make the next tap a fade-out.
  setIsOverlayVisible(false);
  handleOnToggleControls();
  wait(350);
  expect(isVisible()).toBe(true);
});

it('takes no tap while something else is shown in their place', () => {
  const { handleOnToggleControls, store, isVisible } = createControls();
  store.dispatch({ type: 'isOverlayDisabled', payload: true });
  handleOnToggleControls();
  expect(isVisible()).toBe(false);
});

it('a second press on a control doesn’t hold them back when something else takes their place', () => {
  const { fadeInControls, fadeOutControls, keepControls, store, isVisible, opacity } = createControls();
  fadeInControls();
  wait(350);
  store.dispatch({ type: 'isOverlayDisabled', payload: true });
  fadeOutControls();
  wait(150);
  // Stops the fade-out halfway. As the overlay is disabled, a fresh fade-out follows instead of a
  // fade-in.
  keepControls();
  wait(350);
  expect([isVisible(), opacity()]).toEqual([false, 0]);
});

type Controls = ReturnType<typeof createControls>;
// Each row is something that would hide the controls if the film were still running.
it.each<[string, (controls: Controls) => void]>([
  ['a modal closes', ({ setIsOverlayVisible }) => setIsOverlayVisible(false)],
  ['they are tapped', ({ handleOnToggleControls }) => handleOnToggleControls()],
  ['time passes', () => {}],
])('leaves the controls over a film that has ended when %s', (_, touch) => {
  const controls = createControls();
  controls.store.dispatch({ type: 'isVideoEnded', payload: true });
  controls.fadeInControls();
  wait(350);
  touch(controls);
  wait(10_000);
  expect([controls.isVisible(), controls.opacity()]).toEqual([true, 1]);
});
