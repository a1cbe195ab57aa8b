/*
 * Builds two short captions: one counts the images and videos in a list, the other writes a
 * timestamp as a date and a time.
 */
import {
  IMAGE_ATTACHMENT_TYPE,
  PHOTO_TEXT,
  PHOTOS_TEXT,
  VIDEO_ATTACHMENT_TYPE,
  VIDEO_TEXT,
  VIDEOS_TEXT,
} from '../../client/constants';
import type { ServedAttachment } from '../../client/served';

const OFFSET_MINUTES = 330;

/** "2 photos, 1 video"; nothing for a single one. */
export function countMedia(media: readonly ServedAttachment[]) {
  if (media.length < 2) return '';
  const count = (type: number, one: string, many: string) => {
    const { length } = media.filter(({ attachmentType }) => attachmentType === type);
    // The empty array vanishes in flat(), so a kind with no items leaves no stray comma.
    return length ? `${length} ${length > 1 ? many : one}` : [];
  };
  return [
    count(IMAGE_ATTACHMENT_TYPE, PHOTO_TEXT, PHOTOS_TEXT),
    count(VIDEO_ATTACHMENT_TYPE, VIDEO_TEXT, VIDEOS_TEXT),
  ]
    .flat()
    .join(', ');
}

/** In the time of UTC+05:30, wherever the device is: "05 Mar 2025, 01:30". */
export function describeMoment(time: number) {
  // Shifting the instant and then formatting it as UTC gives the +05:30 clock: 20:00 UTC reads as
  // 01:30 on the next day.
  const shifted = new Date(time + OFFSET_MINUTES * 60_000);
  const format = (options: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat('en-IN', { ...options, timeZone: 'UTC' }).format(shifted);
  // Dates in en-IN can come with hyphens.
  const date = format({ day: '2-digit', month: 'short', year: 'numeric' }).replace(/-/g, ' ');
  return `${date}, ${format({ hour: '2-digit', minute: '2-digit', hourCycle: 'h23' })}`;
}
