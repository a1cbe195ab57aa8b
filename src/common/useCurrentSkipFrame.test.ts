/*
 * Moves a player position through marked frames and checks which frame is current and when it
 * should leave. A last test covers the companion hook that remembers the kinds of frames no longer
 * wanted.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type Frame, FrameType } from './asset';
import { useCurrentSkipFrame } from './useCurrentSkipFrame';
import { useFrameSkip } from './useFrameSkip';

const intro: Frame = { type: FrameType.INTRO, start: 10, end: 40 };

/**
 * The first render has no position; the returned function rerenders with the next one and reads
 * the state once the effects have run.
 */
function renderFrames(frames: Frame[]) {
  const { result, rerender } = renderHook(
    ({ playerCurrentTime }: { playerCurrentTime?: number }) =>
      useCurrentSkipFrame({ frames, playerCurrentTime, animationTimeout: 1 }),
    { initialProps: {} },
  );
  return (playerCurrentTime?: number) => {
    rerender({ playerCurrentTime });
    return [result.current.currentFrame, result.current.shouldUnmountCurrentFrame];
  };
}

test('follows the position through a frame and lets it go a moment before its end', () => {
  const at = renderFrames([intro]);
  // With a timeout of 1, second 39 reaches 39 + 1 = 40, the frame's end, and asks it to leave. The
  // end itself is exclusive, so at 40 there is no frame and the flag is down again.
  expect([undefined, 9, 10, 39, 40].map(at)).toEqual([
    [undefined, false],
    [undefined, false],
    [intro, false],
    [intro, true],
    [undefined, false],
  ]);
});

test('an advertisement at the start is known before the first position', () => {
  const ads: Frame = { type: FrameType.ADS, start: 0, end: 15 };
  // Without a position the search by time returns early, so this frame can come from the check for
  // advertisements alone.
  expect(renderFrames([ads, intro])()).toEqual([ads, false]);
});

test('a skipped or closed kind of frame stays away', () => {
  const setPlayerTime = jest.fn();
  const { result } = renderHook(() => useFrameSkip({ setPlayerTime }));
  act(() => result.current.onFrameSkip(intro));
  act(() => result.current.onFrameHide(FrameType.RECAP));
  // Skipping seeks to the intro's end, 40; hiding the recap moves nothing.
  expect(setPlayerTime.mock.calls).toEqual([[40]]);
  expect([FrameType.INTRO, FrameType.RECAP, FrameType.CAPTIONS].map(result.current.shouldHideFrame)).toEqual([
    true,
    true,
    false,
  ]);
});
