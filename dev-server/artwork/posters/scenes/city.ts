/*
 * Draws city scenes as layers of SVG shapes through the painter it is given. Shapes are added from
 * back to front, so the order of the calls decides what covers what. Sizes come mostly from the
 * subject's width u and the picture's height h, which lets one scene fit both a poster and a wide
 * picture. Chance comes from the painter's single seeded row of numbers, so an extra draw changes
 * what is drawn after it.
 */
import { mix } from '../color.ts';
import { type Painter, round, type Scene } from '../painter.ts';
import { figure, shimmer } from './parts.ts';

/** Towers side by side from a base line up, some of their windows lit. */
function skyline(p: Painter, base: number, height: number, fill: string, window?: string) {
  // Walls and windows are collected in two strings, so a skyline of many towers adds two paths at
  // most, with the windows on top.
  let lit = '';
  let d = '';
  for (let x = -10; x < p.w; ) {
    const width = p.u * p.between(0.05, 0.13);
    // Runs from 1 at the subject's middle to 0 at 0.9u away. Towers there reach 0.65 to 1.05 of
    // the height, those far off 0.3 to 0.7.
    const near = 1 - Math.min(1, Math.abs(x + width / 2 - p.x) / (p.u * 0.9));
    const tall = height * (0.3 + p.random() * 0.4 + near * 0.35);
    const top = base - tall;
    d += `M${round(x)} ${round(base)}V${round(top)}h${round(width)}V${round(base)}Z`;
    if (p.random() > 0.75)
      d += `M${round(x + width / 2)} ${round(top)}v${round(-height * 0.14)}h.9v${round(height * 0.14)}Z`;
    // Rows start 3 below the roof and stop 4 above the base, and about 38 of 100 panes are lit.
    // Without a window colour no random numbers are used here, so the next towers come out
    // differently.
    if (window) {
      for (let wy = top + 3; wy < base - 4; wy += 4.4) {
        for (let wx = x + 2; wx < x + width - 2.5; wx += 3.6)
          if (p.random() > 0.62) lit += `M${round(wx)} ${round(wy)}h1.7v2.2h-1.7Z`;
      }
    }
    // A negative gap makes neighbours overlap. The step must stay above zero or the loop would not
    // end: with u = 200 the smallest is 10 - 1 = 9.
    x += width + p.between(-1, 2);
  }
  p.path(d, fill);
  if (window) p.path(lit, window, 'opacity=".85"');
}

/** The whole of a grand hotel, from the front, with one window that is different. */
export const hotel: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(mix(deep, mid, 0.2), mix(mid, light, 0.25), light);
  p.ridge({ y: h * 0.62, height: u * 0.55, fill: mix(mid, light, 0.55), period: u * 0.35, power: 1.5 });
  p.ridge({ y: h * 0.68, height: u * 0.35, fill: mix(mid, light, 0.35), period: u * 0.3, power: 1.4 });
  const base = h * 0.7;
  // The origin is the middle of the doorstep, and up is negative. The last factor shrinks the
  // hotel where height is short: with u = 200, a height of 300 leaves it at 1, while 200 gives 200
  // / 270, about 0.74.
  p.at(x, base, u * 0.0082 * Math.min(1, h / (u * 1.35)), () => {
    // The gradient uses the coordinates of the shape that it fills, so -50 and 50 are the hotel's
    // own units and not those of the picture.
    const wall = p.fade(
      [-50, 0],
      [50, 0],
      mix(accent, light, 0.42),
      mix(accent, light, 0.55),
      mix(accent, deep, 0.12),
    );
    p.path('M-46 0V-62H-30V-70H30V-62H46V0Z', wall);
    p.path('M-48-62H-28L-31-73H-45ZM48-62H28L31-73H45Z', deep);
    p.path('M-32-70H32L25-84H-25Z', deep);
    p.path('M-7-84C-7-93 7-93 7-84ZM-.6-104H.6V-90H-.6Z', deep);
    p.path('M.6-104 10-101 .6-98Z', accent);
    for (const y of [-61, -46.5, -32, -17.5])
      p.path(`M-47 ${y}H47V${y + 1.4}H-47Z`, mix(light, '#ffffff', 0.4));
    // Row and column of the red window, counted from the top row and from the middle column.
    const odd = [1, 2];
    for (let row = 0; row < 4; row += 1) {
      for (let column = -4; column <= 4; column += 1) {
        const isOdd = row === odd[0] && column === odd[1];
        const left = column * 9.8 - 2.6;
        const top = -57 + row * 14.5;
        // Leaves out the middle window of the lowest row, where the door goes.
        if (row === 3 && Math.abs(column) < 1) continue;
        const lit = p.random() > 0.45 ? mix(light, accent, 0.1) : mix(deep, mid, 0.3);
        p.path(
          `M${round(left)} ${top + 8.6}V${top + 2}Q${round(left + 2.6)} ${top - 2} ${round(left + 5.2)} ${top + 2}V${top + 8.6}Z`,
          isOdd ? '#d2122e' : lit,
        );
        // Drawn after its window, so that the figure stands out against the red.
        if (isOdd) figure(p, left + 2.6, top + 8.6, 6.4, '#2a0510');
      }
    }
    p.path('M-6 0V-9Q0-16 6-9V0Z', dark);
    p.path('M-9-10H9L12-6H-12Z', accent);
    p.path('M-56 0H56V4H-56Z', '#ffffff');
  });
  // The crest of this ridge lies between the base and 0.05u below it, so the snow covers the foot
  // of the hotel and has to come after it.
  const snow = p.fade([0, base], [0, h], '#ffffff', mix(light, mid, 0.35));
  p.ridge({ y: base + u * 0.05, height: u * 0.05, fill: snow, period: u * 0.7, octaves: 2 });
  for (let flake = 0; flake < 90; flake += 1) {
    p.circle(
      p.between(0, w),
      p.between(0, h),
      p.between(0.4, 1.5),
      '#ffffff',
      `opacity="${round(p.between(0.4, 0.95))}"`,
    );
  }
};

