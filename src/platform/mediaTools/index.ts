/*
 * Compresses films and takes pictures of them on a phone. Describing a copy reads its metadata, so
 * an empty copy fails there and `compressVideo` describes the original instead.
 */
import { File } from 'expo-file-system';
import { getThumbnailAsync } from 'expo-video-thumbnails';
import { getVideoMetaData, Video } from 'react-native-compressor';
import type { CompressedVideo, MediaTools } from './types';

async function describe(uri: string): Promise<CompressedVideo> {
  const { duration } = await getVideoMetaData(uri);
  return { uri, size: new File(uri).size, duration };
}

export const mediaTools: MediaTools = {
  // Androids without a fitting encoder fail, or give an empty file and call it done.
  compressVideo: (uri) =>
    Video.compress(uri)
      .then(describe)
      .catch(() => describe(uri)),
  async createThumbnail(uri, time) {
    const { duration } = await getVideoMetaData(uri);
    // The duration is in seconds, the time in milliseconds: at 20000 in a film of 12 seconds, the
    // picture is taken at 12000.
    const { uri: picture } = await getThumbnailAsync(uri, { time: Math.min(time, duration * 1000) });
    return picture;
  },
};
