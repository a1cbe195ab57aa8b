/*
 * Paints the same lighthouse and sea twice, in a storm and on the morning after. Both scenes work
 * from back to front: sky and clouds, the beam, the tower on its cliff, then the water, which
 * covers the foot of whatever stands behind it. The boat is drawn in the middle of the waves by a
 * callback, so that it floats on one layer and nearer ones can hide it. Movement is computed from
 * the seconds of the shot, without positions kept from frame to frame; palettes, ridges and stars
 * are made once on loading.
 */
import { blend, type Canvas, type Color, clamp, ease, rgb } from './canvas.ts';
import { createRidge, createStars, drawClouds, drawMoon, drawStars, shades } from './scenery.ts';

const stormSky = shades([
  [0, '#0b161f'],
  [0.45, '#1d3440'],
  [0.8, '#3d5a61'],
  [1, '#5c7673'],
]);
/**
 * Has the same scale as the stormy sky, 0 at the top and 1 at `HORIZON`, so that `calm` can blend
 * the two row by row.
 */
const clearSky = shades([
  [0, '#10223f'],
  [0.4, '#2b4a74'],
  [0.7, '#7d86a8'],
  [0.88, '#e0a58f'],
  [1, '#ffd3a0'],
]);
const beamLight = rgb('#fff0c2');
const clouds = createRidge('storm clouds', { period: 300, octaves: 4 });
const cliff = createRidge('cliff', { period: 130, octaves: 4 });
const stars = createStars('sea', 130);

/**
 * The middle of the lamp, from which beam and tower are both measured. The cliff takes only its
 * column from here; its height hangs on `HORIZON`, so moving the lamp up or down would part the
 * tower from its rock.
 */
const LAMP = [955, 196] as const;
const HORIZON = 468;

/** A sea seen from low above the water; `force` 1 is a storm, 0 a calm. */
function waves(
  canvas: Canvas,
  seconds: number,
  force: number,
  from: number,
  to: number,
  colors: [Color, Color],
  boat?: (top: (x: number) => number) => void,
): void {
  // Layers go from far to near, and the power of 1.7 crowds the far ones together at the horizon.
  // The boat belongs to layer 4, so with fewer than five layers it would not be drawn.
  const layers = 7;
  for (let layer = 0; layer < layers; layer++) {
    const near = (layer + 1) / layers;
    const base = from + (to - from) * near ** 1.7;
    // Even without force 12 percent of the height and half the speed remain. In the storm the
    // nearest waves have a size of 58, at a force of 0.12 about 13.
    const size = (4 + 54 * near ** 1.6) * (0.12 + 0.88 * force);
    const long = 70 + 420 * near;
    // `force` has to stay the same throughout a shot, since it multiplies the whole time gone by:
    // after 10 seconds, going from 1 to 0.9 would shift the nearest wave by 0.7 at once.
    const speed = seconds * (0.9 + 0.5 * near) * (0.5 + 0.5 * force);
    const top = (x: number) => {
      const phase = x / long + layer * 2.1;
      const swell = Math.sin(phase * 6.28 - speed) + 0.45 * Math.sin(phase * 14.1 + speed * 0.7 + layer);
      // Sharp crests, flat troughs.
      return base - size * (0.62 * swell + 0.38 * Math.abs(Math.sin(phase * 3.14 - speed / 2)) ** 0.6);
    };
    // Drawn before the water of its own layer, which then covers the bottom of the hull. It gets
    // that layer's `top`, so it rides on the very wave one sees.
    if (layer === 4) boat?.(top);
    const crest = blend(colors[0], colors[1], near * 0.9);
    const deep = blend(crest, colors[1], 0.8);
    canvas.land(top, (y) => blend(crest, deep, ease(base - size, base + 40 * near + 20, y)), {
      softness: 1 + near,
    });
  }
}

