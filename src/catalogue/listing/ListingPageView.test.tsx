/*
 * Tests the listing together with the menu and pickers that lead to it, against a fake backend
 * that records requests. Most tests open a page with filters, press their way through a picker and
 * then compare the search requests or the stored filters. Others mount the listing directly with
 * route params, as an address would. After each action the tests wait for settle, so that answers
 * have arrived before anything is checked.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useSelector } from 'react-redux';
import { backend, renderForViewer } from '@/catalogue/actions/renderForViewer';
import { Menu } from '@/catalogue/menu/Menu';
import { navigationRef } from '@/core/navigation/navigationRef';
import { fetchAppSettings } from '@/core/settings/actions';
import { selectMenuLinks } from '@/core/settings/selectors';
import { dataAged } from '@/core/user/actions';
import { pageIds } from '../../../dev-server/data/pageIds';
import { ListingPageView } from './ListingPageView';

const SEARCH_CALL = 'POST /search/search';
const Stack = createNativeStackNavigator();

beforeEach(() => backend.reset());

/**
 * Reads the menu from the store while rendering, so links loaded later by loadSettings reach the
 * header.
 */
const FilteredPage = () => <Menu compact showFilters menu={useSelector(selectMenuLinks)} />;

/** A page with filters in its header, and where they lead. */
async function openPage() {
  const { store, settle } = await renderForViewer(
    () => (
      <Stack.Navigator>
        <Stack.Screen name="PAGE" component={FilteredPage} initialParams={{ id: pageIds.films }} />
        <Stack.Screen name="FILTERS" component={ListingPageView} />
      </Stack.Navigator>
    ),
    { assetId: 'tidewrack', routes: [] },
  );
  const press = async (name: string, role = 'button') => {
    fireEvent.press(screen.getByRole(role, { name }));
    await settle();
  };
  // Kept apart from openPage, so that a test can also run with a menu that has no links yet.
  const loadSettings = async () => {
    act(() => void store.dispatch(fetchAppSettings.request()));
    await settle();
  };
  return { store, settle, press, loadSettings };
}

const requests = (wanted: string) => backend.received.requests.filter(({ path }) => path === wanted);
/**
 * The offsets in order of sending show which pages were asked for, repeated ones included.
 */
const offsets = () => requests('/search/search').map(({ body }) => (body as { offset: number }).offset);
/**
 * The event climbs from the tile to the nearest ancestor with an onEndReached handler, which is
 * the list.
 */
const reachEnd = () => fireEvent(screen.getAllByRole('button', { name: 'Bip!' })[0], 'endReached');

test('a choice in the header of a page opens what it finds, and is forgotten with it', async () => {
  const { store, press, loadSettings } = await openPage();
  await loadSettings();
  await press('Sort by');
  await press('Release year', 'radio');
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'FILTERS', params: { id: pageIds.films } });
  await press('All genres');
  await press('Comedy');
  await press('Filters');
  await press('Funny', 'checkbox');
  await press('Apply');
  // One request for each applied choice: ticking Funny sends nothing until Apply is pressed.
  // Earlier choices stay in the later bodies. The route has no assetType here, so no types are
  // sent.
  expect(requests('/search/search').map(({ body }) => body)).toEqual([
    { limit: 10, offset: 0, sortField: 'YEAR', sortOrder: 'DESC' },
    { limit: 10, offset: 0, sortField: 'YEAR', sortOrder: 'DESC', genres: ['Comedy'] },
    { limit: 10, offset: 0, sortField: 'YEAR', sortOrder: 'DESC', genres: ['Comedy'], moods: ['Funny'] },
  ]);

  // Going back unmounts the listing, whose cleanup resets the filters in the store; the header of
  // the page below then shows its default genre again.
  act(() => navigationRef.goBack());
  expect(store.getState().app.filters).toBeUndefined();
  expect(screen.getByRole('button', { name: 'All genres' })).toBeTruthy();
});

/** As after a reload. */
const openByAddress = (name: string, initialParams: object) =>
  renderForViewer(
    () => (
      <Stack.Navigator>
        <Stack.Screen name={name} component={ListingPageView} initialParams={initialParams} />
      </Stack.Navigator>
    ),
    { assetId: 'tidewrack', routes: [] },
  );

// The undefined choice is read as an empty filter object. That still counts as a choice, so the
// search runs and is narrowed by assetType alone.
test.each([
  { choice: 'sortField=NAME&sortOrder=DESC&genres=Drama', found: 'Velvet Static' },
  { choice: undefined, found: 'Captain Button and the Cloud Whale' },
])('a listing opened by its address finds what it had found for $choice', async ({ choice, found }) => {
  const { settle } = await openByAddress('FILTERS', { id: pageIds.films, assetType: 'MOVIE', choice });
  await settle();
  expect(screen.getByRole('button', { name: found })).toBeTruthy();
});

