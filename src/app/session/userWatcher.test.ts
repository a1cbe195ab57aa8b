/*
 * Runs the app's store and sagas against a development backend that records requests and can be
 * told to answer late, fail or lose an answer. Each test signs in through start, dispatches
 * request actions and awaits settle before it looks at the state or at what the backend received.
 * Where two dispatches follow each other without settle, the second arrives while the first is
 * still at work, and that overlap is what the test is about.
 */
import { createStore } from '@/app/store';
import { fetchAsset, setMultipleAssets } from '@/catalogue/assets/actions';
import { fetchPage } from '@/catalogue/pages/actions';
import {
  createProfile,
  deleteProfile,
  fetchUserProfiles,
  setCurrentProfile,
  setFirebaseUser,
  updateProfile,
} from '@/core/user/actions';
import type { Profile } from '@/core/user/records';
import { deleteProfile as deleteElsewhere, updateProfile as updateElsewhere } from '@/core/user/service';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { pageIds } from '../../../dev-server/data/pageIds';
import { connectBackend } from '../../../dev-server/testAdapter';

/**
 * Shared by the tests of this file, so start has to reset it before each one.
 */
const backend = connectBackend();

async function start() {
  backend.reset();
  fakeIdentity.reset();
  fakeIdentity.signIn({ uid: 'viewer-family', email: 'family@example.com' });
  const store = createStore();
  // The wait comes before the first look, and the look is repeated every 5 ms. A request that
  // stays pending keeps this waiting until the test times out.
  const settle = async () => {
    do await new Promise((resolve) => setTimeout(resolve, 5));
    while (store.getState().app.requestActions.some(({ status }) => status === 'pending'));
  };
  store.dispatch(setFirebaseUser(identity.currentUser() ?? undefined));
  store.dispatch(fetchUserProfiles.request({ userUid: 'viewer-family' }));
  await settle();
  const user = () => store.getState().user;
  // Reads the state anew at each call, so a renamed profile is found only by its new name. The
  // cast hides that a deleted one gives undefined.
  const find = (name: string) => user().profiles?.find((profile) => profile.name === name) as Profile;
  return { store, user, find, settle };
}

/**
 * One line for each request, such as "GET /menu profile-lucy", with "-" in place of the profile
 * when none was sent.
 */
const calls = () =>
  backend.received.requests.map(({ method, path, profileId }) => `${method} ${path} ${profileId ?? '-'}`);

test('a switch empties the former profile’s catalogue and loads the new one’s lists before it ends', async () => {
  const { store, user, find, settle } = await start();
  store.dispatch(setMultipleAssets({ old: { id: 'old', type: 'MOVIE', name: 'Old' } }));
  // Forgets what start has asked for, so that the lists below belong to the switch alone.
  backend.received.requests.length = 0;
  store.dispatch(setCurrentProfile.request(find('Lucy')));
  await settle();
  expect(user().currentProfile?.name).toBe('Lucy');
  expect(store.getState().assets.assetsData).toBeUndefined();
  // The order counts: the switch waits for the half-watched titles, within its patience, before it
  // asks for the watchlist.
  expect(calls().filter((call) => call.startsWith('GET /favorites'))).toEqual([
    'GET /favorites/watching profile-lucy',
    'GET /favorites/watchlist profile-lucy',
  ]);
  expect(calls()).toContain('GET /menu profile-lucy');
});

test('a page asked for by one profile never lands in another', async () => {
  const { store, find, settle } = await start();
  store.dispatch(setCurrentProfile.request(find('Anna')));
  await settle();
  // A delay alone makes the answer late, not a failure. Anna's page is thus still loading when the
  // switch to Lucy comes.
  backend.fail('GET /page/:id/components', { delay: 10 });
  store.dispatch(fetchPage.request({ pageUuid: pageIds.home }));
  store.dispatch(fetchAsset.request('any'));
  store.dispatch(setCurrentProfile.request(find('Lucy')));
  await settle();
  expect(store.getState().pages.pagesData).toBeUndefined();
  // A request dropped by the switch has to leave the pending ones too, or settle would not have
  // returned.
  expect(store.getState().app.requestActions.filter(({ status }) => status === 'pending')).toEqual([]);
});

test('another profile replaces a running switch, and so does the same one with another age', async () => {
  const { store, user, find, settle } = await start();
  backend.fail('GET /favorites/watching', { delay: 10 });
  // Same uuid, other age: switches are compared by the whole profile as JSON, so this one replaces
  // the running switch to Lucy instead of being taken for it.
  const olderLucy = { ...find('Lucy'), maturityRating: 12 };
  for (const profile of [find('Anna'), find('Lucy'), olderLucy]) {
    store.dispatch(setCurrentProfile.request(profile));
  }
  await settle();
  expect(user().currentProfile).toEqual(olderLucy);
});

test('an updated profile becomes current with its own lists, unless a newer change came after it', async () => {
  const { store, user, find, settle } = await start();
  store.dispatch(setCurrentProfile.request(find('Anna')));
  await settle();
  const onSuccess = jest.fn();
  // Lucy isn't current here. As nothing changes the profile after this save, its turn is still the
  // newest when the answer comes, and she becomes current.
  store.dispatch(updateProfile.request({ ...find('Lucy'), name: 'Lucie' }, { onSuccess }));
  await settle();
  expect(user().currentProfile?.name).toBe('Lucie');
  expect(onSuccess).toHaveBeenCalledTimes(1);
  expect(calls().filter((call) => call === 'GET /favorites/watchlist profile-lucy')).toHaveLength(1);

  // The save takes a turn, and the switch to Anna takes the next one during these 10 ms. The
  // answer then finds a newer turn and another current profile, so it only replaces Lucy in the
  // list.
  backend.fail('PATCH /users/profile/:id', { delay: 10 });
  store.dispatch(updateProfile.request({ ...find('Lucie'), name: 'Lucy' }));
  store.dispatch(setCurrentProfile.request(find('Anna')));
  await settle();
  expect(user().currentProfile?.name).toBe('Anna');
  expect(find('Lucy')).toBeDefined();

  store.dispatch(updateProfile.request({ ...find('Anna'), name: 'Ann' }));
  // Leaving a profile counts as a newer change as well, so Anna's late answer doesn't bring her
  // back.
  store.dispatch(setCurrentProfile.request(undefined));
  await settle();
  expect(user().currentProfile).toBeUndefined();
});

