/*
 * Draws the pictures as scenes that take a painter and a palette and return nothing. Each scene
 * works from the frame it is given: `w` and `h` place things against the edges, while `x` and `u`
 * give the subject's middle and its unit of size, so one scene suits tall and wide pictures. What
 * is painted later covers what came before, so the order of calls runs from the background to the
 * front. Placement that varies comes from the painter's own `random` and `between`.
 */
import { mix } from '../posters/color.ts';
import type { Painter, Scene } from '../posters/painter.ts';
import { cloud, figure, forest } from '../posters/scenes/parts.ts';

/** What members photograph: people before a screen, and what goes with it. */

const ink = '#14161d';

/** Heads and backs of chairs, larger from row to row. */
function audience(p: Painter, top: number, rows: number, colors: [string, string]) {
  for (let row = 0; row < rows; row += 1) {
    // Runs from 0 at the back to 1 in front; the `Math.max` avoids dividing by zero when there is
    // a single row. Four rows get chairs of 0.1, 0.14, 0.18 and 0.22 of `u`.
    const share = row / Math.max(1, rows - 1);
    const size = p.u * (0.1 + share * 0.12);
    const y = top + (p.h - top) * (share * 0.82 + 0.1);
    const tone = mix(colors[0], colors[1], share);
    // Odd rows start 0.7 of a chair further right, half of the 1.4 step, so their heads show
    // between the chairs in front. Starting one chair outside the frame fills the left edge.
    for (let x = (row % 2) * size * 0.7 - size; x < p.w + size; x += size * 1.4) {
      const isTaken = p.random() > 0.3;
      if (isTaken) p.circle(x + size * 0.5, y - size * p.between(0.18, 0.3), size * 0.3, mix(tone, ink, 0.5));
      // Drawn after the head, to hide its lower edge, and down to the bottom of the picture, where
      // the next row covers it.
      p.rect(x, y, size, p.h - y, tone, `rx="${Math.round(size * 0.3)}"`);
    }
  }
}

export const cinema: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(dark, deep);
  const screen = { x: x - u * 0.62, y: h * 0.12, w: u * 1.24, h: u * 0.56 };
  p.glow(x, screen.y + screen.h / 2, u * 1.15, light, 0.5);
  p.rect(
    screen.x,
    screen.y,
    screen.w,
    screen.h,
    p.fade([0, screen.y], [0, screen.y + screen.h], mid, light, accent),
  );
  const sun = screen.y + screen.h * 0.62;
  p.circle(x + u * 0.18, sun, u * 0.11, '#ffffff', 'opacity=".85"');
  // The ridge passes almost through the sun's centre, at `sun` + 0.004 `u` there, so painting it
  // second leaves about the upper half of the disc.
  p.path(
    `M${screen.x} ${screen.y + screen.h}V${sun}L${x - u * 0.3} ${sun - u * 0.1}L${x - u * 0.05} ${sun + u * 0.05}L${x + u * 0.3} ${sun - u * 0.02}L${screen.x + screen.w} ${sun + u * 0.06}V${screen.y + screen.h}Z`,
    deep,
  );
  figure(p, x - u * 0.1, screen.y + screen.h, u * 0.2, ink);
  p.rect(0, 0, w * 0.045, h, accent, 'opacity=".5"');
  p.rect(w * 0.955, 0, w * 0.045, h, accent, 'opacity=".5"');
  audience(p, screen.y + screen.h + u * 0.06, 4, [mix(accent, dark, 0.72), mix(accent, dark, 0.45)]);
};

