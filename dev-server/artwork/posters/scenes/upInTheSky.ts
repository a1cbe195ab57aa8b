/*
 * Paints four scenes in the open air: a whale over clouds, kites on a hill, a rocket between
 * planets, a garden at night. Each starts with the sky and what is far away, then sets its main
 * figure, drawn in units of its own and placed by p.at. Clouds, hills or a fade close the lower
 * part. Inside a figure the order is just as strict, since bodies, bellies, windows and faces lie
 * over one another. Many places and sizes are drawn by chance from the painter, within bounds that
 * the shapes beneath or beside them count on.
 */
import { mix } from '../color.ts';
import { round, type Scene } from '../painter.ts';
import { cloud } from './parts.ts';

/** A whale that lives above the clouds, and who has come to see it. */
export const skyWhale: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(mid, mix(mid, accent, 0.5), accent, light);
  p.glow(x, h * 0.72, u * 0.9, light, 0.9);
  // Faint clouds in rows from 0.1 to 0.5 of the height, painted before the whale so that they stay
  // behind it.
  for (let index = 0; index < 9; index += 1)
    cloud(p, p.between(0, w), h * (0.1 + index * 0.05), u * p.between(0.25, 0.5), '#ffffff', 0.28);
  // The whale spans 130 units from nose to tail, which comes to about 0.96 u.
  p.at(x + u * 0.02, h * 0.35, u * 0.0074, () => {
    p.path(
      'M-52-8C-50-32-20-40 8-34 30-29 42-18 52-8 58-14 60-26 70-30 70-20 68-12 62-6 70-4 76 0 78 8 68 8 58 4 50 2 40 12 26 22 6 25-24 29-52 18-52-8Z',
      p.fade([0, -36], [0, 28], mix(deep, mid, 0.35), deep),
    );
    // The belly lies over the body, and the grooves, fin and eye over that, so these calls cannot
    // trade places.
    p.path('M-52-4C-50 18-24 28 6 25 20 23 32 17 41 10 20 14-24 14-52-4Z', mix(light, mid, 0.2));
    p.line(
      'M-46 5C-38 12-28 16-20 18M-38 3C-30 9-20 13-10 15M-28 4C-20 9-10 11 2 13',
      mix(mid, deep, 0.45),
      0.8,
    );
    p.path('M-8 12C-4 26-12 38-24 42-26 30-20 18-14 11Z', mix(deep, dark, 0.25));
    p.circle(-33, -7, 2.9, '#ffffff');
    p.circle(-33.6, -6.7, 1.7, dark);
    p.line('M-46-1C-42 3-38 4-34 3', dark, 1, 'stroke-linecap="round"');
    p.circle(-29, 0, 3, accent, 'opacity=".6"');
    p.line('M-18-37C-20-46-28-48-30-44M-18-37C-16-47-8-49-6-45', '#ffffff', 1.7, 'stroke-linecap="round"');
    for (const [sx, sy] of [
      [0, -24],
      [12, -20],
      [4, -15],
      [22, -14],
      [-8, -28],
    ] as const)
      p.circle(sx, sy, 1, light, 'opacity=".7"');
  });
  // The balloon is 104 units from top to basket, about 0.22 u, and so looks tiny beside the whale.
  p.at(x - u * 0.3, h * 0.53, u * 0.0021, () => {
    const stripes = ['#ff5d5d', '#ffffff', '#ffc93c', '#ffffff', '#ff5d5d'];
    p.circle(0, -46, 34, stripes[0] ?? accent);
    // Ever narrower ellipses of full height are laid on the round balloon, and what stays visible
    // at the sides are the stripes: 7, 9 and 10 units wide, with 16 in the middle. The first
    // colour went to the circle, hence index + 1.
    for (const [index, half] of [27, 18, 8].entries())
      p.add(`<ellipse cy="-46" rx="${half}" ry="34" fill="${stripes[index + 1]}"/>`);
    p.path('M-24-24 0 4 24-24Z', '#ff5d5d');
    p.line('M-14-16-7 12M14-16 7 12', dark, 1.4);
    p.path('M-9 11H9L7 24H-7Z', '#8a4b2a');
    p.circle(0, 6, 4.6, '#f3c19d');
    p.path('M-5 5C-5-2 5-2 5 5Z', dark);
  });
  // Dividing by 11 puts the first of the twelve clouds on the left edge and the last on the right.
  for (let index = 0; index < 12; index += 1)
    cloud(
      p,
      (index / 11) * w,
      h * 0.72 + p.between(-6, 10),
      u * p.between(0.4, 0.7),
      mix('#ffffff', light, 0.4),
      0.9,
    );
  // Begins 6 above the cloud line, as high as the clouds are shifted at most, and in their colour,
  // so the bank has no visible edge. The height h runs past the bottom, which leaves no strip
  // open.
  p.rect(
    0,
    h * 0.72 - 6,
    w,
    h,
    p.fade([0, h * 0.72], [0, h], mix('#ffffff', light, 0.4), mix(light, accent, 0.45)),
  );
};

