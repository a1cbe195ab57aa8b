/*
 * Runs the real client and store against a backend from the dev server, with the build settings,
 * network and dialog faked. Most tests write data directly through the client, dispatch actions as
 * a screen would, and then compare the state. Delays set with backend.fail make answers overtake
 * one another, which is how the rules for late and overlapping answers are exercised. Every test
 * gets a new client and store, while the backend is shared and reset.
 */
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { fakeDialog } from '@/platform/dialog/fake';
import { fakeNetwork } from '@/platform/network/fake';
import { connectBackend } from '../../../dev-server/testAdapter';
import type { CXFeedClient } from '../client/CXFeedClient';
import { hasFailed, type NotDone } from '../client/CXFeedResponse';
import { initMyClient } from '../client/initMyClient';
import type { CXMember } from '../client/served';
import * as actions from './actions';
import type { CXDispatch } from './ContextProvider';
import { createFeedStore } from './createFeedStore';

const backend = connectBackend();
let client: CXFeedClient;
let store: ReturnType<typeof createFeedStore>;
let dispatch: CXDispatch;
let member: CXMember;

/** What was answered, for answers that must be there. */
async function done<Outcome>(outcome: Promise<Outcome>) {
  const answer = await outcome;
  if (hasFailed(answer)) throw new Error('The call failed');
  return answer as Exclude<Outcome, NotDone>;
}
/**
 * Goes through the client and not the store, so the feed doesn't know of the post until a page
 * brings it.
 */
const write = async (text: string) => (await done(client.addPost({ text, tempId: text }))).data.post.id;
const feed = () => store.getState().feed.feed.map(({ text }) => text);
const detail = () => store.getState().postDetail.postDetail;
/**
 * Ids come from the service and can't be predicted, so just their presence is compared, along with
 * the text and the number of loaded replies.
 */
const comments = () => detail()?.replies.map(({ id, text, replies }) => [!!id, text, replies.length]);

beforeEach(async () => {
  fakeBuildSettings.set({ CORVEX_URL: 'http://localhost:8080/api/community' });
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  backend.reset();
  // Leaves the backend without posts, so that whole lists can be compared. Its topics and
  // activities are still needed below.
  backend.state.community.posts = [];
  client = initMyClient();
  await client.enter({ apiKey: 'development', userUniqueId: 'profile-anna' });
  await client.initiateUser({ apikey: 'development', uuid: 'profile-anna' });
  store = createFeedStore(client);
  dispatch = store.dispatch as CXDispatch;
  // Fetched through the store, which also fills the login state. The comment tests pass this
  // member as the author.
  member = (await done(dispatch(actions.getMemberState()))).member;
});

test('pages overlap and come late: no post twice, none of a list that was replaced', async () => {
  for (const text of ['one', 'two', 'three', 'four']) await write(text);
  const ask = (number: number) => ({ page: number, pageSize: 2 });
  await dispatch(actions.getFeed(ask(1)));
  await write('five');
  // Page 1 brought four and three. With five now in front, page 2 is three and two, and three must
  // not appear again.
  await dispatch(actions.getFeed(ask(2)));
  expect(feed()).toEqual(['four', 'three', 'two']);

  // The delay hits the first matching request only, so page 3 arrives after the refresh. It holds
  // one, which would otherwise end up behind five and four.
  backend.fail('GET /community/feed/universal', { delay: 50, times: 1 });
  const late = dispatch(actions.getFeed(ask(3)));
  await dispatch(actions.refreshFeed(ask(1)));
  await late;
  expect(feed()).toEqual(['five', 'four']);

  // Here both answers are first pages. The topic feed was asked for earlier and arrives later, so
  // it must not replace the refreshed list.
  backend.fail('GET /community/feed/universal', { delay: 50, times: 1 });
  const older = dispatch(actions.getTopicsFeed({ ...ask(1), topicIds: ['none'] }));
  await dispatch(actions.refreshFeed(ask(1)));
  await older;
  expect(feed()).toEqual(['five', 'four']);
});

