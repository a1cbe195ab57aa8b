/** Milliseconds from the start of one tap to the start of the next. */
const DOUBLE_TAP = 400;
/** Points that lie between the two. */
const REACH = 40;

interface Tap {
  x: number;
  y: number;
  time: number;
}

const isDoubleTap = (first: Tap, second: Tap) =>
  second.time - first.time < DOUBLE_TAP && Math.hypot(second.x - first.x, second.y - first.y) <= REACH;

/**
 * The second half of a double tap is meant for what lay there at the first. Gives a function that tells of each tap
 * whether it may press something: not when `look` sees something else by then where the first one was. Where it gives
 * `undefined`, whatever comes may be pressed at once.
 */
export function judgeTaps(look: (place: Tap) => unknown) {
  let first: { tap: Tap; seen: unknown } | undefined;
  return (tap: Tap) => {
    if (first && isDoubleTap(first.tap, tap) && look(first.tap) !== first.seen) return false;
    const seen = look(tap);
    first = seen === undefined ? undefined : { tap, seen };
    return true;
  };
}
