/*
 * Reads a finished clip byte by byte to check its tracks, times and box sizes.
 */
import { makeClip } from './clips.ts';

it('puts picture and sound into one file that begins at its beginning', () => {
  const clip = makeClip('last-carriage')!;
  const places = (name: string) =>
    [...clip.toString('latin1').matchAll(new RegExp(name, 'g'))].map(({ index }) => index);
  expect([places('vide').length, places('soun').length]).toEqual([1, 1]);
  // From the name, four bytes of type and four of version and flags come before the value. Two
  // pieces give picture, sound, picture, sound.
  const tracks = places('tfhd').map((at) => clip.readUInt32BE(at + 8));
  const starts = places('tfdt').map((at) => Number(clip.readBigUInt64BE(at + 8)));
  expect(tracks).toEqual([1, 2, 1, 2]);
  expect(starts.slice(0, 2)).toEqual([0, 0]);
  let at = 0;
  // Jumps from box to box by their sizes; one wrong size would miss the exact end.
  while (at < clip.length) at += clip.readUInt32BE(at);
  expect(at).toBe(clip.length);
  expect(makeClip('nothing')).toBeUndefined();
});
