/*
 * Turns the link in a message into a screen and its params; what has no readable path leads to the
 * feed.
 */
import { FeedScreenNames, NAVIGATED_FROM_NOTIFICATION } from '../client/screenNames';

export const REGEX_TO_EXTRACT_PATH = /route:\/\/(.*?)\?/;
/**
 * matchAll throws without the g flag. Values come out as written, with no percent decoding.
 */
export const REGEX_TO_EXTRACT_PARAMS = /[?&]([^=#]+)=([^&#]*)/g;

export interface NotificationRoute {
  route: (typeof FeedScreenNames)[keyof typeof FeedScreenNames];
  params?: object;
}

/** Where a message of the community leads: "route://post_detail?post_id=42" to the post. */
export function getRoute(text = ''): NotificationRoute {
  const [, path] = text.match(REGEX_TO_EXTRACT_PATH) ?? [];
  const values = Object.fromEntries(
    [...text.matchAll(REGEX_TO_EXTRACT_PARAMS)].map(([, name, value]) => [name, value]),
  );
  const { UNIVERSAL_FEED, POST_DETAIL, CREATE_POST } = FeedScreenNames;
  if (!path) return { route: UNIVERSAL_FEED, params: {} };
  if (path === 'post_detail') {
    return { route: POST_DETAIL, params: [values.post_id, NAVIGATED_FROM_NOTIFICATION] };
  }
  if (path === 'create_post') return { route: CREATE_POST };
  return { route: UNIVERSAL_FEED, params: { navigationRoute: path } };
}
