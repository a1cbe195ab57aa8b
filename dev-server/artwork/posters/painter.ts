import { createNoise, randomFrom } from './noise.ts';

/** Where a picture has its subject: on a poster in the middle, on a wide picture beside the words. */
export interface Frame {
  w: number;
  h: number;
  /** The subject's middle. */
  x: number;
  /** The subject's width, the measure for all sizes. */
  u: number;
}

/** From the darkest to the brightest, and one colour that stands out. */
export interface Palette {
  dark: string;
  deep: string;
  mid: string;
  light: string;
  accent: string;
}

export type Scene = (painter: Painter, palette: Palette) => void;
export type Painter = ReturnType<typeof createPainter>;

type Point = [x: number, y: number];
/** A colour with its opacity; alone it is opaque. */
type Stop = string | [color: string, opacity: number];

export const round = (value: number) => Math.round(value * 10) / 10;
const roundSmall = (value: number) => Math.round(value * 100) / 100;

/** How light fades with distance, without the visible rim of a straight fade. */
const GLOW = [1, 0.72, 0.46, 0.26, 0.13, 0.05, 0];
const MIST = [0, 0.05, 0.2, 0.5, 0.8, 0.95, 1, 0.95, 0.8, 0.5, 0.2, 0.05, 0];

export function createPainter(frame: Frame, seed: string) {
  const { w, h } = frame;
  const definitions: string[] = [];
  const shapes: string[] = [];
  const random = randomFrom(seed);
  const between = (low: number, high: number) => low + random() * (high - low);

  function define(tag: string, attributes: string, content: string) {
    const id = `d${definitions.length}`;
    definitions.push(`<${tag} id="${id}" ${attributes}>${content}</${tag}>`);
    return `url(#${id})`;
  }

  function stops(colors: Stop[]) {
    return colors
      .map((stop, index) => {
        const [color, opacity] = typeof stop === 'string' ? [stop, 1] : stop;
        const offset = round((index / Math.max(1, colors.length - 1)) * 1000) / 1000;
        return `<stop offset="${offset}" stop-color="${color}"${opacity < 1 ? ` stop-opacity="${opacity}"` : ''}/>`;
      })
      .join('');
  }

  /** A fill that runs from one point to the other. */
  function fade(from: Point, to: Point, ...colors: Stop[]) {
    const [x1, y1, x2, y2] = [...from, ...to].map(round);
    return define(
      'linearGradient',
      `gradientUnits="userSpaceOnUse" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"`,
      stops(colors),
    );
  }

  /** A fill that runs from the middle outwards. */
  function ball([x, y]: Point, radius: number, ...colors: Stop[]) {
    return define(
      'radialGradient',
      `gradientUnits="userSpaceOnUse" cx="${round(x)}" cy="${round(y)}" r="${round(radius)}"`,
      stops(colors),
    );
  }

  const add = (shape: string) => {
    shapes.push(shape);
  };

  const path = (d: string, fill: string, rest = '') => add(`<path d="${d}" fill="${fill}" ${rest}/>`);
  const line = (d: string, stroke: string, width: number, rest = '') =>
    add(`<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${round(width)}" ${rest}/>`);
  const rect = (x: number, y: number, width: number, height: number, fill: string, rest = '') =>
    add(
      `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" fill="${fill}" ${rest}/>`,
    );
  const circle = (x: number, y: number, radius: number, fill: string, rest = '') =>
    add(`<circle cx="${round(x)}" cy="${round(y)}" r="${roundSmall(radius)}" fill="${fill}" ${rest}/>`);

  return {
    ...frame,
    random,
    between,
    fade,
    ball,
    define,
    add,
    path,
    line,
    rect,
    circle,

    /** Fills everything from top to bottom. */
    sky: (...colors: Stop[]) => rect(0, 0, w, h, fade([0, 0], [0, h], ...colors)),

    /** Soft light around a point. */
    glow(x: number, y: number, radius: number, color: string, strength = 1) {
      const colors = GLOW.map((opacity): Stop => [color, round(opacity * strength * 100) / 100]);
      circle(x, y, radius, ball([x, y], radius, ...colors));
    },

    /** Mist that is thickest at the given height. */
    mist(y: number, thickness: number, color: string, strength = 0.6) {
      const colors = MIST.map((opacity): Stop => [color, round(opacity * strength * 100) / 100]);
      rect(0, y - thickness, w, thickness * 2, fade([0, y - thickness], [0, y + thickness], ...colors));
    },

    stars(count: number, bottom: number, color: string) {
      for (let index = 0; index < count; index += 1) {
        const size = random() ** 4;
        circle(
          between(0, w),
          between(0, bottom),
          0.2 + size * 0.45,
          color,
          `opacity="${round(between(0.3, 1))}"`,
        );
      }
    },

    /** Land, clouds or waves that reach from one side to the other and down to the bottom. */
    ridge({
      y,
      height,
      fill,
      period = frame.u / 2,
      octaves = 4,
      power = 1,
      bottom = h,
    }: {
      y: number;
      height: number;
      fill: string;
      period?: number;
      octaves?: number;
      /** Above 1 valleys are wide and tops are narrow. */
      power?: number;
      bottom?: number;
    }) {
      const noise = createNoise(random);
      const step = w / 90;
      // Counted from the subject, so that all shapes of a picture show the same stretch of land.
      const top = (x: number) => y - noise((x - frame.x) / period + 100, octaves) ** power * height;
      const points = Array.from(
        { length: 92 },
        (_, index) => `${round(index * step)} ${round(top(index * step))}`,
      );
      path(`M0 ${round(bottom)}L${points.join('L')}V${round(bottom)}Z`, fill);
      return top;
    },

    /** Draws with another origin and scale. */
    at(x: number, y: number, scale: number, draw: () => void, rest = '') {
      add(
        `<g transform="translate(${round(x)} ${round(y)}) scale(${Math.round(scale * 1000) / 1000})${rest}">`,
      );
      draw();
      add('</g>');
    },

    /** As large as the box allows, in the picture's own shape. */
    toSvg(boxWidth: number, boxHeight: number) {
      const scale = Math.min(boxWidth / w, boxHeight / h);
      const size = `width="${w * scale}" height="${h * scale}" viewBox="0 0 ${w} ${h}"`;
      const defs = definitions.length > 0 ? `<defs>${definitions.join('')}</defs>` : '';
      return `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${defs}${shapes.join('')}</svg>`;
    },
  };
}
