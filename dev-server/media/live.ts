import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { PIECE_SECONDS } from '../artwork/films/manifests.ts';

/** How many pieces a player can choose from, half a minute. */
const WINDOW = 8;

const readCity = (name: string) => readFileSync(join(__dirname, 'city', `${name}.m3u8`), 'utf8');

/** The city as a channel: the same film again and again, by the clock. */
function slide(film: string, now: number): string {
  const file = film.match(/URI="([^"]+)"/)?.[1];
  const header = film.match(/BYTERANGE="([^"]+)"/)?.[1];
  const ranges = Array.from(film.matchAll(/#EXT-X-BYTERANGE:(.+)/g), ([, range]) => range);
  const aired = Math.floor(now / 1000 / PIECE_SECONDS);
  const first = aired - WINDOW;
  const lines = [
    '#EXTM3U',
    '#EXT-X-VERSION:6',
    `#EXT-X-TARGETDURATION:${Math.ceil(PIECE_SECONDS)}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.ceil(first / ranges.length)}`,
    `#EXT-X-MAP:URI="../city/${file}",BYTERANGE="${header}"`,
  ];
  for (let piece = first; piece < aired; piece++) {
    const place = piece % ranges.length;
    if (place === 0) lines.push('#EXT-X-DISCONTINUITY');
    lines.push(
      `#EXT-X-PROGRAM-DATE-TIME:${new Date(Math.round(piece * PIECE_SECONDS * 1000)).toISOString()}`,
      `#EXTINF:${PIECE_SECONDS},`,
      `#EXT-X-BYTERANGE:${ranges[place]}`,
      `../city/${file}`,
    );
  }
  return `${lines.join('\n')}\n`;
}

/** The text of /media/live/{name}.m3u8 at this moment; nothing when there is no such playlist. */
export function livePlaylist(now: number, name: string): string | undefined {
  if (name === 'city') {
    // Subtitles are one text for the whole film, which a channel can't slide.
    return readCity('film')
      .replace(/#EXT-X-MEDIA:TYPE=SUBTITLES.*\n|,SUBTITLES="text"/g, '')
      .replaceAll('film-', 'city-');
  }
  const track = name.match(/^city-(480|960|1280|sound-en|sound-pl)$/)?.[1];
  return track && slide(readCity(`film-${track}`), now);
}
