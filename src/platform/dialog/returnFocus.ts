/** Where the viewer was last, in the page and in each modal over it. */
const places = new WeakMap<Element, HTMLElement>();

for (const type of ['pointerdown', 'focusin']) {
  window.addEventListener(type, ({ target }) => {
    if (!(target instanceof HTMLElement) || target.closest('dialog')) return;
    const layer = target.closest('body > *');
    if (layer) places.set(layer, target);
  });
}

/** The browser gives the focus back only to what still had it: not to a field that Enter has sent. */
export function returnFocus() {
  const top = [...document.body.children].findLast((layer) => places.has(layer));
  if (top) places.get(top)?.focus({ preventScroll: true });
}
