import type { BackHandler, BackKey } from './types';

let handlers: readonly BackHandler[] = [];

export const backKey: BackKey = {
  subscribe(handler) {
    handlers = [handler, ...handlers];
    return () => {
      handlers = handlers.filter((other) => other !== handler);
    };
  },
};

let hasReachedHandlers = false;

window.addEventListener('keydown', (event) => {
  if (event.key !== 'Escape' || event.repeat || event.defaultPrevented) return;
  hasReachedHandlers = true;
  if (handlers.some((handler) => handler())) event.preventDefault();
});

/** Open modals and dialogs take Escape for themselves, so the browser's back has to come to them as Escape too. */
function pressEscape() {
  hasReachedHandlers = false;
  const press = new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true });
  const isIgnored = document.body.dispatchEvent(press);
  return !hasReachedHandlers || !isIgnored;
}

let stepsBack = 0;
let returns = 0;
/** Of a press that waits for the return. */
let stepsAsked = 0;

// The navigator also moves through the history, after a screen has closed. Only the viewer's own moves are presses.
window.navigation?.addEventListener('navigate', ({ navigationType, userInitiated, destination }) => {
  const from = window.navigation.currentEntry?.index ?? 0;
  stepsBack = navigationType === 'traverse' && userInitiated ? from - destination.index : 0;
});

/** Of such a move the navigator hears nothing. */
function moveSilently(steps: number) {
  returns += 1;
  window.history.go(steps);
}

// Capturing, so that it runs before the navigator's listener, which must not hear of a consumed press.
window.addEventListener(
  'popstate',
  (event) => {
    const steps = stepsBack;
    stepsBack = 0;
    if (steps > 0) {
      // A handler may close its screen, for which the navigator goes back itself: from where the viewer was.
      if (handlers.length > 0) stepsAsked = steps;
      else if (!pressEscape()) return;
      event.stopImmediatePropagation();
      moveSilently(steps);
    } else if (steps === 0 && returns > 0) {
      event.stopImmediatePropagation();
      returns -= 1;
      const asked = stepsAsked;
      stepsAsked = 0;
      if (asked > 0 && !pressEscape()) window.history.go(-asked);
    }
  },
  { capture: true },
);

/**
 * A film has the address of the page below it, as have other screens. After a reload each of their places in the
 * history shows this page, and back would only lead from one to the next.
 */
function leaveRepeatedPlaces() {
  const index = window.navigation?.currentEntry?.index ?? 0;
  const earlier = window.navigation?.entries().slice(0, index) ?? [];
  const others = earlier.findLastIndex(
    ({ url, sameDocument }) => url !== window.location.href || !sameDocument,
  );
  const steps = others + 1 - index;
  if (steps < 0) moveSilently(steps);
}

leaveRepeatedPlaces();
