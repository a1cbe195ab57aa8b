/*
 * Paints one frame of a city by a river for a given second of a film that loops. The skylines,
 * stars and clouds are made once at load, and each frame draws them from back to front: sky, far
 * to near buildings, bridge, quay and water. The river must come last, because it mirrors the
 * pixels that are already there. Whatever moves has to be back in place, or out of sight, when the
 * loop ends, so most motion goes through one wave function.
 */
import { randomFrom } from '../posters/noise.ts';
import { blend, type Canvas, type Color, ease, rgb } from './canvas.ts';
import { createRidge, createStars, drawClouds, drawStars, shades } from './scenery.ts';
import { drawTrain } from './train.ts';

/** The film is also a channel that never ends, so after this time everything is back in its place. */
export const CITY_SECONDS = 38.4;
/**
 * The number of times has to be whole, or the value jumps when the film starts over. With 24
 * times, one swing takes 1.6 seconds.
 */
const wave = (seconds: number, times: number) => Math.sin((seconds / CITY_SECONDS) * times * 2 * Math.PI);

const sky = shades([
  [0, '#101a44'],
  [0.35, '#2b3a78'],
  [0.6, '#6f5f9c'],
  [0.8, '#d28b8f'],
  [0.93, '#ffbd85'],
  [1, '#ffd9a3'],
]);
const clouds = createRidge('city clouds', { period: 240, octaves: 3 });
const stars = createStars('city', 70, { height: 220 });
const windowLights = ['#ffd58a', '#ffc06b', '#ffe6b8', '#bfe3ff'].map(rgb);
/**
 * The height in the picture at which the buildings stand and the land begins.
 */
const QUAY = 500;

interface Building {
  x: number;
  width: number;
  height: number;
  roof: 'flat' | 'slope' | 'mast' | 'steps';
  /**
   * Zero times means a steady light; otherwise it is how often the window blinks in one loop. The
   * phase shifts the blinking from window to window.
   */
  windows: { dx: number; dy: number; light: Color; times: number; phase: number }[];
}

function createSkyline(
  name: string,
  { low, high, wide, lit }: { low: number; high: number; wide: number; lit: number },
) {
  // The values are drawn in a fixed order, so one more or one fewer draw changes the buildings
  // after it.
  const random = randomFrom(name);
  const roofs = ['flat', 'flat', 'slope', 'mast', 'steps'] as const;
  const buildings: Building[] = [];
  // Starts left of the picture and goes on past its right edge at 1280, so no gap shows at the
  // sides.
  for (let x = -20; x < 1300; ) {
    const width = Math.round(wide * (0.7 + random() * 0.8));
    // The power favours low buildings: a draw of 0.5 between 60 and 270 gives about 120, not 165.
    const height = low + random() ** 1.8 * (high - low);
    const windows: Building['windows'] = [];
    for (let dy = 14; dy < height - 14; dy += 13) {
      for (let dx = 7; dx < width - 9; dx += 10) {
        // The share of lit windows: 0.2 keeps about one in five, and 0 leaves the far skyline
        // dark.
        if (random() > lit) continue;
        const light = windowLights[Math.floor(random() * windowLights.length)]!;
        windows.push({
          dx,
          dy,
          light,
          times: random() < 0.12 ? 1 + Math.floor(random() * 3) : 0,
          phase: random() * 7,
        });
      }
    }
    buildings.push({ x, width, height, roof: roofs[Math.floor(random() * roofs.length)]!, windows });
    x += width + Math.floor(random() * 8);
  }
  return buildings;
}

const farSkyline = createSkyline('far city', { low: 50, high: 230, wide: 46, lit: 0 });
const middleSkyline = createSkyline('middle city', { low: 60, high: 270, wide: 62, lit: 0.2 });
const nearSkyline = createSkyline('near city', { low: 34, high: 120, wide: 84, lit: 0.42 });

