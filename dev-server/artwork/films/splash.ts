/**
 * Draws the films of public/splash, in which the service's lantern is lit: npx tsx dev-server/artwork/films/splash.ts
 * Needs ffmpeg with libx264.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { logo } from '../../data/logo.ts';
import { blend, Canvas, ease, rgb } from './canvas.ts';

type Point = readonly [x: number, y: number];

const folder = resolve(__dirname, '../../../public/splash');
const RATE = 30;
const SECONDS = 1.5;
/**
 * Width and height have to be even, as yuv420p stores colour for blocks of two by two pixels.
 */
const screens = { portrait: [1080, 2160], landscape: [1920, 1280] } as const;

const black = rgb('#000000');
const coldMetal = rgb('#2b2119');
const coldGlass = rgb('#17100c');
const flame = rgb('#ffd08a');
const ember = rgb('#e85d2f');
const halo = rgb('#ff8a3c');

/** The wordmark's outlines, of which the last path of the logo consists: lines and simple curves. */
function readLetters(): Point[][] {
  const outlines: Point[][] = [];
  // Picks the path by its white fill directly after the outline, so a change to the order of these
  // attributes in the logo leaves the film without its word.
  const path = logo.match(/d="([^"]+)" fill="#fff"/)?.[1] ?? '';
  let [x, y] = [0, 0];
  // Absolute commands only: a path with small letters for relative ones would be misread.
  for (const [, command, values = ''] of path.matchAll(/([MLHVQZ])([^MLHVQZ]*)/g)) {
    const numbers = values.match(/-?[\d.]+/g)?.map(Number) ?? [];
    const from = [x, y] as const;
    if (command === 'M') outlines.push([]);
    // H and V carry one coordinate and keep the other. The remaining commands end in their target
    // point, so the last two numbers are taken, also for Q, which has its control point before
    // them.
    if (command === 'H') x = numbers[0]!;
    else if (command === 'V') y = numbers[0]!;
    else if (command !== 'Z') [x, y] = numbers.slice(-2) as [number, number];
    const outline = outlines.at(-1)!;
    if (command === 'Q') {
      const [controlX, controlY] = numbers as [number, number];
      const along = (share: number, start: number, control: number, end: number) =>
        start * (1 - share) ** 2 + 2 * control * share * (1 - share) + end * share ** 2;
      // Three points on the curve and its end replace it by four straight lines. From 0 to 10 with
      // the control at 10, half way gives 7.5.
      for (const share of [0.25, 0.5, 0.75])
        outline.push([along(share, from[0], controlX, x), along(share, from[1], controlY, y)]);
    }
    if (command !== 'Z') outline.push([x, y]);
  }
  return joinHoles(outlines);
}

/** A hole belongs to the letter around it: joined by an edge there and back, both are one shape. */
function joinHoles(outlines: Point[][]): Point[][] {
  // An outline that ends left of the preceding letter's right edge counts as a hole in it. This
  // relies on the logo listing letters from left to right, each directly followed by its holes.
  const right = (points: readonly Point[]) => Math.max(...points.map(([x]) => x));
  const letters: Point[][] = [];
  for (const outline of outlines) {
    const letter = letters.at(-1);
    if (letter && right(outline) < right(letter))
      letter.push(letter[0]!, ...outline, outline[0]!, letter[0]!);
    else letters.push([...outline]);
  }
  return letters;
}

/**
 * Read once, in the logo's own units; draw scales and places them for each frame.
 */
const letters = readLetters();
const WORD_MIDDLE = 68.3;

/** The right side of the glass, as the logo has it. */
const glassSide: Point[] = Array.from({ length: 25 }, (_, step) => {
  // Runs from -1 at the top to 1 at the bottom. The side bulges from 18.6 at both ends to 22.6 in
  // the middle, over the heights 10 to 30.4.
  const across = (step - 12) / 12;
  return [18.6 + 4 * (1 - Math.abs(across) ** 1.9), 20.2 + 10.2 * across];
});
/**
 * The left side mirrors the right one about x 12. It is reversed so that the outline goes round
 * without crossing itself.
 */
const glass = [...glassSide, ...glassSide.map(([x, y]) => [24 - x, y] as const).reverse()];

