/*
 * Answers for the size and the side of the screen, and watches the modal windows in the tree of
 * views. `windows` remembers from one run to the next which are open; comparing it with the tree
 * shows what has closed and what has opened. On an iPhone each newly opened one is checked against
 * the screen's side, the other open windows and the last movement.
 */
import { emit } from './events.ts';
import { isIos, later, machine, type Side } from './machine.ts';
import { find, layOut, tell, textOf, viewsNow } from './views.ts';

/** An iPhone shows a second window only inside the first, and none while another one moves. */
const MOVE_MS = 450;
const windows = new Map<number, string>();
let moving = { until: 0, what: '' };
const LANDSCAPE = 5;
let side: Side = 'portrait';

export function windowSize() {
  const { width, height, scale } = machine;
  const size = { width, height, scale, fontScale: 1 };
  if (isIos) return { window: size, screen: size };
  // Android counts in physical pixels: a width of 400 at scale 3 is told as 1200, with a density
  // of 480.
  const pixels = { ...size, width: width * scale, height: height * scale, densityDpi: 160 * scale };
  return { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels };
}

/** For films the app turns the screen. */
export async function lockSide(lock: number) {
  const next = lock === LANDSCAPE ? 'landscape' : 'portrait';
  if (next === side) return;
  side = next;
  // The crossed names swap the two: a screen of 400 by 800 becomes 800 wide and 400 high.
  const { width: height, height: width, allInsets } = machine;
  const insets = allInsets[side];
  Object.assign(machine, { width, height, insets });
  layOut();
  emit('didUpdateDimensions', windowSize());
  for (const view of viewsNow().filter(({ name }) => name === 'RNCSafeAreaProvider')) {
    tell(view, 'topInsetsChange', { insets, frame: { x: 0, y: 0, width, height } });
  }
}

const move = (what: string) => {
  moving = { until: machine.now() + MOVE_MS, what };
};

export function followWindows() {
  const open = viewsNow().filter(({ name, props }) => /ModalHostView/.test(name) && props.visible !== false);
  // Closings come first, so that a window opened in the same commit meets the movement of the
  // closing one, but isn't taken to lie beside it.
  for (const [tag, text] of windows) {
    if (open.some((view) => view.tag === tag)) continue;
    windows.delete(tag);
    move(`“${text}” closes`);
    const closed = find({ tag });
    // Only a window that is still in the tree but no longer visible can be told; one that was
    // removed hears nothing.
    if (closed) later(() => tell(closed, 'topDismiss'), MOVE_MS);
  }
  for (const view of open) {
    if (windows.has(view.tag)) continue;
    const text = textOf(view).slice(0, 50);
    const sides: string[] = view.props.supportedOrientations ?? ['portrait'];
    if (isIos && !sides.includes(side)) machine.report(`the app stops: “${text}” can't lie in ${side}`);
    // The tags of all views around the new window. An open window among them contains it, and so
    // doesn't count as lying beside it.
    const around = new Set<number>();
    for (let at = view.parent; at; at = at.parent) around.add(at.tag);
    const beside = [...windows].find(([tag]) => !around.has(tag))?.[1];
    if (isIos && beside !== undefined) machine.report(`never shown: “${text}” beside “${beside}”`);
    if (isIos && machine.now() < moving.until) machine.report(`never shown: “${text}” while ${moving.what}`);
    windows.set(view.tag, text);
    if (view.props.animationType !== 'none') move(`“${text}” opens`);
    later(() => tell(view, 'topShow'), MOVE_MS);
  }
}
