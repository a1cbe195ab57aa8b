import { buildSettings } from '@/platform/buildSettings';
import { uuid } from '@/platform/random';
import { uploadFile } from '@/platform/upload';

interface MediaFile {
  uri: string;
  type: string;
  name: string;
}

/** Puts a file into the media store. Without a key its address tells nothing of its author. */
export const uploadMedia = (
  { uri, type, name }: MediaFile,
  {
    key = `files/post/${uuid()}/${name}`,
    onProgress,
  }: { key?: string; onProgress?(percent: number): void } = {},
) => uploadFile({ uri, type, url: `${buildSettings.UPLOAD_URL}/${encodeURIComponent(key)}`, onProgress });
