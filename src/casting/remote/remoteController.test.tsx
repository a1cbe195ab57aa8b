/*
 * Runs the casting remote against a fake television, backend, dialog and lock screen, and checks
 * what is saved, sent and shown. All tests but the last go through cast(), which renders the
 * remote, connects a device and chooses a title. A test then lets the television report through
 * fakeCast, gives the effects time with settle() or wait(), and reads the outcome from saved(),
 * has() or the commands that fakeCast recorded. Time is fake, so delays pass only when a test
 * advances them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useContext } from 'react';
import { CastingRemote } from '@/casting/CastingRemote';
import { selectChromecastItem } from '@/casting/castingReducer';
import { followSession } from '@/casting/followSession';
import { fetchContinueWatching } from '@/catalogue/continueWatching/actions';
import { selectAssetWatchingProgress } from '@/catalogue/continueWatching/selectors';
import { useMoveToPlayer } from '@/catalogue/moves/useMoveToPlayer';
import { AssetType, ContentType } from '@/common/asset';
import { api } from '@/core/api/api';
import { PlayerPresenceContext } from '@/core/presence/playerPresence';
import { setAppOnline } from '@/core/settings/actions';
import { setCurrentProfile, viewerChanged } from '@/core/user/actions';
import { fakeCast, IdleReason, MediaPlayerState, cast as television } from '@/platform/cast/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeMediaControls } from '@/platform/mediaControls/fake';
import { backend, findPlayable, renderPlayerScreen, settle } from '@/player/renderInPlayer';

const FILM = 'the-last-ferry-north';
const EPISODE = 'tidewrack-s1e3';
const NEXT_EPISODE = 'tidewrack-s1e4';

/**
 * Client fills these two while it renders, so that tests can call from outside what only hooks
 * provide. They are unset until cast() has rendered it.
 */
let play: ReturnType<typeof useMoveToPlayer>;
let setPlayerOpen: (isOpen: boolean) => void;
function Client() {
  play = useMoveToPlayer();
  setPlayerOpen = useContext(PlayerPresenceContext).setActive;
  return <CastingRemote />;
}

/**
 * The async variant also lets promises resolve between timers, so a timer started after an awaited
 * answer still fires within the same wait.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** A client that casts a title; the player has closed. */
async function cast(id: string, type?: ContentType) {
  const { store } = await renderPlayerScreen(Client, {}, 'family');
  act(followSession);
  fakeCast.findDevices();
  fakeCast.connect();
  await settle();
  // Lets the delay run out that the remote keeps after the player has closed; "opens a moment
  // after the player" checks that delay with the same 600 ms.
  await wait(600);
  const choose = async (titleId: string, contentType?: ContentType) => {
    play(await findPlayable(titleId, contentType));
    await settle();
  };
  await choose(id, type);
  const switchProfile = async (index: number) => {
    const profile = backend.state.accounts['viewer-family']?.profiles[index];
    // The change of viewer is announced before the new profile is set, and both happen in one act,
    // so what is checked afterwards is the result of the two together.
    act(() => {
      store.dispatch(viewerChanged('profile'));
      store.dispatch(setCurrentProfile.success(profile));
    });
    await settle();
  };
  // castId is a function so that each call reads the store as it is then, not as it was when the
  // title was cast.
  return { store, choose, switchProfile, castId: () => selectChromecastItem(store.getState())?.assetId };
}

/** What was saved: "title second event", with "finished" where it was. */
async function saved() {
  // Saves that are still under way have to reach the backend before its requests are read.
  await settle();
  return backend.received.requests
    .filter(({ method, path }) => method === 'POST' && path.startsWith('/favorites/watching/'))
    .map(({ body }) => {
      const { assetUuid, currentSecond, event, finished } = body as Record<string, unknown>;
      // Leaves out what a request doesn't have. The saves that tests post themselves, in the name
      // of another device, carry no event and read "the-last-ferry-north 30".
      return [assetUuid, currentSecond, event, finished && 'finished'].filter(Boolean).join(' ');
    });
}

