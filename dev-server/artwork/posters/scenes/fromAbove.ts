/*
 * Draws scenes seen from above, such as a record, a laid table or a pan, as SVG shapes through the
 * painter. Most of them choose a centre in the upper part of the picture and place round things
 * about it by angle and by a share of the subject's width u. Shapes go down from the ground
 * upwards, with shadows before the things that cast them. Random details come from the painter's
 * seeded row, so the same seed repeats them.
 */
import { mix } from '../color.ts';
import { createNoise } from '../noise.ts';
import { round, type Scene } from '../painter.ts';
import { figure, turn } from './parts.ts';

/** A record that plays a rainbow of its decade. */
export const record: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const c = { x, y: h * 0.37 };
  p.rect(0, 0, w, h, light);
  const stripes = [deep, accent, mix(accent, light, 0.45), mid];
  for (const [index, color] of stripes.entries()) {
    // The four bands lie evenly around the centre, from 0.17u above it to 0.17u below. Each is
    // 0.001u taller than its step, so no thin line shows between two colours.
    p.rect(0, c.y + (index - 2) * u * 0.085, w, u * 0.086, color);
  }
  p.circle(c.x, c.y, u * 0.41, dark);
  for (let groove = 0; groove < 17; groove += 1) {
    // The 17 grooves run from 0.16u to 0.392u, between the label and the rim at 0.41u. Numbers 0,
    // 4, 8, 12 and 16 are lighter.
    p.circle(
      c.x,
      c.y,
      u * (0.16 + groove * 0.0145),
      'none',
      `stroke="${mix(dark, light, groove % 4 === 0 ? 0.3 : 0.13)}" stroke-width=".5"`,
    );
  }
  // Two wedges of shine, half a turn apart. Their inner ends at 0.14u vanish under the label,
  // which is drawn later and reaches 0.145u.
  for (const from of [-0.62, Math.PI - 0.62]) {
    p.path(
      `M${turn(from, u * 0.4, c.x, c.y)}A${u * 0.4} ${u * 0.4} 0 0 1 ${turn(from + 0.42, u * 0.4, c.x, c.y)}L${turn(from + 0.42, u * 0.14, c.x, c.y)}L${turn(from, u * 0.14, c.x, c.y)}Z`,
      light,
      'opacity=".16"',
    );
  }
  // The largest circle comes first, as each later one covers its middle: 0.145u, 0.113u, 0.081u
  // and 0.049u.
  for (const [index, color] of [accent, mix(accent, light, 0.45), mid, deep].entries())
    p.circle(c.x, c.y, u * (0.145 - index * 0.032), color);
  p.circle(c.x, c.y, u * 0.012, light);
};

/** A table from above, laid for people who haven't met. */
export const table: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const c = { x, y: h * 0.37 };
  p.rect(0, 0, w, h, accent);
  const tile = u * 0.125;
  // One pattern tile holds two by two squares and paints only the two on a diagonal; the accent
  // colour beneath shows through the others. Starting at x lines the checks up with the table's
  // middle.
  const cloth = p.define(
    'pattern',
    `patternUnits="userSpaceOnUse" x="${x}" width="${tile * 2}" height="${tile * 2}"`,
    `<path d="M0 0H${tile}V${tile * 2}H${tile * 2}V${tile}H0Z" fill="${mix(accent, dark, 0.1)}"/>`,
  );
  p.rect(0, 0, w, h, cloth);
  p.circle(c.x + 6, c.y + 9, u * 0.39, dark, 'opacity=".3"');
  p.circle(c.x, c.y, u * 0.39, light);
  p.circle(c.x, c.y, u * 0.37, 'none', `stroke="${mid}" stroke-width="1"`);
  const seats = 8;
  const dishes = [deep, '#d8573c', mid, '#e9b44c', deep, '#7a9e5f', '#c8433f', '#e9b44c'];
  for (let seat = 0; seat < seats; seat += 1) {
    const angle = (seat / seats) * Math.PI * 2 + 0.2;
    const px = c.x + Math.cos(angle) * u * 0.275;
    const py = c.y + Math.sin(angle) * u * 0.275;
    // Moves the chair out to 0.47u and turns it so that its short side points to the middle. SVG
    // counts the turn in degrees, while cos and sin take radians.
    const chair = `translate(${round(c.x + Math.cos(angle) * u * 0.47)} ${round(c.y + Math.sin(angle) * u * 0.47)}) rotate(${round((angle * 180) / Math.PI)})`;
    p.add(
      `<rect transform="${chair}" x="${round(-u * 0.05)}" y="${round(-u * 0.065)}" width="${round(u * 0.1)}" height="${round(u * 0.13)}" rx="${round(u * 0.03)}" fill="${seat === 5 ? '#ffffff' : deep}"/>`,
    );
    p.circle(px + 1.2, py + 1.6, u * 0.066, dark, 'opacity=".2"');
    p.circle(px, py, u * 0.066, '#ffffff');
    // Seat 5 stands apart: its chair is white, and a white dish on a white plate looks empty.
    p.circle(px, py, u * 0.045, seat === 5 ? '#ffffff' : (dishes[seat] ?? mid));
    p.circle(px - u * 0.012, py - u * 0.012, u * 0.013, '#ffffff', 'opacity=".45"');
  }
  p.circle(c.x, c.y, u * 0.1, deep);
  for (let leaf = 0; leaf < 26; leaf += 1) {
    const angle = p.between(0, Math.PI * 2);
    // Choosing the distance evenly crowds the leaves towards the middle, where the circles are
    // smaller.
    const reach = p.between(0, u * 0.085);
    p.circle(
      c.x + Math.cos(angle) * reach,
      c.y + Math.sin(angle) * reach,
      u * p.between(0.012, 0.028),
      p.random() > 0.75 ? '#ffffff' : mix('#4f7d4a', '#9fc27a', p.random()),
    );
  }
};

