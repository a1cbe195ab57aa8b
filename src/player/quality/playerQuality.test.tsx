/*
 * Renders the video element inside a player and plays the device's part through the fakes: storage
 * holds the data saver choice, and the fake video reports tracks, decoding errors and stalls. The
 * results are read from the props that the element ends up with (maxBitRate, maxWidth,
 * resizeMode), from the dialog and from the mocked callbacks. The cases go from the choice of a
 * quality, through stepping down from it and losing the connection, to the fit of the picture.
 */
import { act } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { ContentType } from '@/common/asset';
import { fetchRemoteConfig } from '@/core/remoteConfig/actions';
import { setAppOnline } from '@/core/settings/actions';
import { setUserDetails } from '@/core/user/actions';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeStorage } from '@/platform/storage/fake';
import { QUALITY_NOT_SUPPORTED } from '@/platform/video';
import { fakeVideo } from '@/platform/video/fake';
import { useInternetLostDuringPlayback } from '@/player/errors/useInternetLostDuringPlayback';
import { PLAYER_RECOVER_TIMEOUT } from '@/player/progress/playerTimes';
import { renderInPlayer, settle } from '@/player/renderInPlayer';
import { VideoElement } from '@/player/screen/VideoElement';
import type { VideoPlayerState } from '@/player/state/videoPlayerState';

/**
 * The bitrate is the width times 1000, so limit() gives back the width of the track that was
 * chosen: 960 becomes 960,000 and reads as 960.
 */
const tracks = (...widths: number[]) =>
  widths.map((width) => ({ trackId: `${width}`, width, bitrate: width * 1000 }));

function Film() {
  useInternetLostDuringPlayback();
  return <VideoElement />;
}

interface Viewing {
  type?: ContentType;
  /** Picture heights of the viewer's plan. */
  plan?: (string | number)[];
  state?: Partial<VideoPlayerState>;
}

/**
 * The plan reaches the store after rendering but before a test sends tracks, so the choice of a
 * track already sees it. A plan left undefined falls back to [1080].
 */
async function play({ type = ContentType.MAIN, plan = [1080], state }: Viewing = {}) {
  const screen = await renderInPlayer(<Film />, {
    assetPlayback: { source: { uri: 'https://streams.test/film.mpd' } },
    asset: { id: 'film', type: 'MOVIE', name: 'Film' },
    content: { type, slug: 'film', sourceUuid: 'source' },
    ...state,
  });
  const rights = { uuid: 'plan', expireAt: '', profileLimit: 1, adDriven: false };
  act(() => void screen.store.dispatch(setUserDetails({ uid: 'solo', plan: { ...rights, quality: plan } })));
  return screen;
}

/**
 * A missing limit reads as 0, which is what the trailer row with is: 0 expects.
 */
const limit = () => (fakeVideo.props().maxBitRate ?? 0) / 1000;

beforeEach(() => fakeStorage.items.clear());

describe('the widest picture', () => {
  const { MAIN, LIVE, TRAILER } = ContentType;
  // A plan's height stands for a width, 540 for 960. If no track is narrow enough, the narrowest
  // is taken: 1280 of [1280, 1920] for a plan of 540, and 640 of [640, 960] with the data saver.
  // Main content stops at 1920 though the plan has 2160 and a track of 3840 exists. Trailers
  // disregard the plan, and the data saver is on for exactly 'true', not for 'TRUE'.
  it.each([
    { of: [480, 960, 1280], plan: [540], is: 960 },
    { of: [480, 1280, 1920], plan: ['540', '1080'], is: 1280 },
    { of: [1280, 1920, 3840], plan: [2160], is: 1920 },
    { of: [1280, 1920], plan: [540], is: 1280 },
    { of: [1280, 2560], plan: [], type: LIVE, is: 2560 },
    { of: [480, 1280, 1920], plan: [2160], type: TRAILER, is: 1280 },
    { of: [480, 960], plan: [2160], type: TRAILER, is: 0 },
    { of: [360, 480, 960], dataSaver: 'true', is: 480 },
    { of: [270, 360, 960], dataSaver: 'true', is: 360 },
    { of: [640, 960], dataSaver: 'true', is: 640 },
    { of: [480, 960], dataSaver: 'TRUE', is: 960 },
  ])('of $of for the plan $plan, data saver $dataSaver, $type is $is', async (viewing) => {
    const { of, type = MAIN, plan, dataSaver, is } = { plan: undefined, dataSaver: undefined, ...viewing };
    // Has to be stored before rendering, because the hook reads storage once, when it mounts.
    if (dataSaver) fakeStorage.items.set('dataSaver', dataSaver);
    await play({ type, plan });
    fakeVideo.load({ videoTracks: tracks(...of) });
    await settle();
    expect(limit()).toBe(is);
  });

  // No load event is sent here, so the width can't come from the tracks. The data saver's 480 wins
  // over a plan of 2160.
  it.each([
    { type: MAIN, plan: [540], is: 960 },
    { type: MAIN, plan: [2160], dataSaver: 'true', is: 480 },
    { type: TRAILER, plan: [540], is: undefined },
    { type: LIVE, plan: [], is: undefined },
  ])(
    'to begin with, of the plan $plan, data saver $dataSaver, $type is $is',
    async ({ dataSaver, is, ...viewing }) => {
      if (dataSaver) fakeStorage.items.set('dataSaver', dataSaver);
      await play(viewing);
      expect(fakeVideo.props().maxWidth).toBe(is);
    },
  );

  it('is settled once: a reload keeps what the viewer has chosen since', async () => {
    const { player } = await play();
    fakeVideo.load({ videoTracks: tracks(480, 1280) });
    act(() => player.setQuality({ maxBitrate: 480_000 }));
    // The second load brings new video data, but the track settled first is held, so the limit
    // isn't set to 1280 again.
    fakeVideo.load({ videoTracks: tracks(480, 1280) });
    expect(limit()).toBe(480);
  });
});

