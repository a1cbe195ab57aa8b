/*
 * Renders whole post cards inside the store's provider and checks what a user can read and press.
 * One converted post serves as the base, and show lays each test's changes over it. Host settings
 * go in through STYLES and CommunityConfigs, the screen's handlers through props, so the tests can
 * tell which side was called and in what order. Those two holders outlive a test and are therefore
 * reset after each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { CXFeedAnalytics } from '../../client/analytics';
import { CommunityConfigs } from '../../client/holders';
import { initMyClient } from '../../client/initMyClient';
import { anna, comment, post as served } from '../../client/samples';
import { STYLES } from '../../client/theme';
import { ContextProvider, type CXDispatch, useAppDispatch } from '../../store/ContextProvider';
import { convertSingleFeedPost } from '../../store/convert';
import type { CXPostViewData } from '../../store/records';
import { CXPost } from './CXPost';
import type { CXPostProps } from './CXPostContext';

/**
 * A second member, so that a test can tell the comment's author from the post's. The two-part name
 * gives the initials "MŻ".
 */
const marek = { ...anna, uuid: 'profile-marek', name: 'Marek Żak', customTitle: '' };
/**
 * Goes through the store's own conversion, so the cards receive records in the shape the app
 * makes. The attachments are emptied to leave a plain text card.
 */
const post = convertSingleFeedPost({
  post: { ...served, attachments: [] },
  users: { [anna.uuid]: anna, [marek.uuid]: marek },
  filteredComments: { [comment.id]: { ...comment, uuid: marek.uuid, createdAt: Date.now() } },
});

/**
 * Set when Dispatch renders inside the provider, so a test must call show before it uses this.
 */
let dispatch: CXDispatch;
const Dispatch = () => {
  dispatch = useAppDispatch();
  return null;
};
/**
 * Changes replace whole fields of a copy, and the shared post itself stays as it is for the next
 * test.
 */
const show = ({
  post: changes,
  ...props
}: Partial<Omit<CXPostProps, 'post'>> & { post?: Partial<CXPostViewData> }) =>
  render(<CXPost post={{ ...post, ...changes }} {...props} />, {
    wrapper: ({ children }) => (
      <ContextProvider client={initMyClient()}>
        <Dispatch />
        {children}
      </ContextProvider>
    ),
  });

// Without this, a host handler or a renamed word from one test would show up in the next.
afterEach(() => {
  STYLES.setPostListStyles({});
  CommunityConfigs.setCommunityConfigs([]);
});

// Zero is the special case for both texts, and the last row is the first whose comment text passes
// the limit of 14 characters.
test.each([
  [0, 0, 'Like', 'Add Comment'],
  [1, 1, '1 Like', '1 Comment'],
  [12, 12, '12 Likes', '12 Comments'],
  [1000, 1000, '1000 Likes', '1000 Comments'],
  [100_000, 100_000, '100000 Likes', '100000 Comm...'],
])('%i likes and %i comments read %j and %j', (likesCount, commentsCount, likes, comments) => {
  const openLikes = jest.fn();
  show({ post: { likesCount, commentsCount }, footerProps: { likeTextButton: { onTap: openLikes } } });
  expect(screen.getByText(comments)).toBeTruthy();
  fireEvent.press(screen.getByText(likes));
  // With no likes there is no list to open, so a press on the bare word must not reach the
  // screen's handler.
  expect(openLikes).toHaveBeenCalledTimes(likesCount ? 1 : 0);
});

test("a host's like comes before the screen's, its comment button in place of it; each like is reported", () => {
  const calls: string[] = [];
  const call = (name: string) => ({ onTap: () => calls.push(name) });
  // Writes the reports into the same list as the presses, which lets a single comparison check
  // their order as well.
  const stop = CXFeedAnalytics.subscribe((event, { post_id }) => calls.push(`${event} ${post_id}`));
  STYLES.setPostListStyles({
    footer: { likeIconButton: call('host'), commentButton: call('host comments') },
  });
  show({
    post: { isLiked: true },
    footerProps: {
      likeIconButton: call('screen'),
      commentButton: call('comments'),
      saveButton: call('save'),
    },
  });
  // The accessible name joins the community's words for a like and a post, and the selected state
  // comes from isLiked.
  fireEvent.press(screen.getByRole('button', { name: 'Like post', selected: true }));
  fireEvent.press(screen.getByText('1 Comment'));
  fireEvent.press(screen.getByRole('button', { name: 'Save post' }));
  // The screen's "comments" is missing because the host's handler replaced it; "save" is there
  // because the host set none for that button.
  expect(calls).toEqual(['host', 'screen', 'Post Liked post1', 'host comments', 'save']);
  stop();
});

