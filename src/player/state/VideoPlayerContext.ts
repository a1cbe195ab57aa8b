import { createContext, type RefObject, useContext, useSyncExternalStore } from 'react';
import { Animated } from 'react-native';
import type { Asset } from '@/common/asset';
import type { SourcePlaybackMode } from '@/common/constants';
import type { TrackEventParams } from '@/core/tracker/useTracker';
import type { VideoHandle, VideoLoadData, VideoProgressData } from '@/platform/video';
import { createSetters, type VideoPlayerSetters } from './videoPlayerReducer';
import { getInitialState, type VideoPlayerError, type VideoPlayerState } from './videoPlayerState';
import { createVideoPlayerStore, type VideoPlayerStore } from './videoPlayerStore';

export type TrackVideoPlayerEvent = (event: Pick<TrackEventParams, 'event' | 'data' | 'version'>) => unknown;
export type ChangeEpisode = (episode: Asset) => void;
export type RefreshSource = (options?: { mode?: SourcePlaybackMode }) => void;

/** One player screen. The value never changes: read the state with `useVideoPlayerState`. */
export interface VideoPlayerContextValue extends VideoPlayerSetters {
  store: VideoPlayerStore;
  dispatch: VideoPlayerStore['dispatch'];
  videoPlayerRef: RefObject<VideoHandle | null>;
  overlayOpacity: Animated.Value;
  trackVideoPlayerEvent: TrackVideoPlayerEvent;
  changeEpisode: ChangeEpisode;
  /** Fades out again by itself after five seconds, unless told otherwise. */
  fadeInControls(isHiddenLater?: boolean): void;
  fadeOutControls(delay?: number): void;
  /** For a control that was just used: they stay a while longer, also when they were about to go. */
  keepControls(): void;
  handleOnToggleControls(): void;
  handleVideoOnLoad(data: VideoLoadData): void;
  handleOnProgress(data: VideoProgressData): void;
  handleOnBuffer(data: { isBuffering: boolean }): void;
  handleOnSeek(data: { currentTime: number }): void;
  handleExternalPlaybackChange(data: { isExternalPlaybackActive: boolean }): void;
  handlePictureInPictureChange(data?: { isActive: boolean }): void;
  setCurrentSecond(seconds: number): void;
  /** Moves the film there. */
  setVideoTime(seconds: number): void;
  /** The same for a viewer who wants to be there, which is reported. */
  seekTo(seconds: number, isForward?: boolean): void;
  setVideoError(error: VideoPlayerError): void;
  onVideoError(error: VideoPlayerError): void;
  handleRefreshSource: RefreshSource;
}

const nothing = () => undefined;
const store: VideoPlayerStore = {
  ...createVideoPlayerStore(getInitialState()),
  dispatch: nothing,
};

/** What is found outside a player screen: an untouched state and functions that do nothing. */
export const VideoPlayerContext = createContext<VideoPlayerContextValue>({
  ...createSetters(nothing),
  store,
  dispatch: nothing,
  videoPlayerRef: { current: null },
  overlayOpacity: new Animated.Value(0),
  trackVideoPlayerEvent: nothing,
  changeEpisode: nothing,
  fadeInControls: nothing,
  fadeOutControls: nothing,
  keepControls: nothing,
  handleOnToggleControls: nothing,
  handleVideoOnLoad: nothing,
  handleOnProgress: nothing,
  handleOnBuffer: nothing,
  handleOnSeek: nothing,
  handleExternalPlaybackChange: nothing,
  handlePictureInPictureChange: nothing,
  setCurrentSecond: nothing,
  setVideoTime: nothing,
  seekTo: nothing,
  setVideoError: nothing,
  onVideoError: nothing,
  handleRefreshSource: nothing,
});

export const useVideoPlayerContext = () => useContext(VideoPlayerContext);

/** Renders again when the selected value changes. A selector that builds a new object each time never ends. */
export function useVideoPlayerState<Selected>(selector: (state: VideoPlayerState) => Selected): Selected {
  const { store } = useVideoPlayerContext();
  const select = () => selector(store.getState());
  return useSyncExternalStore(store.subscribe, select, select);
}
