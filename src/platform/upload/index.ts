/*
 * Sends a file with Expo's upload and lets readAnswer judge the reply, so a refusing status
 * rejects.
 */
import { File } from 'expo-file-system';
import { readAnswer } from './readAnswer';
import type { UploadFile } from './types';

export const uploadFile: UploadFile = async ({ uri, type, url, headers, onProgress, signal }) => {
  const { status, body } = await new File(uri).upload(url, {
    httpMethod: 'PUT',
    headers: { ...headers, 'Content-Type': type },
    signal,
    // 50 of 200 bytes give 25.
    onProgress: ({ bytesSent, totalBytes }) => onProgress?.((100 * bytesSent) / totalBytes),
  });
  return readAnswer(status, body);
};
