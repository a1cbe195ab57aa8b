/**
 * Each track is one file of pieces that can be played by themselves, each as long as the others. It is a whole
 * number of pictures (25 a second) and of sound frames (1024 samples at 32 kHz), so all tracks are cut alike.
 */
export const PIECE_SECONDS = 3.84;

/**
 * The sizes add up to the place of any piece in the file, so they have to be complete and in file
 * order: sizes[0] is the header and sizes[piece + 1] belongs to a piece.
 */
export interface Track {
  file: string;
  codecs: string;
  /** Bytes of the header, then of each piece. */
  sizes: readonly number[];
  /**
   * Both manifests print width and height of a video as they stand, so a video track has to carry
   * both.
   */
  width?: number;
  height?: number;
  language?: string;
}

/** Pieces from `first` up to, not including, `last`. */
export interface Range {
  first: number;
  last: number;
}

/**
 * A language offered as sound or subtitles needs its name here, because the labels are looked up
 * without a fallback.
 */
const LANGUAGE_NAMES: Record<string, string> = { en: 'English', pl: 'Polski' };

/**
 * Adds the header and the pieces before this one. With sizes 800, 5000 and 6000, piece 0 begins at
 * byte 800 and piece 1 at 5800.
 */
const offsetOf = ({ sizes }: Track, piece: number) =>
  sizes.slice(0, piece + 1).reduce((sum, size) => sum + size, 0);

/** Bit/s of the largest piece. */
const bandwidth = ({ sizes }: Track) => Math.ceil((Math.max(...sizes.slice(1)) * 8) / PIECE_SECONDS);

/**
 * A range from 2 to 5 gives 2, 3 and 4; equal ends give no pieces.
 */
const pieces = ({ first, last }: Range) => Array.from({ length: last - first }, (_, index) => first + index);

export function dashManifest(videos: Track[], sounds: Track[], subtitles: string[], range: Range): string {
  // Rounding to hundredths loses nothing, as a piece lasts 3.84 seconds, and it hides
  // floating-point remainders: three pieces give 11.52.
  const seconds = ((range.last - range.first) * PIECE_SECONDS).toFixed(2);
  const representation = (track: Track, attributes: string) => {
    // Both ends of a media range are included, hence the 1 taken off: piece 1 of the sizes 800,
    // 5000 and 6000 is 5800-11799.
    const urls = pieces(range).map((piece) => {
      const offset = offsetOf(track, piece);
      return `          <SegmentURL mediaRange="${offset}-${offset + track.sizes[piece + 1]! - 1}"/>`;
    });
    // Counted in the timescale of 100 a second. A range that starts at piece 2 gives 768, which
    // makes the player show that piece at time zero instead of waiting 7.68 seconds.
    const start = Math.round(range.first * PIECE_SECONDS * 100);
    return `
      <Representation id="${track.file.replace('.mp4', '')}" bandwidth="${bandwidth(track)}" codecs="${track.codecs}"${attributes}>
        <BaseURL>${track.file}</BaseURL>
        <SegmentList timescale="100" duration="${PIECE_SECONDS * 100}" presentationTimeOffset="${start}">
          <Initialization range="0-${track.sizes[0]! - 1}"/>
${urls.join('\n')}
        </SegmentList>
      </Representation>`;
  };
  const adaptation = (type: string, content: string, language?: string) => {
    const label = language ? `\n      <Label>${LANGUAGE_NAMES[language]}</Label>` : '';
    const attributes =
      type === 'text'
        ? 'mimeType="text/vtt"'
        : `mimeType="${type}/mp4" startWithSAP="1" segmentAlignment="true"`;
    return `
    <AdaptationSet contentType="${type}" ${attributes}${language ? ` lang="${language}"` : ''}>${label}${content}
    </AdaptationSet>`;
  };
  return `<?xml version="1.0" encoding="UTF-8"?>
<MPD xmlns="urn:mpeg:dash:schema:mpd:2011" profiles="urn:mpeg:dash:profile:isoff-main:2011" type="static" minBufferTime="PT2S" mediaPresentationDuration="PT${seconds}S">
  <Period>${[
    adaptation(
      'video',
      videos
        .map((track) =>
          representation(track, ` width="${track.width}" height="${track.height}" frameRate="25"`),
        )
        .join(''),
    ),
    ...sounds.map((track) =>
      adaptation('audio', representation(track, ' audioSamplingRate="32000"'), track.language),
    ),
    ...subtitles.map((language) =>
      adaptation(
        'text',
        `\n      <Representation id="${language}" bandwidth="100"><BaseURL>${language}.vtt</BaseURL></Representation>`,
        language,
      ),
    ),
  ].join('')}
  </Period>
</MPD>
`;
}

