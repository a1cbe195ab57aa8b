/*
 * Gives made-up results that can be told from the address. `compressVideo` looks up
 * `fakeMediaTools.compress` at each call, so a replacement works at once.
 */
import type { CompressedVideo, MediaTools } from './types';

/** Tests can replace what a tool does. */
export const fakeMediaTools = {
  compress: async (uri: string): Promise<CompressedVideo> => ({
    uri: `${uri}-compressed`,
    size: 1_000_000,
    duration: 12,
  }),
};

export const mediaTools: MediaTools = {
  compressVideo: (uri) => fakeMediaTools.compress(uri),
  createThumbnail: async (uri) => `${uri}-thumbnail`,
};
