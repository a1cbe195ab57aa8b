/*
 * Checks which of eight tracks are stored for a given bit rate.
 */
import { chooseTracks, type Track } from './chooseTracks';

const variant = (videoId: number, language: string, bandwidth: number) =>
  ({ type: 'variant', videoId, language, bandwidth }) as Track;
const tracks = [
  variant(3, 'en', 3_000_000),
  variant(3, 'pl', 3_100_000),
  variant(1, 'en', 500_000),
  variant(1, 'pl', 600_000),
  variant(2, 'en', 1_100_000),
  variant(2, 'pl', 1_250_000),
  { type: 'text', language: 'en' } as Track,
  { type: 'image' } as Track,
];

// At 1,200,000 the English variant of picture 2 fits with 1,100,000. The Polish one needs
// 1,250,000 and comes along all the same, because the picture is chosen once for all languages.
test.each([
  ['the best picture that fits', 1_200_000, 2],
  ['the largest for a high limit', 20_000_000, 3],
  ['the smallest when none fits', 400_000, 1],
])('stores %s, in every language and with the subtitles', (_, bitrate, videoId) => {
  const chosen = chooseTracks(tracks, bitrate);
  expect(chosen.map(({ type, language }) => `${type} ${language}`).sort()).toEqual([
    'text en',
    'variant en',
    'variant pl',
  ]);
  // The text track has no `videoId`, hence the `undefined`.
  expect(new Set(chosen.map((track) => track.videoId))).toEqual(new Set([videoId, undefined]));
});
