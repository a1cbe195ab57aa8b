import { previewOf } from '../previewOf.ts';
import type { Attachment, Poll } from '../records.ts';
import { documents } from './documents.ts';
import type { MemberName } from './members.ts';
import type { SnapshotName } from './snapshots.ts';

const IMAGE = 1;
const VIDEO = 2;
const DOCUMENT = 3;
const LINK = 4;
const CUSTOM = 5;

/** A poll as a seeded post carries it; it is opened when the server starts. */
export interface SeededPoll extends Pick<Poll, 'title' | 'type' | 'rule' | 'number'> {
  options: string[];
  isAnonymous?: boolean;
  allowsOptions?: boolean;
  /** Hours from the start; below 0 it is over. */
  endsIn: number;
  /** How many members have chosen each option. */
  votes: number[];
  /** Who hasn't voted, so that there is something left to do. */
  without?: MemberName[];
}

const picture = (url: string): Attachment => ({
  attachment_type: IMAGE,
  attachment_meta: { name: url.split('/').at(-1), url, format: 'image/svg+xml' },
});

export const snapshot = (name: SnapshotName) => picture(`/images/community/snapshots/${name}`);

/** A title's picture without words; the kinds are those of posters. */
export const still = (id: string, kind = 'billboard_1280x720') => picture(`/images/en/${id}/${kind}`);

export const poster = (id: string) => still(id, 'portrait_800x1200');

export const clip = (name: string, duration: number, size: number): Attachment => ({
  attachment_type: VIDEO,
  attachment_meta: {
    name: `${name}.mp4`,
    url: `/media/clips/${name}.mp4`,
    thumbnail_url: `/media/stills/${name}.webp`,
    format: 'video/mp4',
    duration,
    size,
  },
});

export const document = (name: keyof typeof documents): Attachment => ({
  attachment_type: DOCUMENT,
  attachment_meta: {
    name: `${name}.pdf`,
    url: `/files/${encodeURIComponent(name)}/${encodeURIComponent(name)}.pdf`,
    format: 'application/pdf',
    page_count: documents[name].pages.length,
    size: documents[name].size,
  },
});

export const link = (url: string): Attachment => ({
  attachment_type: LINK,
  attachment_meta: { og_tags: previewOf(url) },
});

export const custom = (meta: Record<string, unknown>): Attachment => ({
  attachment_type: CUSTOM,
  attachment_meta: { meta },
});
