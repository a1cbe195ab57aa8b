/*
 * These four scenes paint a picture book world onto the painter they are given, in a palette of
 * five colours. Each works from back to front, because a later shape covers an earlier one: sky or
 * backdrop first, then land and small props, then the main figure. Places on the page are built
 * from h, x and u, while the figures use small whole numbers of their own inside p.at, which sets
 * their origin and scale. Changing the order of two calls therefore changes what hides what.
 */
import { mix } from '../color.ts';
import { round, type Scene } from '../painter.ts';
import { cloud, forest } from './parts.ts';

/** A fox at dusk, with a small owl on its head. */
export const fox: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { h, x, u } = p;
  p.sky(dark, deep, mid);
  p.stars(40, h * 0.4, light);
  // The wide, dim disc must come first; the brighter one on top leaves 0.06 of u showing as a
  // halo.
  p.circle(x, h * 0.34, u * 0.42, mix(mid, light, 0.35));
  p.circle(x, h * 0.34, u * 0.36, mix(mid, light, 0.7));
  // The far row comes first and has more of deep in it (0.7); the near row at 0.64 overlaps it and
  // is closer to dark (0.35), which gives the depth.
  for (const [y, tone] of [
    [0.56, 0.7],
    [0.64, 0.35],
  ] as const) {
    // The ridge hands back its top line, and forest plants the trees along it. Both use the same
    // mix, so trunks and hill melt into one silhouette. The factor 1.15 - y gives 0.59 of u for
    // the far row and 0.51 for the near one.
    const top = p.ridge({ y: h * y, height: u * 0.14, fill: mix(dark, deep, tone), period: u * 0.5 });
    forest(p, top, u * (1.15 - y), mix(dark, deep, tone), 0.34);
  }
  p.at(x, h * 0.46, u * 0.0056, () => {
    // Half a face is drawn once and used twice. The paths keep to x of 0 or more, and a sign of -1
    // mirrors them at the line x = 0, where both halves meet without a gap.
    const side = (sign: number, lit: number) => {
      p.add(`<g transform="scale(${sign} 1)">`);
      // Here lit dims a whole half at once: a share of 0.5 stays 0.5 on the left, but becomes 0.3
      // on the right and so lies closer to the darker fur.
      const fur = (share: number) => mix(mix(accent, dark, 0.3), mix(accent, light, 0.25), share * lit);
      p.path('M6-30 40-74C48-56 50-32 44-10Z', fur(0.5));
      p.path('M20-34 38-60C42-46 42-34 38-24Z', dark);
      p.path('M0-34 10-34 44-10 26 4 0-8Z', fur(1));
      p.path('M44-10 56 10 30 26 26 4Z', fur(0.35));
      p.path('M0-8 26 4 10 36 0 44Z', fur(0.75));
      // The white parts ignore lit and choose by sign instead, so the left cheek stays nearly
      // white (0.15) and the right one takes more of light (0.6).
      p.path('M26 4 30 26 56 10 34 44 8 50 10 36Z', mix('#ffffff', light, sign > 0 ? 0.6 : 0.15));
      p.path('M10 36 0 30V58L8 50Z', mix('#ffffff', light, sign > 0 ? 0.9 : 0.4));
      p.path('M12 6C17 0 24 2 27 7 22 11 16 11 12 6Z', dark);
      p.circle(20, 5.6, 1.5, '#ffffff');
      // This closes the group opened at the top of side; left out, the mirroring would spill over
      // everything drawn later.
      p.add('</g>');
    };
    side(-1, 1);
    side(1, 0.6);
    // The nose lies across the seam, so it is drawn once, unmirrored, after both halves.
    p.path('M-7 40C-4 36 4 36 7 40 6 46 3 49 0 50-3 49-6 46-7 40Z', dark);
    // The owl.
    p.path(
      'M-14-38C-18-56-16-72-12-80L-5-75H5L12-80C16-72 18-56 14-38 8-32-8-32-14-38Z',
      mix(deep, mid, 0.55),
    );
    p.path('M-8-38C-10-50-6-58 0-58S10-50 8-38Z', mix(light, mid, 0.4));
    for (const eye of [-6, 6]) {
      // The pupils sit at 5.1 instead of 6 from the middle, which turns both eyes slightly inward.
      p.circle(eye, -66, 5.6, '#ffffff');
      p.circle(eye * 0.85, -66, 2.9, dark);
    }
    p.path('M-2-62H2L0-57Z', '#ffb02e');
  });
  // The fade is drawn last so that it darkens trees and fox alike, from nothing at 0.6 of h to
  // almost solid at 0.86.
  p.rect(0, h * 0.6, p.w, h * 0.4, p.fade([0, h * 0.6], [0, h * 0.86], [dark, 0], [dark, 0.96]));
};

