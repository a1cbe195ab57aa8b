/*
 * Follows a member from a comment's likes back to the post's own and checks the rows, the counts
 * and the tracked events on the way, including one failed load.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { CXFeedAnalytics } from '../../client/analytics';
import { CommunityConfigs } from '../../client/holders';
import { updateVariables } from '../../client/messages';
import { backend, pass, renderCommunity } from '../../renderCommunity';

const press = async (name: string) => {
  // Takes the last match, as screens further down the stack may still be rendered and hold buttons
  // of the same name.
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!);
  await pass(500);
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  backend.reset();
});
afterEach(() => jest.useRealTimers());

test('a comment’s likes are its own, also where the community has one word for both', async () => {
  const events: string[] = [];
  const stop = CXFeedAnalytics.subscribe((event) => events.push(event));
  const { community } = backend.state;
  // Leaves the post with 25 comments, so that the button names below can't belong to another one.
  community.posts = community.posts.filter(({ comments }) => comments.length === 25);
  const { feed } = await renderCommunity();
  // With 'note' for both, the word can't tell a post from a comment; only the route's params can.
  const value = { post: 'note', comment: 'note', likeEntityVariable: { entityName: 'cheer' } };
  CommunityConfigs.setCommunityConfigs([{ type: 'feed_metadata', value }]);
  updateVariables();
  const names = () => feed.getState().postLikes.postLike.map(({ user }) => user.name);

  await press('25 Comments');
  await press('13 Cheers');
  expect([screen.getByText('13 cheers'), names().length]).toEqual([expect.anything(), 10]);
  // Opening a comment's likes isn't tracked.
  expect(events).not.toContain('Like list open');
  await press('Go back');

  // Fails once, so the first load ends in the retry view and 'Try again' succeeds.
  backend.fail('GET /community/feed/post/:post/like', { status: 400, times: 1 });
  await press('25 Cheers');
  await press('Try again');
  expect([screen.getByText('25 cheers'), names().length]).toEqual([expect.anything(), 10]);
  // One opening, although the likes were requested twice.
  expect(events.filter((event) => event === 'Like list open')).toHaveLength(1);
  stop();
});
