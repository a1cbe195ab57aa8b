/*
 * Plays the download flow through from start to deletion, with fakes in place of the device, the
 * backend, the dialogs and the tracker. A fresh client is signed in before each test; the test
 * then drives the fakes and moves the clock itself with pass. Results are read on several sides:
 * the client's list, the films that the fake device keeps, and the requests and events that went
 * out. Several tests hold back an answer so that a stop, a sign-out or a new start overtakes it.
 */
import { act } from '@testing-library/react-native';
import type { Asset } from '@/common/asset';
import { setAppOnline } from '@/core/settings/actions';
import { setCurrentProfile } from '@/core/user/actions';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { DownloadError, videoDownloadModule } from '@/platform/downloads';
import { fakeDownloads } from '@/platform/downloads/fake';
import { fakeOs } from '@/platform/os/fake';
import { fakeTracker } from '@/platform/tracker/fake';
import { removeDownloadAsset, stopDownloadingAsset } from './actions';
import { backend, findAsset, pass, startClient } from './renderDownloads';
import { selectDownloadedAsset, selectSuitableDownloads } from './selectors';

const FILM = 'the-last-ferry-north';
const OTHER = 'blue-hour-warsaw';
const PLAYBACK = 'POST /asset/:id/playback';

let client: ReturnType<typeof startClient>;
let film: Asset;
let other: Asset;
let third: Asset;

/**
 * This is the device's side, while client.list() is the store's. Tests check both where a film
 * could vanish from one and stay in the other.
 */
const kept = () => fakeDownloads.films().map(({ userId, assetId }) => `${userId} ${assetId}`);
/**
 * Each entry is one report with the ids it named, so an empty inner list is a report of no films,
 * not a missing report.
 */
const reports = () =>
  backend.received.requests
    .filter(({ path }) => path === '/session/offline')
    .map(({ body }) => (body as { assetUuids: string[] }).assetUuids);
const endEvents = () =>
  fakeTracker.events
    .filter(({ event }) => event.schema.includes('/item_download_end/'))
    .map(({ event }) => event.data);

beforeAll(async () => {
  // Promise.all keeps the order of the names, so each asset lands in its own variable.
  [film, other, third] = (await Promise.all([FILM, OTHER, 'chalk'].map(findAsset))) as [Asset, Asset, Asset];
});

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // Pictures are fetched too. The bytes 1, 2, 3 are AQID in base64, which the first test expects
  // in the stored image.
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(
      async () => new Response(new Uint8Array([1, 2, 3]), { headers: { 'content-type': 'image/png' } }),
    );
  // The fakes are shared by all tests of this module, so they are emptied before the new client
  // starts and signs in.
  backend.reset();
  fakeDownloads.reset();
  fakeTracker.reset();
  client = startClient();
  await client.signIn('solo');
});

afterEach(async () => {
  if (fakeDialog.current()) fakeDialog.dismiss();
  await client.signOut();
  // Timers and delayed answers of the test run out here, while the mocks still stand. The minute
  // matches the longest delay used above, 60 seconds for an answer that comes too late.
  await pass(60_000);
  jest.restoreAllMocks();
});

test('a film is prepared, followed second by second, and reported once when it is here', async () => {
  expect(client.list()).toEqual([]);
  await client.start(film);
  await pass();
  expect(client.list()).toEqual([`${film.id} waits`]);
  expect(client.store.getState().download.data?.[0]).toMatchObject({
    queue: 1,
    bitrate: 3_500_000,
    image: 'data:image/png;base64,AQID',
  });

  // Changing the fake's progress doesn't touch the list by itself. The client has to ask for it,
  // and the figure is there after the second second, not after the first.
  fakeDownloads.progress(film.id, 45);
  await pass(1000);
  expect(client.list()).toEqual([`${film.id} waits`]);
  await pass(1000);
  expect(client.list()).toEqual([`${film.id} 45 %`]);

  fakeDownloads.progress(film.id, 100);
  await pass(1000);
  expect(client.list()).toEqual([`${film.id} is here`]);
  // Two reports in all: an empty one from before the film was here, and one that names it after it
  // has arrived.
  expect(reports()).toEqual([[], [film.id]]);
  const ended = { asset_id: film.id, asset_name: film.name, video_duration: film.duration };
  expect(endEvents()).toEqual([{ download_id: `download of ${film.id}`, ...ended }]);

  // The spy is set a second after the arrival, and then ten seconds must go by without a single
  // question about progress.
  await pass(1000);
  const polls = jest.spyOn(videoDownloadModule, 'getDownloadProgress');
  await pass(10_000);
  expect(polls).not.toHaveBeenCalled();
});

