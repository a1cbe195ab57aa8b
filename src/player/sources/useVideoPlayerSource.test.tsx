/*
 * Runs the hook inside a rendered player screen against a scripted backend, with fake timers and a
 * signed-in account. Player stores the hook's newest result in a shared variable, which source
 * reads, so a test must take source() again after a change. The cases cover the first load,
 * refreshes, retries, competing loads and downloaded films.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { setAirplayConnected } from '@/casting/castingReducer';
import { ContentType } from '@/common/asset';
import { SourcePlaybackMode } from '@/common/constants';
import { navigationRef } from '@/core/navigation/navigationRef';
import type { PlayerRouteParams } from '@/core/navigation/playerRoute';
import { fetchDownloadedAssetsList } from '@/downloads/actions';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeIdentity } from '@/platform/identity/fake';
import { showNetworkConnectionError } from '@/player/errors/alerts';
import { backend, findPlayable, renderPlayerScreen, settle } from '@/player/renderInPlayer';
import { seededLogins } from '../../../dev-server/data/accounts';
import { films } from '../../../dev-server/data/films';
import { askAhead } from './firstSource';
import { getPlayerErrorMessage } from './getPlayerErrorMessage';
import { useVideoPlayerSource } from './useVideoPlayerSource';

const PLAYBACK = 'POST /asset/:id/playback';
const film = { id: 'film', type: 'MOVIE', name: 'Film' } as const;
const content = { type: ContentType.MAIN, slug: 'film', sourceUuid: 'source' };

let found: ReturnType<typeof useVideoPlayerSource> | undefined;
const source = () => found ?? fail('The player was not rendered');

function Player() {
  const { params } = useRoute<RouteProp<{ PLAYER: PlayerRouteParams }, 'PLAYER'>>();
  found = useVideoPlayerSource(params.asset, params.content);
  return null;
}

async function open(params: Partial<PlayerRouteParams> = {}) {
  const { store } = await renderPlayerScreen(Player, { asset: film, content, ...params });
  const addDownload = async () => {
    // The record has the film's own id, by which the hook selects the download's URL; the changed
    // URL makes it load again.
    const record = {
      id: film.id,
      url: 'https://streams.test/kept.mpd',
      bitrate: 1,
      asset: film,
      assetName: film.name,
    };
    const state = { downloaded: true, processing: false, progress: 100, queue: 0 };
    act(() => void store.dispatch(fetchDownloadedAssetsList.success([{ ...record, ...state }])));
    await settle();
  };
  return { store, addDownload };
}

const answer = (name: string) => ({
  status: 200,
  body: [{ type: 'DASH', url: `https://streams.test/${name}` }],
});
const refuse = (reason: string) => ({ status: 403, body: { reasonCode: reason } });

beforeEach(() => {
  jest.useFakeTimers();
  backend.reset();
  fakeCrashReports.reset();
  fakeIdentity.signIn(seededLogins.solo);
});
afterEach(() => jest.useRealTimers());

it('plays a film of the backend with its playlist and frames', async () => {
  await open(await findPlayable(films[0]?.id ?? ''));
  expect(source().isLoadingAssetPlayback).toBe(false);
  expect(source().assetPlayback?.source.uri).toMatch(/\.mpd$/);
  expect(source().assetPlayback?.playlist?.length).toBeGreaterThan(0);
});

it.each([
  ['user_has_no_plan', 'P_ACCESS_FORBIDDEN', "You don't have permission to watch this title."],
  ['user_age_restriction_exceeded', 'P_AGE_RESTRICTION', "We're sorry but this title is age-restricted."],
  ['anything_else', 'P_ASSET_PLAYBACK_URLS_FETCH', 'Something went wrong. Try to refresh the video.'],
])('explains the refusal "%s"', async (reason, code, message) => {
  // The reason stands in code here, with a prefix, and reasonCode is absent, so the hook has to
  // fall back to code.
  backend.fail(PLAYBACK, { status: 403, body: { code: `asset_access_forbidden/${reason}` } });
  await open();
  expect(source().errorCode).toBe(code);
  expect(getPlayerErrorMessage(code)).toContain(message);
});

it('says so when a film has nothing to ask a stream for', async () => {
  // Without a slug the load ends before it sets the loading flag or sends a request.
  await open({ content: { type: ContentType.MAIN } as typeof content });
  expect(source()).toMatchObject({
    isLoadingAssetPlayback: false,
    errorCode: 'P_ASSET_PLAYBACK_TYPE_MISSING',
  });
});

it('takes what was asked for at the press, unless that was long ago', async () => {
  const countRequests = () =>
    backend.received.requests.filter(({ path }) => path.endsWith('/playback')).length;
  const { store } = await open();
  const before = countRequests();
  // This sends the one request that counts: the second press joins it and the newly opened player
  // takes its answer, which makes before + 1.
  askAhead(store, film, content);
  // The second half of a double tap.
  askAhead(store, film, content);
  await open();
  expect(countRequests()).toBe(before + 1);

  askAhead(store, film, content);
  // After six seconds the early answer is too old, so the player asks for itself: one request for
  // the press and one for the opening raise the count from 1 to 3.
  await act(() => jest.advanceTimersByTimeAsync(6000));
  await open();
  expect(countRequests()).toBe(before + 3);
});

it('reports a lost answer, and a refresh forgets it', async () => {
  // One lost answer is enough for an error here, because the first load isn't repeated as a
  // refresh is.
  backend.fail(PLAYBACK, { noAnswer: true, times: 1 });
  await open();
  expect(source().errorCode).toBe('P_ASSET_PLAYBACK_URLS_FETCH');
  expect(fakeCrashReports.reports.at(-1)?.tags).toMatchObject({
    assetId: 'film',
    assetName: 'Film',
    code: 'P_ASSET_PLAYBACK_URLS_FETCH',
    playbackId: source().playbackId,
  });
  backend.fail(PLAYBACK, answer('film.mpd'));
  act(() => source().handleRefresh());
  await settle();
  expect(source()).toMatchObject({ errorCode: undefined, assetPlayback: { source: {} } });
});

// Two lost answers are followed by the good one on the third try; a dead line uses up all three
// tries; a refusal is an answer in itself, so it isn't tried again.
it.each([
  { loss: 'a few lost answers', failure: { noAnswer: true, times: 2 }, tries: 3, errorCode: undefined },
  { loss: 'a dead line', failure: { noAnswer: true }, tries: 3, errorCode: 'P_ASSET_PLAYBACK_URLS_FETCH' },
  { loss: 'a refusal', failure: refuse('any'), tries: 1, errorCode: 'P_ASSET_PLAYBACK_URLS_FETCH' },
])('in mid-film, $loss: tries $tries', async ({ failure, tries, errorCode }) => {
  await open();
  const before = backend.received.requests.length;
  backend.fail(PLAYBACK, failure);
  backend.fail(PLAYBACK, answer('film.mpd'));
  act(() => source().handleRefresh());
  await settle();
  // A refusal is over by now, whereas a lost answer leaves the load waiting for its next try.
  expect(source().isLoadingAssetPlayback).toBe(tries > 1);
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  expect(source()).toMatchObject({ isLoadingAssetPlayback: false, errorCode });
  expect(
    backend.received.requests.slice(before).filter(({ path }) => path.endsWith('/playback')),
  ).toHaveLength(tries);
});

it('leaves the player when the account plays on too many screens, but shows no alert after the player', async () => {
  // With this alert already open when the refusal arrives, two presses are needed before the
  // player is left.
  showNetworkConnectionError();
  backend.fail(PLAYBACK, { ...refuse('stream/limit-exceeded'), times: 1 });
  await open();
  // The limit is told in an alert alone; errorCode stays undefined.
  expect(source().errorCode).toBeUndefined();
  act(() => fakeDialog.press('ok'));
  act(() => fakeDialog.press('OK'));
  expect(navigationRef.getCurrentRoute()?.name).toBe('ASSET');

  // The refusal takes 10 ms, so the player is gone before it arrives; the load must be outdated by
  // then and stay silent.
  backend.fail(PLAYBACK, { ...refuse('stream/limit-exceeded'), delay: 10 });
  await open();
  act(() => navigationRef.goBack());
  await act(() => jest.advanceTimersByTimeAsync(30));
  expect(fakeDialog.current()).toBeUndefined();
});

it('counts only the newest of two loads', async () => {
  // The older load answers after 20 ms, later than the AirPlay load that replaces it, and its
  // phone.mpd must not overwrite the newer result.
  backend.fail(PLAYBACK, { ...answer('phone.mpd'), delay: 20, times: 1 });
  backend.fail(PLAYBACK, answer('airplay.mpd'));
  const { store } = await open();
  act(() => void store.dispatch(setAirplayConnected(true)));
  await act(() => jest.advanceTimersByTimeAsync(40));
  expect(source().assetPlayback?.source.uri).toContain('airplay.mpd');
  expect(backend.received.requests.at(-1)?.body).toMatchObject({ type: 'AIRPLAY' });
});

describe('a film that is on the device', () => {
  it('is played from there as soon as it is complete, also while the stream runs', async () => {
    backend.fail(PLAYBACK, answer('film.mpd'));
    const { addDownload } = await open();
    expect(source().offlinePlayback).toBeUndefined();
    await addDownload();
    expect(source().offlinePlayback).toEqual({
      source: { uri: 'https://streams.test/kept.mpd', localURL: 'film' },
    });
    // An explicit mode outranks the download that is on the device.
    act(() => source().handleRefresh({ mode: SourcePlaybackMode.ONLINE }));
    await settle();
    expect(source().offlinePlayback).toBeUndefined();
  });

  it('doesn’t take the place of its trailer', async () => {
    backend.fail(PLAYBACK, answer('trailer.mpd'));
    // The trailer shares the film's asset id and therefore finds the film's download record; the
    // content type has to keep it out.
    const { addDownload } = await open({ content: { ...content, type: ContentType.TRAILER } });
    await addDownload();
    expect(source().assetPlayback?.source.uri).toContain('trailer.mpd');
    expect(source().offlinePlayback).toBeUndefined();
  });

  it('is asked for in vain when it isn’t there', async () => {
    backend.fail(PLAYBACK, answer('film.mpd'));
    await open();
    // Asking for the offline copy doesn't fall back to the stream, although the backend would give
    // one.
    act(() => source().handleRefresh({ mode: SourcePlaybackMode.OFFLINE }));
    await settle();
    expect(source().errorCode).toBe('D_INTERRUPTED');
  });
});