async function press(name: string) {
  fireEvent.press(screen.getByTestId(`Chromecast__${name}`));
  await settle();
}
const has = (name: string) => screen.queryByTestId(`Chromecast__${name}`) !== null;
/**
 * Counts the commands sent, not the items that are in the queue.
 */
const queued = () => fakeCast.sent('insertQueueItem').length;

beforeEach(() => {
  // Has to come before anything is rendered, so that the remote's timers are ones that wait() can
  // advance.
  jest.useFakeTimers();
  backend.reset();
});
afterEach(() => {
  fakeCast.reset();
  jest.useRealTimers();
});

describe('the viewer’s place in the title', () => {
  it('is saved with every sixtieth position, of which the very first doesn’t count', async () => {
    await cast(FILM);
    // Sends 0, 0.1 and so on up to 5.9, which makes sixty reports. As the first doesn't count, the
    // sixtieth is the next one, at 6.
    for (const tenth of Array.from({ length: 60 }).keys()) fakeCast.progress(tenth / 10);
    expect(await saved()).toEqual([]);
    fakeCast.progress(6);
    expect(await saved()).toEqual([`${FILM} 6 PROGRESSED`]);
  });

  // Seconds are saved rounded down, and 60 - 20 = 40 is the first that counts as finished: 39.9 is
  // saved as 39 without the mark.
  it.each([
    [39.9, `${FILM} 39 CLOSED`],
    [40, `${FILM} 40 CLOSED finished`],
  ])('is finished twenty seconds before the end (%d of 60)', async (second, expected) => {
    await cast(FILM);
    fakeCast.progress(second);
    fakeCast.disconnect();
    expect(await saved()).toEqual([expected]);
  });

  type Client = Awaited<ReturnType<typeof cast>>;
  // Each row says how the title is left, what brings that about, and which title the remote shows
  // afterwards; undefined means that nothing is cast any more.
  it.each<[string, (client: Client) => unknown, string | undefined]>([
    ['the television goes on to the next episode', () => fakeCast.finish(), NEXT_EPISODE],
    ['another title is chosen', ({ choose }) => choose(FILM), FILM],
    ['the film breaks off', () => fakeCast.breakOff(), undefined],
    ['somebody stops it there', () => fakeCast.breakOff(IdleReason.CANCELLED), undefined],
    ['the television is turned off', () => fakeCast.disconnect(), undefined],
  ])('is saved when %s, and the remote follows', async (_, change, next) => {
    const client = await cast(EPISODE);
    fakeCast.progress(20);
    // Takes rows that return a promise, such as choose, as well as those that return nothing.
    // However the title is left, it must be saved exactly once.
    await act(async () => void (await change(client)));
    expect(await saved()).toEqual([`${EPISODE} 20 CLOSED`]);
    expect(client.castId()).toBe(next);
  });

  it('in a show is the next episode as soon as the television has gone on', async () => {
    const { store } = await cast(EPISODE);
    fakeCast.progress(595);
    fakeCast.finish();
    await settle();
    // This first report of the next episode must not cause another save: the entry at second 1,
    // made when the television went on, already marks the place.
    fakeCast.progress(0.4);
    expect(await saved()).toEqual([`${EPISODE} 595 CLOSED finished`, `${NEXT_EPISODE} 1 NEXT_INITIALIZED`]);
    const show = { id: 'tidewrack', type: AssetType.SHOW, name: '' };
    // The store has to know the new place too, not only the backend, or this device would still
    // offer the episode that is over.
    expect(selectAssetWatchingProgress(show)(store.getState())?.assetUuid).toBe(NEXT_EPISODE);
  });

  it('in a show is the next episode once the television is turned off in the credits', async () => {
    await cast(EPISODE);
    fakeCast.progress(595);
    // The next episode never began here, yet it becomes the place in the show, because 595 already
    // counts as finished.
    fakeCast.disconnect();
    expect(await saved()).toEqual([`${EPISODE} 595 CLOSED finished`, `${NEXT_EPISODE} 1 NEXT_INITIALIZED`]);
  });

  // The last column holds what the television reports after its rest: nothing at all, or first 59,
  // which is a guess, and then 20, where it has been resting.
  it.each<[string, string, number, number[]]>([
    ['the television has rested', FILM, 20, []],
    ['the television has rested in the credits', EPISODE, 595, []],
    ['this device wakes, and is told a guess and where the television rests', FILM, 20, [59, 20]],
  ])('gives way to a later one of another device when %s', async (_, id, second, told) => {
    const { store } = await cast(id);
    // Two reports a second apart, 19 and 20 for the film, show the television playing before it
    // falls silent for a minute.
    for (const each of [second - 1, second]) {
      await wait(1000);
      fakeCast.progress(each);
    }
    await wait(60_000);
    const { asset } = await findPlayable(id);
    const path = `/favorites/watching/${asset.id}`;
    // Stands for the save of another device. It must remain the only one in the list: the older
    // place known here may not overwrite it on disconnecting.
    await api().post(path, { assetUuid: id, rootId: asset.rootId, currentSecond: 30 });
    act(() => void store.dispatch(fetchContinueWatching.request()));
    await wait(60_000);
    for (const each of told) {
      fakeCast.progress(each);
      await wait(1000);
    }
    fakeCast.disconnect();
    await wait(10_000);
    expect(await saved()).toEqual([`${id} 30`]);
  });

  it('isn’t lost when a woken device finds the television at rest in the next episode', async () => {
    await cast(EPISODE);
    for (const second of [18, 19]) {
      await wait(1000);
      fakeCast.progress(second);
    }
    await wait(60_000);
    // The first episode is saved at 19, the last second reported before the rest. The next one is
    // saved at 20 although that is its single report, since no later place is known for it.
    fakeCast.finish();
    await settle();
    fakeCast.progress(20);
    await wait(10_000);
    fakeCast.disconnect();
    await settle();
    expect(await saved()).toEqual([`${EPISODE} 19 CLOSED`, `${NEXT_EPISODE} 20 CLOSED`]);
  });

  it('is where a woken device finds the television playing', async () => {
    await cast(FILM);
    fakeCast.progress(5);
    await wait(60_000);
    await api().post(`/favorites/watching/${FILM}`, { assetUuid: FILM, currentSecond: 30 });
    // 20 and then 21 a second later show that the television is really playing. So 21 is saved,
    // although another device saved 30 in the meantime; a television at rest would have given way.
    fakeCast.progress(20);
    await wait(1000);
    fakeCast.progress(21);
    fakeCast.disconnect();
    expect((await saved()).at(-1)).toBe(`${FILM} 21 CLOSED`);
  });

  it('is kept for the profile that began the title, and nobody else', async () => {
    const { switchProfile } = await cast(EPISODE);
    await switchProfile(2);
    fakeCast.progress(20);
    fakeCast.finish();
    fakeCast.progress(5);
    await settle();
    expect(await saved()).toEqual([]);
    // Index 0 is the profile that began the title. Once it is back, places are saved again, even
    // in the episode that began while the other profile was chosen.
    await switchProfile(0);
    fakeCast.progress(9);
    fakeCast.disconnect();
    expect((await saved()).at(-1)).toBe(`${NEXT_EPISODE} 9 CLOSED`);
  });

  it('is saved for the profile that began the title when another one is chosen', async () => {
    const { switchProfile } = await cast(EPISODE);
    fakeCast.progress(20);
    await switchProfile(2);
    expect(await saved()).toEqual([`${EPISODE} 20 CLOSED`]);
    // The save is set off by the change of profile, yet it has to carry the id of the profile that
    // was watching, not of the one just chosen.
    const save = backend.received.requests.findLast(({ method }) => method === 'POST');
    expect(save?.profileId).toBe('profile-anna');
  });

  // The film was left at 30, but the television begins at 11. Each row makes one move after that,
  // then 12 is reported and the device disconnects. Where nothing is expected, 30 stays untouched;
  // in the other rows the television's own position counts from the move on.
  it.each<[string, () => void, string[]]>([
    ['has not got there', () => {}, []],
    ['got there', () => fakeCast.progress(30), [`${FILM} 12 CLOSED`]],
    [
      'has played on for five minutes',
      () => {
        // 300 reports from 11 to 11.299 stand for five minutes at one a second. The position stays
        // far below 30, so it is the number of reports that makes it count.
        for (const tick of Array.from({ length: 300 }).keys()) fakeCast.progress(11 + tick / 1000);
      },
      [`${FILM} 11 PROGRESSED`, `${FILM} 12 CLOSED`],
    ],
    [
      'was sent back',
      () => fireEvent.press(screen.getByTestId('Chromecast__SkipBackwardButton')),
      [`${FILM} 12 CLOSED`],
    ],
  ])(
    'stays where the title was left when the television, which begins anew, %s',
    async (_, move, expected) => {
      const { store, choose } = await cast(EPISODE);
      // The store must hold the place before the film is chosen, so that there is something the
      // new beginning could overwrite.
      act(() => void store.dispatch(fetchContinueWatching.success([{ assetUuid: FILM, currentSecond: 30 }])));
      await choose(FILM);
      fakeCast.progress(11);
      move();
      await settle();
      fakeCast.progress(12);
      fakeCast.disconnect();
      expect(await saved()).toEqual(expected);
    },
  );

  it('isn’t kept for trailers, nor for what another phone plays there', async () => {
    const { choose, castId } = await cast(FILM, ContentType.TRAILER);
    fakeCast.progress(5);
    await choose(EPISODE);
    expect(await saved()).toEqual([]);

    const { content } = await findPlayable(FILM);
    const assetPlayback = { type: 'DASH', url: 'https://streams.test/film.mpd' };
    // Has all that getPlayingItem asks for, an assetId, a contentId and a playback url; with less
    // it would pass for the item of another app.
    const customData = { assetId: FILM, contentId: content.sourceUuid, assetPlayback };
    fakeCast.report({ queueItems: [{ itemId: 99, customData }], currentItemId: 99 });
    fakeCast.progress(9);
    // The remote does show what another phone sent there; just its place isn't saved.
    expect(castId()).toBe(FILM);
    fakeCast.disconnect();
    expect(await saved()).toEqual([]);
  });
});

