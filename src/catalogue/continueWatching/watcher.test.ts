/*
 * Runs the real store against the dev server's backend, with identity, device storage and the
 * clock faked, to check how watching progress is kept, sent and merged. A test opens one or more
 * apps, leaves places, moves the clock and compares what the backend received with what the
 * selectors show. Backend and storage outlive a single store, so a second call of open stands for
 * a restart or another window. Timers are fake throughout, so nothing delayed happens until a test
 * passes time.
 */
import { createStore } from '@/app/store';
import { ContinueWatchingEvent } from '@/common/asset';
import { setAppOnline } from '@/core/settings/actions';
import { setCurrentProfile, setFirebaseUser, setUserProfiles, viewerChanged } from '@/core/user/actions';
import type { Profile } from '@/core/user/records';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { deviceStorage } from '@/platform/storage';
import { fakeStorage } from '@/platform/storage/fake';
import { films } from '../../../dev-server/data/films';
import { connectBackend } from '../../../dev-server/testAdapter';
import { fetchContinueWatching, updateWatchingProgress } from './actions';
import type { ContinueWatchingItem } from './records';
import { selectAssetWatchingProgress, selectContinueWatching } from './selectors';

/** Milliseconds between this device's clock and the backend's. */
let ahead = 0;
const backend = connectBackend({ now: () => Date.now() + ahead });
const [first, second] = films.map(({ id }) => id) as [string, string];
const SAVES = 'POST /favorites/watching/:id';
const MINUTE = 60_000;
/**
 * The async variant lets promises run between timers, which sagas and requests need to move on.
 */
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);
/**
 * Thirty milliseconds outlast the answers that tests delay by 10 or 20; longer delays call for
 * pass.
 */
const settle = () => pass(30);

const profile = (uuid: string): Profile => ({
  uuid,
  name: uuid,
  language: 'en',
  maturityRating: 21,
  defaultProfile: false,
  playbackSettings: {},
});
const anna = profile('profile-anna');
const marek = profile('profile-marek');

/**
 * The episodes share one rootId, so the place of the whole show is asked for with 'tidewrack' and
 * the type SHOW.
 */
const episode = (order: number) => ({
  assetUuid: `tidewrack-s1e${order}`,
  rootId: 'tidewrack',
  parentId: 'tidewrack-s1',
});

/** The app, from its start on. */
function open(isOnline = true) {
  // Earlier stores aren't torn down when a new one is made. A test that restarts the app
  // disconnects the old one first where its sending would blur the result.
  const store = createStore();
  // Comes before the sign-in, which is itself an occasion to send: with open(false) nothing may go
  // out at that moment.
  store.dispatch(setAppOnline(isOnline));
  const signIn = (uid = 'viewer-family') => {
    fakeIdentity.signIn({ uid });
    store.dispatch(setFirebaseUser(identity.currentUser() ?? undefined));
  };
  signIn();
  const leave = (
    title: string | Partial<ContinueWatchingItem>,
    currentSecond: number,
    event: ContinueWatchingEvent = ContinueWatchingEvent.PROGRESSED,
  ) => {
    // A bare title becomes an item with that id; episodes come as objects, because their rootId
    // and parentId matter too.
    const item = typeof title === 'string' ? { assetUuid: title } : title;
    const continueWatchingItem = { assetUuid: '', ...item, currentSecond, event };
    store.dispatch(updateWatchingProgress.request({ continueWatchingItem }));
  };
  return {
    store,
    signIn,
    leave,
    // The order is that of a real choice: the former viewer's data goes, the profile is set, and
    // its list is requested last. The watcher reloads by itself only for a new plan, so the
    // request has to be made here.
    enter: (chosen: Profile) => {
      store.dispatch(viewerChanged('profile'));
      store.dispatch(setCurrentProfile.success(chosen));
      store.dispatch(fetchContinueWatching.request());
    },
    connect: (connected: boolean) => store.dispatch(setAppOnline(connected)),
    /** What the client shows. */
    places: () =>
      Object.fromEntries(
        Object.values(selectContinueWatching(store.getState()) ?? {}).map((item) => [
          item.assetUuid,
          item.currentSecond,
        ]),
      ),
    // Reads one title through its own selector, where places goes through the whole list. For a
    // SHOW the answer is the second reached in the episode it goes on with.
    placeIn: (id: string, type: 'MOVIE' | 'SHOW' | 'EPISODE' = 'MOVIE') =>
      selectAssetWatchingProgress({ id, name: id, type })(store.getState())?.currentSecond,
  };
}

