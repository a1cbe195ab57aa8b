/*
 * Sets text as SVG paths taken from the letter data, so a picture carries its own lettering. A
 * face is parsed on first use and then shared; setting a line measures and places its letters
 * once, and the result can be drawn at several heights. Widths are relative to the height of a
 * capital, so multiply by the height wanted.
 */
import bookish from './letters/bookish.json';
import broad from './letters/broad.json';
import brush from './letters/brush.json';
import contrast from './letters/contrast.json';
import deco from './letters/deco.json';
import geometric from './letters/geometric.json';
import poster from './letters/poster.json';
import roman from './letters/roman.json';
import round from './letters/round.json';
import script from './letters/script.json';
import slanted from './letters/slanted.json';
import tall from './letters/tall.json';
import thin from './letters/thin.json';
import wide from './letters/wide.json';

/** Outlines at 1000 units to the em: pictures in a page can't use its fonts. */
const faces = {
  bookish,
  broad,
  brush,
  contrast,
  deco,
  geometric,
  poster,
  roman,
  round,
  script,
  slanted,
  tall,
  thin,
  wide,
};
export type Face = keyof typeof faces;

interface Letters {
  glyphs: Record<string, string>;
  kerning: Record<string, string>;
}

interface Glyph {
  advance: number;
  outline: string;
  kerning: Map<string, number>;
}

const readFace = ({ glyphs, kerning }: Letters) =>
  new Map(
    Object.entries(glyphs).map(([letter, text]): [string, Glyph] => {
      // An entry is its advance followed by its outline. The `$` matters for letters without one,
      // such as "250": the search then gives the text's length, and the outline is empty.
      const start = text.search(/M|$/);
      // Each pair is the next letter and a shift: "A-40" moves a following A 40 units back.
      const pairs = kerning[letter]
        ?.split(' ')
        .map((pair): [string, number] => [pair.charAt(0), +pair.slice(1)]);
      return [
        letter,
        { advance: Number(text.slice(0, start)), outline: text.slice(start), kerning: new Map(pairs) },
      ];
    }),
  );

const readFaces = new Map<Face, Map<string, Glyph>>();

function glyphsOf(face: Face) {
  const held = readFaces.get(face) ?? readFace(faces[face]);
  readFaces.set(face, held);
  return held;
}

/** Height of a capital, in parts of the size. */
export function capitalHeight(face: Face) {
  // Upwards is negative in an outline, so the H's lowest number is its top: -700 gives 0.7. Values
  // up to 400 are ignored, and 0.7 also serves if nothing remains.
  const heights = [...(glyphsOf(face).get('H')?.outline ?? '').matchAll(/-\d+/g)].map(
    ([text]) => -Number(text),
  );
  return Math.max(0, ...heights.filter((height) => height > 400)) / 1000 || 0.7;
}

export interface Line {
  /** With a capital height of 1. */
  width: number;
  toSvg(x: number, baseline: number, height: number): string;
}

/** One line of lettering; tracking is the extra room between letters, in parts of the em. */
export function setLine(text: string, face: Face, tracking = 0): Line {
  const glyphs = glyphsOf(face);
  const placed: { outline: string; x: number }[] = [];
  let x = 0;
  let last: Glyph | undefined;
  for (const letter of text) {
    const glyph = glyphs.get(letter);
    if (!glyph) throw new Error(`The letters of ${face} lack "${letter}": add it in letters/make.mjs`);
    // Kerning belongs to the letter before, so it has to be added before this one is placed.
    x += last?.kerning.get(letter) ?? 0;
    if (glyph.outline) placed.push({ outline: glyph.outline, x });
    x += glyph.advance + tracking * 1000;
    last = glyph;
  }
  const capital = capitalHeight(face) * 1000;
  return {
    width: Math.max(0, x - tracking * 1000) / capital,
    toSvg(left, baseline, height) {
      // With capitals of 700 units, a height of 35 gives a scale of 0.05.
      const scale = height / capital;
      const letters = placed.map(
        (glyph) => `<path transform="translate(${Math.round(glyph.x)})" d="${glyph.outline}"/>`,
      );
      const place = `translate(${left.toFixed(2)} ${baseline.toFixed(2)}) scale(${scale.toFixed(5)})`;
      return `<g transform="${place}">${letters.join('')}</g>`;
    },
  };
}
