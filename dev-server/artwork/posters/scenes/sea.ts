/*
 * Draws seven pictures of water, from a night crossing to a swimming pool, each painted strictly
 * from back to front. The views with a horizon fix its height once and hang sky, hills, water and
 * reflections on it, so these move together. Waves rely on p.ridge doing two jobs: it paints the
 * filled shape and hands back the height of its top edge, which is then sampled to trace a crest
 * exactly on it. The underwater views and those from above have no horizon and build depth from
 * layers of colour instead.
 */
import { mix } from '../color.ts';
import { createNoise } from '../noise.ts';
import { round, type Scene } from '../painter.ts';
import { figure, rain, shimmer } from './parts.ts';

/** A lit ship on black water. */
export const ferry: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const sea = h * 0.56;
  p.sky(dark, deep, mid, mix(mid, light, 0.35), dark, dark);
  p.stars(70, h * 0.34, light);
  p.glow(x, sea - u * 0.1, u * 0.75, accent, 0.55);
  // The hills reach one unit below the horizon and the water is painted over that strip, so no
  // seam can show between them.
  p.ridge({
    y: sea,
    height: u * 0.2,
    fill: mix(mid, deep, 0.55),
    period: u * 0.3,
    power: 1.5,
    bottom: sea + 1,
  });
  p.ridge({
    y: sea,
    height: u * 0.12,
    fill: mix(deep, dark, 0.4),
    period: u * 0.45,
    power: 1.5,
    bottom: sea + 1,
  });
  p.rect(0, sea, w, h - sea, p.fade([0, sea], [0, h], mix(mid, deep, 0.35), dark, dark));
  p.mist(sea, u * 0.05, mix(light, accent, 0.4), 0.35);
  shimmer(p, x, sea + 4, h * 0.82, u * 0.5, accent);

  // The ship is drawn about 100 units long from its stern at 0, so this start and scale centre it
  // on x with a length of 0.66 u. Local y = 0 lies slightly below the horizon.
  p.at(x - u * 0.33, sea + u * 0.02, (u * 0.66) / 100, () => {
    const hull = mix(dark, '#000000', 0.35);
    const smoke = p.fade([68, -50], [150, -84], [mix(mid, light, 0.3), 0.5], [mid, 0]);
    p.path('M66-48C74-62 90-56 100-66 114-78 132-72 152-88 140-66 122-62 108-56 94-48 82-50 74-46Z', smoke);
    p.path('M-2-13H104L94 4H9C3 3 0-6-2-13Z', hull);
    p.path('M5 0H96L94 4H9C7 4 6 2 5 0Z', mix(accent, dark, 0.72));
    p.path('M10-13V-23H84L88-13ZM17-23V-31H74V-23ZM24-31V-38H56L60-31Z', mix(hull, mid, 0.14));
    p.path('M62-31 64-46H74L75-31ZM34-38 35-52H36L37-38ZM90-13 91-30H91.8L92.6-13Z', hull);
    p.line(
      'M35.5-51 8-24M35.5-51 62-32M91.4-29 76-23M84-14.6H103M10-24.4H17M74-24.4H84',
      mix(hull, light, 0.35),
      0.25,
    );
    const windows: string[] = [];
    // Each entry is a row of windows: its height, then where it begins and ends.
    for (const [y, from, to] of [
      [-28, 20, 72],
      [-19.5, 14, 82],
      [-9, 6, 94],
    ] as const) {
      for (let at = from; at < to; at += 3.6) {
        // Leaves roughly one window in eight dark. Windows are 2.2 wide at a pitch of 3.6.
        if (p.random() > 0.12) windows.push(`M${round(at)} ${y}h2.2v2.6h-2.2Z`);
      }
    }
    // Joined into one path so that the colours change once along the whole ship and not inside
    // each window.
    p.path(windows.join(''), p.fade([0, 0], [100, 0], light, accent, light, mix(accent, light, 0.5)));
    p.path('M27-36h26v2.6h-26ZM64-42H74V-39H64Z', accent);
    for (const [lx, ly] of [
      [35.5, -52],
      [91.4, -30],
      [-1, -13],
    ] as const) {
      p.circle(lx, ly, 0.7, '#ffffff');
      p.glow(lx, ly, 5, light, 0.9);
    }
    p.glow(50, -18, 62, accent, 0.16);
  });

  // The index serves as depth: 0 is the farthest wave, and nearer ones lie lower, stand taller and
  // are darker.
  for (const [depth, y] of [0.7, 0.79, 0.89].entries()) {
    const fill = mix(mix(deep, dark, 0.55), dark, depth / 2.2);
    const wave = { height: u * (0.07 + depth * 0.03), period: u * 0.22, octaves: 3 };
    const top = p.ridge({ ...wave, y: h * y, fill });
    // Dividing by 45 with 46 points makes the first fall on the left edge and the last on the
    // right edge.
    const crest = Array.from(
      { length: 46 },
      (_, index) => `${round((index / 45) * w)} ${round(top((index / 45) * w))}`,
    );
    p.line(`M${crest.join('L')}`, mix(fill, mid, 0.45), 0.5, 'opacity=".7"');
  }
};

