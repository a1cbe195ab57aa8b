/*
 * Runs the controls against a real player state, with fakes for the video, the tracker and the
 * back key. The helper play loads a film and brings up the overlay; the tests then press, drag or
 * let time pass, and check the state, the fake video's position and the events sent. Timers are
 * faked throughout, so waiting costs nothing and the overlay's countdown can be measured to the
 * millisecond.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Profiler } from 'react';
import { View } from 'react-native';
import { type Asset, ContentType, type Frame, FrameType, Watchable } from '@/common/asset';
import { navigationRef } from '@/core/navigation/navigationRef';
import { setAppOnline } from '@/core/settings/actions';
import { i18n } from '@/core/translation/i18n';
import { fakeBackKey } from '@/platform/backKey/fake';
import { DoubleTapGuard } from '@/platform/doubleTap';
import { fakeTracker } from '@/platform/tracker/fake';
import type { VideoLoadData } from '@/platform/video';
import { fakeVideo } from '@/platform/video/fake';
import { renderInPlayer, sentEvents } from '@/player/renderInPlayer';
import { VideoElement } from '@/player/screen/VideoElement';
import type { VideoPlayerState } from '@/player/state/videoPlayerState';
import { ActionButtons } from './BottomWrapper';
import { MiddleControls } from './MiddleControls';
import { PlayerControlsOverlay } from './PlayerControlsOverlay';
import { TopBar } from './TopBar';

const contentOf = (type: ContentType) => ({ type, slug: 'film', sourceUuid: 'source' });
const film: Asset = { id: 'film', type: 'MOVIE', name: 'Film', duration: 600 };

/**
 * The first argument overrides the player's initial state, the second what the video reports on
 * loading. The returned state is a function, to be called again after each step, as an earlier
 * result wouldn't show later changes.
 */
async function play(given: Partial<VideoPlayerState> = {}, loaded?: Partial<VideoLoadData>) {
  const { player, store } = await renderInPlayer(
    <>
      <VideoElement />
      <PlayerControlsOverlay />
    </>,
    {
      asset: film,
      content: contentOf(ContentType.MAIN),
      assetPlayback: { source: { uri: 'https://streams.test/film.mpd' } },
      ...given,
    },
  );
  // A fraction on purpose: the timeline rounds it to 600, which the slider tests rely on.
  fakeVideo.load({ duration: 599.6, ...loaded });
  act(() => player.fadeInControls());
  // Lets the controls fade in. These 300 ms already count towards the time after which they hide.
  wait(300);
  return { player, store, state: player.store.getState };
}

/**
 * Within act, so that updates set off by the timers are rendered before the next check.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const press = (name: string) => fireEvent.press(screen.getByTestId(`VideoPlayer__${name}`));
/**
 * The query returns null where getByTestId would throw, so absence can be checked as well.
 */
const has = (name: string) => screen.queryByTestId(`VideoPlayer__${name}`) !== null;
const lastEvent = (name: string) => sentEvents(name).at(-1);
/** Where the film was, by the event sent last. */
const lastPosition = () =>
  fakeTracker.events.at(-1)?.contexts.find(({ data }) => 'playback_position' in data)?.data.playback_position;

/** The finger goes down at the first of these seconds, and up at the last. */
function drag(seconds: number[]) {
  const slider = screen.getByTestId('VideoPlayer__SliderBar');
  // The track is 600 wide and the film 600 seconds long, so a point on the track equals a second.
  // The page's coordinate is shifted by 40, as if the track began there.
  const at = (second = 0) => ({ nativeEvent: { pageX: 40 + second, locationX: second } });
  // Comes first, because a touch can't be turned into a second before the width is known.
  fireEvent(slider, 'layout', { nativeEvent: { layout: { width: 600 } } });
  fireEvent(slider, 'responderGrant', at(seconds[0]));
  for (const second of seconds.slice(1)) fireEvent(slider, 'responderMove', at(second));
  return () => fireEvent(slider, 'responderRelease', at(seconds.at(-1)));
}

