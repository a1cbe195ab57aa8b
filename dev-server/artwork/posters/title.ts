import { type Face, type Line, setLine } from './lettering.ts';

export interface TitleStyle {
  face: Face;
  /** Capitals when absent. */
  asWritten?: boolean;
  /** Every line as wide as the widest, like a block of wood type. */
  block?: boolean;
  tracking?: number;
  /** Between the lines, in parts of a capital's height. */
  leading?: number;
}

export interface Box {
  x: number;
  y: number;
  w: number;
  h: number;
  /** Where the lines stand in the box: 0 at the left or top, 0.5 in the middle, 1 at the right or bottom. */
  across: number;
  down: number;
}

interface Setting {
  lines: { line: Line; height: number }[];
  gap: number;
  height: number;
  /** How well it fills its box and reads; the higher the better. */
  merit: number;
}

const MOST_LINES = 5;
/** How far the tails of small letters reach below the line, in capitals. */
const TAIL = 0.4;
const smallWords = /^(the|a|an|of|and|at|to|for|in|over|&|i|w|z|na|nad|nie|do|dla|–)$/i;

/** All ways to break words into at most so many lines. */
function breaks(words: string[], most: number): string[][] {
  if (words.length === 0) return [[]];
  if (most === 0) return [];
  return words.flatMap((_, index) =>
    breaks(words.slice(index + 1), most - 1).map((rest) => [words.slice(0, index + 1).join(' '), ...rest]),
  );
}

function setLines(
  texts: string[],
  lines: Line[],
  { block, asWritten, leading }: TitleStyle,
  box: Box,
): Setting {
  const isSmall = texts.map(
    (text) => texts.length > 1 && text.split(' ').every((word) => smallWords.test(word)),
  );
  const even = box.w / Math.max(...lines.map(({ width }) => width));
  const heights = lines.map(({ width }, index) => {
    if (!block) return even;
    return isSmall[index] ? Math.min(box.w / width, box.w * 0.07) : box.w / width;
  });
  const gap = block ? box.w * 0.05 : even * (leading ?? (asWritten ? 0.6 : 0.42));
  const tail = asWritten && /[gjpqyQ,;ąęĄĘ]/.test(texts.at(-1) ?? '') ? even * TAIL : 0;
  const natural = heights.reduce((sum, height) => sum + height, gap * (lines.length - 1) + tail);
  const fit = Math.min(1, box.h / natural);
  // A line of small words alone looks lost, and so does one that ends in them; lines of like length look best.
  const awkward = texts.slice(0, -1).filter((text) => smallWords.test(text.split(' ').at(-1) ?? '')).length;
  const widths = lines.map(({ width }) => width);
  const balance = 1 + 0.08 * (Math.min(...widths) / Math.max(...widths));
  return {
    lines: lines.map((line, index) => ({ line, height: (heights[index] ?? 0) * fit })),
    gap: gap * fit,
    height: natural * fit,
    merit: block ? box.w * natural * fit ** 2 : even * fit * balance * 0.85 ** awkward,
  };
}

/** Breaks a title so that its letters come out as large as the box allows. */
export function setTitle(text: string, style: TitleStyle, box: Box) {
  const words = (style.asWritten ? text : text.toUpperCase()).split(' ');
  const known = new Map<string, Line>();
  const toLine = (part: string) => {
    const line = known.get(part) ?? setLine(part, style.face, style.tracking);
    known.set(part, line);
    return line;
  };
  const settings = breaks(words, Math.min(MOST_LINES, words.length)).map((texts) =>
    setLines(texts, texts.map(toLine), style, box),
  );
  const best = settings.reduce((a, b) => (b.merit > a.merit ? b : a));

  let top = box.y + (box.h - best.height) * box.down;
  return best.lines
    .map(({ line, height }) => {
      const left = box.x + (box.w - line.width * height) * box.across;
      const shape = line.toSvg(left, top + height, height);
      top += height + best.gap;
      return shape;
    })
    .join('');
}
