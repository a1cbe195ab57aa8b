/*
 * Eight landscapes are painted here from far to near: sky and light, then ridges with mist or glow
 * between them, then ground and a few small figures. Horizon, deck or shore is worked out once
 * near the top of a scene, and what stands on it is measured from there. Random values come from
 * the painter in the order of the calls, so an extra draw in the middle of a scene also changes
 * what comes after it. The helpers for a rider and an elephant take a point on the ground and a
 * size, and draw upward from it.
 */
import { mix } from '../color.ts';
import { createNoise } from '../noise.ts';
import { type Painter, round, type Scene } from '../painter.ts';
import { blob, forest, shimmer } from './parts.ts';

/**
 * The drawing has its hooves at y 0 and the top of the hat near -108, so dividing by 108 makes
 * height the real height of horse and rider together. The two paths share one fill and overlap at
 * the saddle, which makes them read as a single silhouette.
 */
function rider(p: Painter, x: number, y: number, height: number, fill: string) {
  p.at(x, y, height / 108, () => {
    p.path(
      'M-63-66C-65-69-64-72-61-74L-50-86-49-93-44-87C-36-83-30-72-23-60-12-55 6-55 18-58 28-60 36-56 39-49 45-44 48-32 46-16L42-8C43-20 42-30 38-38 38-32 36-28 33-25L37-14 34 0H29L31-13 24-25C22-26 20-27 19-27L17-15 20 0H15L11-14 11-29C2-25-8-25-16-28L-18-16-17 0H-22L-24-16-27-28-32-21-39-13-36-4-40-3-44-13-36-27C-40-34-42-42-40-50-42-58-46-64-50-68L-58-63C-61-62-63-64-63-66Z',
      fill,
    );
    // In the saddle, in a long coat and a wide hat.
    p.path(
      'M-10-55C-12-70-11-84-4-89-7-91-8-95-7-98L-17-99C-17-101-9-102-6-103-6-109 7-109 7-103 10-102 18-101 18-99L8-98C9-94 7-91 4-89 12-85 15-70 17-50L8-44 3-28-5-26-3-44-24-62-23-65Z',
      fill,
    );
  });
}

/** Riders that cross a plain in front of a huge low sun. */
export const riders: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const ground = h * 0.6;
  p.sky(mix(deep, accent, 0.35), accent, mix(accent, light, 0.45), light);
  p.glow(x, h * 0.38, u * 0.75, light, 0.8);
  // The disc is painted before the ridges and the ground, which cut off whatever part of it hangs
  // below the horizon.
  p.circle(x, h * 0.4, u * 0.33, p.fade([x, h * 0.2], [x, ground], '#fffdf0', light, accent));
  p.ridge({
    y: ground,
    height: u * 0.24,
    fill: mix(accent, mid, 0.55),
    period: u * 0.24,
    octaves: 2,
    power: 2.4,
  });
  // The ridge sits 2 below the horizon, and the ground rectangle then covers its foot, so no strip
  // of sky can show through between them.
  p.ridge({ y: ground + 2, height: u * 0.07, fill: mid, period: u * 0.5, octaves: 3 });
  p.rect(0, ground, w, h - ground, p.fade([0, ground], [0, h * 0.92], mix(mid, accent, 0.3), deep, dark));
  for (const [dx, size] of [
    [-0.26, 0.2],
    [0.02, 0.235],
    [0.29, 0.185],
  ] as const) {
    const at = x + u * dx;
    // A bigger rider also stands lower: size 0.235 puts the feet 0.08 of u below the horizon, size
    // 0.185 only 0.063. Size and place thus agree on who is nearer.
    const foot = ground + size * u * 0.34;
    // The sun is behind the rider, so the shadow falls forward and widens as it fades to nothing.
    // It is drawn first to let the legs stand on top of it.
    p.path(
      `M${at - u * 0.07} ${foot}L${at - u * 0.25} ${foot + u * 0.36}H${at + u * 0.02}L${at + u * 0.075} ${foot}Z`,
      p.fade([at, foot], [at, foot + u * 0.36], [dark, 0.7], [dark, 0]),
    );
    rider(p, at, foot, u * size, dark);
  }
};