/** The app of a viewer who has chosen a profile. */
function start() {
  const app = open();
  app.enter(anna);
  return app;
}

/**
 * Turns each save into a line of title, second and profile: a POST for film x at 100 by
 * 'profile-anna' gives 'x 100 anna', as slice(8) cuts off 'profile-'. Saves whose answer was lost
 * are listed too.
 */
const sent = () =>
  backend.received.requests
    .filter(({ method }) => method === 'POST')
    .map(({ path, profileId, body }) =>
      [path.split('/').pop(), (body as ContinueWatchingItem).currentSecond, profileId?.slice(8)].join(' '),
    );

/** Another device's, a minute ago unless said otherwise. */
function watchElsewhere(item: ContinueWatchingItem, createdAt = Date.now() - MINUTE) {
  // Writes straight into the backend's state, so sent doesn't list it. Existing entries override
  // the empty defaults, and places stored earlier stay.
  const library = { watchlist: [], ratings: {}, watching: {}, ...backend.state.libraries[anna.uuid] };
  // The date comes last, so an item can't override it, and it is in the backend's time: with ahead
  // at 60 minutes and the device at 12:00, a minute ago becomes 12:59.
  const stored = {
    finished: false,
    event: 'PROGRESSED',
    ...item,
    createdAt: new Date(createdAt + ahead).toISOString(),
  };
  backend.state.libraries[anna.uuid] = {
    ...library,
    watching: { ...library.watching, [item.assetUuid]: stored },
  };
}

// Backend, identity and storage are shared by the whole module, and ahead is changed by some
// tests, so each test starts by emptying them.
beforeEach(() => {
  jest.useFakeTimers();
  ahead = 0;
  backend.reset();
  fakeIdentity.reset();
  fakeStorage.deviceItems.clear();
});
afterEach(() => jest.useRealTimers());

test('places are sent one after the other, and the last one is stored last', async () => {
  const { leave, places } = start();
  // Only the first save is slow. Were the saves sent side by side, 300 would be stored at once and
  // then be overwritten by the late 100.
  backend.fail(SAVES, { delay: 10, times: 1 });
  leave(first, 100);
  leave(second, 200);
  leave(first, 300);
  await settle();
  expect(sent()).toEqual([`${first} 100 anna`, `${second} 200 anna`, `${first} 300 anna`]);
  expect(places()).toEqual({ [second]: 200, [first]: 300 });
});

test('a place counts at once, and until the backend has taken it', async () => {
  const { store, leave, placeIn } = start();
  backend.fail(SAVES, { delay: 10 });
  leave(first, 100);
  leave(first, 200);
  // Opening the next episode isn't shown as a place at once, hence undefined below; the first
  // title must show its newest place, 200, before any answer.
  leave(second, 1, ContinueWatchingEvent.NEXT_INITIALIZED);
  expect([placeIn(first), placeIn(second)]).toEqual([200, undefined]);
  // With 10 ms for a save, one has been answered by now and the next has not. The answer for 100
  // must not bring the older place back.
  await pass(15);
  expect(placeIn(first)).toBe(200);

  // A new plan drops the loaded list, so until it is loaded again only the place still waiting to
  // be taken can supply the 200.
  store.dispatch(viewerChanged('plan'));
  expect(placeIn(first)).toBe(200);
  await settle();
  // Once the backend has taken 200, nothing local stands above the list any more, and its 300
  // counts.
  store.dispatch(fetchContinueWatching.success([{ assetUuid: first, currentSecond: 300 }]));
  expect(placeIn(first)).toBe(300);
});

