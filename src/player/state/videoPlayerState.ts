import type { Asset, AssetContent, Frame } from '@/common/asset';
import type { PlaylistItem } from '@/common/playlist';
import type { SelectedAudioTrack, SelectedTextTrack, VideoLoadData, VideoTrack } from '@/platform/video';
import type { PLAYER_STATUS } from '@/player/sources/playerStatus';
import type { PreparedPlayback } from '@/player/sources/records';

export interface PlayerQuality {
  /** Bit/s; 0 is no limit. */
  maxBitrate: number;
}

export interface VideoPlayerError {
  code: string;
  error?: unknown;
}

export interface ModalsVisibility {
  settingsModal: boolean;
  tracksModal: boolean;
  episodeSelectorModal: boolean;
  chromecastDeviceSelectorModalVisibility: boolean;
}

export interface VideoPlayerState {
  isPaused: boolean;
  isVideoEnded: boolean;
  isOverlayVisible: boolean;
  currentSecond: number;
  selectedTextTrack: SelectedTextTrack;
  selectedAudioTrack?: SelectedAudioTrack;
  isBuffering: boolean;
  /** Of the stream that is there now. */
  hasPicture: boolean;
  quality: PlayerQuality;
  /** A key of PlaybackResizeMode, once the viewer has picked one. */
  resizeMode?: string;
  assetPlayback?: PreparedPlayback;
  offlinePlayback?: PreparedPlayback;
  modalsVisibility: ModalsVisibility;
  shouldReturnToRootPage?: boolean;
  startVideoTime: number;
  pictureInPictureActive: boolean;
  nextEpisode?: Asset;
  error?: VideoPlayerError;
  /** Until the element reports progress or buffering again. */
  isInErrorState: boolean;
  isPlayingDownloadedFile: boolean;
  currentVideoTrack?: VideoTrack;
  playbackId: string;
  isPlayingAds: boolean;
  currentFrame?: Frame;
  /** Taps on the picture don't bring the controls. */
  isOverlayDisabled: boolean;
  /** Present from the moment when the film has loaded and stands at its start position. */
  videoData?: VideoLoadData;
  activePlaylist?: PlaylistItem;
  playerStatus?: PLAYER_STATUS;
  asset?: Asset;
  content?: AssetContent;
  /** An episode's show. */
  parent?: Asset;
  isFinished?: boolean;
  sourceRoute?: string;
}

const defaults: VideoPlayerState = {
  isPaused: false,
  isVideoEnded: false,
  isOverlayVisible: false,
  currentSecond: 0,
  selectedTextTrack: { type: 'disabled' },
  isBuffering: false,
  hasPicture: false,
  quality: { maxBitrate: 0 },
  modalsVisibility: {
    settingsModal: false,
    tracksModal: false,
    episodeSelectorModal: false,
    chromecastDeviceSelectorModalVisibility: false,
  },
  shouldReturnToRootPage: false,
  startVideoTime: 0,
  pictureInPictureActive: false,
  isInErrorState: false,
  isPlayingDownloadedFile: false,
  playbackId: '',
  isPlayingAds: false,
  isOverlayDisabled: false,
};

export function getInitialState(given: Partial<VideoPlayerState> = {}): VideoPlayerState {
  return { ...defaults, ...given };
}

/** The loader turns in the place of the play button, so only one of them shows. */
export const selectIsLoading = ({ isPaused, isVideoEnded, isBuffering, hasPicture }: VideoPlayerState) =>
  !isPaused && !isVideoEnded && (isBuffering || !hasPicture);
