/*
 * Runs the post screens against an in-memory backend on fake time, from loading and paging to
 * writing, editing, mentions, likes and deleted posts. Most tests open a post through
 * openQuestion, tell the backend how to answer the next call, act through button and field labels,
 * and compare the page or the store with the backend's own state. Time moves on just when pass is
 * awaited, so the waits decide whether an answer comes before or after the next step. Failures are
 * therefore set up before the press that they are meant for.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { renderUi } from '@/ui/renderUi';
import { CXFeedAnalytics } from '../../client/analytics';
import { backend, pass, renderCommunity } from '../../renderCommunity';
import { CXOverlayProvider } from '../host/CXOverlayProvider';
import type { FeedScreenProps } from '../routes';
import { CXQnAPostDetailScreen } from './CXQnAPostDetailScreen';
import { CXSocialFeedPostDetailScreen } from './CXSocialFeedPostDetailScreen';

const POST = 'GET /community/feed/post/:post';
const COMMENTS = '/community/feed/post/:post/comment';

/**
 * Several buttons may share a label; the default of -1 takes the last match and 0 the first. No
 * match at all throws in getAllByRole.
 */
const button = (name: string | RegExp, index = -1) => screen.getAllByRole('button', { name }).at(index)!;
/**
 * Lets 100 ms go by after the press, which count when a test weighs its steps against a delay.
 */
const press = async (name: string | RegExp, index?: number) => {
  fireEvent.press(button(name, index), { nativeEvent: { pageX: 300, pageY: 200 } });
  await pass(100);
};
const field = () => screen.getByLabelText(/^Write a comment/i);
const type = (text: string) => fireEvent.changeText(field(), text);
const toast = () => screen.queryByText('Something Went Wrong') !== null;

/** Opens the post with 25 comments, one of them with 25 replies. */
async function openQuestion(userUniqueId?: string) {
  const { community } = backend.state;
  // Leaves just the posts with 25 comments, before anything is rendered, so that posts[0] of the
  // backend is the open one in the tests that follow.
  community.posts = community.posts.filter(({ comments }) => comments.length === 25);
  const shell = await renderCommunity(userUniqueId);
  await press('25 Comments');
  await pass(500);
  // Read from the store at the time of the call, so what is compared after a wait is the present
  // state and not that of opening.
  const post = () => shell.feed.getState().postDetail.postDetail;
  return { ...shell, post, comments: () => post()?.replies ?? [] };
}

let events: string[];
let stop: () => void;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  backend.reset();
  // Emptied in place, so that looking for the last request finds none from an earlier test.
  backend.received.requests.length = 0;
  events = [];
  stop = CXFeedAnalytics.subscribe((event) => events.push(event));
});
afterEach(() => {
  // The listener pushes into whichever array events holds at the time; left subscribed, it would
  // count the next test's events a second time.
  stop();
  jest.useRealTimers();
});

test('comments and replies come page by page, none twice and none lost', async () => {
  const { comments } = await openQuestion();
  expect(comments()).toHaveLength(10);
  // fireEvent climbs from this text to the nearest parent that handles the event, so any text
  // inside the list will do.
  const list = screen.getByText('Olive Tran');
  // Pages hold 10, so 25 comments come as 10, 20 and 25; the second 25 shows that reaching the end
  // once more adds nothing.
  for (const count of [20, 25, 25]) {
    fireEvent(list, 'endReached');
    await pass(400);
    expect(comments()).toHaveLength(count);
  }

  await press('25 Replies');
  expect(screen.getByText('10 of 25')).toBeTruthy();
  await press('View more Comments');
  expect(screen.getByText('20 of 25')).toBeTruthy();
  // Somebody deletes one meanwhile.
  backend.state.community.posts[0]?.comments[1]?.replies.pop();
  // The last page now brings 4 replies and not 5: 20 + 4 = 24, and the button's label follows.
  await press('View more Comments');
  expect(comments()[1]?.replies).toHaveLength(24);
  // The first press closes the replies and clears them from the store, the second loads them again
  // from the first page, hence 10 of 24.
  await press('24 Replies');
  await press('24 Replies');
  expect(screen.getByText('10 of 24')).toBeTruthy();
});

