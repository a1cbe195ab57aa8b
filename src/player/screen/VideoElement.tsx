/*
 * Binds the platform's Video to the state of the player. Values go in as props, mostly through a
 * selector for each, and the element's events go back through the player's handlers and setters.
 * The element is mounted only while the source has a uri. Its first picture sets hasPicture, an
 * error or the loss of the handle clears it, and useVideoStart waits for that flag before it
 * reports the start.
 */
import { useCallback, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { TrackEvent } from '@/common/analytics';
import { selectFirebaseUserId } from '@/core/user/selectors';
import { Video, type VideoBuffer, type VideoHandle } from '@/platform/video';
import { LoaderWrapper } from '@/player/errors/LoaderWrapper';
import { useVideoError } from '@/player/errors/useVideoError';
import { useStartWidth } from '@/player/quality/useStartWidth';
import { getCorrespondingTrack } from '@/player/settings/getCorrespondingTrack';
import { PLAYER_STATUS } from '@/player/sources/playerStatus';
import { getStartSecond } from '@/player/state/playbackStart';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { selectIsLoading } from '@/player/state/videoPlayerState';
import { mapResizeModeKeyToValue } from './resizeMode';
import { useScreenFit } from './useScreenFit';

/**
 * Kept outside the component, so that each render hands over the same object. By its values,
 * playback may begin with 2.5 seconds in hand, but needs 5 after it has run dry.
 */
const BUFFER: VideoBuffer = {
  minBufferMs: 15_000,
  maxBufferMs: 30_000,
  bufferForPlaybackMs: 2500,
  bufferForPlaybackAfterRebufferMs: 5000,
};

/** Of the slider and what is below it. */
const CONTROLS_HEIGHT = 80;

/** The film itself, bound to the state of the player. */
export function VideoElement() {
  const player = useVideoPlayerContext();
  // The store is for the callbacks below: getState reads the value of the moment there, without a
  // subscription and without a stale value from the last render.
  const { store, videoPlayerRef, fadeInControls, setHasPicture, trackVideoPlayerEvent } = player;
  const { handleVideoError } = useVideoError();
  // The flag alone chooses. A downloaded file without a source doesn't fall back to the stream;
  // the result is undefined, and no element is mounted.
  const source = useVideoPlayerState(({ isPlayingDownloadedFile, offlinePlayback, assetPlayback }) =>
    isPlayingDownloadedFile ? offlinePlayback?.source : assetPlayback?.source,
  );
  const isPaused = useVideoPlayerState((state) => state.isPaused);
  const isLoading = useVideoPlayerState(selectIsLoading);
  const maxBitrate = useVideoPlayerState(({ quality }) => quality.maxBitrate);
  const audioTrack = useVideoPlayerState((state) => state.selectedAudioTrack);
  const textTrack = useVideoPlayerState((state) => state.selectedTextTrack);
  const startWidth = useStartWidth();
  const screenFit = useScreenFit();
  const isOverlayVisible = useVideoPlayerState((state) => state.isOverlayVisible);
  const isVideoEnded = useVideoPlayerState((state) => state.isVideoEnded);
  useVideoStart();

  const userId = useSelector(selectFirebaseUserId);
  // Has to keep its identity between renders. React calls a replaced ref with null and the new one
  // with the handle, so a function made on each render would clear hasPicture each time. A changed
  // userId goes this way too, which is how the new id gets to the handle.
  const attach = useCallback(
    (handle: VideoHandle | null) => {
      videoPlayerRef.current = handle;
      // The picture goes with its stream.
      if (!handle) setHasPicture(false);
      // Optional twice over: the handle is null on detaching, and a handle need not have this
      // method.
      handle?.setErrorTrackerCustomData?.(JSON.stringify({ firebaseUserUuid: userId }));
    },
    [videoPlayerRef, userId, setHasPicture],
  );

  // Is false when nothing loads, which React draws as nothing. The early return below may
  // therefore leave the place empty.
  const loader = isLoading && <LoaderWrapper />;
  // Waiting for the connection, or for the stream that replaces a failed one.
  if (!source?.uri) return loader;
  // startAt is worked out from the store during a render and isn't subscribed to, so a new start
  // second alone causes no render. Subtitles are lifted by 80 while the overlay is visible and
  // otherwise left where the element puts them.
  return (
    <>
      <Video
        ref={attach}
        style={StyleSheet.absoluteFill}
        source={source}
        paused={isPaused}
        startAt={getStartSecond(store.getState())}
        maxBitRate={maxBitrate}
        maxWidth={startWidth}
        selectedAudioTrack={audioTrack}
        selectedTextTrack={textTrack}
        resizeMode={mapResizeModeKeyToValue(screenFit)}
        buffer={BUFFER}
        subtitlesBottom={isOverlayVisible ? CONTROLS_HEIGHT : undefined}
        playWhenInactive
        enterPictureInPictureOnLeave={!isVideoEnded}
        whenSoundRefused="wait"
        onLoad={player.handleVideoOnLoad}
        onReadyForDisplay={() => setHasPicture(true)}
        onProgress={player.handleOnProgress}
        onBuffer={player.handleOnBuffer}
        onSeek={player.handleOnSeek}
        onError={(report) => {
          // Keeps useVideoStart from reporting a start until onReadyForDisplay has come again.
          setHasPicture(false);
          handleVideoError(report);
        }}
        onPausedElsewhere={player.setIsPaused}
        onEnd={() => {
          // The slider has told it already when the film was dragged to its end.
          const isKnown = store.getState().isVideoEnded;
          // Has to come after isKnown is read: this call sets the very flag, and with the order
          // turned round VIDEO_STOP would be taken as already told.
          player.setIsVideoEnded(true);
          fadeInControls();
          if (!isKnown)
            trackVideoPlayerEvent({ event: TrackEvent.VIDEO_STOP, data: { is_next_episode: false } });
        }}
        onExternalPlaybackChange={player.handleExternalPlaybackChange}
        onPictureInPictureStatusChanged={player.handlePictureInPictureChange}
        onBandwidthUpdate={({ trackId }) => {
          // Looked up in the tracks known at the time of the event. An id without a match leaves
          // the current track as it was.
          const track = getCorrespondingTrack(store.getState().videoData, {
            type: 'trackId',
            value: trackId,
          });
          if (track) player.setCurrentVideoTrack(track);
        }}
        onWaitForClick={({ isWaiting }) => {
          // The one event works both ways: true pauses the film and brings up the controls, false
          // lets it go on and leaves the controls alone.
          player.setIsPaused(isWaiting);
          if (isWaiting) fadeInControls(false);
        }}
      />
      {loader}
    </>
  );
}

/** A film starts with its first picture, or after the advertisements before it. */
function useVideoStart() {
  const { setPlayerStatus, trackVideoPlayerEvent } = useVideoPlayerContext();
  const hasPicture = useVideoPlayerState((state) => state.hasPicture);
  const isReady = useVideoPlayerState(({ playerStatus }) => playerStatus === PLAYER_STATUS.PLAYER_READY);
  const isPlayingAds = useVideoPlayerState((state) => state.isPlayingAds);

  // Setting the status to VIDEO_START makes isReady false, so the event isn't sent again unless
  // the status returns to PLAYER_READY. If the picture arrives while advertisements play, nothing
  // happens yet; the effect runs again when isPlayingAds turns false, and reports then.
  useEffect(() => {
    if (!hasPicture || !isReady || isPlayingAds) return;
    trackVideoPlayerEvent({ event: TrackEvent.VIDEO_START });
    setPlayerStatus(PLAYER_STATUS.VIDEO_START);
  }, [hasPicture, isReady, isPlayingAds, trackVideoPlayerEvent, setPlayerStatus]);
}