/** The beam of a lighthouse through a storm. */
export const lighthouse: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const lamp = h * 0.27;
  const foot = h * 0.72;
  const at = x + u * 0.1;
  p.sky(dark, deep, mid, mix(mid, light, 0.25));
  for (const [index, y] of [0.2, 0.33, 0.47].entries()) {
    p.ridge({
      y: h * y,
      height: u * 0.2,
      fill: mix(deep, mid, 0.25 + index * 0.25),
      period: u * 0.45,
      bottom: h,
    });
  }
  // A thin wedge that is 3 units high at the lamp and opens to the span between up and down at its
  // far end, fading to 0.06. A negative dx sends it left, and negative heights send it upwards.
  const beam = (dx: number, up: number, down: number, strength: number) =>
    p.path(
      `M${at} ${lamp - 1.5}L${at + dx} ${lamp + up}V${lamp + down}L${at} ${lamp + 1.5}Z`,
      p.fade([at, lamp], [at + dx, lamp], [light, strength], [light, 0.06]),
    );
  // The two beams leave in opposite directions, one rising and one falling, as if on a single
  // tilted axis. A length of 1.2 w carries them past the edges.
  beam(-w * 1.2, -u * 0.62, -u * 0.12, 0.9);
  beam(w * 1.2, u * 0.12, u * 0.55, 0.65);
  rain(p, 70, u * 0.1, light);

  p.ridge({ y: h * 0.76, height: u * 0.08, fill: mix(deep, dark, 0.25), period: u * 0.25 });
  // Lists points from the foot of the tower downwards on one side. The power of 0.55 widens the
  // rock quickly at first and then more slowly: halfway down it already has about 68 percent of
  // its reach.
  const cliff = (side: number, reach: number) =>
    [0.02, 0.2, 0.34, 0.5, 0.72, 1].map((down) => {
      const y = foot + down * (h - foot);
      return `${round(at + side * reach * down ** 0.55 + p.between(-3, 3))} ${round(y + p.between(-2, 2))}`;
    });
  const left = cliff(-1, u * 0.46);
  const right = cliff(1, u * 0.4);
  const rock = p.fade(
    [at - u * 0.3, foot],
    [at + u * 0.3, h],
    mix(mid, light, 0.12),
    mix(deep, mid, 0.2),
    dark,
  );
  // The left side is reversed so that the outline climbs on the left and descends on the right.
  // Both lists run downwards, and joining them as they are would cross the shape.
  p.path(`M${left.toReversed().join('L')}L${right.join('L')}Z`, rock);
  // Reuses the same right-hand points, jitter included, so the shadow meets the edge of the rock
  // exactly.
  p.path(
    `M${round(at + u * 0.03)} ${round(foot)}L${right.join('L')}L${round(at)} ${h}Z`,
    dark,
    'opacity=".45"',
  );
  // Scales 100 local units to the distance from just below the lamp to the foot. Local y = 100
  // therefore lands on the rock, and the lantern takes the negative values above 0.
  const tower = (foot - lamp - u * 0.05) / 100;
  p.at(at, lamp + u * 0.05, tower, () => {
    p.path(
      'M-7.5 0H7.5L12 100H-12Z',
      p.fade([-12, 0], [12, 0], mix(light, mid, 0.5), light, mix(light, dark, 0.55)),
    );
    for (const y of [14, 46, 78]) {
      // Follows the taper of the tower, from 7.5 at the top to 7.5 + 100 * 0.045 = 12 at the base,
      // so the bands end flush with its walls. The parameter hides the outer at.
      const half = (at: number) => 7.5 + at * 0.045;
      p.path(
        `M${-half(y)} ${y}H${half(y)}L${half(y + 16)} ${y + 16}H${-half(y + 16)}Z`,
        p.fade([-12, 0], [12, 0], mix(accent, dark, 0.25), accent, mix(accent, dark, 0.6)),
      );
    }
    p.path('M-11-1H11V2H-11ZM-6-15H6V-1H-6ZM-8-15H8L0-24Z', dark);
    p.path('M-4.5-13.5H4.5V-2.5H-4.5Z', light);
  });
  p.glow(at, lamp, u * 0.3, light, 0.95);

  for (let drop = 0; drop < 90; drop += 1) {
    const side = p.random() > 0.5 ? 1 : -1;
    const reach = p.random();
    // Spray near the tower can fly up to 0.2 u high, while at full reach the factor 1 - reach
    // leaves it no height at all.
    const spray = {
      x: at + side * u * (0.12 + reach * 0.3),
      y: h * 0.82 - (1 - reach) * p.random() * u * 0.2,
    };
    p.circle(spray.x, spray.y, p.between(0.2, 1.1), light, `opacity="${round(p.between(0.2, 0.8))}"`);
  }
  // These waves come last so that they wash over the foot of the rock and the lowest spray.
  for (const [index, y] of [0.83, 0.89, 0.96].entries()) {
    const fill = mix(mix(deep, mid, 0.4), dark, index / 2);
    const top = p.ridge({ y: h * y, height: u * 0.12, fill, period: u * 0.14 });
    const crest = Array.from(
      { length: 61 },
      (_, step) => `${round((step / 60) * w)} ${round(top((step / 60) * w))}`,
    );
    p.line(`M${crest.join('L')}`, mix(fill, light, 0.2), 0.7, 'stroke-linejoin="round"');
  }
};

