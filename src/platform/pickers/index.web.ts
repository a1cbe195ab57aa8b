import { readVideo } from '@/platform/mediaTools/readVideo';
import type { Pickers } from './types';

const accepted = { photo: 'image/*', video: 'video/*', mixed: 'image/*,video/*' };

/** Safari clears away a field that isn't on the page while the viewer still chooses. */
const field = Object.assign(document.createElement('input'), { type: 'file', hidden: true });
document.body.append(field);

/** Nothing when the viewer cancels. */
function chooseFiles(accept: string, multiple: boolean) {
  Object.assign(field, { accept, multiple, value: '' });
  return new Promise<File[]>((resolve) => {
    field.onchange = () => resolve([...(field.files ?? [])]);
    field.oncancel = () => resolve([]);
    field.click();
  });
}

export const pickers: Pickers = {
  async selectImageVideo(kind, count) {
    const files = await chooseFiles(accepted[kind], count !== 1);
    if (!files.length) return { didCancel: true };
    const assets = files.slice(0, count).map(async (file) => {
      const uri = URL.createObjectURL(file);
      const { type, name: fileName, size: fileSize } = file;
      if (!type.startsWith('video/')) return { uri, type, fileName, fileSize };
      return { uri, type, fileName, fileSize, duration: await readVideo(uri, ({ duration }) => duration) };
    });
    return { assets: await Promise.all(assets) };
  },

  async selectDocument() {
    const type = 'application/pdf';
    const files = await chooseFiles(type, true);
    return files.map((file) => ({
      // Of another type, a page for example, it would run with the app's storage when it is opened.
      uri: URL.createObjectURL(file.slice(0, file.size, type)),
      type,
      name: file.name,
      size: file.size,
    }));
  },
};
