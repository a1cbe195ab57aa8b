import { createStore } from '@/app/store';
import { ContinueWatchingEvent } from '@/common/asset';
import { setCurrentProfile, setFirebaseUser, viewerChanged } from '@/core/user/actions';
import type { Profile } from '@/core/user/records';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { films } from '../../../dev-server/data/films';
import { connectBackend } from '../../../dev-server/testAdapter';
import { fetchContinueWatching, updateWatchingProgress } from './actions';
import { selectAssetWatchingProgress } from './selectors';

const backend = connectBackend();
const [first, second] = films.map(({ id }) => id) as [string, string];
const settle = () => jest.advanceTimersByTimeAsync(30);

const profile = (uuid: string): Profile => ({
  uuid,
  name: uuid,
  language: 'en',
  maturityRating: 21,
  defaultProfile: false,
  playbackSettings: {},
});

function start() {
  backend.reset();
  fakeIdentity.reset();
  fakeIdentity.signIn({ uid: 'viewer-family' });
  const store = createStore();
  store.dispatch(setFirebaseUser(identity.currentUser() ?? undefined));
  const enter = (uuid: string) => store.dispatch(setCurrentProfile.success(profile(uuid)));
  enter('profile-anna');
  const save = (
    assetUuid: string,
    currentSecond: number,
    event: ContinueWatchingEvent = ContinueWatchingEvent.PROGRESSED,
  ) =>
    store.dispatch(
      updateWatchingProgress.request({
        continueWatchingItem: { assetUuid, currentSecond, event },
      }),
    );
  const held = () => Object.keys(store.getState().continueWatching.continueWatchingData ?? {});
  const places = () => {
    const held = store.getState().continueWatching.continueWatchingData ?? {};
    return Object.fromEntries(Object.entries(held).map(([id, { currentSecond }]) => [id, currentSecond]));
  };
  const sent = () =>
    backend.received.requests.map(({ path, profileId }) => `${path.split('/').pop()} ${profileId}`);
  return { store, enter, save, held, places, sent };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a save waits for the one before, and the last one is stored last', async () => {
  const { save, held, sent } = start();
  backend.fail('POST /favorites/watching/:id', { delay: 10, times: 1 });
  save(first, 100);
  save(second, 200);
  save(first, 300);
  await settle();
  expect(sent()).toEqual([first, second, first].map((id) => `${id} profile-anna`));
  expect(held()).toEqual([second, first]);
});

test('a save that hasn’t left when the profile changes is sent for nobody', async () => {
  const { enter, save, held, sent } = start();
  const release = fakeIdentity.hold();
  save(first, 100);
  save(first, 200);
  await settle();
  enter('profile-marek');
  release();
  await settle();
  expect(sent()).toEqual([]);
  expect(held()).toEqual([]);

  save(second, 50);
  await settle();
  expect(sent()).toEqual([`${second} profile-marek`]);
});

test('a place counts as soon as it is to be saved, until the backend knows it', async () => {
  const { store, save, places } = start();
  const placeOf = (id: string) =>
    selectAssetWatchingProgress({ id, name: id, type: 'MOVIE' })(store.getState())?.currentSecond;
  backend.fail('POST /favorites/watching/:id', { delay: 10 });
  save(first, 100);
  save(first, 200);
  save(second, 1, ContinueWatchingEvent.NEXT_INITIALIZED);
  expect([placeOf(first), placeOf(second)]).toEqual([200, undefined]);
  await jest.advanceTimersByTimeAsync(15);
  expect([places()[first], placeOf(first)]).toEqual([100, 200]);

  store.dispatch(viewerChanged('plan'));
  expect(placeOf(first)).toBe(200);
  await settle();
  store.dispatch(fetchContinueWatching.success([{ assetUuid: first, currentSecond: 300 }]));
  expect(placeOf(first)).toBe(300);
});

test('the next episode keeps the place where it was left', async () => {
  const { save, places } = start();
  save(first, 300);
  await settle();
  save(first, 1, ContinueWatchingEvent.NEXT_INITIALIZED);
  save(second, 1, ContinueWatchingEvent.NEXT_INITIALIZED);
  await settle();
  expect(places()).toEqual({ [first]: 300, [second]: 1 });
});

test('a save that fails is repeated until it arrives or a newer one comes, but for nobody else', async () => {
  const { enter, save, sent, places } = start();
  backend.fail('POST /favorites/watching/:id', { status: 503, times: 3 });
  save(first, 100);
  await jest.advanceTimersByTimeAsync(5000);
  save(second, 20);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(places()).toEqual({ [first]: 100, [second]: 20 });

  backend.fail('POST /favorites/watching/:id', { noAnswer: true, times: 1 });
  save(first, 200);
  await settle();
  save(first, 150);
  await settle();
  expect(places()).toMatchObject({ [first]: 150 });

  backend.fail('POST /favorites/watching/:id', { noAnswer: true, times: 1 });
  save(second, 40);
  await settle();
  const before = sent().length;
  enter('profile-marek');
  await jest.advanceTimersByTimeAsync(120_000);
  expect(sent()).toHaveLength(before);
});
