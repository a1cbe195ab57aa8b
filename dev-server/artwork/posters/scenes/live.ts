/*
 * Three live events are painted here in full, and six channel posters come from one shared recipe.
 * The event scenes lay down a backdrop and a light source, then the subject, then a crowd,
 * confetti or a dark fade over it. The channel function takes only the drawing of a sign and
 * returns a complete scene, so colours, glow and rings are the same for the whole family. A sign
 * draws around the origin in its own units and doesn't know the size of the page.
 */
import { mix } from '../color.ts';
import { type Painter, round, type Scene } from '../painter.ts';

/** Two colours, one cup and all the lamps. */
export const stadium: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, w, h, p.fade([0, 0], [0, h], mix(mid, dark, 0.2), mid, mix(mid, dark, 0.6)));
  // The first colour fills the whole page and the second covers its right part, so the slanted
  // edge can't leave a gap. The bright line drawn next has the same two ends and must move with
  // it.
  p.path(
    `M${x + u * 0.22} 0H${w}V${h}H${x - u * 0.22}Z`,
    p.fade([0, 0], [0, h], mix(accent, dark, 0.25), accent, mix(accent, dark, 0.65)),
  );
  p.line(`M${round(x + u * 0.22)} 0L${round(x - u * 0.22)} ${h}`, light, 1.6);
  for (const side of [-1, 1]) {
    for (let lamp = 0; lamp < 4; lamp += 1) {
      const lx = x + side * u * (0.27 + lamp * 0.075);
      const ly = h * 0.09 + lamp * u * 0.02;
      // The beam leans toward the middle: the side is subtracted, so lamps on the left shine right
      // and the other way round. Its light is gone at 0.7 of h, just before the shape ends at
      // 0.75, so no hard lower edge shows.
      p.path(
        `M${round(lx - 2)} ${round(ly)}H${round(lx + 2)}L${round(lx - side * u * 0.3 + u * 0.14)} ${round(h * 0.75)}H${round(lx - side * u * 0.3 - u * 0.14)}Z`,
        p.fade([lx, ly], [lx - side * u * 0.25, h * 0.7], ['#ffffff', 0.22], ['#ffffff', 0]),
      );
      p.glow(lx, ly, u * 0.1, '#ffffff', 1);
      p.circle(lx, ly, 2.2, '#ffffff');
    }
  }
  p.glow(x, h * 0.4, u * 0.5, light, 0.7);
  p.at(x, h * 0.4, u * 0.0062, () => {
    // One fade across the cup's own width serves handles, bowl and rim, and its light and dark
    // bands suggest round metal.
    const silver = p.fade(
      [-34, 0],
      [34, 0],
      mix(deep, '#ffffff', 0.35),
      '#ffffff',
      mix(deep, '#ffffff', 0.6),
      '#ffffff',
      mix(deep, '#ffffff', 0.2),
    );
    // The handles go first so that the bowl covers their inner ends.
    p.line('M-24-34C-50-38-48-4-18-2M24-34C50-38 48-4 18-2', silver, 5);
    p.path(
      'M-27-44H27C28-10 16 8 5 12V28C16 30 20 34 21 40H-21C-20 34-16 30-5 28V12C-16 8-28-10-27-44Z',
      silver,
    );
    p.path('M-29-48H29V-42H-29Z', silver);
    p.path('M-24 40H24V52H-24Z', dark);
    p.path('M-8-26 0-32 8-26 5-16H-5Z', deep, 'opacity=".45"');
  });
  // The confetti follows the cup, so some pieces fall in front of it. Colours go round in turn and
  // use no random value.
  for (let ribbon = 0; ribbon < 70; ribbon += 1) {
    const at = `${round(p.between(0, w))} ${round(p.between(0, h * 0.8))}`;
    p.add(
      `<rect width="1.8" height="4" transform="translate(${at}) rotate(${round(p.between(0, 180))})" fill="${[light, accent, mid, '#ffffff'][ribbon % 4]}"/>`,
    );
  }
  p.rect(0, h * 0.58, w, h * 0.42, p.fade([0, h * 0.58], [0, h], [dark, 0], [dark, 0.9]));
};