/** A night train on a high bridge. */
export const viaduct: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const deck = h * 0.44;
  p.sky(dark, deep, mid);
  p.stars(50, h * 0.35, light);
  p.glow(x + u * 0.22, h * 0.17, u * 0.42, light, 0.5);
  p.circle(x + u * 0.22, h * 0.17, u * 0.1, light);
  p.ridge({ y: h * 0.5, height: u * 0.4, fill: mix(deep, mid, 0.6), period: u * 0.4, power: 1.3 });
  // Mist goes between two ridges: over the foot of the one behind, but under the one in front.
  p.mist(h * 0.5, u * 0.2, mix(mid, light, 0.4), 0.5);
  p.ridge({ y: h * 0.62, height: u * 0.3, fill: mix(deep, mid, 0.25), period: u * 0.3 });
  p.mist(h * 0.64, u * 0.24, mix(mid, light, 0.3), 0.5);

  const stone = p.fade([0, deck], [0, h * 0.85], mix(dark, mid, 0.12), mix(dark, mid, 0.45));
  const arch = u * 0.17;
  // The slab and the openings share one path. Under the even-odd rule an opening inside the slab
  // becomes a hole, but its part below 0.86 of h is outside the slab and gets filled; the dark
  // rectangle at the end of the scene hides that part.
  let d = `M0 ${deck}H${w}V${h * 0.86}H0Z`;
  // The start is a whole number of arches left of x, at or just before the left edge. With x = 200
  // and an arch of 68 it takes 3 arches and starts at -4, so the page is covered and the piers
  // stay lined up with x.
  for (let at = x - Math.ceil(x / arch) * arch; at < w; at += arch) {
    const left = at + arch * 0.12;
    const right = at + arch * 0.88;
    // The opening is 0.76 of an arch wide and its radius is 0.38, so the arc is an exact half
    // circle. Its highest point leaves 0.05 of u of stone under the deck.
    const top = deck + u * 0.05 + arch * 0.38;
    d += `M${round(left)} ${h}V${round(top)}A${round(arch * 0.38)} ${round(arch * 0.38)} 0 0 1 ${round(right)} ${round(top)}V${h}Z`;
  }
  p.path(d, stone, 'fill-rule="evenodd"');
  p.rect(0, deck - 1.5, w, 3, dark);

  const car = u * 0.3;
  for (let index = -4; index < 5; index += 1) {
    const left = x + u * 0.1 + index * (car + 2) - car / 2;
    // This is where the train ends: car 1 starts at about x + 0.25 u and stays, car 2 would start
    // at about 0.55 and is skipped. Skipped cars draw no random values.
    if (left > x + u * 0.42) continue;
    p.rect(left, deck - u * 0.085, car, u * 0.075, mix(dark, '#000000', 0.3), 'rx="2"');
    for (let pane = 0; pane < 7; pane += 1) {
      // Roughly one window in five stays dark.
      const lit = p.random() > 0.18;
      p.rect(
        left + car * (0.06 + pane * 0.13),
        deck - u * 0.068,
        car * 0.09,
        u * 0.028,
        lit ? accent : deep,
        'rx=".6"',
      );
    }
    p.glow(left + car / 2, deck - u * 0.05, car * 0.62, accent, 0.32);
  }
  p.ridge({ y: h * 0.83, height: u * 0.16, fill: dark, period: u * 0.5 });
  // Here forest gets a constant height, because these trees stand on a flat line and not on a
  // ridge.
  forest(p, () => h * 0.84, u * 0.15, dark);
  p.rect(0, h * 0.84, w, h * 0.16, dark);
};