test('offline nothing is sent, and one alert is enough', async () => {
  fakeNetwork.goOffline();
  // Drops the requests made by the setup, so that the empty list below speaks for these two calls
  // alone.
  backend.received.requests.length = 0;
  const outcomes = await Promise.all([
    dispatch(actions.getFeed({ page: 1, pageSize: 2 }, true)),
    dispatch(actions.getMemberState()),
  ]);
  expect(outcomes).toEqual([undefined, undefined]);
  expect(backend.received.requests).toEqual([]);
  // The first call asked for a loader, which must not keep running after nothing was sent.
  expect(store.getState().loader.count).toBe(0);
  expect(fakeDialog.current()?.message).toBe('Please check your internet connection');
  fakeDialog.press('OK');
  // Two calls were refused, yet after one press no alert is left.
  expect(fakeDialog.current()).toBeUndefined();
  // The setup doesn't put the network back, so the test has to.
  fakeNetwork.goOnline();
});

test('an answer that can’t be read is a failure; a post that isn’t sent back is none', async () => {
  // The status is 200, but posts is a string where a list is expected. The loader must stop in
  // this case too.
  backend.fail('GET /community/feed/universal', { status: 200, body: { data: { posts: 'none' } } });
  expect(hasFailed(await dispatch(actions.getFeed({ page: 1, pageSize: 2 }, true)))).toBe(true);
  expect(store.getState().loader.count).toBe(0);

  // The service reports success without sending a post, and neither adding nor editing may count
  // as failed.
  backend.fail('* /community/feed/*', { status: 200, body: { success: true } });
  const post = { postId: '1', text: 'Edited', attachments: [] };
  expect(hasFailed(await dispatch(actions.addPost(post)))).toBe(false);
  expect(hasFailed(await dispatch(actions.editPost(post)))).toBe(false);

  // The answer has a member but no rights, so the state falls back to an empty list.
  backend.fail('GET /community/community/member/state', { status: 200, body: { data: { member } } });
  await dispatch(actions.getMemberState());
  expect(store.getState().login).toMatchObject({ member: { name: member.name }, memberRights: [] });
});

test('a post that no page has brought names its topics', async () => {
  const [topic] = backend.state.community.topics;
  const { data } = await done(client.addPost({ text: 'Found', topicIds: [topic!.id] }));
  // No clearPostDetail came before, so the detail state ignores this answer. The feed holds no
  // such post either, yet it stores the topics.
  await dispatch(actions.getPost({ postId: data.post.id, page: 1, pageSize: 10 }));
  expect(store.getState().feed.topics).toMatchObject({ [topic!.id]: { name: topic!.name } });
});

test('a post changes at once, wherever it is shown, and back again', async () => {
  const id = await write('Which ending?');
  await dispatch(actions.getFeed({ page: 1, pageSize: 2 }));
  // Names the post whose answers the detail state accepts. Without it the next answer would be
  // ignored.
  dispatch(actions.clearPostDetail(id));
  await dispatch(actions.getPost({ postId: id, page: 1, pageSize: 10 }));
  // Pairs the feed's copy with that of the post's own screen, to show that one action changes
  // both.
  const shown = () =>
    [store.getState().feed.feed[0], detail()].map((post) => [post?.isLiked, post?.likesCount]);
  dispatch(actions.likePostStateHandler(id));
  expect(shown()).toEqual([
    [true, 1],
    [true, 1],
  ]);
  dispatch(actions.likePostStateHandler(id));
  expect(shown()).toEqual([
    [false, 0],
    [false, 0],
  ]);

  dispatch(actions.pinPostStateHandler(id));
  // Once pinned, the post must offer unpinning.
  expect(detail()?.menuItems).toContainEqual({ id: 3, title: 'Unpin this Post' });

  // Only the state is changed, so the backend still sends the post on refresh. It has to stay
  // hidden until the restore puts it back at its old place, 0.
  dispatch(actions.deletePostStateHandler(id));
  await dispatch(actions.refreshFeed({ page: 1, pageSize: 2 }));
  expect(feed()).toEqual([]);
  dispatch({ type: 'RESTORE_POST_STATE', body: id });
  expect(feed()).toEqual(['Which ending?']);
});

