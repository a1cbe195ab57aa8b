/*
 * Paints the scenes of a night train film, one frame for each call, from a canvas and a time in
 * seconds. Ridges, forests and stars are made once when the module loads and shared by the scenes,
 * which read them at different offsets to show other parts of the same land. A scene paints from
 * back to front: sky, stars and mountains first, then the train, then what stands before it, so
 * the order of the calls decides what hides what. Movement comes from the time alone, with nearer
 * layers shifted faster than distant ones. The scenes keep no state between calls, so frames can
 * be drawn in any order.
 */
import { blend, type Canvas, type Color, ease, rgb } from './canvas.ts';
import {
  createForest,
  createRidge,
  createStars,
  drawClouds,
  drawMoon,
  drawMountains,
  drawStars,
  shades,
} from './scenery.ts';
import { drawTrain } from './train.ts';

/**
 * Place 0 is the top of the sky and 1 the horizon. The scenes stretch or cut this range to choose
 * how much of the pale lower part is seen.
 */
const nightSky = shades([
  [0, '#0a1233'],
  [0.35, '#1b2c63'],
  [0.62, '#45548f'],
  [0.8, '#8c7fa6'],
  [1, '#c99a9c'],
]);
const moonlight = rgb('#dfe6ff');
const stars = createStars('valley', 170);
const far = createRidge('far', { period: 230, octaves: 5 });
const middle = createRidge('middle', { period: 300, octaves: 5 });
const near = createRidge('near', { period: 520, octaves: 4 });
const clouds = createRidge('clouds', { period: 260, octaves: 3 });
const pines = createForest('pines', { spacing: 24, height: 66 });
const bigPines = createForest('big pines', { spacing: 90, height: 270, tiers: 9 });

/** The train crosses a viaduct between two mountains. */
export function valley(canvas: Canvas, seconds: number): void {
  // The distance the view has moved; each layer takes its own share of it. After 10 seconds it is
  // 90, which moves the far mountains by 13.5 pixels, the viaduct by 45 and the near wood by 72.
  const pan = seconds * 9;
  canvas.sky((y) => nightSky(y / 520));
  // The shift is added to a star's x, while the ridges are read further ahead, so it has to be
  // negative for both to move left.
  drawStars(canvas, stars, seconds, { shift: -pan * 0.05 });
  drawMoon(canvas, 930 - pan * 0.08, 150, 34, moonlight);
  drawClouds(canvas, clouds, {
    y: 260,
    height: 46,
    shift: pan * 0.2 + seconds * 3,
    color: rgb('#7d83b5'),
    opacity: 0.35,
  });

  // Rows count downwards, so the height is subtracted. The power lowers the middle heights more
  // than the peaks: a ridge value of 0.5 in the far range gives row 336, where a plain product
  // would give 290.
  const range = (ridge: (x: number) => number, depth: number, y: number, height: number) => (x: number) =>
    y - ridge(x + pan * depth) ** 1.4 * height;
  drawMountains(canvas, range(far, 0.15, 480, 380), {
    light: rgb('#7f8fcb'),
    rock: rgb('#4f5f9d'),
    mist: rgb('#a596b3'),
    from: 220,
    to: 500,
  });
  drawMountains(canvas, range(middle, 0.3, 580, 330), {
    light: rgb('#5a6db0'),
    rock: rgb('#34447f'),
    mist: rgb('#837fa8'),
    from: 380,
    to: 600,
  });

  // Comes after the mountains and before the two lands below, whose hills and trees hide the feet
  // of the pillars.
  viaduct(canvas, 520, pan * 0.5, seconds);

  const [from, to] = [rgb('#17224c'), rgb('#0a1029')];
  canvas.land(
    (x) => {
      // Ground and trees are read at the same place, so the trees stay rooted while the land
      // moves.
      const place = x + pan * 0.8;
      return 700 - near(place) ** 1.5 * 190 - pines(place) * 0.8;
    },
    (row) => blend(from, to, ease(540, 720, row)),
    { softness: 1.2 },
  );
  // The foremost layer is almost black and has a softer edge than the wood behind it. The ridge is
  // stretched and read from another place, so that it doesn't repeat the outline above.
  canvas.land(
    (x) => 850 - near(x * 0.4 + pan * 0.9 + 300) * 120 - bigPines(x + pan * 1.9),
    () => rgb('#050917'),
    { softness: 2.5 },
  );
}