test('a list from before a place was sent doesn’t hide it', async () => {
  // Has to be set before start, which requests the list. The empty answer is under way while the
  // place is sent; the watcher sees that the places have changed and asks again, and the second
  // answer holds the 100.
  backend.fail('GET /favorites/watching', { status: 200, body: [], delay: 20, times: 1 });
  const { leave, places } = start();
  leave(first, 100);
  await settle();
  expect(places()).toEqual({ [first]: 100 });
});

test('the next episode keeps the place where it was left', async () => {
  const { leave, places } = start();
  leave(first, 300);
  await settle();
  // Opening the first title at second 1 must not replace the 300 reached before, while the second
  // title has no former place, so its 1 stands.
  leave(first, 1, ContinueWatchingEvent.NEXT_INITIALIZED);
  leave(second, 1, ContinueWatchingEvent.NEXT_INITIALIZED);
  await settle();
  expect(places()).toEqual({ [first]: 300, [second]: 1 });
});

test('a show goes on with the episode that was left last, whether or not the backend knows', () => {
  const { store, connect, leave } = start();
  const goesOnWith = () =>
    selectAssetWatchingProgress({ id: 'tidewrack', name: 'Tidewrack', type: 'SHOW' })(store.getState());
  // Without a connection the backend learns nothing, so the order of the episodes comes from the
  // places here alone. Nothing is awaited in this test: each result must hold right after its
  // dispatch.
  connect(false);
  leave(episode(2), 60);
  leave(episode(1), 590);
  expect(goesOnWith()).toMatchObject({ ...episode(1), currentSecond: 590 });
  // Opening episode 2 makes it the latest one, but it goes on at the 60 left before and not at the
  // 1 of this event.
  leave(episode(2), 1, ContinueWatchingEvent.NEXT_INITIALIZED);
  expect(goesOnWith()).toMatchObject({ ...episode(2), currentSecond: 60 });
});

test('what is left without a connection is sent when it is back, also after the app was closed', async () => {
  const before = start();
  before.connect(false);
  before.leave(first, 100);
  await pass(MINUTE);
  expect([sent(), before.placeIn(first)]).toEqual([[], 100]);
  before.connect(true);
  await settle();
  expect(sent()).toEqual([`${first} 100 anna`]);

  before.connect(false);
  before.leave(second, 200);
  await settle();
  const after = open(false);
  await settle();
  // The first title had been sent already, yet a start without a connection shows it beside the
  // one still waiting.
  expect(after.places()).toEqual({ [first]: 100, [second]: 200 });
  after.connect(true);
  await settle();
  expect(sent().slice(1)).toEqual([`${second} 200 anna`]);
  await settle();
  // A place that was sent must leave nothing under its key, or the next start would take it up
  // again.
  expect(await deviceStorage.getItems('place.')).toEqual([]);
});

test('places that fail are tried again and hold up no other title; those refused for good end', async () => {
  const { leave, placeIn } = start();
  // Each status is used up by one save, so three tries fail before the backend takes places again.
  for (const status of [503, 401, 408]) backend.fail(SAVES, { status, times: 1 });
  leave(episode(1), 590);
  leave(episode(2), 20);
  await settle();
  leave(first, 100);
  await pass(2 * MINUTE);
  // Only the film's last try is looked at, since it may itself have met one of the failures.
  expect(
    sent()
      .filter((place) => place.startsWith(first))
      .at(-1),
  ).toBe(`${first} 100 anna`);
  expect(sent().slice(-2)).toEqual(['tidewrack-s1e1 590 anna', 'tidewrack-s1e2 20 anna']);

  // Unlike the three statuses above, a 404 ends the place: it is dropped and the 100 stored before
  // shows again.
  backend.fail(SAVES, { status: 404, times: 1 });
  leave(first, 200);
  await settle();
  expect(placeIn(first)).toBe(100);
});