/** Two moons over a bay, and somebody at the end of a pier. */
export const twoMoons: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  const sea = h * 0.6;
  p.sky(dark, deep, mid, accent, mid);
  p.stars(60, sea * 0.7, light);
  p.glow(x - u * 0.08, h * 0.3, u * 0.7, light, 0.5);
  // The gradient's centre is set up and to the left of the disc's centre, so the moon looks round
  // and not flat.
  p.circle(
    x - u * 0.08,
    h * 0.3,
    u * 0.24,
    p.ball([x - u * 0.16, h * 0.26], u * 0.36, light, mix(light, accent, 0.5)),
  );
  p.circle(x + u * 0.24, h * 0.19, u * 0.085, p.ball([x + u * 0.2, h * 0.17], u * 0.13, light, accent));
  p.rect(0, sea, w, h - sea, p.fade([0, sea], [0, h], mix(accent, mid, 0.4), deep, dark));
  // Uses the x of the large moon, so the reflection lies right under it. Move both together.
  shimmer(p, x - u * 0.08, sea + 2, h * 0.95, u * 0.4, light);
  // The far shore comes after the water here and covers the line where sky and sea meet.
  p.ridge({
    y: sea + 1,
    height: u * 0.12,
    fill: mix(deep, mid, 0.35),
    period: u * 0.5,
    bottom: sea + 1,
    power: 1.5,
  });
  const end = h * 0.76;
  // The pier widens from 0.12 u at its far end to 0.6 u at the bottom of the picture, which gives
  // the perspective.
  p.path(`M${x + u * 0.08} ${end}H${x + u * 0.2}L${x + u * 0.5} ${h}H${x - u * 0.1}Z`, dark);
  for (const side of [0.085, 0.195]) p.rect(x + u * side - 0.6, end - 5, 1.4, 9, dark);
  // 0.14 u is the middle between the pier's corners at 0.08 and 0.2 u, and one unit down puts the
  // feet on the planks.
  figure(p, x + u * 0.14, end + 1, u * 0.15, dark);
  p.rect(0, h * 0.74, w, h * 0.26, p.fade([0, h * 0.74], [0, h * 0.9], [dark, 0], [dark, 0.92]));
};

