/*
 * Drives the community client against a development backend and checks both its answers and the
 * requests that the backend recorded. Every test starts from a reset backend, emptied fake stores
 * and a faked clock, so retries and delays happen only as a test advances the time. Most tests
 * call `open` to enter and initiate a member, then arrange trouble with `backend.fail` and read
 * the log, often through `sent`. Clients made within one test share the stores, so a second client
 * can stand for a restart, another tab or another member.
 */
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { secureStorage, storage } from '@/platform/storage';
import { fakeStorage } from '@/platform/storage/fake';
import { createTokens, expireTokens } from '../../../dev-server/community/tokens';
import { connectBackend } from '../../../dev-server/testAdapter';
import type { TemporaryPost } from './CXFeedClient';
import { hasFailed } from './CXFeedResponse';
import { initMyClient } from './initMyClient';
import { leaveCommunity } from './leaveCommunity';
import { AddPostRequest, GetFeedRequest, InitiateUserRequest, SearchPostsRequest } from './requests';

const backend = connectBackend();
const anna = { apiKey: 'development', userUniqueId: 'profile-anna' };
/**
 * Differs from Anna in the id alone, so whatever the two must not share has to be kept apart by
 * member and not by API key.
 */
const marek = { ...anna, userUniqueId: 'profile-marek' };

/**
 * `enter` has to come before `initiateUser`. The empty name is enough here because the backend
 * knows these members already; an unknown one is refused with 400.
 */
async function open(member = anna) {
  const client = initMyClient();
  await client.enter(member);
  const { apiKey: apikey, userUniqueId: uuid } = member;
  expect(hasFailed(await client.initiateUser({ apikey, uuid, userName: '' }))).toBe(false);
  // Emptied in place after signing in, so that `sent` and the positions read from the log count
  // from the test's own first call.
  backend.received.requests.length = 0;
  return client;
}
const sent = () => backend.received.requests.map(({ method, path }) => `${method} ${path}`);

beforeEach(() => {
  fakeBuildSettings.set({ CORVEX_URL: 'http://localhost:8080/api/community' });
  // What runs through these three goes on while the clock stands still; timers and `Date` wait
  // until a test moves them.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  backend.reset();
  for (const items of [fakeStorage.items, fakeStorage.secrets]) items.clear();
});
afterEach(() => jest.useRealTimers());

test('the service learns who asks and gets snake case, the feed camel case', async () => {
  const client = await open();
  const topicIds = ['none', 'other'];
  await client.addPost({ text: 'Hello', topicIds });
  const { data } = await client.getFeed({ page: 1, pageSize: 2, topicIds });
  expect(data?.posts).toMatchObject([{ text: 'Hello', commentsCount: 0, isPinned: false }]);
  const [, request] = backend.received.requests;
  // Numbers arrive as text, and the list of topics as one JSON text under a snake case name.
  expect(request).toMatchObject({
    uid: 'profile-anna',
    query: { page: '1', page_size: '2', topic_ids: '["none","other"]' },
    headers: { 'x-sdk-source': 'feed', 'x-version-code': '29' },
  });
  await client.savePost({ postId: '1' });
  // An id must stay a single segment of the path. Unescaped, `../` would climb to another route
  // and `?a=` would begin a query; here the slash becomes `%2F` and the query stays empty.
  await client.likePost({ postId: '../member?a=' });
  const [, , save, like] = backend.received.requests;
  expect(save?.body).toEqual({ postId: '1' });
  expect(like).toMatchObject({ path: '/community/feed/post/..%2Fmember%3Fa%3D/like', query: {} });
});

