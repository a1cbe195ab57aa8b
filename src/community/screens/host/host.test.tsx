import { screen } from '@testing-library/react-native';
import { backend, pass, renderCommunity } from '../../renderCommunity';
import { type FeedTarget, SocialFeed } from './SocialFeed';

beforeEach(() => {
  jest.useFakeTimers();
  backend.reset();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['its post', () => backend.state.community.posts[0]?.id, 'Write a comment'],
  ['the feed where it names no post', () => undefined, 'Choose topics'],
])('a message leads to %s', async (_, findId, label) => {
  const target: FeedTarget = { screen: 'PostDetail', params: [findId(), 'FROM_NOTIFICATION'] };
  await renderCommunity('profile-anna', (props) => <SocialFeed {...props} target={target} />);
  await pass(500);
  expect(screen.getByLabelText(label)).toBeTruthy();
});
