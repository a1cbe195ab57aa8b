/*
 * Tests the handover between playlist items without a player: the time is a prop, the active item
 * is the state of a small wrapper, and the seek is a mock that leaves the time alone. Each row
 * gives a playlist, the seconds to pass through, whether the title is finished, the index of the
 * item active at the end and the seconds sought.
 */
import { renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import type { PlaylistItem } from './playlist';
import { useVideoPlaylist } from './useVideoPlaylist';

const ads = (start: number, end: number): PlaylistItem => ({ type: 'PLAY_ADS', start, end });
const content = (start: number, end: number): PlaylistItem => ({ type: 'PLAY_CONTENT', start, end });

/** Plays up to the given seconds, one after the other, and tells what was sought and is active at the end. */
function play(playlist: PlaylistItem[], seconds: number[], isFinished?: boolean) {
  const setVideoTime = jest.fn();
  const { result, rerender } = renderHook(
    ({ currentSecond }: { currentSecond: number }) => {
      const [activePlaylist, setActivePlaylist] = useState(playlist[0]);
      useVideoPlaylist({
        assetPlaylists: playlist,
        currentSecond,
        activePlaylist,
        setVideoTime,
        setActivePlaylist,
        isFinished,
      });
      return activePlaylist;
    },
    { initialProps: { currentSecond: 0 } },
  );
  for (const currentSecond of seconds) rerender({ currentSecond });
  return { active: result.current, sought: setVideoTime.mock.calls.flat() };
}

// A title that starts at 60 is sought at 55. In the third row the same lead of five seconds turns
// 34 into 29, which isn't past the break's end at 30, so nothing is sought.
test.each([
  ['waits for the end of a break', [ads(0, 30), content(60, 600)], [29], false, 0, []],
  ['jumps over the gap behind a break', [ads(0, 30), content(60, 600)], [30], false, 1, [55]],
  ['has nothing to jump over', [ads(0, 30), content(34, 600)], [30], false, 1, []],
  ['does not jump once the title is finished', [ads(0, 30), content(60, 600)], [30], true, 1, []],
  ['does not jump into a break', [content(0, 30), ads(60, 90)], [30], false, 1, []],
  ['passes two breaks in a row', [ads(0, 10), ads(10, 20), content(60, 600)], [10, 20], false, 2, [55]],
  ['stays with the last item', [content(0, 30)], [30, 31], false, 0, []],
])('%s', (_, playlist, seconds, isFinished, active, sought) => {
  expect(play(playlist, seconds, isFinished)).toEqual({ active: playlist[active], sought });
});