// The columns are the case, the fault, the operation, the number of calls and the final status. A
// list is repeated after 503 or silence, up to four calls in all. A like is repeated only after
// 429, because after 503 or a lost answer it may have been counted already. A 404 and a page that
// isn't JSON are final at once.
test.each([
  ['a list, however often the service is busy', { status: 503 }, 'getFeed', 4, 503],
  ['a list without an answer', { noAnswer: true }, 'getFeed', 4, undefined],
  ['a list that is gone', { status: 404 }, 'getFeed', 1, 404],
  ['a like that may have arrived', { status: 503 }, 'likePost', 1, 503],
  ['a like whose answer is lost', { lostAnswer: true }, 'likePost', 1, undefined],
  ['a like that came too soon', { status: 429 }, 'likePost', 4, 429],
  ["a hotel's sign-in page", { body: '<!doctype html>', status: 200 }, 'getFeed', 1, 200],
] as const)('how often a call is made: %s', async (_, failure, operation, times, status) => {
  const client = await open();
  backend.fail('* /community/*', failure);
  const request = { page: 1, pageSize: 10, postId: '1' };
  const answer = client[operation](request);
  const sentBySecond: number[] = [];
  // The first turn moves the clock by nothing and so counts the immediate call; the following ones
  // count after seconds 1 to 7.
  for (let second = 0; second < 8; second++) {
    await jest.advanceTimersByTimeAsync(second === 0 ? 0 : 1000);
    sentBySecond.push(sent().length);
  }
  expect(await answer).toMatchObject({ success: false, status });
  // Further calls show up by seconds 1, 3 and 7, which fits waits of up to 1, 2 and 4 seconds.
  // `Math.min` caps the row: with `times` 1 it becomes eight ones, with 4 it stays as written.
  expect(sentBySecond).toEqual([1, 2, 2, 3, 3, 3, 3, 4].map((count) => Math.min(count, times)));
});

test.each([
  ['refused at first', { status: 503 }],
  ['slow', { delay: 5000 }],
])('of two edits the later one wins, also when the other is %s', async (_, failure) => {
  const client = await open();
  const { data } = await client.addPost({ text: 'Hello' });
  const { id: postId = '' } = data?.post ?? {};
  const member = { userUniqueId: 'profile-anna', imageUrl: '' };
  // Hits the first two PUT requests only, whichever edits they belong to.
  backend.fail('PUT /community/*', { ...failure, times: 2 });
  // All four calls start without waiting for one another: post and profile with "Older", then both
  // with "Newer". If a held up "Older" could be sent again after "Newer" had arrived, it would
  // overwrite it.
  const edits = ['Older', 'Newer'].flatMap((text) => [
    client.editPost({ postId, text }),
    client.editProfile({ ...member, name: text, userName: text }),
  ]);
  await jest.advanceTimersByTimeAsync(10_000);
  expect((await Promise.all(edits)).some(hasFailed)).toBe(false);
  const { members, posts } = backend.state.community;
  expect([posts[0]?.text, members['profile-anna']?.name]).toEqual(['Newer', 'Newer']);
});

test('a post that is nested without end leaves the others readable', async () => {
  const client = await open();
  let meta = {};
  // Builds 3000 levels, each an object inside the next. A conversion that calls itself for each
  // level could run out of stack and take the whole page with it.
  for (let depth = 0; depth < 3000; depth++) meta = { meta };
  const [post] = backend.state.community.posts;
  post?.attachments.push({ attachment_type: 5, attachment_meta: meta });
  expect((await client.getFeed({ page: 1, pageSize: 20 })).data?.posts).toHaveLength(20);
});

test('an answer about a post or comment without it is a failure', async () => {
  const client = await open();
  // One pattern answers both calls below. The status is 200 and `data` is there, so only the
  // absent post or comment can make them fail.
  backend.fail('GET /community/feed/post/*', { status: 200, body: { data: { users: {} } } });
  const request = { postId: '1', commentId: '2', page: 1, pageSize: 10 };
  const answers = [await client.getPost(request), await client.getComments(request)];
  expect(answers.map(hasFailed)).toEqual([true, true]);
});

test('all that were refused together share one new pair, which outlives a restart', async () => {
  const client = await open();
  const before = await client.getTokens();
  // The access token expires once, while three calls are under way together.
  backend.fail('* /community/*', { expires: 'access', times: 1 });
  const page = { page: 1, pageSize: 1 };
  const answers = await Promise.all([client.getFeed(page), client.getMemberState(), client.getTopics(page)]);
  expect(answers.some(hasFailed)).toBe(false);
  // If each refused call renewed the tokens for itself, there would be more than one refresh here.
  expect(sent().filter((call) => call.endsWith('/user/refresh'))).toHaveLength(1);
  expect(await client.getTokens()).not.toEqual(before);

  // This client never initiates the member, so the tokens it validates can only come from the
  // stores.
  const next = initMyClient();
  await next.enter(anna);
  expect((await next.validateUser(await next.getTokens())).success).toBe(true);
});

