/*
 * Calls livePlaylist with chosen times, so ninety seconds of the channel pass at once. The first
 * test reads one playlist per second with readPieces and holds each piece against what earlier
 * playlists said under the same number. The second takes the names from the main playlist and asks
 * for each in turn.
 */
import { livePlaylist } from './live.ts';

/** What a playlist says of each of its pieces, by the piece's number. */
function readPieces(playlist = '') {
  const number = (tag: string) => Number(playlist.match(new RegExp(`#EXT-X-${tag}:(\\d+)`))?.[1]);
  let discontinuity = number('DISCONTINUITY-SEQUENCE');
  // The tags of a piece stand before its #EXTINF, so entry n holds the discontinuity mark of piece
  // n; the text after the last #EXTINF is dropped.
  const entries = playlist.split('#EXTINF').slice(0, -1);
  const ranges = Array.from(playlist.matchAll(/#EXT-X-BYTERANGE:(.+)/g), ([, range]) => range);
  return entries.map((before, index) => {
    if (/#EXT-X-DISCONTINUITY\n/.test(before)) discontinuity += 1;
    return { number: number('MEDIA-SEQUENCE') + index, range: ranges[index], discontinuity };
  });
}

test('the channel slides piece by piece and never renames one, also where the film begins again', () => {
  const start = Date.parse('2027-03-01T20:00:00Z');
  const known = new Map<number, unknown>();
  let newest = 0;
  for (let second = 0; second < 90; second++) {
    const pieces = readPieces(livePlaylist(start + second * 1000, 'city-960'));
    expect(pieces).toHaveLength(8);
    for (const piece of pieces) {
      // A number seen for the first time is compared with itself; from then on its range and
      // discontinuity must stay as recorded.
      expect(known.get(piece.number) ?? piece).toEqual(piece);
      known.set(piece.number, piece);
    }
    const last = pieces.at(-1)?.number ?? 0;
    if (newest) expect(last - newest).toBeLessThanOrEqual(1);
    newest = last;
  }
  // Eight pieces at the start, then 90 / 3.84 = 23.4, so 23 more: 31.
  expect(known.size).toBe(8 + Math.floor(90 / 3.84));
  expect(
    new Set([...known.values()].map((piece) => (piece as { discontinuity: number }).discontinuity)).size,
  ).toBeGreaterThan(2);
});

test('every playlist that the channel names is there, and no other', () => {
  const names = Array.from(
    livePlaylist(0, 'city')?.matchAll(/([\w-]+)\.m3u8/g) ?? [],
    ([, name = '']) => name,
  );
  expect(names).toEqual(['city-sound-en', 'city-sound-pl', 'city-480', 'city-960', 'city-1280']);
  for (const name of names) expect(livePlaylist(1e12, name)).toContain('#EXT-X-MAP:URI="../city/');
  expect(livePlaylist(1e12, 'harbour')).toBeUndefined();
});
