import { type Frame, FrameType } from './asset';
import { TIME_BREAK_TILL_LAST_MOMENT } from './constants';

export const PlaylistItemType = { PLAY_CONTENT: 'PLAY_CONTENT', PLAY_ADS: 'PLAY_ADS' } as const;
export type PlaylistItemType = (typeof PlaylistItemType)[keyof typeof PlaylistItemType];

/** A stretch of the stream: the title itself or an advertisement break, in seconds. */
export interface PlaylistItem {
  type: PlaylistItemType;
  start: number;
  end: number;
}

export function isPlayingAd(frameType?: string) {
  return frameType === FrameType.ADS;
}

export function hasPreRollAds(frames?: Frame[]) {
  const first = frames?.[0];
  return isPlayingAd(first?.type) && first?.start === 0;
}

export function hasAds(frames?: Frame[]) {
  return frames?.some(({ type }) => isPlayingAd(type));
}

export function isAdPlaylist(item?: PlaylistItem) {
  return item?.type === PlaylistItemType.PLAY_ADS;
}

/** Seconds until the break is over. */
export function adCountdown(item?: { end?: number }, currentSecond = 0) {
  return (item?.end ?? 0) - Math.round(currentSecond);
}

/** After a break the viewer sees the last moments before it again. */
export function getInitialPlaylistStartTime(item?: PlaylistItem) {
  if (!item) return 0;
  return item.type === PlaylistItemType.PLAY_CONTENT && item.start > 0
    ? Math.max(0, item.start - TIME_BREAK_TILL_LAST_MOMENT)
    : item.start;
}

/** Compares by position: the current item may be a copy that came back from a cast receiver. */
export function getNextPlaylistItem(current?: PlaylistItem, playlist: PlaylistItem[] = []) {
  const index = playlist.findIndex(({ start, end }) => start === current?.start && end === current?.end);
  return index < 0 ? undefined : playlist[index + 1];
}