test('a place whose answer was lost isn’t sent again, and its title stays behind those left since', async () => {
  const { store, leave, connect } = start();
  // The backend stores the place, but the app hears of a failure after six seconds. Before another
  // try it has to find out that the place has arrived.
  backend.fail(SAVES, { lostAnswer: true, delay: 6000, times: 1 });
  leave(first, 100);
  await pass(7000);
  leave(second, 200);
  await pass(MINUTE);
  // An entry without a date sorts first as 0. The film left at 100 must keep a date before the
  // second film's, even though its fate was settled late.
  const dates = Object.values(selectContinueWatching(store.getState()) ?? {}).map(
    ({ assetUuid, createdAt = 0 }) => [assetUuid, createdAt] as const,
  );
  expect(dates.sort(([, a], [, b]) => a - b).map(([id]) => id)).toEqual([first, second]);

  backend.fail(SAVES, { lostAnswer: true, times: 1 });
  leave(first, 300);
  await settle();
  connect(false);
  await pass(MINUTE);
  // The new store knows of the 300 only from the device, and has to recognise it in the backend's
  // list instead of sending it a fourth time.
  open().enter(anna);
  await settle();
  expect(sent()).toEqual([`${first} 100 anna`, `${second} 200 anna`, `${first} 300 anna`]);
  expect(await deviceStorage.getItems('place.')).toEqual([]);
});

describe('another device', () => {
  // Ten minutes lie between leaving and reconnecting. By default watchElsewhere dates its place
  // one minute back, which is nine minutes after the one left here.
  const away = async (app: ReturnType<typeof start>, leave: () => void, elsewhere: () => void) => {
    app.connect(false);
    leave();
    await pass(10 * MINUTE);
    elsewhere();
    app.connect(true);
    await settle();
  };

  test.each([0, 60, -60])(
    'that was there later is followed, though the clocks are %i minutes apart',
    async (minutes) => {
      // At -60 the other device's place carries a date 61 minutes before this clock's present, and
      // so before the place left here ten minutes ago, though it is the later one. Comparing the
      // two dates directly would pick the wrong place.
      ahead = minutes * MINUTE;
      const app = start();
      app.leave(first, 50);
      await settle();
      await away(
        app,
        () => app.leave(first, 100),
        () => watchElsewhere({ assetUuid: first, currentSecond: 400 }),
      );
      expect([sent(), app.placeIn(first)]).toEqual([[`${first} 50 anna`], 400]);
    },
  );

  test('that was there earlier isn’t, unless it was far ahead of a film that began from 0', async () => {
    const app = start();
    // Called after the ten minutes of away, so twenty minutes back is ten minutes before the place
    // was left here.
    const earlier = (currentSecond: number) => () =>
      watchElsewhere({ assetUuid: first, currentSecond }, Date.now() - 20 * MINUTE);
    await away(app, () => app.leave(first, 100), earlier(900));
    expect(sent()).toEqual([`${first} 100 anna`]);
    // This time 80 gives way to the earlier 900: the count of saves stays at 1 and the film shows
    // 900.
    await away(app, () => app.leave(first, 80), earlier(900));
    expect([sent().length, app.placeIn(first)]).toEqual([1, 900]);
  });

  test('keeps its later episode, though an earlier one was left here', async () => {
    const app = start();
    const later = { ...episode(4), currentSecond: 40 };
    await away(
      app,
      () => app.leave(episode(1), 300),
      () => watchElsewhere(later),
    );
    expect([sent(), app.placeIn('tidewrack', 'SHOW')]).toEqual([[], 40]);
  });

  // Episode 1 reaches the backend with a date later than when episode 2 was left here. Taken for
  // another device's place, it would make the app drop episode 2.
  test.each([
    { first: 'arrives', save: {} },
    { first: 'arrives, and its answer is lost', save: { lostAnswer: true } },
    { first: 'arrives, after the app has ended', save: { delay: 40_000 } },
  ])('isn’t mistaken for this one when only the first of two episodes $first', async ({ save }) => {
    const app = start();
    backend.fail(SAVES, { ...save, times: 1 });
    // Has no times, so it holds for all saves after the first, until the failures are emptied
    // below.
    backend.fail(SAVES, { noAnswer: true });
    await away(
      app,
      () => {
        app.leave({ ...episode(1), finished: true }, 590);
        app.leave(episode(2), 30);
      },
      () => {},
    );
    // A copy of what the device held when the app ended. The old store runs on while time passes
    // and may change the storage, so the copy is put back before the new start.
    const kept = [...fakeStorage.deviceItems];
    // Long enough for the save delayed by 40 seconds to arrive after the app's end.
    await pass(10 * MINUTE);
    app.connect(false);
    backend.state.failures = [];

    fakeStorage.deviceItems.clear();
    for (const [key, value] of kept) fakeStorage.deviceItems.set(key, value);
    const after = open();
    after.enter(anna);
    await settle();
    expect([sent().at(-1), after.placeIn('tidewrack', 'SHOW')]).toEqual(['tidewrack-s1e2 30 anna', 30]);
    expect(await deviceStorage.getItems('place.')).toEqual([]);
  });

  test('isn’t mistaken for this one when a film begins anew while its former place is on its way', async () => {
    const app = start();
    // The 600 arrives after eight seconds, seven after the film began anew, so by its date and its
    // second it looks like a later place from elsewhere. The 40 must still be sent and shown.
    backend.fail(SAVES, { delay: 8000, times: 1 });
    app.leave(first, 600);
    await pass(1000);
    app.leave(first, 40);
    await pass(10_000);
    expect([sent(), app.placeIn(first)]).toEqual([[`${first} 600 anna`, `${first} 40 anna`], 40]);
  });

  test('isn’t mistaken for this one when a film begins anew and can’t be saved for a while', async () => {
    const app = start();
    app.leave(first, 600);
    await settle();
    // Three tries fail, and meanwhile the backend holds the app's own 600, far ahead of the
    // waiting 40.
    backend.fail(SAVES, { status: 503, times: 3 });
    app.leave(first, 40);
    await pass(MINUTE);
    expect([sent().at(-1), app.placeIn(first)]).toEqual([`${first} 40 anna`, 40]);

    const flight = open(false);
    await settle();
    flight.leave(first, 2);
    await pass(MINUTE);
    // After an offline start the profile is known from the device alone; the list with a single
    // profile confirms it, and only then may the place go out.
    flight.store.dispatch(setUserProfiles([anna]));
    flight.connect(true);
    await settle();
    expect(sent().at(-1)).toBe(`${first} 2 anna`);
  });

  test('isn’t mistaken for this one: the backend dates places by their arrival', async () => {
    const app = start();
    await away(
      app,
      () => {
        // Opening episode 2 and leaving it at 30 become one place while offline, so two saves are
        // expected, not three.
        app.leave(episode(1), 590);
        app.leave(episode(2), 1, ContinueWatchingEvent.NEXT_INITIALIZED);
        app.leave(episode(2), 30);
      },
      () => backend.fail(SAVES, { delay: 10 }),
    );
    expect(sent()).toEqual(['tidewrack-s1e1 590 anna', 'tidewrack-s1e2 30 anna']);
  });
});

