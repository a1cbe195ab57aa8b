/*
 * Exercises the player's modals as the viewer meets them, with the player rendered over a fake
 * video and a fake backend. Most tests go through play, open a modal by its flag, press what is on
 * the screen and then read the player's state or the current route. The grouping of qualities is
 * tested on its own, as a hook.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { getAsset } from '@/catalogue/assets/service';
import type { Asset } from '@/common/asset';
import { navigationRef } from '@/core/navigation/navigationRef';
import { setFirebaseUser } from '@/core/user/actions';
import { fakeOs } from '@/platform/os/fake';
import type { VideoTrack } from '@/platform/video';
import { fakeVideo } from '@/platform/video/fake';
import { backend, findPlayable, renderInPlayer, settle } from '@/player/renderInPlayer';
import { VideoElement } from '@/player/screen/VideoElement';
import type { VideoPlayerState } from '@/player/state/videoPlayerState';
import { ModalsWrapper } from './ModalsWrapper';
import { useMapAvailableVideoQuality } from './useMapAvailableVideoQuality';

/**
 * The bit rate follows from the width, so an expected limit tells which track was taken: 960 gives
 * 960,000.
 */
const track = (width: number): VideoTrack => ({ trackId: String(width), width, bitrate: width * 1000 });

/**
 * Starts the second episode of the first season with its show as parent. What is given comes last
 * and overrides these defaults.
 */
async function play(given: Partial<VideoPlayerState> = {}) {
  const { asset, content } = await findPlayable('tidewrack-s1e2');
  const { player, store } = await renderInPlayer(
    <>
      <VideoElement />
      <ModalsWrapper />
    </>,
    {
      asset,
      content,
      parent: await getAsset('tidewrack'),
      assetPlayback: { source: { uri: 'https://streams.test/film.mpd' } },
      ...given,
    },
  );
  // The qualities are drawn from loaded tracks, so this has to happen before a test opens the
  // settings.
  fakeVideo.load({ videoTracks: [480, 960, 1280].map(track) });
  await settle();
  // The getter itself is handed out, so each call to state() reads what is current after a press.
  return { player, store, state: player.store.getState };
}

const choose = (text: string) => fireEvent.press(screen.getByRole('radio', { name: text }));

beforeEach(() => backend.reset());
// Some tests switch to iOS, which would otherwise leak into the next ones.
afterEach(() => fakeOs.set('android'));

// The rows pin the borders: 1280 is still SD, 1920 is HD and 1921 already 4K. In the third, the
// limit of 960 drops 1920, and the HD group goes with it.
it.each<[string, number[], number | undefined, Record<string, number[]>]>([
  ['by their width', [640, 960, 1280, 1920], 1920, { HD: [1920], SD: [640, 960, 1280] }],
  ['the best first, each width once', [480, 2560, 480, 1921], undefined, { '4K': [2560, 1921], SD: [480] }],
  ['without those above the limit', [480, 960, 1920], 960, { SD: [480, 960] }],
  ['of no tracks', [], undefined, {}],
])('groups qualities %s', (_, widths, highest, groups) => {
  const { result } = renderHook(() =>
    useMapAvailableVideoQuality(widths.map(track), highest === undefined ? undefined : track(highest)),
  );
  // Compared as entries because toEqual ignores the order of an object's keys, and the best group
  // must come first.
  expect(Object.entries(result.current)).toEqual(Object.entries(groups));
});

