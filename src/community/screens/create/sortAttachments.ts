/*
 * Splits a post's attachments into lists by kind and converts each one to the form in which the
 * service takes it, keeping their order within a list.
 */
import {
  DOCUMENT_ATTACHMENT_TYPE,
  IMAGE_ATTACHMENT_TYPE,
  LINK_ATTACHMENT_TYPE,
  POLL_ATTACHMENT_TYPE,
  VIDEO_ATTACHMENT_TYPE,
} from '../../client/constants';
import type { CXFeedPostAttachment } from '../../client/requests';
import { convertToServedAttachment } from '../../store/attachments';
import type { CXAttachmentViewData } from '../../store/records';

const kinds: Record<number, 'media' | 'documents' | 'links' | 'polls'> = {
  [IMAGE_ATTACHMENT_TYPE]: 'media',
  [VIDEO_ATTACHMENT_TYPE]: 'media',
  [DOCUMENT_ATTACHMENT_TYPE]: 'documents',
  [LINK_ATTACHMENT_TYPE]: 'links',
  [POLL_ATTACHMENT_TYPE]: 'polls',
};

/** What a post has, by its kinds, and ready to be sent back. */
export function sortAttachments(attachments: readonly CXAttachmentViewData[] = []) {
  // Makes a new array for each list; a shared one would mix the kinds.
  const none = (): CXFeedPostAttachment[] => [];
  const sorted = { media: none(), documents: none(), links: none(), polls: none(), others: none() };
  for (const attachment of attachments) {
    // A type that the table lacks lands in the others instead of being dropped, so an edit can
    // still send it back.
    sorted[kinds[attachment.attachmentType] ?? 'others'].push(convertToServedAttachment(attachment));
  }
  return sorted;
}