/** A diver on a long way down. */
export const depths: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(light, mix(mid, light, 0.3), mid, deep, mix(deep, dark, 0.6), dark);
  for (let ray = 0; ray < 9; ray += 1) {
    // ray - 4 runs from -4 to 4, so the rays fan out evenly around x. They stand 0.09 u apart at
    // the surface and 0.3 u apart below.
    const top = x + (ray - 4) * u * 0.09;
    const low = x + (ray - 4) * u * 0.3 + p.between(-10, 10);
    const width = u * p.between(0.03, 0.12);
    // The light reaches zero at 0.75 h, exactly where the shape ends, so the lower edge of a ray
    // cannot be seen.
    const fill = p.fade([0, 0], [0, h * 0.75], [light, 0.55], [light, 0.12], [light, 0]);
    p.path(`M${top} 0H${top + width * 0.5}L${low + width * 2} ${h * 0.75}H${low}Z`, fill);
  }
  p.glow(x, -u * 0.05, u * 0.7, '#ffffff', 0.8);
  p.line(`M${x} 0V${h}`, light, 0.5, 'opacity=".5"');
  p.at(x + u * 0.035, h * 0.47, u * 0.0032, () => {
    p.path(
      'M0-42C5-42 8-38 7-33L10-22C12-8 9 4 6 12L7 34 3 36 5 58 12 74 0 78-4 60-3 36-6 12C-10 2-11-10-8-22L-16-44-12-46-3-30C-6-36-5-42 0-42Z',
      dark,
    );
  });
  for (let bubble = 0; bubble < 16; bubble += 1) {
    const y = h * 0.4 - bubble * h * 0.024;
    // Bubbles stray further the higher they are, from 3 units either side at the first to 9 at the
    // last.
    p.circle(
      x + u * 0.05 + p.between(-1, 1) * (3 + bubble * 0.4),
      y,
      p.between(0.5, 1.9),
      light,
      'opacity=".65"',
    );
  }
  p.glow(x, h * 1.02, u * 0.5, accent, 0.25);
  p.stars(26, h, light);
  p.rect(0, h * 0.7, w, h * 0.3, p.fade([0, h * 0.7], [0, h], [dark, 0], [dark, 0.8]));
};