/** Northern lights over a hut with a red lamp. */
export const aurora: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(dark, deep, mix(deep, mid, 0.4), mix(deep, mid, 0.5));
  p.stars(80, h * 0.6, '#ffffff');
  for (const [band, strength] of [0.55, 0.8, 0.45].entries()) {
    // Each band gets noise of its own, so the three curtains don't wave in step.
    const noise = createNoise(p.random);
    const color = band === 1 ? light : mid;
    // The strips are about 4 apart but 4.5 wide; the small overlap keeps hairlines of sky from
    // showing between them.
    const count = Math.round(w / 4);
    for (let index = 0; index < count; index += 1) {
      const at = (index / count) * w;
      // The lower edge swings around a base line that sinks by 0.07 of h for each band. The 50
      // moves the noise argument well above zero, even left of x.
      const low = h * (0.36 + band * 0.07) + (noise((at - x) / (u * 0.42) + 50, 2) - 0.5) * u * 0.55;
      const tall = u * (0.2 + noise(at / 5, 2) * 0.4);
      // Brightness varies more slowly along the band than height does (14 against 5), so groups of
      // rays swell and fade together.
      const opacity = round(strength * (0.25 + noise(at / 14 + 9, 2) * 0.6));
      p.add(
        `<rect x="${round(at)}" y="${round(low - tall)}" width="4.5" height="${round(tall)}" fill="url(#curtain${band})" opacity="${opacity}"/>`,
      );
    }
    // SVG finds a gradient by its id anywhere in the document, so it may follow the strips that
    // use it, but the ids must be unique there. It spans the box of each strip, so tall and short
    // ones alike are clear at the top, strongest at 0.8 and clear again at the foot.
    p.add(
      `<linearGradient id="curtain${band}" x2="0" y2="1"><stop stop-color="${color}" stop-opacity="0"/><stop offset=".8" stop-color="${color}" stop-opacity=".6"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></linearGradient>`,
    );
  }
  p.ridge({ y: h * 0.62, height: u * 0.3, fill: mix(deep, dark, 0.4), period: u * 0.3, power: 1.4 });
  const snow = p.fade([0, h * 0.58], [0, h], mix(mid, light, 0.25), mix(deep, mid, 0.3), dark);
  p.ridge({ y: h * 0.66, height: u * 0.08, fill: snow, period: u * 0.9, octaves: 2 });
  const hut = { x: x - u * 0.02, y: h * 0.655 };
  // The glow comes before the hut, which then stands dark against it.
  p.glow(hut.x + u * 0.05, hut.y, u * 0.34, accent, 0.6);
  p.at(hut.x, hut.y, u * 0.0024, () => {
    p.path('M-34 0V-24L-26-34H30L38-24V0Z', dark);
    p.path('M-30-34 2-52 34-34Z', mix(dark, light, 0.18));
    p.path('M8-22H20V0H8Z', accent);
    p.path('M-24-22H-12V-12H-24Z', mix(accent, light, 0.4));
    p.line('M26-40V-86M18-72H34M21-80H31', dark, 2);
    p.circle(26, -87, 2.6, accent);
  });
  // The light on the snow starts at the door: its sides at 8 and 20 come to about 0.02 and 0.05 of
  // u from the hut's origin. A change to the door or the scale has to be made here too.
  p.path(
    `M${hut.x + u * 0.02} ${hut.y}L${hut.x - u * 0.06} ${hut.y + u * 0.3}H${hut.x + u * 0.16}L${hut.x + u * 0.05} ${hut.y}Z`,
    p.fade([0, hut.y], [0, hut.y + u * 0.3], [accent, 0.55], [accent, 0]),
  );
};

