/*
 * Draws six pictures, each by a function that takes a painter and a five-colour palette, adds
 * shapes to the painter and returns nothing. Call order is the only layering: backdrop first, then
 * the motif, then glows, dust or shading on top, so moving a call changes what hides what.
 * Positions and sizes come from the painter's own measures, while detailed motifs such as the bee,
 * pigeon, moth and flower are written in small fixed coordinates around a point of their own.
 * Groups opened by hand through p.add stay open until the matching closing tag is added, so both
 * calls must stay paired.
 */
import { mix } from '../color.ts';
import { type Painter, round, type Scene } from '../painter.ts';
import { turn } from './parts.ts';

/** Cells of honey, some of them still open. */
export const honeycomb: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, w, h, dark);
  // Corner distance of the full hexagon. Pointed-top hexagons tile when columns lie size * √3
  // apart and rows size * 1.5 apart, which is where dx and the row step come from.
  const size = u * 0.105;
  const dx = size * Math.sqrt(3);
  for (let row = -1; row < h / (size * 1.5) + 1; row += 1) {
    // Starts one column before the left edge and ends past the right one, so half-shifted rows
    // leave no bare strip at the sides.
    for (let column = Math.floor(-x / dx) - 1; column < (w - x) / dx + 1; column += 1) {
      // Odd rows move half a column to interlock. Row -1 counts as odd as well, because -1 % 2 is
      // -1 and therefore truthy.
      const cx = x + (column + (row % 2 ? 0.5 : 0)) * dx;
      const cy = row * size * 1.5;
      const far = Math.hypot(cx - x, cy - h * 0.3) / (u * 0.95);
      // Brightness is 1 at the point 0.3 h down and falls with distance. The random part of up to
      // 0.18 either way makes neighbouring cells differ, and the floor of 0 keeps the mix below
      // from going negative.
      const glow = Math.max(0, 1 - far + p.between(-0.18, 0.18));
      // The extra 1/12 turn puts the first corner at 30 degrees, so a corner points straight up.
      // Drawing at 0.9 of the size leaves the dark backdrop visible as walls between cells.
      const cell = Array.from({ length: 6 }, (_, index) =>
        turn((index / 6 + 1 / 12) * Math.PI * 2, size * 0.9, cx, cy),
      );
      // Both ramps meet in accent at 0.6, so there is no jump in colour. A glow of 0.3 is halfway
      // from deep to accent, and a glow of 1 is 0.4 * 1.9 = 0.76 of the way from accent to light.
      const color = glow > 0.6 ? mix(accent, light, (glow - 0.6) * 1.9) : mix(deep, accent, glow / 0.6);
      p.path(
        `M${cell.join('L')}Z`,
        color,
        `stroke="${mix(color, light, 0.25)}" stroke-width="1" stroke-linejoin="round"`,
      );
      // Corners 3, 4 and 5 lie at 210, 270 and 330 degrees. As y grows downwards these are the
      // upper left, top and upper right, so together with the centre they lighten the top of the
      // cell.
      p.path(`M${cell[3]}L${cell[4]}L${cell[5]}L${round(cx)} ${round(cy)}Z`, '#ffffff', 'opacity=".1"');
    }
  }
  const bee = (bx: number, by: number, scale: number, angle: number) =>
    p.at(
      bx,
      by,
      scale,
      () => {
        p.add(
          `<ellipse cx="-15" cy="-9" rx="19" ry="8.5" transform="rotate(28 -15 -9)" fill="#fff" opacity=".75"/><ellipse cx="15" cy="-9" rx="19" ry="8.5" transform="rotate(-28 15 -9)" fill="#fff" opacity=".75"/>`,
        );
        p.add(`<ellipse cy="8" rx="10.5" ry="18" fill="${dark}"/>`);
        p.path('M-10 3H10V8H-10ZM-10.4 13H10.4V18H-10.4Z', accent);
        p.circle(0, -11, 8, dark);
        p.line('M-3-18-8-26M3-18 8-26', dark, 1.6, 'stroke-linecap="round"');
      },
      ` rotate(${angle})`,
    );
  bee(x, h * 0.33, u * 0.0082, 24);
  bee(x + u * 0.34, h * 0.13, u * 0.0038, -50);
  // Comes after the bees because it darkens everything already drawn in the lower 40 percent, from
  // no cover at 0.6 h to 0.95 at the bottom.
  p.rect(0, h * 0.6, w, h * 0.4, p.fade([0, h * 0.6], [0, h], [dark, 0], [mix(dark, mid, 0.1), 0.95]));
};