/** The smallest robot of the factory. */
export const robot: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, w, h, accent);
  const rays = 18;
  // Eighteen spokes are 20 degrees apart. Steps of 2 fill every other gap, so ray 0 covers 0 to 20
  // degrees, ray 2 covers 40 to 60, and the accent backdrop shows between them.
  for (let ray = 0; ray < rays; ray += 2) {
    const at = (index: number) =>
      `${round(x + Math.cos((index / rays) * Math.PI * 2) * w * 2)} ${round(h * 0.42 + Math.sin((index / rays) * Math.PI * 2) * w * 2)}`;
    p.path(`M${x} ${h * 0.42}L${at(ray)}L${at(ray + 1)}Z`, mix(accent, '#ffffff', 0.16));
  }
  // Limbs go in before the trunk and head so that their joints are hidden: the legs start at y 46
  // while the body reaches down to 48, and the head overlaps the body by 4.
  p.at(x, h * 0.42, u * 0.0068, () => {
    p.add('<ellipse cy="62" rx="40" ry="6" fill="#000" opacity=".16"/>');
    p.line('M0-50V-64', dark, 3);
    p.circle(0, -67, 6, '#ff4d4d');
    p.circle(-2, -69, 1.8, '#ffffff');
    p.line('M-34 18C-50 18-54 4-50-8M34 18C48 26 52 38 48 48', dark, 5.4, 'stroke-linecap="round"');
    p.line('M-56-10-50-8-47-14M43 53 48 48 53 52', dark, 5, 'stroke-linecap="round" stroke-linejoin="round"');
    p.line('M-13 46V58M13 46V58', dark, 7);
    p.rect(-23, 56, 18, 7, dark, 'rx="3.4"');
    p.rect(5, 56, 18, 7, dark, 'rx="3.4"');
    p.rect(-34, 2, 68, 46, p.fade([-34, 0], [34, 0], light, mix(light, deep, 0.22)), 'rx="14"');
    p.rect(
      -42,
      -52,
      84,
      58,
      p.fade([-42, -52], [42, 6], '#ffffff', light, mix(light, deep, 0.24)),
      'rx="22"',
    );
    p.rect(-33, -42, 66, 38, deep, 'rx="15"');
    // The shine repeats the exact rectangle and corner radius of the face plate, so it can't stick
    // out at the edges.
    p.rect(
      -33,
      -42,
      66,
      38,
      p.fade([-33, -42], [20, -4], ['#ffffff', 0.28], ['#ffffff', 0], ['#ffffff', 0]),
      'rx="15"',
    );
    for (const eye of [-14, 14]) {
      p.circle(eye, -25, 8, mid);
      // Both highlights shift to the same side instead of mirroring, as if one lamp lit the two
      // eyes.
      p.circle(eye + 2.4, -28, 2.8, '#ffffff');
    }
    p.line('M-7-12Q0-6 7-12', mid, 2.8, 'stroke-linecap="round"');
    p.path('M0 38C-12 29-14 24-14 20-14 12-4 11 0 18 4 11 14 12 14 20 14 24 12 29 0 38Z', '#ff4d4d');
  });
};

/** A street of houses no taller than a thumb, and its fire engine. */
export const tinyTown: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(mid, mix(mid, light, 0.5), light);
  p.circle(x - u * 0.28, h * 0.17, u * 0.1, '#ffd95a');
  cloud(p, x + u * 0.24, h * 0.16, u * 0.3, '#ffffff');
  cloud(p, x - u * 0.12, h * 0.25, u * 0.2, '#ffffff');
  p.ridge({ y: h * 0.55, height: u * 0.2, fill: '#8ccf7e', period: u * 0.5, octaves: 2 });
  const street = h * 0.62;
  const colors = ['#ff9f80', '#7cc6d6', '#ffe08a', '#f4f1e8', '#c9a6e4', '#9bd6a3'];
  // The row starts well left of x and runs until it has passed the right edge of the page.
  let at = x - u * 1.48;
  for (let house = 0; at < w; house += 1) {
    // Widths repeat after 3 houses, heights after 4 and colours after 6, so the same house comes
    // back only after 12. The remainders keep each index inside its list.
    const wide = u * [0.2, 0.17, 0.22][house % 3]!;
    const tall = u * [0.26, 0.36, 0.22, 0.31][house % 4]!;
    const color = colors[house % colors.length] ?? light;
    p.rect(at, street - tall, wide, tall, color);
    // The eaves stick out 3 on both sides and the tip lies in the middle: for a width of 40 the
    // roof starts at -3, runs 46 to the right, then goes back 23 and ends above 20.
    p.path(
      `M${round(at - 3)} ${round(street - tall)}h${round(wide + 6)}l${round(-wide / 2 - 3)} ${round(-u * 0.1)}Z`,
      house % 2 ? deep : accent,
    );
    // The lower windows end 0.19 of u below the roof line, which still fits the lowest house at
    // 0.22. Lower houses or a third row would push windows into the street.
    for (const [row, column] of [
      [0, 0],
      [0, 1],
      [1, 0],
      [1, 1],
    ] as const)
      p.rect(
        at + wide * (0.17 + column * 0.4),
        street - tall + u * (0.04 + row * 0.095),
        wide * 0.24,
        u * 0.055,
        '#ffffff',
        'rx="1"',
      );
    // This step is what ends the loop; the extra 0.012 of u leaves a sliver of sky between
    // neighbours.
    at += wide + u * 0.012;
  }
  p.rect(0, street, w, h - street, p.fade([0, street], [0, h], '#5d6b78', '#3f4b57'));
  for (let dash = -12; dash < 20; dash += 1)
    p.rect(x + dash * u * 0.17, street + u * 0.17, u * 0.09, u * 0.018, '#ffffff', 'opacity=".7"');
  p.at(x + u * 0.02, street + u * 0.12, u * 0.0058, () => {
    p.path('M-52-2V-30H16V-38H40L52-18V-2Z', accent);
    p.path('M22-33H38L46-18H22Z', '#d9f3ff');
    p.rect(-48, -36, 62, 3.4, '#ffffff');
    p.line('M-44-36V-42H20', '#ffffff', 2.2);
    // Nine rungs, 7 apart, run from -42 to 14, where the lower rail also ends.
    for (let rung = 0; rung < 9; rung += 1) p.line(`M${-42 + rung * 7}-42V-36`, '#ffffff', 1.6);
    p.path('M-52-14H52V-9H-52Z', '#ffd95a');
    p.rect(24, -44, 9, 6, '#2f9bff', 'rx="2"');
    // The wheels come after the body and its yellow stripe, since their tops reach up to -11 and
    // have to cover both.
    for (const wheel of [-32, 32]) {
      p.circle(wheel, -1, 10, dark);
      p.circle(wheel, -1, 4.4, '#ffffff');
    }
    p.circle(31, -23, 5.4, '#e8b27a');
    p.path('M25-25C25-33 37-33 37-25Z', '#ffd95a');
  });
};