function drawSkyline(canvas: Canvas, buildings: Building[], seconds: number, top: Color, foot: Color): void {
  // The gradient belongs to the picture and not to the building, so high and low ones have the
  // same shade at the same height.
  const paint = (y: number) => blend(top, foot, ease(QUAY - 260, QUAY, y));
  for (const { x, width, height, roof, windows } of buildings) {
    const y = QUAY - height;
    canvas.polygon(
      [
        [x, y + (roof === 'slope' ? 16 : 0)],
        [x + width, y],
        [x + width, QUAY],
        [x, QUAY],
      ],
      paint,
    );
    if (roof === 'steps')
      canvas.polygon(
        [
          [x + width * 0.25, y - 12],
          [x + width * 0.75, y - 12],
          [x + width * 0.75, y + 1],
          [x + width * 0.25, y + 1],
        ],
        paint,
      );
    if (roof === 'mast') {
      canvas.rect(x + width / 2 - 1, y - 34, 2, 35, paint(y));
      // Masts on buildings without lit windows get no lamp. Adding x shifts the pulse for each
      // mast and does not disturb the loop.
      if (windows.length > 0)
        canvas.glow(x + width / 2, y - 34, 11, rgb('#ff5a4a'), 0.6 + 0.6 * wave(seconds + x, 24));
    }
    for (const { dx, dy, light, times, phase } of windows) {
      // The narrow edges around zero make a blinking window switch quickly, on for about half of
      // the time.
      const share = times === 0 ? 0.85 : ease(-0.05, 0.05, wave(seconds + phase * 5, times)) * 0.85;
      if (share > 0) canvas.rect(x + dx, y + dy, 4, 6, light, share);
    }
  }
}

function ferrisWheel(canvas: Canvas, x: number, y: number, radius: number, seconds: number): void {
  const steel = rgb('#2a2f5c');
  canvas.line([x, y], [x - radius * 0.5, QUAY], 5, steel);
  canvas.line([x, y], [x + radius * 0.5, QUAY], 5, steel);
  // One loop turns the wheel by 60 degrees, which is two cabins further. The cabins alternate
  // between two colors, so the last frame leads into the first; a turn by one cabin would swap the
  // colors.
  const turn = (seconds / CITY_SECONDS) * (Math.PI / 3);
  const at = (angle: number, length = radius) =>
    [x + Math.cos(angle) * length, y + Math.sin(angle) * length] as const;
  for (let step = 0; step < 48; step++) {
    const angle = turn + (step / 48) * 2 * Math.PI;
    canvas.line(at(angle), at(angle + Math.PI / 24), 2.4, rgb('#8f7fc0'));
  }
  for (let cabin = 0; cabin < 12; cabin++) {
    const angle = turn + (cabin / 12) * 2 * Math.PI;
    canvas.line([x, y], at(angle), 1, rgb('#6a66a6'), 0.8);
    const [cx, cy] = at(angle);
    const light = cabin % 2 ? rgb('#ff9d7a') : rgb('#ffd58a');
    // The cabins are placed from their point on the rim without turning, so they stay upright.
    canvas.rect(cx - 6, cy - 1, 12, 11, steel);
    canvas.rect(cx - 4, cy + 1, 8, 5, light);
    canvas.glow(cx, cy + 4, 20, light, 0.5);
  }
  canvas.disc(x, y, 7, steel);
}

function bridge(canvas: Canvas, seconds: number): void {
  const steel = rgb('#232853');
  const deck = QUAY - 42;
  // A train in each half of the time, out of sight when the half ends.
  drawTrain(canvas, -40 + (seconds % (CITY_SECONDS / 2)) * 126, {
    y: deck,
    scale: 0.34,
    haze: rgb('#6f5f9c'),
    hazy: 0.15,
    coaches: 4,
    seconds,
  });
  // The deck goes over the train that was drawn before it.
  canvas.rect(0, deck, 1280, 8, steel);
  for (const tower of [690, 1130]) {
    canvas.polygon(
      [
        [tower - 7, QUAY + 6],
        [tower - 4, deck - 150],
        [tower + 4, deck - 150],
        [tower + 7, QUAY + 6],
      ],
      steel,
    );
    for (let cable = 1; cable <= 8; cable++) {
      // The cables reach 26 to 208 pixels out on both sides, and the outer ones start lower on the
      // tower.
      for (const side of [-1, 1])
        canvas.line([tower, deck - 148 + cable * 4], [tower + side * cable * 26, deck], 1.1, steel, 0.8);
    }
    canvas.glow(tower, deck - 152, 13, rgb('#ff5a4a'), 0.7 + 0.5 * wave(seconds, 20));
  }
  // The piers go from 458 down to 508, just past the quay's edge and the line where the mirroring
  // starts.
  for (let pier = 40; pier < 1280; pier += 130) canvas.rect(pier, deck, 8, 50, steel);
}

