import type { Engine } from '@/platform/video/engine';

type Player = InstanceType<Engine['Player']>;
export type Track = ReturnType<Player['getVariantTracks']>[number];

/** One picture, the best that needs no more than the bit rate, with the sound and the subtitles of every language. */
export function chooseTracks(tracks: Track[], bitrate: number): Track[] {
  const variants = tracks.filter(({ type }) => type === 'variant').sort((a, b) => a.bandwidth - b.bandwidth);
  const best = variants.findLast(({ bandwidth }) => bandwidth <= bitrate) ?? variants[0];
  return tracks.filter(
    ({ type, videoId }) => type === 'text' || (type === 'variant' && videoId === best?.videoId),
  );
}