it('queues the next episode once, and only behind the episode that it follows', async () => {
  const { choose, switchProfile } = await cast(EPISODE);
  expect(queued()).toBe(1);
  expect(fakeCast.sent('insertQueueItem')[0]).toMatchObject({
    autoplay: true,
    preloadTime: 10,
    startTime: 0,
    customData: { assetId: NEXT_EPISODE },
    mediaInfo: { customData: { maxQuality: 2160, contentType: 'MAIN' } },
  });
  // Neither another viewer nor a returning connection may queue the episode a second time. The
  // count rises to 2 when the television goes on, because that episode has a follower of its own,
  // and the film adds none.
  await switchProfile(1);
  fakeCast.loseConnection();
  fakeCast.findConnection();
  await settle();
  expect(queued()).toBe(1);
  fakeCast.finish();
  await settle();
  expect(queued()).toBe(2);
  await choose(FILM);
  expect(queued()).toBe(2);
});

// Each row gives the trouble, how it starts and how it ends. In the last one the television has
// taken the item although the command seems to have failed, so simply sending it again would leave
// three items in the queue.
it.each<[string, () => void, () => void]>([
  [
    'the television refuses it',
    () => fakeCast.refuse('insertQueueItem', 'Invalid request'),
    () => fakeCast.refuse('insertQueueItem'),
  ],
  [
    'its stream can’t be had',
    () => backend.fail(`POST /asset/${NEXT_EPISODE}/playback`, { status: 500 }),
    () => backend.state.failures.splice(0),
  ],
  ['only the answer was lost', () => fakeCast.loseAnswers('insertQueueItem'), () => {}],
])('has the next episode follow once, although at first %s', async (_, fail, mend) => {
  // Keeps the warnings that commands log on a refusal out of the test output.
  jest.spyOn(console, 'warn').mockImplementation();
  fail();
  const { castId } = await cast(EPISODE);
  await wait(10_000);
  mend();
  await wait(120_000);
  // The episode itself and one follower, however many attempts were needed.
  expect(television.mediaStatus.current()?.queueItems).toHaveLength(2);
  fakeCast.finish();
  await settle();
  expect(castId()).toBe(NEXT_EPISODE);
});