/** The lamp turns; its light is brightest when it points at the viewer. */
function lightBeam(canvas: Canvas, seconds: number, strength: number): void {
  const turn = seconds * 0.9;
  // Two beams, half a turn apart: while one points left, the other points right.
  for (const side of [0, Math.PI]) {
    const angle = turn + side;
    const away = Math.cos(angle);
    const towards = Math.sin(angle);
    // The beam is seen foreshortened: 1560 long when it lies across the picture, 60 when it points
    // at the viewer or straight away.
    const length = 1500 * Math.abs(away) + 60;
    const direction = Math.sign(away) || 1;
    const spread = 0.05 + 0.07 * Math.max(0, towards);
    const [x0, y0] = LAMP;
    const [left, right] = direction > 0 ? [x0, x0 + length] : [x0 - length, x0];
    canvas.each(left, y0 - length * 0.2, right, y0 + length * 0.24, (at, x, y) => {
      const along = Math.abs(x - x0) + 1;
      // How far a pixel is from the middle of the beam, which sinks slightly, with 1 at its edge.
      // Squaring twice below gives 1 in the middle, 0.56 halfway out and 0 at the edge, so no
      // outline shows.
      const across = (y - y0 - along * 0.03) / (along * spread + 7);
      if (Math.abs(across) >= 1) return;
      const soft = (1 - across * across) ** 2;
      canvas.light(
        at,
        beamLight,
        soft * strength * clamp(1 - along / length) ** 1.2 * (0.5 + 0.25 * towards) * clamp(along / 30),
      );
    });
  }
  // One of the two beams faces the viewer every half turn, about every 3.5 seconds. The high power
  // keeps the flash short: an eighth of a turn away it is down to 1/64.
  const flash = Math.abs(Math.sin(turn)) ** 12;
  canvas.glow(...LAMP, 90 + 380 * flash, beamLight, strength * (0.7 + 0.5 * flash));
}

function tower(canvas: Canvas, light: Color, shade: Color): void {
  const [x, y] = LAMP;
  const rock = (row: number) => blend(blend(shade, light, 0.16), shade, ease(400, 560, row));
  // The cliff is highest around 40 to the right of the lamp. On the left it ends near column 775,
  // on the right it runs out of the picture. Where it ends, 900 puts it below the picture; the
  // step this makes lies behind the waves, which are drawn later.
  canvas.land((column) => {
    const distance = (column - x - 40) / 270;
    const shape = Math.max(0, 1 - distance * distance * (column < x ? 1.5 : 0.55));
    return shape === 0 ? 900 : HORIZON + 60 - shape ** 0.6 * 110 - cliff(column) * 40 * shape;
  }, rock);
  // Half the width of the tower at a row: 17 at the lamp and about 30 at the bottom.
  const half = (row: number) => 17 + ((row - y) / 200) * 13;
  const side = (from: number, to: number, color: Color, part = 1) =>
    canvas.polygon(
      [
        [x - half(from), from],
        [x - half(from) + half(from) * 2 * part, from],
        [x - half(to) + half(to) * 2 * part, to],
        [x - half(to), to],
      ],
      color,
    );
  const bottom = y + 206;
  side(y + 22, bottom, blend(light, shade, 0.25));
  for (const band of [0, 2, 4])
    side(y + 30 + band * 36, y + 66 + band * 36, blend(rgb('#b8402f'), shade, 0.3));
  // Strips 2 high in steps of 2, so that they meet without overlapping; where translucent strips
  // overlapped, the shade would be darker.
  for (let row = y + 22; row < bottom; row += 2)
    canvas.rect(x + half(row) * 0.2, row, half(row) * 0.8, 2, shade, 0.42);
  for (const row of [70, 140]) canvas.rect(x - 6, y + row, 6, 11, rgb('#ffcf87'));
  canvas.rect(x - 25, y + 16, 50, 7, shade);
  canvas.rect(x - 13, y - 13, 26, 30, rgb('#ffe9b0'));
  for (const bar of [-13, -5, 3, 11]) canvas.rect(x + bar, y - 13, 2, 30, shade);
  canvas.polygon(
    [
      [x - 18, y - 13],
      [x, y - 33],
      [x + 18, y - 13],
    ],
    blend(rgb('#8c2f27'), shade, 0.3),
  );
  canvas.rect(x - 1, y - 46, 2, 14, shade);
  // The keeper's cottage.
  canvas.rect(x + 62, bottom - 26, 74, 32, blend(light, shade, 0.45));
  canvas.polygon(
    [
      [x + 54, bottom - 25],
      [x + 72, bottom - 50],
      [x + 126, bottom - 50],
      [x + 144, bottom - 25],
    ],
    blend(rgb('#6d3a35'), shade, 0.45),
  );
  canvas.rect(x + 78, bottom - 16, 12, 12, rgb('#ffcf87'));
  canvas.rect(x + 106, bottom - 16, 12, 12, rgb('#ffcf87'));
  canvas.glow(x + 98, bottom - 10, 70, rgb('#ffcf87'), 0.35);
}