/** A climber, small as a comma, on a wall without end. */
export const cliff: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(mid, mix(mid, light, 0.6), light);
  // For a height y this gives the x of the wall without its roughness. The last term leans the
  // wall: the edge is at x at the top of the page and about 0.2 of u further left at the bottom,
  // with a shallow wave on the way.
  const edge = (y: number) => x - u * 0.1 + Math.sin(y / (u * 0.21)) * u * 0.02 + (y / h - 0.5) * u * -0.2;
  const noise = createNoise(p.random);
  const rim = Array.from({ length: 60 }, (_, index) => {
    // Dividing by 59 and not 60 puts the first point at 0 and the last exactly at h, so the rim
    // reaches both ends of the page.
    const y = (index / 59) * h;
    return `${round(edge(y) + (noise(y / 9, 3) - 0.5) * u * 0.09)} ${round(y)}`;
  });
  p.path(
    `M${w} 0L${rim.join('L')}L${w} ${h}Z`,
    p.fade([x - u * 0.2, 0], [w, h * 0.4], mix(light, accent, 0.18), mix(mid, dark, 0.35), deep),
  );
  for (let crack = 0; crack < 34; crack += 1) {
    const cx = p.between(x, w);
    const cy = p.between(-10, h);
    const long = p.between(u * 0.1, u * 0.5);
    // Each crack is a thin splinter: two steps down, one step back up by 0.7 of the length, then
    // closed. Starting at x or further right keeps it about on the wall.
    p.path(
      `M${round(cx)} ${round(cy)}l${round(p.between(3, 14))} ${round(long * 0.5)} ${round(p.between(-6, 6))} ${round(long * 0.5)} ${round(p.between(-16, -3))} ${round(-long * 0.7)}Z`,
      p.random() > 0.4 ? dark : light,
      `opacity="${round(p.between(0.1, 0.3))}"`,
    );
  }
  // The climber is placed with edge, not with the rough rim, and 0.05 of u to the right of it, so
  // the figure moves along if the slope changes.
  const hold = { x: edge(h * 0.42) + u * 0.05, y: h * 0.42 };
  p.at(hold.x, hold.y, u * 0.00145, () => {
    p.circle(-4, -38, 8, dark);
    p.line(
      'M-4-28-2 2M-3-22 18-46M-4-20-22-2M-2 2 16 14 14 34M-2 2-18 22-8 44',
      dark,
      8,
      'stroke-linecap="round" stroke-linejoin="round"',
    );
    p.path('M-12-28H6L5 0H-9Z', accent);
  });
  p.rect(0, h * 0.62, w, h * 0.38, p.fade([0, h * 0.62], [0, h], [deep, 0], [deep, 0.55], [dark, 0.85]));
};

/** A tree and what lies under it. */
export const roots: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const ground = h * 0.46;
  p.sky(mix(light, mid, 0.3), light, light);
  p.circle(x, ground - u * 0.28, u * 0.3, accent);
  p.rect(0, ground, w, h - ground, p.fade([0, ground], [0, h], deep, dark));
  // One call draws a branch and then two thinner ones from its tip, until depth reaches 0. The
  // count doubles at each level: a depth of 6 gives 127 strokes, a depth of 5 gives 63, so one
  // more level about doubles the size of the drawing.
  const grow = (
    fromX: number,
    fromY: number,
    angle: number,
    long: number,
    thick: number,
    color: string,
    depth: number,
  ) => {
    const toX = fromX + Math.cos(angle) * long;
    const toY = fromY + Math.sin(angle) * long;
    // The bend moves the control point sideways only, so upright branches curve the most and level
    // ones stay nearly straight.
    const bend = p.between(-0.18, 0.18) * long;
    // Thickness falls to 0.62 at each level. With u = 200 the trunk starts at 8.4 and its last
    // twigs would be 0.48, which the lower limit lifts to 0.5.
    p.line(
      `M${round(fromX)} ${round(fromY)}Q${round((fromX + toX) / 2 + bend)} ${round((fromY + toY) / 2)} ${round(toX)} ${round(toY)}`,
      color,
      Math.max(0.5, thick),
      'stroke-linecap="round"',
    );
    if (depth === 0) return;
    for (const side of [-1, 1]) {
      grow(
        toX,
        toY,
        angle + side * p.between(0.2, 0.62),
        long * p.between(0.66, 0.84),
        thick * 0.62,
        color,
        depth - 1,
      );
    }
  };
  // Angles are in radians and y grows downward, so minus a quarter turn points up.
  grow(x, ground + 2, -Math.PI / 2, u * 0.17, u * 0.042, dark, 6);
  // All five angles lie between 0 and half a turn, so the roots start out downward, spread from
  // right to left.
  for (const angle of [0.35, 1.05, 1.57, 2.1, 2.8])
    grow(x, ground - 1, angle, u * 0.13, u * 0.026, mix(mid, light, 0.35), 5);
  const box = { x: x + u * 0.02, y: ground + u * 0.34 };
  p.glow(box.x, box.y, u * 0.3, accent, 0.75);
  p.rect(box.x - u * 0.06, box.y - u * 0.032, u * 0.12, u * 0.07, accent, 'rx="1.5"');
  // The lid is a little wider than the box and overlaps its top edge, so it has to be drawn
  // second.
  p.rect(box.x - u * 0.068, box.y - u * 0.045, u * 0.136, u * 0.022, mix(accent, light, 0.5), 'rx="1"');
};

