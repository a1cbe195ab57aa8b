import type { Upload, UploadFile } from './types';

export const fakeUploads = {
  /** In the order in which they began. */
  begun: [] as Upload[],
  /** Tests can replace it to fail, or to wait. */
  answer: async ({ uri }: Upload) => ({ Location: `https://media.example.com/${uri.split('/').at(-1)}` }),
};

export const uploadFile: UploadFile = async (upload) => {
  fakeUploads.begun.push(upload);
  const end = new Promise<never>((_, reject) => {
    upload.signal?.addEventListener('abort', () => reject(new Error('The upload was given up')));
  });
  const answer = await Promise.race([fakeUploads.answer(upload), end]);
  upload.onProgress?.(100);
  return answer;
};