it('shows how things stand when a lost connection returns, and leaves the television alone', async () => {
  await cast(EPISODE);
  const commands = fakeCast.commands.length;
  fakeCast.loseConnection();
  await settle();
  expect(has('FullRemoteModal')).toBe(true);
  // Reported while the connection is lost: the remote has to show the pause after the return
  // without having sent any command of its own.
  fakeCast.report({ playerState: MediaPlayerState.PAUSED });
  fakeCast.findConnection();
  await settle();
  expect(screen.getByRole('button', { name: 'Play' })).toBeTruthy();
  expect(fakeCast.commands).toHaveLength(commands);
});

it('finds out what has begun there while this device was offline', async () => {
  const { store } = await cast(FILM);
  const customData = {
    assetId: EPISODE,
    contentId: 'x',
    assetPlayback: { type: 'DASH', url: 'https://a.test' },
  };
  // With its details out of reach, the remote can tell that it is connected but not what the
  // episode is called.
  backend.fail(`GET /asset/v2/${EPISODE}`, { status: 500 });
  act(() => void store.dispatch(setAppOnline(false)));
  fakeCast.report({ queueItems: [{ itemId: 99, customData }], currentItemId: 99 });
  await settle();
  expect(screen.getByText('Connected to')).toBeTruthy();
  // The failure has to go before the app is online again, or the renewed fetch would fail as well.
  backend.state.failures = [];
  act(() => void store.dispatch(setAppOnline(true)));
  await settle();
  expect(screen.getByText('S01E03: Slack Water')).toBeTruthy();
});