// Set before each test renders, so that timers started on mounting are fake too.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('seeks ten seconds with each press, also when the film hasn’t reported yet', async () => {
  await play();
  fakeVideo.progress(100);
  press('SeekForwardButton');
  // The event tells where the film was before the seek, so it says 100 and not 110.
  expect(lastPosition()).toBe(100);
  press('SeekForwardButton');
  // No progress was reported between the presses. The second one still counts from 110, which
  // gives 120.
  expect(fakeVideo.currentTime()).toBe(120);
  expect(lastEvent('video_seek')).toMatchObject({ direction: 'forward' });
  press('SeekBackwardButton');
  expect(fakeVideo.currentTime()).toBe(110);
  expect(lastEvent('video_seek')).toMatchObject({ direction: 'backward' });
});

it('takes the second of two quick taps, whose first has brought it', async () => {
  const { player } = await renderInPlayer(
    <DoubleTapGuard>
      <PlayerControlsOverlay />
    </DoubleTapGuard>,
    { asset: film, content: contentOf(ContentType.MAIN) },
  );
  // Asks the guard directly whether it would take a touch away from what lies under it; all
  // touches land on the same point and differ only in time.
  const isHeldBack = (timestamp: number) => {
    const { onStartShouldSetResponderCapture } = screen
      .UNSAFE_getByType(DoubleTapGuard)
      .findByType(View).props;
    return onStartShouldSetResponderCapture({ nativeEvent: { pageX: 100, pageY: 100, timestamp } });
  };
  expect(isHeldBack(1000)).toBe(false);
  act(() => player.fadeInControls());
  // The second tap comes 200 ms after the first, on a button that wasn't there before, and has to
  // reach it.
  expect([has('PlayPauseButton'), isHeldBack(1200)]).toEqual([true, false]);
});

it('stays five seconds after a press, also when it was about to go', async () => {
  const { state } = await play();
  // With the 300 ms in play this makes 5450 since the fade began, shortly before the controls
  // would go.
  wait(5150);
  press('PlayPauseButton');
  expect([state().isPaused, lastEvent('video_stop')?.is_next_episode]).toEqual([true, false]);
  // Without a new countdown the controls would be long gone. They are still there at 5200 ms after
  // the press, and have gone by 5700.
  wait(5200);
  expect(state().isOverlayVisible).toBe(true);
  wait(500);
  expect(state().isOverlayVisible).toBe(false);
});

describe('the slider', () => {
  it('holds the film while it is dragged, and sends it on from there', async () => {
    const { state } = await play();
    fakeVideo.progress(100);
    // Never released: it only shows that second 0 is displayed as a position and not taken for a
    // missing one.
    drag([100, 0]);
    expect(screen.getByText('00:00:00')).toBeTruthy();
    const release = drag([100, 200, 300]);
    // Twice as long as the controls usually stay, and they remain. The film hasn't moved from 100
    // either, though the text already says 00:05:00.
    wait(10_000);
    expect([state().isPaused, state().isOverlayVisible, fakeVideo.currentTime()]).toEqual([true, true, 100]);
    expect(screen.getByText('00:05:00')).toBeTruthy();
    release();
    // On release the film jumps to 300, while the event carries 100, the second it left.
    expect([state().isPaused, fakeVideo.currentTime(), lastPosition()]).toEqual([false, 300, 100]);
    expect(lastEvent('video_seek')).toMatchObject({ direction: 'forward' });
  });

  it.each([
    ['in the last second the film is over', 599.5, { isVideoEnded: true, isPaused: true }],
    ['at the very end it plays on, and ends by itself', 600, { isVideoEnded: false, isPaused: false }],
  ])('released %s', async (_, second, expected) => {
    const { state } = await play();
    drag([300, second])();
    // Both end up at 600, but by different ways: the first is set to the duration and marked as
    // ended, the second is an ordinary seek to 600.
    expect(state()).toMatchObject({ ...expected, currentSecond: 600 });
  });

  // The arrows move by ten seconds from 100, and Home goes to the start. The film isn't left
  // paused, as it would be in the middle of a drag.
  it.each([
    ['ArrowRight', 110],
    ['ArrowLeft', 90],
    ['Home', 0],
  ])('follows the key %s', async (key, second) => {
    const { state } = await play();
    fakeVideo.progress(100);
    fireEvent(screen.getByTestId('VideoPlayer__SliderBar'), 'keyDown', { key, preventDefault: jest.fn() });
    expect([fakeVideo.currentTime(), state().isPaused]).toEqual([second, false]);
  });
});

