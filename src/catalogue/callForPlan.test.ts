/*
 * Checks that an answer given for the former plan doesn't reach the store once the plan has
 * changed. The helper starts a request, changes the plan before the answer is in, waits for things
 * to settle and returns the state for the tests to look at. Titles are asked for anew and must end
 * up with the new rights, whereas a late page of rows is just let go.
 */
import { createStore } from '@/app/store';
import { fetchAsset, fetchListedAssets } from '@/catalogue/assets/actions';
import { fetchPage } from '@/catalogue/pages/actions';
import { setFirebaseUser, viewerChanged } from '@/core/user/actions';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { connectBackend } from '../../dev-server/testAdapter';

const backend = connectBackend();

/** A store that gets a new plan while a request of the former one is under way. */
async function changePlanDuring(request: { type: string }) {
  backend.reset();
  fakeIdentity.reset();
  fakeIdentity.signIn({ uid: 'viewer-solo' });
  const store = createStore();
  store.dispatch(setFirebaseUser(identity.currentUser() ?? undefined));
  // One body serves both kinds of request: the id and watchable are read as a title, the
  // components as a page.
  const former = { id: 'chalk', watchable: 'PLAN_UPGRADE_REQUIRED', components: { data: [{}], count: 9 } };
  // Applies to the first request alone, so a repeated one gets the backend's usual answer.
  backend.fail('GET *', { status: 200, body: former, delay: 20, times: 1 });
  store.dispatch(request);
  // The plan changes after about 5 ms, while the answer that takes 20 ms is still on its way.
  await new Promise((resolve) => setTimeout(resolve, 5));
  store.dispatch(viewerChanged('plan'));
  // The first 30 ms outlast the delayed answer, so a wrongly accepted one would show in the state.
  // Further rounds wait for requests still marked as pending.
  do await new Promise((resolve) => setTimeout(resolve, 30));
  while (store.getState().app.requestActions.some(({ status }) => status === 'pending'));
  return store.getState();
}

test.each([
  ['opened', fetchAsset.request('chalk')],
  ['listed', fetchListedAssets(['chalk'])],
])('a title that is %s while the plan changes has the rights of the new one', async (_, request) => {
  const { assets } = await changePlanDuring(request);
  expect(assets.assetsData?.chalk?.watchable).toBe('YES');
});

test('later rows that load while the plan changes are not taken for the first', async () => {
  // With skip at 5 these are later rows; stored on their own they would look like the start of the
  // page.
  const { pages } = await changePlanDuring(fetchPage.request({ pageUuid: 'home', skip: 5 }));
  expect(pages.pagesData).toBeUndefined();
});