test('a new pair counts without its envelope too', async () => {
  const client = await open();
  const { community } = backend.state;
  expireTokens(community, 'access');
  // Made after the expiry, so this pair is still valid. It is sent bare, with the tokens at the
  // top of the body instead of inside `data`.
  const body = createTokens(community, community.members['profile-anna']!, Date.now());
  backend.fail('POST /community/user/refresh', { status: 200, body });
  expect(hasFailed(await client.getMemberState())).toBe(false);
  expect(await client.getTokens()).toEqual({
    accessToken: body.access_token,
    refreshToken: body.refresh_token,
  });
});

test('while there are no new tokens to be had, a call isn’t made again', async () => {
  const client = await open();
  expireTokens(backend.state.community, 'access');
  backend.fail('POST /community/user/refresh', { status: 503 });
  const answer = client.getMemberState();
  // Seven seconds are enough for all the waits between four attempts: 1 + 2 + 4.
  await jest.advanceTimersByTimeAsync(7000);
  expect(await answer).toMatchObject({ success: false, status: 503 });
  // The member's call stands in the log once; only the refresh is repeated, and its 503 becomes
  // the answer.
  expect(sent()).toEqual([
    'GET /community/community/member/state',
    ...Array(4).fill('POST /community/user/refresh'),
  ]);
});

test.each(['getFeed', 'editPost', 'likePost'] as const)(
  '%s without an answer has an end',
  async (operation) => {
    const client = await open();
    // The delay is far longer than the 30 seconds the test lets pass, so only a time limit of the
    // client can end the call.
    backend.fail('* /community/*', { delay: 1_000_000 });
    const answer = client[operation]({ page: 1, pageSize: 10, postId: '1', text: 'Edited', attachments: [] });
    await jest.advanceTimersByTimeAsync(30_000);
    expect(hasFailed(await answer)).toBe(true);
  },
);

test('a call during which the phone slept is made again', async () => {
  const client = await open();
  backend.fail('* /community/*', { noAnswer: true, delay: 500, times: 1 });
  const answer = client.getFeed({ page: 1, pageSize: 1 });
  // Moves `Date` on by ten minutes without firing a timer, as when a device sleeps. The call fails
  // only afterwards, and the time slept must not count as used up, or there would be no second
  // attempt.
  jest.setSystemTime(Date.now() + 600_000);
  await jest.advanceTimersByTimeAsync(3000);
  expect(hasFailed(await answer)).toBe(false);
});

test('a member whose tokens are refused for good is initiated again, under no other name', async () => {
  const client = await open();
  // The new name exists only at the service, while `open` initiated with an empty one. Initiating
  // again must not overwrite it.
  await client.editProfile({ name: 'Ania', userName: 'Ania', imageUrl: '', userUniqueId: 'profile-anna' });
  backend.fail('* /community/*', { expires: 'all', times: 1 });
  const { data } = await client.getMemberState();
  expect(data?.member.name).toBe('Ania');

  backend.fail('* /community/*', { expires: 'all', times: 1 });
  // Now the last resort fails as well. The client has to give up after one refresh and one
  // initiation instead of going round in circles.
  backend.fail('POST /community/sdk/initiate', { status: 401 });
  backend.received.requests.length = 0;
  expect(await client.getMemberState()).toMatchObject({ success: false, status: 401 });
  expect(sent().filter((call) => call.startsWith('POST'))).toEqual([
    'POST /community/user/refresh',
    'POST /community/sdk/initiate',
  ]);
});

test('an unknown member needs a name', async () => {
  const client = initMyClient();
  const solo = { apikey: 'development', uuid: 'profile-tessa' };
  await client.enter({ apiKey: solo.apikey, userUniqueId: solo.uuid });
  expect(await client.initiateUser({ ...solo, userName: '' })).toMatchObject({ success: false, status: 400 });
  // A refused initiation leaves no token behind, and the same client can try again with a name.
  expect((await client.getTokens()).accessToken).toBe('');
  expect((await client.initiateUser({ ...solo, userName: 'Tessa' })).data?.user?.name).toBe('Tessa');
  expect(backend.received.requests.at(-1)?.body).toMatchObject({ is_guest: false });
});