test('films queue up one behind the other; a start during another one is dropped', async () => {
  // The answer for the first film takes 100 ms, and the start of the second falls into that time.
  // The third comes after it, so the list holds the first and the third, with places 1 and 2.
  backend.fail(PLAYBACK, { delay: 100, times: 1 });
  await client.start(film);
  await client.start(other);
  await pass(100);
  await client.start(third);
  await pass();
  const queue = () => client.store.getState().download.data?.map(({ id, queue: place }) => [id, place]);
  expect(queue()).toEqual([
    [film.id, 1],
    [third.id, 2],
  ]);

  const polls = jest.spyOn(videoDownloadModule, 'getDownloadProgress');
  // The finished film goes to place 0, while the one behind it keeps its 2 and doesn't move up.
  fakeDownloads.progress(film.id, 100);
  await pass(10_000);
  expect(queue()).toEqual([
    [film.id, 0],
    [third.id, 2],
  ]);
  // Once a second, although the end of the film before it is a reason to look too.
  expect(polls.mock.calls.filter(([, id]) => id === third.id)).toHaveLength(10);
});

const refusal = { status: 403, body: { code: 'stream/limit-exceeded' } };

// The value in after is the time until the viewer is told: nothing for an answer that comes at
// once, 30 seconds for one that would take 60, so the client has given up by then.
test.each([
  { name: 'is refused for too many streams', failure: refusal, after: 0, message: /exceeded the number/ },
  { name: 'has no stream', failure: { status: 200, body: [] }, after: 0, message: /There was a problem/ },
  { name: 'gets no answer', failure: { delay: 60_000 }, after: 30_000, message: /There was a problem/ },
])('a start that $name is told, and the next one works', async ({ failure, after, message }) => {
  // Only one request fails, so the second start of the same film finds a working backend.
  backend.fail(PLAYBACK, { ...failure, times: 1 });
  await client.start(film);
  await pass(after);
  expect(fakeDialog.current()).toMatchObject({
    title: 'Download failed',
    message: expect.stringMatching(message),
  });
  expect(client.list()).toEqual([]);
  await client.start(film);
  await pass();
  expect(client.list()).toEqual([`${film.id} waits`]);
});

// The picture is optional: a 404 costs no time, and one that never comes holds the film up for at
// most five seconds. The film is then listed without an image.
test.each([
  { name: 'is missing', answer: async () => new Response('Not found', { status: 404 }), wait: 0 },
  { name: 'never comes', answer: () => new Promise<Response>(() => {}), wait: 5_000 },
])('a film goes on its way although its picture $name', async ({ answer, wait }) => {
  jest.mocked(fetch).mockImplementation(answer);
  await client.start(film);
  await pass(wait);
  expect(client.list()).toEqual([`${film.id} waits`]);
  expect(client.store.getState().download.data?.[0]?.image).toBeUndefined();
});

/** The device takes the next download only once the returned function is called. */
function holdStart() {
  // The real function is taken before the spy replaces it; read later, it would be the mock
  // itself.
  const accept = videoDownloadModule.downloadFile;
  // The promise runs its callback at once, so by the time of the return this variable already
  // holds the resolver and no longer the empty function.
  let letThrough = () => {};
  const isLetThrough = new Promise<void>((resolve) => {
    letThrough = resolve;
  });
  // Only the next call is held. A second start in the same test goes straight through, which lets
  // it overtake the first.
  jest.spyOn(videoDownloadModule, 'downloadFile').mockImplementationOnce(async (...film) => {
    await isLetThrough;
    return accept(...film);
  });
  return letThrough;
}

