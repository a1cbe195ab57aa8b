/**
 * Draws and sounds the films of dev-server/media: npx tsx dev-server/artwork/films/make.ts [folder…]
 * Needs ffmpeg with libx264 and libass; a few minutes for each film.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import {
  copyFileSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { createCamera, type Film, type Language, type Title } from './film.ts';
import { films } from './films.ts';
import {
  dashManifest,
  hlsMaster,
  hlsPlaylist,
  hlsSubtitles,
  PIECE_SECONDS,
  type Track,
} from './manifests.ts';
import { SAMPLE_RATE } from './sound.ts';

const root = resolve(__dirname, '../../..');
const languages: Language[] = ['en', 'pl'];
const RATE = 25;
/**
 * Has to be a whole number, as it goes to the encoder as a count of frames.
 */
const PIECE_FRAMES = PIECE_SECONDS * RATE;
/**
 * `quality` is the `-crf` of x264, where a higher number means a smaller and poorer picture. The
 * files are named by width, so widths must differ.
 */
const pictures = [
  { width: 480, height: 270, quality: 32 },
  { width: 960, height: 540, quality: 34 },
  { width: 1280, height: 720, quality: 35 },
];

/** The script by which ffmpeg letters the pictures. */
function lettering(titles: readonly Title[]): string {
  // Rounds to hundredths before splitting off the minutes, so 59.996 becomes 0:01:00.00 and not
  // 0:00:60.00. The hour is fixed at 0.
  const time = (seconds: number) => {
    const hundredths = Math.round(seconds * 100);
    return `0:${String(Math.floor(hundredths / 6000)).padStart(2, '0')}:${((hundredths % 6000) / 100).toFixed(2).padStart(5, '0')}`;
  };
  const events = titles.map(
    ({ from, to, text, x, y, size, isCentered, isBold, spacing = 0, color = '#ffffff' }) => {
      // The script wants blue first: #2b2c55 becomes &H552c2b&. Colors must therefore be written
      // with all six digits.
      const [red, green, blue] = [color.slice(1, 3), color.slice(3, 5), color.slice(5, 7)];
      // Alignment 5 puts the middle of the text at the position, 4 its left edge at half height.
      // Titles come in over 500 milliseconds and go out over 400, within their own time.
      const look = `\\an${isCentered ? 5 : 4}\\pos(${x},${y})\\fs${size}\\fsp${spacing}\\b${isBold ? 1 : 0}\\c&H${blue}${green}${red}&\\fad(500,400)`;
      return `Dialogue: 0,${time(from)},${time(to)},Title,,0,0,0,,{${look}}${text}`;
    },
  );
  return `[Script Info]
ScriptType: v4.00+
PlayResX: 1280
PlayResY: 720

[V4+ Styles]
Format: Name, Fontname, Fontsize, PrimaryColour, Bold, BorderStyle, Outline, Shadow
Style: Title,DM Sans,40,&H00FFFFFF,0,1,0,0

[Events]
Format: Layer, Start, End, Style, Name, MarginL, MarginR, MarginV, Effect, Text
${events.join('\n')}
`;
}

function subtitles({ lines }: Film, language: Language, from = 0, to = Number.POSITIVE_INFINITY): string {
  // The minute is fixed at 00, so times must stay under 60 seconds: 4.2 becomes 00:04.200.
  const time = (seconds: number) => `00:${(seconds - from).toFixed(3).padStart(6, '0')}`;
  // A line that is partly outside the range is left out, not cut.
  const shown = lines.filter((line) => line.from >= from && line.to <= to);
  return [
    'WEBVTT',
    ...shown.map((line) => `${time(line.from)} --> ${time(line.to)}\n${line[language]}`),
    '',
  ].join('\n\n');
}

