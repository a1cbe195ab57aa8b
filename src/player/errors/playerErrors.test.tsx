/*
 * Runs the player on fake platform layers and checks what becomes of failures and of a film whose
 * app is left. Each test mounts it through play, sends events by way of fakeVideo, fakeAppState or
 * the connection, and then reads the player state, the sent events, the dialog or the props of the
 * video. Time is fake as well and moves on only through wait. The fakes are shared by the tests,
 * so the hooks around them put them back.
 */
import { act } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';
import { setAppOnline } from '@/core/settings/actions';
import { fakeAppState } from '@/platform/appState/fake';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeOs } from '@/platform/os/fake';
import { fakeVideo } from '@/platform/video/fake';
import { renderInPlayer, sentEvents } from '@/player/renderInPlayer';
import { VideoPlayer } from '@/player/screen/VideoPlayer';
import type { VideoPlayerState } from '@/player/state/videoPlayerState';
import { AppBackgroundStatus } from './AppBackgroundStatus';

const source = { uri: 'https://streams.test/film.mpd' };

/**
 * The given state is spread last, so a test can replace a default or add to it. The film is
 * already loaded when this returns.
 */
async function play(state: Partial<VideoPlayerState> = {}) {
  const destroyPlayer = jest.fn();
  const rendered = await renderInPlayer(
    <>
      <AppBackgroundStatus destroyPlayer={destroyPlayer} />
      <VideoPlayer />
    </>,
    {
      asset: { id: 'film', type: 'MOVIE', name: 'Film' },
      content: { type: 'MAIN', slug: 'film', sourceUuid: 'source' },
      playbackId: 'playback',
      assetPlayback: { source },
      ...state,
    },
  );
  fakeVideo.load();
  // The connection lives in the app's store, not in the player's. The void drops the dispatched
  // action, so that act gets a callback without a result.
  const setOnline = (isOnline: boolean) => act(() => void rendered.store.dispatch(setAppOnline(isOnline)));
  return {
    ...rendered,
    setOnline,
    goOffline: () => setOnline(false),
    isPaused: () => fakeVideo.props().paused,
  };
}

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

// The clock has to be fake before play mounts anything, or the recovery timeout would run in real
// time.
beforeEach(() => {
  jest.useFakeTimers();
  fakeCrashReports.reset();
});
afterEach(() => {
  fakeOs.set('android');
  fakeAppState.set('active');
  if (fakeDialog.current()) act(() => fakeDialog.dismiss());
  jest.useRealTimers();
});

describe('a failure of the film', () => {
  it('is shown after five seconds, which a second one doesn’t prolong', async () => {
    const { onVideoError, player } = await play();
    act(() => player.setIsPaused(true));
    // The tracked code is cut to 35 characters, so 40 go in here and 35 are expected below.
    fakeVideo.error({ errorString: 'gone', errorException: 'x'.repeat(40) });
    expect(player.store.getState()).toMatchObject({ isInErrorState: true, isPaused: true });
    expect(sentEvents('video_fail')).toEqual([
      { error_code: 'x'.repeat(35), error_message: 'gone', playback_id: 'playback' },
    ]);

    wait(4000);
    // The error state is still set, so this failure is tracked but starts no timer. The first one
    // runs on and fires at 4000 + 1000 = 5000 ms.
    fakeVideo.error({ errorString: 'gone again' });
    expect(sentEvents('video_fail')).toHaveLength(2);
    expect(onVideoError).not.toHaveBeenCalled();
    wait(1000);
    expect(onVideoError).toHaveBeenCalledTimes(1);
    expect(onVideoError).toHaveBeenCalledWith(expect.objectContaining({ code: 'P_NATIVE_EXCEPTION' }));
    // A timer of the second failure would have been due at 9000 ms; at 10000 there is still one
    // call.
    wait(5000);
    expect(onVideoError).toHaveBeenCalledTimes(1);
  });

  it('is shown even if the film went on meanwhile', async () => {
    const { onVideoError, player, UNSAFE_queryByType } = await play();
    fakeVideo.error();
    expect(UNSAFE_queryByType(ActivityIndicator)).toBeTruthy();
    // Progress ends the error state, but the timer is cleared only by a change of assetPlayback,
    // so it still fires.
    fakeVideo.progress(12);
    expect(UNSAFE_queryByType(ActivityIndicator)).toBeNull();
    expect(player.store.getState().isInErrorState).toBe(false);
    wait(5000);
    expect(onVideoError).toHaveBeenCalled();
  });

  it('is forgotten when another stream replaces the failed one', async () => {
    const { onVideoError, player } = await play();
    fakeVideo.error();
    wait(4000);
    // The address is the same, but the object is new, and that identity is what clears the timer,
    // 1000 ms before it was due.
    act(() => player.setAssetPlayback({ source: { ...source } }));
    wait(5000);
    expect(onVideoError).not.toHaveBeenCalled();
  });

  it('is a lost connection while the device is offline', async () => {
    const { goOffline, onVideoError } = await play();
    goOffline();
    fakeVideo.error();
    expect(fakeDialog.current()?.title).toBe('Connection error');
    // Losing the connection takes the source away, and the element goes with it. The handler stops
    // there, so neither an event nor the error view follows.
    expect(fakeVideo.isMounted()).toBe(false);
    wait(5000);
    expect([sentEvents('video_fail'), onVideoError.mock.calls]).toEqual([[], []]);
  });

  it('waits for the connection on an iPhone that has run out of film', async () => {
    fakeOs.set('ios');
    const { goOffline, player } = await play();
    goOffline();
    // A stall while offline brings its own alert, which is dismissed next; the undefined dialog at
    // the end thus proves that the error added no second one.
    act(() => player.dispatch({ type: 'isBuffering', payload: true }));
    act(() => fakeDialog.dismiss());
    fakeVideo.error();
    expect([fakeDialog.current(), fakeVideo.isMounted()]).toEqual([undefined, true]);
  });

  it('counts as one of the film when a file is played offline', async () => {
    // For a downloaded file the connection isn't even looked at, so the error takes the usual way
    // through the timer.
    const { goOffline, onVideoError } = await play({
      isPlayingDownloadedFile: true,
      offlinePlayback: { source },
    });
    goOffline();
    fakeVideo.error();
    wait(5000);
    expect(onVideoError).toHaveBeenCalled();
  });
});

