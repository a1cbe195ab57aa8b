import { findDownloadedFilm } from '@/platform/downloads';
import type { VideoSource } from './types';

/** The place of a downloaded film on this device; else, and when it has gone, the stream's address. */
export async function findAddress({ uri, localURL, assetId = localURL }: VideoSource): Promise<string> {
  if (!assetId) return uri;
  return (await findDownloadedFilm(assetId).catch(() => undefined)) ?? uri;
}