it('tells of a title that can’t be had, and takes it when it is chosen again', async () => {
  const { choose, castId } = await cast(EPISODE);
  // Fails once, so the same choice succeeds the second time. Until then the episode must go on
  // being cast.
  backend.fail(`POST /asset/${FILM}/playback`, { status: 500, times: 1 });
  await choose(FILM);
  act(() => fakeDialog.press('OK'));
  expect(castId()).toBe(EPISODE);
  await choose(FILM);
  expect([castId(), fakeDialog.current()]).toEqual([FILM, undefined]);
});

it('can be left without a connection to the internet', async () => {
  const { store } = await cast(FILM);
  // From here on the volume button leads to a dialog that has to be dismissed, while closing,
  // minimizing and disconnecting must still work.
  act(() => void store.dispatch(setAppOnline(false)));
  await press('RemoteController__VolumeControlModalButton');
  act(() => fakeDialog.press('OK'));
  await press('RemoteController__DeviceNameButton');
  await press('Modals__CloseModalButton');
  expect(has('Modals__CloseModalButton')).toBe(false);
  await press('RemoteController__MinimializeControllerButton');
  await press('MinimalizedController');
  await press('RemoteController__DeviceNameButton');
  await press('FinishCastingModal__DisconnectButton');
  expect([television.session.current(), fakeDialog.current()]).toEqual([undefined, undefined]);
});