describe('the settings', () => {
  it('limit the bit rate to the widest picture of the quality that the plan allows', async () => {
    const { player, state } = await play();
    act(() => {
      // A limit that no track has, so the one expected below can only come from the press.
      player.setQuality({ maxBitrate: 1 });
      player.setSettingsModalVisibility(true);
    });
    await settle();
    choose('SD');
    // Of the loaded widths 1280 would be SD too, so 960,000 rather than 1,280,000 shows that the
    // plan's limit was applied before the widest was taken.
    expect(state()).toMatchObject({ quality: { maxBitrate: 960_000 }, isOverlayVisible: false });
    expect(screen.queryByRole('radio')).toBeNull();
  });

  // Either condition is enough by itself to hide the qualities: the first case isn't marked as
  // playing a downloaded file, and the second runs on Android.
  it.each<[string, Partial<VideoPlayerState>, 'ios' | 'android']>([
    ['on iOS', {}, 'ios'],
    ['for a downloaded film', { isPlayingDownloadedFile: true }, 'android'],
  ])('only fit the picture into the screen %s', async (_, given, system) => {
    fakeOs.set(system);
    const offlinePlayback = { source: { uri: 'file://film' } };
    const { player, state } = await play({ offlinePlayback, ...given });
    act(() => player.setSettingsModalVisibility(true));
    await settle();
    expect(screen.queryByText('Qualities')).toBeNull();
    choose('Stretch to fill screen');
    expect(state().resizeMode).toBe('STRETCH');
  });
});

it('subtitles are off until chosen, and can be turned off again', async () => {
  const { player, state } = await play();
  // Needed before each choice, since the one before has closed the modal.
  const open = () => act(() => player.setTracksModalVisibility(true));
  open();
  expect(screen.getByRole('radio', { name: 'Off' })).toBeChecked();
  // Both lists have a track of this name. The sound is drawn first, so the second match is the
  // subtitle and the first, used further down, is the sound.
  fireEvent.press(screen.getAllByRole('radio', { name: 'Polski' })[1] ?? fail());
  expect(state().selectedTextTrack).toEqual({ type: 'index', value: 1 });
  open();
  expect(screen.getByRole('radio', { name: 'Off' })).not.toBeChecked();
  choose('Off');
  expect(state().selectedTextTrack).toEqual({ type: 'disabled' });
  open();
  fireEvent.press(screen.getAllByRole('radio', { name: 'Polski' })[0] ?? fail());
  expect(state().selectedAudioTrack).toEqual({ type: 'index', value: 1 });
});

describe('the episode selector', () => {
  const episode = (name: string | RegExp) => screen.queryByRole('button', { name });
  // Changing the episode shows up as a route with another asset in its params; undefined means
  // that no such navigation took place.
  const playing = () => (navigationRef.getCurrentRoute()?.params as { asset?: Asset } | undefined)?.asset?.id;

  async function open() {
    // Starts paused, so that a test can tell whether closing the selector resumed the film.
    const rendered = await play({ isPaused: true });
    act(() => rendered.player.setEpisodeSelectorModalVisibility(true));
    return rendered;
  }

  it('goes on with the film when its own episode is chosen', async () => {
    const { state } = await open();
    fireEvent.press(episode('2. What the Nets Hold') ?? fail());
    expect(state()).toMatchObject({ isPaused: false, modalsVisibility: { episodeSelectorModal: false } });
  });

  it('opens an episode of another season', async () => {
    await open();
    fireEvent.press(screen.getByText('Season 2'));
    // The first season's episodes must be gone before one of the second is pressed, as both
    // seasons have an episode 2.
    expect(episode(/What the Nets Hold/)).toBeNull();
    fireEvent.press(episode('2. Ballast') ?? fail());
    await settle();
    expect(playing()).toBe('tidewrack-s2e2');
  });

  it('stays open for an episode that the viewer may not watch', async () => {
    const { store, state } = await open();
    // Signs in an anonymous viewer, to whom this episode is refused. The void keeps act from
    // receiving what dispatch returns.
    act(() => void store.dispatch(setFirebaseUser({ uid: 'a', isAnonymous: true, providerData: [] })));
    fireEvent.press(episode('3. Slack Water') ?? fail());
    expect(playing()).toBeUndefined();
    expect(state()).toMatchObject({ isPaused: true, modalsVisibility: { episodeSelectorModal: true } });
  });
});
