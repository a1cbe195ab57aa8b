/*
 * Plays a film of 600 seconds with marked stretches and checks what the viewer is offered in each
 * of them. The real frames and player state run against fakes of the video, the app state and the
 * backend. A test moves the film with fakeVideo.progress and the clock with wait, and the two are
 * independent: moving the film doesn't count down a second, and waiting doesn't advance the film.
 * Results are read from the screen, the player's state or the current route.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Asset, ContentType, type Frame, FrameType, Watchable } from '@/common/asset';
import { navigationRef } from '@/core/navigation/navigationRef';
import { i18n } from '@/core/translation/i18n';
import { setCurrentProfile, setFirebaseUser } from '@/core/user/actions';
import type { PlaybackSettings } from '@/core/user/records';
import { selectCurrentProfile } from '@/core/user/selectors';
import { fakeAppState } from '@/platform/appState/fake';
import { fakeVideo } from '@/platform/video/fake';
import { backend, findPlayable, renderInPlayer, sentEvents, settle } from '@/player/renderInPlayer';
import { VideoElement } from '@/player/screen/VideoElement';
import type { VideoPlayerState } from '@/player/state/videoPlayerState';
import { PlayerSkipFrames } from './PlayerSkipFrames';

const frame = (type: FrameType, start: number, end: number): Frame => ({ type, start, end });
/**
 * The two intros let a test see that a skipped type isn't offered again. The credits end at 590,
 * more than 2 seconds before the film does, so they are not extended past its end.
 */
const frames = [
  frame(FrameType.RECAP, 0, 30),
  frame(FrameType.INTRO, 40, 70),
  frame(FrameType.ADS, 100, 130),
  frame(FrameType.INTRO, 200, 230),
  frame(FrameType.CAPTIONS, 500, 590),
];

/**
 * Settings left out count as turned off. What is given goes last and replaces the defaults, so a
 * test can bring its own assetPlayback or a next episode.
 */
async function play(settings: PlaybackSettings = {}, given: Partial<VideoPlayerState> = {}) {
  const { asset, content } = await findPlayable('tidewrack-s1e2');
  const rendered = await renderInPlayer(
    <>
      <VideoElement />
      <PlayerSkipFrames />
    </>,
    { asset, content, assetPlayback: { source: { uri: 'https://streams.test/film.mpd' }, frames }, ...given },
  );
  const { store, player } = rendered;
  const profile = selectCurrentProfile(store.getState());
  if (!profile) throw new Error('The viewer has no profile');
  // Done before the film loads, so the setting already holds when the recap at second 0 becomes
  // active.
  act(() => void store.dispatch(setCurrentProfile.success({ ...profile, playbackSettings: settings })));
  fakeVideo.load({ duration: 600 });
  // Reads the player's own store, not the app's, and gives a new snapshot at each call.
  return { ...rendered, state: player.store.getState };
}

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const skipButton = (type: string) => screen.queryByTestId(`SkipButton__${type}`);
/**
 * Does nothing while the frame's layer has pointerEvents "none", which is how a press that comes
 * too early is tested.
 */
const press = (testId: string) => fireEvent.press(screen.getByTestId(testId));

beforeEach(() => {
  jest.useFakeTimers();
  backend.reset();
});
afterEach(async () => {
  // The app state and the language are shared by the tests, so both are put back here.
  fakeAppState.set('active');
  jest.useRealTimers();
  await i18n.changeLanguage('en');
});

it('offers to skip the intro a second after it began, once', async () => {
  await play();
  fakeVideo.progress(40);
  press('SkipButton__INTRO');
  // The first press came before the delay of 1000 ms was over, so the film hasn't moved.
  expect(fakeVideo.currentTime()).toBe(40);
  wait(1000);
  press('SkipButton__INTRO');
  expect(fakeVideo.currentTime()).toBe(70);
  expect(sentEvents('video_seek').at(-1)).toMatchObject({ direction: 'forward' });

  // The second intro begins here, but this type of frame has been skipped already.
  fakeVideo.progress(200);
  expect(skipButton('INTRO')).toBeNull();
});

