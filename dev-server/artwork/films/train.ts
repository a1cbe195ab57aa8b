/*
 * Paints a lit train side-on, coach by coach from the nose backwards, and ends with the lamp at
 * its front. Positions are written in unscaled units from the nose and the rails: a positive dx
 * runs forward, a negative dy goes up, and `scale` turns both into canvas pixels. No state is held
 * here between frames; `seconds` does nothing but drive the lamp's flicker.
 */
import { blend, type Canvas, type Color, rgb } from './canvas.ts';

const BODY = rgb('#131a33');
const ROOF = rgb('#0b1024');
const STRIPE = rgb('#a8483a');
const LAMP = rgb('#ffd08a');

const WALL = rgb('#d98f52');
const CURTAIN = rgb('#a5533f');
const PAPER = rgb('#fff3da');
const NIGHT_WINDOW = rgb('#232d55');

const COACH = 268;
const GAP = 10;

interface Look {
  /** Where the rails are. */
  y: number;
  scale: number;
  /** The color of the air between the train and the viewer, and how much of it there is. */
  haze?: Color;
  hazy?: number;
  coaches?: number;
  seconds: number;
}

/** A train whose nose is at `x`; it runs to the right. */
export function drawTrain(canvas: Canvas, x: number, look: Look): void {
  const { y, scale, haze = BODY, hazy = 0, coaches = 6, seconds } = look;
  const tint = (color: Color, share = hazy) => blend(color, haze, share);
  const at = (dx: number, dy: number) => [x + dx * scale, y + dy * scale] as const;
  const box = (dx: number, dy: number, width: number, height: number, color: Color, opacity = 1) =>
    canvas.rect(x + dx * scale, y + dy * scale, width * scale, height * scale, color, opacity);

  for (let coach = 0; coach < coaches; coach++) {
    // The first coach spans -268 to 0, which puts its nose at `x`. The second spans -546 to -278,
    // leaving the 10 units of GAP for the dark link between them.
    const left = -(coach + 1) * (COACH + GAP) + GAP;
    const right = left + COACH;
    // The margin is in pixels: a coach's glow has a radius reaching 16 units past its ends, so 80
    // covers it up to a scale of 5.
    if (x + right * scale < -80 || x + left * scale > canvas.width + 80) continue;
    const isFirst = coach === 0;
    const nose = isFirst ? 46 : 5;
    canvas.polygon(
      [
        at(left, -12),
        at(left, -66),
        at(left + 5, -74),
        at(right - nose, -74),
        at(right - nose * 0.35, -52),
        at(right, -24),
        at(right - 3, -12),
      ],
      tint(BODY),
    );
    canvas.polygon(
      [at(left + 1, -67), at(left + 6, -75), at(right - nose, -75), at(right - nose + 6, -67)],
      tint(ROOF),
    );
    box(left, -28, COACH - (isFirst ? 4 : 0), 3, tint(STRIPE));
    if (!isFirst) box(right, -60, GAP, 44, tint(ROOF));
    for (const wheel of [30, 52, COACH - 62, COACH - 40]) {
      canvas.disc(x + (left + wheel) * scale, y - 7 * scale, 7 * scale, tint(ROOF));
    }
    box(left + 60, -14, COACH - 130, 7, tint(ROOF));
    // The first coach slopes from 222 units along its length; an eighth window would end at 247,
    // outside the body.
    const windows = isFirst ? 6 : 8;
    for (let window = 0; window < windows; window++) {
      // A fixed pattern, so no window changes between frames. Window 5 of the first coach gives 25
      // % 11 = 3 and stays dark.
      const isLit = (coach * 7 + window * 5) % 11 !== 3;
      const [wx, wy] = at(left + 16 + window * 30, -60);
      if (isLit)
        drawWindow(canvas, wx, wy, scale, coach * 5 + window * 3, (color) => tint(color, hazy * 0.6));
      else canvas.rect(wx, wy, 21 * scale, 21 * scale, tint(NIGHT_WINDOW));
    }
    canvas.glow(x + (left + COACH / 2) * scale, y - 46 * scale, 150 * scale, LAMP, 0.22, 1.9);
  }
  const flicker = 1 + 0.04 * Math.sin(seconds * 23);
  canvas.glow(x - 6 * scale, y - 26 * scale, 26 * scale, LAMP, 1.2 * flicker);
  canvas.glow(x + 70 * scale, y - 22 * scale, 150 * scale, LAMP, 0.5 * flicker, 2.6);
}

function drawWindow(
  canvas: Canvas,
  x: number,
  y: number,
  scale: number,
  seat: number,
  tint: (color: Color) => Color,
): void {
  const size = 21 * scale;
  const corner = 2.5 * scale;
  const [top, bottom] = [tint(LAMP), tint(WALL)];
  canvas.polygon(
    [
      [x + corner, y],
      [x + size - corner, y],
      [x + size, y + corner],
      [x + size, y + size - corner],
      [x + size - corner, y + size],
      [x + corner, y + size],
      [x, y + size - corner],
      [x, y + corner],
    ],
    (row) => blend(top, bottom, (row - y) / size),
  );
  const at = (dx: number, dy: number) => [x + dx * scale, y + dy * scale] as const;
  // Curtains and lamp are left out on small trains.
  if (scale > 1) {
    canvas.rect(x, y + scale, 3 * scale, size - 2 * scale, tint(CURTAIN));
    canvas.rect(x + size - 3 * scale, y + scale, 3 * scale, size - 2 * scale, tint(CURTAIN));
    canvas.polygon([at(3, 21), at(3, 13), at(5, 11), at(7, 11), at(8, 21)], tint(CURTAIN));
  }
  // One seat number in four has a passenger. Seat 9 leans, as 9 % 8 is 1; seat 5 sits upright and
  // gets a page when the scale is above 1.
  if (seat % 4 !== 1) return;
  // Some read, some have fallen asleep against the glass.
  const lean = seat % 8 === 1 ? 2 : 0;
  canvas.disc(...at(11 + lean, 10 + lean * 0.6), 3.5 * scale, tint(BODY), { softness: 1 });
  canvas.polygon(
    [at(4 + lean * 0.5, 21), at(6 + lean * 0.5, 15), at(9, 13.6), at(13, 13.6), at(16, 15), at(18, 21)],
    tint(BODY),
  );
  if (lean === 0 && scale > 1)
    canvas.polygon([at(13, 18), at(17.5, 15.5), at(18, 18.5), at(13.6, 20.6)], tint(PAPER));
}
