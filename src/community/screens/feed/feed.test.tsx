/*
 * Runs the community's feed against a fake backend and checks it from the viewer's side: paging,
 * renewal after an absence, topic filters, reports, deletions and video playback. Each test
 * renders the community, makes the backend fail or change, and then compares the screen, the store
 * and the requests received. Time is faked, so nothing that waits goes on until pass() moves the
 * clock. Scrolling and visibility are sent as events by hand, because no layout is measured.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { fakeAppState } from '@/platform/appState/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { backend, pass, renderCommunity } from '../../renderCommunity';

const FEED = 'GET /community/feed/universal';
/**
 * The page numbers asked for so far, in order and as strings, since they come from the query. A
 * repeated page shows up twice.
 */
const pages = () =>
  backend.received.requests.flatMap(({ path, query }) => (path.endsWith('/universal') ? query.page : []));
/**
 * Throws if no button has that name, but does nothing if there are fewer than the index needs.
 */
const press = (name: string | RegExp, index = 0) => {
  const button = screen.getAllByRole('button', { name })[index];
  if (button) fireEvent.press(button, { nativeEvent: { pageX: 300, pageY: 200 } });
};
/**
 * Opens the menu of the post at that place in the list, counted from 0, and waits for what the
 * item opens.
 */
const choose = async (post: number, item: string) => {
  press(/^More options/, post);
  fireEvent.press(screen.getByRole('menuitem', { name: item }));
  await pass(100);
};

// Requests are emptied here so that pages() counts from nothing in each test.
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  backend.reset();
  backend.received.requests.length = 0;
});
afterEach(() => jest.useRealTimers());

const scrolled = {
  contentOffset: { x: 0, y: 100 },
  contentSize: { width: 360, height: 9000 },
  layoutMeasurement: { width: 360, height: 600 },
};

/** In the list's own words, since a test has no heights. */
const atList = (event: string, details?: object) =>
  fireEvent(screen.getByText(/^Welcome to the front row/), event, details);

test('pages follow each other: none is skipped, whatever fails or goes meanwhile', async () => {
  const { feed, connect } = await renderCommunity();
  const shown = () => feed.getState().feed.feed.length;
  const reachEnd = async () => {
    atList('endReached');
    await pass(300);
  };
  expect(shown()).toBe(20);

  // Two failures are set up: the first meets the fetch at the list's end, the second the press on
  // "Try again". In between, reaching the end once more sends nothing.
  backend.fail(FEED, { status: 400, times: 2 });
  await reachEnd();
  await reachEnd();
  expect([pages(), shown()]).toEqual([['1', '2'], 20]);
  press('Try again');
  await pass(300);
  expect([pages(), shown()]).toEqual([['1', '2', '2'], 20]);
  // Two seconds later a scroll alone asks for page 2 again, and 20 more posts make 40.
  await pass(2000);
  atList('scroll', { nativeEvent: scrolled });
  await pass(300);
  expect([pages(), shown()]).toEqual([['1', '2', '2', '2'], 40]);

  // The viewer deletes someone else's post here, so a reason has to be chosen first.
  await choose(1, 'Delete post');
  press(/^Reason/);
  await pass(100);
  fireEvent.press(screen.getByText('Spoilers without a warning'));
  press('DELETE');
  // Offline, the list's end neither sends a request nor opens a dialog: the count stays at 4.
  await connect(false);
  await reachEnd();
  expect([pages().length, fakeDialog.current()]).toEqual([4, undefined]);
  await connect(true);
  await pass(300);
  await reachEnd();
  await reachEnd();
  expect(shown()).toBe(backend.state.community.posts.length);
  await reachEnd();
  // Deleting one of 40 leaves 39, and the post that was first on page 3 has moved to the end of
  // page 2. Page 2 is therefore asked for once more before page 3; going straight on would skip
  // that post.
  expect(pages()).toEqual(['1', '2', '2', '2', '2', '3', '4']);
});

test('a feed that doesn’t come is asked for again, and never reads "No Post"', async () => {
  backend.fail(FEED, { status: 400, times: 1 });
  await renderCommunity();
  expect(screen.queryByText('No Post')).toBeNull();
  press('Try again');
  await pass(100);
  expect(screen.getByText(/^Welcome to the front row/)).toBeTruthy();
});

test.each([
  [
    'another tab',
    (showTab: (isFocused: boolean) => Promise<void>) => [() => showTab(false), () => showTab(true)],
  ],
  [
    'another app',
    () => [() => act(() => fakeAppState.set('background')), () => act(() => fakeAppState.set('active'))],
  ],
])('who comes back from %s after more than an hour finds what is new', async (_, waysOf) => {
  const { feed, connect, showTab } = await renderCommunity();
  const [leave, comeBack] = waysOf(showTab);
  // Only the clock is moved while away; timers don't run for those minutes.
  const away = async (minutes: number) => {
    await leave?.();
    jest.setSystemTime(Date.now() + minutes * 60_000);
    await comeBack?.();
    await pass(100);
  };
  const { community } = backend.state;
  // Puts a copy of the first post, with the id 'new', in front of it; the others stay as they are.
  community.posts = community.posts.flatMap((post, index) => (index ? post : [{ ...post, id: 'new' }, post]));
  const hasNew = () => feed.getState().feed.feed.some(({ id }) => id === 'new');
  // After 50 minutes nothing is fetched. A further 20 make 70 since the feed was loaded, so the
  // short return in between hasn't started the hour again.
  await away(50);
  expect([hasNew(), pages()]).toEqual([false, ['1']]);
  // The due fetch is refused, and the new post must still arrive once the connection has gone and
  // come back.
  backend.fail(FEED, { status: 403, times: 1 });
  await away(20);
  expect([hasNew(), pages()]).toEqual([false, ['1', '1']]);
  await connect(false);
  await connect(true);
  await pass(100);
  expect(hasNew()).toBe(true);
});