export const popcorn: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(mid, deep);
  p.circle(x, h * 0.5, u * 0.62, mix(mid, light, 0.35));
  p.rect(0, h * 0.84, w, h * 0.16, dark);
  const top = h * 0.42;
  const low = h * 0.9;
  const kernels = (count: number, draw: (index: number) => [number, number]) => {
    for (let index = 0; index < count; index += 1) {
      const [kx, ky] = draw(index);
      const size = u * p.between(0.045, 0.062);
      p.circle(kx, ky, size, '#fff3cf');
      p.circle(kx + size * 0.8, ky - size * 0.4, size * 0.8, '#ffe6a3');
      p.circle(kx - size * 0.5, ky - size * 0.7, size * 0.75, '#fffaf0');
      p.circle(kx + size * 0.2, ky + size * 0.1, size * 0.24, '#e0a63a');
    }
  };
  kernels(46, (index) => {
    const across = p.between(-1, 1);
    // The heap is a parabola, highest in the middle and flat at the sides. Later kernels sit
    // lower: in the middle the first is 0.18 `u` above the rim and the last, with a factor of 1 -
    // 45 / 60, 0.03 `u`. They therefore overlap the earlier ones from the front.
    return [x + across * u * 0.3, top - (1 - across * across) * u * 0.2 * (1 - index / 60) + u * 0.02];
  });
  // An odd number, so that both outer stripes have the accent colour.
  const stripes = 7;
  for (let stripe = 0; stripe < stripes; stripe += 1) {
    // Maps a share of the width to an x for a given half width. Using the same shares at 0.36 `u`
    // above and 0.26 `u` below makes the stripes narrow with the bucket.
    const at = (share: number, half: number) => x - half + share * half * 2;
    const [from, to] = [stripe / stripes, (stripe + 1) / stripes];
    p.path(
      `M${at(from, u * 0.36)} ${top}L${at(to, u * 0.36)} ${top}L${at(to, u * 0.26)} ${low}L${at(from, u * 0.26)} ${low}Z`,
      stripe % 2 ? '#fff6e6' : accent,
    );
  }
  p.path(`M${x} ${top}L${x + u * 0.36} ${top}L${x + u * 0.26} ${low}L${x} ${low}Z`, ink, 'opacity=".09"');
  // Loose kernels alternate left and right, each further out: 0.42 `u` to the left, 0.46 to the
  // right, 0.5 to the left. All start beyond the bucket's half width of 0.36.
  kernels(5, (index) => [
    x + (index % 2 ? 1 : -1) * u * (0.42 + index * 0.04),
    h * (0.88 + (index % 3) * 0.03),
  ]);
};

export const sofa: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const floor = h * 0.78;
  p.rect(0, 0, w, floor, p.fade([0, 0], [w, 0], deep, mix(deep, mid, 0.5)));
  p.rect(0, floor, w, h - floor, mix(dark, accent, 0.12));
  const lamp = { x: x + u * 0.72, y: h * 0.3 };
  p.glow(lamp.x, lamp.y, u * 0.75, '#ffd58a', 0.75);
  p.line(`M${lamp.x} ${lamp.y}V${floor + u * 0.04}`, ink, u * 0.018);
  p.path(
    `M${lamp.x - u * 0.09} ${lamp.y - u * 0.08}h${u * 0.18}l${u * 0.06} ${u * 0.18}h${-u * 0.3}Z`,
    '#ffe7b5',
  );
  for (const [left, scale, tone] of [
    [-0.62, 0.2, mid],
    [-0.34, 0.26, accent],
    [0, 0.2, light],
  ] as const) {
    p.rect(x + left * u, h * 0.12, u * scale, u * scale * 1.3, ink);
    // Two units smaller on each side, which leaves the dark rectangle beneath as a frame.
    p.rect(x + left * u + 2, h * 0.12 + 2, u * scale - 4, u * scale * 1.3 - 4, tone);
    p.circle(x + left * u + (u * scale) / 2, h * 0.12 + u * scale * 0.6, u * scale * 0.22, deep);
  }
  // Back, cushion and arms are all centred 0.06 `u` left of `x`; change one offset and its width
  // together. The right arm ends at 0.62, clear of the lamp's stand at 0.72.
  const seat = floor - u * 0.12;
  p.rect(x - u * 0.66, seat - u * 0.24, u * 1.2, u * 0.3, mix(accent, dark, 0.25), `rx="${u * 0.07}"`);
  p.rect(x - u * 0.6, seat - u * 0.03, u * 1.08, u * 0.16, accent, `rx="${u * 0.04}"`);
  for (const side of [-0.74, 0.46])
    p.rect(x + side * u, seat - u * 0.12, u * 0.16, u * 0.27, mix(accent, dark, 0.12), `rx="${u * 0.06}"`);
  // The cat has the best seat.
  p.at(x + u * 0.08, seat - u * 0.02, u * 0.0042, () => {
    p.path('M-34 0C-40-26-22-40-4-38 0-52 4-56 8-62L15-52H27L34-62C40-50 40-40 34-32 38-18 36-6 30 0Z', ink);
    p.line('M-32-2C-58 2-60-22-48-28', ink, 7, 'stroke-linecap="round"');
    p.circle(16, -42, 2, '#ffe7a0');
    p.circle(27, -42, 2, '#ffe7a0');
  });
  p.path(
    `M${x - u * 0.5} ${h}L${x - u * 0.34} ${floor + u * 0.07}H${x + u * 0.34}L${x + u * 0.5} ${h}Z`,
    mix(mid, light, 0.3),
    'opacity=".5"',
  );
};