/** Kites that have found a wind. */
export const kites: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { h, x, u } = p;
  p.sky(mid, mix(mid, light, 0.6), light);
  p.circle(x + u * 0.25, h * 0.5, u * 0.2, '#ffffff', 'opacity=".8"');
  for (const [cx, cy, size] of [
    [-0.4, 0.2, 0.3],
    [0.42, 0.3, 0.24],
    [0.05, 0.43, 0.2],
  ] as const)
    cloud(p, x + cx * u, h * cy, size * u, '#ffffff', 0.7);
  p.ridge({ y: h * 0.66, height: u * 0.2, fill: mix(accent, light, 0.5), period: u * 0.6, octaves: 2 });
  p.ridge({ y: h * 0.72, height: u * 0.16, fill: mix(accent, deep, 0.15), period: u * 0.5, octaves: 2 });
  // The strings end here, in the child's raised hand. The arm drawn below ends at 18 units of
  // 0.0022 u from an anchor at -0.23 u, which gives the same -0.19 u; move both together.
  const hand = { x: x - u * 0.19, y: h * 0.63 };
  for (const [dx, dy, size, turn, colors] of [
    [0.12, 0.2, 0.0042, 28, ['#e63946', '#ffd166']],
    [-0.26, 0.14, 0.0026, -14, ['#1d70a2', '#ffffff']],
    [0.34, 0.36, 0.0022, 44, ['#2a9d8f', '#f4a261']],
  ] as const) {
    const kx = x + dx * u;
    const ky = h * dy;
    // The control point lies 0.16 u below the middle of the string, and a quadratic curve goes
    // half as far, so the string sags by 0.08 u. The kite is drawn afterwards and covers the upper
    // end.
    p.line(
      `M${round(kx)} ${round(ky)}Q${round((kx + hand.x) / 2 + u * 0.05)} ${round((ky + hand.y) / 2 + u * 0.16)} ${round(hand.x)} ${round(hand.y)}`,
      dark,
      0.5,
      'opacity=".7"',
    );
    p.at(
      kx,
      ky,
      u * size,
      () => {
        p.path('M0-40 26-4 0 46-26-4Z', colors[0]);
        // Two opposite quarters of the diamond, upper right and lower left, over the first colour.
        p.path('M0-40 26-4H0ZM0 46-26-4H0Z', colors[1]);
        // The tail belongs to the kite's own drawing and turns with it.
        p.line('M0 46C14 56-12 66 4 78-10 88 12 96-2 110', colors[0], 2.2, 'stroke-linecap="round"');
        p.path('M-4 62 10 58 8 68ZM8 82-8 80-4 90Z', colors[1]);
      },
      ` rotate(${turn})`,
    );
  }
  // The nearest hill hides the feet of those behind, and the child comes after it to stand in
  // front.
  p.ridge({
    y: h * 0.73,
    height: u * 0.05,
    fill: p.fade([0, h * 0.7], [0, h], accent, deep),
    period: u * 0.8,
    octaves: 2,
  });
  p.at(x - u * 0.23, h * 0.718, u * 0.0022, () => {
    p.circle(0, -66, 8.4, dark);
    p.circle(-6, -73, 4.4, dark);
    p.circle(6, -73, 4.4, dark);
    p.path('M-8-56H8L17-20H-17Z', '#e63946');
    p.line(
      'M6-52 17-70 18-88M-7-50-18-38-12-28M-6-20-12-2M6-20 13-4',
      dark,
      4.6,
      'stroke-linecap="round" stroke-linejoin="round"',
    );
  });
};

