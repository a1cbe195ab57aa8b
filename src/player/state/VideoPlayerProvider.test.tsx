/*
 * Drives the player's state through a rendered video element and a fake video, then reads the
 * store. The play helper fills in a plain film, which a test can override, and fakeVideo sends the
 * events of a real player, such as load, progress and buffering. The cases follow a playback from
 * its starting second through seeks and reloads to its end, and then check the events for
 * analytics.
 */
import { act } from '@testing-library/react-native';
import { ContentType, type Frame, FrameType } from '@/common/asset';
import { type PlaylistItem, PlaylistItemType } from '@/common/playlist';
import { fakeOs } from '@/platform/os/fake';
import { fakeVideo } from '@/platform/video/fake';
import { renderInPlayer, sentEvents } from '@/player/renderInPlayer';
import { VideoElement } from '@/player/screen/VideoElement';
import { takePlayback } from './playbackStart';

const { PLAY_CONTENT, PLAY_ADS } = PlaylistItemType;
/**
 * The start of the film's item doubles as the place where the viewer stopped, so film(125) is to
 * be resumed near 125 s.
 */
const film = (start: number, end = 600): PlaylistItem => ({ type: PLAY_CONTENT, start, end });
const adverts = (start: number, end: number): PlaylistItem => ({ type: PLAY_ADS, start, end });
const adFrame = (start: number, end: number): Frame => ({ type: FrameType.ADS, id: 'break', start, end });
const stream = (playlist: PlaylistItem[], frames?: Frame[]) => ({
  source: { uri: 'https://streams.test/film.mpd' },
  playlist,
  frames,
});

const contentOf = (type: ContentType) => ({ type, slug: 'film', sourceUuid: 'source' });
const trailer = contentOf(ContentType.TRAILER);

type Given = Parameters<typeof renderInPlayer>[1];

async function play(given: Given = {}) {
  const { player } = await renderInPlayer(<VideoElement />, {
    assetPlayback: stream([film(0)]),
    asset: { id: 'film', type: 'MOVIE', name: 'Film' },
    content: contentOf(ContentType.MAIN),
    ...given,
  });
  return { player, state: player.store.getState };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  fakeOs.set('android');
  jest.useRealTimers();
});

describe('a film of 600 s begins', () => {
  // The place goes back five seconds: 125 gives 120. From 303 that would be 298, inside the break
  // from 270 to 300, so the film begins at the break's end. From 584 it is 579 with 21 s left;
  // from 585 it is 580 with exactly 20 s left, which counts as the end and gives 0.
  it.each<[string, Given, number]>([
    ['five seconds before the place where the viewer stopped', { assetPlayback: stream([film(125)]) }, 120],
    ['after the break that has just ended', { assetPlayback: stream([film(303)], [adFrame(270, 300)]) }, 300],
    ['at 0, when hardly anything was watched', { assetPlayback: stream([film(4)]) }, 0],
    ['where the viewer stopped, as long as 20 s are left', { assetPlayback: stream([film(584)]) }, 579],
    ['at 0, when only the end was left', { assetPlayback: stream([film(585)]) }, 0],
    ['at 0, when it was finished', { isFinished: true, assetPlayback: stream([film(300)]) }, 0],
    ['at 0, when it is a trailer', { content: trailer, assetPlayback: stream([film(300)]) }, 0],
    [
      'where this device has stopped, when it is a downloaded one',
      {
        isPlayingDownloadedFile: true,
        offlinePlayback: stream([]),
        assetPlayback: undefined,
        watchedSecond: 125,
      },
      120,
    ],
    ['with its advertisements', { assetPlayback: stream([adverts(0, 10), film(300)]) }, 0],
  ])('%s', async (_, given, second) => {
    const { state } = await play(given);
    fakeVideo.load({ duration: 600 });
    expect([fakeVideo.currentTime(), state().currentSecond]).toEqual([second, second]);
  });
});

it('leaves a live stream at its newest second', async () => {
  const { player } = await play({ content: contentOf(ContentType.LIVE), assetPlayback: stream([]) });
  const seek = jest.spyOn(player.videoPlayerRef.current ?? fail(), 'seek');
  fakeVideo.load({ duration: 0 });
  expect(seek).not.toHaveBeenCalled();
});

it('goes on at the same second after a reload, without the break that came first', async () => {
  const { player, state } = await play({
    assetPlayback: stream([adverts(0, 10), film(10)], [adFrame(0, 10)]),
  });
  expect(state()).toMatchObject({ isPlayingAds: true, currentFrame: { id: 'break' } });
  fakeVideo.load({ duration: 600 });
  act(() => player.setIsPlayingAds(false));
  fakeVideo.progress(300);

  act(() => {
    player.setAssetPlayback(undefined);
    // The new stream names 295 as its place, yet the 300 reached before must win, and no five
    // seconds are taken off.
    takePlayback(player.store, stream([adverts(0, 10), film(295)], [adFrame(0, 10)]));
  });
  expect(fakeVideo.props().startAt).toBe(300);
  fakeVideo.load({ duration: 600 });
  expect(fakeVideo.currentTime()).toBe(300);
  // The break from 0 to 10 lies before second 300, so the film's item is active and not the
  // adverts.
  expect(state()).toMatchObject({ isPlayingAds: false, activePlaylist: film(295) });
});

