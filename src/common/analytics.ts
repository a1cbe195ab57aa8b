/**
 * Names the analytics events and contexts and builds the schema address under which each is
 * described. The constant objects supply the values and the types of the same name restrict
 * callers to them, so an event or context name and a version go into one address. Two checks at
 * the end share one list of start events.
 */
export const TrackEvent = {
  APPLICATION_READY: 'application_ready',
  ACCOUNT_CREATED: 'account_created',
  ACCOUNT_UPDATED: 'account_updated',
  PLAYER_READY: 'player_ready',
  SUBSCRIPTION_CANCELED: 'subscription_canceled',
  SUBSCRIPTION_CREATED: 'subscription_created',
  SUBSCRIPTION_UPDATED: 'subscription_updated',
  TRANSACTION_PAID: 'transaction_paid',
  TRANSACTION_REFUNDED: 'transaction_refunded',
  VIDEO_BUFFER_END: 'video_buffer_end',
  VIDEO_BUFFER_START: 'video_buffer_start',
  VIDEO_FAIL: 'video_fail',
  VIDEO_PLAYING: 'video_playing',
  VIDEO_START: 'video_start',
  VIDEO_STOP: 'video_stop',
  VIDEO_SEEK: 'video_seek',
  APPLICATION_LOGIN: 'application_login',
  ITEM_FOCUS: 'item_focus',
  ITEM_SELECTED: 'item_selected',
  SEARCH: 'search',
  PAGE_VIEW: 'pageView',
  GLOBAL_CONTEXT: 'global_context',
  ITEM_DOWNLOAD_START: 'item_download_start',
  ITEM_DOWNLOAD_END: 'item_download_end',
  ITEMS_PRESENTED: 'items_presented',
  AD_START: 'ad_start',
  AD_SKIP: 'ad_skip',
  AD_END: 'ad_end',
  AD_STOP: 'ad_stop',
} as const;
/**
 * The union of the values, not of the keys: 'pageView' fits, 'PAGE_VIEW' doesn't.
 */
export type TrackEvent = (typeof TrackEvent)[keyof typeof TrackEvent];

export const EventContext = {
  USER_CONTEXT: 'user_context',
  CLIENT_CONTEXT: 'client_context',
  PLAYBACK_CONTEXT: 'playback_context',
  ATTRIBUTION_CONTEXT: 'attribution_context',
} as const;
export type EventContext = (typeof EventContext)[keyof typeof EventContext];

export const SchemaVersion = {
  V100: '1-0-0',
  V101: '1-0-1',
  V102: '1-0-2',
  V110: '1-1-0',
  V120: '1-2-0',
  V200: '2-0-0',
  V210: '2-1-0',
  V300: '3-0-0',
  V310: '3-1-0',
} as const;
export type SchemaVersion = (typeof SchemaVersion)[keyof typeof SchemaVersion];

export function trackerSchema(name: TrackEvent | EventContext, version: SchemaVersion = SchemaVersion.V100) {
  // For `SEARCH` without a version the address ends in "/search/jsonschema/1-0-0".
  return `iglu:com.vestrel/${name}/jsonschema/${version}`;
}

/**
 * Typed as plain strings because `includes` would otherwise refuse the unrestricted `string` that
 * both checks below take.
 */
const START_EVENTS: readonly string[] = [TrackEvent.APPLICATION_READY, TrackEvent.APPLICATION_LOGIN];

/** Events that aren't sent a second time. */
export function checkIfOneTimeEvent(event: string) {
  return START_EVENTS.includes(event);
}

/** Events that leave before anybody is known. */
export function excludeUserContext(event: string) {
  return START_EVENTS.includes(event);
}