/** An island as its only map shows it. */
export const contours: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, w, h, p.ball([x, h * 0.4], Math.max(w, h) * 0.75, light, light, mix(light, mid, 0.35)));
  for (let line = -12; line < 30; line += 1) {
    p.line(`M${x + line * u * 0.16} 0V${h}M0 ${line * u * 0.16}H${w}`, mid, 0.3, 'opacity=".6"');
  }
  const noise = createNoise(p.random);
  const center = { x, y: h * 0.4 };
  // For a layer this returns the outline as a function of the angle. The noise is read at the
  // cosine and sine of the angle, which are the same after a full turn, so the shape closes
  // without a jump. A layer shifts the reading only slightly, so neighbouring outlines look alike
  // and nest.
  const wobble = (layer: number) => (angle: number) =>
    0.72 +
    noise(4 + Math.cos(angle) * 1.4 + layer * 0.07, 3) * 0.36 +
    noise(40 + Math.sin(angle) * 1.7 - layer * 0.05, 3) * 0.34;
  // The lines in the water use negative layers, which carries the island's shape on outward. They
  // go from the outermost at 0.62 of u inward, getting stronger toward the coast.
  for (let ring = 0; ring < 5; ring += 1) {
    p.path(
      blob(center.x, center.y, u * (0.62 - ring * 0.035), wobble(-ring), 1.05),
      'none',
      `stroke="${deep}" stroke-width=".5" opacity="${0.25 + ring * 0.1}" stroke-dasharray="${ring % 2 ? '3 2' : 'none'}"`,
    );
  }
  const layers = 11;
  // The widest layer has to come first, since each smaller one is laid on top of it.
  for (let layer = 0; layer < layers; layer += 1) {
    const share = layer / (layers - 1);
    // The colours run from deep through mid to accent: layer 2 is a share of 0.2 and thus 0.4 of
    // the way to mid, layer 5 is exactly mid, layer 10 is accent.
    const fill = share < 0.5 ? mix(deep, mid, share * 2) : mix(mid, accent, share * 2 - 1);
    // Higher layers slide up and to the right, which crowds the lines on that side and makes it
    // look steeper.
    const shift = share * u * 0.07;
    p.path(
      blob(center.x + shift, center.y - shift * 0.8, u * 0.44 * (1 - share * 0.9), wobble(layer), 1.05),
      fill,
      `stroke="${light}" stroke-width=".7"`,
    );
  }
  const rose = { x: x + u * 0.33, y: h * 0.4 + u * 0.47 };
  p.circle(rose.x, rose.y, u * 0.075, 'none', `stroke="${dark}" stroke-width=".7"`);
  p.at(rose.x, rose.y, u * 0.0011, () => {
    p.path('M0-96 14 0 0 96-14 0Z', dark);
    p.path('M-96 0 0-14 96 0 0 14Z', deep);
    // The accent half covers the upper part of the dark needle, so it must follow it.
    p.path('M0-96 14 0H-14Z', accent);
  });
  // The T mirrors the control point before it, which lets the route bend on smoothly. Its end is
  // also the middle of the cross drawn next, so the two have to move together.
  const route = `M${x - u * 0.52} ${h * 0.4 + u * 0.56}Q${x - u * 0.5} ${h * 0.4 + u * 0.2} ${x - u * 0.16} ${h * 0.4 + u * 0.18}T${x + u * 0.06} ${h * 0.4 - u * 0.04}`;
  p.line(route, accent, 1.8, 'stroke-dasharray="5 3.5" stroke-linecap="round"');
  p.line(
    `M${x + u * 0.03} ${h * 0.4 - u * 0.07}l${u * 0.06} ${u * 0.06}m0 ${-u * 0.06}l${-u * 0.06} ${u * 0.06}`,
    light,
    2.6,
  );
};

