/*
 * Cuts a stretch out of a film's separate picture and sound files and joins them into one
 * fragmented MP4, without encoding anything again. Each file is read whole, and its boxes are
 * found as views of that one buffer, so numbers written into a box change the bytes that are later
 * copied out. Once both tracks are renumbered and moved to time zero, one shared header is
 * written, then a picture piece and its sound piece in turn.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { PIECE_SECONDS } from '../artwork/films/manifests.ts';

/** Which pieces of which film members have posted, to before the last one; stills/ has a picture of each. */
const clips: Record<string, { film: string; first: number; last: number }> = {
  'night-train': { film: 'night-train', first: 5, last: 10 },
  'last-carriage': { film: 'night-train', first: 10, last: 12 },
  lighthouse: { film: 'lighthouse', first: 3, last: 7 },
  city: { film: 'city', first: 0, last: 8 },
};

/**
 * The movie and track headers count time in these units, the media header in the track's own
 * timescale.
 */
const MILLISECONDS = 1000;
/**
 * Boxes that hold nothing but boxes, on the way to those that are changed; the content of others
 * is not searched.
 */
const CONTAINERS = ['moov', 'trak', 'mdia', 'mvex', 'moof', 'traf'];

interface Box {
  type: string;
  bytes: Buffer;
  content: Buffer;
}

/**
 * The first four bytes of a box are its size, header included, so the input must be whole boxes
 * end to end.
 */
function boxesIn(bytes: Buffer): Box[] {
  const boxes: Box[] = [];
  for (let at = 0; at < bytes.length; at += boxes.at(-1)!.bytes.length) {
    const box = bytes.subarray(at, at + bytes.readUInt32BE(at));
    boxes.push({ type: box.toString('latin1', 4, 8), bytes: box, content: box.subarray(8) });
  }
  return boxes;
}

/**
 * Parents come before their children, in the order of the file, so the nth 'tfdt' belongs to the
 * nth piece.
 */
const allBoxes = (bytes: Buffer): Box[] =>
  boxesIn(bytes).flatMap((box) => [box, ...(CONTAINERS.includes(box.type) ? allBoxes(box.content) : [])]);

function wrap(type: string, ...contents: Buffer[]) {
  const header = Buffer.alloc(8);
  // The size counts the header's own 8 bytes: contents of 32 give 40.
  header.writeUInt32BE(8 + contents.reduce((sum, { length }) => sum + length, 0));
  header.write(type, 4, 'latin1');
  return Buffer.concat([header, ...contents]);
}

/** The header and the pieces of a file with one track, made the track with this number and moved to the start. */
function readTrack(file: string, id: number, first: number, last: number) {
  const bytes = readFileSync(file);
  const boxes = allBoxes(bytes);
  // Gives contents without the 8-byte header, and the offsets below count from there; `inside`
  // gives whole boxes, ready to copy.
  const find = (type: string) => boxes.filter((box) => box.type === type).map(({ content }) => content);
  const seconds = (last - first) * PIECE_SECONDS;
  const [mediaHeader] = find('mdhd');
  const timescale = mediaHeader!.readUInt32BE(12);
  mediaHeader!.writeUInt32BE(seconds * timescale, 16);
  for (const header of find('mvhd')) header.writeUInt32BE(seconds * MILLISECONDS, 16);
  for (const header of find('tkhd')) {
    header.writeUInt32BE(id, 12);
    header.writeUInt32BE(seconds * MILLISECONDS, 20);
  }
  // The defaults and each fragment name their track as well, and must agree with the number in the
  // track's header.
  for (const header of [...find('trex'), ...find('tfhd')]) header.writeUInt32BE(id, 4);
  const start = BigInt(Math.round(first * PIECE_SECONDS * timescale));
  // Earlier pieces are skipped: their times lie before the new start, and a negative number can't
  // be written here.
  for (const time of find('tfdt').slice(first)) time.writeBigUInt64BE(time.readBigUInt64BE(4) - start, 4);

  const top = boxesIn(bytes);
  const pieces = top.filter(({ type }) => type === 'moof' || type === 'mdat').map((box) => box.bytes);
  const inside = (type: string) => boxes.find((box) => box.type === type)!.bytes;
  // Each piece is a 'moof' and its 'mdat', hence the doubling: pieces 10 to before 12 are entries
  // 20 to 23.
  return { inside, pieces: pieces.slice(first * 2, last * 2) };
}

/** A part of a film with its sound in one file, as a phone would record it; nothing for an unknown name. */
export function makeClip(name: string) {
  const clip = clips[name];
  if (!clip) return undefined;
  const read = (file: string, id: number) =>
    readTrack(join(__dirname, clip.film, file), id, clip.first, clip.last);
  // The numbers must differ, since both files' tracks end up under one header.
  const picture = read('960.mp4', 1);
  const sound = read('sound-en.mp4', 2);
  const extent = wrap('mvex', ...[picture, sound].map(({ inside }) => inside('trex')));
  const tracks = [picture, sound].map(({ inside }) => inside('trak'));
  return Buffer.concat([
    picture.inside('ftyp'),
    wrap('moov', picture.inside('mvhd'), ...tracks, extent),
    ...picture.pieces.flatMap((piece, index) =>
      index % 2 ? [piece, ...sound.pieces.slice(index - 1, index + 1)] : [piece],
    ),
  ]);
}
