/*
 * Follows the transitions through their phases with a clock that the tests move themselves, and
 * checks the custom properties handed to the style rules. Class names stand for phases: the fade
 * test reads them from the wrapper after each change of `isOpen`.
 */
import { pass, render } from '../testing/render';
import { FadeOutTransition } from './FadeOutTransition';
import { TransitionEffect } from './TransitionEffect';

const phases = ['transitionStyle', 'enter', 'enterActive', 'enterDone', 'exit', 'exitActive', 'exitDone'];
/**
 * Maps each name to itself, which gives `TransitionEffect` the complete set of classes without a
 * style sheet.
 */
const styles = Object.fromEntries(phases.map((phase) => [phase, phase]));

// The phases end by timers, so the tests can stop one millisecond before the end.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('fades its content out, takes it away, and lets it fade in again', () => {
  // Left out, `isOpen` is undefined and falls back to open.
  const picture = (isOpen?: boolean) => <FadeOutTransition isOpen={isOpen}>Picture</FadeOutTransition>;
  const { container, rerender } = render(picture());
  const phase = () => container.querySelector('div')?.className;
  // Content that is open from the start doesn't animate, and so has no class of a phase.
  expect(phase()).toBe('transitionStyle');

  rerender(picture(false));
  expect(phase()).toBe('transitionStyle exit exitActive');
  // The default is 1000 ms: at 999 the content is still there, and the next millisecond removes
  // it.
  pass(999);
  expect(container.textContent).toBe('Picture');
  pass(1);
  expect(container.textContent).toBe('');

  rerender(picture(true));
  expect(phase()).toBe('transitionStyle enter enterActive');
  // Closed again in between, it doesn't wait for the end.
  rerender(picture(false));
  expect(phase()).toBe('transitionStyle exit exitActive');
  rerender(picture(true));
  pass(1000);
  expect(phase()).toBe('transitionStyle enterDone');
});

// A timeout of 0 is kept as a number, while a phase missing from an object gets 1000 ms. A
// distance of 0 still gives a movement, "translateY(0px)"; only without a deviation are both
// properties empty.
test.each([
  [{ timeout: 0 }, ['0ms', '0ms', '', '']],
  [{ timeout: { exit: 300 } }, ['1000ms', '300ms', '', '']],
  [
    { deviation: { vertical: true, enter: 20, exit: 0, unit: 'px' } },
    ['1000ms', '1000ms', 'translateY(20px)', 'translateY(0px)'],
  ],
  [
    { deviation: { enter: -1.5, exit: 2, unit: 'em' } },
    ['1000ms', '1000ms', 'translateX(-1.5em)', 'translateX(2em)'],
  ],
])('tells the style rules of %j', (props, values) => {
  const { container } = render(<TransitionEffect isOpen styles={styles} {...props} />);
  const style = container.querySelector('div')!.style;
  const names = [
    'enter-transition-duration',
    'exit-transition-duration',
    'enter-deviation',
    'exit-deviation',
  ];
  expect(names.map((name) => style.getPropertyValue(`--${name}`))).toEqual(values);
});