/** One submarine above the other, and nothing between them. */
export const submarines: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.sky(accent, mix(accent, deep, 0.55), deep, dark);
  p.glow(x, 0, u * 0.9, light, 0.45);
  // The tower stands above the hull and the tail fin is on the right. Turning by 180 degrees makes
  // the tower hang down and puts the tail on the left, without a second drawing.
  const boat = (y: number, size: number, fill: string, turned: boolean) =>
    p.at(
      x,
      y,
      size / 100,
      () => {
        p.path('M-50 0C-50-7-38-10-20-10H24C40-10 48-5 52 0 48 5 40 9 24 9H-20C-38 9-50 7-50 0Z', fill);
        p.path('M-8-9-5-21H10L13-9ZM-1-20V-30H1V-20ZM4-20V-27H5.5V-20Z', fill);
        p.path('M46-1 56-11H60V11H56Z', fill);
      },
      turned ? ' rotate(180)' : '',
    );
  boat(h * 0.2, u * 0.72, mix(dark, accent, 0.12), false);
  p.mist(h * 0.32, u * 0.14, mix(accent, mid, 0.5), 0.35);
  boat(h * 0.45, u * 0.94, mix(dark, '#000000', 0.5), true);
  p.circle(x + u * 0.36, h * 0.45, 1.6, accent);
  p.glow(x + u * 0.36, h * 0.45, u * 0.1, accent, 0.9);
  // Rings spread from the lower boat and fade from 0.225 to 0.05. An eighth ring would make the
  // opacity negative, so the count cannot grow much without a gentler step.
  for (let ring = 1; ring < 7; ring += 1) {
    p.circle(
      x,
      h * 0.45,
      ring * u * 0.16,
      'none',
      `stroke="${light}" stroke-width=".5" opacity="${0.26 - ring * 0.035}"`,
    );
  }
  p.ridge({ y: h * 0.92, height: u * 0.22, fill: mix(dark, '#000000', 0.5), period: u * 0.3, power: 1.6 });
  p.rect(0, h * 0.6, w, h * 0.4, p.fade([0, h * 0.6], [0, h], [dark, 0], [dark, 0.7]));
};

/** A beach from high above, with one trail of steps. */
export const beach: Scene = (p, { dark, deep, mid, light, accent }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, w, h, p.fade([0, 0], [w, h], mix(light, mid, 0.18), light, mix(light, mid, 0.25)));
  // Created once and shared by all the shorelines, so they follow the same bends.
  const noise = createNoise(p.random);
  // Gives the x of a shoreline at height y: a slope that leans right towards the top, plus noise
  // around it. The small share of offset in the noise makes neighbouring lines differ slightly, so
  // they are not plain copies.
  const edge = (y: number, offset: number) =>
    x - u * 0.12 + offset + (h * 0.5 - y) * 0.36 + (noise(y / (u * 0.45) + offset / 90, 3) - 0.5) * u * 0.34;
  const shore = (offset: number) => {
    const points = Array.from({ length: 61 }, (_, index) => {
      const y = (index / 60) * h;
      return `${round(edge(y, offset))} ${round(y)}`;
    });
    // Fills everything from the left edge to the shoreline.
    return `M0 0L${points.join('L')}L0 ${h}Z`;
  };
  // The offsets fall from 0.2 to -0.5 u, so each layer covers most of the one before and leaves
  // only a strip of it. The foam from 0.14 to 0.11 u, for example, stays about 0.03 u wide. In
  // another order the wide layers would hide the narrow ones.
  p.path(shore(u * 0.2), mix(light, dark, 0.16));
  p.path(shore(u * 0.14), '#ffffff', 'opacity=".85"');
  p.path(shore(u * 0.11), mix(mid, light, 0.45));
  p.path(shore(u * 0.02), '#ffffff', 'opacity=".7"');
  p.path(shore(-u * 0.01), mid);
  p.path(shore(-u * 0.12), '#ffffff', 'opacity=".28"');
  p.path(shore(-u * 0.14), mix(mid, deep, 0.55));
  p.path(shore(-u * 0.32), deep);
  p.path(shore(-u * 0.5), mix(deep, dark, 0.6));
  const stand = { x: x + u * 0.2, y: h * 0.42 };
  // Starts at 1 so that no print lies under the person. The trail leads up the picture, and odd
  // and even steps fall 1.4 units to either side of it.
  for (let step = 1; step < 26; step += 1) {
    const y = stand.y - step * u * 0.032;
    const side = step % 2 ? 1.4 : -1.4;
    p.add(
      `<ellipse cx="${round(stand.x + step * 1.6 + side)}" cy="${round(y)}" rx=".9" ry="1.6" fill="${dark}" opacity=".45"/>`,
    );
  }
  // The shadow is drawn before the person, who then covers the end where it begins.
  p.path(
    `M${stand.x - 2} ${stand.y}L${stand.x + u * 0.2} ${stand.y + u * 0.32}L${stand.x + u * 0.25} ${stand.y + u * 0.3}L${stand.x + 3} ${stand.y - 1}Z`,
    p.fade([stand.x, stand.y], [stand.x + u * 0.22, stand.y + u * 0.3], [dark, 0.75], [dark, 0.1]),
  );
  p.add(
    `<ellipse cx="${stand.x}" cy="${stand.y}" rx="5.6" ry="3.4" fill="${accent}" transform="rotate(20 ${stand.x} ${stand.y})"/>`,
  );
  p.circle(stand.x + 0.4, stand.y - 0.4, 2, dark);
};