test('what the viewer changes while the post is on its way stays changed', async () => {
  const id = await write('Slow');
  await dispatch(actions.getFeed({ page: 1, pageSize: 2 }));
  // Covers both requests, so the like below falls between asking and answering.
  backend.fail('GET /community/feed/*', { delay: 50, times: 2 });
  const late = [
    dispatch(actions.getPost({ postId: id, page: 1, pageSize: 10 })),
    dispatch(actions.refreshFeed({ page: 1, pageSize: 2 })),
  ];
  dispatch(actions.likePostStateHandler(id));
  await Promise.all(late);
  // Both answers still say that the post isn't liked. The like is newer than the requests, so the
  // viewer's value stays.
  expect(store.getState().feed.feed).toMatchObject([{ isLiked: true, likesCount: 1 }]);
  // The like above never reached the service. These two calls set it and take it back there, so
  // the refresh, asked for after the viewer's change, brings false and 0.
  await client.likePost({ postId: id });
  await client.likePost({ postId: id });
  await dispatch(actions.refreshFeed({ page: 1, pageSize: 2 }));
  expect(store.getState().feed.feed).toMatchObject([{ isLiked: false, likesCount: 0 }]);
});

test('a post’s screen takes only what belongs to its post', async () => {
  const [first, second] = [await write('first'), await write('second')];
  await client.addComment({ postId: first, text: 'for the first' });
  dispatch(actions.clearPostDetail(first));
  // Holds back the first post's answer until the second post is open.
  backend.fail(`GET /community/feed/post/${first}`, { delay: 50 });
  const late = dispatch(actions.getPost({ postId: first, page: 1, pageSize: 10 }));
  dispatch(actions.clearPostDetail(second));
  await dispatch(actions.getPost({ postId: second, page: 1, pageSize: 10 }));
  await late;
  // The late answer would have brought the first post's text and its comment.
  expect([detail()?.text, comments()]).toEqual(['second', []]);
  // The action names the first post, so the open second one must keep its 0 likes.
  dispatch(actions.likePostStateHandler(first));
  expect(detail()?.likesCount).toBe(0);
});