/** A piano on a cart, a long way from anywhere. */
export const journey: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(light, mix(light, accent, 0.3), mix(accent, light, 0.4));
  p.circle(x + u * 0.22, h * 0.2, u * 0.11, '#ffffff');
  // The index turns into a share of 0, 0.5 and 1, so the farthest ridge is the palest and the
  // nearest is plain mid.
  for (const [index, y] of [0.46, 0.52, 0.58].entries())
    p.ridge({
      y: h * y,
      height: u * 0.22,
      fill: mix(mix(mid, light, 0.5), mid, index / 2),
      period: u * 0.42,
      octaves: 2,
    });
  const hill = h * 0.66;
  // A curve like this passes only halfway to its control point. With ends at 0.2 and 0.16 of u
  // below hill and the control 0.2 above, its middle lies about 0.01 above hill, which is where
  // the cart stands.
  p.path(
    `M0 ${round(hill + u * 0.2)}Q${round(x)} ${round(hill - u * 0.2)} ${w} ${round(hill + u * 0.16)}V${h}H0Z`,
    p.fade([0, hill], [0, h], deep, dark),
  );
  p.at(x + u * 0.02, hill, u * 0.0043, () => {
    // The piano: lid on its stick, the case, keys, and a round leg.
    p.path('M-40-48C-20-86 20-100 48-82L40-48Z', mix(dark, accent, 0.3));
    p.line('M22-46 34-76', light, 1.6);
    p.path('M-46-50H40C52-50 54-40 50-32 46-26 40-27 34-27H-46Z', dark);
    p.path('M-62-40H-44V-28H-62Z', dark);
    p.path('M-62-43H-44V-38H-62Z', '#ffffff');
    p.path('M-58-43h2v3h-2ZM-54-43h2v3h-2ZM-49-43h2v3h-2Z', dark);
    p.path('M-40-28H-34L-36-10H-39ZM30-28H37L35-10H32Z', dark);
    // The second stroke is the shaft: it leaves the front of the cart at -52 and ends at -84,
    // close to the hand of the figure who pulls.
    p.line('M-52-8H48M-52-8-84-18', mix(mid, dark, 0.6), 4.5, 'stroke-linecap="round"');
    for (const wheel of [-26, 30]) {
      p.circle(wheel, 2, 11, 'none', `stroke="${accent}" stroke-width="3.4"`);
      p.line(`M${wheel - 10} 2H${wheel + 10}M${wheel}-8V12`, accent, 1.8);
    }
    // Ottoline pulls.
    p.path('M-96-44C-90-44-86-38-86-30L-80 2H-106L-100-34C-100-40-99-43-96-44Z', '#d9383a');
    p.circle(-95, -52, 6.6, '#f0c8a4');
    p.path('M-106-54H-84C-86-64-102-66-104-54Z', '#ffd25e');
    p.line('M-92-38-82-22M-98 2-102 15M-90 2-86 15', dark, 3.4, 'stroke-linecap="round"');
  });
  const notes = [
    [0.18, -0.5, 1],
    [0.3, -0.62, 0.75],
    [0.06, -0.64, 0.6],
  ] as const;
  // Offsets are shares of u from the crest of the hill, and the third number shrinks the note.
  for (const [dx, dy, size] of notes) {
    p.at(x + dx * u, hill + dy * u, u * 0.003 * size, () => {
      p.add(`<ellipse cx="-4" cy="18" rx="8" ry="6" transform="rotate(-20 -4 18)" fill="${dark}"/>`);
      p.line('M3 16V-16Q12-12 14-2', dark, 3, 'stroke-linecap="round"');
    });
  }
};
