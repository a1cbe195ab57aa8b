/*
 * Checks that a position is rounded to whole seconds first, and that a frame includes its start
 * but not its end.
 */
import { type Frame, FrameType } from '@/common/asset';
import { getActiveFrame } from './getActiveFrame';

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
