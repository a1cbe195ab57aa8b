/*
 * Passes events of the community feed to whoever has subscribed. A caller names an event and its
 * properties, and track hands both synchronously to the listeners in a module-wide set. Nothing is
 * kept, so a listener misses what was tracked before it subscribed. On top of this, a report is
 * turned into the event and properties that suit its type.
 */
import {
  COMMENT_TYPE,
  DOCUMENT_ATTACHMENT_TYPE,
  IMAGE_ATTACHMENT_TYPE,
  LINK_ATTACHMENT_TYPE,
  POST_TYPE,
  REPLY_TYPE,
  VIDEO_ATTACHMENT_TYPE,
} from './constants';

/**
 * Listeners get the texts, not the names, so a changed text, even if only in its case, is another
 * event to them.
 */
export const Events = {
  POST_CREATION_STARTED: 'Post creation started',
  USER_TAGGED_IN_POST: 'User tagged in a post',
  LINK_ATTACHED_IN_POST: 'link attached in the post',
  IMAGE_ATTACHED_TO_POST: 'Image attached to post',
  VIDEO_ATTACHED_TO_POST: 'Video attached to post',
  DOCUMENT_ATTACHED_TO_POST: 'Document attached in post',
  POST_CREATION_COMPLETED: 'Post creation completed',
  POST_PINNED: 'Post pinned',
  POST_UNPINNED: 'Post unpinned',
  POST_REPORTED: 'Post reported',
  POST_DELETED: 'Post deleted',
  FEED_OPENED: 'Feed opened',
  LIKE_LIST_OPEN: 'Like list open',
  COMMENT_LIST_OPEN: 'Comment list open',
  COMMENT_DELETED: 'Comment deleted',
  COMMENT_REPORTED: 'Comment reported',
  COMMENT_POSTED: 'Comment posted',
  REPLY_POSTED: 'Reply posted',
  REPLY_DELETED: 'Reply deleted',
  REPLY_REPORTED: 'Reply reported',
  POST_EDITED: 'Post edited',
  POST_LIKED: 'Post Liked',
} as const;
type EventName = (typeof Events)[keyof typeof Events];

export const Keys = {
  POST_ID: 'post_id',
  UUID: 'uuid',
  POST_TYPE: 'post_type',
  FEED_TYPE: 'feed_type',
  TAGGED_USER_UUID: 'tagged_user_uuid',
  TAGGED_USER_COUNT: 'tagged_user_count',
  LINK: 'link',
  IMAGE_COUNT: 'image_count',
  VIDEO_COUNT: 'video_count',
  DOCUMENT_COUNT: 'document_count',
  USER_TAGGED: 'user_tagged',
  LINK_ATTACHED: 'link_attached',
  IMAGE_ATTACHED: 'image_attached',
  VIDEO_ATTACHED: 'video_attached',
  DOCUMENT_ATTACHED: 'document_attached',
  TOPICS: 'topics',
  REPORT_REASON: 'report_reason',
  USER_STATE: 'user_state',
  COMMENT_ID: 'comment_id',
  COMMENT_REPLY_ID: 'comment_reply_id',
  YES: 'yes',
  NO: 'no',
  UNIVERSAL_FEED: 'universal_feed',
} as const;
type Key = (typeof Keys)[keyof typeof Keys];

/**
 * Keyed by the texts of Keys, so post_id and not POST_ID. A count has to be passed as a text, '3'
 * and not 3.
 */
export type Properties = { [Name in Key]?: string | readonly (string | { id: string; name: string })[] };
type Listener = (event: EventName, properties: Properties) => void;

/**
 * The same function added twice is held once, and the end of either subscription removes it.
 */
const listeners = new Set<Listener>();

export const CXFeedAnalytics = {
  track(event: EventName, properties: Properties = {}) {
    for (const listener of listeners) listener(event, properties);
  },
  /** Gives the function that ends the subscription. */
  subscribe(listener: Listener) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};

const postTypes: Record<number, string> = {
  [IMAGE_ATTACHMENT_TYPE]: 'image',
  [VIDEO_ATTACHMENT_TYPE]: 'video',
  [DOCUMENT_ATTACHMENT_TYPE]: 'document',
  [LINK_ATTACHMENT_TYPE]: 'link',
};

/**
 * The first attachment decides: an image followed by a document gives 'image'. An empty list looks
 * up 0, and a number without an entry gives 'text'.
 */
export const getPostType = (attachments: readonly { attachmentType: number }[] = []) =>
  postTypes[attachments[0]?.attachmentType ?? 0] ?? 'text';

interface Report {
  reportType: string;
  createdByUuid: string;
  postId: string;
  reportReason: string;
  postType?: string;
  commentId?: string;
  commentReplyId?: string;
}

/**
 * A report type that matches none of the three constants sends nothing.
 */
export function reportAnalytics({ reportType, createdByUuid, postId, reportReason, ...about }: Report) {
  const properties = { uuid: createdByUuid, post_id: postId, report_reason: reportReason };
  // Renamed to the spelling of Keys, so that the shorthand properties below get the names that
  // Properties allows.
  const { postType: post_type, commentId: comment_id, commentReplyId: comment_reply_id } = about;
  if (reportType === POST_TYPE) CXFeedAnalytics.track(Events.POST_REPORTED, { ...properties, post_type });
  if (reportType === COMMENT_TYPE) {
    // A commentReplyId given with a comment is left out; only a reply's event carries both ids.
    CXFeedAnalytics.track(Events.COMMENT_REPORTED, { ...properties, comment_id });
  }
  if (reportType === REPLY_TYPE) {
    CXFeedAnalytics.track(Events.REPLY_REPORTED, { ...properties, comment_id, comment_reply_id });
  }
}
