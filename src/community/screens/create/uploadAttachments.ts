import { keptFiles } from '@/platform/keptFiles';
import { mediaTools } from '@/platform/mediaTools';
import type { UnsentAttachment } from '../../client/CXFeedClient';
import {
  DOCUMENT_ATTACHMENT_TYPE,
  IMAGE_ATTACHMENT_TYPE,
  VIDEO_ATTACHMENT_TYPE,
} from '../../client/constants';
import type { CXFeedPostAttachment, CXFeedPostAttachmentMeta } from '../../client/requests';
import { uploadFilesToAWS } from '../../client/uploadFilesToAWS';

const FILES = [IMAGE_ATTACHMENT_TYPE, VIDEO_ATTACHMENT_TYPE, DOCUMENT_ATTACHMENT_TYPE];
/** Milliseconds into a film: openings are dark. */
const THUMBNAIL_TIME = 10_000;

/** What has arrived in the media store: another try of a post sends only the rest. */
const uploaded = new WeakMap<UnsentAttachment, CXFeedPostAttachment>();

const isFile = ({ attachmentType }: UnsentAttachment) => FILES.includes(attachmentType);

export const lacksCopy = (attachment: UnsentAttachment) => isFile(attachment) && !attachment.keptAs;

/** With copies of its files that outlast a restart. Where there is no room for one the file does until then. */
export const copyFiles = (attachments: readonly UnsentAttachment[]) =>
  Promise.all(
    attachments.map(async (attachment) => {
      if (!lacksCopy(attachment)) return attachment;
      const keptAs = await keptFiles.keep(attachment.attachmentMeta.url ?? '').catch(() => undefined);
      return { ...attachment, keptAs };
    }),
  );

async function uploadThumbnail({ url = '', name = '' }: CXFeedPostAttachmentMeta) {
  const picture = await mediaTools.createThumbnail(url, THUMBNAIL_TIME);
  const { Location } = await uploadFilesToAWS({
    url: picture,
    name: name && `${name.slice(0, Math.max(0, name.lastIndexOf('.')))}.jpeg`,
    format: 'image/jpeg',
  });
  return Location;
}

async function upload(file: UnsentAttachment, onProgress: (percent: number) => void) {
  const former = uploaded.get(file);
  if (former) return former;
  const { attachmentType, attachmentMeta, keptAs } = file;
  const copy = keptAs && (await keptFiles.addressOf(keptAs));
  const meta = copy ? { ...attachmentMeta, url: copy } : attachmentMeta;
  const isFilm = attachmentType === VIDEO_ATTACHMENT_TYPE;
  // A film does without.
  const thumbnailUrl = isFilm ? await uploadThumbnail(meta).catch(() => undefined) : undefined;
  const { Location: url } = await uploadFilesToAWS(meta, { onProgress });
  const attachment = { attachmentType, attachmentMeta: { ...meta, thumbnailUrl, url } };
  uploaded.set(file, attachment);
  return attachment;
}

/**
 * Puts the files of a post into the media store, and gives its attachments as the service takes them. The given ones
 * stay as they are, for another try. The progress is the mean over the files, in per cent.
 */
export async function uploadAttachments(
  attachments: readonly UnsentAttachment[],
  onProgress: (percent: number) => void,
): Promise<CXFeedPostAttachment[]> {
  const progress = new Map(attachments.filter(isFile).map((file) => [file, uploaded.has(file) ? 100 : 0]));
  const follow = (file: UnsentAttachment) => (percent: number) => {
    progress.set(file, percent);
    onProgress([...progress.values()].reduce((sum, one) => sum + one, 0) / progress.size);
  };
  const uploads = attachments.map((attachment) =>
    isFile(attachment) ? upload(attachment, follow(attachment)) : attachment,
  );
  // Another try begins when nothing of this one is under way any more.
  await Promise.allSettled(uploads);
  return Promise.all(uploads);
}