/** Hands in front of a sun that won't set. */
export const concert: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(deep, mid, accent, light);
  const sun = { x, y: h * 0.44 };
  p.glow(sun.x, sun.y, u * 0.9, light, 0.8);
  p.circle(
    sun.x,
    sun.y,
    u * 0.3,
    p.fade([0, sun.y - u * 0.3], [0, sun.y + u * 0.3], '#ffffff', light, accent),
  );
  // The bars grow from 0.008 to 0.032 of u toward the bottom of the sun. They are a little wider
  // than the disc (0.64 against 0.6), and the lowest ends at 0.284, still inside its radius of
  // 0.3.
  for (let gap = 0; gap < 5; gap += 1)
    p.rect(
      sun.x - u * 0.32,
      sun.y + u * (0.02 + gap * 0.058),
      u * 0.64,
      u * (0.008 + gap * 0.006),
      mix(accent, light, 0.5 - gap * 0.06),
    );
  // The singer's feet are at y 0, which is the top edge of the stage strip drawn next.
  p.at(x, h * 0.56, u * 0.0044, () => {
    p.path('M-4-74C-10-70-12-62-10-56L-18-24-12 0H-2L0-22 6 0H16L10-30 12-54C12-66 8-72 4-74Z', dark);
    p.circle(1, -83, 8, dark);
    p.line('M-9-60-26-44 8-34M10-60 30-52 24-36', dark, 5, 'stroke-linecap="round" stroke-linejoin="round"');
    p.path('M-10-42C-20-44-24-30-14-28-4-24 6-30 6-36L56-58 54-62 2-42Z', dark);
  });
  p.rect(0, h * 0.56, w, 4, dark);
  // Rows go from back to front, each lower, larger and darker; the last is plain dark and merges
  // with the strip at the bottom.
  for (const [row, y] of [0.62, 0.7, 0.79].entries()) {
    const fill = mix(mix(accent, dark, 0.6), dark, row / 2);
    const size = u * (0.034 + row * 0.012);
    // Starting before the left edge and ending past the right one leaves no empty space at the
    // sides. The step of 1.9 is just under the body width of 2, so shoulders about touch.
    for (let at = -size; at < w + size; at += size * 1.9) {
      const px = at + p.between(-2, 2);
      const py = h * y + p.between(-3, 3);
      p.circle(px, py, size * 0.8, fill);
      p.path(
        `M${round(px - size)} ${h}V${round(py + size * 1.3)}Q${round(px)} ${round(py + size * 0.3)} ${round(px + size)} ${round(py + size * 1.3)}V${h}Z`,
        fill,
      );
      // A little under half the crowd raises an arm. The draws for side and reach happen only
      // then, so changing this limit also rearranges everyone after the first one affected.
      if (p.random() > 0.55) {
        const side = p.random() > 0.5 ? 1 : -1;
        const reach = size * p.between(2, 3.3);
        p.line(
          `M${round(px + side * size * 0.8)} ${round(py + size * 1.6)}L${round(px + side * size)} ${round(py - reach * 0.4)}L${round(px + side * size * 0.6)} ${round(py - reach)}`,
          fill,
          size * 0.42,
          'stroke-linecap="round" stroke-linejoin="round"',
        );
      }
    }
  }
  p.rect(0, h * 0.78, w, h * 0.22, dark);
};

/** Paper lanterns, each with a wish. */
export const lanterns: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(dark, deep, mix(deep, mid, 0.5), mid);
  p.stars(50, h * 0.6, light);
  p.ridge({ y: h * 0.78, height: u * 0.22, fill: mix(deep, dark, 0.5), period: u * 0.4 });
  // Size sets both the paper and the reach of its glow. Strength dims them differently: at 0.35
  // the glow falls to about a quarter while the paper keeps an opacity of about 0.6, so faint
  // lanterns still have a shape.
  const lantern = (lx: number, ly: number, size: number, strength: number) => {
    p.glow(lx, ly, size * 1.9, accent, 0.7 * strength);
    p.at(lx, ly, size / 100, () => {
      p.path(
        'M-38-44C-40-64 40-64 38-44L28 46C26 54-26 54-28 46Z',
        p.fade([0, -56], [0, 54], mix(accent, deep, 0.35), accent, light),
        `opacity="${round(0.4 + strength * 0.6)}"`,
      );
      p.add(`<ellipse cy="46" rx="26" ry="6" fill="#fff" opacity="${round(strength)}"/>`);
      p.line('M-14-56-10 50M14-56 10 50', mix(accent, dark, 0.4), 1.4, 'opacity=".5"');
    });
  };
  // Depth rises with the index, so small faint lanterns come first and larger, brighter ones float
  // in front of them.
  for (let index = 0; index < 30; index += 1) {
    const depth = index / 30;
    lantern(p.between(0, w), p.between(0, h * 0.72), u * (0.03 + depth * 0.05), 0.35 + depth * 0.4);
  }
  // The three main lanterns have fixed places and full strength, and the largest is drawn last.
  for (const [dx, dy, size] of [
    [-0.26, 0.5, 0.2],
    [0.31, 0.2, 0.17],
    [0.04, 0.33, 0.33],
  ] as const)
    lantern(x + dx * u, h * dy, u * size, 1);
  p.rect(0, h * 0.62, w, h * 0.38, p.fade([0, h * 0.62], [0, h], [dark, 0], [dark, 0.85]));
};

