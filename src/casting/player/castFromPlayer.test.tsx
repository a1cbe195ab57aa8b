/*
 * Walks the whole way from the cast button to a film on the television, with fakes for the cast
 * platform, AirPlay, the dialog and the backend. A helper renders the top bar and the sheets
 * around a film; others press buttons and read the requests sent. The tests then compare three
 * things: what the television received, what the store holds and whether the player is still open.
 * The fakes are shared between tests, so they are reset around them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { selectChromecastItem, setAirplayConnected } from '@/casting/castingReducer';
import { type Asset, ContentType } from '@/common/asset';
import { navigationRef } from '@/core/navigation/navigationRef';
import { setUserDetails } from '@/core/user/actions';
import { fakeAirplay } from '@/platform/airplay/fake';
import { type CastDevice, fakeCast, LOAD_REFUSED, type MediaLoadRequest } from '@/platform/cast/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeOs } from '@/platform/os/fake';
import { TopBar } from '@/player/controls/TopBar';
import { backend, renderInPlayer, settle } from '@/player/renderInPlayer';
import { ModalsWrapper } from '@/player/settings/ModalsWrapper';
import type { VideoPlayerState } from '@/player/state/videoPlayerState';

const film: Asset = { id: 'film', type: 'MOVIE', name: 'Film', duration: 3600 };
const contentOf = (type: ContentType) => ({ type, slug: 'film', sourceUuid: 'source' });
/**
 * Both formats are on offer, and the first test expects the DASH entry to be the one that reaches
 * the television.
 */
const streams = [
  { type: 'DASH', url: 'https://streams.test/film.mpd', frames: [] },
  { type: 'HLS', url: 'https://streams.test/film.m3u8' },
];
const bedroom: CastDevice = { deviceId: 'tv-2', friendlyName: 'Bedroom', ipAddress: '192.168.0.11' };
const kitchen: CastDevice = { deviceId: 'tv-3', friendlyName: 'Kitchen', ipAddress: '192.168.0.12' };

async function watch(given: Partial<VideoPlayerState> = {}) {
  // The method takes a status of 200 as well, and so serves here to give a successful answer.
  backend.fail('POST /asset/film/playback', { status: 200, body: streams });
  const { player, store } = await renderInPlayer(
    <>
      <TopBar />
      <ModalsWrapper />
    </>,
    { asset: film, content: contentOf(ContentType.MAIN), ...given },
  );
  act(() => player.setCurrentSecond(given.currentSecond ?? 0));
  return { player, store, castId: () => selectChromecastItem(store.getState())?.assetId };
}

const button = (name: string) => screen.queryByTestId(`VideoPlayer__${name}TopBarButton`);
/**
 * Takes null because the queries give it for a missing element; the error then tells of that
 * instead of a failure inside the library.
 */
async function press(element: Parameters<typeof fireEvent.press>[0] | null) {
  if (!element) throw new Error('There is nothing to press');
  fireEvent.press(element);
  await settle();
}
const openSheet = () => press(button('Chromecast'));
const choose = (device: string) => press(screen.getByText(device));
const hasSheet = () => screen.queryByTestId('Chromecast__DeviceSelectorModal') !== null;
const isConnecting = () => screen.queryByTestId('Chromecast__DeviceItem__Loader') !== null;
const isPlayerOpen = () => navigationRef.getCurrentRoute()?.name === 'PLAYER';
const loads = () => fakeCast.sent('loadMedia') as MediaLoadRequest[];

beforeEach(() => {
  backend.reset();
  // Two entries share the name and address of the bedroom and differ in their id. The list must
  // show them as one, or looking up 'Bedroom' by its text would find two.
  fakeCast.findDevices([bedroom, { ...bedroom, deviceId: 'tv-2b' }, kitchen]);
});
afterEach(() => {
  fakeCast.reset();
  fakeAirplay.reset();
  fakeOs.set('android');
});