function river(canvas: Canvas, seconds: number): void {
  // Goes from 1420 to about -270 in one loop. The barge is some 204 pixels long, so it is out of
  // the picture at both ends and its jump back is not seen.
  const barge = 1420 - seconds * 44;
  const at = (dx: number, dy: number) => [barge + dx, 592 + dy] as const;
  // This overwrites the rows below the shore, so the barge has to be drawn after it. The sway
  // makes one full turn in a loop, as the mirroring needs to close.
  canvas.reflect(QUAY + 6, {
    tint: rgb('#1c2350'),
    strength: 0.72,
    sway: (seconds / CITY_SECONDS) * 2 * Math.PI,
    ripple: 1.1,
  });
  const hull = rgb('#141a3c');
  canvas.polygon([at(0, 0), at(14, 17), at(196, 17), at(204, -3)], hull);
  canvas.polygon([at(26, 0), at(30, -22), at(172, -22), at(182, 0)], blend(hull, rgb('#6f5f9c'), 0.3));
  for (let pane = 0; pane < 9; pane++) canvas.rect(...at(36 + pane * 15, -17), 11, 10, rgb('#ffd58a'));
  canvas.glow(...at(100, -8), 130, rgb('#ffd58a'), 0.3, 2);
  canvas.glow(...at(4, -6), 12, rgb('#ff5a4a'), 1);
  // Flat glows below the hull stand in for the barge's own reflection, which the mirroring above
  // does not contain. They get narrower further down.
  for (let streak = 0; streak < 7; streak++)
    canvas.glow(
      ...at(100 + wave(seconds + streak, 9) * 4, 26 + streak * 7),
      90 - streak * 9,
      rgb('#ffd58a'),
      0.3,
      16,
    );
}

/** A river city in the blue hour. */
export function city(canvas: Canvas, seconds: number): void {
  canvas.sky((y) => sky(y / QUAY));
  drawStars(canvas, stars, 0, { strength: 0.6 });
  // The clouds swing to and fro, since a steady drift would not be back in place at the end.
  const drift = 40 * wave(seconds, 1);
  drawClouds(canvas, clouds, { y: 210, height: 54, shift: drift, color: rgb('#a77ba6'), opacity: 0.5 });
  drawClouds(canvas, clouds, {
    y: 300,
    height: 40,
    shift: 900 + drift * 1.5,
    color: rgb('#ffab8f'),
    opacity: 0.5,
  });
  // The light on the horizon comes before the buildings, so they stand dark against it.
  canvas.glow(420, QUAY - 10, 520, rgb('#ffc48a'), 0.45);
  drawSkyline(canvas, farSkyline, seconds, rgb('#6d629f'), rgb('#d99a98'));
  drawSkyline(canvas, middleSkyline, seconds, rgb('#363c78'), rgb('#7c6799'));
  ferrisWheel(canvas, 250, QUAY - 128, 112, seconds);
  drawSkyline(canvas, nearSkyline, seconds, rgb('#1d2350'), rgb('#2c2f62'));
  bridge(canvas, seconds);
  // Covers what lies below the quay; a strip of 6 pixels stays visible above the water.
  canvas.land(
    () => QUAY,
    () => rgb('#141a3c'),
  );
  // The quay lamps have to be lit before the river is drawn, or they would be missing from the
  // water.
  for (let lamp = 0; lamp < 22; lamp++) canvas.glow(lamp * 60 + 20, QUAY - 9, 26, rgb('#ffd58a'), 0.9);
  river(canvas, seconds);
}