test('saves of a profile land one after the other, and not once it is deleted', async () => {
  const { store, user, find, settle } = await start();
  const { uuid } = find('Lucy');
  // Only the first save is slow. Were both sent at once, the second would overtake it.
  backend.fail('PATCH /users/profile/:id', { delay: 10, times: 1 });
  store.dispatch(updateProfile.request({ uuid, pin: '1234' }));
  store.dispatch(updateProfile.request({ uuid, playbackSettings: { skipIntro: true } }));
  await settle();
  expect(find('Lucy')).toMatchObject({ pin: '1234', playbackSettings: { skipIntro: true } });

  store.dispatch(setCurrentProfile.request(find('Anna')));
  await settle();
  store.dispatch(updateProfile.request({ uuid, name: 'Lucie' }));
  // Takes Lucy out of the store without asking the backend, while her save is on its way. No
  // switch has come since, so only her absence from the list keeps the answer from making her
  // current.
  store.dispatch(deleteProfile.success(uuid));
  await settle();
  expect(user().currentProfile?.name).toBe('Anna');
});

test('a save keeps what another window has set since, and asks for nothing first', async () => {
  const { store, find, settle } = await start();
  const lucy = find('Lucy');
  // Goes straight to the service, so the store still holds Lucy without the PIN and with her
  // former age.
  await updateElsewhere({ uuid: lucy.uuid, pin: '1234', maturityRating: 12 });
  // A save that read the profiles first would run into this failure.
  backend.fail('GET /users/profile', { status: 503 });
  // Only the name is sent: the age equals the one held, and an empty PIN equals having none.
  // Sending the whole record would undo the other window's change.
  store.dispatch(updateProfile.request({ ...lucy, pin: '', name: 'Lucie' }));
  await settle();
  expect(find('Lucie')).toMatchObject({ pin: '1234', maturityRating: 12 });
});

test('deleting the current profile leads to the default one, but not past its PIN', async () => {
  const { store, user, find, settle } = await start();
  store.dispatch(setCurrentProfile.request(find('Lucy')));
  await settle();
  // Anna is the default profile, and a request to delete that one isn't accepted.
  store.dispatch(deleteProfile.request(find('Anna').uuid));
  await settle();
  expect(find('Anna')).toBeDefined();

  store.dispatch(updateProfile.request({ ...find('Anna'), pin: '1234' }));
  await settle();
  // Saving Anna has made her current, and only the deletion of the current profile leads on to the
  // default one.
  store.dispatch(setCurrentProfile.request(find('Lucy')));
  await settle();
  store.dispatch(deleteProfile.request(find('Lucy').uuid));
  await settle();
  expect(find('Lucy')).toBeUndefined();
  expect(user().currentProfile).toBeUndefined();
});

test('a profile that another device has deleted can be deleted here too', async () => {
  const { store, find, settle } = await start();
  const { uuid } = find('Lucy');
  await deleteElsewhere(uuid);
  store.dispatch(deleteProfile.request(uuid));
  await settle();
  expect(find('Lucy')).toBeUndefined();
});

test('a save that was done without an answer is known afterwards', async () => {
  const { store, user, find, settle } = await start();
  // The backend creates the profile, but the app sees a failure. The list is then fetched again,
  // which is how Ola gets into the store.
  backend.fail('POST /users/profile', { lostAnswer: true, times: 1 });
  store.dispatch(createProfile.request({ name: 'Ola', language: 'en', maturityRating: 21 }));
  await settle();
  const { uuid } = find('Ola');

  backend.fail('PATCH /users/profile/:id', { lostAnswer: true, times: 1 });
  store.dispatch(updateProfile.request({ uuid, pin: '1234' }));
  // Sent only because the lost save was followed by a new fetch: the store then holds 1234, and an
  // empty PIN differs from it. With the older record it would count as no change, and 1234 would
  // stay.
  store.dispatch(updateProfile.request({ uuid, pin: '' }));
  await settle();
  const saved = backend.state.accounts['viewer-family']?.profiles.find((profile) => profile.uuid === uuid);
  expect(saved?.pin).toBeUndefined();

  store.dispatch(setCurrentProfile.request(find('Ola')));
  await settle();
  backend.fail('PATCH /users/profile/:id', { lostAnswer: true, times: 1 });
  // The fetch after the lost answer finds the age 7 where the current profile has 21. That is
  // another view of the catalogue, so the profile is entered anew.
  store.dispatch(updateProfile.request({ uuid, maturityRating: 7 }));
  await settle();
  expect(user().currentProfile?.maturityRating).toBe(7);
});

test('a second creation waits for the first', async () => {
  const { store, find, settle } = await start();
  // Creations share one queue whatever the name, so Jan's is sent only after Ola's late answer.
  backend.fail('POST /users/profile', { delay: 5, times: 1 });
  for (const name of ['Ola', 'Jan']) {
    store.dispatch(createProfile.request({ name, language: 'en', maturityRating: 21 }));
  }
  await settle();
  expect([find('Ola'), find('Jan')]).toEqual([expect.anything(), expect.anything()]);
});
