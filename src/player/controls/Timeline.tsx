/*
 * Shows the position and length of the film, and a slider to change the position where seeking is
 * allowed. While a finger drags, useSlider holds a temporary second, which the time text prefers;
 * the film itself moves only on release, in useSliding. Which parts appear is up to the playback
 * traits.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { TrackEvent } from '@/common/analytics';
import { SEEK_TIME, toHHmmss } from '@/common/timeFormats';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { Slider } from '@/ui/inputs/Slider';
import { useSlider } from '@/ui/inputs/useSlider';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { LiveBadge } from './LiveBadge';
import { SIDE_MARGIN } from './sideMargin';
import { usePlaybackTraits } from './usePlaybackTraits';

/** Taller than it looks, for thumbs; its line is 62 above the bottom edge. */
const SLIDER_HEIGHT = 44;

/** Larger times would reach the slider and, on small phones, the buttons. */
const limited = { maxFontSizeMultiplier: 1.2 };

/**
 * The slider spans 40 to 84 above the bottom edge and the times 25 to 48, so they overlap by 8;
 * the row of times takes no touches, which leaves that strip to the slider. Tabular digits keep
 * the text from shifting as the seconds change.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    slider: {
      position: 'absolute',
      left: SIDE_MARGIN,
      right: SIDE_MARGIN,
      bottom: 40,
      height: SLIDER_HEIGHT,
    },
    times: {
      position: 'absolute',
      left: SIDE_MARGIN,
      bottom: 25,
      height: 23,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
    },
    time: { fontSize: 14, lineHeight: 20, fontVariant: ['tabular-nums'] },
    total: { color: theme?.colors.white40 },
  });

/** Where the film is, and how to get elsewhere. */
export function Timeline() {
  const { t } = useTranslation();
  const style = useThemedStyles(styles);
  // Renders this component with each new second, so anything costly is better kept out of it.
  const currentSecond = useVideoPlayerState((state) => state.currentSecond);
  // Rounded to whole seconds, so 599.6 becomes 600. It is 0 until the film has loaded.
  const duration = useVideoPlayerState(({ videoData }) => Math.round(videoData?.duration ?? 0));
  const { canSeek, isLive, shouldDisplayCurrentTime, shouldDisplayDuration } = usePlaybackTraits();
  // The temporary second gives way to the current one only when missing, so a drag to the very
  // beginning shows 00:00:00.
  const { temporarySecond, setTemporarySecond } = useSlider(currentSecond);
  const { startSliding, endSliding } = useSliding(duration);

  return (
    <>
      {canSeek && (
        <Slider
          value={currentSecond}
          maximumValue={duration}
          step={SEEK_TIME}
          formatValue={toHHmmss}
          accessibilityLabel={t('player.position')}
          testID="VideoPlayer__SliderBar"
          style={style.slider}
          onSlidingStart={startSliding}
          onValueChange={setTemporarySecond}
          onSlidingComplete={endSliding}
        />
      )}
      <View style={style.times} pointerEvents="none">
        {isLive && <LiveBadge />}
        {shouldDisplayCurrentTime && (
          <StyledText {...limited} style={style.time}>
            {toHHmmss(temporarySecond ?? currentSecond)}
          </StyledText>
        )}
        {shouldDisplayDuration && (
          <>
            <StyledText {...limited} style={[style.time, style.total]}>
              /
            </StyledText>
            <StyledText {...limited} style={[style.time, style.total]}>
              {toHHmmss(duration)}
            </StyledText>
          </>
        )}
      </View>
    </>
  );
}

/** The film stands still while the slider is held. */
function useSliding(duration: number) {
  const player = useVideoPlayerContext();

  return {
    startSliding() {
      // With false the controls stay for as long as the finger holds the slider; keepControls
      // starts their countdown again on release.
      player.fadeInControls(false);
      player.setIsPaused(true);
    },
    endSliding(second: number) {
      // Released within the last second, the film is over. With a duration of 600, both 599 and
      // 599.5 end it, while 598 is an ordinary seek. Exactly 600 is an ordinary seek too: the film
      // plays on there and ends by itself.
      if (second >= duration - 1 && second < duration) {
        player.setIsVideoEnded(true);
        player.setVideoTime(duration);
        player.setIsPaused(true);
        // The pause button reports its own stop; this ending doesn't pass through it, so the event
        // is sent here.
        player.trackVideoPlayerEvent({ event: TrackEvent.VIDEO_STOP, data: { is_next_episode: false } });
        return;
      }
      player.keepControls();
      player.seekTo(second);
      // Playback goes on whatever it did before the drag, so a paused film starts too.
      player.setIsPaused(false);
    },
  };
}
