/*
 * Makes and paints the scenery that scenes share: ridges, forests, stars, moon and clouds. The
 * create functions draw their random numbers once from a name and return a height function or a
 * list of stars, so the same name gives the same land in every frame. The draw functions take such
 * shapes, with a shift or a time for movement, and add them to what the canvas already holds.
 * Heights become rows in the caller, which subtracts them from a ground line.
 */
import { createNoise, randomFrom } from '../posters/noise.ts';
import { blend, type Canvas, type Color, ease, ramp, rgb } from './canvas.ts';

/** A height for each place, always the same one for the same name. */
export function createRidge(name: string, { period, octaves = 4 }: { period: number; octaves?: number }) {
  const noise = createNoise(randomFrom(name));
  return (x: number) => noise(x / period + 1000, octaves);
}

/** Conifers on a ridge: how far they rise above the ground. */
export function createForest(
  name: string,
  { spacing, height, tiers = 5 }: { spacing: number; height: number; tiers?: number },
) {
  const random = randomFrom(name);
  // The 64 trees repeat for ever: with a spacing of 24 the wood starts again after 1536 pixels.
  // The mask below also works left of zero, where index -1 takes tree 63.
  const trees = Array.from({ length: 64 }, () => ({
    shift: random() * 0.7 - 0.35,
    tall: 0.4 + random() * 0.6,
  }));
  return (x: number) => {
    const place = x / spacing;
    const middle = Math.floor(place);
    let top = 0;
    // A tree may stand 0.35 off the middle of its place and reach about 0.43 to each side, so it
    // can lean into the next place but no further.
    for (let index = middle - 1; index <= middle + 1; index++) {
      const { shift, tall } = trees[index & 63]!;
      // Distance from the trunk counted in tiers: 0 at the top and `tiers` at the outer edge of
      // the foot, with smaller trees narrower.
      const tier = ((Math.abs(place - index - 0.5 - shift) * 2.3) / (0.6 + 0.4 * tall)) ** 0.75 * tiers;
      const branch = Math.floor(tier);
      // Within a branch the outline falls by 0.45 of a tier, then drops the rest at once, which
      // makes the jagged edge. With 5 tiers and a tree of full height it slopes from 0.8 to 0.71
      // and then jumps to 0.6. Beyond the foot the value is negative and the ground's 0 wins.
      top = Math.max(top, (1 - (branch + 0.45 * (tier - branch)) / tiers) * tall);
    }
    return top * height;
  };
}

/** Mountains with light on the slopes that face the moon, and mist at their feet. */
export function drawMountains(
  canvas: Canvas,
  topAt: (x: number) => number,
  { light, rock, mist, from, to }: { light: Color; rock: Color; mist: Color; from: number; to: number },
): void {
  const paint = (color: Color) => (y: number) => blend(color, mist, ease(from, to, y));
  // Heights are worked out once for each column, with 30 more on both sides, because the rock
  // below looks up to 24 columns ahead.
  const tops = Float32Array.from({ length: canvas.width + 60 }, (_, x) => topAt(x - 30));
  canvas.land((x) => tops[x + 30]!, paint(light));
  // The larger row is the lower one. Where the mountain falls to the right, from 300 to 320 within
  // 24 columns, rock begins at 327 and leaves 27 rows of light; where it rises, rock reaches
  // almost to the edge.
  canvas.land((x) => Math.max(tops[x + 30]!, tops[x + 54]! + 7, tops[x + 40]! + 3), paint(rock), {
    softness: 3,
  });
}

export const shades = (stops: [place: number, hex: string][]) => {
  const colors = stops.map(([place, hex]) => [place, rgb(hex)] as const);
  return (place: number) => ramp(colors, place);
};

export interface Star {
  x: number;
  y: number;
  size: number;
  phase: number;
}

export function createStars(name: string, count: number, { width = 1280, height = 460 } = {}): Star[] {
  const random = randomFrom(name);
  // The powers crowd the stars towards the top and keep them small: half of them are expected
  // below size 0.28, while a few come near 1.
  return Array.from({ length: count }, () => ({
    x: random() * width,
    y: random() ** 1.3 * height,
    size: 0.25 + random() ** 5 * 0.75,
    phase: random() * 7,
  }));
}

export function drawStars(
  canvas: Canvas,
  stars: Star[],
  seconds: number,
  { strength = 1, shift = 0 } = {},
): void {
  for (const { x, y, size, phase } of stars) {
    const twinkle = 0.75 + 0.25 * Math.sin(seconds * 1.5 + phase);
    // A star that leaves on one side returns on the other: x 10 with a shift of -30 gives 1260.
    // The shift must not go below -1280.
    canvas.glow((x + shift + 1280) % 1280, y, 2 + size * 3, WHITE, strength * twinkle * (0.5 + size));
  }
}

export function drawMoon(
  canvas: Canvas,
  x: number,
  y: number,
  radius: number,
  color: Color,
  strength = 1,
): void {
  canvas.glow(x, y, radius * 9, color, 0.3 * strength);
  canvas.glow(x, y, radius * 3.2, color, 0.35 * strength);
  canvas.disc(x, y, radius, blend(color, WHITE, 0.5), { softness: 1.6, opacity: strength });
  const sea = blend(color, [0.55, 0.58, 0.7], 0.55);
  for (const [dx, dy, size] of MOON_SEAS) {
    canvas.disc(x + dx * radius, y + dy * radius, size * radius, sea, {
      softness: radius * 0.3,
      opacity: 0.35 * strength,
    });
  }
}

/** Long soft clouds that drift. */
export function drawClouds(
  canvas: Canvas,
  cover: (x: number) => number,
  {
    y,
    height,
    shift,
    color,
    opacity = 0.5,
  }: { y: number; height: number; shift: number; color: Color; opacity?: number },
): void {
  // Cover below 0.45 gives clear sky, and the cloud reaches its full height from 0.85 on.
  const tall = Float32Array.from(
    { length: canvas.width },
    (_, x) => ease(0.45, 0.85, cover(x + shift)) * height,
  );
  canvas.each(0, y - height, canvas.width, y + height * 0.5, (at, x, row) => {
    const size = tall[x]!;
    if (size < 1) return;
    const above = (y - row) / size;
    // A cloud fades slowly upwards over its own height and faster below its base line. The last
    // factor thins out low clouds, so that they end without a hard edge.
    const share = (above > 0 ? ease(1, 0.2, above) : ease(-0.5, 0, above)) * ease(2, height * 0.6, size);
    if (share > 0) canvas.mix(at, ...color, share * opacity);
  });
}

export const WHITE: Color = [1, 1, 1];
const MOON_SEAS = [
  [-0.3, -0.25, 0.32],
  [0.18, -0.38, 0.22],
  [0.3, 0.1, 0.26],
  [-0.12, 0.36, 0.2],
] as const;