/** A stamp that has been on its way for fifty years. */
export const stamp: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, w, h, light);
  const edge = u * 0.07;
  const slant = u * 0.09;
  const stripes = (bx: number, by: number, bw: number, bh: number) => {
    const clip = p.define('clipPath', '', `<rect x="${bx}" y="${by}" width="${bw}" height="${bh}"/>`);
    p.add(`<g clip-path="${clip}">`);
    // Each stripe leans left by the full band height on its way down. The loop therefore runs bh
    // past the right end, or the lower right corner would stay bare, and the clip cuts off the
    // overhang on both sides.
    for (let at = bx - bh - slant, index = 0; at < bx + bw + bh; at += slant, index += 1) {
      // The cycle is accent, light, deep, light, so a light gap parts every two coloured stripes.
      // index % 4 stays within 0 to 3, so the fallback is never used.
      const color = [accent, light, deep, light][index % 4] ?? light;
      p.path(`M${round(at)} ${by}h${round(slant)}l${round(-bh)} ${bh}h${round(-slant)}Z`, color);
    }
    p.add('</g>');
  };
  stripes(0, 0, w, edge);
  stripes(0, h - edge, w, edge);
  const sw = u * 0.56;
  const sh = u * 0.68;
  // Everything up to the closing tag is tilted by 7 degrees around the middle of the stamp. The
  // coordinates in between can thus be worked out as if the stamp stood upright.
  p.add(`<g transform="rotate(-7 ${round(x)} ${round(h * 0.38)})">`);
  const left = x - sw / 2;
  const top = h * 0.38 - sh / 2;
  p.rect(left + 4, top + 6, sw, sh, dark, 'opacity=".22"');
  p.rect(left, top, sw, sh, '#ffffff');
  const holes: string[] = [];
  // Holes are discs in the colour of the backdrop, centred on the edge of the white paper, so half
  // of each bites into it. If the backdrop colour changes, the colour of these discs has to
  // follow.
  const hole = u * 0.018;
  for (let at = 0; at <= 11; at += 1)
    holes.push(`${left + (at / 11) * sw} ${top}`, `${left + (at / 11) * sw} ${top + sh}`);
  // Runs from 1 to 12 because the loop above already placed the four corners. Dividing the width
  // by 11 and the height by 13 gives almost equal spacing: 0.56 / 11 is about 0.051 u and 0.68 /
  // 13 about 0.052 u.
  for (let at = 1; at < 13; at += 1)
    holes.push(`${left} ${top + (at / 13) * sh}`, `${left + sw} ${top + (at / 13) * sh}`);
  for (const place of holes) {
    const [hx = 0, hy = 0] = place.split(' ').map(Number);
    p.circle(hx, hy, hole, light);
  }
  p.rect(
    left + sw * 0.1,
    top + sh * 0.09,
    sw * 0.8,
    sh * 0.82,
    p.fade([0, top], [0, top + sh], mid, mix(mid, light, 0.5)),
  );
  const bx = left + sw * 0.5;
  const by = top + sh * 0.56;
  // A pigeon with a letter.
  p.at(bx, by, u * 0.0034, () => {
    p.path(
      'M-52 6C-34 4-26-4-18-16-34-34-38-54-36-72-14-66 8-50 16-28 22-40 34-46 44-40 50-37 53-32 60-29L47-24C46-4 32 14 8 18-10 21-24 16-30 12Z',
      '#ffffff',
    );
    p.path('M-36-72C-14-66 8-50 16-28 10-20 0-14-10-12-22-18-38-44-36-72Z', deep);
    p.circle(43, -31, 2.4, dark);
    p.path('M54-26H88V-4H54Z', accent);
    p.line('M54-26 71-13 88-26', '#ffffff', 2);
  });
  p.add('</g>');
  // The postmark is drawn after the tilted group is closed, so it stays level and lies over both
  // the stamp and the paper around it.
  const mark = { x: x + u * 0.25, y: h * 0.38 + u * 0.27 };
  for (const radius of [0.15, 0.115])
    p.circle(mark.x, mark.y, u * radius, 'none', `stroke="${dark}" stroke-width="1.5" opacity=".7"`);
  for (let wave = 0; wave < 4; wave += 1) {
    // The four lines sit at -0.06, -0.02, 0.02 and 0.06 u, evenly around the middle of the mark.
    // Each starts 0.62 u to the left and is 4 * 0.12 = 0.48 u long, so it ends 0.14 u from the
    // centre, just inside the outer ring of 0.15 u.
    const wy = mark.y - u * 0.06 + wave * u * 0.04;
    p.line(
      `M${round(mark.x - u * 0.62)} ${round(wy)}q${round(u * 0.06)} ${round(-u * 0.03)} ${round(u * 0.12)} 0t${round(u * 0.12)} 0t${round(u * 0.12)} 0t${round(u * 0.12)} 0`,
      dark,
      1.4,
      'opacity=".6"',
    );
  }
};