it('goes on there at the same second, and the player closes', async () => {
  const { player, castId } = await watch({ currentSecond: 1795 });
  await openSheet();
  expect(player.store.getState().isPaused).toBe(true);
  expect(screen.getAllByTestId('Chromecast__DeviceItem')).toHaveLength(2);
  // Holds the connection back, so that the moment in between can be seen: a loader in the row, and
  // no film sent yet.
  fakeCast.connectsAtOnce = false;
  await choose('Bedroom');
  expect([isConnecting(), loads()]).toEqual([true, []]);
  fakeCast.connect();
  await settle();
  expect(loads()).toEqual([
    {
      startTime: 1795,
      customData: { assetId: 'film', contentId: 'source', assetPlayback: streams[0] },
      mediaInfo: {
        contentUrl: 'https://streams.test/film.mpd',
        customData: { maxQuality: 720, contentType: 'MAIN', frames: [] },
      },
    },
  ]);
  expect([castId(), hasSheet(), isPlayerOpen()]).toEqual(['film', false, false]);
  // The stream is asked for anew, for a Chromecast and with the id of the first of the two bedroom
  // entries.
  const [request] = backend.received.requests.filter(({ path }) => path === '/asset/film/playback');
  expect(request?.body).toMatchObject({ type: 'CHROMECAST', deviceId: 'tv-2' });
});

// The last value is the expected start. A playlist that begins at 30 gives 25, five seconds
// earlier; a live channel gives undefined although the player stands at 40.
it.each<[string, Partial<VideoPlayerState>, number | undefined]>([
  ['before the first second', {}, 0],
  ['where an unwatched film begins', { activePlaylist: { type: 'PLAY_CONTENT', start: 30, end: 60 } }, 25],
  [
    'at the newest second of a channel',
    { currentSecond: 40, content: contentOf(ContentType.LIVE) },
    undefined,
  ],
])('begins %s', async (_, given, startTime) => {
  const { player } = await watch(given);
  if (given.activePlaylist) act(() => player.setActivePlaylist(given.activePlaylist));
  await openSheet();
  await choose('Bedroom');
  expect(loads().map((load) => load.startTime)).toEqual([startTime]);
});

const playback = 'POST /asset/film/playback';
it.each<[string, () => void]>([
  ['the session can’t be asked for', () => fakeCast.refuse('startSession', 'No such device')],
  ['there is no stream for the television', () => backend.fail(playback, { status: 200, body: [] })],
  ['the backend refuses the stream', () => backend.fail(playback, { status: 403 })],
  ['the television refuses the film', () => fakeCast.refuse('loadMedia', LOAD_REFUSED)],
  [
    'the television is too slow',
    () => fakeCast.refuse('loadMedia', 'Media control channel status code 2102'),
  ],
])('another try is possible when %s', async (_, breakIt) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { castId } = await watch();
  // Takes away the streams registered by the helper, so that they don't stand beside the answer a
  // case may set next.
  backend.state.failures = [];
  breakIt();
  await openSheet();
  await choose('Bedroom');
  expect(screen.getByText('Connection error')).toBeTruthy();
  // After a failure the loader is gone, the store holds no title and the player stays open, which
  // is what makes another try possible.
  expect([isConnecting(), castId(), isPlayerOpen()]).toEqual([false, undefined, true]);

  // Called without a reason, this lifts the refusal, as the successful second try requires.
  fakeCast.refuse('startSession');
  fakeCast.refuse('loadMedia');
  backend.state.failures = [];
  backend.fail(playback, { status: 200, body: streams });
  await choose('Bedroom');
  expect([castId(), isPlayerOpen()]).toEqual(['film', false]);
});

