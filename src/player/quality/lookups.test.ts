/*
 * Checks three small lookups without rendering anything: the frame around a second, the season
 * that holds an episode, and the resize value of a key. Each answers undefined where nothing
 * matches.
 */
import { type Asset, type Frame, FrameType } from '@/common/asset';
import { getActiveFrame } from './getActiveFrame';
import { getActiveSeason } from './getActiveSeason';
import { mapResizeModeKeyToValue } from './resizeMode';

// The start is reached a little early: 19.6 counts for the frame from 20 on, 19.4 doesn't. The end
// is exclusive.
it.each([
  [19.4, undefined],
  [19.6, 20],
  [29, 20],
  [30, undefined],
  [undefined, undefined],
])('at second %s the frame from %s s on is active', (second, start) => {
  const frames: Frame[] = [{ type: FrameType.INTRO, start: 20, end: 30 }];
  expect(getActiveFrame(frames, second)?.start).toBe(start);
});

it('finds an episode’s season', () => {
  const episode = (id: string): Asset => ({ id, type: 'EPISODE', name: id });
  const season = (id: string, ...ids: string[]): Asset => ({
    id,
    type: 'SEASON',
    name: id,
    children: ids.map(episode),
  });
  const show: Asset = {
    id: 'show',
    type: 'SHOW',
    name: 'Show',
    children: [season('1', 'a'), season('2', 'b')],
  };
  expect(getActiveSeason(episode('b'), show)?.id).toBe('2');
  expect(getActiveSeason(episode('c'), show)).toBeUndefined();
});

it('leaves a screen fit that doesn’t exist to the video element', () => {
  // 'toString' is a key that plain objects inherit, so a bare index lookup would return a
  // function.
  expect(['COVER', 'FILL', 'toString', undefined].map(mapResizeModeKeyToValue)).toEqual([
    'cover',
    undefined,
    undefined,
    undefined,
  ]);
});
