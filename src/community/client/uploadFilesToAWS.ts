import { createPatience } from '@/common/createPatience';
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

/** Seconds in which nothing of a file gets through: then it is lost. */
const PATIENCE = 60;

/** Puts a file of this device into the media store. Rejects when that fails. */
export async function uploadFilesToAWS(
  { url = '', name = '', format = '' }: CXFeedPostAttachmentMeta,
  { key = `files/post/${uuid()}/${name}`, onProgress }: Options = {},
) {
  const patience = createPatience(PATIENCE);
  try {
    return await uploadFile({
      uri: url,
      type: format,
      url: `${buildSettings.UPLOAD_URL}/${encodeURIComponent(key)}`,
      signal: patience.signal,
      onProgress(percent) {
        patience.renew();
        onProgress?.(percent);
      },
    });
  } finally {
    patience.end();
  }
}
