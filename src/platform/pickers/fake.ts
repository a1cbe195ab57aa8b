import type { PickedDocument, PickedMedia, Pickers } from './types';

/** What the viewer chooses next; nothing is a cancelled choice. */
export const fakePickers = {
  media: undefined as PickedMedia[] | undefined,
  documents: [] as PickedDocument[],
  /** How the choosers were opened. */
  opened: [] as { kind: string; count?: number }[],
};

export const pickers: Pickers = {
  async selectImageVideo(kind, count) {
    fakePickers.opened.push({ kind, count });
    const { media } = fakePickers;
    return media ? { assets: media.slice(0, count) } : { didCancel: true };
  },
  async selectDocument() {
    fakePickers.opened.push({ kind: 'document' });
    return fakePickers.documents;
  },
};