function viaduct(canvas: Canvas, y: number, shift: number, seconds: number): void {
  // Serves as a paint by row for the pillars and arches, and is called once with y for the flat
  // colour of the deck.
  const stone = (row: number) => blend(rgb('#1f2b58'), rgb('#7c7aa4'), ease(y, y + 190, row));
  const span = 118;
  // The train goes first: the deck painted next covers its lowest rows, so it seems to run behind
  // the edge.
  drawTrain(canvas, -60 + seconds * 150, {
    y: y - 4,
    scale: 0.42,
    haze: rgb('#45548f'),
    hazy: 0.18,
    seconds,
  });
  canvas.rect(0, y - 4, canvas.width, 13, stone(y));
  for (let index = -1; index < 13; index++) {
    // The remainder lets 14 pillars stand for an endless row. With a shift of 130, pillar 0 stands
    // at -12, just where pillar 1 stood at a shift of 12. The last one never gets further left
    // than 1298, so no gap opens in a picture 1280 wide.
    const x = index * span - (shift % span);
    canvas.polygon(
      [
        [x - 9, y + 8],
        [x + 9, y + 8],
        [x + 12, 720],
        [x - 12, 720],
      ],
      stone,
    );
    // Half an ellipse from the right pillar over the top to the left one, its ends at y + 56 and
    // its crown at y + 12.
    const arch = Array.from({ length: 17 }, (_, step) => {
      const angle = (step / 16) * Math.PI;
      return [x + span / 2 + Math.cos(angle) * (span / 2 - 9), y + 56 - Math.sin(angle) * 44] as const;
    });
    // The outline goes down the left pillar, along the arch and up the right one, which fills only
    // the stone between arch and deck. The arch is reversed because its points were made from
    // right to left.
    canvas.polygon(
      [[x + 9, y + 8], [x + 9, y + 56], ...arch.reverse(), [x + span - 9, y + 56], [x + span - 9, y + 8]],
      stone,
    );
  }
  // A half-transparent layer with a very wide edge, laid over the pillars to sink them in mist.
  canvas.land(
    () => y + 120,
    () => rgb('#8d88ad'),
    { softness: 170, opacity: 0.5 },
  );
}

const warm = rgb('#ffd08a');
const hills = createRidge('hills', { period: 380, octaves: 4 });
const wood = createForest('wood', { spacing: 34, height: 120, tiers: 6 });

/** Beside the train, close enough to see who is awake. */
export function carriages(canvas: Canvas, seconds: number): void {
  // The view travels with the train, so the train hardly moves and the things beside the track
  // rush past by this distance.
  const way = seconds * 620;
  canvas.sky((y) => nightSky(0.1 + (y / 720) * 0.75));
  drawStars(canvas, stars, seconds, { strength: 0.8, shift: -seconds * 1.5 });
  drawMoon(canvas, 250 - seconds * 2, 120, 24, moonlight, 0.9);
  drawMountains(canvas, (x) => 420 - far(x + seconds * 14 + 900) ** 1.4 * 260, {
    light: rgb('#6f80bd'),
    rock: rgb('#46558f'),
    mist: rgb('#6d70a5'),
    from: 220,
    to: 430,
  });
  const [crown, foot] = [rgb('#22305f'), rgb('#3a4578')];
  canvas.land(
    (x) => 455 - hills(x + seconds * 60) * 90 - wood(x + seconds * 60) * 0.5,
    (y) => blend(crown, foot, ease(330, 470, y)),
    { softness: 1.5 },
  );
  canvas.land(
    () => 540,
    () => rgb('#0c122b'),
    { softness: 30 },
  );
  // The train drifts 60 pixels to either side, once in about 12.6 seconds. The ground painted
  // afterwards from row 588 covers what lies below the rails.
  drawTrain(canvas, 1500 + Math.sin(seconds * 0.5) * 60, { y: 590, scale: 2.9, seconds, coaches: 4 });
  const ground = rgb('#0a0f24');
  canvas.land(
    () => 588,
    () => ground,
  );
  canvas.rect(0, 587, canvas.width, 3, rgb('#56618f'), 0.8);
  canvas.land(
    () => 600,
    (y) => blend(rgb('#4a3a3c'), ground, ease(600, 690, y)),
    { softness: 16, opacity: 0.6 },
  );
  for (let pole = 0; pole < 3; pole++) {
    // Three poles, 900 apart, share a loop of 2700, so one passes about every 1.45 seconds. They
    // jump back from -1300 to 1400, both outside the picture.
    const x = 1400 - ((way + pole * 900) % 2700);
    // Five thin strips, 5 pixels apart, overlap in the middle and leave the sides fainter, which
    // looks like the blur of speed.
    for (let blur = -2; blur <= 2; blur++) canvas.rect(x + blur * 5, 0, 14, 720, rgb('#060918'), 0.3);
  }
  // Scaling x and way together stretches the shapes without slowing them: trees stand about 212
  // pixels apart, yet still pass at 620 pixels a second.
  canvas.land(
    (x) => 716 - wood((x + way) * 0.16) * 0.45 - hills((x + way) * 0.4) * 34,
    () => rgb('#04060f'),
    { softness: 9 },
  );
  // At 1700 the glow of radius 420 only just reaches 1280, and at -1600 it is long gone, so the
  // lamp's jump back isn't seen. One passes about every 5.2 seconds.
  const lamp = 1700 - ((way * 1.02) % 3300);
  canvas.glow(lamp, 250, 420, warm, 0.5);
}