/** Gives the post's first comment to the viewer. */
function ownFirstComment() {
  // Changes the backend's record, so it has to run before the post is loaded. It looks for the 25
  // comments itself, as openQuestion hasn't yet removed the other posts.
  const [comment] =
    backend.state.community.posts.find(({ comments }) => comments.length === 25)?.comments ?? [];
  Object.assign(comment ?? {}, { uuid: 'profile-anna', text: 'Mine' });
}

async function edit() {
  // The second button of that name belongs to the first comment, which has to be the viewer's for
  // Edit to be offered.
  await press(/^More options/, 1);
  fireEvent.press(screen.getByRole('menuitem', { name: 'Edit' }));
  await pass(200);
}

/**
 * For each way of writing, call is the request to tamper with and begin brings the field into that
 * mode. A plain comment needs no step, being what the field does by default.
 */
const ways = {
  comment: { call: `POST ${COMMENTS}`, begin: async () => {} },
  reply: { call: `POST ${COMMENTS}/:comment/comment`, begin: () => press('Reply', 0) },
  edit: { call: `PUT ${COMMENTS}/:comment`, begin: edit },
};

describe.each(['comment', 'reply', 'edit'] as const)('%s:', (kind) => {
  const { call, begin } = ways[kind];
  let shell: Awaited<ReturnType<typeof openQuestion>>;
  const texts = () =>
    shell.comments().flatMap((comment) => [comment, ...comment.replies].map(({ text }) => text));
  const send = async (text: string) => {
    await begin();
    type(text);
    await press('Send');
  };

  beforeEach(async () => {
    ownFirstComment();
    shell = await openQuestion();
    // Cleared after opening, so that only what the sending reports is counted.
    events.length = 0;
  });

  test('shows at once, and once only when just the answer is lost', async () => {
    backend.fail(call, { lostAnswer: true, times: 1 });
    await send('Hello');
    expect(texts().filter((text) => text === 'Hello')).toHaveLength(1);
    // Time enough to look among the newest comments for the one with the same tempId, which is how
    // a lost answer is told from a lost comment.
    await pass(10_000);
    expect([texts().filter((text) => text === 'Hello'), toast(), field().props.value]).toEqual([
      ['Hello'],
      false,
      '',
    ]);
    // An edit reports nothing as posted, a comment or a reply exactly one event.
    expect(events.filter((event) => event.endsWith('posted'))).toHaveLength(kind === 'edit' ? 0 : 1);
  });

  test('comes back into the field when it is refused, with what it was for', async () => {
    const before = texts();
    backend.fail(call, { status: 403, times: 1 });
    await send('Hello');
    expect([texts(), toast(), field().props.value]).toEqual([before, true, 'Hello']);
    expect(events.filter((event) => event.endsWith('posted'))).toEqual([]);
    // Sent again without begin: the field must still know which comment it replies to or edits.
    // That is why an edit leaves the number of texts as it was and the others add one.
    await press('Send');
    expect(backend.received.requests.at(-1)).toMatchObject({ body: { text: 'Hello' } });
    expect(texts()).toHaveLength(kind === 'edit' ? before.length : before.length + 1);
  });

  test('that is refused after the post was left waits there', async () => {
    backend.fail(call, { status: 403, times: 1, delay: 1000 });
    // The refusal is due after 1000 ms and the press on Send takes 100 of them, so the post is
    // left before it comes.
    await send('Hello');
    await press('Go back');
    await pass(2000);
    await press('25 Comments');
    await pass(500);
    expect(field().props.value).toBe('Hello');
    await press('Send');
    expect([texts().includes('Hello'), field().props.value]).toEqual([true, '']);
  });
});

