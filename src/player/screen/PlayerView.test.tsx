/*
 * Runs the whole player screen against the development backend and fake devices. The tests act as
 * the phone: they send video events, fail or delay backend calls, switch the connection and move
 * the clock, then look at what is on the screen or in the video's props. Usually open() renders
 * the player, start() reports the film as loaded, and progress follows. Timers are fake
 * throughout, so nothing that waits for time happens until a test lets it pass.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';
import { navigationRef } from '@/core/navigation/navigationRef';
import { setAppOnline } from '@/core/settings/actions';
import { fetchDownloadedAssetsList } from '@/downloads/actions';
import { fakeAppState } from '@/platform/appState/fake';
import { fakeDevice } from '@/platform/device/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeOrientation } from '@/platform/orientation/fake';
import { QUALITY_NOT_SUPPORTED } from '@/platform/video';
import { fakeVideo } from '@/platform/video/fake';
import { backend, findPlayable, renderPlayerScreen, settle } from '@/player/renderInPlayer';
import { Icon } from '@/ui/icons/Icon';
import { PlayerView } from './PlayerView';

const FERRY = 'the-last-ferry-north';

async function open(id = FERRY) {
  const playable = await findPlayable(id);
  // The asset is fetched first because it becomes the route's params.
  return { ...playable, ...(await renderPlayerScreen(PlayerView, playable)) };
}

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

/** The film begins, its place is saved, and the controls are there. */
async function start() {
  fakeVideo.load();
  await settle();
  wait(100);
}

beforeEach(() => {
  jest.useFakeTimers();
  backend.reset();
});
afterEach(() => {
  fakeDevice.set();
  // A dialog that a test leaves open would still be there for the next one.
  if (fakeDialog.current()) act(() => fakeDialog.dismiss());
  jest.useRealTimers();
});

describe('a film that can’t be played', () => {
  it('is no use to try again without the right to watch it', async () => {
    await open('refused-no-plan');
    expect(screen.getByText("You don't have permission to watch this title.")).toBeTruthy();
    expect(screen.getByText('Error code: P_ACCESS_FORBIDDEN')).toBeTruthy();
    expect(screen.queryByLabelText('Refresh')).toBeNull();
  });

  it('is asked for again by the viewer', async () => {
    // Just the first request fails, so the refresh below gets its source.
    backend.fail('POST /asset/:id/playback', { status: 500, times: 1 });
    await open();
    expect(screen.getByText('Error code: P_ASSET_PLAYBACK_URLS_FETCH')).toBeTruthy();
    fireEvent.press(screen.getByTestId('VideoPlayer__RefreshErrorButton'));
    await settle();
    expect(fakeVideo.isMounted()).toBe(true);
    expect(screen.queryByText(/Error code/)).toBeNull();
  });

  it('comes back in a lower quality when the device couldn’t decode it', async () => {
    await open();
    // No load was reported, so there are no tracks to step down to, and the error comes without a
    // smaller picture being tried.
    fakeVideo.error({ errorString: QUALITY_NOT_SUPPORTED });
    wait(5000);
    expect(screen.getByText('Error code: P_FORMAT_NOT_SUPPORTED')).toBeTruthy();
    expect(fakeVideo.isMounted()).toBe(false);
    fireEvent.press(screen.getByText('Refresh'));
    await settle();
    expect(fakeVideo.isMounted()).toBe(true);
  });
});

it.each([
  { outcome: 'slow', failure: { delay: 60_000 } },
  { outcome: 'refused', failure: { status: 503, times: 3 } },
])('goes on at once where it was left, though the save of that place is $outcome', async ({ failure }) => {
  const { asset, content } = await open();
  await start();
  fakeVideo.progress(30);
  // Set up before leaving the player, so that the save of second 30 runs into it.
  backend.fail('POST /favorites/watching/:id', failure);
  act(() => navigationRef.goBack());
  await settle();
  act(() => navigationRef.dispatch(StackActions.push('PLAYER', { asset, content })));
  await settle();
  fakeVideo.load({ duration: 60 });
  // Playback resumes five seconds before the place where it was left: 30 becomes 25.
  expect(fakeVideo.currentTime()).toBe(25);

  backend.state.failures = [];
  // The async variant lets promises run between the timers, which a retry after a failed request
  // needs. What arrives is the second that was left, 30, not the 25 where playback resumed.
  await act(() => jest.advanceTimersByTimeAsync(40_000));
  expect(backend.state.libraries['profile-tessa']?.watching[FERRY]?.currentSecond).toBe(30);
});