/** Sizes of the header and of the pieces, each of which is a "moof" with its "mdat". */
function readSizes(file: string): number[] {
  const bytes = readFileSync(file);
  const sizes = [0];
  // Goes from box to box by the length in its first four bytes; the name is in the next four. What
  // comes before the first "moof" adds up in entry 0. Boxes of 28, 700, 500 ("moof") and 9000
  // ("mdat") give [728, 9500]. A length of 0 would keep the loop in place.
  for (let at = 0; at < bytes.length; ) {
    const size = bytes.readUInt32BE(at);
    if (bytes.toString('latin1', at + 4, at + 8) === 'moof') sizes.push(0);
    sizes[sizes.length - 1]! += size;
    at += size;
  }
  return sizes;
}

/**
 * Sounds, script and fonts are written out first because ffmpeg opens them by name; the pictures
 * then go to it one by one through its standard input.
 */
async function encode(film: Film, scratch: string): Promise<void> {
  const sounds = languages.map((language) => {
    const file = join(scratch, `${language}.f32`);
    writeFileSync(file, film.score(language).finish());
    return file;
  });
  const script = join(scratch, 'titles.ass');
  writeFileSync(script, lettering(film.titles));
  const fonts = join(root, 'node_modules/@expo-google-fonts/dm-sans');
  for (const weight of ['400Regular', '700Bold']) {
    writeFileSync(join(scratch, `${weight}.ttf`), readFileSync(join(fonts, weight, `DMSans_${weight}.ttf`)));
  }
  // The titles are lettered once at full size, and the result is split and scaled, so they shrink
  // along with the picture.
  const splits = pictures.map((_, index) => `[s${index}]`).join('');
  const scales = pictures.map(
    ({ width, height }, index) => `[s${index}]scale=${width}:${height}:flags=area,format=yuv420p[v${index}]`,
  );
  // Splits at each space, so paths, which may contain one, are added separately.
  const words = (text: string) => text.split(' ');
  // Puts a keyframe at the start of each piece and nowhere else, at the same frames in all sizes,
  // so that a player can begin or change size at any piece.
  const x264 = `keyint=${PIECE_FRAMES}:min-keyint=${PIECE_FRAMES}:scenecut=0:aq-mode=3:ref=4`;
  // Each fragment of a file becomes a piece.
  const fragments = words(
    '-fflags +bitexact -movflags empty_moov+default_base_moof+skip_trailer+negative_cts_offsets',
  );
  // The pictures are input 0, so the sound of language `index` is input `index + 1`. Raw video has
  // no marks between frames: each must have exactly 1280 × 720 × 3 bytes, or those after it would
  // be shifted.
  const ffmpeg = spawn(
    'ffmpeg',
    [
      words(`-v error -y -f rawvideo -pix_fmt rgb24 -s 1280x720 -r ${RATE} -i -`),
      ...sounds.map((sound) => [...words(`-f f32le -ar ${SAMPLE_RATE} -ac 1 -i`), sound]),
      '-filter_complex',
      `[0:v]ass=${script}:fontsdir=${scratch},split=${pictures.length}${splits};${scales.join(';')}`,
      ...pictures.map(({ width, quality }, index) => [
        ...words(
          `-map [v${index}] -c:v libx264 -preset veryslow -tune animation -crf ${quality} -x264-params ${x264}`,
        ),
        ...[...fragments, join(scratch, `${width}.mp4`)],
      ]),
      ...languages.map((language, index) => [
        ...words(`-map ${index + 1}:a -c:a aac -b:a 28k -frag_duration ${PIECE_SECONDS * 1e6}`),
        ...[...fragments, join(scratch, `sound-${language}.mp4`)],
      ]),
    ].flat(),
    { stdio: ['pipe', 'inherit', 'inherit'] },
  );
  // Listens before the first frame is sent, so that an early end of ffmpeg is not missed.
  const ended = once(ffmpeg, 'close');
  const shoot = createCamera(film);
  for (let frame = 0; frame < Math.round(film.seconds * RATE); frame++) {
    // Waits when the pipe is full. Otherwise frames would pile up in memory, close to 4 GB for the
    // 1440 of a film of 57.6 seconds.
    if (!ffmpeg.stdin.write(shoot(frame / RATE).toBytes())) await once(ffmpeg.stdin, 'drain');
    if (frame % 250 === 0) console.log(film.folder, Math.round(frame / RATE), 's');
  }
  // Without this ffmpeg would go on waiting for frames and not close.
  ffmpeg.stdin.end();
  const [code] = await ended;
  // Also met when ffmpeg is ended by a signal, as `code` is then null.
  if (code !== 0) throw new Error(`ffmpeg ended with ${code}`);
}

