import { judgeTaps } from './judgeTaps';
import type { BringsControls, DoubleTapGuardProps, UseCovering } from './types';

const PRESSABLE = 'a, button, input, label, select, textarea, [tabindex]';

export const bringsControls: BringsControls = { dataSet: { bringsControls: true } };

const mayTouch = judgeTaps(({ x, y }) => {
  const pressable = document.elementFromPoint(x, y)?.closest(PRESSABLE);
  return pressable?.matches('[data-brings-controls]') ? undefined : pressable;
});
let isTouchIgnored = false;

// Comes before everybody else's listeners.
const capture = { capture: true };

window.addEventListener(
  'pointerdown',
  ({ isPrimary, clientX, clientY, timeStamp }) => {
    if (isPrimary) isTouchIgnored = !mayTouch({ x: clientX, y: clientY, time: timeStamp });
  },
  capture,
);

function dropIgnored(event: UIEvent) {
  // Keys and screen readers click without a pointer.
  const isByKey = event.type === 'click' && event.detail === 0;
  if (!isTouchIgnored || isByKey) return;
  event.stopImmediatePropagation();
  if (event instanceof MouseEvent) event.preventDefault();
}

for (const type of ['touchstart', 'touchmove', 'touchend', 'mousedown', 'mouseup', 'click'] as const) {
  window.addEventListener(type, dropIgnored, capture);
}

/** The keyboard's place is where the focus is. */
const judgeKeys = () => judgeTaps(() => document.activeElement);
let mayPressKey = judgeKeys();
/** Held keys go on writing, but press no button again. */
let writtenIn: EventTarget | null = null;

window.addEventListener(
  'keydown',
  (event) => {
    const { key, repeat, target, timeStamp } = event;
    if (key !== 'Enter' && key !== ' ') {
      // Whoever goes on to another place by a key means the next press.
      mayPressKey = judgeKeys();
      return;
    }
    const isMeant = repeat ? target === writtenIn : mayPressKey({ x: 0, y: 0, time: timeStamp });
    if (!repeat) {
      const isText = target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;
      writtenIn = isMeant && isText ? target : null;
    }
    if (isMeant) return;
    event.stopImmediatePropagation();
    event.preventDefault();
  },
  capture,
);

/** The browser knows by itself what lies at a place. */
export const useCovering: UseCovering = () => {};
export const DoubleTapGuard = ({ children }: DoubleTapGuardProps) => children;