const dawnSky = shades([
  [0, '#26335f'],
  [0.3, '#5a6796'],
  [0.55, '#b98f9f'],
  [0.75, '#f3b48e'],
  [0.9, '#ffdcae'],
  [1, '#ffe9c9'],
]);
const daySky = shades([
  [0, '#5f86b8'],
  [0.4, '#a3bdd4'],
  [0.7, '#f2d9c0'],
  [1, '#fff0d8'],
]);
/**
 * The row of the waterline. Both skies end here, and mountains, train and reflection are placed
 * from it.
 */
const SHORE = 430;

/** First light over a lake; `light` grows from dawn to morning. */
export function lake(canvas: Canvas, seconds: number, { light = 0, train = true } = {}): void {
  canvas.sky((y) => blend(dawnSky(y / SHORE), daySky(y / SHORE), light));
  drawStars(canvas, stars, seconds, { strength: 0.4 * (1 - light) });
  const sun: Color = rgb('#fff1cf');
  // At the start of dawn the sun's centre is at row 436, below the waterline, where the shore land
  // painted later hides it. Full light lifts it to 316, and time by another 1.6 rows a second.
  const sunY = SHORE + 6 - 120 * light - seconds * 1.6;
  canvas.glow(820, sunY, 620, rgb('#ffc18a'), 0.65);
  canvas.disc(820, sunY, 30, sun, { softness: 2 });
  canvas.glow(820, sunY, 110, sun, 0.8);
  drawClouds(canvas, clouds, { y: 170, height: 40, shift: seconds * 5, color: rgb('#ffd9c0'), opacity: 0.5 });
  drawClouds(canvas, clouds, {
    y: 250,
    height: 26,
    shift: seconds * 8 + 700,
    color: rgb('#ffe4c8'),
    opacity: 0.55,
  });
  // Shared by both ranges, so their feet fade into the same air as the light grows.
  const mist = blend(rgb('#eeb59a'), rgb('#e9d6c6'), light);
  drawMountains(canvas, (x) => SHORE + 8 - far(x + 300) ** 1.5 * 300, {
    light: blend(rgb('#c98f93'), mist, 0.2),
    rock: rgb('#8a7897'),
    mist,
    from: 180,
    to: SHORE,
  });
  drawMountains(canvas, (x) => SHORE + 12 - middle(x * 1.2 + 1500) ** 2.2 * 240, {
    light: rgb('#94798f'),
    rock: rgb('#5c5a80'),
    mist: blend(rgb('#a98797'), mist, light * 0.5),
    from: 280,
    to: SHORE + 30,
  });
  if (train)
    drawTrain(canvas, 150 + seconds * 120, {
      y: SHORE - 5,
      scale: 0.42,
      haze: rgb('#a98797'),
      hazy: 0.25,
      seconds,
    });
  canvas.land(
    (x) => SHORE - 4 - hills(x) * 5,
    () => rgb('#3d3f63'),
  );
  // Mirrors the picture above the shore, so it has to follow the sun, clouds, mountains and train,
  // and come before the bank, which stands in front of the water.
  canvas.reflect(SHORE + 2, {
    tint: blend(rgb('#5f6388'), rgb('#9db1c4'), light),
    strength: 0.78,
    sway: seconds * 0.16,
  });
  // The trees grow towards the sides: from nothing at x 520 to full height at 80, and again from
  // 980 to 1280. The middle stays open for the view of the lake.
  const bank = (x: number) =>
    742 -
    hills(x * 0.7 + 300) * 90 -
    wood(x + 900) * ease(520, 80, x) * 1.5 -
    wood(x + 300) * ease(980, 1280, x) * 1.2;
  canvas.land(bank, (y) => blend(rgb('#2a2c4c'), rgb('#15172d'), ease(560, 720, y)), { softness: 1.5 });
}

