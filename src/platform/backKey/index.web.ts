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

/** Of the newest move. */
let stepsBack = 0;
let isPress = false;
let returns = 0;
/** Of a press that waits for the return. */
let stepsAsked = 0;

// The navigator also moves through the history, after a screen has closed. Only the viewer's own moves are presses.
window.navigation?.addEventListener('navigate', ({ navigationType, userInitiated, destination }) => {
  const from = window.navigation.currentEntry?.index ?? 0;
  stepsBack = navigationType === 'traverse' ? from - destination.index : 0;
  isPress = userInitiated;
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
    const steps = isPress ? stepsBack : 0;
    isPress = false;
    if (steps > 0) {
      // A handler may close its screen, for which the navigator goes back itself: from where the viewer was.
      if (handlers.length > 0) stepsAsked = steps;
      else if (!pressEscape()) return leaveByCopy(event);
      event.stopImmediatePropagation();
      moveSilently(steps);
    } else if (steps === 0 && returns > 0) {
      event.stopImmediatePropagation();
      returns -= 1;
      const asked = stepsAsked;
      stepsAsked = 0;
      if (asked > 0 && !pressEscape()) window.history.go(-asked);
    } else {
      leaveByCopy(event);
    }
  },
  { capture: true },
);

/** Kept by the browser with the place, also through a reload. */
const COPY = 'copy';

/**
 * Nothing of this page lies beneath its first place: back would leave the site, whatever is open there. A copy
 * beneath lets the press be undone as elsewhere. It comes with a press, because browsers skip places that were
 * made without one.
 */
function putCopyBeneath() {
  const index = window.navigation.currentEntry?.index ?? 0;
  if (window.navigation.entries()[index - 1]?.sameDocument) return;
  window.navigation.updateCurrentEntry({ state: COPY });
  window.history.pushState(window.history.state, '');
}

if (window.navigation) window.addEventListener('click', putCopyBeneath, { capture: true });

/** Whoever had nothing to close there wants to leave. */
function leaveByCopy(event: Event) {
  if (stepsBack !== 1 || window.navigation.currentEntry?.getState() !== COPY) return;
  event.stopImmediatePropagation();
  window.history.back();
}

/**
 * A film has the address of the page below it, as have other screens. After a reload each of their places in the
 * history shows this page, and back would only lead from one to the next.
 */
function leaveRepeatedPlaces() {
  const index = window.navigation?.currentEntry?.index ?? 0;
  const earlier = window.navigation?.entries().slice(0, index) ?? [];
  const others = earlier.findLastIndex(
    (place) => place.url !== window.location.href || !place.sameDocument || place.getState() === COPY,
  );
  const steps = others + 1 - index;
  if (steps < 0) moveSilently(steps);
}

leaveRepeatedPlaces();
