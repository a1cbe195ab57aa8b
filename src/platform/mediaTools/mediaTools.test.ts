/*
 * Checks that `compressVideo` gives a usable film however the encoder behaves: a good copy is
 * described, a refusal or an empty copy leads back to the original.
 */
import { getVideoMetaData, Video } from 'react-native-compressor';
import { mediaTools } from './index';

jest.mock('react-native-compressor', () => ({ getVideoMetaData: jest.fn(), Video: { compress: jest.fn() } }));
jest.mock('expo-video-thumbnails', () => ({}));
jest.mock('expo-file-system', () => ({
  File: class {
    size: number;
    constructor(uri: string) {
      // The length of the name serves as the size, so the result shows which file was measured: 9
      // for `small.mp4`, 8 for `film.mp4`.
      this.size = uri.length;
    }
  },
}));

test.each([
  ['makes a smaller copy', async () => 'small.mp4', 'small.mp4'],
  ['leaves an empty file', async () => 'empty.mp4', 'film.mp4'],
  ['refuses', () => Promise.reject(new Error('No encoder')), 'film.mp4'],
])('on a phone that %s a film can be posted', async (_, compress, uri) => {
  jest.mocked(Video.compress).mockImplementation(compress);
  jest.mocked(getVideoMetaData).mockImplementation(async (file) => {
    if (file === 'empty.mp4') throw new Error('setDataSource failed');
    return { duration: 12 } as never;
  });
  expect(await mediaTools.compressVideo('film.mp4')).toEqual({ uri, size: uri.length, duration: 12 });
});