describe('a failure that playback survived', () => {
  // Two tags change on the way: the number 1002 becomes a string, and the event's own isOnline
  // gives way to the one from the app's store.
  const event = { error: 'HTTP_ERROR', tags: { code: 1002, isOnline: 'unknown' }, order_info: 3 };
  const info = { error_string: 'segment missing' };

  // The details come as a list on one system and as a single object on the other. In the list the
  // text is in the second entry, so looking at the first wouldn't do.
  it.each([
    ['android', [{ other: 1 }, info]],
    ['ios', info],
  ] as const)('is reported with its text on %s', async (system, static_info) => {
    fakeOs.set(system);
    const { player } = await play();
    fakeVideo.playerError({ ...event, static_info: static_info as typeof info });
    expect(fakeCrashReports.reports).toEqual([
      expect.objectContaining({
        name: expect.stringContaining('videoPlayerError'),
        message: 'segment missing',
        tags: expect.objectContaining({ code: '1002', isOnline: 'true', isLive: 'false' }),
        extras: expect.objectContaining({ order_info: 3 }),
      }),
    ]);
    expect(sentEvents('video_fail')).toHaveLength(1);
    // These events bypass the handler of the video element, so the error state is left alone.
    expect(player.store.getState().isInErrorState).toBe(false);
  });

  it('is only counted when its text is missing', async () => {
    await play();
    // Without a text nothing is captured, yet the tracking event is sent all the same.
    fakeVideo.playerError({ ...event, static_info: [{ other: 1 }] });
    expect([fakeCrashReports.reports.length, sentEvents('video_fail').length]).toEqual([0, 1]);
  });
});

describe('in the background', () => {
  // On iOS the film plays on even without a small window, as the background check doesn't apply
  // there.
  it.each([
    ['android', false, true],
    ['android', true, false],
    ['ios', false, false],
  ] as const)('a film on %s, picture in picture %s: paused %s', async (system, isSmall, isPausedThen) => {
    fakeOs.set(system);
    const { isPaused } = await play();
    fakeVideo.pictureInPicture(isSmall);
    act(() => fakeAppState.set('background'));
    expect(isPaused()).toBe(isPausedThen);
  });

  it('a film whose small window is reported late goes on', async () => {
    const { isPaused } = await play();
    act(() => fakeAppState.set('background'));
    // Android stops it for a moment before the window opens.
    fakeVideo.pauseElsewhere();
    // Leaving the app noted that the film was playing and paused it; the late report of the window
    // finds that note and lets it go on.
    fakeVideo.pictureInPicture(true);
    expect(isPaused()).toBe(false);
  });

  it('a film that was paused in its small window stays paused', async () => {
    const { isPaused } = await play();
    fakeVideo.pictureInPicture(true);
    // This pause comes before the app is left, so the film is noted as not playing and nothing
    // resumes it.
    fakeVideo.pauseElsewhere();
    act(() => fakeAppState.set('background'));
    expect(isPaused()).toBe(true);
  });

  it('no small window opens for a film that has ended', async () => {
    await play();
    expect(fakeVideo.props().enterPictureInPictureOnLeave).toBe(true);
    fakeVideo.end();
    expect(fakeVideo.props().enterPictureInPictureOnLeave).toBe(false);
  });

  it('a film that has come through a tunnel is loaded anew only when the viewer is back', async () => {
    const { setOnline, handleRefreshSource, player } = await play();
    act(() => fakeAppState.set('background'));
    fakeVideo.pictureInPicture(true);
    setOnline(false);
    // The connection is back, but the app is still left, so the reload stays due until the app is
    // active.
    setOnline(true);
    fakeVideo.progress(200);
    // The window is closed, which stops the film.
    fakeVideo.pictureInPicture(false);
    fakeVideo.pauseElsewhere();
    expect(player.store.getState()).toMatchObject({ currentSecond: 200, isPaused: true });
    expect(handleRefreshSource).not.toHaveBeenCalled();
    act(() => fakeAppState.set('active'));
    expect(handleRefreshSource).toHaveBeenCalledTimes(1);
  });

  it('a film that a long tunnel ended in its small window comes back with the viewer', async () => {
    const { setOnline, handleRefreshSource } = await play();
    act(() => fakeAppState.set('background'));
    fakeVideo.pictureInPicture(true);
    setOnline(false);
    // Offline, this error removes the source, so there is nothing left to play until the viewer
    // returns.
    fakeVideo.error();
    setOnline(true);
    act(() => fakeAppState.set('active'));
    expect(handleRefreshSource).toHaveBeenCalledTimes(1);
  });

  it('no film starts again by itself', async () => {
    const { isPaused } = await play();
    fakeVideo.buffer(true);
    act(() => fakeAppState.set('background'));
    // The end of buffering must not undo the pause that leaving the app has set.
    fakeVideo.buffer(false);
    expect(isPaused()).toBe(true);
  });
});
