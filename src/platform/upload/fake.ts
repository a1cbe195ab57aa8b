import type { Upload, UploadFile } from './types';

export const fakeUploads = {
  /** In the order in which they began. */
  begun: [] as Upload[],
  /** Tests can replace it to fail, or to wait. */
  answer: async ({ uri }: Upload) => ({ Location: `https://media.example.com/${uri.split('/').at(-1)}` }),
};

export const uploadFile: UploadFile = async (upload) => {
  fakeUploads.begun.push(upload);
  const answer = await fakeUploads.answer(upload);
  upload.onProgress?.(100);
  return answer;
};