/** As players want to be told, such as "avc1.640015" for this profile and level. */
function readCodec(file: string): string {
  const bytes = readFileSync(file).subarray(0, 4096);
  // After the four letters and a version byte come profile, compatibility and level, the three
  // bytes wanted here. A file without "avcC" in its first 4096 bytes is taken for sound.
  const at = bytes.indexOf('avcC');
  return at < 0 ? 'mp4a.40.2' : `avc1.${bytes.toString('hex', at + 5, at + 8)}`;
}

/**
 * Reads sizes and codecs from the finished files, so these must already be in `folder`.
 */
function writeManifests(film: Film, folder: string): void {
  const track = (file: string, rest: Partial<Track>): Track => {
    const path = join(folder, file);
    return { file, sizes: readSizes(path), codecs: readCodec(path), ...rest };
  };
  const videos = pictures.map(({ width, height }) => track(`${width}.mp4`, { width, height }));
  const sounds = languages.map((language) => track(`sound-${language}.mp4`, { language }));
  const write = (name: string, text: string) => writeFileSync(join(folder, name), text);
  const whole = { first: 0, last: Math.round(film.seconds / PIECE_SECONDS) };

  // The trailer has no media of its own: its manifests name the same files with a smaller range,
  // and it goes without subtitles.
  for (const [name, range] of Object.entries({
    film: whole,
    ...(film.trailer && { trailer: film.trailer }),
  })) {
    const texts = name === 'film' ? languages : [];
    write(`${name}.mpd`, dashManifest(videos, sounds, texts, range));
    write(`${name}.m3u8`, hlsMaster(name, videos, sounds, texts));
    for (const each of [...videos, ...sounds])
      write(`${name}-${each.file.replace('.mp4', '.m3u8')}`, hlsPlaylist(each, range));
    for (const language of texts) {
      write(`${language}.vtt`, subtitles(film, language));
      write(`${name}-${language}.m3u8`, hlsSubtitles(language, film.seconds));
    }
  }
}

/**
 * Works in a temporary folder, so if encoding fails, the files already in the media folder stay as
 * they were.
 */
async function make(film: Film): Promise<void> {
  const folder = join(root, 'dev-server/media', film.folder);
  const scratch = mkdtempSync(join(tmpdir(), 'film-'));
  mkdirSync(folder, { recursive: true });
  try {
    await encode(film, scratch);
    // Only now, so that the film before can be watched until this one is there.
    for (const file of readdirSync(scratch)) {
      if (file.endsWith('.mp4')) copyFileSync(join(scratch, file), join(folder, file));
    }
    writeManifests(film, folder);
  } finally {
    // Runs after a failure too; the raw sound and fonts would otherwise stay behind.
    rmSync(scratch, { recursive: true });
  }
}

const wanted = process.argv.slice(2);
/**
 * Without names all films are made; a name that matches no folder is passed over silently.
 */
const chosen = films.filter(({ folder }) => wanted.length === 0 || wanted.includes(folder));
// The films are made at the same time, each with its own ffmpeg. Setting the exit code, instead of
// exiting, lets the others finish when one fails.
Promise.all(chosen.map(make)).catch((error) => {
  console.error(error);
  process.exitCode = 1;
});