// A film starts with a break when one begins at 0; one from 3 to 10 comes later. For a trailer the
// flag stays false, since nothing would set it back.
it.each([
  ['a break before the film', ContentType.MAIN, adFrame(0, 10), true],
  ['a break within the film', ContentType.MAIN, adFrame(3, 10), false],
  ['a break before a trailer, whose end nothing would notice', ContentType.TRAILER, adFrame(0, 10), false],
])('knows before the stream has loaded that it starts with %s', async (_, type, frame, isPlayingAds) => {
  const { state } = await play({
    content: contentOf(type),
    assetPlayback: stream([adverts(0, 10)], [frame]),
  });
  expect(state().isPlayingAds).toBe(isPlayingAds);
});

// A target inside the break goes back to its start, so 30 gives 20. The end is not part of the
// break, so 50 stays 50, and a target before the break is left alone.
it.each([
  ['into the break', 30, 20],
  ['to its start', 20, 20],
  ['behind its end', 50, 50],
  ['to the beginning of the film', 0, 0],
])('answers a seek %s during advertisements from 20 s to 50 s', async (_, target, second) => {
  const { player, state } = await play();
  fakeVideo.load({ duration: 600 });
  act(() => player.setCurrentFrame(adFrame(20, 50)));
  const seek = jest.spyOn(player.videoPlayerRef.current ?? fail(), 'seek');
  act(() => player.setVideoTime(target));
  expect(state().currentSecond).toBe(second);
  // Leaves room for the seek and one correction to the start of the break; more would mean that
  // corrections set off further ones.
  expect(seek.mock.calls.length).toBeLessThanOrEqual(2);
});

it('keeps whole seconds from 0 on', async () => {
  const { player, state } = await play();
  const keep = (seconds: number) => {
    act(() => player.setVideoTime(seconds));
    return state().currentSecond;
  };
  // Halves go up: 12.5 gives 13 and 41.4 gives 41, while -3.2 is held at 0.
  expect([-3.2, 12.5, 41.4].map(keep)).toEqual([0, 13, 41]);
});

it('stays at the end of a film whose duration is no whole number', async () => {
  const { player, state } = await play();
  fakeVideo.load({ duration: 59.999997 });
  act(() => player.setIsVideoEnded(true));
  // 59.99 and the duration both round to 60, so a late progress event at the end doesn't count as
  // playing on; 30 does.
  fakeVideo.progress(59.99);
  expect(state().isVideoEnded).toBe(true);
  fakeVideo.progress(30);
  expect(state().isVideoEnded).toBe(false);
});

it('forgets a stall with the element that had it', async () => {
  const { player, state } = await play();
  fakeVideo.load();
  fakeVideo.buffer(true);
  // The element goes away without reporting the end of its stall, so the flag has to be cleared
  // for its successor.
  act(() => player.setAssetPlayback(undefined));
  act(() => player.setAssetPlayback(stream([film(0)])));
  fakeVideo.load();
  expect(state().isBuffering).toBe(false);
});

it('finds out by itself that an iPhone has run out of film', async () => {
  fakeOs.set('ios');
  const { state } = await play();
  fakeVideo.load();
  // No buffer event is sent: 19 as the second number, behind the position of 20, counts as a
  // stall, whereas 0 doesn't.
  fakeVideo.progress(20, 19);
  expect(state().isBuffering).toBe(true);
  fakeVideo.progress(20, 0);
  expect(state().isBuffering).toBe(false);
});

describe('the analytics hear', () => {
  it('of the first picture, once the advertisements before the film are over', async () => {
    const { player } = await play({ assetPlayback: stream([adverts(0, 10)], [adFrame(0, 10)]) });
    fakeVideo.load();
    expect(sentEvents('video_start')).toHaveLength(0);
    act(() => player.setIsPlayingAds(false));
    expect(sentEvents('video_start')).toHaveLength(1);
  });

  it('of a stall and its end under one id', async () => {
    await play();
    fakeVideo.load();
    fakeVideo.buffer(true);
    fakeVideo.buffer(false);
    const [start] = sentEvents('video_buffer_start');
    expect(start?.buffer_id).toEqual(expect.any(String));
    expect(sentEvents('video_buffer_end')).toEqual([
      expect.objectContaining({ buffer_id: start?.buffer_id }),
    ]);
  });

  it('once a minute that the film goes on, with the bit rate in Mbit/s', async () => {
    const { player } = await play();
    // Nothing is loaded during this first minute, so it sends no event; the paused fourth minute
    // doesn't either.
    act(() => jest.advanceTimersByTime(60_000));
    fakeVideo.load({ videoTracks: [{ trackId: 'hd', width: 1280, bitrate: 3_456_789 }] });
    act(() => jest.advanceTimersByTime(60_000));
    // No loaded track has this id, so it must not set a bit rate; hd then gives 3,456,789 bit/s,
    // rounded to 3.46.
    fakeVideo.bandwidth('another');
    fakeVideo.bandwidth('hd');
    act(() => jest.advanceTimersByTime(60_000));
    act(() => player.setIsPaused(true));
    act(() => jest.advanceTimersByTime(60_000));
    expect(sentEvents('video_playing').map(({ bitrate }) => bitrate)).toEqual([null, 3.46]);
  });
});