/** Ninety floors from the pavement, and somebody on a rope. */
export const tower: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(accent, mix(accent, light, 0.35), mix(accent, mid, 0.3));
  const top = h * 0.07;
  const slant = u * 0.62;
  // Gives the x of a point on the tower at height y: -1 is the left edge, 0.12 the corner between
  // the two faces, 1 the right edge. Half the width grows from 0.1u at the roof to 0.72u at the
  // bottom; with u = 200 that is 20 to 144.
  const side = (at: number, y: number) => x + at * (u * 0.1 + ((y - top) / (h - top)) * slant);
  p.path(
    `M${side(-1, top)} ${top}L${side(0.12, top)} ${top}L${side(0.12, h)} ${h}L${side(-1, h)} ${h}Z`,
    p.fade([0, top], [0, h], mid, deep),
  );
  p.path(
    `M${side(0.12, top)} ${top}L${side(1, top)} ${top}L${side(1, h)} ${h}L${side(0.12, h)} ${h}Z`,
    p.fade([0, top], [0, h], deep, dark),
  );
  let floors = '';
  for (let floor = 0; floor < 40; floor += 1) {
    // The power crowds the floors together towards the roof, as seen from the street: floor 10 of
    // 40 lies 9% of the way down, floor 20 lies 30%. The lit panes below must use the same formula
    // to sit between the lines.
    const y = top + (h - top) * (floor / 40) ** 1.75;
    floors += `M${round(side(-1, y))} ${round(y)}L${round(side(0.12, y))} ${round(y + u * 0.015)}L${round(side(1, y))} ${round(y)}`;
  }
  p.line(floors, light, 0.7, 'opacity=".45"');
  for (let column = -9; column <= 9; column += 1) {
    // Both faces are nine panes wide. Nine steps of 0.124 lead from the corner at 0.12 to about
    // -1, nine of 0.0978 to about 1.
    const at = column < 1 ? 0.12 + column * 0.124 : 0.12 + column * 0.0978;
    p.line(`M${round(side(at, top))} ${top}L${round(side(at, h))} ${h}`, dark, 0.6, 'opacity=".6"');
  }
  for (let pane = 0; pane < 22; pane += 1) {
    const floor = Math.floor(p.between(5, 24));
    const y = top + (h - top) * (floor / 40) ** 1.75;
    const next = top + (h - top) * ((floor + 1) / 40) ** 1.75;
    // Takes a whole number of panes, 1 to 8, to the left of the corner, so lit panes line up with
    // the columns and stay on the left face. The same pane may be chosen twice.
    const at = 0.12 - Math.floor(p.between(1, 9)) * 0.124;
    p.path(
      `M${round(side(at, y))} ${round(y)}L${round(side(at + 0.124, y))} ${round(y)}L${round(side(at + 0.124, next))} ${round(next)}L${round(side(at, next))} ${round(next)}Z`,
      light,
      'opacity=".85"',
    );
  }
  // The end of the rope and the origin of the climber. The rope starts at x + 0.1u, which is the
  // right end of the roof.
  const rope = { x: x + u * 0.3, y: h * 0.42 };
  p.line(`M${x + u * 0.1} ${top}Q${rope.x + 4} ${h * 0.2} ${rope.x} ${rope.y}`, light, 0.8);
  p.at(rope.x, rope.y, u * 0.0021, () => {
    p.circle(0, 6, 7, light);
    p.line(
      'M0-12 2 14 0 36M2 16-16 30M2 16 18 4 14-8M0 36-14 52-22 72M0 36 14 54 8 76',
      light,
      7,
      'stroke-linecap="round" stroke-linejoin="round"',
    );
  });
  // Comes last to darken the lower half over the tower, from nothing at mid-height to 0.8 at the
  // bottom.
  p.rect(0, h * 0.5, w, h * 0.5, p.fade([0, h * 0.5], [0, h], [dark, 0], [dark, 0.8]));
};