function fishingBoat(
  canvas: Canvas,
  x: number,
  top: (x: number) => number,
  scale: number,
  light: Color,
): void {
  // The slope is taken over 80, nearly the length of the hull, and the boat follows 80 percent of
  // its angle. If the water is 16 lower on the right at scale 1, the slope is 0.2 and the tilt
  // about 0.16, or 9 degrees.
  const slope = (top(x + 40 * scale) - top(x - 40 * scale)) / (80 * scale);
  const tilt = Math.atan(slope) * 0.8;
  const y = top(x) + 5 * scale;
  // Turns a point of the boat into one of the picture. Negative `dy` is up, and the boat turns
  // about its middle at the waterline.
  const at = (dx: number, dy: number) =>
    [
      x + (dx * Math.cos(tilt) - dy * Math.sin(tilt)) * scale,
      y + (dx * Math.sin(tilt) + dy * Math.cos(tilt)) * scale,
    ] as const;
  const dark = rgb('#0d1a22');
  canvas.line(at(-8, -20), at(-6, -72), 2.4 * scale, dark);
  canvas.line(at(-7, -66), at(34, -20), 1.2 * scale, dark);
  canvas.line(at(-7, -66), at(-40, -16), 1.2 * scale, dark);
  canvas.polygon([at(2, -16), at(4, -40), at(24, -40), at(28, -16)], blend(rgb('#c9d4cf'), dark, 0.35));
  canvas.polygon([at(0, -39), at(3, -44), at(26, -44), at(28, -39)], dark);
  canvas.polygon([at(8, -35), at(8, -26), at(21, -26), at(21, -35)], rgb('#ffd68f'));
  canvas.polygon(
    [at(-50, -18), at(-40, 10), at(38, 10), at(58, -24), at(30, -14), at(-30, -13)],
    blend(rgb('#a03c2e'), dark, 0.25),
  );
  canvas.polygon([at(-45, -4), at(-40, 10), at(38, 10), at(46, -2)], dark);
  canvas.glow(...at(14, -31), 60 * scale, light, 0.7);
  canvas.glow(...at(-6, -74), 26 * scale, rgb('#ff9d6b'), 1);
}

function rain(canvas: Canvas, seconds: number, strength: number): void {
  // A drop's place follows from its number and the time, and it comes in again at the top after
  // 800 rows. Nearer drops are faster, longer and thicker.
  for (let drop = 0; drop < 90; drop++) {
    const near = 0.5 + (drop % 7) / 9;
    const y = ((drop * 97 + seconds * 900 * near) % 800) - 60;
    // `%` keeps the minus sign in JavaScript, and drops drift to the left, so 1400 is added and
    // the remainder taken again. Drop 0 after one second: -130 becomes 1270, less 40 is 1230.
    const x = ((((drop * 331 - seconds * 260 * near) % 1400) + 1400) % 1400) - 40;
    canvas.line([x, y], [x - 11 * near, y + 40 * near], 1.2 * near, rgb('#b9cfd2'), 0.2 * strength);
  }
}

