/*
 * Finds the first video track whose id or width, as the type says, equals the given value;
 * undefined before a video has loaded.
 */
import type { VideoLoadData } from '@/platform/video';

type Base = { type: 'trackId'; value?: string } | { type: 'width'; value?: number };

export function getCorrespondingTrack(videoData: VideoLoadData | undefined, { type, value }: Base) {
  return videoData?.videoTracks.find((track) => track[type] === value);
}