/**
 * Fixed steps and remainders scatter the flakes without random numbers, so they are the same in
 * each run. Flake 4 has x 116, phase 212 and size 2.8.
 */
const snow = Array.from({ length: 80 }, (_, index) => ({
  x: (index * 379) % 1400,
  phase: (index * 53) % 720,
  size: 1 + (index % 5) * 0.45,
}));

/** A small station in the snow; the train comes in. */
export function platform(canvas: Canvas, seconds: number): void {
  canvas.sky((y) => nightSky(0.05 + (y / 720) * 0.7));
  drawMountains(canvas, (x) => 470 - far(x + 2100) ** 1.4 * 330, {
    light: rgb('#6f80bd'),
    rock: rgb('#3f4d88'),
    mist: rgb('#6d70a5'),
    from: 200,
    to: 480,
  });
  canvas.land(
    (x) => 500 - hills(x + 500) * 60 - wood(x + 400) * 0.7,
    (y) => blend(rgb('#1d2852'), rgb('#3a4578'), ease(360, 520, y)),
    { softness: 1.5 },
  );
  // The train comes in from 220 and slows to a stop at 1120 after 3.4 seconds; squaring what is
  // left of the way softens the braking.
  const nose = 1120 - 900 * (1 - ease(0, 3.4, seconds)) ** 2;
  drawTrain(canvas, nose, { y: 548, scale: 1.15, seconds, coaches: 5 });
  canvas.land(
    () => 560,
    (y) => blend(rgb('#8f9ccb'), rgb('#4b578f'), ease(560, 720, y)),
  );
  // The next land covers this one from row 566 down, which leaves a bright strip of 13 rows as the
  // snowy edge.
  canvas.land(
    () => 553,
    () => rgb('#c3cdee'),
    { softness: 1 },
  );
  canvas.land(
    () => 566,
    (y) => blend(rgb('#7482b8'), rgb('#333f73'), ease(560, 720, y)),
  );
  for (const x of [250, 1010]) {
    // The light is painted before the post and the shade, so that these stand dark against it.
    canvas.glow(x, 300, 330, warm, 0.75);
    canvas.glow(x, 600, 300, warm, 0.5, 3.4);
    canvas.rect(x - 3, 300, 6, 300, rgb('#0b1024'));
    canvas.polygon(
      [
        [x - 26, 300],
        [x - 12, 282],
        [x + 12, 282],
        [x + 26, 300],
      ],
      rgb('#0b1024'),
    );
    canvas.disc(x, 302, 10, rgb('#fff0cf'));
  }
  traveller(canvas, 640, 628, 1.5);
  for (const { x, phase, size } of snow) {
    // Larger flakes seem nearer and fall faster: 50 rows a second at size 1, about 79 at size 2.8.
    // The remainder brings a flake back to the top.
    const y = (phase + seconds * (34 + size * 16)) % 720;
    canvas.disc((x + Math.sin(seconds + phase) * 14 + seconds * 12) % 1290, y, size, rgb('#eef2ff'), {
      softness: 1.6,
      opacity: 0.75,
    });
  }
}