/** A pan, an egg and a hot plate, from above. */
export const pan: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const c = { x: x - u * 0.04, y: h * 0.56 };
  p.rect(0, 0, w, h, accent);
  p.circle(c.x, c.y, u * 0.78, mix(accent, light, 0.24));
  p.circle(c.x, c.y, u * 0.6, mix(accent, light, 0.42));
  // Opens a group around the pan's centre that must be closed after the handle, or the pan and egg
  // would turn too. The handle is drawn lying to the right and points up and to the right after
  // the turn.
  p.add(`<g transform="rotate(-42 ${round(c.x)} ${round(c.y)})">`);
  p.rect(
    c.x + u * 0.34,
    c.y - u * 0.045 + 7,
    u * 0.62,
    u * 0.09,
    dark,
    `opacity=".25" rx="${round(u * 0.04)}"`,
  );
  p.rect(c.x + u * 0.3, c.y - u * 0.045, u * 0.62, u * 0.09, deep, `rx="${round(u * 0.04)}"`);
  p.add('</g>');
  p.circle(c.x + 7, c.y + 10, u * 0.4, dark, 'opacity=".28"');
  // Covers the handle's inner end, which starts at 0.3u, inside the pan's radius of 0.4u.
  p.circle(c.x, c.y, u * 0.4, deep);
  p.circle(c.x, c.y, u * 0.355, p.ball([c.x - u * 0.1, c.y - u * 0.12], u * 0.5, mix(dark, mid, 0.5), dark));
  const noise = createNoise(p.random);
  const white = Array.from({ length: 60 }, (_, index) => {
    const angle = (index / 60) * Math.PI * 2;
    // Reading the noise by cosine and sine brings it back to its start after a full turn, so the
    // outline closes without a jump. The reach stays between 0.18u and 0.35u.
    const reach =
      u * (0.18 + noise(3 + Math.cos(angle) * 1.2, 2) * 0.1 + noise(30 + Math.sin(angle) * 1.3, 2) * 0.07);
    return turn(angle, reach, c.x - u * 0.02, c.y);
  });
  p.path(`M${white.join('L')}Z`, '#fffaf0', `stroke="#f3d9a8" stroke-width="2" stroke-linejoin="round"`);
  p.circle(
    c.x + u * 0.02,
    c.y - u * 0.01,
    u * 0.1,
    p.ball([c.x - u * 0.01, c.y - u * 0.05], u * 0.15, '#ffd34d', '#f59a1b'),
  );
  p.add(
    `<ellipse cx="${round(c.x - u * 0.015)}" cy="${round(c.y - u * 0.05)}" rx="${round(u * 0.03)}" ry="${round(u * 0.016)}" fill="#fff" opacity=".8" transform="rotate(-30 ${round(c.x)} ${round(c.y)})"/>`,
  );
};