it('plays a downloaded film though the viewer’s place in it never comes', async () => {
  // Both answers take a minute, far longer than the test waits, so the film can't have come from
  // the backend.
  for (const call of ['GET /favorites/watching/:id', 'POST /asset/:id/playback']) {
    backend.fail(call, { delay: 60_000 });
  }
  const { store, asset } = await open();
  const state = { downloaded: true, processing: false, progress: 100, queue: 0 };
  const kept = { id: asset.id, url: 'kept.mpd', bitrate: 1, asset, assetName: asset.name, ...state };
  act(() => void store.dispatch(fetchDownloadedAssetsList.success([kept])));
  await settle();
  // The download is known by now, but the player still waits for the saved place. After ten more
  // seconds it starts without it.
  expect(fakeVideo.isMounted()).toBe(false);
  wait(10_000);
  await settle();
  expect(fakeVideo.props().source?.uri).toBe('kept.mpd');
});

it('ends an advertisement though the connection was lost in it', async () => {
  const { store } = await open('salt-and-thunder');
  await start();
  act(() => void store.dispatch(setAppOnline(false)));
  // The advertisement ends at second 10: at 9 one second is left, and at 11 its label has to be
  // gone.
  fakeVideo.progress(9);
  expect(screen.getByText('Ad 00:01')).toBeTruthy();
  fakeVideo.progress(11);
  expect(screen.queryByText(/^Ad/)).toBeNull();
});

it('goes on at the same second when the connection is back', async () => {
  const { store } = await open();
  const setOnline = (isOnline: boolean) => act(() => void store.dispatch(setAppOnline(isOnline)));
  await start();
  fakeVideo.progress(200);

  setOnline(false);
  fakeVideo.error();
  act(() => fakeDialog.press('OK'));
  expect(fakeVideo.isMounted()).toBe(false);

  // The first return of the connection uses up this failure, and the second one gets a source.
  // That is why the loop goes online, offline and online again.
  backend.fail('POST /asset/:id/playback', { status: 503, times: 1 });
  for (const isOnline of [true, false, true]) {
    setOnline(isOnline);
    await settle();
  }
  // The new element hasn't loaded yet and stands at 0. The saved second is applied once start()
  // reports the load.
  expect(fakeVideo.currentTime()).toBe(0);
  await start();
  expect(fakeVideo.currentTime()).toBe(200);
});

// A returning connection leaves the film paused, as the viewer had it. The refresh button sets it
// playing, since pressing it is a wish to watch. The app still believes it is online here, so the
// first case has to go offline before it can come back.
it.each([
  [
    'the connection returns',
    false,
    (setOnline: (isOnline: boolean) => void) => [false, true].forEach(setOnline),
  ],
  ['the viewer wants it', true, () => fireEvent.press(screen.getByTestId('VideoPlayer__RefreshErrorButton'))],
])('a paused film that failed is back when %s, and plays: %s', async (_, isPlaying, bringBack) => {
  const { store } = await open();
  await start();
  fakeVideo.progress(200);
  // The tap brings the controls, and with them the button that pauses.
  fireEvent.press(screen.getByTestId('VideoPlayer__Picture'));
  fireEvent.press(screen.getByTestId('VideoPlayer__PlayPauseButton'));
  // The device hasn't noticed yet that the line is dead.
  fakeVideo.error();
  wait(5000);
  expect(screen.getByText('Error code: P_NATIVE_EXCEPTION')).toBeTruthy();
  bringBack((isOnline) => act(() => void store.dispatch(setAppOnline(isOnline))));
  await settle();
  await start();
  expect(fakeVideo.props().paused).toBe(!isPlaying);
  expect(fakeVideo.currentTime()).toBe(200);
});

it('a film that failed isn’t loaded again before the viewer is back', async () => {
  const { store } = await open();
  await start();
  fakeVideo.error();
  wait(5000);
  act(() => fakeAppState.set('background'));
  // The connection returns while the app is in the background. Loading waits until the app is
  // active again.
  for (const isOnline of [false, true]) act(() => void store.dispatch(setAppOnline(isOnline)));
  await settle();
  expect(fakeVideo.isMounted()).toBe(false);
  act(() => fakeAppState.set('active'));
  await settle();
  expect(fakeVideo.isMounted()).toBe(true);
});

it('plays on when it is back from its small window, where it was paused', async () => {
  await open();
  await start();
  fakeVideo.pictureInPicture(true);
  fakeVideo.pauseElsewhere();
  fakeVideo.pictureInPicture(false);
  expect(fakeVideo.props().paused).toBe(false);
});