/** Four otters' worth of speed. */
export const rocket: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(deep, mix(deep, mid, 0.5), mid);
  p.stars(60, h, '#ffffff');
  for (const [dx, dy, size, color] of [
    [-0.32, 0.16, 0.13, '#ffd166'],
    [0.36, 0.52, 0.2, '#5ce1c4'],
    [-0.4, 0.6, 0.08, accent],
  ] as const) {
    const c = { x: x + dx * u, y: h * dy };
    p.circle(
      c.x,
      c.y,
      u * size,
      p.ball(
        [c.x - u * size * 0.4, c.y - u * size * 0.4],
        u * size * 1.6,
        mix(color, '#ffffff', 0.5),
        color,
        mix(color, deep, 0.6),
      ),
    );
    // Gives a ring to the balls of 0.13 and 0.2 and leaves the one of 0.08 plain.
    if (size > 0.1)
      p.add(
        `<ellipse cx="${round(c.x)}" cy="${round(c.y)}" rx="${round(u * size * 1.6)}" ry="${round(u * size * 0.34)}" fill="none" stroke="#fff" stroke-width="2" opacity=".65" transform="rotate(-18 ${round(c.x)} ${round(c.y)})"/>`,
      );
  }
  // The anchor of the drawing and the point it turns about, not the tip: that lies 72 units
  // further up the axis.
  const nose = { x: x + u * 0.07, y: h * 0.36 };
  p.at(
    nose.x,
    nose.y,
    u * 0.0062,
    () => {
      // Flames and fins come first, so that the hull covers the ends where they join it.
      p.path('M-16 44C-20 74-8 92 0 118 8 92 20 74 16 44Z', '#ffd166');
      p.path('M-10 44C-12 64-5 76 0 92 5 76 12 64 10 44Z', '#ff6b4a');
      p.path('M-20 10-42 44-16 40ZM20 10 42 44 16 40Z', accent);
      p.path(
        'M0-72C22-48 27-14 18 46H-18C-27-14-22-48 0-72Z',
        p.fade([-24, 0], [24, 0], '#ffffff', light, mix(light, deep, 0.35)),
      );
      p.path('M0-72C10-61 16-49 20-36H-20C-16-49-10-61 0-72Z', accent);
      // The frame is 2.9 units wider than the glass, which leaves a dark rim.
      p.circle(0, -8, 17.5, dark);
      p.circle(0, -8, 14.6, '#9fe7ff');
      // An otter at the window.
      const window = p.define('clipPath', '', '<circle cy="-8" r="14.6"/>');
      // The clip has the same centre and radius as the glass. It matters for the whiskers, whose
      // ends lie 15.8 units from the centre, while the glass ends at 14.6.
      p.add(`<g clip-path="${window}">`);
      p.circle(-8, -16, 3.4, '#6b4228');
      p.circle(8, -16, 3.4, '#6b4228');
      p.add(
        '<ellipse cy="-5" rx="11.5" ry="11" fill="#8a5a3a"/><ellipse cy="0" rx="7.4" ry="5.4" fill="#f3d9b8"/>',
      );
      p.path('M-2.6-3.4H2.6L0 0Z', dark);
      p.circle(-4.8, -8, 1.8, dark);
      p.circle(4.8, -8, 1.8, dark);
      p.line('M-8 1H-13M8 1H13', dark, 0.6);
      p.add('</g>');
      p.circle(0, 26, 5, accent);
    },
    ' rotate(32)',
  );
  for (let index = 0; index < 16; index += 1)
    cloud(
      p,
      (index / 15) * w,
      h * 0.82 + p.between(-8, 8),
      u * p.between(0.25, 0.45),
      mix('#ffffff', mid, 0.25),
    );
  // Starts 8 above the cloud line, the most that a cloud is shifted upwards, and takes the same
  // colour.
  p.rect(0, h * 0.82 - 8, w, h, mix('#ffffff', mid, 0.25));
};

/** Flowers that wait for the dark, under a moon that leans down to them. */
export const moonGarden: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(dark, deep, mid);
  p.stars(70, h * 0.7, light);
  p.glow(x, h * 0.28, u * 0.62, light, 0.55);
  p.at(x + u * 0.02, h * 0.28, u * 0.0056, () => {
    // A wide arc around the left and a tighter one back make a crescent that is open to the right.
    // The face therefore sits in the thick part, at negative x.
    p.path(
      'M18-48A50 50 0 1 0 46 22 42 42 0 0 1 18-48Z',
      p.ball([-20, -10], 60, '#ffffff', light, mix(light, accent, 0.35)),
    );
    p.line('M-30-8Q-25-3-20-8', deep, 2, 'stroke-linecap="round"');
    p.line('M-26 10Q-20 16-13 12', deep, 2, 'stroke-linecap="round"');
    p.circle(-33, 3, 4, accent, 'opacity=".55"');
  });
  p.ridge({ y: h * 0.74, height: u * 0.1, fill: mix(deep, dark, 0.4), period: u * 0.5, octaves: 2 });
  const colors = [accent, '#ffd166', '#7ee0d1', '#ffffff', mix(accent, '#ffffff', 0.5)];
  for (let flower = -9; flower <= 9; flower += 1) {
    const fx = x + flower * u * 0.13 + p.between(-5, 5);
    // The outer flowers stand higher, by up to 0.144 u at the ends of the row, so the bed dips in
    // the middle, beneath the moon.
    const fy = h * 0.72 - p.between(0, u * 0.24) - Math.abs(flower) * u * 0.016;
    const color = colors[Math.floor(p.between(0, colors.length))] ?? accent;
    // The stem rises from the bottom edge with a bend of its own and is drawn before the bloom,
    // which hides its tip.
    p.line(
      `M${round(fx)} ${round(h)}Q${round(fx + p.between(-9, 9))} ${round((fy + h) / 2)} ${round(fx)} ${round(fy)}`,
      mix(mid, '#2f8f6b', 0.7),
      2,
    );
    p.glow(fx, fy, u * 0.13, color, 0.4);
    const size = u * p.between(0.00052, 0.00082);
    p.at(fx, fy, size, () => {
      // A petal reaches from the origin to 68 units up, and six turns of 60 degrees close the
      // flower. The disc drawn next covers the point where they meet.
      for (let petal = 0; petal < 6; petal += 1)
        p.add(
          `<ellipse cy="-34" rx="20" ry="34" fill="${color}" opacity=".92" transform="rotate(${petal * 60})"/>`,
        );
      // Yellow hearts, except on yellow flowers, where the heart would vanish.
      p.circle(0, 0, 17, color === '#ffd166' ? accent : '#ffd166');
    });
  }
  p.rect(0, h * 0.74, w, h * 0.26, p.fade([0, h * 0.74], [0, h * 0.88], [dark, 0], [dark, 0.9]));
};