/** A river, a bridge and the towers behind it, when the lamps go on. */
export const riverside: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const bank = h * 0.54;
  p.sky(dark, deep, mid, mix(mid, accent, 0.55), mix(mid, accent, 0.7));
  p.glow(x - u * 0.1, bank, u * 0.8, accent, 0.5);
  // The taller, paler row without windows lies behind the lower, darker one. Each call draws its
  // own random numbers, so the two outlines differ.
  skyline(p, bank, u * 0.42, mix(mid, deep, 0.55));
  skyline(p, bank, u * 0.3, mix(deep, dark, 0.4), light);
  // The palace with its spire, which gives the place away.
  p.at(x + u * 0.14, bank, u * 0.0064, () => {
    p.path(
      'M-26 0V-18H-17V-34H-10V-62H-7V-74H-4.4L-3-80-.8-112 .8-112 3-80 4.4-74H7V-62H10V-34H17V-18H26V0Z',
      dark,
    );
    p.path('M-7-58h2v20h-2ZM-1-58h2v20h-2ZM5-58h2v20h-2Z', light, 'opacity=".8"');
    p.circle(0, -70, 1.9, accent);
  });
  // The water begins at the bank, over the lower part of the glow, and must come before the
  // reflections and the bridge.
  p.rect(0, bank, w, h - bank, p.fade([0, bank], [0, h], mix(mid, accent, 0.4), deep, dark));
  for (let lamp = 0; lamp < 9; lamp += 1)
    shimmer(p, x + (lamp - 4.3) * u * 0.17, bank + 3, h * 0.8, u * 0.05, lamp % 3 ? light : accent);
  const deck = h * 0.635;
  p.path(`M0 ${deck}H${w}V${deck + 3.5}H0Z`, dark);
  // Starts at or just left of the edge, a whole number of spans from x, so that a pier falls on
  // the subject's middle. With x = 100 and u = 200 a span is 68, and the piers stand at -36, 32,
  // 100 and so on.
  for (let at = x - Math.ceil(x / (u * 0.34)) * u * 0.34; at < w; at += u * 0.34) {
    // The lower curve gets only half way to its control point: at mid-span the arch ends 0.035u
    // below the deck, although the control point lies above it.
    p.path(
      `M${at} ${deck + 3}Q${at + u * 0.17} ${deck - u * 0.01 + 3} ${at + u * 0.34} ${deck + 3}V${deck + u * 0.1}Q${at + u * 0.17} ${deck - u * 0.03} ${at} ${deck + u * 0.1}Z`,
      dark,
    );
    p.rect(at - 2.5, deck, 5, u * 0.14, dark);
    p.line(`M${at} ${deck}v${-u * 0.055}`, dark, 1);
    p.circle(at, deck - u * 0.06, 1.5, '#ffffff');
    p.glow(at, deck - u * 0.06, u * 0.07, light, 0.8);
  }
  p.at(x - u * 0.06, deck, u * 0.0013, () => {
    p.path('M-50 0C-50-14-44-18-32-20L-20-34H14L30-20C44-18 50-14 50 0Z', accent);
    p.path('M-24-21-15-31H-3V-21ZM1-31H12L23-21H1Z', dark);
    p.circle(-28, -1, 8, '#000000');
    p.circle(28, -1, 8, '#000000');
  });
};

