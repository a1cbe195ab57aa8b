import { buildSettings } from '@/platform/buildSettings';
import { uuid } from '@/platform/random';
import { uploadFile } from '@/platform/upload';
import type { CXFeedPostAttachmentMeta } from './requests';

interface Options {
  /** Where the media store keeps it. Without one the address doesn't tell whose it is: a post can be anonymous. */
  key?: string;
  /** In per cent. */
  onProgress?: (percent: number) => void;
}

/** Puts a file of this device into the media store. Rejects when that fails. */
export function uploadFilesToAWS(
  { url = '', name = '', format = '' }: CXFeedPostAttachmentMeta,
  { key = `files/post/${uuid()}/${name}`, onProgress }: Options = {},
) {
  const target = `${buildSettings.UPLOAD_URL}/${encodeURIComponent(key)}`;
  return uploadFile({ uri: url, type: format, url: target, onProgress });
}
