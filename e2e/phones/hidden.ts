import { setTimeout as wait } from 'node:timers/promises';
import type { View } from './native/machine.ts';
import type { Phone } from './Phone.ts';

const KEYBOARD = 336;
/** How long a screen may take to settle, in tries and milliseconds. */
const TRIES = 10;
const PAUSE = 300;
/** Of all films in the walk: height by width. */
const FILM_SHAPE = 9 / 16;

const scrollAround = (view: View): View | undefined =>
  view.parent?.name.endsWith('ScrollView') ? view.parent : view.parent && scrollAround(view.parent);

/** Texts and buttons that the system lies over, or that the screen's edge cuts. */
function findCovered({ shown, nameOf, screen }: Phone) {
  const { width, height, insets } = screen;
  const faults = shown().map((view) => {
    // A link within a text has no place of its own.
    if (!view.frame || (!view.props.onClick && view.name !== 'RCTText')) return undefined;
    const { left, top, width: own, height: tall } = view.frame;
    const middle = top + tall / 2;
    const isPage = own > width * 0.9 && tall > height / 2;
    const isOnScreen = left < width && left + own > 0 && middle > 0 && middle < height;
    if (own < 1 || tall < 1 || isPage || !isOnScreen) return undefined;
    if (middle < insets.top) return `“${nameOf(view)}” lies under the status bar`;
    // Everything else can be moved into sight.
    if (scrollAround(view)) return undefined;
    if (middle > height - insets.bottom / 2) return `“${nameOf(view)}” lies on the home line`;
    if (left < -2 || left + own > width + 2) return `“${nameOf(view)}” is cut off at the side`;
    return undefined;
  });
  return faults.filter((fault) => fault !== undefined);
}

/**
 * Rows that are as wide as what they hold. Phones add the widths up in two orders; where the last digits differ, the
 * row breaks.
 */
function findTightRows({ shown, textOf }: Phone) {
  const tight = shown().filter(({ props, children, frame }) => {
    const isFilled = children.some((item) => item.props.flexGrow || item.props.flex);
    if (!/^wrap/.test(props.flexWrap) || children.length < 2 || isFilled) return false;
    const gaps = (children.length - 1) * (props.columnGap ?? props.gap ?? 0);
    const content = children.reduce((sum, item) => sum + item.frame!.width, gaps);
    return Math.abs(frame!.width - content) < 2;
  });
  return tight.map((row) => `“${textOf(row)}” may break into two lines`);
}

/** Android writes them onto the picture, which may be larger than the film's view, and takes pixels. */
function findLostSubtitles({ shown, screen }: Phone) {
  const lost = shown().filter(({ name, props, frame }) => {
    if (name !== 'RCTVideo' || props.resizeMode !== 'cover' || screen.system === 'ios') return false;
    const pictureHeight = frame!.width * FILM_SHAPE;
    const { paddingBottom = 0 } = props.subtitleStyle;
    return (pictureHeight - frame!.height) / 2 > paddingBottom / screen.scale + 1;
  });
  return lost.map(() => 'subtitles lie below the film');
}

/** Fields that neither move out of the keyboard's way nor lie in a list that ends above it. */
function findBehindKeyboard({ fields, nameOf, screen }: Phone) {
  const end = screen.height - KEYBOARD;
  const bottomOf = ({ frame }: View) => frame!.top + frame!.height;
  const hidden = fields().filter(
    (field) => bottomOf(field) > end && bottomOf(scrollAround(field) ?? field) > end + 4,
  );
  return hidden.map((field) => `the keyboard hides “${nameOf(field) || field.props.placeholder}”`);
}

/** What stays wrong: a screen that is still loading may look odd for a moment. */
async function findLasting(phone: Phone, find: (phone: Phone) => string[]) {
  let faults: string[] = [];
  for (let attempt = 0; attempt < TRIES; attempt++) {
    await wait(PAUSE);
    faults = find(phone);
    if (!faults.length) break;
  }
  for (const fault of faults) phone.report(fault);
}

/** Reports what the viewer can't read or reach on this screen. */
export async function reportHidden(phone: Phone) {
  await findLasting(phone, (phone) => [
    ...findCovered(phone),
    ...findTightRows(phone),
    ...findLostSubtitles(phone),
  ]);
  if (!phone.fields().length) return;
  phone.moveKeyboard(KEYBOARD);
  await findLasting(phone, findBehindKeyboard);
  phone.moveKeyboard(0);
  await wait(PAUSE);
}