it.each<[string, () => void]>([
  ['is lost', () => fakeCast.loseAnswers('loadMedia')],
  ['comes too late', () => fakeCast.refuse('loadMedia', 'Media control channel status code 2102')],
])('the film counts as cast once the television plays it, although its answer %s', async (_, breakIt) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { castId } = await watch();
  breakIt();
  await openSheet();
  await choose('Bedroom');
  const [{ customData } = {}] = loads();
  const other = { ...customData, assetId: 'another film' };
  // Two reports arrive: item 0 carries another film, item 1 the data that was sent with the
  // request. The index serves as the item id, so that the current item and the queue agree.
  for (const [itemId, playing] of [other, customData].entries()) {
    fakeCast.report({
      playerState: 'playing',
      currentItemId: itemId,
      queueItems: [{ itemId, customData: playing }],
    });
  }
  await settle();
  expect([castId(), hasSheet(), isPlayerOpen()]).toEqual(['film', false, false]);
});

it('leaves one television for another, and loads the film there once', async () => {
  const { castId } = await watch();
  await openSheet();
  // The load on the first television fails, so the sheet stays open for choosing the second while
  // the first session is still there.
  fakeCast.refuse('loadMedia', 'CANCELED');
  jest.spyOn(console, 'warn').mockImplementation();
  await choose('Bedroom');
  fakeCast.refuse('loadMedia');
  // Forgets the commands of the first choice, so that the list below holds just the change of
  // television.
  fakeCast.commands = [];
  await choose('Kitchen');
  // The order matters: the old session ends before the new one starts, and the film is loaded
  // once, after both.
  expect(fakeCast.commands.map(({ name }) => name)).toEqual([
    'endCurrentSession',
    'startSession',
    'loadMedia',
  ]);
  expect(castId()).toBe('film');
});

it('leaves a television alone that comes back by itself', async () => {
  await watch();
  fakeCast.connect();
  await settle();
  // Counted after the first connection, so that the comparison covers the loss and return alone.
  const before = loads().length;
  fakeCast.loseConnection();
  fakeCast.findConnection();
  await settle();
  expect(loads()).toHaveLength(before);
});

it('resumes the film when the sheet closes', async () => {
  const { player } = await watch();
  // Replaces the devices set before each test, so the sheet opens with its notice instead of a
  // list.
  fakeCast.findDevices([]);
  await openSheet();
  expect(screen.getByText("Don't you see your device?")).toBeTruthy();
  await act(async () => new Promise((resolve) => setTimeout(resolve, 401)));
  await press(screen.getByRole('button', { name: 'Close' }));
  expect([hasSheet(), player.store.getState().isPaused]).toEqual([false, false]);
});

it('asks before a downloaded film is streamed', async () => {
  const { player } = await watch({ isPlayingDownloadedFile: true });
  await openSheet();
  act(() => fakeDialog.press('Cancel'));
  // Cancel must leave things as they were before the press: no sheet, and the film running.
  expect([hasSheet(), player.store.getState().isPaused]).toEqual([false, false]);
  await openSheet();
  act(() => fakeDialog.press('OK'));
  await settle();
  expect(hasSheet()).toBe(true);
});

it('offers AirPlay where there is any, and one way at a time', async () => {
  fakeOs.set('ios');
  const { store, player } = await watch();
  // The platform alone is not enough; the button appears once AirPlay is reported as available.
  expect(button('Airplay')).toBeNull();
  act(() => fakeAirplay.setAvailable(true));
  await press(button('Airplay'));
  expect([fakeAirplay.timesPickerShown, player.store.getState().isPaused]).toEqual([1, true]);

  act(() => void store.dispatch(setAirplayConnected(true)));
  await openSheet();
  expect(fakeDialog.current()?.title).toBe('You are already connected');
  act(() => fakeDialog.press('OK'));
  // OK closes the explanation and nothing more: no sheet opens, and the pause from the press
  // remains.
  expect([hasSheet(), player.store.getState().isPaused]).toEqual([false, true]);
});

it('is for plans that include it', async () => {
  const { store } = await watch();
  const { details } = store.getState().user;
  // Changes the casting flag alone and keeps the rest of the details, so the missing button can be
  // put down to the plan.
  act(
    () => void store.dispatch(setUserDetails({ ...details!, plan: { ...details!.plan!, casting: false } })),
  );
  expect(button('Chromecast')).toBeNull();
});