test('another member finds nothing of the one before, whose session ends', async () => {
  const first = await open();
  await first.setIsUserOnboardingDone(true);
  await first.saveTemporaryPost({ text: 'Nearly done' } as TemporaryPost);
  const late = jest.fn();
  backend.fail('* /community/*', { expires: 'access', delay: 500, times: 1 });
  // Deliberately not awaited: the refusal comes 500 ms later, when the client has ended and the
  // next member has entered.
  first.getMemberState().then(late);
  first.end();

  const second = initMyClient();
  await second.enter(marek);
  expect(await second.getTokens()).toEqual({ accessToken: '', refreshToken: '' });
  expect([await second.getIsUserOnboardingDone(), await second.getTemporaryPost()]).toEqual([
    false,
    undefined,
  ]);
  // Passes the 500 ms. The late refusal must neither reach the caller nor bring renewed tokens
  // into the stores; Marek hasn't signed in, so the secrets must be empty.
  await jest.advanceTimersByTimeAsync(1000);
  expect(late).not.toHaveBeenCalled();
  expect([...fakeStorage.secrets]).toEqual([]);
  expect(backend.received.requests.find(({ path }) => path.endsWith('/logout'))?.headers).toMatchObject({
    'x-device-id': 'profile-anna',
  });

  const mine = { tempId: '-2', text: 'Mine' } as TemporaryPost;
  await second.saveTemporaryPost(mine);
  // It has arrived from another page.
  await second.deleteTemporaryPost({ tempId: '-1' });
  // Deleting goes by `tempId`: "-1" doesn't match the stored "-2", so the draft remains.
  expect(await second.getTemporaryPost()).toEqual(mine);
  await second.deleteTemporaryPost(mine);
  expect(await second.getTemporaryPost()).toBeUndefined();
  // Drafts are kept for each member, so Marek's deletion hasn't touched Anna's.
  const again = initMyClient();
  await again.enter(anna);
  expect((await again.getTemporaryPost())?.text).toBe('Nearly done');
});

test('a client that comes in after its end leaves the next member signed in', async () => {
  const late = initMyClient();
  late.end();
  const client = await open(marek);
  // The client has already ended, so entering late must not clear or replace the tokens Marek now
  // uses.
  await late.enter(anna);
  expect((await client.getTokens()).accessToken).not.toBe('');
});

test('members of two tabs stay who they are, whoever renewed their tokens last', async () => {
  const first = await open(marek);
  const second = await open(anna);
  // Anna signed in last, on the same stores, yet the first client still has to speak for Marek.
  expect((await first.getMemberState()).data?.member.name).toBe('Marek');
  expireTokens(backend.state.community, 'access');
  expect((await second.getMemberState()).data?.member.name).toBe('Anna');

  for (const member of [marek, anna]) {
    const afterReload = initMyClient();
    await afterReload.enter(member);
    expect((await afterReload.signIn()).data?.user?.userUniqueId).toBe(member.userUniqueId);
  }
});

test('on leaving the secrets go first, whatever the service says', async () => {
  await open();
  backend.fail('POST /community/user/logout', { noAnswer: true });
  // Resolves although the clock doesn't move, so it can't be waiting for repeated attempts at the
  // logout.
  await leaveCommunity();
  expect(fakeStorage.secrets.size).toBe(0);
  // Plays the token of a following session. The eight seconds let the remaining logout attempts
  // run out, and none may remove it.
  await secureStorage.setItem('LOCAL_ACCESS_TOKEN', 'next');
  await jest.advanceTimersByTimeAsync(8000);
  expect(await secureStorage.getItem('LOCAL_ACCESS_TOKEN')).toBe('next');
  expect(await storage.getItem('IS_USER_ONBOARDING_DONE')).toBeNull();
});

test('request records refuse what a call can’t do without', () => {
  // Page 0 counts as missing because pages start at 1. A builder can be used again after a failed
  // `build`, as the next lines do.
  const feed = GetFeedRequest.builder().setPage(0).setPageSize(20);
  expect(() => feed.build()).toThrow('page and pageSize are required.');
  expect(feed.setPage(1).build()).toEqual({ page: 1, pageSize: 20 });
  expect(() => SearchPostsRequest.builder().build()).toThrow('page and pageSize are required.');
  expect(() => AddPostRequest.builder().setHeading('Only this').build()).toThrow(
    'text and attachments are required.',
  );
  // An empty text and an empty list count as given; only leaving them out is refused.
  expect(AddPostRequest.builder().setText('').setAttachments([]).build()).toEqual({
    text: '',
    attachments: [],
    isAnonymous: false,
  });
  expect(InitiateUserRequest.builder().setApiKey('key').setUUID('me').build()).toEqual({
    apikey: 'key',
    uuid: 'me',
    isGuest: false,
  });
});