test('a collection opened by its address whose titles can’t be found is asked for again', async () => {
  // This answer has filters but no titles, so the titles must come from a search of their own. The
  // collection call succeeds and the first search fails, which is the case to be retried.
  const body = { title: 'Laughs', filters: { genres: ['Comedy'] } };
  backend.fail('GET /collection/:id', { status: 200, body });
  backend.fail(SEARCH_CALL, { status: 500, times: 1 });
  const { settle } = await openByAddress('LIST', { id: 'laughs' });
  await settle();
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  await settle();
  expect(screen.getByRole('button', { name: 'Return to Sender, Inc.' })).toBeTruthy();
});

test('the pages of a listing follow each other to the last one; a failed one is asked for again', async () => {
  const { settle, press, loadSettings } = await openPage();
  await loadSettings();
  await press('Sort by');
  await press('A-Z', 'radio');
  // Set after the first page has arrived, so the single failure hits the request for offset 10.
  backend.fail(SEARCH_CALL, { status: 500, times: 1 });
  for (const _ of Array(9)) {
    reachEnd();
    await settle();
  }
  // Offset 10 appears twice because a failed page doesn't advance nextPage. Of the nine ends
  // reached, six send a request; the last three find the listing complete and send none.
  expect(offsets()).toEqual([0, 10, 10, 20, 30, 40, 50]);
});

test('a listing that has grown old is loaded anew where the viewer has come to', async () => {
  const { store, settle, press, loadSettings } = await openPage();
  await loadSettings();
  await press('Sort by');
  await press('A-Z', 'radio');
  reachEnd();
  await settle();
  const first = screen.getByRole('button', { name: 'Bip!' });
  act(() => void store.dispatch(dataAged()));
  await settle();
  // Two pages were loaded, so the reload asks for those and the next one at once: (2 + 1) * 10 =
  // 30 titles from offset 0.
  expect(requests('/search/search').at(-1)?.body).toMatchObject({ limit: 30, offset: 0 });
  // The same element instance proves that the grid wasn't remounted, which would have lost the
  // scroll position.
  expect(screen.getByRole('button', { name: 'Bip!' })).toBe(first);
  reachEnd();
  await settle();
  // The reload counts as three pages, so the next request starts at 30 and not at 20.
  expect(offsets()).toEqual([0, 10, 0, 30]);
});

test('a title that every page repeats leads to no requests past the end', async () => {
  const { settle, press, loadSettings } = await openPage();
  await loadSettings();
  // Despite its name, fail also serves to arrange a successful answer. Each page now holds the
  // same single title out of a claimed 25.
  const body = { hits: [{ id: 'bip', type: 'MOVIE', name: 'Bip!' }], total: 25 };
  backend.fail(SEARCH_CALL, { status: 200, body });
  await press('Sort by');
  await press('A-Z', 'radio');
  for (const _ of Array(5)) {
    reachEnd();
    await settle();
  }
  // The end is judged by offset and total, not by the titles gathered: 10 + 10 is below 25, but 20
  // + 10 reaches it, so the remaining ends send nothing.
  expect(offsets()).toEqual([0, 10, 20]);
  expect(screen.getAllByRole('button', { name: 'Bip!' })).toHaveLength(1);
});

test('without a menu the pickers keep the choice but lead nowhere; closing one on a page clears it', async () => {
  // Settings aren't loaded in this test, so the header has no link with a uuid and openListing
  // returns before it navigates.
  const { store, press } = await openPage();
  await press('Sort by');
  await press('A-Z', 'radio');
  expect(navigationRef.getCurrentRoute()?.name).toBe('PAGE');
  expect(store.getState().app.filters).toEqual({ sortField: 'NAME', sortOrder: 'ASC' });
  await press('Sort by');
  await press('Close');
  // Closing leaves an empty object, not undefined; the listing treats the two differently when it
  // decides whether to restore a choice.
  expect(store.getState().app.filters).toEqual({});
});

test('an open picker asks again for a list that failed, but only after a pause', async () => {
  // The timers listed stay real, so advancing the clock moves intervals but not timeouts or
  // promise callbacks.
  jest.useFakeTimers({ doNotFake: ['setTimeout', 'setImmediate', 'queueMicrotask', 'nextTick', 'Date'] });
  try {
    const { settle, press } = await openPage();
    // Two failures cover the first request and the one after the pause; the third request, made by
    // reopening the picker, succeeds.
    backend.fail('GET /genre', { status: 500, times: 2 });
    await press('All genres');
    expect(requests('/genre')).toHaveLength(1);
    expect(screen.getByText('Try again')).toBeTruthy();
    act(() => jest.advanceTimersByTime(10_000));
    await settle();
    expect(requests('/genre')).toHaveLength(2);
    await press('Close');
    // A closed picker must not go on asking, even after several pauses' worth of time.
    act(() => jest.advanceTimersByTime(60_000));
    expect(requests('/genre')).toHaveLength(2);
    await press('All genres');
    expect(screen.getByText('Comedy')).toBeTruthy();
  } finally {
    // Restored even when an expectation fails, or later tests would run on the fake clock.
    jest.useRealTimers();
  }
});