describe('a picture that the device can’t decode', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  // The clock has to pass the recovery time between the error and the stall, which is why this
  // block runs on fake timers.
  const failToDecode = () => {
    fakeVideo.error({ errorString: QUALITY_NOT_SUPPORTED });
    act(() => jest.advanceTimersByTime(PLAYER_RECOVER_TIMEOUT));
    fakeVideo.buffer(true);
  };

  it('gets smaller, then the viewer is told, and at last the error is shown', async () => {
    const { handleRefreshSource, onVideoError } = await play();
    fakeVideo.load({ videoTracks: tracks(480, 720, 960, 1280) });
    fakeVideo.bandwidth('1280');
    failToDecode();
    expect(limit()).toBe(960);
    expect(handleRefreshSource).toHaveBeenCalledTimes(1);

    // The track reported last is still 1280, which lies above the limit of 960,000, so 960 counts
    // as the one that failed. That is narrow enough for the dialog, and nothing is reloaded until
    // OK is pressed.
    failToDecode();
    expect(handleRefreshSource).toHaveBeenCalledTimes(1);
    act(() => fakeDialog.press('OK'));
    expect(limit()).toBe(720);
    expect(handleRefreshSource).toHaveBeenCalledTimes(2);

    failToDecode();
    expect(onVideoError).toHaveBeenCalledWith(expect.objectContaining({ code: 'P_FORMAT_NOT_SUPPORTED' }));
  });

  it('takes the next smaller one when the usual step is missing', async () => {
    await play();
    fakeVideo.load({ videoTracks: tracks(480, 720, 1280) });
    fakeVideo.bandwidth('1280');
    failToDecode();
    expect(limit()).toBe(720);
  });

  // Without a load there is no track to step down from, and with 1280 alone there is none below
  // it. Both end in the error without a dialog.
  it.each([[[]], [[1280]]])('shows the error at once when the film has the widths %j', async (widths) => {
    const { onVideoError } = await play();
    if (widths.length) fakeVideo.load({ videoTracks: tracks(...widths) });
    failToDecode();
    expect(onVideoError).toHaveBeenCalledWith(expect.objectContaining({ code: 'P_FORMAT_NOT_SUPPORTED' }));
  });
});

describe('without a connection', () => {
  const go = (store: Awaited<ReturnType<typeof play>>['store'], isOnline: boolean) =>
    act(() => void store.dispatch(setAppOnline(isOnline)));

  it('a stalled stream is explained, and loaded anew once the connection is back', async () => {
    const { store, handleRefreshSource } = await play();
    fakeVideo.load();
    go(store, false);
    // Losing the connection alone says nothing to the viewer, since the buffer may still last. The
    // dialog comes with the stall.
    expect(fakeDialog.current()).toBeUndefined();
    fakeVideo.buffer(true);
    expect(fakeDialog.current()).toMatchObject({
      title: 'Connection error',
      message: expect.stringMatching(/try again\. Error code: P_CONNECTION_INTERRUPTED$/),
    });
    act(() => fakeDialog.press('OK'));
    go(store, true);
    // handleRefreshSource is a bare mock here, so no new source arrives and the element stays
    // unmounted.
    expect(fakeVideo.isMounted()).toBe(false);
    expect(handleRefreshSource).toHaveBeenCalledTimes(1);
  });

  it('a film on the device plays on', async () => {
    // The same events as above, but with a local file being played they lead to neither a dialog
    // nor a reload.
    const offlinePlayback = { source: { uri: 'https://streams.test/film.mpd', localURL: 'film' } };
    const { store, handleRefreshSource } = await play({
      state: { offlinePlayback, isPlayingDownloadedFile: true },
    });
    fakeVideo.load();
    go(store, false);
    fakeVideo.buffer(true);
    go(store, true);
    expect(fakeDialog.current()).toBeUndefined();
    expect(handleRefreshSource).not.toHaveBeenCalled();
  });
});

const hold = (width: number, height: number) =>
  act(() => Dimensions.set({ window: { width, height, scale: 1, fontScale: 1 } }));

const configureFit = (fit: string) =>
  fetchRemoteConfig.success({
    VIDEO_PLAYER_SCREEN_FIT: { asString: () => fit, asBoolean: () => false },
  });

// A configured fit that has no counterpart, such as "fill", comes out as undefined. Live content
// keeps 'contain' whatever is configured, and so does an upright window for each row.
it.each([
  [ContentType.MAIN, 'stretch', 'stretch'],
  [ContentType.MAIN, 'fill', undefined],
  [ContentType.LIVE, 'stretch', 'contain'],
])('a %s content with the configured fit "%s" fills the screen as "%s"', async (type, configured, fit) => {
  const { store } = await play({ type });
  act(() => void store.dispatch(configureFit(configured)));
  hold(1024, 768);
  expect(fakeVideo.props().resizeMode).toBe(fit);
  hold(768, 1024);
  expect(fakeVideo.props().resizeMode).toBe('contain');
});

it('keeps the fit that the viewer has picked when the window turns', async () => {
  const { store, player } = await play();
  act(() => void store.dispatch(configureFit('cover')));
  hold(1024, 768);
  // An upright window would choose the same.
  act(() => player.setResizeMode('CONTAIN'));
  hold(768, 1024);
  // Without the viewer's pick, this turn back to landscape would bring the configured 'cover'
  // again.
  hold(1024, 768);
  expect(fakeVideo.props().resizeMode).toBe('contain');
});