test.each(['comment', 'reply'] as const)(
  'a %s on its way is there when its post is opened again',
  async (kind) => {
    const { comments } = await openQuestion();
    const { call, begin } = ways[kind];
    const found = () =>
      comments()
        .flatMap((comment) => [comment, ...comment.replies])
        .filter(({ text }) => text === 'Hello');
    backend.fail(call, { delay: 3000, times: 1 });
    await begin();
    type('Hello');
    await press('Send');
    await press('Go back');
    await pass(500);
    await press('25 Comments');
    await pass(500);
    // About 1300 of the 3000 ms have passed since Send: 100 for each of three presses and twice
    // 500. Until the service answers, the comment has an empty id; afterwards any other will do.
    expect(found()).toMatchObject([{ id: '' }]);
    await pass(3000);
    expect(found()).toMatchObject([{ id: expect.stringMatching(/./) }]);
    expect(screen.getAllByText(kind === 'comment' ? '26 Comments' : '1 Reply').length).toBeGreaterThan(0);
  },
);

test.each(['comment', 'reply'] as const)(
  'a %s that was late comes once when it is sent again; the same words said twice are two',
  async (kind) => {
    const { comments } = await openQuestion();
    const { call, begin } = ways[kind];
    const count = (list: { text: string; replies: { text: string }[] }[] = []) =>
      list.flatMap((comment) => [comment, ...comment.replies]).filter(({ text }) => text === 'Hello').length;
    // The page's count first, then the backend's, so that a comment doubled or missing on either
    // side shows.
    const counts = () => [count(comments()), count(backend.state.community.posts[0]?.comments)];
    // The answer takes longer than the client waits: at 31 s the text is back in the field with a
    // toast, and the backend has nothing yet.
    backend.fail(call, { delay: 35_000, times: 1 });
    await begin();
    type('Hello');
    await press('Send');
    await pass(31_000);
    expect([toast(), field().props.value, counts()]).toEqual([true, 'Hello', [0, 0]]);
    // Past 35 s the backend has taken the first one after all, so sending again must end with one
    // comment on both sides, not two.
    await pass(5000);
    await press('Send');
    expect(counts()).toEqual([1, 1]);

    await begin();
    type('Hello');
    await press('Send');
    // The first was settled before, so the same words typed afresh are a comment of their own.
    expect(counts()).toEqual([2, 2]);
  },
);

test.each(['reply', 'edit'] as const)('%s: what it was for may be deleted meanwhile', async (kind) => {
  ownFirstComment();
  const { comments } = await openQuestion();
  await ways[kind].begin();
  const { community } = backend.state;
  const [post] = community.posts;
  // Goes from the backend alone, while the page still shows the comment and the field is already
  // set to reply to it or edit it.
  if (post) post.comments = post.comments.slice(1);
  type('Hello');
  await press('Send');
  await pass(500);
  expect([comments().some(({ text }) => text === 'Mine'), field().props.value]).toEqual([false, 'Hello']);
  // With its target gone, the text now goes out as a plain comment, and stands first in the list.
  await press('Send');
  expect([comments()[0]?.text, field().props.value]).toEqual(['Hello', '']);

  type('Nobody is there');
  community.posts = [];
  await press('Send');
  await pass(500);
  expect(screen.getByText('Deleted post')).toBeTruthy();
});

test('what comes back doesn’t cover what has been typed since', async () => {
  await openQuestion();
  backend.fail(ways.comment.call, { status: 403, times: 1, delay: 500 });
  type('Hello');
  await press('Send');
  // Typed while the answer is still out, 100 of its 500 ms having passed. The refused text gives
  // way to it and only the toast tells of the failure.
  type('Something else');
  await pass(1000);
  expect([toast(), field().props.value]).toEqual([true, 'Something else']);
});

// A refused edit falls back to the last text that was accepted: 'One' if only the second fails,
// 'Mine' if both do. Only the newer text, 'Two', returns to the field.
test.each([
  ['the first', [403, undefined], ['Two', '']],
  ['the second', [undefined, 403], ['One', 'Two']],
  ['each', [403, 403], ['Mine', 'Two']],
])('of two quick edits the newer one counts, also when %s is refused', async (_, statuses, expected) => {
  ownFirstComment();
  const { comments } = await openQuestion();
  // Queues one delayed answer for each edit. The second is sent some 400 ms after the first, so
  // both are under way together; an undefined status delays without refusing.
  for (const status of statuses) backend.fail(ways.edit.call, { status, delay: 1000, times: 1 });
  for (const text of ['One', 'Two']) {
    await edit();
    type(text);
    await press('Send');
  }
  await pass(3000);
  expect([comments()[0]?.text, field().props.value]).toEqual(expected);
});

