/*
 * Paints four scenes built on contrast: two halves of a board, a dancer and her shadow, a crown in
 * a landscape, two facing heads. The main shapes are paths written in small units of their own,
 * which p.at moves and scales into place, so a shape can be drawn without knowing the size of the
 * poster. Backdrops come first, then the shapes, and after them a dark fade or snow where a scene
 * has one. Colours are chosen against the ground a shape stands on, so changing a backdrop means
 * checking what is drawn over it.
 */
import { mix } from '../color.ts';
import { round, type Scene } from '../painter.ts';
import { forest } from './parts.ts';

/**
 * The foot is at y 0 and up is negative, so p.at takes the spot where the piece stands. The ball
 * on top is an arc that ends 0.1 beside its start, because SVG draws nothing for an arc that ends
 * where it began.
 */
const queen =
  'M-24 0V-7C-24-11-19-12-17-15L-12-34C-9-48-8-58-9-66H-13V-71H-8L-17-98-8-88-4-103 0-90 4-103 8-88 17-98 8-71H13V-66H9C8-58 9-48 12-34L17-15C19-12 24-11 24-7V0ZM0-112a4.5 4.5 0 1 0 .1 0Z';
/**
 * On the same base line as the queen and 118 units tall to her 112, so one scale serves both.
 */
const king =
  'M-25 0V-7C-25-11-20-12-18-15L-13-36C-10-50-9-60-10-68H-14V-73H-9L-14-94C-9-99-4-100-2.4-100V-107H-8V-112H-2.4V-118H2.4V-112H8V-107H2.4V-100C4-100 9-99 14-94L9-73H14V-68H10C9-60 10-50 13-36L18-15C20-12 25-11 25-7V0Z';

/** A king and the queen that is missing from the other side. */
export const chess: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const table = h * 0.57;
  p.rect(0, 0, x, h, accent);
  p.rect(x, 0, w - x, h, dark);
  const square = u * 0.2;
  for (let row = 0; row < 7; row += 1) {
    // The power makes rows grow towards the viewer: the first takes about 5 percent of the table's
    // depth, the last about 21.
    const depth = (at: number) => table + (h - table) * (at / 7) ** 1.5;
    for (let column = -14; column < 14; column += 1) {
      // Squares widen from 0.6 at the back to 2 at the front. The power must be the same as in
      // depth, or the edges of the columns would bend from row to row.
      const spread = (at: number, line: number) => x + at * square * (0.6 + (line / 7) ** 1.5 * 1.4);
      // Columns run below zero, where an odd sum leaves -1 and not 1, hence the comparison with 0.
      const isDark = (row + column) % 2 === 0;
      const onDark = column >= 0;
      // Column 0 begins exactly at x, where the backdrop changes, so each half of the board gets
      // its own pair of colours.
      const fill = isDark ? (onDark ? '#000000' : deep) : onDark ? mid : light;
      p.path(
        `M${round(spread(column, row))} ${round(depth(row))}H${round(spread(column + 1, row))}L${round(spread(column + 1, row + 1))} ${round(depth(row + 1))}H${round(spread(column, row + 1))}Z`,
        fill,
      );
    }
  }
  // Makes the king about 0.5 u tall.
  const size = u * 0.0042;
  p.at(x - u * 0.23, table + u * 0.07, size, () => p.path(king, dark));
  p.at(x + u * 0.23, table + u * 0.07, size, () => {
    p.path(queen, 'none', `stroke="${light}" stroke-width="1.4" stroke-dasharray="4 3"`);
  });
  p.rect(0, h * 0.66, w, h * 0.34, p.fade([0, h * 0.66], [0, h * 0.9], [dark, 0], [dark, 0.92]));
};

