export const FeedScreenNames = {
  UNIVERSAL_FEED: 'UniversalFeed',
  POST_LIKES_LIST: 'PostLikesList',
  CREATE_POST: 'CreatePost',
  POST_DETAIL: 'PostDetail',
  POSTS_LIST: 'PostsList',
  TOPIC_FEED: 'TopicFeed',
  CAROUSEL_SCREEN: 'CarouselScreen',
  NOTIFICATION_LIST: 'NotificationList',
  NOTIFICATION_FEED: 'NotificationFeed',
  POLL_RESULT: 'PollResult',
  CREATE_POLL_SCREEN: 'CreatePollScreen',
  USER_ONBOARDING_SCREEN: 'UserOnboardingScreen',
  SEARCH_SCREEN: 'CXFeedSearchScreen',
} as const;

/** What opened the post's screen: the second parameter of its route. */
export const NAVIGATED_FROM_POST = 'FROM_POST';
export const NAVIGATED_FROM_COMMENT = 'FROM_COMMENTS';
export const NAVIGATED_FROM_NOTIFICATION = 'FROM_NOTIFICATION';

export const FeedType = {
  PERSONALISED_FEED: 'PERSONALISED_FEED',
  UNIVERSAL_FEED: 'UNIVERSAL_FEED',
} as const;
export type FeedType = (typeof FeedType)[keyof typeof FeedType];