/** A small red train below big mountains, and all of it again in the lake. */
export const fjordTrain: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const shore = h * 0.6;
  p.sky(mix(mid, light, 0.35), mix(mid, light, 0.7), light);
  p.circle(x - u * 0.28, h * 0.17, u * 0.08, '#ffffff', 'opacity=".9"');
  p.ridge({ y: shore, height: u * 0.85, fill: mix(light, mid, 0.45), period: u * 0.36, power: 1.5 });
  const peak = { x: x + u * 0.12, y: h * 0.16 };
  const noise = createNoise(p.random);
  // This lists the points of one slope from the peak down to the shore. The roughness is zero at
  // the first point, so both slopes start at exactly the same peak.
  const flank = (side: number, reach: number) =>
    Array.from({ length: 16 }, (_, index) => {
      const down = index / 15;
      const jag = (noise(index * 0.9 + side * 40, 2) - 0.5) * u * 0.07 * (index ? 1 : 0);
      return `${round(peak.x + side * (down * reach + jag))} ${round(peak.y + down * (shore - peak.y))}`;
    });
  // The sideways drift grows on the way down, so this line also starts at the peak. Taking off
  // 0.35 instead of 0.5 makes it lean to the right.
  const ridgeLine = Array.from({ length: 12 }, (_, index) => {
    const down = index / 11;
    return `${round(peak.x + (noise(index * 1.3 + 80, 2) - 0.35) * u * 0.17 * down)} ${round(peak.y + down * (shore - peak.y))}`;
  });
  // The second slope is reversed so that the outline goes down on the left and back up on the
  // right; otherwise it would cross itself.
  p.path(
    `M${flank(-1, u * 0.62).join('L')}L${flank(1, u * 0.7)
      .reverse()
      .join('L')}Z`,
    mix(mid, deep, 0.5),
  );
  // The bright face lies over the full mountain and asks for the left slope again. The edges match
  // only because the noise gives the same value for the same argument.
  p.path(
    `M${flank(-1, u * 0.62).join('L')}L${[...ridgeLine].reverse().join('L')}Z`,
    p.fade([0, peak.y], [0, shore], '#ffffff', mix(light, mid, 0.35), mix(mid, deep, 0.2)),
  );
  p.mist(h * 0.42, u * 0.18, light, 0.8);
  p.ridge({ y: shore, height: u * 0.42, fill: mix(mid, deep, 0.35), period: u * 0.3, power: 1.5 });
  p.mist(h * 0.5, u * 0.12, light, 0.55);
  const hill = p.ridge({
    y: shore,
    height: u * 0.26,
    fill: mix(deep, dark, 0.15),
    period: u * 0.4,
    power: 1.2,
  });
  forest(p, hill, u * 0.07, mix(deep, dark, 0.35), 0.35);
  // The water covers everything that reaches below the shore, so it comes after the hills and
  // before the train and its reflection.
  p.rect(0, shore, w, h - shore, p.fade([0, shore], [0, h], mix(mid, deep, 0.5), deep, dark));
  shimmer(p, x - u * 0.2, shore + 6, h, u * 0.3, light);
  p.rect(0, shore - 2, w, 3.4, dark);
  for (let index = 0; index < 4; index += 1) {
    const left = x - u * 0.36 + index * u * 0.19;
    p.rect(left, shore - u * 0.062, u * 0.18, u * 0.05, accent, 'rx="2"');
    p.rect(left + 2, shore - u * 0.049, u * 0.18 - 4, u * 0.017, light, 'rx=".8"');
    // The reflection has the car's width and height but is faint and has no windows. It starts 4
    // below the shore, which keeps it clear of the rail.
    p.rect(left, shore + 4, u * 0.18, u * 0.05, accent, 'opacity=".35" rx="2"');
  }
};