// The expected lists differ because a stop leaves a known, empty list, while signing out clears
// the data altogether.
test.each([
  { name: 'is stopped', end: () => client.dispatch(stopDownloadingAsset.request(film.id)), list: [] },
  { name: 'loses its viewer', end: () => client.signOut(), list: undefined },
])('nothing is loaded for a start that $name', async ({ end, list }) => {
  const letThrough = holdStart();
  await client.start(film);
  await pass();
  // The end comes while the device still holds the call back, so the late acceptance is what must
  // not leave a film behind.
  await end();
  letThrough();
  await pass(5_000);
  expect(kept()).toEqual([]);
  expect(client.list()).toEqual(list);
});

test('a stopped start that the device takes late doesn’t end the next one of its film', async () => {
  const letThrough = holdStart();
  await client.start(film);
  await pass();
  await client.dispatch(stopDownloadingAsset.request(film.id));
  await client.start(film);
  await pass(1000);
  // The old start is accepted only now, a second after the new one. The device must still hold
  // exactly one film, that of the second start.
  letThrough();
  await pass(2000);
  expect(kept()).toEqual([`viewer-solo ${film.id}`]);
  expect(client.list()).toEqual([`${film.id} waits`]);
});

test('a film that has arrived while the viewer was asked whether to stop it stays', async () => {
  await client.start(film);
  await pass();
  fakeDownloads.progress(film.id, 100);
  await pass(2000);
  const before = client.list();
  // The request comes after the film has arrived, as if the viewer had answered the question late.
  // Neither the list nor the device may change.
  await client.dispatch(stopDownloadingAsset.request(film.id));
  await pass();
  expect(client.list()).toEqual(before);
  expect(kept()).toHaveLength(1);
});

test('a film that was stopped and begun anew isn’t hurt by its former self', async () => {
  await client.start(film);
  await pass();
  let failLate = (_: Error) => {};
  // One question about progress is left open and its reject is kept, so that it can fail after the
  // film has been stopped and started again.
  jest.spyOn(videoDownloadModule, 'getDownloadProgress').mockImplementationOnce(
    () =>
      new Promise((_, reject) => {
        failLate = reject;
      }),
  );
  await pass(1000);
  await client.dispatch(stopDownloadingAsset.request(film.id));
  await pass();
  expect(kept()).toEqual([]);
  await client.start(film);
  await pass();
  // This failure belongs to the first download. Were it matched by the film's id alone, it would
  // end the second one and show a dialog.
  failLate(new Error('gone'));
  await pass(2000);
  expect(fakeDialog.current()).toBeUndefined();
  expect(client.list()).toEqual([`${film.id} waits`]);
});

// A full disk and a lost connection clear both films here, while the server's failure names one
// and leaves the other waiting.
test.each([
  { name: 'a full disk', happens: () => fakeDownloads.fillDisk(), title: 'Cannot download', left: [] },
  {
    name: 'a failing server',
    happens: () => fakeDownloads.fail(film.id, { code: '1001', message: 'No such file' }),
    title: 'Download failed',
    left: [`${OTHER} waits`],
  },
  {
    name: 'a lost connection',
    happens: () => fakeDownloads.loseConnection(),
    title: 'Download error',
    left: [],
  },
])('$name is told, and what it has ended leaves the list', async ({ happens, title, left }) => {
  // The films are started one after the other, with time between them, because a start during
  // another one is dropped.
  for (const each of [film, other]) {
    await client.start(each);
    await pass();
  }
  await act(async () => happens());
  await pass();
  expect(fakeDialog.current()?.title).toBe(title);
  expect(client.list()).toEqual(left);
  expect(kept()).toHaveLength(left.length);
  // Five more seconds show that nothing puts an ended film back into the list.
  await pass(5_000);
  expect(client.list()).toEqual(left);
});

// The second row has no list, so undefined is expected, as it is whenever nobody is signed in.
test.each([
  { name: 'was stopped outside the app', errorType: DownloadError.STOPPED, isSignedOut: false, list: [] },
  { name: 'fails once its viewer has left', errorType: DownloadError.NETWORK_ERROR, isSignedOut: true },
])('a download that $name ends without a word', async ({ errorType, isSignedOut, list }) => {
  await client.start(film);
  await pass();
  if (isSignedOut) await client.signOut();
  act(() => fakeDownloads.fail(film.id, { errorType }));
  await pass();
  expect(client.list()).toEqual(list);
  expect(fakeDialog.current()).toBeUndefined();
});

