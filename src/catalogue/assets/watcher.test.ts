import { createStore } from '@/app/store';
import { setFirebaseUser } from '@/core/user/actions';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { films } from '../../../dev-server/data/films';
import { connectBackend } from '../../../dev-server/testAdapter';
import { fetchAsset, fetchListedAssets } from './actions';
import { selectAssets } from './selectors';

const backend = connectBackend();

test('nothing waits for all titles of a long list, nor for one that never answers', async () => {
  backend.reset();
  fakeIdentity.reset();
  fakeIdentity.signIn({ uid: 'viewer-solo' });
  const store = createStore();
  store.dispatch(setFirebaseUser(identity.currentUser() ?? undefined));
  const [opened = '', ...listed] = films.map(({ id }) => id);
  backend.fail(`GET /asset/v2/${listed[0]}`, { noAnswer: true });
  backend.fail('GET /asset/v2/:id', { delay: 5 });

  store.dispatch(fetchListedAssets(listed));
  store.dispatch(fetchAsset.request(opened));
  const held = () => Object.keys(selectAssets(store.getState()) ?? {});
  while (held().length < films.length - 1) await new Promise((resolve) => setTimeout(resolve, 5));

  const asked = backend.received.requests.map(({ path }) => path.split('/').at(-1));
  expect(asked.indexOf(opened)).toBeLessThan(6);
  expect(asked.filter((id) => id !== opened)).toEqual(listed);
});
