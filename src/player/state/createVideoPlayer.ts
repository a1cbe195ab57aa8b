/*
 * Builds the object through which the screen controls the film: setters, overlay fades and the
 * handlers for what the video element reports. State changes go through the store's dispatch, and
 * the handlers read the state when they run. Calls to the outside ask surroundings() at that
 * moment, so they reach the newest callbacks. When a film loads, its start is sought before
 * videoData is stored; progress reports then move the current second and end a stall or an error
 * state.
 */
import { Animated } from 'react-native';
import { TrackEvent } from '@/common/analytics';
import { SourcePlaybackMode } from '@/common/constants';
import { isPlayingAd } from '@/common/playlist';
import { uuid } from '@/platform/random';
import type { VideoLoadData, VideoProgressData } from '@/platform/video';
import { playbackService } from '@/platform/video/playbackService';
import { PLAYER_STATUS } from '@/player/sources/playerStatus';
import { createOverlayFades } from './overlayFades';
import { getStartSecond } from './playbackStart';
import type { VideoPlayerContextValue } from './VideoPlayerContext';
import { createSetters } from './videoPlayerReducer';
import type { VideoPlayerStore } from './videoPlayerStore';

/** What the player is given from outside; read at each use, because it changes. */
export type Surroundings = Pick<
  VideoPlayerContextValue,
  'trackVideoPlayerEvent' | 'changeEpisode' | 'onVideoError' | 'handleRefreshSource'
>;