test('a download that only has to be started again gets a new address, unless it was stopped', async () => {
  await client.start(film);
  await pass();
  const restart = async () => {
    act(() => fakeDownloads.emit('downloadError', { errorType: 'appleBugPleaseRetry', assetId: film.id }));
    await pass();
  };
  const streams = () => backend.received.requests.filter(({ path }) => path.endsWith('/playback')).length;
  fakeDownloads.progress(film.id, 60);
  await restart();
  // The first start and the restart each ask for a stream, which makes two. The progress falls
  // from 60 to 0, since the download begins again.
  expect(streams()).toBe(2);
  expect(fakeDownloads.films()).toEqual([expect.objectContaining({ assetId: film.id, progress: 0 })]);
  expect(fakeDialog.current()).toBeUndefined();

  // The next address takes three seconds, and the stop comes before it. The late answer must not
  // start the download again.
  backend.fail(PLAYBACK, { delay: 3_000 });
  await restart();
  await client.dispatch(stopDownloadingAsset.request(film.id));
  await pass(5_000);
  expect(kept()).toEqual([]);

  // The film is no longer being downloaded, so this event asks for nothing. The count stays at
  // three: the start and two restarts.
  await restart();
  expect(streams()).toBe(3);
});

test('an answer that the device fails to give costs no film, nor does it save one', async () => {
  await client.start(film);
  await pass();
  fakeDownloads.progress(film.id, 45);
  // The fake fails to answer here, and the list must keep the last known 45 % rather than drop the
  // film.
  fakeDownloads.distract();
  await pass(3000);
  expect(client.list()).toEqual([`${film.id} 45 %`]);
  fakeDownloads.progress(film.id, 100);
  await pass(1000);

  await client.signOut();
  fakeDownloads.distract();
  await client.signIn('solo');
  await pass(1000);
  expect(client.list()).toEqual([`${film.id} is here`]);

  // The deletion fails at first. The list is empty at once all the same, and the device is rid of
  // the film within a second, as the deletion is tried again.
  fakeDownloads.distract();
  await client.dispatch(removeDownloadAsset.request(film.id));
  await client.dispatch(setAppOnline(false));
  expect(client.list()).toEqual([]);
  await pass(1000);
  expect(kept()).toEqual([]);
});

test('a deletion that is tried again spares the film that was begun anew meanwhile', async () => {
  await client.start(film);
  await pass();
  fakeDownloads.distract();
  await client.dispatch(removeDownloadAsset.request(film.id));
  // The film is back before the failed deletion is repeated, so a repeat that went by the id alone
  // would delete the new download.
  await client.start(film);
  await pass(5000);
  expect(kept()).toHaveLength(1);
  expect(client.list()).toEqual([`${film.id} waits`]);
});

test('a film that the system has deleted leaves the list, but not one that ends while that is read', async () => {
  for (const each of [film, other]) {
    await client.start(each);
    await pass();
  }
  fakeDownloads.progress(film.id, 100);
  await pass(2000);
  fakeDownloads.lose(film.id);
  const read = videoDownloadModule.getDownloadedList;
  // The list is read first, and then the other film finishes while the answer is held for two
  // seconds. The answer is out of date when it arrives and must not cost that film its place.
  jest.spyOn(videoDownloadModule, 'getDownloadedList').mockImplementationOnce(async (userId) => {
    const list = await read(userId);
    fakeDownloads.progress(other.id, 100);
    await new Promise((resolve) => setTimeout(resolve, 2000));
    return list;
  });
  await client.dispatch(setAppOnline(false));
  await pass(2000);
  expect(client.list()).toEqual([`${other.id} is here`]);
});

test('each account finds its own films again, with or without a connection', async () => {
  await client.start(film);
  await pass();
  fakeDownloads.progress(film.id, 100);
  await pass(2000);
  await client.signOut();
  expect(client.list()).toBeUndefined();

  await client.signIn('family');
  expect(client.list()).toEqual([]);
  await client.start(film);
  await pass();
  fakeDownloads.progress(film.id, 100);
  await pass(2000);
  // Both accounts hold the same film here. The deletion may only take the copy of the one signed
  // in, so the other account's remains.
  await client.dispatch(removeDownloadAsset.request(film.id));
  await pass();
  expect(kept()).toEqual([`viewer-solo ${film.id}`]);

  await client.signOut();
  await client.dispatch(setAppOnline(false));
  await client.signIn('solo');
  expect(client.list()).toEqual([`${film.id} is here`]);
  // One event for each of the two arrivals; finding a film again after a sign-in adds none.
  expect(endEvents()).toHaveLength(2);
});

