/*
 * Checks the translation of a phone's reports: refused qualities, names of subtitles, how each
 * system finds them, and a load report without qualities. The tests expect Android unless they set
 * another system.
 */
import type { OnLoadData } from 'react-native-video';
import { fakeOs } from '@/platform/os/fake';
import { findTextTrack, toErrorData, toLoadData } from './phoneReports';
import { QUALITY_NOT_SUPPORTED } from './types';

// Undoes a test's switch to iOS, which would otherwise last into the next test.
afterEach(() => fakeOs.set('android'));

const PREFIX = 'ExoPlaybackException: ERROR_CODE_';

test.each([
  [`${PREFIX}DECODING_FORMAT_EXCEEDS_CAPABILITIES`, QUALITY_NOT_SUPPORTED],
  [`${PREFIX}DECODING_FORMAT_UNSUPPORTED`, QUALITY_NOT_SUPPORTED],
  [`${PREFIX}IO_BAD_HTTP_STATUS`, `${PREFIX}IO_BAD_HTTP_STATUS`],
  [undefined, undefined],
])('the error %s is reported as %s', (errorString, reported) => {
  expect(toErrorData({ error: { errorString, code: 5 } })).toEqual({
    error: { errorString: reported, code: 5 },
  });
});

const LOAD = {
  currentTime: 0,
  duration: 60,
  naturalSize: { width: 1280, height: 720, orientation: 'landscape' },
  audioTracks: [],
  textTracks: [],
} satisfies Partial<OnLoadData>;

test('subtitles without a title are named by their language, and found by what each system goes by', () => {
  // "Track 2" at index 1 is just the title that Android's player makes up, index + 1, so it counts
  // as none and 'pl' takes its place.
  const textTracks = [
    { index: 0, title: 'English', language: 'en' },
    { index: 1, title: 'Track 2', language: 'pl' },
  ];
  const loaded = toLoadData({ ...LOAD, textTracks, videoTracks: [] });
  expect(loaded.textTracks.map(({ title }) => title)).toEqual(['English', 'pl']);

  // Searches the player's own list, not the translated one, in which 'pl' would pass for a real
  // title.
  const find = (value: number) => findTextTrack({ type: 'index', value }, textTracks);
  expect([find(0), find(1)]).toEqual([
    { by: 'TITLE', value: 'English' },
    { by: 'LANGUAGE', value: 'pl' },
  ]);
  fakeOs.set('ios');
  expect(find(1)).toEqual({ by: 'INDEX', value: 1 });
});

test('a film is loaded on an iPhone too, which names no qualities', () => {
  // The cast is needed because LOAD lacks the videoTracks that the library's type asks for.
  const { duration, videoTracks } = toLoadData(LOAD as unknown as OnLoadData);
  expect({ duration, videoTracks }).toEqual({ duration: 60, videoTracks: [] });
});