/** A moth with an open lamp for a heart. */
export const moth: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { h, x, u } = p;
  p.sky(dark, deep, dark);
  const c = { x, y: h * 0.38 };
  p.glow(c.x, c.y, u * 0.75, accent, 0.6);
  // Only a right wing is described. A side of -1 flips the whole group, spots and highlights
  // included, so both halves remain exact mirror images.
  const wing = (side: number) =>
    p.at(c.x, c.y, u * 0.0046, () => {
      p.add(`<g transform="scale(${side} 1)">`);
      const upper = 'M3-14C18-52 62-78 98-70 100-40 84-8 52 2 34 7 14 4 3-2Z';
      const lower = 'M3 0C22 6 50 8 62 18 66 44 44 70 26 72 12 60 4 30 3 10Z';
      // The lower wing goes first so that the upper one overlaps it where they meet.
      p.path(lower, p.ball([0, 0], 84, mix(mid, light, 0.25), mix(mid, deep, 0.4), dark));
      p.path(upper, p.ball([0, -8], 118, mix(light, accent, 0.35), mid, deep));
      p.line(
        'M4-10 88-62M4-8 92-46M4-6 86-26M4-4 66-8M4 4 54 24M4 8 42 56M4 12 26 66',
        dark,
        0.9,
        'opacity=".45"',
      );
      p.path('M62-62C72-62 78-54 76-46 72-36 58-38 54-46 52-54 56-62 62-62Z', dark);
      p.circle(65, -49, 6.4, accent);
      p.circle(63, -51, 2.4, '#ffffff');
      p.circle(40, 34, 7, dark);
      p.circle(40, 34, 3.6, light);
      p.path('M98-70C90-64 82-62 74-64M100-56C94-50 88-50 82-50', dark, 'opacity=".5"');
      p.line('M2-22C8-34 18-44 28-46', light, 1.6, 'stroke-linecap="round"');
      // Seven short strokes climb outwards from 5, -28 to 25.4, -44.8.
      for (let hair = 0; hair < 7; hair += 1)
        p.line(`M${5 + hair * 3.4} ${-28 - hair * 2.8}l5-1.5`, light, 1);
      p.add('</g>');
    });
  wing(1);
  wing(-1);
  // The body follows both wings and covers the seam between them.
  p.at(c.x, c.y, u * 0.0046, () => {
    p.path('M0-26C7-24 9-16 8-6 8 12 5 40 0 52-5 40-8 12-8-6-9-16-7-24 0-26Z', dark);
    p.path('M0-12C4-6 6-2 6 4 6 10 3 14 0 14S-6 10-6 4C-6-2-4-6 0-12Z', light);
  });
  p.glow(c.x, c.y + 1, u * 0.16, light, 1);
  for (let dust = 0; dust < 60; dust += 1) {
    // The power of 1.5 pulls values towards 0, so dust is densest just below the moth and thins
    // out further down: a draw of 0.25 becomes 0.125.
    const y = c.y + u * 0.25 + p.random() ** 1.5 * h * 0.5;
    p.circle(
      c.x + p.between(-0.5, 0.5) * u * 0.8,
      y,
      p.between(0.3, 1.1),
      light,
      `opacity="${round(p.between(0.15, 0.7))}"`,
    );
  }
};

/**
 * The outline has its base at 0, 0 and its tip at -100, which is why length is divided by 100. An
 * angle of 0 leaves the tip pointing up and the leaf turns about its base. The vein reaches 8
 * units below the base as a stalk.
 */
function leaf(p: Painter, x: number, y: number, length: number, angle: number, fill: string, vein: string) {
  p.at(
    x,
    y,
    length / 100,
    () => {
      p.path('M0 0C-30-22-34-66 0-100 34-66 30-22 0 0Z', fill);
      p.line('M0 8V-92M0-20-17-38M0-20 17-38M0-42-18-60M0-42 18-60M0-63-12-77M0-63 12-77', vein, 1.7);
    },
    ` rotate(${round(angle)})`,
  );
}