function drawLantern(canvas: Canvas, x: number, y: number, scale: number, power: number): void {
  // Puts the logo's point 12, 20 at x, y; the other lantern parts follow from it.
  const place = ([left, top]: Point): Point => [x + (left - 12) * scale, y + (top - 20) * scale];
  const stroke = (from: Point, to: Point, width: number, color: readonly [number, number, number]) => {
    canvas.line(place(from), place(to), width * scale, color);
    // Discs at both ends round off the line.
    for (const end of [from, to]) canvas.disc(...place(end), (width / 2) * scale, color);
  };
  const metal = blend(coldMetal, flame, power);
  stroke([12, 1.6], [12, 4.6], 2.6, metal);
  stroke([6.6, 6.2], [17.4, 6.2], 2.6, metal);
  stroke([6.6, 34.4], [17.4, 34.4], 2.6, metal);
  canvas.polygon(glass.map(place), (row) => {
    // Undoes `place` for a row, so the colour runs from flame at the top of the glass to ember at
    // its foot at any scale.
    const warm = blend(flame, ember, ease(10, 30.4, (row - y) / scale + 20));
    return blend(coldGlass, warm, power);
  });
  const corners: Point[] = [
    [10.4, 17.2],
    [10.4, 23.2],
    [15.1, 20.2],
  ];
  canvas.polygon(corners.map(place), black);
  // Strokes along the edges widen the triangle and round its corners.
  corners.forEach((corner, index) => {
    stroke(corner, corners[(index + 1) % 3]!, 2.2, black);
  });
}

function draw(canvas: Canvas, seconds: number): void {
  const { width, height } = canvas;
  // One unit is a pixel on the portrait screen and about 0.89 on the landscape one, where the
  // height sets the limit.
  const unit = Math.min(width, height * 0.75) / 1080;
  const [x, y] = [width / 2, height / 2 - 70 * unit];
  // The wick catches, hesitates, and burns.
  const power = 0.35 * ease(0.08, 0.2, seconds) + 0.65 * ease(0.3, 0.75, seconds);
  // The same canvas serves all frames, so this also wipes the previous one.
  canvas.sky(() => black);
  canvas.glow(x, y, 900 * unit, halo, 0.34 * power);
  canvas.glow(x, y, 330 * unit, flame, 0.4 * power);
  drawLantern(canvas, x, y, 7.5 * unit, power);

  const scale = 3.4 * unit;
  letters.forEach((letter, index) => {
    // Each letter starts 0.035 seconds after the one before: letter 3 appears from 0.505 to 0.905
    // seconds, rising by 14 units as it turns from flame to white.
    const share = ease(0.4, 0.8, seconds - index * 0.035);
    if (share === 0) return;
    const top = y + 205 * unit + 14 * unit * (1 - share);
    const shape = letter.map(
      ([left, down]) => [x + (left - WORD_MIDDLE) * scale, top + down * scale] as const,
    );
    canvas.polygon(shape, blend(flame, [1, 1, 1], share), share);
  });
}

async function make(name: keyof typeof screens): Promise<void> {
  const [width, height] = screens[name];
  // Raw frames carry no header, so size, pixel format and rate have to be told here and match the
  // bytes written below.
  const input = `-v error -y -f rawvideo -pix_fmt rgb24 -s ${width}x${height} -r ${RATE} -i -`;
  const output =
    '-c:v libx264 -preset veryslow -tune animation -crf 27 -x264-params aq-mode=3 -pix_fmt yuv420p';
  const container = '-fflags +bitexact -movflags +faststart';
  // The path is passed apart from the split options, so that spaces in it don't break it up.
  const ffmpeg = spawn(
    'ffmpeg',
    [...`${input} ${output} ${container}`.split(' '), join(folder, `${name}.mp4`)],
    { stdio: ['pipe', 'inherit', 'inherit'] },
  );
  // Listens before the first frame is written, so an early end of ffmpeg isn't missed.
  const ended = once(ffmpeg, 'close');
  const canvas = new Canvas(width, height);
  for (let frame = 0; frame < SECONDS * RATE; frame++) {
    draw(canvas, frame / RATE);
    // A false result means the pipe is full; waiting for it to drain keeps large raw frames from
    // piling up in memory.
    if (!ffmpeg.stdin.write(canvas.toBytes())) await once(ffmpeg.stdin, 'drain');
  }
  // The end of the input tells ffmpeg to finish the file, so the exit code can only be awaited
  // after this.
  ffmpeg.stdin.end();
  const [code] = await ended;
  if (code !== 0) throw new Error(`ffmpeg ended with ${code}`);
}

// ffmpeg doesn't create folders, so this one has to exist before either film starts.
mkdirSync(folder, { recursive: true });
Promise.all([make('portrait'), make('landscape')]).catch((error) => {
  console.error(error);
  process.exitCode = 1;
});