/**
 * The feet are at y 0 and the head looks right. The back reaches only to about -67, so the animal
 * stands about two thirds of size high, unlike the rider, whose number is the full height.
 */
function elephant(p: Painter, x: number, y: number, size: number, fill: string) {
  p.at(x, y, size / 100, () =>
    p.path(
      'M-44-46C-40-64-20-70 2-68 18-67 26-66 33-66 42-72 56-70 60-60 63-52 62-44 64-34 65-24 66-16 70-10L75-12C76-6 70-3 65-6 59-11 58-22 56-30L50-34C52-28 50-24 46-22L47 0H35L34-20C31-24 28-26 24-26L14-25C8-24-2-24-8-26L-9 0H-21L-22-22-26-28-29 0H-41L-42-30C-46-26-47-18-48-12-50-20-48-36-44-46Z',
      fill,
    ),
  );
}

/** Elephants on their way under an old acacia. */
export const savanna: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { h, x, u } = p;
  const ground = h * 0.62;
  p.sky(mix(accent, deep, 0.5), accent, mix(accent, light, 0.6), light);
  p.glow(x + u * 0.18, ground - u * 0.14, u * 0.7, light, 0.9);
  p.circle(x + u * 0.18, ground - u * 0.16, u * 0.19, '#fff9e2');
  p.ridge({ y: ground, height: u * 0.14, fill: mix(accent, mid, 0.6), period: u * 0.6, octaves: 2 });
  p.mist(ground, u * 0.1, light, 0.5);
  const soil = p.fade([0, ground], [0, h], mix(mid, dark, 0.35), dark);
  p.ridge({ y: ground + 4, height: u * 0.03, fill: soil, period: u * 0.5, octaves: 3 });
  const trunk = x - u * 0.3;
  // Three strokes make the tree: the trunk and two limbs that leave it at 0.16 and 0.2 of u above
  // the ground.
  p.line(
    `M${trunk} ${ground + 4}C${trunk + 3} ${ground - u * 0.14} ${trunk - 4} ${ground - u * 0.2} ${trunk + u * 0.05} ${ground - u * 0.42}M${trunk} ${ground - u * 0.16}Q${trunk - u * 0.04} ${ground - u * 0.3} ${trunk - u * 0.13} ${ground - u * 0.4}M${trunk + 1} ${ground - u * 0.2}Q${trunk + u * 0.1} ${ground - u * 0.28} ${trunk + u * 0.17} ${ground - u * 0.4}`,
    dark,
    u * 0.02,
    'stroke-linecap="round"',
  );
  // The flat crowns sit between 0.41 and 0.47 of u above the ground, over the ends of the limbs.
  // Their height is only 0.24 of their width.
  for (const [dx, dy, size] of [
    [-0.13, 0.42, 0.17],
    [0.05, 0.47, 0.23],
    [0.2, 0.41, 0.15],
    [0.02, 0.41, 0.2],
  ] as const) {
    p.add(
      `<ellipse cx="${round(trunk + u * dx)}" cy="${round(ground - u * dy)}" rx="${round(u * size)}" ry="${round(u * size * 0.24)}" fill="${dark}"/>`,
    );
  }
  elephant(p, x + u * 0.2, ground + u * 0.045, u * 0.3, dark);
  // Half the size on almost the same ground line reads as a calf, not as an animal further away.
  elephant(p, x - u * 0.06, ground + u * 0.05, u * 0.15, dark);
};
