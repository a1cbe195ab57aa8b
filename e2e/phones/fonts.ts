import { readFileSync } from 'node:fs';

export interface Font {
  /** Both as shares of the font's size. */
  lineHeight: number;
  widthOf(text: string): number;
}

const UNKNOWN_LETTER = 0.6;

/** Reads how wide a font's letters are and how tall its lines: the tables "hhea", "hmtx" and "cmap" of a TrueType file. */
export function readFont(file: string): Font {
  const data = readFileSync(file);
  const tables: Record<string, number> = {};
  for (let entry = 12; entry < 12 + data.readUInt16BE(4) * 16; entry += 16) {
    tables[data.toString('latin1', entry, entry + 4)] = data.readUInt32BE(entry + 8);
  }
  const { head = 0, hhea = 0, hmtx = 0, cmap = 0 } = tables;
  const unit = data.readUInt16BE(head + 18);
  const lastWidth = data.readUInt16BE(hhea + 34) - 1;
  const widths = new Map<number, number>();

  const subtables = Array.from(
    { length: data.readUInt16BE(cmap + 2) },
    (_, index) => cmap + data.readUInt32BE(cmap + 8 + index * 8),
  );
  const letters = subtables.find((table) => data.readUInt16BE(table) === 4) ?? cmap;
  const columnSize = data.readUInt16BE(letters + 6);
  for (let segment = 0; segment < columnSize; segment += 2) {
    // After the first column stand two empty bytes.
    const places = [14, 16, 16, 16].map((start, column) => letters + start + column * columnSize + segment);
    const [end = 0, start = 0, delta = 0, offset = 0] = places.map((place) => data.readUInt16BE(place));
    for (let code = start; code <= end && code < 0xffff; code++) {
      const glyph = offset ? data.readUInt16BE(places[3]! + offset + (code - start) * 2) : code + delta;
      widths.set(code, data.readUInt16BE(hmtx + 4 * Math.min(glyph & 0xffff, lastWidth)) / unit);
    }
  }
  return {
    lineHeight: (data.readInt16BE(hhea + 4) - data.readInt16BE(hhea + 6)) / unit,
    widthOf: (text) =>
      Array.from(text).reduce(
        (sum, letter) => sum + (widths.get(letter.codePointAt(0)!) ?? UNKNOWN_LETTER),
        0,
      ),
  };
}
