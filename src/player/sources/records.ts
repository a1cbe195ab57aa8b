import type { Frame } from '@/common/asset';
import type { PlaylistItem } from '@/common/playlist';
import type { VideoSource } from '@/platform/video';
import type { StreamType } from '@/platform/video/playbackService';

/** One stream of the backend's answer to a playback request. */
export interface AssetPlayback {
  type: StreamType;
  url: string;
  playlist?: PlaylistItem[];
  frames?: Frame[];
}

/** What the video element is given. */
export interface PreparedPlayback {
  source: VideoSource;
  playlist?: PlaylistItem[];
  frames?: Frame[];
}
