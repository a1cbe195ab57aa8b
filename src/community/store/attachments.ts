import type { PickedDocument, PickedMedia } from '@/platform/pickers/types';
import type { TemporaryPost, UnsentAttachment } from '../client/CXFeedClient';
import {
  CUSTOM_ATTACHMENT_TYPE,
  DOCUMENT_ATTACHMENT_TYPE,
  IMAGE_ATTACHMENT_TYPE,
  LINK_ATTACHMENT_TYPE,
  POLL_ATTACHMENT_TYPE,
  VIDEO_ATTACHMENT_TYPE,
} from '../client/constants';
import type { CXFeedPostAttachment, CXFeedPostAttachmentMeta } from '../client/requests';
import type { OgTags } from '../client/served';
import type { CXAttachmentMetaViewData, CXAttachmentViewData, CXComposedPoll } from './records';

// What a post to send is made of: picked files, links found in its text, a composed poll.

const emptyMeta = {
  entityId: '',
  format: '',
  name: '',
  ogTags: { title: '', description: '', url: '', image: '' },
  size: 0,
  duration: 0,
  pageCount: 0,
  url: '',
};

const attach = (attachmentType: number, meta: CXFeedPostAttachmentMeta): CXFeedPostAttachment => ({
  attachmentType,
  attachmentMeta: { ...emptyMeta, ...meta },
});

/** Some recordings have no readable duration, so their type tells too. */
export const convertImageVideoMetaData = (media: readonly PickedMedia[]) =>
  media.map(({ type, fileName, fileSize, duration = 0, uri }) => {
    const seconds = Number.isFinite(duration) ? duration : 0;
    const isVideo = seconds > 0 || type.startsWith('video/');
    return attach(isVideo ? VIDEO_ATTACHMENT_TYPE : IMAGE_ATTACHMENT_TYPE, {
      format: type,
      name: fileName,
      size: fileSize,
      duration: Math.round(seconds),
      url: uri,
    });
  });

export const convertDocumentMetaData = (documents: readonly PickedDocument[]) =>
  documents.map(({ type, name, size, uri }) =>
    attach(DOCUMENT_ATTACHMENT_TYPE, { format: type, name, size, url: uri }),
  );

export const convertLinkMetaData = (links: readonly OgTags[]) =>
  links.map((ogTags) => attach(LINK_ATTACHMENT_TYPE, { ogTags }));

/** An existing poll keeps its id. */
export const convertPollMetaData = (poll: CXComposedPoll | CXAttachmentMetaViewData) =>
  attach(POLL_ATTACHMENT_TYPE, {
    entityId: 'id' in poll ? poll.id : '',
    title: poll.title,
    options: poll.options?.map(({ text }) => text),
    expiryTime: poll.expiryTime,
    multipleSelectState: poll.multipleSelectState,
    multipleSelectNumber: poll.multipleSelectNumber,
    pollType: poll.pollType,
    isAnonymous: poll.isAnonymous,
    allowAddOption: poll.allowAddOption,
  });

/** Of a post that is edited: as it came, so it goes back. */
export const convertToServedAttachment = ({
  attachmentType,
  attachmentMeta,
}: CXAttachmentViewData): CXFeedPostAttachment => {
  if (attachmentType === POLL_ATTACHMENT_TYPE) return convertPollMetaData(attachmentMeta);
  const { id: entityId, options: _, ...meta } = attachmentMeta;
  return { attachmentType, attachmentMeta: { ...meta, ...(entityId && { entityId }) } };
};

/** All that a post has, in the order in which it is sent. Beside a poll go no links, since they would hide it. */
export const joinAttachments = (
  media: readonly UnsentAttachment[],
  links: readonly CXFeedPostAttachment[],
  poll?: CXComposedPoll,
  meta: Record<string, unknown> = {},
): UnsentAttachment[] => [
  ...media,
  ...(poll ? [convertPollMetaData(poll)] : links),
  ...(Object.keys(meta).length ? [{ attachmentType: CUSTOM_ATTACHMENT_TYPE, attachmentMeta: { meta } }] : []),
];

export function convertToTemporaryPost(
  attachments: UnsentAttachment[],
  heading: string,
  text: string,
  topics: string[],
  isAnonymous = false,
): TemporaryPost {
  const createdAt = Date.now();
  return {
    id: `-${createdAt}`,
    tempId: `-${createdAt}`,
    createdAt,
    attachments,
    heading,
    text,
    topics,
    isAnonymous,
  };
}