it('ends the session when the account signs out', async () => {
  const { store } = await cast(FILM);
  fakeCast.progress(20);
  await act(async () => void store.dispatch(viewerChanged('account')));
  await settle();
  expect(fakeCast.sent('endCurrentSession')).toHaveLength(1);
  // Unlike a change of profile, signing out does not save the place, though 20 had been reported.
  expect(await saved()).toEqual([]);
  expect(has('MinimalizedController')).toBe(false);
});

describe('advertisements', () => {
  // The advertisements fill the first 13 seconds of the stream, and the playlist has the content
  // start at 1800.
  const frames = [{ type: 'ADS', start: 0, end: 13 }];
  const playlist = [
    { type: 'PLAY_ADS', start: 0, end: 13 },
    { type: 'PLAY_CONTENT', start: 1800, end: 3600 },
  ];
  const castWithAds = () => {
    const body = [{ type: 'DASH', url: 'https://streams.test/film.mpd', playlist, frames }];
    // With status 200, fail simply puts this body in place of the usual answer to the playback
    // request.
    backend.fail(`POST /asset/${FILM}/playback`, { status: 200, body });
    return cast(FILM);
  };

  it('are watched to their end, here and on the lock screen; then the title goes on where it was left', async () => {
    await castWithAds();
    // 12.4 is still before the end at 13, so the slider and the skip button are missing, and a
    // seek from the lock screen must not reach the television.
    fakeCast.progress(12.4);
    expect([has('TimelineSlider'), has('SkipForwardButton')]).toEqual([false, false]);
    fakeMediaControls.seek(100);
    expect(fakeCast.sent('seek')).toEqual([]);
    // The first report past 13 sets off a single seek, and the controls come back.
    fakeCast.progress(13.2);
    await settle();
    expect(fakeCast.sent('seek')).toEqual([1795]);
    expect(has('TimelineSlider')).toBe(true);
  });

  it('move nobody who was away meanwhile', async () => {
    await castWithAds();
    fakeCast.progress(5);
    fakeCast.loseConnection();
    fakeCast.findConnection();
    // The connection was lost during the advertisements, so their end went unseen. Even when the
    // position later falls back to 2 and passes 13 again, no seek may follow.
    fakeCast.progress(600);
    fakeCast.progress(3000);
    fakeCast.progress(2);
    fakeCast.progress(14);
    expect(fakeCast.sent('seek')).toEqual([]);
  });
});

// Each row gives the state, what the bar's button sends, and what pause and then play on the lock
// screen send. Pause is passed on in any of these states, whereas play is held back while the
// television is idle or loading.
it.each<[MediaPlayerState, string, string[]]>([
  [MediaPlayerState.PLAYING, 'pause', ['pause', 'play']],
  [MediaPlayerState.PAUSED, 'play', ['pause', 'play']],
  [MediaPlayerState.BUFFERING, '', ['pause']],
  [MediaPlayerState.LOADING, '', ['pause']],
  [MediaPlayerState.IDLE, '', ['pause']],
])('while the television is %s, a press on the bar sends "%s"', async (playerState, sent, fromLockScreen) => {
  await cast(FILM);
  await press('RemoteController__MinimializeControllerButton');
  // Empties the list as it reads it, so each call returns what was sent since the one before; the
  // first call throws away what casting itself sent.
  const commands = () => fakeCast.commands.splice(0).map(({ name }) => name);
  commands();
  fakeCast.report({ playerState });
  await press('MinimalizedController__PlayPauseButton');
  expect(commands().join()).toBe(sent);
  // Reported again before each press, so that every press starts from the state of the row,
  // whatever the previous command did to it.
  fakeCast.report({ playerState });
  fakeMediaControls.press('pause');
  await settle();
  fakeCast.report({ playerState });
  fakeMediaControls.press('play');
  await settle();
  expect(commands()).toEqual(fromLockScreen);
});

