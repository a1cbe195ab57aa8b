/*
 * Drives PageView against a fake backend and checks which slices it asks for and which rows it
 * ends up with. A test opens the home page, prepares the next answers with backend.fail, scrolls,
 * and waits with settle for what follows. The expected lists hold the skip of each page request in
 * order, repeats included.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useSelector } from 'react-redux';
import { seededLogins } from '@/../dev-server/data/accounts';
import { pageIds } from '@/../dev-server/data/pageIds';
import { backend, renderForViewer } from '@/catalogue/actions/renderForViewer';
import { fetchAppSettings, setAppOnline } from '@/core/settings/actions';
import { selectIsOnline } from '@/core/settings/selectors';
import { dataAged, setCurrentProfile } from '@/core/user/actions';
import { fakeAppState } from '@/platform/appState/fake';
import { PageView } from './PageView';

const PAGE_CALL = 'GET /page/:id/components';

beforeEach(() => backend.reset());
// The header has to fade out before the next test begins.
afterEach(() => act(() => new Promise((resolve) => setTimeout(resolve, 20))));

/** Without a connection another one takes its place. */
const OnlinePage = () => useSelector(selectIsOnline) && <PageView />;

async function open() {
  const { store, settle } = await renderForViewer(() => <OnlinePage />, {
    login: 'family',
    assetId: 'tidewrack',
  });
  // The home page's id is read from the settings state, so the page can't open before it is there.
  act(() => void store.dispatch(fetchAppSettings.request()));
  await settle();
  // A function, so that each call reads the store as it is at that moment.
  const page = () => store.getState().pages.pagesData?.[pageIds.home];
  return { store, settle, page };
}

/** What the page's requests began with. */
const slices = () =>
  backend.received.requests
    .filter(({ path }) => path === `/page/${pageIds.home}/components`)
    .map(({ query }) => Number(query.skip));

/** Of the first row's title, so that the page takes it for its own and not for the row's. */
const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getAllByRole('header')[0], {
    nativeEvent: {
      contentOffset: { x: 0, y },
      contentSize: { width: 360, height: 3000 },
      layoutMeasurement: { width: 360, height: 700 },
    },
  });
/**
 * Nothing is left below: 3000 - 2300 - 700 = 0.
 */
const THE_END = 2300;

test('the page goes on near its end, slice after slice, without a hole after a failure', async () => {
  const { settle, page } = await open();
  expect(slices()).toEqual([0]);
  // This leaves 3000 - 1000 - 700 = 1300 points, more than half of the visible 700, so no slice is
  // due.
  scrollTo(1000);
  expect(slices()).toEqual([0]);

  backend.fail(PAGE_CALL, { status: 500, times: 1 });
  scrollTo(THE_END);
  // The second scroll meets a pending request and must not start another.
  scrollTo(THE_END);
  await settle();
  expect(slices()).toEqual([0, 5]);
  expect(screen.getByText(/page is currently unavailable/)).toBeTruthy();

  // Coming back to the foreground calls retry, which repeats the failed slice with skip 5.
  act(() => fakeAppState.set('background'));
  act(() => fakeAppState.set('active'));
  await settle();
  expect(screen.queryByText(/page is currently unavailable/)).toBeNull();
  for (const _ of Array(5)) {
    scrollTo(THE_END);
    await settle();
  }
  // The second 5 is the retry. After 15 the loop still scrolls, but the next skip would be 20,
  // which is not below the count.
  expect(slices()).toEqual([0, 5, 5, 10, 15]);
  const rows = page()?.components.data.map(({ uuid }) => uuid);
  // The rows are numbered from 1, so a hole, a duplicate or a wrong order would show.
  expect(rows).toEqual(
    Array.from({ length: page()?.components.count ?? 0 }, (_, i) => `${pageIds.home}-${i + 1}`),
  );
});

test('loaded anew, a page keeps all its rows, and fills the hole of a slice that had failed', async () => {
  const { store, settle, page } = await open();
  scrollTo(THE_END);
  await settle();
  backend.fail(PAGE_CALL, { status: 500, times: 1 });
  scrollTo(THE_END);
  await settle();
  // The delayed answer keeps the page outdated while the next scroll arrives, so that scroll is
  // only remembered.
  backend.fail(PAGE_CALL, { delay: 20, times: 1 });
  act(() => void store.dispatch(dataAged()));
  // At the end already, nothing scrolls any more.
  scrollTo(THE_END);
  // The failed slice was number 2, so the renewal asks for (2 + 1) * 5 = 15 rows at once, which
  // covers the hole. The remembered scroll then brings the slice after them.
  await settle();
  const rows = page()?.components.data.map(({ uuid }) => uuid);
  expect(rows).toEqual(
    Array.from({ length: page()?.components.count ?? 0 }, (_, i) => `${pageIds.home}-${i + 1}`),
  );
});

test('after a gap in the connection a page shows the rows that it had, and goes on after them', async () => {
  const { store, settle, page } = await open();
  scrollTo(THE_END);
  await settle();
  act(() => void store.dispatch(setAppOnline(false)));
  // Opened again, the page asks for its first slice, and this is the request that fails; the ten
  // held rows keep the error from being shown.
  backend.fail(PAGE_CALL, { status: 503, times: 1 });
  act(() => void store.dispatch(setAppOnline(true)));
  await settle();
  expect(screen.queryByText(/page is currently unavailable/)).toBeNull();
  scrollTo(THE_END);
  await settle();
  // The new PageView starts at page number 0, but ten held rows make the next slice max(1, 10 / 5)
  // = 2, hence skip 10.
  expect(slices()).toEqual([0, 5, 0, 10]);
  expect(page()?.components.data).toHaveLength(15);
});

test('another profile gets the first rows of its own page, however far the page was scrolled', async () => {
  const { store, settle, page } = await open();
  for (const _ of Array(2)) {
    scrollTo(THE_END);
    await settle();
  }
  const marek = backend.state.accounts[seededLogins.family.uid]?.profiles[1];
  act(() => void store.dispatch(setCurrentProfile.request(marek)));
  await settle();
  expect(slices()).toEqual([0, 5, 10, 0]);
  expect(page()?.components.data).toHaveLength(5);
  scrollTo(THE_END);
  await settle();
  // Asking for the first slice has set the page number back to 0, so 5 follows and not 15.
  expect(slices()).toEqual([0, 5, 10, 0, 5]);
});

test('a slice without anything to show is followed by the next', async () => {
  const { settle } = await open();
  // No component exists for this type, so five rows arrive and none is drawn.
  const data = Array.from({ length: 5 }, (_, index) => ({ uuid: `b${index}`, type: 'BILLBOARD', body: {} }));
  const body = { uuid: pageIds.home, title: 'Home', settings: {}, components: { data, count: 17 } };
  backend.fail(PAGE_CALL, { status: 200, body, times: 1 });
  scrollTo(THE_END);
  await settle();
  expect(slices()).toEqual([0, 5, 10]);
});

// The saga files the answer under the requested id. Under 'home' the page would not be found, and
// usePage would keep asking for it.
test('a page that the backend calls by another name is asked for once', async () => {
  const body = { uuid: 'home', title: 'Home', settings: {}, components: { data: [], count: 0 } };
  backend.fail(PAGE_CALL, { status: 200, body });
  await open();
  expect(slices()).toEqual([0]);
});