/** Curtains, a round of light, and a shadow that is not hers. */
export const spotlight: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const floor = h * 0.6;
  const fold = u * 0.085;
  // Starts at or left of the edge while keeping one fold's edge on x: with x 200 and folds of 34,
  // six folds back gives -4.
  for (let at = x - Math.ceil(x / fold) * fold; at < w; at += fold) {
    const tone = p.between(0, 0.25);
    // Half a unit wider than the fold, so that no hairline shows between neighbours.
    p.rect(
      at,
      0,
      fold + 0.5,
      floor,
      p.fade(
        [at, 0],
        [at + fold, 0],
        mix(dark, mid, 0.1),
        mix(accent, deep, tone),
        mix(deep, dark, 0.2),
        mix(dark, mid, 0.06),
      ),
    );
  }
  // Darkens the curtain before the round of light is painted, which would otherwise be dimmed too.
  p.rect(0, 0, w, floor, p.ball([x, floor * 0.62], u * 0.95, [dark, 0], [dark, 0.45], [dark, 0.94]));
  p.circle(x + u * 0.03, floor * 0.56, u * 0.36, light, 'opacity=".92"');
  p.circle(
    x + u * 0.03,
    floor * 0.56,
    u * 0.36,
    p.ball([x, floor * 0.5], u * 0.38, [accent, 0], [accent, 0.1], [accent, 0.35]),
  );
  // Comes after the light on the curtain, to cover whatever part of the circle hangs below the
  // floor line.
  p.rect(0, floor, w, h - floor, p.fade([0, floor], [0, h], mix(deep, dark, 0.2), dark));
  p.add(
    `<ellipse cx="${round(x)}" cy="${round(floor + u * 0.1)}" rx="${round(u * 0.36)}" ry="${round(u * 0.075)}" fill="${light}" opacity=".8"/>`,
  );
  // The shadow on the curtain has horns; she has none.
  p.at(x + u * 0.07, floor + 1, u * 0.0062, () => {
    // At this scale the shadow is about 0.71 u tall, twice the dancer's 0.35. Body and head do not
    // touch, so the two see-through shapes make no darker patch.
    p.path(
      'M-4-85C-13-83-18-77-19-66L-25-34-18-28-13-50-16 0H16L13-50 18-28 25-34 19-66C18-77 13-83 4-85Z',
      dark,
      'opacity=".82"',
    );
    p.path(
      'M-8-92C-8-102 8-102 8-92 8-84-8-84-8-92ZM-7-96C-14-98-17-106-15-114-11-106-8-102-3-101ZM7-96C14-98 17-106 15-114 11-106 8-102 3-101Z',
      dark,
      'opacity=".82"',
    );
  });
  p.at(x - u * 0.14, floor + u * 0.11, u * 0.0034, () => {
    p.path(
      'M-3-84C-9-82-11-76-11-68L-7-54C-12-34-20-14-24 0H24C20-14 12-34 7-54L11-68C11-76 9-82 3-84Z',
      accent,
    );
    p.line(
      'M-10-74-18-56-14-42M10-74 18-58 13-44',
      mix(light, accent, 0.3),
      3.4,
      'stroke-linecap="round" stroke-linejoin="round"',
    );
    p.circle(0, -92, 6.4, mix(light, accent, 0.3));
    p.path('M-7-91C-8-101 8-101 7-91 4-95-4-95-7-91ZM0-103a3.4 3.4 0 1 0 .1 0Z', dark);
  });
};

/** A crown whose points are towers. */
export const crown: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(mix(deep, dark, 0.2), deep, mix(mid, deep, 0.5), dark);
  const c = { x, y: h * (w > h ? 0.66 : 0.53) };
  // On wide, low posters the height sets the size. The tallest flag ends 97 units up, and the 114
  // leave air above it: with c.y at 236 the scale is at most 2 and the tip is at 42.
  const size = Math.min(u * 0.0076, (c.y - 8) / 114);
  p.glow(c.x, c.y - u * 0.18, u * 0.85, mid, 0.9);
  p.ridge({ y: c.y + u * 0.02, height: u * 0.45, fill: mix(mid, deep, 0.45), period: u * 0.26, power: 1.5 });
  p.mist(c.y - u * 0.02, u * 0.2, mix(mid, light, 0.2), 0.55);
  const valley = p.ridge({ y: h * 0.8, height: u * 0.1, fill: mix(deep, dark, 0.6), period: u * 0.5 });
  forest(p, valley, u * 0.13, mix(deep, dark, 0.6));
  // Starts in the colour of the ridge and the forest, so the join cannot be seen.
  p.rect(0, h * 0.8, w, h * 0.2, p.fade([0, h * 0.8], [0, h], mix(deep, dark, 0.6), dark));
  // These coordinates are units of the crown, from one end of its band to the other. The towers
  // share the gradient, so the shine runs across the whole crown and not over each tower anew.
  const gold = p.fade(
    [-48, 0],
    [48, 0],
    mix(accent, dark, 0.55),
    accent,
    mix(accent, light, 0.7),
    accent,
    mix(accent, dark, 0.6),
  );
  p.at(c.x, c.y, size, () => {
    for (const [tx, tall, wide] of [
      [-42, 44, 8],
      [-21, 60, 9],
      [0, 80, 11],
      [21, 60, 9],
      [42, 44, 8],
    ] as const) {
      const top = -tall;
      const half = wide / 2;
      p.path(
        `M${tx - half} 4V${top + 14}H${tx - half - 1.6}V${top + 8}h2v2.6h2v-2.6h2v2.6h${round(wide - 8.4 + 2)}v-2.6h2v2.6h2v-2.6h1.6V${top + 14}H${tx + half}V4Z`,
        gold,
      );
      p.path(`M${tx - half} ${top + 9}L${tx} ${top - 10}L${tx + half} ${top + 9}Z`, gold);
      p.line(`M${tx} ${top - 9}v-8`, light, 0.8);
      p.path(`M${tx + 0.4} ${top - 17}l8 2.4-8 2.4Z`, '#b3202c');
      p.path(`M${tx - 1.1} ${top + 26}v-4a1.1 1.1 0 0 1 2.2 0v4Z`, dark);
    }
    // Painted after the towers to cover their feet at y 4. Its three points, at -21, 0 and 21,
    // stand before the three inner towers.
    p.path(
      'M-48 0C-36-14-30-20-21-26-14-16-8-14 0-30 8-14 14-16 21-26 30-20 36-14 48 0L45 17C16 24-16 24-45 17Z',
      gold,
    );
    p.path('M-46.6 5C-16 12 16 12 46.6 5L45.8 9C16 16-16 16-45.8 9Z', dark, 'opacity=".35"');
    for (const [gx, gy, color] of [
      [0, 3, '#b3202c'],
      [-22, 1, light],
      [22, 1, light],
    ] as const)
      p.path(`M${gx} ${gy - 6}l4.4 6-4.4 6-4.4-6Z`, color);
  });
  // Last of all, so that snow also falls in front of the crown.
  for (let flake = 0; flake < 80; flake += 1)
    p.circle(
      p.between(0, p.w),
      p.between(0, h * 0.8),
      p.between(0.3, 1.2),
      '#ffffff',
      `opacity="${round(p.between(0.2, 0.85))}"`,
    );
};