it('says what is skipped in the viewer’s language', async () => {
  await play();
  fakeVideo.progress(40);
  expect(screen.getByText('Skip intro')).toBeTruthy();
  await act(() => i18n.changeLanguage('pl'));
  expect(screen.getByText('Pomiń czołówkę')).toBeTruthy();
});

it('skips by itself what the profile never wants to see, from the first second', async () => {
  await play({ skipRecap: true });
  // The recap runs from 0 to 30 and is skipped without a press or a wait, as the skip doesn't
  // depend on the fade.
  expect(fakeVideo.currentTime()).toBe(30);
  fakeVideo.progress(40);
  expect(skipButton('INTRO')).toBeTruthy();
});

it('tells the player when advertisements run', async () => {
  const { state } = await play();
  const runsAt = (second: number) => {
    fakeVideo.progress(second);
    return state().isPlayingAds;
  };
  // The break is marked from 100 to 130: its first second belongs to it, its last mark doesn't.
  expect([99, 100, 129, 130].map(runsAt)).toEqual([false, true, true, false]);
});

describe('in the credits', () => {
  const nextEpisode: Asset = {
    id: 'next',
    type: 'EPISODE',
    name: 'Slack Water',
    order: 3,
    parent: { id: 's1', type: 'SEASON', name: '', order: 1 },
    watchable: Watchable.YES,
    contents: [{ type: ContentType.MAIN, slug: 'next', sourceUuid: 'next' }],
  };
  // The id of the asset that the current route was opened with. It is undefined until the next
  // episode has been started.
  const playing = () => (navigationRef.getCurrentRoute()?.params as { asset?: Asset } | undefined)?.asset?.id;

  it('the next episode starts after ten seconds, for which it waits while nobody watches', async () => {
    const { player } = await play({ playNextEpisode: true }, { nextEpisode });
    fakeVideo.progress(500);
    expect(screen.getByText('Season 1 | Episode 3')).toBeTruthy();
    // Four ticks out of ten leave 6 seconds.
    wait(4000);
    expect(screen.getByText(/Next episode in/)).toHaveTextContent('Next episode in 6 seconds');
    // Four minutes follow in which no second may count: in the background, paused, buffering, and
    // behind the settings. Each wait is a whole number of seconds, so the ticks keep their rhythm.
    act(() => fakeAppState.set('background'));
    wait(60_000);
    act(() => fakeAppState.set('active'));
    act(() => player.setIsPaused(true));
    wait(60_000);
    act(() => player.setIsPaused(false));
    fakeVideo.buffer(true);
    wait(60_000);
    fakeVideo.buffer(false);
    act(() => player.setSettingsModalVisibility(true));
    wait(60_000);
    act(() => player.setSettingsModalVisibility(false));
    // Five more ticks leave 1 second. The sixth comes with the last millisecond, which makes ten
    // watched seconds in all.
    wait(5999);
    expect(playing()).toBeUndefined();
    wait(1);
    await settle();
    expect(playing()).toBe('next');
  });

  it('it waits for a press when the profile wants it so', async () => {
    await play({}, { nextEpisode });
    fakeVideo.progress(500);
    // Far longer than the countdown, to show that none runs without the setting.
    wait(60_000);
    expect(screen.queryByText(/Next episode in/)).toBeNull();
    expect(playing()).toBeUndefined();
    press('NextEpisodeFrame__WatchNextEpisode');
    await settle();
    expect(playing()).toBe('next');
  });

  it('the controls make way until the viewer wants to see the credits', async () => {
    const { player, state } = await play({}, { nextEpisode });
    act(() => player.fadeInControls());
    fakeVideo.progress(500);
    wait(1000);
    expect(state()).toMatchObject({ isOverlayVisible: false, isOverlayDisabled: true });
    // Hides the credits frame for good, which gives the controls back to the viewer.
    press('NextEpisodeFrame__WatchCredits');
    expect(screen.queryByTestId('NextEpisodeFrame')).toBeNull();
    expect(state().isOverlayDisabled).toBe(false);
  });

  const creditsUntil = (end: number) => ({
    source: { uri: 'https://streams.test/film.mpd' },
    frames: [frame(FrameType.CAPTIONS, 500, end)],
  });

  // 598 is exactly the limit, 600 - 2, and 600.4 lies beyond the film. In both cases the frame
  // gets an infinite end and outlives the film.
  it.each([598, 600.4])('the countdown goes on when the film ends with them (%d of 600 s)', async (end) => {
    const assetPlayback = creditsUntil(end);
    const { player, state } = await play({ playNextEpisode: true }, { nextEpisode, assetPlayback });
    act(() => player.setSettingsModalVisibility(true));
    fakeVideo.progress(594);
    // The open settings hold the countdown at 10, so the 4 seconds after they close leave 6 when
    // the film ends.
    wait(10_000);
    act(() => player.setSettingsModalVisibility(false));
    wait(4000);
    fakeVideo.end();
    expect(state()).toMatchObject({ isOverlayVisible: false, isOverlayDisabled: true });
    // The film has ended by now, and still five ticks pass and leave 1 second.
    wait(5999);
    expect(screen.getByText(/Next episode in/)).toHaveTextContent('Next episode in 1 seconds');
    wait(1);
    await settle();
    expect(playing()).toBe('next');
  });

  it('the controls of an ended film come with "Watch credits", and stay', async () => {
    const { state } = await play({}, { nextEpisode, assetPlayback: creditsUntil(600) });
    fakeVideo.progress(594);
    fakeVideo.end();
    wait(1000);
    press('NextEpisodeFrame__WatchCredits');
    wait(10_000);
    expect(state()).toMatchObject({ isOverlayVisible: true, isOverlayDisabled: false });
  });

  it('they end before the film where something follows', async () => {
    // 590 is below 598, so these credits keep their end and the frame goes away there. The ended
    // film then shows its controls as usual.
    const { state } = await play({}, { nextEpisode, assetPlayback: creditsUntil(590) });
    fakeVideo.progress(500);
    fakeVideo.progress(590);
    expect(screen.queryByTestId('NextEpisodeFrame')).toBeNull();
    fakeVideo.end();
    expect(state().isOverlayVisible).toBe(true);
  });

  it.each([false, true])(
    'an episode of another plan leads out of the player, anonymous %s',
    async (isAnonymous) => {
      const { store } = await play(
        {},
        { nextEpisode: { ...nextEpisode, watchable: Watchable.PLAN_UPGRADE_REQUIRED } },
      );
      // Sets the kind of viewer after the start: only a signed-in one has a subscription to wait
      // for, but both must reach the same page.
      act(() => void store.dispatch(setFirebaseUser({ uid: 'viewer-solo', isAnonymous, providerData: [] })));
      fakeVideo.progress(500);
      await settle();
      wait(1000);
      expect(screen.getByText('Want to watch next episode?')).toBeTruthy();
      fireEvent.press(screen.getByText('Upgrade to watch'));
      expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(['ASSET', 'REGISTER']);
    },
  );

  it('without a next episode other titles are offered', async () => {
    const { state } = await play();
    fakeVideo.progress(500);
    // The titles are still on their way, so the frame draws nothing and the controls stay enabled.
    expect(state().isOverlayDisabled).toBe(false);
    await settle();
    expect(state().isOverlayDisabled).toBe(true);
    expect(screen.getByText('Watch more like this')).toBeTruthy();
    // Lets the frame's delay pass, as the button can't be pressed before.
    wait(1000);
    press('RecommendationFrame__GoHome');
    expect(navigationRef.getCurrentRoute()?.name).toBe('ASSET');
  });

  it.each([
    ['fail', { status: 500 }],
    ['are none', { status: 200, body: { assets: [] } }],
  ])('nothing is in the way when the recommendations %s', async (_, answer) => {
    // An error and an empty answer must both end with the frame hidden.
    backend.fail('GET /asset/:id/recommendation', answer);
    const { state } = await play();
    fakeVideo.progress(500);
    await settle();
    expect(screen.queryByTestId('RecommendationFrame')).toBeNull();
    expect(state().isOverlayDisabled).toBe(false);
  });
});