/** A corridor of files and the only open door. */
export const corridor: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const eye = { x, y: h * 0.4 };
  p.rect(0, 0, w, h, dark);
  p.glow(eye.x, eye.y, u * 0.8, mid, 0.7);
  const far = 0.1;
  // Gives a point on the walls or floor in perspective. Depth 0 is the far end at a tenth of full
  // size, depth 1 is full size, and larger values come nearer still: 1.6 gives 0.1 + 0.9 * 1.6 =
  // 1.54.
  const corner = (sx: number, sy: number, depth: number) => {
    const scale = far + (1 - far) * depth;
    return `${round(eye.x + sx * u * 0.78 * scale)} ${round(eye.y + sy * u * 1.15 * scale)}`;
  };
  for (const side of [-1, 1]) {
    for (let shelf = 13; shelf >= 0; shelf -= 1) {
      // The power makes shelves shorter towards the far end, and 0.82 leaves a gap before the next
      // one.
      const from = (shelf / 14) ** 1.9;
      const to = ((shelf + 0.82) / 14) ** 1.9;
      // Shelves darken towards the viewer, away from the lit door. The nearest two reach 1 and are
      // wholly dark before the rows vary.
      const fill = mix(mix(mid, accent, 0.25), dark, Math.min(1, 0.1 + from * 1.3));
      for (let row = 0; row < 7; row += 1) {
        const top = -0.62 + row * 0.19;
        const tone = mix(fill, dark, p.between(0, 0.4));
        p.path(
          `M${corner(side, top, from)}L${corner(side, top, to)}L${corner(side, top + 0.165, to)}L${corner(side, top + 0.165, from)}Z`,
          tone,
        );
      }
    }
  }
  // The foot of the door. The light on the floor, the doorway, the figure and its shadow are
  // placed from this height, so they move together.
  const floor = eye.y + u * 0.72 * far;
  p.path(
    `M${corner(-1, 0.72, 0)}L${corner(1, 0.72, 0)}L${corner(1, 0.72, 1.6)}L${corner(-1, 0.72, 1.6)}Z`,
    p.fade([0, floor], [0, h], mix(mid, accent, 0.3), deep, dark),
  );
  p.path(
    `M${eye.x - u * 0.06} ${floor}H${eye.x + u * 0.06}L${eye.x + u * 0.42} ${h}H${eye.x - u * 0.42}Z`,
    p.fade([0, floor], [0, h * 0.95], [light, 0.9], [accent, 0.35], [accent, 0]),
  );
  p.rect(eye.x - u * 0.065, floor - u * 0.26, u * 0.13, u * 0.26 + 1, light);
  p.glow(eye.x, eye.y, u * 0.42, light, 0.8);
  figure(p, eye.x + u * 0.01, floor + u * 0.14, u * 0.32, mix(dark, '#000000', 0.6));
  // The figure's shadow falls towards the viewer, because the light is behind it, and widens down
  // to the edge of the picture.
  p.path(
    `M${eye.x - u * 0.02} ${floor + u * 0.14}L${eye.x - u * 0.12} ${h}H${eye.x + u * 0.16}L${eye.x + u * 0.035} ${floor + u * 0.14}Z`,
    p.fade([0, floor], [0, h], [dark, 0.95], [dark, 0.2]),
  );
};

/** Rain on a street, and one red umbrella. */
export const umbrella: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, w, h, p.fade([0, 0], [w, h], mix(deep, mid, 0.5), deep, dark));
  for (let row = -1; row < h / 11 + 1; row += 1) {
    for (let column = -1; column < w / 17 + 1; column += 1) {
      const tone = mix(mix(deep, mid, p.between(0, 0.55)), dark, (row * 11) / h / 1.5);
      // Odd rows shift by half a stone, like brickwork. Row -1 counts as odd too, since -1 % 2 is
      // -1, and it closes the top edge.
      p.rect(column * 17 + (row % 2 ? 8.5 : 0), row * 11, 16, 10, tone, 'rx="2.6"');
    }
  }
  const center = { x, y: h * 0.38 };
  for (let drop = 0; drop < 26; drop += 1) {
    const at = `cx="${round(p.between(0, w))}" cy="${round(p.between(0, h))}"`;
    const size = p.between(2, 9);
    p.add(
      `<ellipse ${at} rx="${round(size)}" ry="${round(size * 0.8)}" fill="none" stroke="${light}" stroke-width=".7" opacity="${round(p.between(0.15, 0.55))}"/>`,
    );
  }
  p.circle(
    center.x + u * 0.08,
    center.y + u * 0.12,
    u * 0.35,
    p.ball([center.x + u * 0.08, center.y + u * 0.12], u * 0.36, [dark, 0.85], [dark, 0.7], [dark, 0]),
  );
  const ribs = 8;
  for (let rib = 0; rib < ribs; rib += 1) {
    // Eight panels of 45 degrees, turned by 0.2 so that no rib lies exactly level or upright.
    const from = (rib / ribs) * Math.PI * 2 + 0.2;
    const to = ((rib + 1) / ribs) * Math.PI * 2 + 0.2;
    const half = (from + to) / 2;
    const radius = u * 0.35;
    const at = (angle: number, reach: number) =>
      `${round(center.x + Math.cos(angle) * reach)} ${round(center.y + Math.sin(angle) * reach)}`;
    // The light comes from the upper left, at 225 degrees with y pointing down. Panel 4 faces it
    // and gets about 0.99, panel 0 opposite gets about 0.01.
    const shade = (1 + Math.cos(half - Math.PI * 1.25)) / 2;
    // The control point at 0.88 of the radius pulls the edge inwards between two ribs, like
    // stretched cloth.
    p.path(
      `M${at(0, 0)}L${at(from, radius)}Q${at(half, radius * 0.88)} ${at(to, radius)}Z`,
      mix(mix(accent, dark, 0.55), mix(accent, light, 0.2), shade),
    );
  }
  p.circle(center.x, center.y, u * 0.014, light);
  let streaks = '';
  for (let streak = 0; streak < 60; streak += 1)
    streaks += `M${round(p.between(-10, w))} ${round(p.between(-10, h))}l5 ${round(p.between(9, 20))}`;
  p.line(streaks, light, 0.6, 'opacity=".4"');
};