/** The first playlist: which tracks there are. `name` begins the names of the tracks' own playlists. */
export function hlsMaster(name: string, videos: Track[], sounds: Track[], subtitles: string[]): string {
  const media = (type: string, group: string, file: string, language: string, isDefault: boolean) =>
    `#EXT-X-MEDIA:TYPE=${type},GROUP-ID="${group}",NAME="${LANGUAGE_NAMES[language]}",LANGUAGE="${language}",AUTOSELECT=YES,DEFAULT=${isDefault ? 'YES' : 'NO'},URI="${name}-${file}.m3u8"`;
  // A stream's bandwidth has to cover picture and sound together, so the largest sound is added to
  // each video. At least one sound track is required, since the first one also supplies the
  // codecs.
  const soundBandwidth = Math.max(...sounds.map(bandwidth));
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:6',
    '#EXT-X-INDEPENDENT-SEGMENTS',
    ...sounds.map(({ file, language = '' }, index) =>
      media('AUDIO', 'sound', file.replace('.mp4', ''), language, index === 0),
    ),
    ...subtitles.map((language) => media('SUBTITLES', 'text', language, language, false)),
    ...videos.flatMap((track) => [
      `#EXT-X-STREAM-INF:BANDWIDTH=${bandwidth(track) + soundBandwidth},CODECS="${track.codecs},${sounds[0]!.codecs}",RESOLUTION=${track.width}x${track.height},FRAME-RATE=25,AUDIO="sound"${subtitles.length > 0 ? ',SUBTITLES="text"' : ''}`,
      `${name}-${track.file.replace('.mp4', '')}.m3u8`,
    ]),
    '',
  ].join('\n');
}

/**
 * The target must be a whole number that no piece exceeds, so 3.84 becomes 4.
 */
const playlistStart = ['#EXTM3U', '#EXT-X-VERSION:6', `#EXT-X-TARGETDURATION:${Math.ceil(PIECE_SECONDS)}`];

/**
 * Unlike the ranges in dashManifest, a byte range here is length@offset: 6000@5800 for piece 1 of
 * the sizes 800, 5000 and 6000. The header is mapped even if the range starts later, because the
 * pieces can't be decoded without it.
 */
export function hlsPlaylist(track: Track, range: Range): string {
  return [
    ...playlistStart,
    '#EXT-X-PLAYLIST-TYPE:VOD',
    `#EXT-X-MAP:URI="${track.file}",BYTERANGE="${track.sizes[0]}@0"`,
    ...pieces(range).flatMap((piece) => [
      `#EXTINF:${PIECE_SECONDS},`,
      `#EXT-X-BYTERANGE:${track.sizes[piece + 1]}@${offsetOf(track, piece)}`,
      track.file,
    ]),
    '#EXT-X-ENDLIST',
    '',
  ].join('\n');
}

/**
 * The whole subtitle file is one segment, so its length is also the target duration, rounded up.
 */
export function hlsSubtitles(language: string, seconds: number): string {
  return `#EXTM3U
#EXT-X-TARGETDURATION:${Math.ceil(seconds)}
#EXT-X-PLAYLIST-TYPE:VOD
#EXTINF:${seconds},
${language}.vtt
#EXT-X-ENDLIST
`;
}
