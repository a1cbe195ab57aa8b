/*
 * Reads the file into a blob, then puts it with an XMLHttpRequest whose events settle the promise.
 */
import { readAnswer } from './readAnswer';
import type { UploadFile } from './types';

/** Of all requests only this old kind tells how far a file has got. */
export const uploadFile: UploadFile = async ({ uri, type, url, headers = {}, onProgress, signal }) => {
  // The signal also ends this reading, when there is no request to abort yet.
  const file = await (await fetch(uri, { signal })).blob();
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    // Headers can be set only once the request is open.
    request.open('PUT', url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.setRequestHeader('Content-Type', type);
    request.upload.onprogress = ({ loaded, total }) => onProgress?.((100 * loaded) / total);
    request.onerror = () => reject(new Error('The connection was lost during an upload'));
    request.onabort = () => reject(new Error('The upload was given up'));
    signal?.addEventListener('abort', () => request.abort());
    request.onload = () => {
      // An error thrown in this handler wouldn't reach the promise by itself, so readAnswer's is
      // passed on.
      try {
        resolve(readAnswer(request.status, request.responseText));
      } catch (error) {
        reject(error);
      }
    };
    request.send(file);
  });
};
