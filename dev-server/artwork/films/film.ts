import { Canvas, ease } from './canvas.ts';
import type { Sound } from './sound.ts';

export type Language = 'en' | 'pl';

export interface Shot {
  from: number;
  /** `seconds` counts from the beginning of the shot. */
  draw(canvas: Canvas, seconds: number): void;
  /** Seconds in which the shot before goes over into this one. */
  dissolve?: number;
}

/** Words that are part of the picture. */
export interface Title {
  from: number;
  to: number;
  text: string;
  /** Where the text begins, or its middle when `isCentered`. */
  x: number;
  y: number;
  size: number;
  isCentered?: boolean;
  isBold?: boolean;
  spacing?: number;
  color?: string;
}

export interface Line {
  from: number;
  to: number;
  en: string;
  pl: string;
}

export interface Film {
  folder: string;
  seconds: number;
  shots: readonly Shot[];
  titles: readonly Title[];
  lines: readonly Line[];
  /** Each language has its own instrument, so that one hears which is chosen. */
  score(language: Language): Sound;
  /** Its end goes over into its beginning. */
  isEndless?: boolean;
  /** The part that is also there as a trailer, in pieces. */
  trailer?: { first: number; last: number };
}

/** Gives a function that draws one moment after the other into the same picture. */
export function createCamera({ shots, seconds, isEndless }: Film) {
  const canvas = new Canvas();
  const spare = new Canvas();
  return (time: number): Canvas => {
    const index = shots.findLastIndex(({ from }) => from <= time);
    const shot = shots[index]!;
    shot.draw(canvas, time - shot.from);
    const share = shot.dissolve ? ease(0, shot.dissolve, time - shot.from) : 1;
    const before = shots[index - 1];
    if (share < 1 && before) {
      before.draw(spare, time - before.from);
      canvas.dissolve(spare, 1 - share);
    }
    if (!isEndless) canvas.fade(Math.max(ease(0.4, 0, time), ease(seconds - 0.8, seconds - 0.05, time)));
    return canvas;
  };
}
