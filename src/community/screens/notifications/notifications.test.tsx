/*
 * Checks the notification list against the simulated `backend` under fake timers: paging, marking
 * as read, the bell's count, a failed first load, and the targets and text runs of single
 * activities. Some tests open the screen alone through `open`, with a mocked `navigation`; others
 * render the whole community, so that moving between screens is covered too. Answers take time, so
 * a test moves the clock with `pass` before it looks at a result.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderUi } from '@/ui/renderUi';
import { activity as sample } from '../../client/samples';
import { backend, renderCommunity } from '../../renderCommunity';
import type { CXActivityViewData } from '../../store/records';
import { CXOverlayProvider } from '../host/CXOverlayProvider';
import type { FeedScreenProps } from '../routes';
import { activityRuns } from './activityRuns';
import { CXNotificationScreen } from './CXNotificationScreen';
import { findTarget } from './findTarget';

const FEED = 'GET /community/feed/user/activity';
const navigation = { navigate: jest.fn(), goBack: jest.fn() };
/**
 * Compares the end of the path, so '/activity' counts requests for pages but not those that end in
 * '/mark_read'.
 */
const asked = (path: string) => backend.received.requests.filter((request) => request.path.endsWith(path));

/**
 * Near the top of a long list: 100 + 600 of 9000, so this scroll is not itself an arrival at the
 * end.
 */
const scrolled = {
  contentOffset: { x: 0, y: 100 },
  contentSize: { width: 360, height: 9000 },
  layoutMeasurement: { width: 360, height: 600 },
};

/**
 * Goes second by second, each in its own `act`, so that React can render in between and timers
 * started by one step run in a later one.
 */
async function pass(seconds: number) {
  for (let second = 0; second < seconds; second++) await act(() => jest.advanceTimersByTimeAsync(1000));
}

async function open(userUniqueId = 'profile-anna') {
  const props = { navigation, route: { key: 'n', name: 'NotificationFeed' } } as unknown;
  renderUi(
    <CXOverlayProvider apiKey="development" userName="Anna" userUniqueId={userUniqueId}>
      <CXNotificationScreen {...(props as FeedScreenProps<'NotificationFeed'>)} />
    </CXOverlayProvider>,
  );
  await pass(2);
}

beforeEach(() => {
  jest.useFakeTimers();
  // `navigation` is shared by the whole file; without this its calls would add up from test to
  // test.
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  backend.reset();
});
afterEach(() => jest.useRealTimers());

test('pages come one after the other, and a press marks an activity read once', async () => {
  await open();
  const list = screen.getByTestId('Notifications__List');
  const reachEnd = async () => {
    fireEvent(list, 'endReached');
    fireEvent(list, 'endReached');
    await pass(2);
  };
  // Page 1 has come by now, so the failure hits page 2. The second `reachEnd` sends nothing, as a
  // failed page waits for a scroll: 2 requests in all, though the end was reported four times.
  backend.fail(FEED, { status: 403, times: 1 });
  await reachEnd();
  await reachEnd();
  expect(asked('/activity')).toHaveLength(2);
  fireEvent(list, 'scroll', { nativeEvent: scrolled });
  await pass(2);
  // The failed page is asked for again, then page 3; these ends lead to nothing beyond it.
  for (let ends = 0; ends < 3; ends++) await reachEnd();
  expect(asked('/activity').map(({ query }) => query.page)).toEqual(['1', '2', '2', '3']);

  const [first] = screen.getAllByTestId('Notifications__Item');
  if (!first) throw new Error('No activities');
  // `getAllByLabelText` throws when it finds nothing, so another activity has to stay unread after
  // the press.
  const countUnread = () => screen.getAllByLabelText('Unread').length;
  const before = countUnread();
  fireEvent.press(first);
  fireEvent.press(first);
  await pass(1);
  // Both presses navigate, but only the first is sent as a mark.
  expect(navigation.navigate).toHaveBeenCalledTimes(2);
  expect(asked('/mark_read')).toHaveLength(1);
  expect(countUnread()).toBe(before - 1);
});

test('the bell counts what is unread whenever the feed comes to the front', async () => {
  const { showTab } = await renderCommunity();
  const bell = () => screen.getByRole('button', { name: /^Notifications/ }).props.accessibilityLabel;
  expect(bell()).toMatch(/unread$/);
  fireEvent.press(screen.getByRole('button', { name: /^Notifications/ }));
  await pass(1);
  // Changed in the backend alone: the bell can learn of it only by asking again when the feed
  // returns to the front.
  for (const activity of backend.state.community.activities) activity.isRead = true;
  fireEvent.press(screen.getByRole('button', { name: 'Go back' }));
  await pass(1);
  expect(bell()).toBe('Notifications');

  await showTab(false);
  const news = backend.state.community.activities.find(({ uuid }) => uuid === 'profile-anna');
  if (news) news.isRead = false;
  await showTab(true);
  await pass(1);
  expect(bell()).toBe('Notifications, 1 unread');
});

test('a failure isn’t an empty list, and can be tried again', async () => {
  // Only one request fails, so the press on 'Try again' gets a real page.
  backend.fail(FEED, { status: 403, times: 1 });
  await open();
  expect(screen.queryByText(/You don't have any/)).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  await pass(1);
  expect(screen.getByTestId('Notifications__List')).toBeTruthy();
});

test('what leads to the feed returns to it: a second one would send posts twice', async () => {
  await renderCommunity();
  fireEvent.press(screen.getByRole('button', { name: /^Notifications/ }));
  await pass(1);
  fireEvent.press(screen.getByText(/Write it now/));
  await pass(1);
  expect(screen.getByText('Create Post')).toBeTruthy();
  // One request for the whole test shows that the feed below was returned to and no second one was
  // opened.
  expect(asked('/feed/universal')).toHaveLength(1);
});

test.each([
  ['route://post_detail?post_id=7', 'PostDetail', 'entity'],
  ['route://post_detail?post_id=7&comment_id=8', 'PostDetail', 'post'],
  ['route://post_detail?post_id=7-8', undefined, undefined],
  ['route://feed?type=universal', 'UniversalFeed', undefined],
  ['route://create_post?x=1', undefined, undefined],
])('%s leads to %s', (cta, name, id) => {
  // The two ids differ, so the expected one tells which was taken: the entity's own for a post,
  // `postId` for a comment.
  const activity = { ...sample, cta, activityEntityData: { id: 'entity', postId: 'post' } };
  const target = findTarget(activity as unknown as CXActivityViewData);
  expect(target?.screen).toBe(name);
  if (id) expect(target?.params).toEqual([id, 'FROM_NOTIFICATION']);
});

test('only markup is cut from an activity’s text', () => {
  // The text begins with markup, so splitting it yields an empty run in front; the filter drops
  // that.
  expect(activityRuns('<<Marek|route://x>> likes "a|b"').filter(({ text }) => text)).toEqual([
    { text: 'Marek', isBold: true },
    { text: ' likes "a|b"', isBold: false },
  ]);
});