describe('a place belongs to who left it', () => {
  test('and goes to no other profile’s record, nor to another account’s', async () => {
    const { enter, leave, places, store, signIn, connect } = start();
    // Holds up the identity, so the save for anna is still waiting when marek is chosen. Released,
    // it must go out under anna's profile.
    const release = fakeIdentity.hold();
    leave(first, 100);
    await settle();
    enter(marek);
    expect(places()).toEqual({});
    release();
    await settle();
    leave(first, 50);
    await settle();
    expect(sent()).toEqual([`${first} 100 anna`, `${first} 50 marek`]);
    expect(places()).toEqual({ [first]: 50 });

    connect(false);
    leave(second, 70);
    store.dispatch(viewerChanged('account'));
    signIn('viewer-solo');
    connect(true);
    await settle();
    // The list kept for offline starts must go with its account, or the next viewer would see it.
    expect(await deviceStorage.getItem('lastList')).toBeNull();
    expect([sent().length, places()]).toEqual([2, {}]);
    // No profile is chosen after the return: the place carries its own owner and goes out as
    // marek's as soon as the account matches.
    signIn();
    await settle();
    expect(sent().slice(2)).toEqual([`${second} 70 marek`]);
  });

  test.each([
    { of: 'its only profile', profiles: [anna], expected: [`${first} 200 anna`] },
    { of: 'one of several profiles, which only this device goes by', profiles: [anna, marek], expected: [] },
  ])('also after a start without a connection: $of', async ({ profiles, expected }) => {
    watchElsewhere({ assetUuid: first, currentSecond: 100 });
    start();
    await settle();
    const flight = open(false);
    await settle();
    expect(flight.placeIn(first)).toBe(100);
    flight.leave(first, 200);
    await settle();

    const after = open();
    await settle();
    // The place shows at once, but isn't sent while the profile comes from the device only. A list
    // with just anna settles whose it is; with two profiles it stays unsent.
    expect([after.placeIn(first), sent()]).toEqual([200, []]);
    after.store.dispatch(setUserProfiles(profiles));
    await settle();
    expect(sent()).toEqual(expected);
    const placeOf = async (chosen: Profile) => {
      after.enter(chosen);
      await settle();
      return after.placeIn(first);
    };
    expect([await placeOf(marek), await placeOf(anna)]).toEqual([undefined, 200]);
    // Dated a minute ahead, so it is later than the 200 left here and is followed.
    watchElsewhere({ assetUuid: first, currentSecond: 300 }, Date.now() + MINUTE);
    expect(await placeOf(anna)).toBe(300);
  });

  test('and isn’t shown to anonymous viewers', async () => {
    const { store, leave, placeIn, places } = open();
    // The account changes before anything is left, so the place belongs to the anonymous viewer.
    // It is checked twice, at once and after the sagas have run.
    fakeIdentity.signIn({ provider: 'anonymous' });
    store.dispatch(setFirebaseUser(identity.currentUser() ?? undefined));
    leave(first, 100);
    expect([placeIn(first), places()]).toEqual([undefined, {}]);
    await settle();
    expect([placeIn(first), places()]).toEqual([undefined, {}]);
  });
});

