/*
 * Checks the stream table against the media files on disk. For each stream, the length in its DASH
 * manifest is compared with the table, then the pieces from the DASH and HLS manifests are reduced
 * to the same form (file, first byte, length) and compared with each other. Finally the media
 * files are opened to see that a fragment begins at each of those places.
 */
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { streams } from './streams.ts';

const root = join(__dirname, '..');
/**
 * The table's paths begin with a slash, but join() still puts them below the root, where resolve()
 * would drop the root.
 */
const read = (path: string) => readFileSync(join(root, path), 'utf8');

/** The pieces of a manifest, as file, first byte and length. */
function findPieces(manifest: string): [file: string, offset: number, length: number][] {
  const folder = dirname(manifest);
  const text = read(manifest);
  if (manifest.endsWith('.mpd')) {
    return text.split('<Representation').flatMap((track) => {
      const file = track.match(/<BaseURL>(.+)<\/BaseURL>/)?.[1];
      return Array.from(
        track.matchAll(/mediaRange="(\d+)-(\d+)"/g),
        ([, first, last]): [string, number, number] => [
          join(folder, file ?? ''),
          Number(first),
          Number(last) - Number(first) + 1,
        ],
      );
    });
  }
  // A playlist named twice is read twice and gives its pieces twice, which is why the test
  // compares sets.
  const playlists = Array.from(text.matchAll(/[\w-]+\.m3u8/g), ([name]) => read(join(folder, name)));
  return playlists.flatMap((playlist) =>
    Array.from(
      playlist.matchAll(/#EXT-X-BYTERANGE:(\d+)@(\d+)\n(.+)/g),
      ([, length, offset, file]): [string, number, number] => [
        join(folder, file ?? ''),
        Number(offset),
        Number(length),
      ],
    ),
  );
}

test.each(Object.entries(streams))(
  '%s is as long as its data say, and every piece is where the manifests say',
  (_, stream) => {
    // Only plain seconds are understood: PT57.6S gives 57.6, while a length with minutes gives NaN
    // and fails.
    const seconds = read(stream.dash).match(/mediaPresentationDuration="PT(.+)S"/)?.[1];
    expect(Number(seconds)).toBeCloseTo(stream.duration);
    for (const { start, end } of stream.frames)
      expect([start >= 0, start < end, end <= stream.duration]).toEqual([true, true, true]);

    const pieces = findPieces(stream.dash);
    // Five tracks: three pictures and two sounds. A film of 57.6 seconds has 57.6 / 3.84 = 15
    // pieces in each, so 75; rounding removes the error of dividing decimals.
    expect(pieces).toHaveLength(5 * Math.round(stream.duration / 3.84));
    // As strings the pieces compare by value, and as sets their order doesn't matter.
    expect(new Set(findPieces(stream.hls).map(String))).toEqual(new Set(pieces.map(String)));
    for (const [file, offset, length] of pieces) {
      const bytes = readFileSync(join(root, file));
      // An MP4 box starts with four bytes of size, then four of type, so the type stands at offset
      // + 4.
      expect(bytes.toString('latin1', offset + 4, offset + 8)).toBe('moof');
      expect(offset + length).toBeLessThanOrEqual(bytes.length);
    }
  },
);