it('goes on by itself after a stall, unless it was paused, and shows either the loader or the button', async () => {
  const { store } = await open();
  await start();
  fireEvent.press(screen.getByTestId('VideoPlayer__Picture'));
  const button = () => screen.getByTestId('VideoPlayer__PlayPauseButton');
  // The button stays in the tree beneath the loader and is hidden by its opacity, so its presence
  // alone would prove nothing. Without a mounted element, paused reads as false.
  const shown = () => ({
    paused: fakeVideo.isMounted() && fakeVideo.props().paused,
    loader: screen.UNSAFE_queryByType(ActivityIndicator) !== null,
    button: within(button()).UNSAFE_getByType(Icon).props.opacity === 1,
  });
  const playing = { paused: false, loader: false, button: true };
  const waiting = { paused: false, loader: true, button: false };
  const paused = { paused: true, loader: false, button: true };

  fakeVideo.buffer(true);
  expect(shown()).toEqual(waiting);
  fakeVideo.buffer(false);
  expect(shown()).toEqual(playing);

  // Pausing during a stall takes the loader away at once, and the end of the stall must not start
  // the film again.
  fakeVideo.buffer(true);
  fireEvent.press(button());
  expect(shown()).toEqual(paused);
  fakeVideo.buffer(false);
  expect(shown()).toEqual(paused);
  // Phones also report a stall when a paused film is moved.
  fakeVideo.buffer(true);
  fakeVideo.buffer(false);
  expect(shown()).toEqual(paused);
  // Plays again, so that the lost connection below meets a running film and the loader has a
  // reason to show.
  fireEvent.press(button());

  act(() => void store.dispatch(setAppOnline(false)));
  fakeVideo.error();
  act(() => fakeDialog.dismiss());
  expect(shown()).toEqual(waiting);
});

it('waits for a click where the browser refuses sound before it', async () => {
  await open();
  await start();
  act(() => fakeVideo.props().onWaitForClick?.({ isWaiting: true }));
  expect(fakeVideo.props().paused).toBe(true);
  act(() => fakeVideo.props().onWaitForClick?.({ isWaiting: false }));
  expect(fakeVideo.props().paused).toBe(false);
});

describe('the device', () => {
  it.each([
    ['a phone that leaves the player stands upright', false, 'portrait', () => StackActions.pop()],
    ['a tablet that leaves the player turns freely', true, undefined, () => StackActions.pop()],
    [
      'a phone stays in landscape for the next episode',
      false,
      'landscape',
      (params: object) => StackActions.replace('PLAYER', { ...params, sourceRoute: 'PLAYER' }),
    ],
  ])('%s', async (_, isTablet, orientation, leave) => {
    // The kind of device has to be set before the player opens, and afterEach puts it back.
    fakeDevice.set({ isTablet });
    const { asset, content } = await open();
    expect(fakeOrientation.locked).toBe('landscape');
    act(() => navigationRef.dispatch(leave({ asset, content })));
    await settle();
    // An undefined orientation means that no lock is left. In the last case one player replaces
    // another, and the one that leaves mustn't turn the phone upright.
    expect(fakeOrientation.locked).toBe(orientation);
  });
});

describe('the age rating', () => {
  // Finds the text while it is mounted, whatever its opacity. Null therefore means that it was
  // taken out, not merely faded.
  const rating = () => screen.queryByText('RATED 16+');
  const tapPicture = () => fireEvent.press(screen.getByTestId('VideoPlayer__Picture'));

  it('makes way for the controls and comes back after them, until second 10', async () => {
    await open();
    await start();
    expect(rating()).toBeTruthy();
    expect(screen.getByText('violence, language')).toBeTruthy();

    fakeVideo.progress(4);
    tapPicture();
    expect(rating()).toBeNull();
    fakeVideo.progress(6);
    wait(6000);
    expect(rating()).toBeTruthy();
    // From second 6 on, 4 seconds are left, so the fade out begins after 500 + 300 + 4000 = 4800
    // ms and ends at 5100. At 4700 ms the rating still stands, and at 5200 it is gone.
    wait(500 + 300 + 3900);
    expect(rating()).toBeTruthy();
    wait(500);
    expect(rating()).toBeNull();

    // Second 10 is the first that is too late, because the limit is exclusive. The rating stays
    // away when the controls go.
    fakeVideo.progress(10);
    tapPicture();
    wait(6000);
    expect(rating()).toBeNull();
  });
});
