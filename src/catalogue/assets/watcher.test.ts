/*
 * Runs the asset sagas in a real store against the fake backend and checks which requests go out
 * and which titles end up held. A test arranges answers with backend.fail, dispatches the fetch
 * actions, then waits in real time or advances a fake clock. What it compares is the order of the
 * store's keys and the last path segments of the requests received. The backend and the identity
 * are shared by the tests, so openStore must come first to clear what the test before left there.
 */
import { createStore } from '@/app/store';
import { AssetType } from '@/common/asset';
import { dataAged, setFirebaseUser } from '@/core/user/actions';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { films } from '../../../dev-server/data/films';
import { connectBackend } from '../../../dev-server/testAdapter';
import { fetchAsset, fetchListedAssets, setMultipleAssets } from './actions';
import { selectAssets } from './selectors';

const backend = connectBackend();

/**
 * Titles are requested by a path that ends in their id, so the last segment tells which were asked
 * for and in what order, repeats included.
 */
const askedFor = () => backend.received.requests.map(({ path }) => path.split('/').at(-1));

function openStore() {
  backend.reset();
  fakeIdentity.reset();
  fakeIdentity.signIn({ uid: 'viewer-solo' });
  const store = createStore();
  // The identity is signed in before the store exists, so the user is handed to the store by an
  // action.
  store.dispatch(setFirebaseUser(identity.currentUser() ?? undefined));
  return { ...store, held: () => Object.keys(selectAssets(store.getState()) ?? {}) };
}

test('nothing waits for all titles of a long list, nor for one that never answers', async () => {
  const store = openStore();
  const [opened = '', ...listed] = films.map(({ id }) => id);
  // The silent title takes up one of the four places in loadListed for the whole test, while the
  // other three work through the rest.
  backend.fail(`GET /asset/v2/${listed[0]}`, { noAnswer: true });
  backend.fail('GET /asset/v2/:id', { delay: 5 });

  store.dispatch(fetchListedAssets(listed));
  store.dispatch(fetchAsset.request(opened));
  // One title never arrives, so waiting for the full number would never end.
  while (store.held().length < films.length - 1) await new Promise((resolve) => setTimeout(resolve, 5));

  const asked = askedFor();
  // Four listed titles start at once and the opened one follows close behind, at about index 4. If
  // the list were asked for in one go, it would come after hundreds.
  expect(asked.indexOf(opened)).toBeLessThan(6);
  expect(asked.filter((id) => id !== opened)).toEqual(listed);
});

test('a title that was merged with another goes by the id that was asked for', async () => {
  const store = openStore();
  const body = { id: 'merged', type: 'MOVIE', name: 'Chalk' };
  // Both requests get the same body with a third id, so the result shows whether the requested id
  // replaces the answered one.
  backend.fail('GET /asset/v2/:id', { status: 200, body });
  store.dispatch(fetchAsset.request('opened'));
  store.dispatch(fetchListedAssets(['listed']));
  while (store.held().length < 2) await new Promise((resolve) => setTimeout(resolve, 5));
  expect(selectAssets(store.getState())).toEqual({
    opened: { ...body, id: 'opened' },
    listed: { ...body, id: 'listed' },
  });
});

test('a listed title that fails is asked for again, unless it is refused', async () => {
  jest.useFakeTimers();
  const store = openStore();
  // Chalk fails on the first request and on the first retry, then succeeds on the third, hence its
  // three entries in the list of requests below.
  backend.fail('GET /asset/v2/chalk', { status: 500, times: 2 });
  backend.fail('GET /asset/v2/moth-hour', { status: 404 });
  store.dispatch(fetchListedAssets(['chalk', 'moth-hour', 'tidewrack']));
  await jest.advanceTimersByTimeAsync(20_000);
  // Keys stand in order of arrival: chalk comes in only after its pauses, behind tidewrack.
  expect(store.held()).toEqual(['tidewrack', 'chalk']);
  expect(askedFor()).toEqual(['chalk', 'moth-hour', 'tidewrack', 'chalk', 'chalk']);
  jest.useRealTimers();
});

test('titles that have grown old are loaded anew, and those that have left the catalogue go', async () => {
  jest.useFakeTimers();
  const store = openStore();
  const old = (id: string) => ({ id, type: AssetType.MOVIE, name: 'Old' });
  const ids = ['chalk', 'moth-hour', 'tidewrack'];
  // The old copies are put in first, so that what is replaced can be told from what is kept by the
  // name 'Old'.
  store.dispatch(setMultipleAssets(Object.fromEntries(ids.map((id) => [id, old(id)]))));
  backend.fail('GET /asset/v2/chalk', { status: 401, times: 1 });
  backend.fail('GET /asset/v2/moth-hour', { status: 404 });
  store.dispatch(dataAged());
  store.dispatch(fetchListedAssets(ids));
  // Lets the first round of answers in without reaching the pause before a retry. Chalk has failed
  // once and keeps its old copy, while the refused moth-hour is dropped.
  await jest.advanceTimersByTimeAsync(0);
  expect(store.held()).toEqual(['chalk', 'tidewrack']);
  await jest.advanceTimersByTimeAsync(20_000);
  // After the retry chalk has its new name too. It still stands first because its key never left
  // the store.
  expect(Object.values(selectAssets(store.getState()) ?? {}).map(({ name }) => name)).toEqual([
    'Chalk',
    'Tidewrack',
  ]);
  jest.useRealTimers();
});
