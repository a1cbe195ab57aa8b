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

/** Milliseconds in which nothing of a file gets through: then it is lost. */
const PATIENCE = 60_000;

/** Puts a file of this device into the media store. Rejects when that fails. */
export function uploadFilesToAWS(
  { url = '', name = '', format = '' }: CXFeedPostAttachmentMeta,
  { key = `files/post/${uuid()}/${name}`, onProgress }: Options = {},
) {
  const target = `${buildSettings.UPLOAD_URL}/${encodeURIComponent(key)}`;
  return new Promise<{ Location: string }>((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(() => reject(new Error('An upload has come to a stop')), PATIENCE);
    };
    wait();
    uploadFile({
      uri: url,
      type: format,
      url: target,
      onProgress(percent) {
        wait();
        onProgress?.(percent);
      },
    })
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
}