export const tickets: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(mid, mix(mid, deep, 0.5));
  // Each line moves right by `h` as it climbs the full height. The first must therefore start at
  // -`h`, where it just meets the upper left corner; from 0 a triangle would stay bare.
  for (let line = -h; line < w; line += u * 0.13)
    p.line(`M${line} ${h}L${line + h} 0`, mix(mid, light, 0.35), u * 0.03, 'opacity=".35"');
  const ticket = (angle: number, y: number, fill: string, text: string, row: string) => {
    p.at(
      x,
      y,
      u / 200,
      () => {
        // The two arcs cut half-round notches into the short sides, from -10 to 10.
        const outline = 'M-82-38H82V-10A10 10 0 0 0 82 10V38H-82V10A10 10 0 0 0-82-10Z';
        p.path(outline, ink, 'opacity=".22" transform="translate(4 6)"');
        p.path(outline, fill);
        p.line('M40-36V36', ink, 1.6, 'stroke-dasharray="4 4" opacity=".5"');
        // `text` and `row` enter the markup unchanged, so they must already be valid SVG text.
        // `textLength` fits any wording into 98 units, from -66 to 32, short of the tear line at
        // 40.
        p.add(
          `<g fill="${dark}" font-family="system-ui, sans-serif" font-weight="700"><text x="-66" y="-2" font-size="17" textLength="98" lengthAdjust="spacingAndGlyphs">${text}</text><text x="-66" y="16" font-size="9" opacity=".7" textLength="98">LANTERNA, ADMIT ONE</text><text x="59" y="-8" font-size="8" text-anchor="middle" opacity=".7">SEAT</text><text x="59" y="14" font-size="18" text-anchor="middle">${row}</text></g>`,
        );
      },
      ` rotate(${angle})`,
    );
  };
  ticket(-11, h * 0.35, light, 'FRONT ROW', 'A7');
  ticket(7, h * 0.66, accent, 'LAST SHOW', 'A8');
};

export const projector: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(dark, deep);
  const lens = { x: x + u * 0.16, y: h * 0.56 };
  p.path(
    `M${lens.x} ${lens.y}L${w} ${lens.y - h * 0.42}V${lens.y + h * 0.22}Z`,
    p.fade([lens.x, 0], [w, 0], [light, 0.75], [light, 0.08]),
  );
  for (let dust = 0; dust < 50; dust += 1) {
    const share = p.between(0.08, 1);
    const at = lens.x + (w - lens.x) * share;
    // The spread grows with the distance from the lens, as the beam does. Halfway, dust lies from
    // 0.2 `h` above to 0.1 `h` below, just inside the beam's 0.21 and 0.11.
    p.circle(at, lens.y + p.between(-0.4, 0.2) * h * share, p.between(0.3, 0.9), '#ffffff', 'opacity=".6"');
  }
  const reel = (rx: number, ry: number, radius: number, tone: string) => {
    p.circle(rx, ry, radius, tone);
    p.circle(rx, ry, radius * 0.86, mix(tone, dark, 0.35));
    for (let hole = 0; hole < 5; hole += 1) {
      const angle = (hole / 5) * Math.PI * 2 + 0.3;
      p.circle(
        rx + Math.cos(angle) * radius * 0.52,
        ry + Math.sin(angle) * radius * 0.52,
        radius * 0.24,
        tone,
      );
    }
    p.circle(rx, ry, radius * 0.14, light);
  };
  // Painted before the body, whose top at -0.16 `u` hides the reel's lowest part, which ends at
  // -0.13.
  reel(x - u * 0.32, h * 0.56 - u * 0.36, u * 0.23, accent);
  reel(x + u * 0.1, h * 0.56 - u * 0.42, u * 0.19, mix(accent, mid, 0.4));
  p.rect(x - u * 0.42, h * 0.56 - u * 0.16, u * 0.54, u * 0.32, mid, `rx="${u * 0.03}"`);
  p.rect(x - u * 0.36, h * 0.56 - u * 0.1, u * 0.2, u * 0.2, mix(mid, dark, 0.35), `rx="${u * 0.02}"`);
  p.rect(x + u * 0.1, lens.y - u * 0.06, u * 0.1, u * 0.12, mix(mid, dark, 0.5));
  p.circle(x + u * 0.2, lens.y, u * 0.055, light);
  const table = h * 0.56 + u * 0.2;
  p.rect(x - u * 0.34, h * 0.56 + u * 0.16, u * 0.38, u * 0.05, mix(mid, dark, 0.6));
  // The table begins 0.01 `u` above the lower edge of the projector's foot and is painted over it,
  // so no gap can show.
  p.rect(0, table, w, h - table, mix(deep, accent, 0.16));
};