test('another filter is another list; one that fails gives way to the former', async () => {
  const { feed } = await renderCommunity();
  const filter = (topics: string[]) =>
    act(async () => feed.dispatch({ type: 'SELECTED_TOPICS_FOR_UNIVERSAL_FEED_SCREEN', body: { topics } }));
  const topics = () => [...new Set(feed.getState().feed.feed.flatMap((post) => post.topics))];
  // Taken from topics that the loaded posts really have, so that each filter has something to
  // find.
  const [first, second] = backend.state.community.topics.filter(({ id }) => topics().includes(id));
  const everything = topics().length;

  await filter([first?.id ?? '']);
  await pass(100);
  expect(feed.getState().feed.feed.every((post) => post.topics.includes(first?.id ?? ''))).toBe(true);

  // When the second filter fails, the selection returns to the first topic, so the filter shown
  // and the posts listed still belong together.
  backend.fail(FEED, { status: 400, times: 1 });
  await filter([second?.id ?? '']);
  await pass(100);
  expect(screen.getByText('Something Went Wrong')).toBeTruthy();
  expect(feed.getState().feed.selectedTopicsForUniversalFeedScreen).toEqual([first?.id]);

  press(`Without ${first?.name}`);
  await pass(100);
  expect(topics().length).toBe(everything);
});

test('a post is reported and deleted with the reasons of that card only', async () => {
  await renderCommunity();
  // The list of reasons fails once, and the card must offer to load it again.
  backend.fail('GET /community/community/report/tag', { status: 400, times: 1 });
  await choose(1, 'Report post');
  press('Try again');
  await pass(100);
  press('REPORT POST');
  fireEvent.press(screen.getByText('Others'));
  press('REPORT POST');
  expect(screen.getByText('Please enter a reason')).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText(/reason for reporting/), 'Tells the end');
  // The text was typed for "Others". After the change to "Spam" it must not go out with the
  // report, so the stored reason is empty.
  fireEvent.press(screen.getByText('Spam'));
  press('REPORT POST');
  await pass(100);
  expect(backend.state.community.reports).toMatchObject([{ tagId: 7, reason: '' }]);
  expect(screen.getByText('Post Reported!')).toBeTruthy();
});

test('a deletion that is refused comes back; what is gone already counts as deleted', async () => {
  const { feed } = await renderCommunity('profile-marek');
  const { posts } = backend.state.community;
  const ids = () => feed.getState().feed.feed.map(({ id }) => id);
  const before = ids();
  // The viewer is the author of this post, so the deletion below needs no reason.
  const own = feed.getState().feed.feed.findIndex(({ uuid }) => uuid === 'profile-marek');
  const remove = async () => {
    await choose(own, 'Delete post');
    press('DELETE');
  };

  // The answer is held back for 50 ms, which leaves time to see the post gone at once. After 100
  // ms the refusal is in, and the post is back in its old place with a message.
  backend.fail('DELETE /community/feed/post/*', { status: 400, times: 1, delay: 50 });
  await remove();
  expect(ids()).toEqual(before.filter((_, index) => index !== own));
  await pass(100);
  expect([ids(), screen.queryByText('Something Went Wrong') !== null]).toEqual([before, true]);

  // Now the post is gone from the backend before the deletion is sent. The viewer wanted just
  // that, so it is reported as a success.
  backend.state.community.posts = posts.filter(({ id }) => id !== before[own]);
  await remove();
  await pass(100);
  expect(screen.getByText('Post Deleted!')).toBeTruthy();
  expect(ids()).not.toContain(before[own]);
});

test('one video plays: of the post in view, while the feed is seen', async () => {
  const { feed, showTab } = await renderCommunity();
  const [first, second] = feed.getState().feed.feed;
  // Stands in for FlatList's own report of visible rows, with one post that is both visible and
  // changed.
  const see = (item: unknown) =>
    atList('viewableItemsChanged', { viewableItems: [{ item }], changed: [{ item }] });
  const playing = () => feed.getState().feed.autoPlayVideoPostId;
  act(() => see(first));
  expect(playing()).toBe(first?.id);

  // While another tab is shown, the second post comes into view but the chosen video stays the
  // first. It changes only when the feed is seen again.
  await showTab(false);
  act(() => see(second));
  expect(playing()).toBe(first?.id);
  await showTab(true);
  expect(playing()).toBe(second?.id);

  // Opening the screen for a new post pauses the feed; going back must undo both flags and give
  // the same video its place again.
  press('NEW POST');
  await pass(10);
  expect(feed.getState().feed).toMatchObject({ flowToCreatePostScreen: true, pauseStatus: true });
  await pass(500);
  press('Go back');
  await pass(500);
  expect(feed.getState().feed).toMatchObject({ flowToCreatePostScreen: false, pauseStatus: false });
  expect(playing()).toBe(second?.id);
});
