import { type Frame, FrameType } from './asset';
import { TIME_BREAK_TILL_LAST_MOMENT } from './constants';
import { list, number, record, text } from './shapes';

export const PlaylistItemType = { PLAY_CONTENT: 'PLAY_CONTENT', PLAY_ADS: 'PLAY_ADS' } as const;
export type PlaylistItemType = (typeof PlaylistItemType)[keyof typeof PlaylistItemType];

/** A stretch of the stream: the title itself or an advertisement break, in seconds. */
export interface PlaylistItem {
  type: PlaylistItemType;
  start: number;
  end: number;
}

/** A stretch without a start begins with the film, or where the one before it ends. */
export const playlistShape = list(
  record<PlaylistItem>({ type: text, start: (second) => number(second) ?? 0, end: number }, 'end'),
);

const adMembers = { id: text, start: number, end: number };

export const framesShape = list(record<Frame>({ ...adMembers, type: text, ads: list(record(adMembers)) }));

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

/** The viewer sees the last moments again, but no advertisements: `frames` tell where those were. */
export function getInitialPlaylistStartTime(item?: PlaylistItem, frames: Frame[] = []) {
  if (!item) return 0;
  const { type, start } = item;
  if (type !== PlaylistItemType.PLAY_CONTENT) return start;
  const breaks = frames.filter((frame) => isPlayingAd(frame.type) && frame.end <= start);
  return Math.max(0, start - TIME_BREAK_TILL_LAST_MOMENT, ...breaks.map(({ end }) => end));
}

/** What is left of a title from another place than the one for which the playlist was made. */
export function moveStart(playlist: PlaylistItem[], place: number) {
  const first = playlist.find((item) => !isAdPlaylist(item));
  return playlist.flatMap((item) => {
    if (isAdPlaylist(item)) return item.start === 0 || item.start >= place ? item : [];
    const start = item === first ? place : Math.max(place, item.start);
    return start < item.end ? { ...item, start } : [];
  });
}

/** Compares by position: the current item may be a copy that came back from a cast receiver. */
export function getNextPlaylistItem(current?: PlaylistItem, playlist: PlaylistItem[] = []) {
  const index = playlist.findIndex(({ start, end }) => start === current?.start && end === current?.end);
  return index < 0 ? undefined : playlist[index + 1];
}