test('after a new start, what the system went on with is in the list, and what it has dropped begins anew', async () => {
  await client.start(film);
  await pass();
  await client.start(other);
  await pass();
  await client.signOut();
  // From here on the device changes while nobody is signed in: one film goes on to 45 % and the
  // other fails.
  fakeDownloads.restart();
  fakeDownloads.progress(film.id, 45);
  fakeDownloads.fail(other.id);

  await client.dispatch(setAppOnline(false));
  await client.signIn('solo');
  await pass(2000);
  expect(client.list()).toEqual([`${film.id} 45 %`, `${other.id} waits`]);
  const streams = () => backend.received.requests.filter(({ path }) => path.endsWith('/playback')).length;
  // Without a connection the dropped film is listed as waiting, but no new address is asked for.
  // The third request follows once the app is online.
  expect(streams()).toBe(2);
  await client.dispatch(setAppOnline(true));
  await pass();
  expect(streams()).toBe(3);

  act(() => fakeDownloads.fail(film.id));
  fakeDownloads.progress(other.id, 100);
  await pass(2000);
  expect(fakeDialog.current()?.message).toContain(film.name);
  expect(client.list()).toEqual([`${other.id} is here`]);
  expect(kept()).toEqual([`viewer-solo ${other.id}`]);
  expect(endEvents()).toHaveLength(1);
});

test('a child’s profile has no part in films for older viewers', async () => {
  await client.signIn('family');
  await client.start(film);
  await pass();
  fakeDownloads.progress(film.id, 100);
  await pass(2000);
  const seen = () => {
    const state = client.store.getState();
    return [selectSuitableDownloads(state)?.length, selectDownloadedAsset(state, film.id)?.id];
  };
  expect(seen()).toEqual([1, film.id]);
  const { profiles = [] } = backend.state.accounts['viewer-family'] ?? {};
  await client.dispatch(setCurrentProfile.success(profiles.find(({ name }) => name === 'Lucy')));
  expect(seen()).toEqual([0, undefined]);
  // Going back to no profile brings the film into sight again, so the child's profile only hid it
  // and the store kept it.
  await client.dispatch(setCurrentProfile.success(undefined));
  expect(seen()).toEqual([1, film.id]);
});

test('an iPhone’s downloads are measured, each for itself', async () => {
  // The platform is set before the client starts, because the metrics hook checks it when its
  // effect runs and adds no listener elsewhere.
  fakeOs.set('ios');
  fakeCrashReports.reset();
  client = startClient();
  await client.signIn('solo');
  const emit = (
    event_type: 'onTransactionStart' | 'onChildOperationStart' | 'onTransactionEnd' | 'onTransactionFailed',
    asset_id: string,
    details = {},
  ) => fakeDownloads.emit('OfflineMetricsEvent', { event_type, asset_id, ...details });
  // The events of two downloads are mixed on purpose: b starts and ends while a is still running,
  // and neither may touch the other's spans.
  emit('onTransactionStart', 'a');
  emit('onTransactionStart', 'b', { transaction_name: 'again' });
  emit('onChildOperationStart', 'a', { operation_name: 'manifest' });
  emit('onChildOperationStart', 'a', { operation_name: 'segments' });
  emit('onTransactionEnd', 'b');
  emit('onTransactionFailed', 'a', { error_code: '-1', underlying_errors: 'disk' });
  // The failure has already ended a, so this further end finds no entry and changes nothing in the
  // result below.
  emit('onTransactionEnd', 'a');
  fakeOs.set('android');

  expect(
    fakeCrashReports.measurements.map(({ name, within, end, tags }) => [
      name,
      within,
      end,
      tags.failed,
      tags.error_code,
    ]),
  ).toEqual([
    ['download', undefined, 'ok', true, '-1'],
    ['again', undefined, 'ok', false, undefined],
    ['manifest', 'download', 'ok', false, undefined],
    ['segments', 'download', 'internal_error', true, '-1'],
  ]);
});
