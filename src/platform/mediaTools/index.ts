import { File } from 'expo-file-system';
import { getThumbnailAsync } from 'expo-video-thumbnails';
import { getVideoMetaData, Video } from 'react-native-compressor';
import type { MediaTools } from './types';

export const mediaTools: MediaTools = {
  async compressVideo(uri) {
    const compressed = await Video.compress(uri);
    const { duration } = await getVideoMetaData(compressed);
    return { uri: compressed, size: new File(compressed).size, duration };
  },
  async createThumbnail(uri, time) {
    const { duration } = await getVideoMetaData(uri);
    const { uri: picture } = await getThumbnailAsync(uri, { time: Math.min(time, duration * 1000) });
    return picture;
  },
};