/** How to dance it, in theory. */
export const steps: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, w, h, accent);
  p.circle(x, h * 0.36, u * 0.46, mix(accent, light, 0.2));
  // The turn is handed over with a leading space, because the painter puts it inside the transform
  // attribute, straight after the scale.
  const foot = (fx: number, fy: number, angle: number, color: string) =>
    p.at(
      fx,
      fy,
      u * 0.0024,
      () => {
        p.path('M-4-52C14-56 24-38 22-16 21-4 17 4 12 12L-12 10C-18-6-24-46-4-52Z', color);
        p.path('M-10 20 11 22C14 32 12 48 2 50-8 50-14 34-10 20Z', color);
      },
      ` rotate(${angle})`,
    );
  // Places in shares of u from the centre, then the turn in degrees and the colour. Their order is
  // the order of the dance.
  const marks = [
    [-0.26, 0.19, -24, dark],
    [-0.04, 0.13, 8, dark],
    [0.21, 0.02, 62, dark],
    [0.14, -0.24, 130, light],
    [-0.12, -0.14, 200, light],
    [-0.31, -0.1, 170, light],
  ] as const;
  let previous: string | undefined;
  // The dotted arcs get their own pass, so that the feet drawn afterwards lie on top. The first
  // mark has nothing before it, so six feet give five arcs.
  for (const [dx, dy] of marks) {
    const at = `${round(x + dx * u)} ${round(h * 0.36 + dy * u)}`;
    if (previous)
      p.line(
        `M${previous}Q${round(x + dx * u * 0.2)} ${round(h * 0.36 + dy * u * 0.4)} ${at}`,
        deep,
        1.6,
        'stroke-dasharray="1 5" stroke-linecap="round"',
      );
    previous = at;
  }
  for (const [dx, dy, angle, color] of marks) foot(x + dx * u, h * 0.36 + dy * u, angle, color);
  p.line(
    `M${round(x + u * 0.3)} ${round(h * 0.36 + u * 0.2)}q${round(u * 0.1)} ${round(-u * 0.12)} ${round(u * 0.02)} ${round(-u * 0.24)}l-6 4m6-4 3 7`,
    mid,
    2.2,
    'stroke-linecap="round" stroke-linejoin="round"',
  );
};

/** The pitch from above, long after the others went home. */
export const pitch: Scene = (p, { dark, mid, light, accent, deep }) => {
  const { w, h, x, u } = p;
  const stripe = u * 0.17;
  // Starting at -1 puts one stripe above the picture. The extra 0.5 lets stripes overlap, so no
  // gap shows between them.
  for (let row = -1; row < h / stripe + 1; row += 1)
    p.rect(0, row * stripe, w, stripe + 0.5, row % 2 ? mid : mix(mid, deep, 0.35));
  const c = { x, y: h * 0.37 };
  const chalk = `stroke="${light}" stroke-width="${round(u * 0.013)}"`;
  p.circle(c.x, c.y, u * 0.34, 'none', chalk);
  p.line(`M0 ${round(c.y)}H${w}`, light, u * 0.013);
  const player = { x: c.x - u * 0.02, y: c.y - u * 0.03 };
  // The shadow is a standing figure, stretched and turned to lie on the grass. The player's
  // shoulders and head follow, so they cover its start.
  p.add(
    `<g opacity=".6" transform="translate(${round(player.x)} ${round(player.y)}) rotate(128) scale(1 1.25)">`,
  );
  figure(p, 0, 0, u * 0.42, dark);
  p.add('</g>');
  p.add(
    `<g transform="translate(${round(player.x)} ${round(player.y)}) rotate(28)"><ellipse rx="${round(u * 0.062)}" ry="${round(u * 0.032)}" fill="${accent}"/></g>`,
  );
  p.circle(player.x, player.y, u * 0.024, dark);
  p.circle(c.x - u * 0.13, c.y + u * 0.13, u * 0.032, '#ffffff');
  p.circle(c.x - u * 0.13, c.y + u * 0.13, u * 0.013, dark);
  // Laid over everything at the end: a faint light near the centre that turns to darkness towards
  // the edges. Using the longer side keeps the fade wide enough on both shapes of picture.
  p.rect(0, 0, w, h, p.ball([x, h * 0.3], Math.max(w, h) * 0.78, [light, 0.14], [dark, 0.1], [dark, 0.72]));
};
