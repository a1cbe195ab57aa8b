export const PlaybackResizeMode = { COVER: 'COVER', CONTAIN: 'CONTAIN', STRETCH: 'STRETCH' } as const;
export type PlaybackResizeMode = (typeof PlaybackResizeMode)[keyof typeof PlaybackResizeMode];

/** What the video element calls them. */
const PlaybackResizeModeValues = {
  [PlaybackResizeMode.COVER]: 'cover',
  [PlaybackResizeMode.CONTAIN]: 'contain',
  [PlaybackResizeMode.STRETCH]: 'stretch',
} as const;

const isResizeMode = (key?: string): key is PlaybackResizeMode =>
  key !== undefined && Object.hasOwn(PlaybackResizeModeValues, key);

/** The key may come from the remote configuration; for one that doesn't exist the element decides. */
export function mapResizeModeKeyToValue(key?: string) {
  return isResizeMode(key) ? PlaybackResizeModeValues[key] : undefined;
}
