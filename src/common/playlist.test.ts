import { FrameType } from './asset';
import {
  adCountdown,
  getInitialPlaylistStartTime,
  getNextPlaylistItem,
  hasPreRollAds,
  type PlaylistItem,
} from './playlist';

const item = (type: PlaylistItem['type'], start: number, end = start + 30): PlaylistItem => ({
  type,
  start,
  end,
});

test.each([
  [undefined, 0],
  [item('PLAY_CONTENT', 3), 0],
  [item('PLAY_CONTENT', 120), 115],
  [item('PLAY_ADS', 120), 120],
])('%j starts at second %d', (first, second) => {
  expect(getInitialPlaylistStartTime(first)).toBe(second);
});

test('finds the next item by position, also for a copy', () => {
  const playlist = [item('PLAY_ADS', 0), item('PLAY_CONTENT', 30), item('PLAY_ADS', 60)];
  expect(getNextPlaylistItem(item('PLAY_CONTENT', 30), playlist)).toBe(playlist[2]);
  expect(getNextPlaylistItem(playlist[2], playlist)).toBeUndefined();
  expect(getNextPlaylistItem(item('PLAY_ADS', 90), playlist)).toBeUndefined();
  expect(getNextPlaylistItem(playlist[0])).toBeUndefined();
});

test('a pre-roll is an advertisement that comes first and at once', () => {
  const ads = (start: number) => ({ type: FrameType.ADS, start, end: 30 });
  const intro = { type: FrameType.INTRO, start: 0, end: 30 };
  expect([[ads(0)], [ads(0.5)], [intro, ads(0)], [], undefined].map(hasPreRollAds)).toEqual([
    true,
    false,
    false,
    false,
    false,
  ]);
});

test('counts the whole seconds of a break down', () => {
  expect(adCountdown({ end: 30 }, 12.6)).toBe(17);
  expect(adCountdown(undefined, 12.6)).toBe(-13);
});
