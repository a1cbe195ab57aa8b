/*
 * Pins which text leads where, among them those that fall back to the feed: no question mark, no
 * route at all, or no text.
 */
import { getRoute } from './getRoute';

test.each([
  ['route://post_detail?post_id=42', 'PostDetail', ['42', 'FROM_NOTIFICATION']],
  ['route://post_detail?post_id=42&comment_id=7', 'PostDetail', ['42', 'FROM_NOTIFICATION']],
  ['route://feed?type=universal', 'UniversalFeed', { navigationRoute: 'feed' }],
  ['route://create_post?x=1', 'CreatePost', undefined],
  ['route://create_post', 'UniversalFeed', {}],
  ['something else', 'UniversalFeed', {}],
  [undefined, 'UniversalFeed', {}],
])('%s', (text, route, params) => expect(getRoute(text)).toEqual({ route, params }));
