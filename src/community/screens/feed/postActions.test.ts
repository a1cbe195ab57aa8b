/*
 * Runs the post actions against a development backend and compares what the store shows, what the
 * backend holds and which toast appears. Before each test a member enters, writes one post and
 * loads the feed, so both sides start from the same untouched post. Failures set with backend.fail
 * then refuse, delay or lose chosen calls, and the tests check that presses and calls still settle
 * on one state.
 */
import { fakeNetwork } from '@/platform/network/fake';
import { connectBackend } from '../../../../dev-server/testAdapter';
import { initMyClient } from '../../client/initMyClient';
import { SearchType } from '../../client/requests';
import { clearPostDetail, getFeed, getPost, getSearchedPosts, refreshFeed } from '../../store/actions';
import type { FeedStore } from '../../store/ContextProvider';
import { createFeedStore } from '../../store/createFeedStore';
import { findCopies } from './findPost';
import { createPostActions } from './usePostActions';

const backend = connectBackend();
let store: FeedStore;
let actions: ReturnType<typeof createPostActions>;
let id: string;

const shown = () => store.getState().feed.feed[0];
/**
 * What the backend holds, which can differ from the store while a call is under way or its answer
 * is lost.
 */
const served = () => backend.state.community.posts[0];
const toast = () => store.getState().loader.message;
const calls = () =>
  backend.received.requests.map(({ method, path }) => `${method} ${path.split('/').at(-1)}`);

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  backend.reset();
  backend.state.community.posts = [];
  const client = initMyClient();
  const member = { apiKey: 'development', userUniqueId: 'profile-anna' };
  await client.enter(member);
  await client.initiateUser({ apikey: member.apiKey, uuid: member.userUniqueId });
  store = { ...createFeedStore(client), client } as unknown as FeedStore;
  await client.addPost({ text: 'Which ending?' });
  await store.dispatch(getFeed({ page: 1, pageSize: 20 }));
  id = shown()?.id ?? '';
  actions = createPostActions(store);
  // Drops the requests of the set-up, so that calls() lists only what the test itself caused.
  backend.received.requests.length = 0;
});

// A row holds the end of the call's path, the flag, the press and the toast on success. The press
// is a function because id and actions get their values in beforeEach, after this table is built.
describe.each([
  ['like', 'isLiked', () => actions.postLikeHandler(id), ''],
  ['save', 'isSaved', () => actions.savePostHandler(id), 'Post saved!'],
  ['pin', 'isPinned', () => actions.handlePinPost(id), 'Post pinned to top!'],
  ['hide', 'isHidden', () => actions.handleHidePost(id), 'Post is hidden'],
] as const)('%s', (call, flag, press, success) => {
  test.each([
    ['is done', undefined, true, success],
    ['is taken back when it is refused', { status: 403 }, false, 'Something Went Wrong'],
    ['stays when only its answer is lost', { lostAnswer: true }, true, success],
    ['is taken back when it never arrived', { noAnswer: true }, false, 'Something Went Wrong'],
  ])('%s', async (_, failure, isOn, message) => {
    // Only the PUT fails, so the look-up that reads the post afterwards can still be answered. It
    // finds the flag on when just the answer was lost, and off when the call never arrived.
    if (failure) backend.fail(`PUT /community/feed/post/${id}/${call}`, failure);
    await press();
    expect([shown()?.[flag], toast()]).toEqual([isOn, message]);
  });
});

test('a like that arrives after it was given up isn’t taken back by the next press', async () => {
  backend.fail(`PUT /community/feed/post/${id}/like`, { noAnswer: true, times: 1 });
  const state = () => [shown()?.isLiked, served()?.likes.length];
  await actions.postLikeHandler(id);
  // Plays the late arrival: the service now counts 1 like while the store still shows none.
  await store.client.likePost({ postId: id });
  expect(state()).toEqual([false, 1]);
  await actions.postLikeHandler(id);
  expect(state()).toEqual([true, 1]);
  await actions.postLikeHandler(id);
  expect(state()).toEqual([false, 0]);
});

test('the service gets what the viewer wanted last, one call after the other', async () => {
  // The delay keeps the first call unanswered while the other presses come in.
  backend.fail(`PUT /community/feed/post/${id}/like`, { delay: 20, times: 3 });
  const presses = [1, 2, 3].map(() => actions.postLikeHandler(id));
  // Checked before anything is awaited: on, off, on leaves 1 like, not 3.
  expect(shown()).toMatchObject({ isLiked: true, likesCount: 1 });
  await Promise.all(presses);
  expect(calls()).toEqual(['PUT like']);

  // From liked, off and on again: both sides must end where they began, with 1 like.
  const taken = [1, 2].map(() => actions.postLikeHandler(id));
  await Promise.all(taken);
  expect([shown()?.likesCount, served()?.likes.length]).toEqual([1, 1]);

  // A menu's choice shows after the answer: the second press meant the same.
  await Promise.all([actions.handlePinPost(id), actions.handlePinPost(id)]);
  expect([shown()?.isPinned, served()?.isPinned]).toEqual([true, true]);
});

test('what is loaded before the like has arrived shows it all the same, and a press there takes it back', async () => {
  // Long enough for all three loads below to finish while the service has no like yet.
  backend.fail(`PUT /community/feed/post/${id}/like`, { delay: 50, times: 1 });
  const page = { page: 1, pageSize: 20 };
  const states = () =>
    findCopies(store.getState(), id).map(({ isLiked, likesCount }) => [isLiked, likesCount]);
  const like = actions.postLikeHandler(id);
  store.dispatch(clearPostDetail(id));
  await store.dispatch(getSearchedPosts({ ...page, search: 'ending', searchType: SearchType.text }));
  await store.dispatch(getPost({ postId: id, ...page }));
  await store.dispatch(refreshFeed(page));
  // Three copies: the open post, the search result and the feed's row. Each shows the like, though
  // the service that delivered them still holds none.
  expect([states(), served()?.likes]).toEqual([Array(3).fill([true, 1]), []]);
  await Promise.all([like, actions.postLikeHandler(id)]);
  expect([states(), served()?.likes]).toEqual([Array(3).fill([false, 0]), []]);
});

test('a hidden post is not pinned, and offline nothing is', async () => {
  await actions.handleHidePost(id);
  await actions.handlePinPost(id);
  // The pin was stopped before any request, so hiding is the only call.
  expect([calls(), toast()]).toEqual([['PUT hide'], 'Something went wrong']);
  await actions.handleHidePost(id);
  expect(shown()?.menuItems).toContainEqual({ id: 12, title: 'Hide This Post' });

  // beforeEach doesn't touch the network, so this test goes online again itself.
  fakeNetwork.goOffline();
  await actions.postLikeHandler(id);
  await actions.handlePinPost(id);
  expect(shown()).toMatchObject({ isLiked: false, likesCount: 0, isPinned: false });
  fakeNetwork.goOnline();
});