test('two windows keep their places side by side, for three months at most', async () => {
  // Two stores over one storage: neither knows in memory what the other has left.
  const windows = [start(), start()] as const;
  await settle();
  for (const { connect } of windows) connect(false);
  windows[0].leave(first, 100);
  windows[1].leave(second, 200);
  await settle();
  const later = open(false);
  await settle();
  expect(later.places()).toEqual({ [first]: 100, [second]: 200 });

  // One place, put together from both.
  windows[0].leave(second, 1, ContinueWatchingEvent.NEXT_INITIALIZED);
  await settle();
  // The first start merges both records and the second reads what that merge has stored; both must
  // come to the same places.
  for (const _ of ['put together', 'kept so']) {
    const again = open(false);
    await settle();
    expect(again.places()).toEqual({ [first]: 100, [second]: 200 });
  }

  // A hundred days are past the limit, so a start shows nothing and also clears the records.
  await pass(100 * 24 * 60 * MINUTE);
  const muchLater = open(false);
  await settle();
  expect([muchLater.places(), await deviceStorage.getItems('place.')]).toEqual([{}, []]);
});

test('what a device keeps in another form is passed over', async () => {
  const lastList = { account: 'viewer-family', profile: anna.uuid, items: { [first]: null } };
  await deviceStorage.setItem('lastList', JSON.stringify(lastList));
  // Text that isn't JSON, and JSON of the wrong shape: none may stop the start or keep a new place
  // from counting.
  for (const value of ['nothing', 'null', '[null]', '{}']) {
    await deviceStorage.setItem(`place.${value}`, value);
  }
  const { places, leave } = open(false);
  await settle();
  leave(second, 100);
  expect(places()).toEqual({ [second]: 100 });
});

test('a device that keeps nothing ends no watcher', async () => {
  const broken = jest.fn().mockRejectedValue(new Error('The disk is full'));
  const spies = (['getItem', 'getItems', 'setItem', 'removeItem'] as const).map((name) =>
    jest.spyOn(deviceStorage, name).mockImplementation(broken),
  );
  const { leave, placeIn } = start();
  leave(first, 100);
  await settle();
  // An error that escaped while the first place was kept would end its saga, and this second place
  // would never be sent.
  leave(first, 200);
  await settle();
  expect([sent().length, placeIn(first)]).toEqual([2, 200]);
  for (const spy of spies) spy.mockRestore();
});