test('the author can be pressed where the host wants it, but not an anonymous one', () => {
  const onTap = jest.fn();
  const onOverlayMenuClick = jest.fn();
  // The icon is hidden on purpose: the menu button must still be found by its label and pressed.
  STYLES.setPostListStyles({ header: { onTap, showMenuIcon: false } });
  const { unmount } = show({
    post: { isEdited: true, createdAt: Date.now() },
    headerProps: { onOverlayMenuClick },
  });
  fireEvent.press(screen.getByText('Anna'));
  expect(onTap).toHaveBeenCalledWith(post.user);
  expect(screen.getByText('Community Manager')).toBeTruthy();
  expect(screen.getByText('now')).toBeTruthy();
  expect(screen.getByText('Edited')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: /^More options/ }));
  expect(onOverlayMenuClick).toHaveBeenCalledTimes(1);
  // Takes the first card away, so that the next search for "Anna" finds a single text.
  unmount();

  show({ post: { isAnonymous: true, uuid: 'cx-anonymous-user' } });
  fireEvent.press(screen.getByText('Anna'));
  // Still the one call from the first card; the press on the anonymous author added none.
  expect(onTap).toHaveBeenCalledTimes(1);
});

test('the menu of an author without a name names nobody', () => {
  // Converting without a users table yields an author with no name, and the label then ends after
  // "More options".
  show({ post: { user: convertSingleFeedPost({ post: served }).user } });
  expect(screen.getByRole('button', { name: 'More options' })).toBeTruthy();
});

test("the top comment stands under its own author's name, in the community's words", () => {
  // A renamed word has to reach both the title of the top comment and the count in the footer.
  CommunityConfigs.setCommunityConfigs([{ type: 'feed_metadata', value: { comment: 'answer' } }]);
  show({ isTopResponse: true });
  expect(screen.getByText('Top Answer')).toBeTruthy();
  expect(screen.getByText('Marek Żak')).toBeTruthy();
  expect(screen.getByText('MŻ')).toBeTruthy();
  expect(screen.getByText('1 Answer')).toBeTruthy();
});

test('an odd top comment by an odd member costs no more than itself', () => {
  // An object where a string belongs, cast past the type checker to stand for malformed data from
  // the service.
  const odd = { en: 'Marek' } as unknown as string;
  const { users, filteredComments } = convertSingleFeedPost({
    post: served,
    users: { [marek.uuid]: { ...marek, name: odd } },
    filteredComments: { [comment.id]: { ...comment, uuid: marek.uuid, text: odd } },
  });
  // Just the users and the comment are taken from the odd conversion; the post's own author stays
  // Anna. Finding the title shows that the card was still drawn.
  show({ post: { users, filteredComments }, isTopResponse: true });
  expect(screen.getByText('Top Comment')).toBeTruthy();
});

test('topics show by name, as soon as the store knows them', () => {
  show({ post: { topics: ['topic1', 'unknown'] } });
  // Sent after the first render, so the name can appear only if the card follows the store; act
  // lets React finish that update before the check.
  act(() => dispatch({ type: 'SET_TOPICS', body: { topics: [{ id: 'topic1', name: 'Series' }] } as never }));
  expect(screen.getByText('Series')).toBeTruthy();
});

test('a post of custom attachments is for the host to show', () => {
  const custom = { attachmentType: 5, attachmentMeta: { id: '' } };
  show({ post: { attachments: [custom, custom] }, customWidgetPostView: <Text>Widget</Text> });
  expect(screen.getByText('Widget')).toBeTruthy();
  // The host's view replaces the card's own header too. queryByText returns null for a missing
  // text, where getByText would throw.
  expect(screen.queryByText('Anna')).toBeNull();
});