test('an edit ends with a reply and with its last letter, not with the keyboard', async () => {
  ownFirstComment();
  await openQuestion();
  // Reads are left out, as they may follow the request that changed something.
  const sent = () => backend.received.requests.findLast(({ method }) => method !== 'GET');

  await edit();
  expect(field().props.value).toBe('Mine');
  // Losing the focus doesn't end the edit, so the next text still goes out as a PUT.
  fireEvent(field(), 'blur');
  type('Mine!');
  await press('Send');
  expect(sent()).toMatchObject({ method: 'PUT', body: { text: 'Mine!' } });

  await edit();
  // Beginning a reply drops the edit together with its text.
  await press('Reply', 1);
  expect([field().props.value, screen.getByText(/^Replying to/)]).toEqual(['', expect.anything()]);
  type('An answer');
  await press('Send');
  expect(sent()?.path).toMatch(/comment\/\w+\/comment$/);

  await edit();
  // Emptying the field ends the edit too; what is typed next goes out as a new comment.
  type('');
  type('A new one');
  await press('Send');
  expect(sent()?.path).toMatch(/comment$/);
});

test('members are offered for the word being typed only, and a mention is sent in its own form', async () => {
  await openQuestion();
  const asked = () =>
    backend.received.requests
      .filter(({ path }) => path.endsWith('/tag'))
      .map(({ query }) => query.search_name);
  const offered = () => screen.queryAllByRole('button', { name: /^Marek|^Maja/ }).length;

  type('Hi @m');
  await pass(300);
  type('Hi @ma');
  // 'm' was replaced after 300 ms, before it was searched for, so only 'ma' reaches the backend.
  await pass(600);
  expect([asked(), offered()]).toEqual([['ma'], 2]);

  // The comma and the space end the word, and the offer goes with it.
  type('Hi @ma, ');
  expect(offered()).toBe(0);
  backend.fail('GET /community/community/tag', { delay: 1000, times: 1 });
  type('Hi @mar');
  await pass(600);
  // The search for 'mar' is out by now and answers after the mention has been removed; its late
  // result must not bring the offer back.
  type('Hi');
  await pass(1500);
  expect(offered()).toBe(0);

  type('Hi @mar');
  await pass(600);
  await press(/^Marek/);
  expect([field().props.value, offered()]).toEqual(['Hi @Marek', 0]);
  await press('Send');
  // The field shows just the name, while the request carries the name and the member's route
  // together.
  expect(backend.received.requests.at(-1)?.body).toMatchObject({
    text: 'Hi <<Marek|route://user_profile/profile-marek>>',
  });
});

test('a post that fails to load can be asked for again; one that is gone reads "Deleted post", and leaves the feed', async () => {
  backend.fail(POST, { status: 400, times: 1 });
  const { connect, post } = await openQuestion();
  // A 400 leaves open whether the post exists, so it isn't shown as deleted. The connection coming
  // back then loads it.
  expect(screen.queryByText('Deleted post')).toBeNull();
  await connect(false);
  await connect(true);
  await pass(100);
  expect(post()?.commentsCount).toBe(25);

  await press('Go back');
  await pass(500);
  // Leaving takes the post out of the store, so the next opening has to ask for it again and meets
  // the 404.
  expect(post()).toBeUndefined();
  backend.fail(POST, { status: 404, times: 1 });
  await press('25 Comments');
  await pass(500);
  expect(screen.getByText('Deleted post')).toBeTruthy();
  await press('Go back');
  expect(screen.queryByText('25 Comments')).toBeNull();
});

test('a press on a message about another post leaves alone what is being written', async () => {
  const { community } = backend.state;
  const [other] = community.posts.filter(({ comments }) => comments.length === 1);
  const { showTab } = await renderCommunity();
  await press('3 Comments', 0);
  await pass(500);
  type('Half a thought');
  // Opens a second post screen on top of the first. Its field starts empty, and the half-written
  // text is found again on going back.
  await showTab(true, { screen: 'PostDetail', params: [other?.id] });
  await pass(500);
  expect(screen.getByText(other?.comments[0]?.text ?? '')).toBeTruthy();
  expect(field().props.value).toBe('');
  await press('Go back');
  await pass(500);
  expect(field().props.value).toBe('Half a thought');
});

