/*
 * Checks the countdown of an ad break and the events sent for its ads. Each test renders
 * AdsCounter with one 95-second break and moves the store's second by hand, so the frame and the
 * second alone decide which ad is current. Sent events are then read back by name.
 */
import { act, screen } from '@testing-library/react-native';
import { type Frame, FrameType } from '@/common/asset';
import { renderInPlayer, sentEvents } from '@/player/renderInPlayer';
import { PLAYER_STATUS } from '@/player/sources/playerStatus';
import type { VideoPlayerState } from '@/player/state/videoPlayerState';
import { AdsCounter } from './AdsCounter';
import { useAdPauseTrack } from './useAdPauseTrack';

/**
 * The ads are uneven on purpose: coffee and kite share second 5, and nothing plays between 10 and
 * 12.
 */
const adBreak: Frame = {
  type: FrameType.ADS,
  id: 'break',
  start: 0,
  end: 95,
  ads: [
    { id: 'coffee', start: 0, end: 5 },
    { id: 'kite', start: 5, end: 10 },
    { id: 'lamp', start: 12, end: 95 },
  ],
};

/**
 * Filled on each render of PauseButton, so a test can call the hook's callback without a real
 * button.
 */
let pause: () => void;
const PauseButton = () => {
  pause = useAdPauseTrack().trackAdPause;
  return null;
};

async function play(state: Partial<VideoPlayerState> = {}) {
  const rendered = await renderInPlayer(
    <>
      <PauseButton />
      <AdsCounter />
    </>,
    { playbackId: 'playback', currentFrame: adBreak, ...state },
  );
  // No ad is reported until the player counts as initialized, so this comes before any check of
  // events.
  act(() => rendered.player.setPlayerStatus(PLAYER_STATUS.PLAYER_READY));
  return { ...rendered, playTo: (second: number) => act(() => rendered.player.setCurrentSecond(second)) };
}

const adIds = (name: string) => sentEvents(name).map(({ ad_id }) => ad_id);

// The count runs to the end of the break and not of the single ad: 95 - 88 leaves 7 seconds. Past
// the end, at 99, it stays at zero.
it.each([
  [0, 'Ad 01:35'],
  [88, 'Ad 00:07'],
  [99, 'Ad 00:00'],
])('counts down to the end of the whole break: at %d s %s', async (second, text) => {
  const { playTo } = await play();
  playTo(second);
  expect(screen.getByText(text)).toBeTruthy();
});

it('reports each advertisement with its beginning and its end', async () => {
  const { playTo, unmount } = await play();
  expect(sentEvents('ad_start')).toEqual([
    { original_playback_position: 0, playback_id: 'playback', ad_id: 'coffee', adpod_id: 'break' },
  ]);
  // Second 5 still belongs to coffee, the first match in the list, so its end is reported only at
  // 6.
  playTo(5);
  expect(adIds('ad_end')).toEqual([]);
  playTo(6);
  expect([adIds('ad_start'), adIds('ad_end')]).toEqual([['coffee', 'kite'], ['coffee']]);
  playTo(11);
  expect(adIds('ad_end')).toEqual(['coffee', 'kite']);
  playTo(12);
  // Lamp is still playing here, so the pause reports it once, and unmounting then reports its end.
  pause();
  unmount();
  expect([adIds('ad_start'), adIds('ad_stop'), adIds('ad_end')]).toEqual([
    ['coffee', 'kite', 'lamp'],
    ['lamp'],
    ['coffee', 'kite', 'lamp'],
  ]);
});

it('reports nothing before the stream has loaded, nor of a break without an id', async () => {
  const { player } = await renderInPlayer(<AdsCounter />, { currentFrame: adBreak });
  expect(sentEvents('ad_start')).toEqual([]);
  // The id goes before the status changes; the other way round, the ready player would report
  // coffee.
  act(() => player.setCurrentFrame({ ...adBreak, id: undefined }));
  act(() => player.setPlayerStatus(PLAYER_STATUS.PLAYER_READY));
  expect(sentEvents('ad_start')).toEqual([]);
});