/** Seen from behind: a coat, a hat and one suitcase. */
function traveller(canvas: Canvas, x: number, y: number, scale: number): void {
  // Offsets are counted from the point between the feet, upwards negative, so the whole figure
  // follows x, y and scale.
  const at = (dx: number, dy: number) => [x + dx * scale, y + dy * scale] as const;
  const coat = rgb('#10152e');
  // The long shadow on the snow lies under the figure and is therefore painted first.
  canvas.polygon([at(-70, 2), at(-8, -2), at(8, -2), at(-30, 10)], rgb('#2b3768'), 0.7);
  canvas.polygon([at(-9, -2), at(-8, -20), at(-1, -20), at(-2, -2)], coat);
  canvas.polygon([at(2, -2), at(1, -20), at(8, -20), at(9, -2)], coat);
  canvas.polygon([at(-15, -16), at(-12, -58), at(-7, -66), at(7, -66), at(12, -58), at(15, -16)], coat);
  canvas.disc(...at(0, -74), 7.5 * scale, coat);
  canvas.polygon([at(-13, -77), at(-7, -79), at(-6, -86), at(6, -86), at(7, -79), at(13, -77)], coat);
  canvas.polygon([at(12, -60), at(19, -32), at(16, -30), at(9, -50)], coat);
  canvas.rect(...at(11, -28), 17 * scale, 24 * scale, rgb('#8d4a3a'));
  canvas.rect(...at(11, -18), 17 * scale, 2 * scale, rgb('#5d2c26'));
  canvas.line(at(-8, -63), at(9, -62), 5 * scale, rgb('#b5523f'));
}

/** A locomotive among the stars, as points from the left. */
const constellation = [
  [330, 400],
  [330, 250],
  [300, 250],
  [300, 225],
  [470, 225],
  [470, 250],
  [450, 250],
  [450, 300],
  [600, 300],
  [600, 235],
  [585, 215],
  [655, 215],
  [640, 235],
  [640, 300],
  [760, 300],
  [800, 330],
  [800, 400],
  [860, 440],
  [780, 440],
  [330, 440],
  [330, 400],
] as const;

/** Stars join into a picture before a film begins. */
export function feature(canvas: Canvas, seconds: number): void {
  // Over 11 seconds the mountains climb 60 rows and the nearer hills 30.
  const rise = ease(0, 11, seconds);
  canvas.sky((y) => nightSky((y / 720) * 0.62 + 0.02));
  drawStars(canvas, stars, seconds, { strength: 0.9, shift: -seconds * 2 });
  const drawn = ease(1, 5.5, seconds) * (constellation.length - 1);
  const shine = 1 - 0.55 * ease(6, 9, seconds);
  constellation.forEach(([x, y], index) => {
    const at = [x + 65, y - 30] as const;
    const next = constellation[index + 1];
    const share = Math.min(1, drawn - index);
    if (next && share > 0) {
      const end = [at[0] + (next[0] - x) * share, at[1] + (next[1] - y) * share] as const;
      canvas.line(at, end, 1.6, rgb('#bfd0ff'), 0.55 * shine);
    }
    // A star swells from radius 9 to 19 as the line reaches it and shrinks again as the line moves
    // on. Stars not yet reached are dimmer.
    canvas.glow(
      ...at,
      9 + 10 * Math.max(0, 1 - Math.abs(drawn - index)),
      rgb('#eaf0ff'),
      (share > 0 ? 1.5 : 0.7) * shine,
    );
  });
  for (const [x, y] of [
    [445, 412],
    [560, 412],
    [690, 412],
  ] as const) {
    // The angle reached so far, a full turn after 6 seconds. The circle is made of short lines,
    // the last one cut at this angle so that it grows evenly.
    const wheel = ease(4.6, 6, seconds) * Math.PI * 2;
    for (let angle = 0; angle < wheel; angle += 0.2) {
      const point = (turn: number) => [x + Math.cos(turn) * 30, y + 12 + Math.sin(turn) * 30] as const;
      canvas.line(point(angle), point(Math.min(wheel, angle + 0.2)), 1.6, rgb('#bfd0ff'), 0.55 * shine);
    }
  }
  drawMountains(canvas, (x) => 760 - 60 * rise - far(x + 300) ** 1.4 * 260, {
    light: rgb('#5a6db0'),
    rock: rgb('#2c3a74'),
    mist: rgb('#5b6099'),
    from: 480,
    to: 720,
  });
  canvas.land(
    (x) => 770 - 30 * rise - hills(x) * 60 - pines(x) * 0.9,
    () => rgb('#0a1029'),
    { softness: 1.5 },
  );
}