export function createVideoPlayer(
  store: VideoPlayerStore,
  surroundings: () => Surroundings,
): VideoPlayerContextValue {
  const { dispatch, getState } = store;
  const videoPlayerRef: VideoPlayerContextValue['videoPlayerRef'] = { current: null };
  const overlayOpacity = new Animated.Value(0);
  const setters = createSetters(dispatch);
  const track: VideoPlayerContextValue['trackVideoPlayerEvent'] = (event) =>
    surroundings().trackVideoPlayerEvent(event);

  const setCurrentSecond = (seconds: number) => {
    // The state holds whole seconds from 0 up: 12.6 becomes 13, and -3 becomes 0.
    dispatch({ type: 'currentSecond', payload: Math.max(0, Math.round(seconds)) });
    const { isVideoEnded, videoData } = getState();
    // An ended film counts as going on once the second differs from the last one. With a duration
    // of 90.4, a report of 90 keeps it ended and a seek to 60 doesn't.
    if (isVideoEnded && Math.round(seconds) !== Math.round(videoData?.duration ?? 0)) {
      setters.setIsVideoEnded(false);
    }
  };
  const setVideoTime = (seconds: number) => {
    setCurrentSecond(seconds);
    // Seeks to the stored second, so element and state agree on the rounded value. Without an
    // element only the state moves.
    videoPlayerRef.current?.seek(getState().currentSecond);
  };
  const setIsBuffering = (payload: boolean) => dispatch({ type: 'isBuffering', payload });
  // Checks first, because this runs at each progress report and a needless dispatch would wake all
  // listeners.
  const leaveErrorState = () => getState().isInErrorState && setters.setIsInErrorState(false);

  // Shared by the start and end events of one stall, so that they can be paired; each start makes
  // a new one.
  let bufferId = '';
  const handleOnBuffer: VideoPlayerContextValue['handleOnBuffer'] = ({ isBuffering }) => {
    setIsBuffering(isBuffering);
    leaveErrorState();
    if (isBuffering) bufferId = uuid();
    const event = isBuffering ? TrackEvent.VIDEO_BUFFER_START : TrackEvent.VIDEO_BUFFER_END;
    track({ event, data: { buffer_id: bufferId } });
  };

  return {
    ...setters,
    ...createOverlayFades(store, overlayOpacity),
    store,
    dispatch,
    videoPlayerRef,
    overlayOpacity,
    handleOnBuffer,
    setCurrentSecond,
    setVideoTime,
    // The default direction is worked out before anything moves: at second 100, a seek to 90 is
    // backward. The same second counts as backward too.
    seekTo(seconds, isForward = seconds > getState().currentSecond) {
      // First, because the event carries the place that is left.
      track({ event: TrackEvent.VIDEO_SEEK, data: { direction: isForward ? 'forward' : 'backward' } });
      setVideoTime(seconds);
    },
    trackVideoPlayerEvent: track,
    changeEpisode: (episode) => surroundings().changeEpisode(episode),
    onVideoError: (error) => surroundings().onVideoError(error),
    handleRefreshSource: (options) => surroundings().handleRefreshSource(options),
    setVideoError(error) {
      // Stored before the callback runs, so that the callback finds the error in the state.
      dispatch({ type: 'error', payload: error });
      surroundings().onVideoError(error);
    },

    handleVideoOnLoad(data: VideoLoadData) {
      const { selectedAudioTrack } = getState();
      const type = playbackService().audioTrackType;
      const firstAudioTrack = data.audioTracks[0]?.[type];
      // A track chosen earlier survives a reload. 0 is a valid value, hence the comparison with
      // undefined.
      if (!selectedAudioTrack && firstAudioTrack !== undefined) {
        setters.setSelectedAudioTrack({ type, value: firstAudioTrack });
      }
      track({ event: TrackEvent.PLAYER_READY });
      // The element before this one may have gone without telling that its stall is over.
      if (getState().isBuffering) handleOnBuffer({ isBuffering: false });
      setters.setPlayerStatus(PLAYER_STATUS.PLAYER_READY);
      // Must come before setVideoData, since getStartSecond takes videoData as the sign of a
      // reload. With a start time of 754 in a long film and a current second of 0, the first load
      // seeks to 754; the other order would give 0.
      const startSecond = getStartSecond(getState(), data.duration);
      // A live stream gives undefined and stays where the element put it, while 0 is a real place
      // to seek to.
      if (startSecond !== undefined) setVideoTime(startSecond);
      setters.setVideoData(data);
    },

    handleOnProgress({ currentTime, playableDuration }: VideoProgressData) {
      const { isBuffering, hasPicture } = getState();
      if (playbackService().shouldHandlePlayableDurationManually) {
        // At 42.5 a playable duration of 42 is a stall, and one of 50 ends it. A duration of 0
        // doesn't count as a stall.
        const isStalled = playableDuration !== 0 && playableDuration < currentTime;
        if (isStalled !== isBuffering) setIsBuffering(isStalled);
      }
      setCurrentSecond(currentTime);
      // After an error that playback survived.
      if (!hasPicture) setters.setHasPicture(true);
      leaveErrorState();
    },

    handleOnSeek({ currentTime }) {
      const { currentFrame } = getState();
      if (!currentFrame || !isPlayingAd(currentFrame.type)) return;
      // In an ad break from 60 to 90.5, a seek to 75 is sent back to 60, while one to 90 or later
      // stands. Letting the start itself through keeps the correction from setting off another
      // one.
      const { start, end } = currentFrame;
      const second = Math.round(currentTime);
      // The way back to the break's start is reported as a seek too.
      if (second === 0 || second === Math.round(start) || currentTime >= Math.floor(end)) return;
      setVideoTime(start);
    },

    handleExternalPlaybackChange({ isExternalPlaybackActive }) {
      // Only the end of external playback matters: a downloaded file then has its source asked for
      // again in offline mode.
      if (!playbackService().isHandlingAirplay || isExternalPlaybackActive) return;
      if (getState().isPlayingDownloadedFile) {
        surroundings().handleRefreshSource({ mode: SourcePlaybackMode.OFFLINE });
      }
    },

    handlePictureInPictureChange(data) {
      if (data) setters.setPictureInPictureActive(data.isActive);
    },
  };
}