test('comments and replies: sent, confirmed once, refused, edited, deleted and back', async () => {
  const postId = await write('Talk');
  await dispatch(actions.getFeed({ page: 1, pageSize: 2 }));
  dispatch(actions.clearPostDetail(postId));
  await dispatch(actions.getPost({ postId, page: 1, pageSize: 10 }));
  // The feed's count comes first, then that of the post's screen. The two move at different
  // moments.
  const counts = () => [store.getState().feed.feed[0]?.commentsCount, detail()?.commentsCount];

  const say = (newComment: string, tempId: string) =>
    actions.addCommentStateHandler({ payload: { postId, newComment, tempId }, loggedInUser: member });
  dispatch(say('Hello', '-1'));
  // The open post counts the comment as soon as it is shown, the feed after the confirmation,
  // hence 0 and 1.
  expect([comments(), counts()]).toEqual([[[false, 'Hello', 0]], [0, 1]]);
  const sent = dispatch(actions.addComment({ postId, text: 'Hello', tempId: '-1' }));
  // The page may bring the new comment before or after its confirmation does. In both orders it
  // must appear once and be counted once.
  await Promise.all([sent, dispatch(actions.getPost({ postId, page: 1, pageSize: 10 }))]);
  expect([comments(), counts()]).toEqual([[[true, 'Hello', 0]], [1, 1]]);
  dispatch(say('Refused', '-2'));
  // The refused comment had raised just the open post's count, from 1 to 2, and the undo lowers it
  // again. The feed never counted it.
  dispatch({ type: 'UNDO_COMMENT_STATE', body: { postId, tempId: '-2' } });
  expect([comments(), counts()]).toEqual([[[true, 'Hello', 0]], [1, 1]]);

  const commentId = detail()?.replies[0]?.id ?? '';
  const payload = { postId, commentId, newComment: 'Hi', tempId: '-3' };
  dispatch(actions.replyCommentStateHandler({ payload, loggedInUser: member }));
  await dispatch(actions.replyComment({ postId, commentId, text: 'Hi', tempId: '-3' }));
  // Unloads the reply, so that the pages below have to bring it. Asking for the same page twice
  // must not double it.
  dispatch(actions.clearComments(commentId));
  await dispatch(actions.getComments({ postId, commentId, page: 1, pageSize: 10 }));
  await dispatch(actions.getComments({ postId, commentId, page: 1, pageSize: 10 }));
  const replies = () => detail()?.replies[0]?.replies ?? [];
  expect(replies()).toMatchObject([{ text: 'Hi', parentId: commentId, user: { name: member.name } }]);

  const replyId = replies()[0]?.id ?? '';
  dispatch(actions.editCommentStateHandler({ commentId: replyId, commentText: 'Hi!' }));
  dispatch({ type: 'LIKE_COMMENT_STATE', body: { commentId: replyId } });
  expect(replies()).toMatchObject([{ text: 'Hi!', isEdited: true, isLiked: true, likesCount: 1 }]);
  const reply = { postId, commentId: replyId, parentId: commentId };
  dispatch(actions.deleteCommentStateHandler(reply));
  // Deleting a reply lowers its parent's repliesCount to 0 and leaves both comment counts at 1.
  expect([replies(), detail()?.replies[0]?.repliesCount, counts()]).toEqual([[], 0, [1, 1]]);
  dispatch({ type: 'RESTORE_COMMENT_STATE', body: reply });
  expect([replies().length, detail()?.replies[0]?.repliesCount]).toEqual([1, 1]);
  dispatch(actions.deleteCommentStateHandler({ postId, commentId }));
  expect([comments(), counts()]).toEqual([[], [0, 0]]);
  dispatch({ type: 'RESTORE_COMMENT_STATE', body: { postId, commentId } });
  // The comment returns together with its loaded reply, and both counts rise again.
  expect([comments(), counts()]).toEqual([[[true, 'Hello', 1]], [1, 1]]);
});

test('an activity that was read is counted down once, in whatever order the answers come', async () => {
  // The list is built once, so its length stays the reference even after an activity in it is
  // marked as read.
  const unread = backend.state.community.activities.filter(
    ({ uuid, isRead }) => uuid === 'profile-anna' && !isRead,
  );
  const count = () => store.getState().notification.activitiesCount;
  await dispatch(actions.getUnreadNotificationCount());
  expect(count()).toBe(unread.length);
  const [first, second] = unread;
  await dispatch(actions.markReadNotification({ activityId: first?.id ?? '' }));
  expect(count()).toBe(unread.length - 1);

  // The service already has the activity as read when it is counted, although the answer to the
  // marking comes later. That late answer must not subtract it a second time.
  if (second) second.isRead = true;
  backend.fail('POST /community/feed/user/activity/*', { delay: 50, times: 1 });
  const late = dispatch(actions.markReadNotification({ activityId: second?.id ?? '' }));
  await dispatch(actions.getUnreadNotificationCount());
  await late;
  expect(count()).toBe(unread.length - 2);
});

test('likes belong to the opening that asked for them', async () => {
  const postId = await write('Liked');
  await client.likePost({ postId });
  // Delays the first request alone, so its answer comes after the clear and must be dropped. The
  // second request belongs to the new opening and fills the list.
  backend.fail(`GET /community/feed/post/${postId}/like`, { delay: 50, times: 1 });
  const late = dispatch(actions.postLikes({ postId, page: 1, pageSize: 10 }));
  dispatch(actions.postLikesClear());
  await late;
  expect(store.getState().postLikes.postLike).toEqual([]);
  await dispatch(actions.postLikes({ postId, page: 1, pageSize: 10 }));
  expect(store.getState().postLikes).toMatchObject({
    postLike: [{ user: { name: member.name } }],
    totalLikes: 1,
  });
});
