import { createStore } from '@/app/store';
import { ContinueWatchingEvent } from '@/common/asset';
import { setCurrentProfile, setFirebaseUser } from '@/core/user/actions';
import type { Profile } from '@/core/user/records';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { films } from '../../../dev-server/data/films';
import { connectBackend } from '../../../dev-server/testAdapter';
import { updateWatchingProgress } from './actions';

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
  const save = (assetUuid: string, currentSecond: number) =>
    store.dispatch(
      updateWatchingProgress.request({
        continueWatchingItem: { assetUuid, currentSecond, event: ContinueWatchingEvent.PROGRESSED },
      }),
    );
  const held = () => Object.keys(store.getState().continueWatching.continueWatchingData ?? {});
  const sent = () =>
    backend.received.requests.map(({ path, profileId }) => `${path.split('/').pop()} ${profileId}`);
  return { enter, save, held, sent };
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
  save(second, 200);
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
