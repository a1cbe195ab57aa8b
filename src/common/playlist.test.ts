/*
 * Checks the arithmetic of playlists in which the title alternates with advertisement breaks:
 * where playback starts, what remains from another place, which item follows and how long a break
 * still lasts.
 */
import { FrameType } from './asset';
import {
  adCountdown,
  getInitialPlaylistStartTime,
  getNextPlaylistItem,
  hasPreRollAds,
  moveStart,
  type PlaylistItem,
  playlistShape,
} from './playlist';

const item = (type: PlaylistItem['type'], start: number, end = start + 30): PlaylistItem => ({
  type,
  start,
  end,
});

// A title goes back 5 seconds, 120 to 115, but never below 0, as 3 shows. A break starts exactly
// where it stands.
test.each([
  [undefined, 0],
  [item('PLAY_CONTENT', 3), 0],
  [item('PLAY_CONTENT', 120), 115],
  [item('PLAY_ADS', 120), 120],
])('%j starts at second %d', (first, second) => {
  expect(getInitialPlaylistStartTime(first)).toBe(second);
});

// Going back 5 seconds from 42 would give 37, inside the break, so its end at 40 wins. From 60 the
// result is 55, already past it.
test.each([
  ['right behind it', 42, 40],
  ['at its end', 40, 40],
  ['well behind it', 60, 55],
])('who stopped %s doesn’t see a break again', (_, place, second) => {
  const frames = [
    { type: FrameType.ADS, start: 30, end: 40 },
    { type: FrameType.CAPTIONS, start: 0, end: 41 },
    { type: FrameType.ADS, start: 90, end: 100 },
  ];
  expect(getInitialPlaylistStartTime(item('PLAY_CONTENT', place), frames)).toBe(second);
});

// A missing start becomes 0, while an item without an end is dropped from the list.
test('a stretch without a start is played, one without an end isn’t', () => {
  const whole = item('PLAY_CONTENT', 30);
  const [first, endless] = [
    { type: 'PLAY_CONTENT', end: 30 },
    { type: 'PLAY_ADS', start: 30 },
  ];
  expect(playlistShape([first, endless, whole])).toEqual([{ ...first, start: 0 }, whole]);
});

describe('a playlist made for another place', () => {
  const opening = item('PLAY_ADS', 0, 10);
  const second = item('PLAY_ADS', 30, 40);
  const whole = [opening, item('PLAY_CONTENT', 10, 30), second, item('PLAY_CONTENT', 40, 60)];

  // The opening break at 0 always stays; a later one stays only if it starts at or after the
  // place. From 35 the break at 30 goes, and the last part keeps its start of 40 because it isn't
  // the first content item. The first one takes the place even when that is earlier, 20 instead of
  // 50.
  test.each([
    ['the first part', whole, 20, [opening, item('PLAY_CONTENT', 20, 30), second, whole[3]]],
    ['what follows a break', whole, 45, [opening, item('PLAY_CONTENT', 45, 60)]],
    ['the break itself', whole, 35, [opening, whole[3]]],
    [
      'an earlier place',
      [opening, item('PLAY_CONTENT', 50, 60)],
      20,
      [opening, item('PLAY_CONTENT', 20, 60)],
    ],
  ])('begins in %s', (_, playlist, place, expected) => {
    expect(moveStart(playlist, place)).toEqual(expected);
  });
});

test('finds the next item by position, also for a copy', () => {
  const playlist = [item('PLAY_ADS', 0), item('PLAY_CONTENT', 30), item('PLAY_ADS', 60)];
  // The argument is a fresh object with equal start and end, so a search by identity would miss
  // it.
  expect(getNextPlaylistItem(item('PLAY_CONTENT', 30), playlist)).toBe(playlist[2]);
  expect(getNextPlaylistItem(playlist[2], playlist)).toBeUndefined();
  // An unknown item has index -1, and adding 1 to that unchecked would return the first item.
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
  // 12.6 is rounded to 13 before it is taken from 30. Without an item the end counts as 0, hence
  // the negative result below.
  expect(adCountdown({ end: 30 }, 12.6)).toBe(17);
  expect(adCountdown(undefined, 12.6)).toBe(-13);
});