// Tracks 1 (audio) and 5 (text) are active. Audio 2 takes the place of 1 and gives [2, 5], text 6
// takes the place of 5 and gives [6, 1], and "Off" leaves [1].
it.each<[string, number[]]>([
  ['Polski audio', [2, 5]],
  ['Polski text', [6, 1]],
  ['Off', [1]],
])('sends the tracks that stay with the chosen one (%s)', async (choice, sent) => {
  await cast(FILM);
  fakeCast.report({ activeTrackIds: [1, 5] });
  await press('RemoteController__SubtitlesModalButton');
  const [name = '', type] = choice.split(' ');
  const options = screen.getAllByText(name);
  // "Polski" appears in both groups, and audio is listed first, so index 1 is the text track.
  // "Off" has no second word and appears once, at index 0.
  fireEvent.press(options[type === 'text' ? 1 : 0]!);
  await settle();
  expect(fakeCast.sent('setActiveTracks')).toEqual([sent]);
});

it('adds up skips that the television hasn’t reported yet', async () => {
  await cast(FILM);
  fakeCast.progress(100);
  fireEvent.press(screen.getByTestId('Chromecast__SkipForwardButton'));
  fireEvent.press(screen.getByTestId('Chromecast__SkipForwardButton'));
  // The second skip counts from the target of the first, 110 + 10, although the television still
  // reports 100.
  expect(fakeCast.sent('seek')).toEqual([110, 120]);
  await settle();
  fakeCast.progress(121);
  expect(screen.getByTestId('Chromecast__CurrentTimeText')).toHaveTextContent('00:02:01');
});

it('sends no next episode to its end when the one before is skipped to its own', async () => {
  await cast(EPISODE);
  fakeCast.progress(595);
  // 595 + 10 is cut to the end at 600. The other two presses find the target already there and
  // send nothing.
  for (const _ of [1, 2, 3]) await press('SkipForwardButton');
  expect(fakeCast.sent('seek')).toEqual([600]);
  fakeCast.finish();
  await press('SkipForwardButton');
  // After the change of episode the skip starts from 0 and gives 10; the old target of 600 must
  // not carry over.
  expect(fakeCast.sent('seek')).toEqual([600, 10]);
});

it('opens by itself for a new title, but not again because the viewer has changed', async () => {
  const { choose, switchProfile } = await cast(EPISODE);
  expect(screen.getByText('S01E03: Slack Water')).toBeTruthy();
  await press('RemoteController__MinimializeControllerButton');
  // The bar puts the show's name before the episode, which tells its text from that of the full
  // remote.
  expect(screen.getByText('Tidewrack S01E03: Slack Water')).toBeTruthy();
  await switchProfile(1);
  expect(has('FullRemoteModal')).toBe(false);
  await choose(FILM);
  expect(has('FullRemoteModal')).toBe(true);
});

it('opens a moment after the player, whose device sheet is still closing', async () => {
  const { choose } = await cast(EPISODE);
  act(() => setPlayerOpen(true));
  await choose(FILM);
  act(() => setPlayerOpen(false));
  // At first just the bar is there; the full remote takes its place once the delay is over.
  expect([has('MinimalizedController'), has('FullRemoteModal')]).toEqual([true, false]);
  await wait(600);
  expect([has('MinimalizedController'), has('FullRemoteModal')]).toEqual([false, true]);
});

it('knows only the device of a session that was there before', async () => {
  await renderPlayerScreen(CastingRemote, {});
  fakeCast.findDevices();
  fakeCast.connect({ deviceId: 'tv-1', friendlyName: '', ipAddress: '' });
  // The session exists before it is followed, and no title was sent from here. A press on the bar
  // therefore opens no full remote but still offers to disconnect.
  act(followSession);
  await settle();
  expect(screen.getByText('Chromecast device')).toBeTruthy();
  await press('MinimalizedController');
  expect(has('FullRemoteModal')).toBe(false);
  fireEvent.press(screen.getByText('Disconnect'));
  await settle();
  expect(has('MinimalizedController')).toBe(false);
});
