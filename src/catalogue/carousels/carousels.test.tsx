/*
 * Drives the collection and continue-watching rows through real presses, with the store, the
 * navigation and the fake backend behind them. Tiles and titles are found by role and label, and
 * the outcome is read from the current route, the tracker's events or the requests received. After
 * a dispatch, settle lets the sagas and the drawing finish before the next check.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { backend, renderForViewer } from '@/catalogue/actions/renderForViewer';
import type { Collection } from '@/catalogue/collections/records';
import { fetchContinueWatching } from '@/catalogue/continueWatching/actions';
import type { Asset } from '@/common/asset';
import { api } from '@/core/api/api';
import { navigationRef } from '@/core/navigation/navigationRef';
import { fetchUserDetails } from '@/core/user/actions';
import { fakeAppState } from '@/platform/appState/fake';
import { fakeTracker } from '@/platform/tracker/fake';
import { seededLogins } from '../../../dev-server/data/accounts';
import { CollectionCarousel } from './CollectionCarousel';
import { ContinueWatchingCarousel } from './ContinueWatchingCarousel';

beforeEach(() => backend.reset());

const film: Asset = { id: 'film', type: 'MOVIE', name: 'A Film' };
const episode: Asset = { id: 'e1', type: 'EPISODE', name: 'Pilot', administrativeName: 'Show Pilot' };

/**
 * Labels go on after the name, as in 'Gravel Saints, 1m of 1m, Watch', so only the beginning is
 * matched. Two tiles with the same beginning would make the query throw.
 */
const pressTile = (name: string) =>
  fireEvent.press(screen.getByRole('button', { name: new RegExp(`^${name}`) }));
const opened = () => navigationRef.getCurrentRoute();

test.each<[string, Partial<Asset>, string]>([
  ['its show', { rootId: 'show' }, 'show'],
  ['its own details without one', {}, 'e1'],
])('an episode chosen from a row opens %s; the analytics learn its place', async (_, fields, assetId) => {
  // The same film stands twice before the episode, so a row must cope with duplicates and the
  // episode's index is 2, reported as 3.
  const collection: Collection = {
    administrativeName: 'New',
    assets: [film, film, { ...episode, ...fields }],
  };
  const { store, settle } = await renderForViewer(
    () => <CollectionCarousel id="row" type="CAROUSEL" collection={collection} />,
    { login: 'family', assetId: 'tidewrack' },
  );
  act(() => void store.dispatch(fetchUserDetails.request({ userUid: seededLogins.family.uid })));
  await settle();
  // Clears what was tracked while the screen and the user were loading, so that the first event is
  // the one from the press.
  fakeTracker.reset();
  pressTile('Pilot');
  // The route goes by the show if the episode names one, while the analytics below still name the
  // episode itself.
  expect(opened()).toMatchObject({ name: 'ASSET', params: { assetId } });
  expect(fakeTracker.events[0]?.event).toEqual({
    schema: 'iglu:com.vestrel/item_selected/jsonschema/1-2-0',
    data: {
      asset_id: 'e1',
      asset_name: 'Show Pilot',
      source_item_index: 3,
      source_type: 'collection',
      source_id: 'row',
      source_name: 'New',
    },
  });
});

test.each<[Collection['link'], object]>([
  [
    { type: 'COLLECTION', uuid: 'c' },
    { name: 'LIST', params: { id: 'c' } },
  ],
  [
    { type: 'CUSTOM_PAGE', uuid: 'p' },
    { name: 'PAGE', params: { id: 'p' } },
  ],
])('the title of a row leads on', async (link, route) => {
  // Both target screens are registered, so a press that led to the wrong one would show in the
  // route.
  await renderForViewer(
    () => (
      <CollectionCarousel id="row" type="CAROUSEL" collection={{ title: 'More', link, assets: [film] }} />
    ),
    { assetId: 'tidewrack', routes: ['LIST', 'PAGE'] },
  );
  fireEvent.press(screen.getByRole('link'));
  expect(opened()).toMatchObject(route);
});

test('what was begun stands in a row, the latest first, and goes on at a press', async () => {
  // Gives createdAt as 1, none, 3 and 4. A missing one counts as 0, so the row runs from the
  // episode with 4 through 'gone' and Gravel Saints to Meridian Nine.
  const items = ['gravel-saints', 'meridian-nine', 'gone', 'tidewrack-s1e2'].map((assetUuid, index) => ({
    assetUuid,
    currentSecond: 20,
    createdAt: index === 1 ? undefined : index + 1,
  }));
  const { store, settle } = await renderForViewer(() => <ContinueWatchingCarousel id="row" />, {
    login: 'solo',
    assetId: 'tidewrack',
    routes: ['PLAYER', 'REGISTER'],
  });
  // Before any positions are held the row isn't drawn, heading included.
  expect(screen.queryByText('Continue watching')).toBeNull();
  act(() => void store.dispatch(fetchContinueWatching.success(items)));
  await settle();
  expect(screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel)).toEqual([
    'What the Nets Hold, 1m of 1m, Watch',
    'Gravel Saints, 1m of 1m, Watch',
    'Meridian Nine, 1m of 1m, Upgrade to watch',
  ]);
  // 'gone' has a position but no tile, and lacking it must not make the row ask again and again.
  expect(backend.received.requests.filter(({ path }) => path === '/asset/v2/gone')).toHaveLength(1);

  // The viewer's plan doesn't cover this title, so the press ends at registration. Going back
  // brings the row into view for the next press.
  pressTile('Meridian Nine');
  expect(opened()?.name).toBe('REGISTER');
  act(() => navigationRef.goBack());
  pressTile('What the Nets Hold');
  await settle();
  expect(opened()).toMatchObject({
    name: 'PLAYER',
    params: { asset: { id: 'tidewrack-s1e2' }, content: { type: 'MAIN' }, shouldReturnToRootPage: true },
  });
});

test('what was watched on another device stands there when the viewer comes back to the app', async () => {
  const { settle } = await renderForViewer(() => <ContinueWatchingCarousel id="row" />, {
    login: 'solo',
    assetId: 'tidewrack',
  });
  // Posted straight to the backend, past the store, as another device would do it. The row can't
  // know of it yet, which the next check confirms.
  await api().post('/favorites/watching/gravel-saints', { currentSecond: 20 });
  expect(screen.queryByText('Continue watching')).toBeNull();
  // The app has to leave first, since it is the change back to active that makes the row fetch its
  // positions.
  act(() => fakeAppState.set('background'));
  act(() => fakeAppState.set('active'));
  await settle();
  expect(screen.getByText('Continue watching')).toBeTruthy();
});