test('members without the right to comment only read', async () => {
  const rights = [{ state: 10, is_selected: false }];
  const member = { state: 4, name: 'Marek', uuid: 'profile-marek', user_unique_id: 'profile-marek' };
  const body = { data: { member, member_rights: rights } };
  // With a status of 200 this is a prepared answer rather than a failure. It is set before the
  // rendering, since the rights are asked for at the start.
  backend.fail('GET /community/community/member/state', { status: 200, body });
  await openQuestion('profile-marek');
  expect(screen.getByText("You don't have permission to Comment")).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Reply' })).toBeNull();
});

test('a like that is still on its way in the feed is taken back on the post’s own screen', async () => {
  const { community } = backend.state;
  community.posts = community.posts.filter(({ comments }) => comments.length === 25);
  const likes = () => community.posts[0]?.likes.length;
  const before = likes();
  await renderCommunity();
  // Without times the delay isn't limited to one request, so both the like and its withdrawal are
  // slow. The second press comes after about 700 ms, before the first is answered.
  backend.fail('PUT /community/feed/post/:post/like', { delay: 1000 });
  await press('Like post');
  await press('25 Comments');
  await pass(500);
  const heart = () => button('Like post').props.accessibilityState.selected;
  expect(heart()).toBe(true);
  await press('Like post');
  expect(heart()).toBe(false);
  await pass(3000);
  expect([heart(), likes()]).toEqual([false, before]);
});

const navigation = { navigate: jest.fn(), goBack: jest.fn() };
/**
 * Renders a screen without a navigator. The cast through unknown is needed because the mocked
 * navigation has just two of the methods that the type asks for.
 */
const show = (Screen: ComponentType<FeedScreenProps<'PostDetail'>>, id = '') => {
  const props = { navigation, route: { key: 'post', name: 'PostDetail', params: [id] } };
  return (
    <CXOverlayProvider apiKey="development" userUniqueId="profile-marek">
      <Screen {...(props as unknown as FeedScreenProps<'PostDetail'>)} />
    </CXOverlayProvider>
  );
};

test('another post takes the whole screen, whatever still comes for the former', async () => {
  const [first, second] = backend.state.community.posts.filter(({ comments }) => comments.length > 1);
  const { change } = renderUi(show(CXSocialFeedPostDetailScreen, first?.id));
  await pass(500);
  type('For the first');
  backend.fail(POST, { delay: 1000, times: 1 });
  fireEvent(screen.getByText(first?.comments[0]?.text ?? ''), 'endReached');
  await pass(300);
  // The same tree gets another id 300 ms after the scroll, sooner than a delayed answer can come,
  // so whatever arrives in the next 2000 ms meets the second post.
  change(show(CXSocialFeedPostDetailScreen, second?.id));
  await pass(2000);
  expect(screen.getByText(second?.comments[0]?.text ?? '')).toBeTruthy();
  expect(screen.queryByText(first?.comments[0]?.text ?? '')).toBeNull();
  expect(field().props.value).toBe('');
});

test('a question shows its heading and counts upvotes and answers', async () => {
  const question = backend.state.community.posts.find(({ comments }) => comments.length > 1);
  const { id = '', comments = [], likes = [] } = question ?? {};
  const heading = 'Which one first?';
  // Written into the backend's record before the screen loads it.
  Object.assign(question ?? {}, { heading });
  renderUi(show(CXQnAPostDetailScreen, id));
  await pass(500);
  expect(screen.getByText(heading)).toBeTruthy();
  expect(button(String(comments.length))).toBeTruthy();
  // The sign between word and number is U+0387, which looks like the usual middle dot U+00B7 but
  // doesn't match it in a plain comparison.
  await press(`Likes \u0387 ${likes.length}`);
  expect(navigation.navigate).toHaveBeenCalledWith('PostLikesList', ['Post likes', id]);
});