/** The keeper's light looks for a boat in the storm. */
export function storm(canvas: Canvas, seconds: number): void {
  // Each term is a peak that falls off in a straight line on both sides. The one at 6.2 is 0.64
  // one frame away, 0.28 two frames away and then gone, so it lights five frames. The thunder in
  // the score is timed to these numbers.
  const flash = Math.max(
    0,
    1 - Math.abs(seconds - 6.2) * 9,
    0.7 - Math.abs(seconds - 6.5) * 7,
    1 - Math.abs(seconds - 15.1) * 8,
  );
  canvas.sky((y) => blend(stormSky(y / HORIZON), [0.75, 0.85, 0.9], flash * 0.35));
  const ceiling = [
    [170, 170, '#2b454c'],
    [100, 150, '#1d343d'],
    [30, 130, '#101f28'],
  ] as const;
  ceiling.forEach(([y, height, color], index) => {
    // Higher layers are darker and drift faster. The 700 takes them to different stretches of the
    // same ridge, so they do not repeat one another.
    const way = seconds * (14 + index * 12) + index * 700;
    const edge = Array.from(
      { length: 65 },
      (_, step) => [step * 20, y + clouds(step * 20 + way) ** 1.5 * height] as const,
    );
    canvas.polygon([[0, -1], ...edge, [1280, -1]], blend(rgb(color), [0.7, 0.8, 0.85], flash * 0.4), 0.8);
  });
  lightBeam(canvas, seconds, 0.85);
  tower(canvas, rgb('#c8d3cf'), rgb('#0e1b23'));
  waves(canvas, seconds, 1, HORIZON, 690, [rgb('#4a6a6d'), rgb('#0c2029')], (top) => {
    fishingBoat(canvas, 210 + seconds * 16, top, 1.05, rgb('#ffd68f'));
  });
  rain(canvas, seconds, 1);
}

/** The morning after: the boat is coming home. */
export function calm(canvas: Canvas, seconds: number): void {
  // Drives the whole dawn: as it goes from 0 to 1 in 17 seconds, stars, moon and beam fade while
  // sky, sea and glints brighten.
  const light = ease(0, 17, seconds);
  canvas.sky((y) =>
    blend(blend(clearSky(y / HORIZON), stormSky(y / HORIZON), 0.35), clearSky(y / HORIZON), light),
  );
  drawStars(canvas, stars, seconds, { strength: 0.7 * (1 - light * 0.8) });
  drawMoon(canvas, 330, 120, 20, rgb('#e8ecff'), 0.8 - 0.3 * light);
  canvas.glow(480, HORIZON + 10, 560, rgb('#ffb37a'), 0.3 + 0.45 * light);
  // At first the top of the sun is at row 475, just under the horizon; at the end its middle is 18
  // above it. The glow behind it and the glints on the water use the same column, 480.
  canvas.disc(480, HORIZON + 34 - 52 * light, 27, rgb('#fff0cc'), { softness: 2 });
  drawClouds(canvas, clouds, {
    y: 230,
    height: 50,
    shift: seconds * 6,
    color: rgb('#d99a92'),
    opacity: 0.45,
  });
  drawClouds(canvas, clouds, {
    y: 320,
    height: 34,
    shift: seconds * 9 + 900,
    color: rgb('#ffc9a4'),
    opacity: 0.5,
  });
  lightBeam(canvas, seconds, 0.5 * (1 - light));
  tower(canvas, rgb('#f4e4d4'), rgb('#232c45'));
  const sea: [Color, Color] = [
    blend(rgb('#8a7f95'), rgb('#e2ad97'), light),
    blend(rgb('#142a44'), rgb('#2b4766'), light),
  ];
  waves(canvas, seconds, 0.12, HORIZON, 690, sea, (top) =>
    fishingBoat(canvas, 260 + seconds * 22, top, 1.2, rgb('#ffd68f')),
  );
  for (let glint = 0; glint < 40; glint++) {
    const y = HORIZON + 4 + (glint / 40) ** 1.6 * 230;
    const wide = 10 + glint * 2.2 + 12 * Math.sin(seconds * 1.4 + glint * 1.9);
    const x = 480 + Math.sin(glint * 2.7 + seconds * 0.7) * glint * 1.5;
    canvas.glow(x, y, wide, rgb('#ffe3b5'), 0.75 * light + 0.1, wide / 3.4);
  }
}