/** A pool from above, at noon. */
export const pool: Scene = (p, { dark, mid, light, accent, deep }) => {
  const { w, h, x, u } = p;
  p.rect(0, 0, w, h, light);
  const left = x - u * 0.34;
  const right = x + u * 0.5;
  // Lies above the picture, so the pool runs out of view and only its lower end is seen.
  const top = -h * 0.1;
  const bottom = h * 0.66;
  for (let tile = -20; tile < 20; tile += 1) {
    p.line(`M${x + tile * u * 0.12} 0V${h}`, mix(light, dark, 0.09), 0.5);
    p.line(`M0 ${h / 2 + tile * u * 0.12}H${w}`, mix(light, dark, 0.09), 0.5);
  }
  // The rim is 6 units wider at the left, right and bottom. It shares the pool's top, which is out
  // of sight.
  p.rect(left - 6, top, right - left + 12, bottom - top + 6, '#ffffff', 'rx="10"');
  p.rect(
    left,
    top,
    right - left,
    bottom - top,
    p.fade([left, top], [right, bottom], mix(mid, light, 0.25), mid, mix(mid, deep, 0.6)),
    'rx="6"',
  );
  let ripples = '';
  for (let index = 0; index < 46; index += 1) {
    const size = p.between(5, 13);
    // A ripple is two arcs of one size each, so twice the size is kept free on the right and it
    // stays inside the pool.
    const rx = p.between(left + 4, right - size * 2 - 4);
    const ry = p.between(4, bottom - 8);
    ripples += `M${round(rx)} ${round(ry)}q${round(size / 2)} ${round(-size * 0.4)} ${round(size)} 0t${round(size)} 0`;
  }
  p.line(ripples, '#ffffff', 1.3, 'opacity=".55" stroke-linecap="round"');
  const ring = { x: x + u * 0.08, y: h * 0.33 };
  const radius = u * 0.2;
  p.add(
    `<ellipse cx="${ring.x + 9}" cy="${ring.y + 12}" rx="${radius}" ry="${radius}" fill="${deep}" opacity=".4"/>`,
  );
  // A stroke of 0.56 radius centred on 0.72 covers 0.44 to 1.0 of the radius, which leaves the
  // hole open and puts the outer edge exactly on radius.
  p.circle(ring.x, ring.y, radius * 0.72, 'none', `stroke="#fff" stroke-width="${round(radius * 0.56)}"`);
  const around = 2 * Math.PI * radius * 0.72;
  // One dash length also sets the gap, so a twelfth of the circumference gives six accent stripes
  // with the white ring showing between them.
  p.circle(
    ring.x,
    ring.y,
    radius * 0.72,
    'none',
    `stroke="${accent}" stroke-width="${round(radius * 0.56)}" stroke-dasharray="${round(around / 12)}"`,
  );
  p.circle(ring.x, ring.y, radius, 'none', 'stroke="#fff" stroke-width="1" opacity=".6"');
  const board = x - u * 0.02;
  p.rect(board - 7 + 5, bottom - u * 0.16 + 7, 18, u * 0.3, deep, 'opacity=".35"');
  // The board starts 0.16 u above the pool's end and is 0.3 u long, so the last 0.14 u rest on the
  // poolside. Its shadow comes first, 7 units to the right and down.
  p.rect(board - 9, bottom - u * 0.16, 18, u * 0.3, mix(accent, '#ffffff', 0.85), 'rx="2"');
};