it('starts the film again from its beginning', async () => {
  const { state } = await play();
  fakeVideo.end();
  // At the end the middle buttons make way for replay, but the slider stays, so the viewer can
  // still go back to any place.
  expect([has('PlayPauseButton'), has('SeekBackwardButton'), has('SliderBar')]).toEqual([false, false, true]);
  fireEvent.press(screen.getByLabelText('Watch again'));
  expect([fakeVideo.currentTime(), state().isPaused]).toEqual([0, false]);
});

it('offers a live stream nothing but a pause and the picture settings', async () => {
  // The duration of 0 must not show up as a time, which the last check makes sure of.
  await play({ content: contentOf(ContentType.LIVE) }, { duration: 0 });
  expect(screen.getByText('Live')).toBeTruthy();
  expect(['PlayPauseButton', 'SettingsModalOpenButton'].map(has)).toEqual([true, true]);
  expect(['SliderBar', 'SeekForwardButton', 'TracksModalOpenButton'].map(has)).toEqual([false, false, false]);
  expect(screen.queryByText('00:00:00')).toBeNull();
});

it('neither seeks in an advertisement, nor reports its pause as one of the film', async () => {
  const currentFrame: Frame = {
    type: FrameType.ADS,
    id: 'break',
    start: 0,
    end: 10,
    ads: [{ id: 'kite', start: 0, end: 10 }],
  };
  const { player } = await play();
  // Both are needed: the flag makes the button treat the pause as one of an ad, and the frame
  // supplies the ad and the break to report.
  act(() => {
    player.setCurrentFrame(currentFrame);
    player.setIsPlayingAds(true);
  });
  expect(['SliderBar', 'SeekForwardButton'].map(has)).toEqual([false, false]);
  press('PlayPauseButton');
  expect([sentEvents('ad_stop').length, sentEvents('video_stop').length]).toEqual([1, 0]);
});

const named = (title: string) => ({ index: 0, title });
const oneAudio = [{ index: 0, title: 'English' }];
// The last case leaves out the audio tracks, so those of the fake video apply; with no text
// tracks, they alone must make the choice possible.
it.each<[string, boolean, Partial<VideoLoadData>]>([
  ['one audio track and a nameless text track', false, { audioTracks: oneAudio, textTracks: [named('')] }],
  ['one audio track and subtitles', true, { audioTracks: oneAudio, textTracks: [named('English')] }],
  ['two audio tracks', true, { textTracks: [] }],
])('with %s the tracks can be chosen: %s', async (_, canChoose, loaded) => {
  await play({}, loaded);
  expect(has('TracksModalOpenButton')).toBe(canChoose);
});

