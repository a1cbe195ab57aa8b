/*
 * Checks the words and the theme together with the shared objects behind them, CommunityConfigs,
 * messages and STYLES. What one step sets stays for the next, so the order of the steps matters.
 */
import { CommunityConfigs } from './holders';
import { messages, updateVariables } from './messages';
import { STYLES, themeColors } from './theme';
import { communityWord, countedWord, WordAction } from './words';

test('texts speak of posts, comments and likes in the community’s own words', () => {
  expect([messages.PIN_THIS_POST, messages.POST_LIKES]).toEqual(['Pin this Post', 'Post likes']);
  const value = { post: 'question', comment: 'answer', likeEntityVariable: { entityName: 'upvote' } };
  CommunityConfigs.setCommunityConfigs([{ type: 'media_limits' }, { type: 'feed_metadata', value }]);
  // communityWord asks the configs at each call; the messages are renewed here.
  updateVariables();
  expect([messages.POST_DELETE, messages.COMMENT_DELETE, messages.POST_LIKES]).toEqual([
    'Question Deleted!',
    'Answer Deleted!',
    'Question upvotes',
  ]);
  expect(communityWord('post', WordAction.allCapitalSingular)).toBe('QUESTION');
  // Only a count above 1 takes the plural, so 0 gives "Upvote".
  expect([0, 1, 2].map((count) => countedWord('like', count))).toEqual(['Upvote', 'Upvote', 'Upvotes']);

  // Without feed_metadata the words fall back to post, comment and like.
  CommunityConfigs.setCommunityConfigs([]);
  updateVariables();
  expect([messages.POST_DELETE, messages.PIN_THIS_POST]).toEqual(['Post Deleted!', 'Pin this post']);
});

test('a host’s theme is laid over the present one, its styles replace a group', () => {
  STYLES.setTheme({
    hue: 0,
    isDarkTheme: true,
    primaryColor: '#FFA500',
    fontTypes: { fontFamilyBold: 'Own' },
  });
  expect([STYLES.$HUE, STYLES.$FONT_TYPES.BOLD, STYLES.$FONT_TYPES.LIGHT]).toEqual([0, 'Own', 'Roboto']);
  expect(themeColors()).toMatchObject({ primary: '#FFA500', text: '#ffffff', background: '#000000' });
  // null keeps the hue 0 of the call before, while false does switch the dark mode off.
  STYLES.setTheme({ hue: null, isDarkTheme: false });
  expect([STYLES.$HUE, themeColors().background]).toEqual([0, '#ffffff']);

  STYLES.setPollStyle({ pollOptionOtherColor: 'grey', votesCountStyles: {} });
  STYLES.setPollStyle({ pollOptionSelectedColor: 'red' });
  expect(STYLES.$POLL_STYLE).toEqual({ pollOptionSelectedColor: 'red' });
});