/** Homes like stacked boxes, a garden on each. */
export const estate: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, w, h, p.fade([0, 0], [0, h], accent, mix(accent, light, 0.45)));
  p.circle(x + u * 0.2, h * 0.2, u * 0.13, light);
  const size = u * 0.15;
  // A step in column goes right and down, a step in row left and down. A level lifts the box by
  // 0.72 of its size, exactly the height of its walls, so boxes stack without gaps.
  const box = (column: number, row: number, level: number) => {
    const cx = x + (column - row) * size * 0.87;
    const cy = h * (w > h ? 0.62 : 0.74) + (column + row) * size * 0.5 - level * size * 0.72;
    // Returns before any random number is drawn, so boxes outside the picture leave the others'
    // windows and gardens unchanged.
    if (cx < -size || cx > w + size || cy > h + size) return;
    const at = (dx: number, dy: number) => `${round(cx + dx * size)} ${round(cy + dy * size)}`;
    p.path(`M${at(0, -0.5)}L${at(0.87, 0)}L${at(0, 0.5)}L${at(-0.87, 0)}Z`, light);
    p.path(`M${at(-0.87, 0)}L${at(0, 0.5)}V${round(cy + size * 1.22)}L${at(-0.87, 0.72)}Z`, mid);
    p.path(`M${at(0.87, 0)}L${at(0, 0.5)}V${round(cy + size * 1.22)}L${at(0.87, 0.72)}Z`, deep);
    p.path(`M${at(-0.68, 0.27)}L${at(-0.2, 0.55)}L${at(-0.2, 0.93)}L${at(-0.68, 0.65)}Z`, dark);
    p.path(
      `M${at(0.68, 0.27)}L${at(0.2, 0.55)}L${at(0.2, 0.93)}L${at(0.68, 0.65)}Z`,
      p.random() > 0.6 ? accent : dark,
    );
    if (p.random() > 0.35) {
      for (let leaf = 0; leaf < 5; leaf += 1) {
        p.circle(
          cx + p.between(-0.5, 0.5) * size,
          cy + p.between(-0.22, 0.12) * size,
          size * p.between(0.1, 0.2),
          mix('#2f7d4f', '#7cc06a', p.random()),
        );
      }
    }
  };
  // On a wide picture the estate is an island, with room for words beside it.
  const reach = w > h * 1.3 ? 2 : 12;
  // Boxes with the same sum of column and row stand equally far away. Going through the sums in
  // rising order draws from back to front, so nearer boxes cover those behind; looping over rows
  // and columns directly would need the same order.
  for (let sum = -7; sum <= 12; sum += 1) {
    for (let column = -9; column <= 12; column += 1) {
      const row = sum - column;
      const distance = Math.max(Math.abs(column), Math.abs(row));
      if (distance > reach) continue;
      // Stacks get lower away from the middle: at distance 0 the top level is 4 or 5, at distance
      // 5 it is 0 to 2. Only the two top levels are drawn.
      const levels = Math.round(4.4 - distance * 0.75 + p.between(-0.6, 0.9));
      for (let level = Math.max(0, levels - 1); level <= levels; level += 1)
        if (levels >= 0) box(column, row, level);
      // Near the front, where the sum is above 1, a stack that came out below zero still gets one
      // box on the ground, so no hole shows there.
      if (levels < 0 && distance < 9 && sum > 1) box(column, row, 0);
    }
  }
};