/**
 * Looks to the right, with the tip of the nose near x 51. The hair is drawn in the same units and
 * must move with it.
 */
const profile =
  'M-46 74C-40 56-46 44-54 30-68 6-64-36-34-54-8-68 26-60 36-34 38-27 37-20 39-15L51 3C53 7 50 10 44 10 43 14 46 16 47 19 48 22 44 23 43 24 45 26 46 29 44 32 42 35 42 37 43 41 43 50 34 54 22 51 12 49 8 56 10 74Z';

const hair =
  'M37-30C30-36 22-34 16-24 10-14 12-4 4 2-2 8-4 16-10 24-20 34-38 38-51 33-70 8-66-38-35-56-8-70 28-62 38-34Z';

/** Two people who never share the same light. */
export const faces: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, x, h, p.fade([0, 0], [0, h], mix(accent, light, 0.5), accent, mix(accent, deep, 0.5)));
  p.rect(x, 0, w - x, h, p.fade([0, 0], [0, h], dark, deep, mid));
  for (let star = 0; star < 40; star += 1)
    p.circle(p.between(x, w), p.between(0, h * 0.5), p.between(0.3, 1), light, 'opacity=".8"');
  p.circle(x, h * 0.22, u * 0.13, light);
  // Paints over the right half of the disc, so that it too changes where day meets night.
  p.path(
    `M${x} ${h * 0.22 - u * 0.13}A${u * 0.13} ${u * 0.13} 0 0 1 ${x} ${h * 0.22 + u * 0.13}Z`,
    mix(light, mid, 0.35),
  );
  // The nose reaches 0.24 u from an anchor 0.265 u off the middle, which leaves some 0.05 u
  // between the two faces.
  const size = u * 0.0047;
  p.at(x - u * 0.265, h * 0.46, size, () => {
    p.path(profile, p.fade([-60, 0], [50, 0], mix(deep, accent, 0.35), deep));
    p.path(hair, mix(deep, dark, 0.5));
    p.circle(-54, -34, 17, mix(deep, dark, 0.5));
  });
  // The same profile, mirrored about its own anchor. The gradient turns with it, so its lighter
  // end still lies on the face.
  p.at(
    x + u * 0.265,
    h * 0.46,
    size,
    () => {
      p.path(profile, p.fade([-60, 0], [50, 0], mid, mix(accent, light, 0.45)));
      p.path(hair, mix(mid, dark, 0.35));
    },
    ' scale(-1 1)',
  );
  p.rect(0, h * 0.55, w, h * 0.45, p.fade([0, h * 0.55], [0, h * 0.8], [dark, 0], [dark, 0.96]));
};
