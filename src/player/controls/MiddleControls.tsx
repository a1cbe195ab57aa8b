/*
 * Shows the large buttons in the middle of the picture: play or pause between two seek buttons, or
 * a single replay button once the film has ended. Each button acts through the player's context
 * and then calls keepControls, so that the overlay doesn't vanish right after a press. Values
 * needed only at the press are read from the store, which spares the buttons a render for each
 * second played.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { TrackEvent } from '@/common/analytics';
import { getSeekedTime, SeekOptions } from '@/common/timeFormats';
import { useAdPauseTrack } from '@/player/ads/useAdPauseTrack';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { selectIsLoading } from '@/player/state/videoPlayerState';
import { createStyles } from '@/ui/theme/useTheme';
import { ControlButton } from './ControlButton';
import { usePlaybackTraits } from './usePlaybackTraits';

const HIT_SLOP = 25;
const SEEK_SIZE = 44;

const style = createStyles({
  row: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  middle: { marginHorizontal: 80 },
});

export function MiddleControls() {
  const isVideoEnded = useVideoPlayerState((state) => state.isVideoEnded);
  // Where seeking isn't possible, as in a live stream or an ad, the play button stands alone.
  const { canSeek } = usePlaybackTraits();

  return (
    <View style={style.row} pointerEvents="box-none">
      {isVideoEnded ? (
        <ReplayButton />
      ) : (
        <>
          {canSeek && <SeekButton option={SeekOptions.BACKWARD} />}
          <View style={style.middle}>
            <PlayPauseButton />
          </View>
          {canSeek && <SeekButton option={SeekOptions.FORWARD} />}
        </>
      )}
    </View>
  );
}

function ReplayButton() {
  const { t } = useTranslation();
  const { setVideoTime, setIsPaused, keepControls } = useVideoPlayerContext();
  return (
    <ControlButton
      testID="VideoPlayer__ReplayButton"
      icon="Replay"
      size={64}
      label={t('player.replay')}
      hitSlop={HIT_SLOP}
      onPress={() => {
        // Back to the start first, and then on: the film stood paused at its end.
        setVideoTime(0);
        setIsPaused(false);
        keepControls();
      }}
    />
  );
}

function SeekButton({ option }: { option: SeekOptions }) {
  const { t } = useTranslation();
  const { store, seekTo, keepControls } = useVideoPlayerContext();
  const isBackward = option === SeekOptions.BACKWARD;

  const seek = () => {
    // Read at the press, so the step counts from the newest second without the button subscribing
    // to it.
    const { videoData, asset, currentSecond } = store.getState();
    // The length of the loaded film goes before the one in the catalogue, which serves only until
    // the film has loaded. A loaded length of 0 is kept, since only a missing value falls through.
    const duration = videoData?.duration ?? asset?.duration;
    // Not the element's own seek: the next press must count from here, not from the last report.
    seekTo(getSeekedTime({ seekOption: option, duration, currentSecond }), !isBackward);
    keepControls();
  };

  return (
    <ControlButton
      icon={isBackward ? 'Rewind' : 'Forward'}
      size={SEEK_SIZE}
      label={isBackward ? t('player.seekBackward') : t('player.seekForward')}
      hitSlop={HIT_SLOP}
      testID={isBackward ? 'VideoPlayer__SeekBackwardButton' : 'VideoPlayer__SeekForwardButton'}
      onPress={seek}
    />
  );
}

function PlayPauseButton() {
  const { t } = useTranslation();
  const { store, setIsPaused, trackVideoPlayerEvent, keepControls } = useVideoPlayerContext();
  const isPaused = useVideoPlayerState((state) => state.isPaused);
  // Loading hides just the icon; the button stays in place and can still be pressed.
  const isLoading = useVideoPlayerState(selectIsLoading);
  const { trackAdPause } = useAdPauseTrack();

  // The event follows from the state before the press, so it is chosen before setIsPaused changes
  // it. Resuming counts as a start of the video even within an ad, while a pause within an ad goes
  // to trackAdPause, which sends nothing in a gap between two ads.
  const toggle = () => {
    if (isPaused) trackVideoPlayerEvent({ event: TrackEvent.VIDEO_START });
    else if (store.getState().isPlayingAds) trackAdPause();
    else trackVideoPlayerEvent({ event: TrackEvent.VIDEO_STOP, data: { is_next_episode: false } });
    setIsPaused(!isPaused);
    keepControls();
  };

  return (
    <ControlButton
      icon={isPaused ? 'Play' : 'Pause'}
      size={64}
      label={isPaused ? t('player.play') : t('player.pause')}
      hitSlop={HIT_SLOP}
      testID="VideoPlayer__PlayPauseButton"
      isIconHidden={isLoading}
      onPress={toggle}
    />
  );
}