/** The sign of a channel on its colours; the signs differ, the family shows. */
const channel =
  (sign: (p: Painter, colors: { light: string; accent: string; deep: string }) => void): Scene =>
  (p, { dark, deep, mid, light, accent }) => {
    const { w, h, x, u } = p;
    const c = { x, y: h * 0.4 };
    p.rect(0, 0, w, h, p.fade([0, 0], [w, h], mid, deep, dark));
    p.glow(x + u * 0.3, 0, u * 0.9, accent, 0.5);
    // Seven rings run from 0.4 to 1.12 of u while their opacity falls from 0.3 to 0.06. An eighth
    // would still be just visible, but a ninth would go below zero.
    for (let ring = 1; ring < 8; ring += 1)
      p.circle(
        c.x,
        c.y,
        u * (0.28 + ring * 0.12),
        'none',
        `stroke="${light}" stroke-width=".6" opacity="${round((0.34 - ring * 0.04) * 100) / 100}"`,
      );
    // The first ring is about 71 units from the centre at this scale, so a sign that stays within
    // that distance doesn't touch it.
    p.at(c.x, c.y, u * 0.0056, () => sign(p, { light, accent, deep }));
  };

/**
 * The two level chords at 17 end at 29 because that is where a circle of radius 34 cuts them. The
 * small ball sits at the tip of the tilted orbit, so its place depends on the 56 and the 24
 * degrees.
 */
export const orbitSign = channel((p, { light, accent, deep }) => {
  p.circle(0, 0, 34, light);
  p.line(
    'M-34 0H34M-29-17H29M-29 17H29M0-34V34M-13-31Q-26 0-13 31M13-31Q26 0 13 31',
    deep,
    2.2,
    'opacity=".75"',
  );
  p.add(`<ellipse rx="56" ry="17" fill="none" stroke="${accent}" stroke-width="6" transform="rotate(-24)"/>`);
  p.circle(50, -23, 8, '#ffffff');
});

/**
 * Four arcs of 24 reach from -48 to 48. Each t mirrors the curve before it, so crests and troughs
 * alternate by themselves.
 */
export const reefSign = channel((p, { light, accent }) => {
  for (let wave = 0; wave < 4; wave += 1) {
    p.line(
      `M-48 ${-26 + wave * 18}q12-15 24 0t24 0 24 0 24 0`,
      wave % 2 ? accent : light,
      8.4,
      'stroke-linecap="round"',
    );
  }
});

/**
 * The dot marks the end of the line at 54, 4 and covers its round cap.
 */
export const pulseSign = channel((p, { light, accent }) => {
  p.line('M-54 4H-28L-16-32 2 36 16-12 24 4H54', light, 9, 'stroke-linecap="round" stroke-linejoin="round"');
  p.circle(54, 4, 8, accent);
});

export const frequencySign = channel((p, { light, accent }) => {
  for (const [index, tall] of [26, 54, 84, 44, 70, 34].entries()) {
    // Half the height is taken off the top, which centres each bar on the same middle line.
    p.rect(
      -50 + index * 17.4,
      -tall / 2,
      11.5,
      tall,
      index === 2 || index === 4 ? accent : light,
      'rx="5.7"',
    );
  }
});

export const hearthSign = channel((p, { light, accent }) => {
  p.path(
    'M2-54C10-30 38-22 36 10 34 36 14 44 0 44S-36 34-36 8C-36-8-26-18-20-28-18-18-12-14-8-14-12-30-8-44 2-54Z',
    accent,
  );
  // The inner flame is drawn second and ends 4 above the foot of the outer one, leaving a rim of
  // accent all round.
  p.path('M2-8C6 4 18 8 17 24 16 36 8 40 0 40S-17 35-17 22C-17 12-10 8-8 2-6 6-2 8 0 8-2 2-1-4 2-8Z', light);
});

export const parallelSign = channel((p, { light, accent }) => {
  // The slant pushes the tops about 12 to the right and the feet 12 to the left, so the bars can
  // be given as plain upright rectangles. The group has to be closed after the last bar.
  p.add('<g transform="skewX(-16)">');
  p.rect(-40, -42, 22, 84, light, 'rx="4"');
  p.rect(-8, -42, 22, 84, accent, 'rx="4"');
  p.rect(24, -42, 22, 84, light, 'rx="4"');
  p.add('</g>');
});