describe('an episode', () => {
  const episode: Asset = { id: 'e2', type: 'EPISODE', name: 'Slack Water' };
  // The orders 7 and 9 differ from the places 1 and 2, so a title built from the order would fail
  // the test.
  const season = (order: number, children: Asset[]): Asset => ({
    id: `s${order}`,
    type: 'SEASON',
    name: '',
    order,
    children,
  });
  const show: Asset = {
    id: 'show',
    type: 'SHOW',
    name: 'Tidewrack',
    children: [season(7, []), season(9, [episode])],
  };

  it('tells its place in the show, which leads to the others while the film waits', async () => {
    const { state } = await play({ asset: episode, parent: show });
    expect(screen.getByText('Tidewrack')).toBeTruthy();
    expect(screen.getByText('Season 2')).toBeTruthy();
    // The number is put into a translated text, which has to follow a change of language while the
    // player is open.
    await act(() => i18n.changeLanguage('pl'));
    expect(screen.getByText('Sezon 2')).toBeTruthy();
    // The translations are shared by the tests of this file, and later ones look for English
    // labels.
    await act(() => i18n.changeLanguage('en'));
    press('SeasonSelectorTopBarButton');
    expect(state()).toMatchObject({ isPaused: true, modalsVisibility: { episodeSelectorModal: true } });
  });

  it('without its show only has the way back', async () => {
    await play({ asset: episode });
    // The way back doesn't depend on what is known about the film, so it is there even when the
    // title is not.
    expect([has('SeasonSelectorTopBarButton'), has('BackButton')]).toEqual([false, true]);
    expect(screen.queryByText('Slack Water')).toBeNull();
  });

  // Each case changes one condition: whether the episode can be watched, or where the film was
  // opened from.
  it.each([
    ['', {}, Watchable.YES, true],
    [' that needs another plan', {}, Watchable.PLAN_UPGRADE_REQUIRED, false],
    [' from the downloads', { sourceRoute: 'MY_STUFF' }, Watchable.YES, false],
  ])('offers a next one%s', async (_, given, watchable, isOffered) => {
    const { store } = await play({ nextEpisode: { ...episode, watchable }, ...given });
    const button = () => screen.queryByLabelText('Next episode');
    expect(button() !== null).toBe(isOffered);
    // Going offline takes the button away in the first case; in the others it was absent already
    // and stays so.
    act(() => void store.dispatch(setAppOnline(false)));
    expect(button()).toBeNull();
  });
});

// Only what lies inside the Profiler is counted. The timeline is left out, as it has to render
// with each second, which is why ActionButtons stands here in place of BottomWrapper.
it('renders nothing but the slider and its time while the film goes on', async () => {
  const onRender = jest.fn();
  await renderInPlayer(
    <>
      <VideoElement />
      <Profiler id="controls" onRender={onRender}>
        <TopBar />
        <MiddleControls />
        <ActionButtons />
      </Profiler>
    </>,
    {
      asset: film,
      content: contentOf(ContentType.MAIN),
      assetPlayback: { source: { uri: 'https://streams.test/film.mpd' } },
    },
  );
  fakeVideo.load();
  // Drops the renders caused by mounting and loading, so that only those due to progress remain.
  onRender.mockClear();
  for (const second of [1, 1.4, 2, 3]) fakeVideo.progress(second);
  expect(onRender).not.toHaveBeenCalled();
  // Proves that the Profiler does notice renders; without this, the check above would also pass if
  // it counted nothing.
  press('PlayPauseButton');
  expect(onRender).toHaveBeenCalled();
});

it('is left by its button and by the back key', async () => {
  await play();
  expect(navigationRef.getCurrentRoute()?.name).toBe('PLAYER');
  // The back key is handled by the back button's own subscription, so the button has to be mounted
  // for it.
  act(() => void fakeBackKey.press());
  expect(navigationRef.getCurrentRoute()?.name).toBe('ASSET');

  // Rendered anew, since the first half has already left the player.
  await play();
  press('BackButton');
  expect(navigationRef.getCurrentRoute()?.name).toBe('ASSET');
});

it('ignores touches while the film recovers from an error', async () => {
  const { player, state } = await play();
  act(() => player.setIsInErrorState(true));
  // The button is still on the screen, only dimmed. The press is dropped because a view above it
  // has its pointer events turned off.
  press('PlayPauseButton');
  expect(state().isPaused).toBe(false);
});