/** An orchid that grows where the lamp light gets through. */
export const orchid: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, w, h, p.ball([x, h * 0.36], Math.max(w, h) * 0.7, mix(mid, light, 0.3), deep, dark));
  p.glow(x, h * 0.36, u * 0.5, light, 0.55);
  const around = (count: number, reach: number, size: number, from: string, to: string) => {
    for (let index = 0; index < count; index += 1) {
      const angle = (index / count) * Math.PI * 2 + p.between(-0.12, 0.12);
      // The larger of the two reaches wins, so on a wide picture the ring stretches towards the
      // sides instead of closing in on the flower.
      const px = x + Math.cos(angle) * Math.max(u * reach, w * 0.36 * reach * 1.6);
      // The vertical reach is the same for both rings: 0.56 h around 0.4 h, so the uppermost
      // leaves start above the picture.
      const py = h * 0.4 + Math.sin(angle) * h * 0.56;
      // Subtracting 90 degrees turns each leaf inwards. At angle 0 the base is on the right and a
      // leaf turned by -90 points left, to the middle. The random 28 degrees either way keep the
      // ring from looking combed.
      leaf(
        p,
        px,
        py,
        u * size * p.between(0.8, 1.2),
        (angle * 180) / Math.PI - 90 + p.between(-28, 28),
        mix(from, to, p.random()),
        mix(from, light, 0.25),
      );
    }
  };
  around(24, 0.55, 0.5, deep, mid);
  // The second ring is darker and set wider, and it overlaps the first like a frame.
  around(22, 0.64, 0.46, dark, deep);
  p.line(
    `M${round(x)} ${round(h * 0.4)}Q${round(x + u * 0.06)} ${round(h * 0.56)} ${round(x - u * 0.02)} ${round(h * 0.72)}`,
    mix(mid, light, 0.3),
    2.4,
  );
  p.at(x, h * 0.36, u * 0.0034, () => {
    const petal = (angle: number, d: string, color: string) => {
      p.add(`<g transform="rotate(${angle})">`);
      p.path(d, color);
      p.add('</g>');
    };
    // One gradient centred on the point where the petals turn serves all five, so each is tinted
    // with accent at its root.
    const white = p.ball([0, 0], 74, accent, mix(accent, '#ffffff', 0.72), '#ffffff');
    for (const angle of [0, 128, 232]) petal(angle, 'M0 4C-20-14-20-52 0-72 20-52 20-14 0 4Z', white);
    // The two broad petals come after the three narrow ones and cover their roots. 74 and 286
    // mirror each other about the upright, as do 128 and 232.
    for (const angle of [74, 286])
      petal(angle, 'M0 6C-38-10-46-50-8-72 4-76 34-66 38-44 40-22 20-2 0 6Z', white);
    p.path('M0-6C14-4 22 8 18 22 14 34 6 36 0 46-6 36-14 34-18 22-22 8-14-4 0-6Z', accent);
    p.path('M0 0C7 2 9 9 7 16L0 24-7 16C-9 9-7 2 0 0Z', '#ffd25e');
  });
};

/** One word too often, until it is only a pattern. */
export const echo: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, w, h, accent);
  const c = { x, y: h * 0.36 };
  const colors = [dark, accent, light, deep, mid, accent, dark, light, accent];
  for (const [index, color] of colors.entries()) {
    // Nine mouths shrink from 0.0098 to 0.00164 u, each over the one before. The list can hold ten
    // colours at most, since an eleventh would get a negative size.
    const size = u * (0.0098 - index * 0.00102);
    p.at(c.x, c.y + index * u * 0.014, size, () => {
      // Lips, wide open.
      p.path(
        'M-56 0C-40-24-22-40-10-36-5-34-3-31 0-31S5-34 10-36C22-40 40-24 56 0 42 28 22 42 0 42S-42 28-56 0Z',
        color,
      );
    });
  }
};

/** A machine's eye, made of all it has counted. */
export const dots: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, w, h, dark);
  const c = { x, y: h * 0.37 };
  const step = u * 0.034;
  for (let row = 0; row < h / step; row += 1) {
    for (let column = Math.floor(-x / step); column < (w - x) / step; column += 1) {
      // Odd rows shift by half a step, so the dots sit in a staggered grid.
      const dx = (column + (row % 2) / 2) * step;
      const dy = row * step - c.y;
      // Half the height of the eye opening at this column, a parabola that is 0.25 u in the middle
      // and 0 in the corners. Halfway to a corner it is still 0.1875 u.
      const lid = u * 0.25 * (1 - (dx / (u * 0.47)) ** 2);
      const inside = Math.abs(dx) < u * 0.47 && Math.abs(dy) < lid;
      const distance = Math.hypot(dx, dy) / u;
      // Size is the dot's radius as a share of the grid step. Outside the eye dots shrink with
      // distance but never below 0.05, so the backdrop keeps its grain.
      let size = inside ? 0.42 : Math.max(0.05, 0.17 - distance * 0.08);
      let color = inside ? light : deep;
      if (inside && distance < 0.21) {
        // The squared sine peaks 18 times around the circle and gives the iris its spokes. Sizes
        // run from 0.28 to 0.48, below the 0.5 at which neighbours in a row would touch.
        size = 0.28 + 0.2 * Math.sin(Math.atan2(dy, dx) * 9) ** 2;
        color = mid;
      }
      // Must follow the iris step, because it overrides only the size there and keeps the iris
      // colour.
      if (inside && distance < 0.1) size = 0.08;
      p.circle(x + dx, c.y + dy, size * step, color);
    }
  }
  p.glow(c.x, c.y, u * 0.26, accent, 0.75);
  p.circle(c.x, c.y, u * 0.042, accent);
};
