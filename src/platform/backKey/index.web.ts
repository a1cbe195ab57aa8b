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

/** The navigator also moves through the history, after a screen has closed. Only the viewer's own moves are presses. */
let newestMove = { stepsBack: 0, isPress: false };

window.navigation?.addEventListener('navigate', ({ navigationType, userInitiated, destination }) => {
  const from = window.navigation.currentEntry?.index ?? 0;
  const stepsBack = navigationType === 'traverse' ? from - destination.index : 0;
  newestMove = { stepsBack, isPress: userInitiated && stepsBack > 0 };
});

/** For each move of which the navigator hears nothing: what follows once it has been made. */
const silentMoves: (() => void)[] = [];

function moveSilently(steps: number, then = () => {}) {
  silentMoves.push(then);
  window.history.go(steps);
}

// Capturing, so that it runs before the navigator's listener, which must not hear of a consumed press.
window.addEventListener(
  'popstate',
  (event) => {
    const { stepsBack, isPress } = newestMove;
    // A handler may close its screen, for which the navigator goes back itself: from where the viewer was.
    const asksAfterReturn = handlers.length > 0;
    if (isPress && (asksAfterReturn || pressEscape())) {
      event.stopImmediatePropagation();
      moveSilently(stepsBack, () => {
        if (asksAfterReturn && !pressEscape()) window.history.go(-stepsBack);
      });
      return;
    }
    const then = isPress ? undefined : silentMoves.shift();
    if (!then) return leaveByCopy(event);
    event.stopImmediatePropagation();
    then();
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
  if (newestMove.stepsBack !== 1 || window.navigation.currentEntry?.getState() !== COPY) return;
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
