/*
 * Checks shouldSaveNextEpisode at the edges of its two rules, the credits and the last 15 seconds,
 * and for a film without a length.
 */
import { type Frame, FrameType } from '@/common/asset';
import { shouldSaveNextEpisode } from './shouldSaveNextEpisode';

const frames: Frame[] = [
  { type: FrameType.INTRO, start: 0, end: 400 },
  { type: FrameType.CAPTIONS, start: 500, end: 550 },
];

// 551 lies after the credits but before 600 - 15 = 585, so neither rule holds.
it.each([
  [584, false],
  [585, true],
  [499, false],
  [500, true],
  [550, true],
  [551, false],
])(
  'a film of 600 s with credits from 500 s to 550 s counts as watched at %i s: %s',
  (currentTime, isWatched) => {
    expect(shouldSaveNextEpisode({ frames, currentTime, duration: 600 })).toBe(isWatched);
  },
);

// Without the check for a duration, 0 >= 0 - 15 would count as watched.
it('nothing is watched of a film that hasn’t loaded', () => {
  expect(shouldSaveNextEpisode({ currentTime: 0, duration: 0 })).toBe(false);
});