export const openAir: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(dark, deep, mid);
  p.stars(70, h * 0.45, '#ffffff');
  cloud(p, x - u * 0.5, h * 0.22, u * 0.3, mid, 0.5);
  const ground = h * 0.66;
  forest(p, () => ground, u * 0.36, mix(dark, deep, 0.4));
  p.glow(x, ground - u * 0.3, u * 0.8, light, 0.45);
  p.rect(x - u * 0.44, ground - u * 0.52, u * 0.88, u * 0.46, light);
  // The four slopes add up to 0.88 `u`, the screen's width, and rise by 0.04 in all. The last
  // upright is therefore 0.18 where the first was 0.14; keep these sums when changing a slope.
  p.path(
    `M${x - u * 0.44} ${ground - u * 0.06}v${-u * 0.14}l${u * 0.25} ${-u * 0.1} ${u * 0.2} ${u * 0.08} ${u * 0.24} ${-u * 0.12} ${u * 0.19} ${u * 0.1}v${u * 0.18}Z`,
    accent,
  );
  p.circle(x + u * 0.24, ground - u * 0.4, u * 0.05, mid);
  p.rect(0, ground, w, h - ground, p.fade([0, ground], [0, h], mix(deep, '#2f5a3a', 0.4), dark));
  // Follows the cable drawn below. A quadratic curve reaches half the depth of its control point,
  // so 0.28 `u` there matches a dip of 0.14 here, and the lanterns hang close to the line.
  const sag = (share: number) => h * 0.14 + Math.sin(share * Math.PI) * u * 0.14;
  p.line(`M0 ${h * 0.14}Q${w / 2} ${h * 0.14 + u * 0.28} ${w} ${h * 0.14}`, ink, 0.8);
  for (let lantern = 1; lantern < 9; lantern += 1) {
    const share = lantern / 9;
    p.glow(w * share, sag(share) + 5, u * 0.13, '#ffc861', 0.7);
    p.circle(w * share, sag(share) + 4, u * 0.024, '#ffe9b0');
  }
  for (let row = 0; row < 3; row += 1) {
    for (let place = 0; place < 9 - row; place += 1) {
      const size = u * (0.09 + row * 0.035);
      // Rows hold 9, 8 and 7 people, centred on `x`. The first runs from -4 to 4 steps and the
      // second from -3.5 to 3.5, so neighbouring rows are offset.
      const sx = x + (place - (8 - row) / 2) * size * 1.7 + p.between(-2, 2);
      const y = ground + u * (0.1 + row * 0.12);
      p.circle(sx, y - size * 0.42, size * 0.27, ink);
      p.path(
        `M${sx - size * 0.5} ${y + size * 0.45}C${sx - size * 0.5} ${y - size * 0.3} ${sx + size * 0.5} ${y - size * 0.3} ${sx + size * 0.5} ${y + size * 0.45}Z`,
        ink,
      );
    }
  }
};

export const storyboard: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(mix(accent, dark, 0.35), mix(accent, dark, 0.55));
  p.at(
    x,
    h * 0.5,
    u / 150,
    () => {
      p.rect(-66, -84, 138, 172, ink, 'opacity=".25"');
      p.rect(-70, -88, 138, 172, '#fbf5e6');
      for (let frame = 0; frame < 6; frame += 1) {
        const fx = -60 + (frame % 2) * 62;
        // Rows start at -76, -22 and 32. The last captions end at 76, which keeps them on the page
        // that reaches 84.
        const fy = -76 + Math.floor(frame / 2) * 54;
        p.rect(fx, fy, 56, 33, '#ffffff', `stroke="${ink}" stroke-width="1"`);
        const horizon = fy + 33 * p.between(0.5, 0.75);
        // Stays half a unit inside the frame, because a stroke of 1 lies half within the edge and
        // would be painted over.
        p.rect(
          fx + 0.5,
          horizon,
          55,
          fy + 32.5 - horizon,
          [mid, deep, accent][frame % 3] ?? mid,
          'opacity=".55"',
        );
        p.circle(
          fx + p.between(12, 44),
          fy + p.between(8, 14),
          p.between(3, 6),
          frame % 2 ? accent : light,
          `stroke="${ink}" stroke-width=".6"`,
        );
        figure(p, fx + p.between(14, 42), fy + 32, p.between(12, 24), ink);
        p.line(
          `M${fx} ${fy + 39}h${p.between(36, 54)}M${fx} ${fy + 44}h${p.between(20, 44)}`,
          ink,
          1,
          'opacity=".4"',
        );
      }
      p.at(
        58,
        34,
        1,
        () => {
          // Body, wood and lead share the point at 0, 56 and are painted in that order, each
          // covering the end of the one before.
          p.path('M-4-62H4V44L0 56-4 44Z', '#f2b632');
          p.path('M-4 44H4L0 56Z', '#f0d9b5');
          p.path('M-1.4 51H1.4L0 56Z', ink);
          p.rect(-4, -70, 8, 8, '#d9705f');
        },
        ' rotate(24)',
      );
    },
    ' rotate(-5)',
  );
  // Outside the page's callback, so the cup is placed by the poster's own edges and does not turn
  // with the page.
  p.circle(w * 0.06, h * 0.08, u * 0.15, '#fff6e6');
  p.circle(w * 0.06, h * 0.08, u * 0.125, '#5b3521');
};
